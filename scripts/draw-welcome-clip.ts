// Films slow lights for the welcome page: npx tsx scripts/draw-welcome-clip.ts (needs ffmpeg)
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { colors } from '../src/ui/tokens/palette'

const NAME = 'assets/video/onboarding-hero'

const SECONDS = 14
const FRAMES_A_SECOND = 24
/** Soft light needs few points. The film is four times as wide and high. */
const WIDTH = 180
const HEIGHT = 390
const SCALE = 4

type Colour = readonly [number, number, number]

/** As amounts of light, which add up. */
const light = (hex: string): Colour => [1, 3, 5].map((at) => (parseInt(hex.slice(at, at + 2), 16) / 255) ** 2.2) as unknown as Colour

const GROUND = light(colors.surface.primary)

/** A veil of light hangs from a line that sways. Waves have whole numbers of turns, so that the last frame meets the first. */
type Wave = { high: number; long: number; turns: number; at: number }
type Veil = { colour: Colour; power: number; y: number; above: number; below: number; sway: Wave[]; breath: Wave }

const veils: Veil[] = [
  {
    colour: light(colors.accent.blue),
    power: 0.95,
    y: 0.92,
    above: 0.3,
    below: 0.1,
    sway: [
      { high: 0.16, long: 0.55, turns: 1, at: 0 },
      { high: 0.05, long: 1.3, turns: -1, at: 0.3 },
    ],
    breath: { high: 0.3, long: 0.8, turns: -1, at: 0.1 },
  },
  {
    colour: light(colors.accent.indigo),
    power: 0.7,
    y: 0.66,
    above: 0.26,
    below: 0.14,
    sway: [
      { high: 0.14, long: 0.7, turns: -1, at: 0.45 },
      { high: 0.04, long: 1.7, turns: 1, at: 0.8 },
    ],
    breath: { high: 0.42, long: 0.9, turns: 1, at: 0.6 },
  },
  {
    colour: light(colors.accent.cyan),
    power: 0.5,
    y: 1.02,
    above: 0.1,
    below: 0.05,
    sway: [
      { high: 0.17, long: 0.55, turns: 1, at: 0.02 },
      { high: 0.05, long: 1.3, turns: -1, at: 0.3 },
    ],
    breath: { high: 0.45, long: 1.1, turns: 1, at: 0.35 },
  },
]

const at = ({ high, long, turns, at }: Wave, x: number, time: number) => high * Math.sin(2 * Math.PI * (x * long + time * turns + at))

/** `x` and `y` count in widths of the film, `time` from 0 to 1. */
function lightAt(x: number, y: number, time: number): Colour {
  const sum = [...GROUND] as [number, number, number]
  for (const { colour, power, y: line, above, below, sway, breath } of veils) {
    const distance = y - sway.reduce((height, wave) => height + at(wave, x, time), line)
    const fade = distance > 0 ? Math.exp(-((distance / below) ** 2)) : Math.exp(distance / above)
    const strength = power * fade * (1 + at(breath, x, time) - breath.high)
    colour.forEach((part, index) => (sum[index as 0 | 1 | 2] += part * strength))
  }
  return sum
}

function frame(time: number): Buffer {
  const pixels = new Uint16Array(WIDTH * HEIGHT * 3)
  for (let row = 0, next = 0; row < HEIGHT; row += 1) {
    for (let column = 0; column < WIDTH; column += 1) {
      for (const part of lightAt((column + 0.5) / WIDTH, (row + 0.5) / WIDTH, time)) {
        pixels[next++] = Math.min(1, part / (1 + part * 0.3)) ** (1 / 2.2) * 65535
      }
    }
  }
  return Buffer.from(pixels.buffer)
}

const frames = Array.from({ length: SECONDS * FRAMES_A_SECOND }, (_, index) => frame(index / (SECONDS * FRAMES_A_SECOND)))

/** Phones read H.264 in hardware; some browsers do not have it. */
const films = {
  mp4: ['-c:v', 'libx264', '-preset', 'veryslow', '-crf', '25', '-x264-params', 'aq-mode=3', '-movflags', '+faststart'],
  webm: ['-c:v', 'libvpx-vp9', '-b:v', '0', '-crf', '28', '-row-mt', '1'],
}

for (const [ending, encoding] of Object.entries(films)) {
  const input = ['-f', 'rawvideo', '-pix_fmt', 'rgb48le', '-s', `${WIDTH}x${HEIGHT}`, '-r', String(FRAMES_A_SECOND), '-i', '-']
  const scaling = ['-vf', `scale=${WIDTH * SCALE}:${HEIGHT * SCALE}:flags=bicubic:sws_dither=bayer:out_color_matrix=bt709:out_range=tv`, '-pix_fmt', 'yuv420p']
  // Named colours keep the film's ground the same as the page's.
  const naming = ['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709']
  const ffmpeg = spawn('ffmpeg', ['-y', '-v', 'error', ...input, ...scaling, ...naming, ...encoding, `${NAME}.${ending}`], { stdio: ['pipe', 'inherit', 'inherit'] })
  for (const picture of frames) if (!ffmpeg.stdin.write(picture)) await once(ffmpeg.stdin, 'drain')
  ffmpeg.stdin.end()
  const [code] = await once(ffmpeg, 'close')
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`)
}
