import type { Page } from '@playwright/test'
import { button, press, takePhoto, text } from './person'
import { cachedFiles, operate, played } from './phone'
import { expect, play, test } from './world'

/** Opens a capture page of the gallery, before which the camera sees something. */
async function openCapture(page: Page, name: string, camera: Record<string, unknown> = {}): Promise<void> {
  await page.goto('/gallery?page=identity%20capture')
  await press(page, name)
  await play(page, 'cameras', camera)
}

const advice = (page: Page) => page.locator('[aria-live=polite]').last()

const GREEN = 'rgb(52, 200, 90)'
const frameColour = (page: Page) =>
  page.evaluate((green) => Array.from(document.querySelectorAll('div')).some((one) => getComputedStyle(one).borderTopColor === green), GREEN)

/** Where the skin of a face lies in the picture that was handed over, from 0 to 1. */
const faceInFile = (page: Page) =>
  page.locator('img[src^="blob:"]').evaluate(async (image: HTMLImageElement) => {
    await image.decode()
    const { naturalWidth: width, naturalHeight: height } = image
    const pen = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!
    pen.drawImage(image, 0, 0)
    const { data } = pen.getImageData(0, 0, width, height)
    let [count, x, y] = [0, 0, 0]
    for (let at = 0; at < data.length; at += 4) {
      const [red, green, blue] = [data[at]!, data[at + 1]!, data[at + 2]!]
      if (red < 130 || red - green < 25 || green - blue < 12) continue
      count++
      x += (at / 4) % width
      y += Math.floor(at / 4 / width)
    }
    return { x: x / count / width, y: y / count / height, isWide: width > height }
  })

test('the camera says what to change about a document, and its frame turns green', async ({ page }) => {
  await openCapture(page, 'Front of a card', { back: 'table' })
  await expect(advice(page)).toContainText('Position the front of your driver')
  for (const [sees, says] of [
    ['card-far', 'Move a little closer.'],
    ['card-near', 'Move a little further away.'],
    ['card-large', 'Align the document with the frame.'],
    ['card-left', 'Move the document right.'],
    ['card-right', 'Move the document left.'],
    ['card-high', 'Move the document down.'],
    ['card-low', 'Move the document up.'],
    ['card-on-its-side', 'Rotate the document to match the frame.'],
  ]) {
    await play(page, 'cameras', { back: sees })
    await expect(advice(page), sees).toHaveText(says!)
    expect(await frameColour(page), sees).toBe(false)
  }
  for (const sees of ['card', 'dark-card', 'passport', 'bill']) {
    await play(page, 'cameras', { back: 'table' })
    await expect(advice(page)).toContainText('Position the front')
    await play(page, 'cameras', { back: sees })
    await expect(advice(page), sees).toHaveText('Hold still…')
    await expect.poll(() => frameColour(page)).toBe(true)
  }
  const readAt = await played<number[]>(page, 'cameras', 'readAt')
  const shortest = Math.min(...readAt.slice(1).map((time, at) => time - readAt[at]!))
  expect(shortest, 'ms between two frames that were read').toBeGreaterThanOrEqual(120)
})

test('and about a face', async ({ page }) => {
  await openCapture(page, 'Selfie', { front: 'nobody' })
  for (const [sees, says] of [
    ['face', 'Hold still…'],
    ['nobody', 'Position yourself in the center of the camera.'],
    ['two-faces', 'Make sure only you are in the frame.'],
    ['face-far', 'Move a little closer.'],
    ['face-near', 'Move a little further away.'],
    ['face-cut', 'Fit your whole face inside the frame.'],
    ['face-aside', 'Center your face in the frame.'],
    ['face-turned', 'Look straight at the camera.'],
    ['face-asleep', 'Keep your eyes open.'],
  ]) {
    await play(page, 'cameras', { front: sees })
    await expect(advice(page), sees).toHaveText(says!)
  }
})

const shoot = async (page: Page, name: string, camera: Record<string, unknown>) => {
  await openCapture(page, name, camera)
  await takePhoto(page)
  await press(page, 'Use this photo')
  await expect(text(page, 'image/jpeg')).toBeVisible()
  return faceInFile(page)
}

for (const heldAs of ['up', 'down', 'left', 'right']) {
  test(`a document stands upright in its file when the phone is held "${heldAs}"`, async ({ page }) => {
    const isWide = heldAs === 'up' || heldAs === 'down'
    const face = await shoot(page, 'Front of a card', { heldAs, back: isWide ? 'card' : 'card-on-its-side', framesFail: true })
    expect(face.isWide).toBe(isWide)
    // The card's photograph is on its left, and on top once the card lies on its side.
    expect(isWide ? face.x : face.y).toBeLessThan(0.42)
  })
}

for (const heldAs of ['left', 'right']) {
  test(`and so does a face, held "${heldAs}"`, async ({ page }) => {
    expect((await shoot(page, 'Selfie', { heldAs })).y).toBeLessThan(0.5)
  })
}

test('a selfie is a mirror on the screen, and the file is none', async ({ page }) => {
  await openCapture(page, 'Selfie', { front: 'face-aside' })
  await takePhoto(page)
  const review = page.locator('img').last()
  expect(await review.evaluate((image) => image.getBoundingClientRect().width > 0 && !!image.closest('[style*="scaleX(-1)"]'))).toBe(true)
  await press(page, 'Use this photo')
  expect((await faceInFile(page)).x).toBeGreaterThan(0.55)
})

test('a photo that is taken again leaves nothing behind, and what fails stops nobody', async ({ page }) => {
  await openCapture(page, 'Front of a card', { framesFail: true })
  await expect(advice(page)).toContainText('Position the front')
  const flash = button(page, 'Toggle flash')
  await flash.click()
  await expect(flash).toHaveAttribute('aria-pressed', 'true')
  await flash.click()
  await play(page, 'cameras', { torchFails: true })
  await flash.click()
  await expect(flash).toHaveAttribute('aria-pressed', 'false')
  await takePhoto(page)
  expect(await cachedFiles(page)).toHaveLength(1)
  // The second tap must not leave the camera, too.
  await button(page, 'Back').dblclick({ delay: 60 })
  await expect(button(page, 'Take photo')).toBeVisible()
  expect(await cachedFiles(page)).toEqual([])
  await takePhoto(page)
  await operate(page, 'backButton', 'press')
  await expect(button(page, 'Take photo')).toBeVisible()
  expect(await cachedFiles(page)).toEqual([])
})

test('a simulator gets the upload page, with a picture from the gallery or a PDF', async ({ page }) => {
  await openCapture(page, 'Bill')
  await play(page, 'hardware', { isReal: false })
  await openCapture(page, 'Bill')
  await expect(page.getByText('The camera isn’t available on this device')).toBeVisible()

  const choose = async (way: string, file: { name: string; mimeType: string; buffer: Buffer }, allow?: string) => {
    const chooser = page.waitForEvent('filechooser')
    await press(page, way)
    if (allow) await press(page, allow)
    await (await chooser).setFiles(file)
  }
  await choose('Upload PDF', { name: 'power.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(1.5 * 1024 * 1024) })
  await expect(text(page, 'power.pdf')).toBeVisible()
  await expect(text(page, 'PDF · 1.5 MB')).toBeVisible()
  await press(page, 'Back')
  await choose('Upload from gallery', { name: 'bill.png', mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') }, 'Allow')
  await press(page, 'Use this photo')
  await expect(text(page, 'image/png')).toBeVisible()
})

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

test.describe('on a low phone and in long words', () => {
  test.use({ locale: 'el-GR', viewport: { width: 375, height: 667 } })

  test('the frame is as wide as on a tall one', async ({ page }) => {
    await openCapture(page, 'Front of a card', { back: 'table' })
    const widths = () =>
      page.evaluate(() =>
        Array.from(document.querySelectorAll('div'))
          .filter((one) => getComputedStyle(one).borderTopColor === 'rgba(255, 255, 255, 0.9)')
          .map((one) => Math.round(one.getBoundingClientRect().width)),
      )
    await expect.poll(widths).toEqual([375 - 2 * 24])
  })
})
