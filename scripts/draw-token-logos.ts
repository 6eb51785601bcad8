/*
 * Draws a square logo for each token by showing its sign as an SVG in a browser page and saving a
 * screenshot under the token's key. All logos share one page, so they must be drawn one after
 * another. A new token needs only an entry in the table.
 */
import { mkdirSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { findChromium } from './chromium'

const FOLDER = 'assets/token-logos'

// Sharp in the largest view on the sharpest screens.
const PIXELS = 192

// One field of colour and one white sign, drawn with a round pen in a square of 48.
// Views cut the logos to circles, so every sign keeps well away from the corners.
const logos: Record<string, [colour: string, sign: string]> = {
  aave: ['#9A6AF0', 'M15 34l9-20 9 20M18.5 27h11'],
  bnb: ['#E5AC00', 'M18 14v20h8a5 5 0 0 0 0-10h-8M18 14h7a5 5 0 0 1 0 10'],
  btc: ['#F58A1F', 'M18 14v20h8.5a5 5 0 0 0 0-10H18M18 14h7.5a5 5 0 0 1 0 10M21.5 10v4M27 10v4M21.5 34v4M27 34v4'],
  eth: ['#6477E8', 'M15 14.5h18M17.5 24h13M15 33.5h18'],
  eurc: ['#2563E0', 'M33 16.5a10 10 0 1 0 0 15M13 21.5h13M13 26.5h13'],
  gold: ['#D9A521', 'M21 16h6l1.5 3.5h-9zM13 28h6l1.5 3.5h-9zM29 28h6l1.5 3.5h-9z'],
  hype: ['#12A594', 'M16.5 14v20M31.5 14v20M16.5 24h15'],
  jup: ['#5FA51E', 'M29 14v13.5a6.5 6.5 0 0 1-13 0'],
  near: ['#00A870', 'M17 34V14l14 20V14'],
  silver: ['#8A96A8', 'M21 16h6l1.5 3.5h-9zM13 28h6l1.5 3.5h-9zM29 28h6l1.5 3.5h-9z'],
  skr: ['#0E8A9A', 'M31 18c-1-2.5-3.5-4-7-4-4 0-7 2-7 5s2.5 4.3 7 5 7 2 7 5-3 5-7 5c-3.5 0-6-1.5-7-4'],
  sol: ['#8A4BF0', 'M34 24a10 10 0 1 1-20 0 10 10 0 0 1 20 0zM27 24a3 3 0 1 1-6 0 3 3 0 0 1 6 0z'],
  sui: ['#3F9BF5', 'M24 12.5c5 6 8 9.8 8 14.2a8 8 0 0 1-16 0c0-4.4 3-8.2 8-14.2z'],
  tao: ['#4A5568', 'M15 16.5h18M24 16.5v12a5 5 0 0 0 6 5'],
  trx: ['#E0303A', 'M15 15h18M24 15v19'],
  uni: ['#F0439A', 'M17 14v12.5a7 7 0 0 0 14 0V14'],
  usdc: ['#2F80D8', 'M31 18.5c-1-2.3-3.5-3.5-7-3.5-4 0-7 1.5-7 4.5s2.5 3.8 7 4.5 7 1.5 7 4.5-3 4.5-7 4.5c-3.5 0-6-1.2-7-3.5M24 11v4M24 33v4'],
  xrp: ['#33475B', 'M16 14l16 20M32 14 16 34'],
  zec: ['#B9822B', 'M17 15h14L17 33h14M24 11v4M24 33v4'],
}

const drawing = ([colour, sign]: [string, string]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48" style="display:block;width:100vw;background:${colour}">
    <path d="${sign}" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>
  </svg>`

// With `recursive`, a folder that already exists is no error.
mkdirSync(FOLDER, { recursive: true })
const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage({ viewport: { width: PIXELS, height: PIXELS } })
for (const [symbol, logo] of Object.entries(logos)) {
  // Replaces the whole page, so nothing of the logo before remains.
  await page.setContent(`<body style="margin:0">${drawing(logo)}`)
  // The key becomes the file's name: `btc` gives `btc.png`.
  await page.screenshot({ path: `${FOLDER}/${symbol}.png` })
}
await browser.close()
