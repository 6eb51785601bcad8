/**
 * Derives a small symmetrical picture from a text, without any randomness. The text seeds a
 * generator, and its draws are spent in a fixed order: three colours first, then the cells, so one
 * draw more or less changes everything after it.
 */
export type Identicon = {
  background: string
  foreground: string
  spot: string
  /** Eight rows of eight: 0 background, 1 foreground, 2 spot. */
  cells: number[]
}

/** Marsaglia's xorshift128, from 0 to 1. Its words are unsigned, or addresses would get other pictures than elsewhere. */
function drawsFor(seed: string): () => number {
  const words = new Uint32Array(4)
  // Characters are dealt out over the four words in turn, and storing them wraps at 32 bits. The
  // seed 'abc' gives 97, 98, 99 and 0.
  for (let at = 0; at < seed.length; at++) words[at % 4] = Math.imul(words[at % 4]!, 31) + seed.charCodeAt(at)
  return () => {
    const [first = 0, , , last = 0] = words
    const mixed = first ^ (first << 11)
    // Moves the words down by one place. First and last were read before this, as the first is
    // overwritten here.
    words.copyWithin(0, 1)
    words[3] = last ^ (last >>> 19) ^ mixed ^ (mixed >>> 8)
    // Read back from the array on purpose: the result of ^ is signed, the stored word is not.
    return words[3] / 0xffffffff
  }
}

function hex(hue: number, saturation: number, lightness: number): string {
  const chroma = (1 - Math.abs(2 * lightness - 1)) * saturation
  const between = chroma * (1 - Math.abs(((hue / 60) % 2) - 1))
  const sixths = [
    [chroma, between, 0],
    [between, chroma, 0],
    [0, chroma, between],
    [0, between, chroma],
    [between, 0, chroma],
    [chroma, 0, between],
  ]
  // A draw can be exactly 1, which makes the hue 360 and the index 6, one past the end; hence the
  // limit of 5.
  const channels = sixths[Math.min(Math.floor(hue / 60), 5)]!
  return `#${channels
    .map((part) =>
      Math.round((part + lightness - chroma / 2) * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}

/** The same picture for the same address, everywhere and always. */
export function identiconOf(address: string): Identicon {
  const draw = drawsFor(address)
  const colour = () => {
    const hue = Math.floor(draw() * 360)
    const saturation = (draw() * 60 + 40) / 100
    // The sum of four draws lies between 0 and 4, so lightness runs from 0 to 1 and tends towards
    // the middle.
    return hex(hue, saturation, ((draw() + draw() + draw() + draw()) * 25) / 100)
  }
  const [foreground, background, spot] = [colour(), colour(), colour()]
  const cells = Array.from({ length: 8 }, () => {
    // Values below 2.3 round down to 0 or 1 in about 43 of 100 cases each, and to 2 in about 13.
    const half = Array.from({ length: 4 }, () => Math.floor(draw() * 2.3))
    // The half is copied first, since reverse() works in place and would turn the left side too.
    return [...half, ...[...half].reverse()]
  }).flat()
  return { foreground, background, spot, cells }
}
