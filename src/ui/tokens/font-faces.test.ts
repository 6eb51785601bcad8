/*
 * Checks the font family names for both settings of `USES_RUNTIME_FONTS`, including a weight
 * without a face of its own.
 */
import { expect, test, vi } from 'vitest'

test.each([
  ['the store client', true, ['Inter', 'InterMedium', 'InterSemiBold', 'InterBold', 'Inter']],
  ["the app's own build", false, ['Inter', 'Inter', 'Inter', 'Inter', 'Inter']],
])('%s names the faces its way', async (_, USES_RUNTIME_FONTS, faces) => {
  // The module has to be loaded afresh for each row, or the second would keep the flag of the
  // first.
  vi.resetModules()
  vi.doMock('@/platform/fonts', () => ({ USES_RUNTIME_FONTS }))
  const { fontFamilyForWeight } = await import('./font-faces')
  expect(['400', '500', '600', '700', '800'].map(fontFamilyForWeight)).toEqual(faces)
})
