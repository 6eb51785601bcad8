// Films coins that drop into a card, again and again: npx tsx scripts/draw-card-clip.ts (needs ffmpeg)
import { spawn } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { chromium } from '@playwright/test'
import { BADGE, NAME } from '../src/icons/ulvera-logo'
import { colors } from '../src/ui/tokens/palette'
import { findChromium } from './chromium'

const FOLDER = 'assets/video'

/**
 * With `SCALE` a frame has 323 × 4 = 1292 by 241 × 4 = 964 pixels. Both must stay even, because
 * yuv420p halves the colour planes.
 */
const WIDTH = 323
const HEIGHT = 241
/** Sharp across the widest phone; a multiple of two, as films want it. */
const SCALE = 4
/**
 * At 60 frames a second this makes 204 frames, from 0 to 203.
 */
const SECONDS = 3.4
const FRAMES_A_SECOND = 60

const { accent, card, surface } = colors

const DOLLAR = 'M27 17.6c-.9-1.9-3-2.9-6-2.9-3.4 0-5.8 1.5-5.8 4 0 5.8 11.8 2.6 11.8 8.4 0 2.5-2.5 4.2-6 4.2-3.2 0-5.4-1.1-6.3-3.2M21 11.5v23'
const EURO = 'M28.5 16.5a8.6 8.6 0 1 0 0 13M11.5 21h11M11.5 25h11'

/** Where each coin lands, from the middle of the card's lower edge. */
const coins = [
  { at: 0, x: -62, up: 98, colour: accent.blue, sign: DOLLAR },
  { at: 0.55, x: 58, up: 84, colour: accent.purple, sign: EURO },
  { at: 1.1, x: -14, up: 62, colour: accent.green, sign: DOLLAR },
  { at: 1.65, x: 30, up: 104, colour: accent.blue, sign: EURO },
]

/** The card lies as it does in the app. */
const stage = { width: 280, height: (280 * 30) / 49, bottom: 202, tilt: 50, distance: (280 * 467) / 318 }

/**
 * Four groups of four dots: groups start 54 apart and dots 9 apart, so the last one is at 46 + 3 ×
 * 54 + 3 × 9 = 235.
 */
const dots = [0, 1, 2, 3].flatMap((group) => [0, 1, 2, 3].map((dot) => `<circle cx="${46 + group * 54 + dot * 9}" cy="84" r="2.6"/>`)).join('')

/**
 * Holds all that stays the same. `drawAt` finds the moving parts by their selectors, and pairs
 * coins and rings with `coins` by their order here.
 */
const scene = `
<style>
  body { margin: 0; overflow: hidden; background: ${surface.secondary} }
  body > div { position: absolute }
  #glow { left: 0; right: 0; top: 61px; height: 180px; background: radial-gradient(closest-side, ${accent.blue}, transparent) }
  #stage { left: ${(WIDTH - stage.width) / 2}px; width: ${stage.width}px; top: ${stage.bottom - stage.height}px; height: ${stage.height}px; transform-origin: 50% 100% }
  #lip, #card { position: absolute; inset: 0; border-radius: 16px }
  #lip { box-shadow: 0 5px 0 ${card.edge}, 0 20px 20px ${card.shadow} }
  #card { overflow: hidden; background: linear-gradient(${card.tiltGradient}), ${card.tiltGlass} }
  #card > * { position: absolute }
  #level { left: 17px; bottom: 17px; height: 20px; border-radius: 10px; background: white }
  .ring { width: 64px; height: 64px; margin: -32px; border-radius: 50%; border: 2px solid white; box-sizing: border-box }
  .coin { width: 48px; height: 48px; margin: -24px; border-radius: 50% }
</style>
<div id="glow"></div>
<div id="stage">
  <div id="lip"></div>
  <div id="card">
    <svg width="100%" height="100%" fill="white"><path opacity=".4" transform="translate(17 17) scale(.8)" d="${BADGE + NAME}"/><g opacity=".8">${dots}</g></svg>
    <div id="level"></div>
    ${coins.map(() => '<div class="ring"></div>').join('')}
  </div>
</div>
${coins
  .map(
    ({ colour, sign }) =>
      `<div class="coin" style="background:${colour}"><svg width="48" height="48" viewBox="0 0 42 46" fill="none" stroke="white" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"><path d="${sign}"/></svg></div>`,
  )
  .join('')}`

/** Runs in the page. */
function drawAt(seconds: number, { length, width, drops, lying }: { length: number; width: number; drops: typeof coins; lying: typeof stage }) {
  // The share of a stretch of time that has passed, held between 0 and 1: `part(0.55, 0.16)` is 0
  // until 0.55, 0.5 at 0.63 and 1 from 0.71 on.
  const part = (from: number, lasts: number) => Math.min(Math.max((seconds - from) / lasts, 0), 1)
  // Starts fast and ends gently: half of the time gives 1 - 0.5³ = 0.875 of the way.
  const slowing = (share: number) => 1 - (1 - share) ** 3
  const element = (query: string, index = 0) => document.querySelectorAll<HTMLElement>(query)[index]!
  const FALL = 0.55
  const tilt = (lying.tilt * Math.PI) / 180

  let dip = 0
  let level = 0
  drops.forEach(({ at, x, up }, index) => {
    const landed = at + FALL
    // The square makes the coin gather speed: after half of its fall it is a quarter of the way
    // down.
    const fallen = part(at, FALL) ** 2
    const sunk = part(landed, 0.16)
    // Coins are outside the tilted stage, so their perspective is worked out here. For the first,
    // `up` is 98 and the tilt 50°, which puts its spot about 75 behind the lower edge: 411 / (411
    // + 75) is about 0.85, and its `x` of -62 shrinks to about -52.
    const nearness = lying.distance / (lying.distance + up * Math.sin(tilt))
    const coin = element('.coin', index)
    coin.style.left = `${width / 2 + x * nearness}px`
    // They appear inside the picture: its edge, which nobody should notice, would cut them.
    coin.style.top = `${26 + (lying.bottom - up * Math.cos(tilt) * nearness - 26) * fallen}px`
    // Fades in during the first 0.15 seconds of the fall and out during the 0.16 after landing.
    coin.style.opacity = `${part(at, 0.15) - sunk}`
    // Makes half a turn while falling, from -130° to 50°, and so lands flat on the tilted card.
    coin.style.transform = `perspective(400px) rotateX(${lying.tilt - 180 * (1 - fallen)}deg) scale(${1 - 0.3 * sunk})`

    const spread = part(landed, 0.8)
    const ring = element('.ring', index)
    // Rings are children of the card and get its tilt from the browser, so they take `x` and `up`
    // as they are.
    ring.style.left = `${lying.width / 2 + x}px`
    ring.style.top = `${lying.height - up}px`
    // Before the landing `spread` is 0, for which the formula alone would show the ring at 0.6.
    ring.style.opacity = `${spread > 0 ? 0.6 * (1 - spread) : 0}`
    ring.style.transform = `scale(${0.5 + 2.5 * slowing(spread)})`

    const since = Math.max(seconds - landed, 0)
    // Each landing adds a swing that dies away. Before it `since` is 0, and so is the sine. Swings
    // of several coins add up.
    dip += 4 * Math.exp(-6 * since) * Math.sin(14 * since)
    level += slowing(part(landed, 0.5)) / drops.length
  })
  // Empties the level from 2.8 to 3.3 seconds, after the last coin has filled it at 2.7. The film
  // thus ends as it began and can repeat without a jump.
  level *= 1 - slowing(part(length - 0.6, 0.5))
  element('#level').style.width = `${20 + 84 * level}px`
  element('#level').style.opacity = `${0.2 + 0.75 * level}`
  element('#glow').style.opacity = `${0.06 + 0.15 * level}`
  // The distance and tilt must be those used for `nearness`, or coins would miss their rings. The
  // shift stands first, so that the dip is in pixels of the picture and not along the tilted card.
  element('#stage').style.transform = `translateY(${dip}px) perspective(${lying.distance}px) rotateX(${lying.tilt}deg)`
}

// Named colours keep the film's ground the same as the sheet's around it.
const common = ['-vf', 'scale=out_color_matrix=bt709:out_range=tv', '-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709', '-pix_fmt', 'yuv420p']

mkdirSync(FOLDER, { recursive: true })
/**
 * One ffmpeg reads the pictures from its standard input and writes both films from them.
 */
const film = spawn(
  'ffmpeg',
  [
    ...['-v', 'error', '-y', '-f', 'image2pipe', '-framerate', `${FRAMES_A_SECOND}`, '-i', '-'],
    // Phones read H.264 in hardware; some browsers do not have it.
    ...[...common, '-c:v', 'libx264', '-preset', 'veryslow', '-crf', '20', '-movflags', '+faststart', `${FOLDER}/card-top-up-hint.mp4`],
    ...[...common, '-c:v', 'libvpx-vp9', '-b:v', '0', '-crf', '30', '-row-mt', '1', `${FOLDER}/card-top-up-hint.webm`],
  ],
  { stdio: ['pipe', 'inherit', 'inherit'] },
)

const browser = await chromium.launch({ executablePath: findChromium() })
const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT }, deviceScaleFactor: SCALE })
await page.setContent(scene)
// The function below is compiled with names that only Node's side knows.
await page.evaluate('globalThis.__name = (named) => named')
/**
 * `drawAt` goes to the page as source text and cannot reach this module's constants there, so all
 * that it needs travels as JSON.
 */
const scenery = JSON.stringify({ length: SECONDS, width: WIDTH, drops: coins, lying: stage })
// Time comes from the frame's number, not from a clock, so slow screenshots do not change the
// film's speed.
for (let frame = 0; frame < SECONDS * FRAMES_A_SECOND; frame++) {
  await page.evaluate(`(${drawAt})(${frame / FRAMES_A_SECOND}, ${scenery})`)
  film.stdin.write(await page.screenshot())
}
// The end of the input tells ffmpeg to finish both films. Node waits for it to exit.
film.stdin.end()
await browser.close()
