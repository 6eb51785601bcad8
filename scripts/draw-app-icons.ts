/*
 * Draws the app's icons by laying the emblem, in white, on a square page for each entry of the
 * table and saving a picture of that page. One browser serves them all.
 */
import { chromium } from '@playwright/test'
import { EMBLEM } from '../src/icons/ulvera-logo'
import { findChromium } from './chromium'

const NIGHT = 'background:linear-gradient(#86b1ff,#1d4aa8 38%,#071a4a 72%,#000210)'

/** The emblem's share of each square; systems cut their icons to shapes of their own. */
const pictures: [name: string, pixels: number, share: number, background: string][] = [
  ['icon', 1024, 0.52, NIGHT],
  ['icon-foreground', 1024, 0.36, ''],
  ['splash', 512, 0.5, ''],
  ['favicon', 64, 0.66, `${NIGHT};border-radius:16px`],
]

const browser = await chromium.launch({ executablePath: findChromium() })
for (const [name, pixels, share, background] of pictures) {
  const page = await browser.newPage({ viewport: { width: pixels, height: pixels } })
  // The icon's emblem is 1024 × 0.52 = 532.48 pixels wide.
  const side = pixels * share
  await page.setContent(`<body style="margin:0;height:100vh;display:grid;place-items:center;${background}">
    <svg width="${side}" height="${side}" viewBox="0 0 24 24"><path fill="#fff" d="${EMBLEM}"/></svg>`)
  // Without the browser's own white ground, pictures with no background stay transparent around
  // the emblem.
  await page.screenshot({ path: `assets/images/${name}.png`, omitBackground: true })
}
await browser.close()
