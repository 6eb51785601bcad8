// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { cachedFile, downloadFile } from './cached-files'

// The order matters, as both halves share one played phone: the 404 has to leave the cache empty
// before the second answer adds a file. Each answer is queued for a single call, so every download
// needs its own.
test('a download becomes a file, a refused one none', async () => {
  const files = () => Object.keys(phone().cachedFiles)
  const fetch = vi.spyOn(globalThis, 'fetch')
  fetch.mockResolvedValueOnce(new Response('{"message":"There is no statement."}', { status: 404 }))
  await expect(downloadFile('http://backend/statement', cachedFile('none.pdf'), {})).rejects.toThrow('404')
  expect(files()).toEqual([])
  fetch.mockResolvedValueOnce(new Response('%PDF'))
  await downloadFile('http://backend/statement', cachedFile('march.pdf'), { Authorization: 'Bearer t' })
  expect(files()).toEqual(['march.pdf'])
  expect(fetch).toHaveBeenLastCalledWith('http://backend/statement', { headers: { Authorization: 'Bearer t' } })
})
