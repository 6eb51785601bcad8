/*
 * Reads each code from a screenshot with a decoder, as a camera would, so the drawn picture is
 * tested and not the value behind it.
 */
import jsQR from 'jsqr'
import { PNG } from 'pngjs'
import { expect, test } from './world'

test('a phone reads the pay link from its code, whatever the tag', async ({ page, baseURL }) => {
  await page.setViewportSize({ width: 390, height: 1500 })
  await page.goto('/gallery?page=qr code')
  for (const tag of ['ada', 'george_papadopoulos', 'somebody.with.a.really.long.tag']) {
    const code = page.getByText(tag, { exact: true }).locator('xpath=following::*[local-name()="svg"][1]')
    const { x, y, width, height } = (await code.boundingBox())!
    // The clip adds 16 pixels left and right and 8 above and below, so the decoder sees the code's
    // surroundings too.
    const { data, ...size } = PNG.sync.read(await page.screenshot({ clip: { x: x - 16, y: y - 8, width: width + 32, height: height + 16 } }))
    // jsQR returns null for a picture it cannot read, which then fails as undefined against the
    // link.
    expect(jsQR(new Uint8ClampedArray(data), size.width, size.height)?.data).toBe(`${baseURL}/pay/${tag}`)
  }
})
