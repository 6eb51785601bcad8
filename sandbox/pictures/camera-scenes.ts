/** What a phone's camera may see: things on a table and people before a wall, in light and shade, with the grain of a small lens. */
const WIDTH = 1512
const HEIGHT = 2016

/** Centre and width in pixels of the picture; `turn` in degrees, clockwise. */
type Place = { x: number; y: number; width: number; turn?: number }

/**
 * SVG applies these from right to left: the drawing is scaled, turned about its own origin and
 * then moved, so its origin lands on `x`, `y`. `of` is the width it was drawn in: a card of 856
 * units at width 800 is scaled by 0.93.
 */
const place = ({ x, y, width, turn = 0 }: Place, of: number, drawing: string) => `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${width / of})">${drawing}</g>`

/**
 * Sixteen wavy lines around the origin, for the printed background of a document.
 */
const waves = (width: number, height: number, color: string) =>
  Array.from({ length: 16 }, (_, at) => {
    // Each line runs through the middle of its sixteenth: with a height of 500 the first is at
    // -250 + 15.625 = -234.375.
    const y = -height / 2 + (at + 0.5) * (height / 16)
    const step = width / 8
    // Every curve is relative to the end of the one before, so eight steps add up to the full
    // width. Adding the row number flips the bends in every other row.
    const bends = Array.from({ length: 8 }, (__, bend) => `q${step / 2} ${(bend + at) % 2 ? 26 : -26} ${step} 0`).join(' ')
    return `<path d="M${-width / 2} ${y}${bends}" fill="none" stroke="${color}" stroke-width="1.6" opacity=".45"/>`
  }).join('')

/**
 * Bars in place of lines of small print. `gap` is counted from top to top, so it has to exceed the
 * bar height of 10 to leave space between them.
 */
const lines = (x: number, y: number, widths: number[], color: string, gap = 34) =>
  widths.map((width, at) => `<rect x="${x}" y="${y + at * gap}" width="${width}" height="10" rx="3" fill="${color}" opacity=".75"/>`).join('')

/**
 * `words` goes into the markup as it is, so callers have to escape it, as the cards do with their
 * angle brackets.
 */
const text = (x: number, y: number, size: number, words: string, more = 'font-weight="400"') => `<text x="${x}" y="${y}" font-size="${size}" ${more}>${words}</text>`

/**
 * The nested picture has its own 80 by 100 grid, and the factor 1.25 keeps that proportion. The
 * shoulders reach below the grid and are cut off at its edge.
 */
const silhouette = (x: number, y: number, width: number) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${width * 1.25}" viewBox="0 0 80 100"><rect width="80" height="100" fill="#b9c4c9"/><ellipse cx="40" cy="102" rx="34" ry="30" fill="#46545e"/><ellipse cx="40" cy="46" rx="17" ry="22" fill="#c99a7c"/><path d="M22 44c0-30 36-30 36 0-6-12-30-12-36 0" fill="#3a2a22"/></svg>`

/**
 * Ten units to the millimetre. It has to stay the width of the rectangle drawn in `card`, because
 * `place` divides by it.
 */
const CARD = 856

/** 85.6 by 54 mm. */
const card = (paper = ['#e3ecec', '#b9cfd2'], ink = '#22353d') => `
  <rect x="-416" y="-252" width="856" height="540" rx="34" fill="#000" opacity=".4" filter="url(#soft)"/>
  <linearGradient id="paper" x2="1" y2="1"><stop stop-color="${paper[0]}"/><stop offset="1" stop-color="${paper[1]}"/></linearGradient>
  <rect x="-428" y="-270" width="856" height="540" rx="34" fill="url(#paper)"/>${waves(830, 500, ink)}
  <g fill="${ink}">${text(-390, -205, 34, 'IDENTITY CARD', 'font-weight="700" letter-spacing="3"')}${text(200, -205, 26, 'SPECIMEN')}
  ${silhouette(-390, -165, 220)}${text(-140, -120, 22, 'Name')}${text(-140, -82, 36, 'ADA LAMBROU', 'font-weight="600"')}
  ${text(-140, -32, 22, 'Date of birth')}${text(-140, 4, 32, '05.03.1990')}${text(-140, 52, 22, 'Number')}${text(-140, 88, 32, 'X0 123 456')}
  ${text(-390, 180, 32, 'IDXXX0123456&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;', 'font-family="monospace" letter-spacing="8"')}
  ${text(-390, 226, 32, 'LAMBROU&lt;&lt;ADA&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;', 'font-family="monospace" letter-spacing="8"')}</g>
  <path d="M-428 -110L60 -270H250L-428 150Z" fill="#fff" opacity=".14"/>`

/**
 * Also ten units to the millimetre, but shown at the same width as a card it is scaled by 800 /
 * 1250 = 0.64.
 */
const PASSPORT = 1250

/** The page with the photograph, 125 by 88 mm. */
const passport = `
  <rect x="-640" y="-450" width="1300" height="960" rx="30" fill="#000" opacity=".4" filter="url(#soft)"/>
  <rect x="-625" y="-440" width="1250" height="880" rx="26" fill="#e9e3d6"/>${waves(1200, 840, '#9a5f6a')}
  <g fill="#33272b">${text(-570, -350, 46, 'PASSPORT', 'font-weight="700" letter-spacing="6"')}${silhouette(-570, -290, 340)}
  ${text(-170, -240, 30, 'Surname')}${text(-170, -190, 50, 'LAMBROU', 'font-weight="600"')}${text(-170, -120, 30, 'Given names')}${text(-170, -70, 50, 'ADA', 'font-weight="600"')}
  ${text(-170, 0, 30, 'Date of birth')}${text(-170, 48, 44, '05 MAR 1990')}
  ${text(-570, 300, 46, 'P&lt;XXXLAMBROU&lt;&lt;ADA&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;&lt;', 'font-family="monospace" letter-spacing="7"')}
  ${text(-570, 370, 46, 'X01234567XXX9003054F3001012&lt;&lt;', 'font-family="monospace" letter-spacing="7"')}</g>`

/**
 * The width of the sheet in its own units, from -600 to 600. Its corners are a little off a true
 * rectangle.
 */
const BILL = 1200

const bill = `
  <rect x="-600" y="-410" width="1220" height="880" fill="#000" opacity=".4" filter="url(#soft)"/>
  <path d="M-600 -424L600 -418 596 428 -598 422Z" fill="#f1efe8"/><path d="M0 -424L4 428" stroke="#cfccc2" stroke-width="5"/>
  <g fill="#2b3035">${text(-540, -330, 54, 'Bright Power', 'font-weight="700"')}${text(330, -330, 34, '3 Dec 2026')}
  ${text(-540, -220, 34, 'Ada Lambrou')}${text(-540, -176, 34, '12 Harbour Street')}${text(-540, -132, 34, '10557 Athens')}
  ${lines(-540, -60, [480, 500, 430, 470, 300], '#5b6268', 44)}${lines(60, -220, [430, 460, 400, 480, 440, 470, 380, 210], '#5b6268', 44)}
  ${text(-540, 320, 44, 'To pay', 'font-weight="600"')}${text(330, 320, 44, '84.20 EUR', 'font-weight="600"')}</g><rect x="-540" y="246" width="1080" height="4" fill="#2b3035"/>`

/**
 * Each surface as its colour in the light, its plain colour and its colour in the shade, in the
 * order `table` unpacks them.
 */
const SURFACES = { dark: ['#4a392d', '#46362b', '#2a2019'], light: ['#dad6ce', '#d6d1c8', '#a8a196'] }

/**
 * Lays things on a surface. They come after the wood grain and before the shade, so the shade at
 * the far corner darkens them too. `scene` is a constant declared further down, so this must not
 * be called while the module is still loading above it.
 */
function table(things: string, surface: keyof typeof SURFACES = 'dark'): string {
  const [lit, plain, shaded] = SURFACES[surface]
  return scene(`
    <radialGradient id="light" cx=".4" cy=".35" r="1"><stop stop-color="${lit}"/><stop offset=".5" stop-color="${plain}"/><stop offset="1" stop-color="${shaded}"/></radialGradient>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#light)"/><rect width="${WIDTH}" height="${HEIGHT}" filter="url(#wood)" opacity=".22"/>${things}
    <linearGradient id="shade" x2="1" y2=".7"><stop offset=".82" stop-opacity="0"/><stop offset="1" stop-opacity=".3"/></linearGradient>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#shade)"/>`)
}

/** Of a face, as the detector of a phone reports it. */
type Face = { x: number; y: number; height: number; yaw?: number; eyes?: 'open' | 'closed' }

/**
 * The height of a head in the units `person` draws in, from about -200 at the top to 200 at the
 * chin, with the origin in the middle of the face.
 */
const HEAD = 400

/**
 * Draws head, hair and shoulders at the given place. `place` scales by width, but here it is
 * handed heights for both numbers, so a face 540 high is scaled by 540 / 400 = 1.35.
 */
function person({ x, y, height, yaw = 0, eyes = 'open' }: Face): string {
  // A turned head is suggested by moving the features sideways while its outline stays: a yaw of
  // 28 moves them by 44.8 units.
  const turn = yaw * 1.6
  // `side` is -1 or 1. The pupil moves 1.2 times as far as the white around it, so a turned face
  // also looks aside.
  const eye = (side: number) =>
    eyes === 'closed'
      ? `<path d="M${side * 62 + turn - 24} -18q24 16 48 0" fill="none" stroke="#4a3024" stroke-width="6"/>`
      : `<ellipse cx="${side * 62 + turn}" cy="-18" rx="24" ry="13" fill="#f4efe9"/><circle cx="${side * 62 + turn * 1.2}" cy="-18" r="11" fill="#33241c"/>`
  // Painted from back to front: the hair behind comes before the skin, the fringe and features
  // after it. The body goes down to 2400 so that it runs out of the picture even for the smallest
  // face.
  return place(
    { x, y, width: height },
    HEAD,
    `
    <path d="M-460 2400C-460 420-190 330-90 300V160H90V300C190 330 460 420 460 2400Z" fill="#41576b"/>
    <path d="M-93 130H93V296Q0 380-93 296Z" fill="#b98465"/>
    <path d="M-175 60C-230-290 230-290 175 60L150-20H-150Z" fill="#2e2019"/>
    <linearGradient id="skin" x2="1"><stop stop-color="#e2b393"/><stop offset="1" stop-color="#b98263"/></linearGradient>
    <path d="M-146-60C-146-210 146-210 146-60C150 90 80 200 0 200S-150 90-146-60Z" fill="url(#skin)"/>
    <path d="M-150-50C-140-190 20-150 60-170 110-150 140-110 150-50 190-260-190-270-150-50Z" fill="#2e2019"/>
    ${eye(-1)}${eye(1)}<path d="M${-92 + turn} -56q30-18 60 0M${32 + turn} -56q30-18 60 0" fill="none" stroke="#3a281f" stroke-width="9"/>
    <path d="M${turn * 1.4} -10q${14 + turn / 4} 60 ${-12 + turn / 4} 66" fill="none" stroke="#9a674b" stroke-width="7"/>
    <path d="M${-46 + turn * 1.2} 112q46 30 92 0" fill="none" stroke="#96473f" stroke-width="12" stroke-linecap="round"/>`,
  )
}

/**
 * Draws the people and describes the same faces in numbers, so picture and detector report agree.
 * The defaults for `yaw` and `eyes` must match those of `person`. Without people it gives a bare
 * wall and an empty list.
 */
function room(...people: Face[]): string {
  const faces = people.map(({ x, y, height, yaw = 0, eyes = 'open' }) => {
    const open = eyes === 'open' ? 0.97 : 0.08
    // Faces are given by their centre, bounds by their upper left corner. A height of 540 at x 756
    // makes a width of 421.2 and a left edge at 545.4.
    const width = height * 0.78
    return {
      bounds: { x: x - width / 2, y: y - height / 2, width, height },
      yawAngle: yaw,
      pitchAngle: 2,
      rollAngle: -1,
      leftEyeOpenProbability: open,
      rightEyeOpenProbability: open,
    }
  })
  return scene(
    `
    <radialGradient id="wall" cx=".25" cy=".3" r="1"><stop stop-color="#cfd3d0"/><stop offset="1" stop-color="#6d7675"/></radialGradient>
    <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#wall)"/>${people.map(person).join('')}`,
    faces,
  )
}

/**
 * Wraps a drawing into the whole picture and holds the filters that drawings refer to by id. The
 * grain comes last, so it lies over everything, and fixed seeds keep the noise the same each time.
 * The faces travel in a single-quoted attribute, which is sound while their JSON holds no
 * apostrophe.
 */
const scene = (
  drawing: string,
  faces: unknown[] = [],
) => `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}" font-family="Inter, Arial, sans-serif" data-faces='${JSON.stringify(faces)}'>
  <filter id="soft" x="-10%" y="-10%" width="120%" height="120%"><feGaussianBlur stdDeviation="18"/></filter>
  <filter id="wood"><feTurbulence type="fractalNoise" baseFrequency=".002 .06" numOctaves="3" seed="4"/><feColorMatrix values="0 0 0 0 0  0 0 0 0 0  0 0 0 0 0  .9 0 0 0 0"/></filter>
  <filter id="grain"><feTurbulence type="fractalNoise" baseFrequency=".7" numOctaves="2" seed="9"/><feColorMatrix type="saturate" values="0"/></filter>
  ${drawing}<rect width="${WIDTH}" height="${HEIGHT}" filter="url(#grain)" opacity=".16" style="mix-blend-mode:overlay"/></svg>`

/**
 * Half the width across, but a little above the middle of the height, which would be 1008.
 */
const MIDDLE = { x: 756, y: 920 }
/**
 * In pixels; a card then comes out about 505 high.
 */
const FITTING = 800

/**
 * `change` is spread last, so a scene names just what differs from a card that fits.
 */
const cardAt = (change: Partial<Place>) => table(place({ ...MIDDLE, width: FITTING, ...change }, CARD, card()))
const faceAt = (change: Partial<Face>) => room({ x: 756, y: 835, height: 540, ...change })

/**
 * Functions, so that a scene is drawn when it is asked for and not when the module loads.
 */
const SCENES: Record<string, () => string> = {
  table: () => table(''),
  card: () => cardAt({}),
  'card-far': () => cardAt({ width: 480 }),
  'card-near': () => cardAt({ width: 1600 }),
  'card-large': () => cardAt({ width: 1010 }),
  'card-left': () => cardAt({ x: 500 }),
  'card-right': () => cardAt({ x: 950 }),
  'card-high': () => cardAt({ y: 740 }),
  'card-low': () => cardAt({ y: 1100 }),
  'card-on-its-side': () => cardAt({ turn: 90 }),
  'dark-card': () => table(place({ ...MIDDLE, width: FITTING }, CARD, card(['#3d4a5e', '#252f40'], '#c9d3df')), 'light'),
  passport: () => table(place({ ...MIDDLE, width: FITTING }, PASSPORT, passport)),
  bill: () => table(place({ ...MIDDLE, width: FITTING }, BILL, bill)),
  face: () => faceAt({}),
  'face-far': () => faceAt({ height: 300 }),
  'face-near': () => faceAt({ height: 820 }),
  'face-cut': () => faceAt({ x: 960 }),
  'face-aside': () => faceAt({ x: 880, height: 420 }),
  'face-turned': () => faceAt({ yaw: 28 }),
  'face-asleep': () => faceAt({ eyes: 'closed' }),
  'two-faces': () => room({ x: 600, y: 800, height: 420 }, { x: 980, y: 860, height: 400 }),
  nobody: () => room(),
}

/**
 * `hasOwn` keeps a name such as "constructor" from finding what every object inherits. Unknown
 * names give undefined.
 */
export const cameraScene = (name: string): string | undefined => (Object.hasOwn(SCENES, name) ? SCENES[name]!() : undefined)
