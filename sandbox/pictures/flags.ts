/*
 * Paints country flags from short texts. A known code and a height lead to the flag's text, which
 * is split at its spaces; the first character of each part picks a function in SHAPES, and what
 * follows the colon is that function's input. The functions return shapes, each a colour with a
 * test for whether it covers a point. `draw` receives them in the order written, and later ones
 * lie over earlier ones, so the order within a text matters. Points are measured in heights of the
 * flag, with y running downwards from 0 to 1.
 */
import { once } from '../keys'
import { box, crescent, disc, draw, polygon, star, type Shape } from './shapes'

/**
 * The right edge in the units of all the shapes. The places in FLAGS are written for this number,
 * so changing it alone would shift them off centre.
 */
const WIDTH = 1.5

/**
 * The keys must stay single lower-case letters: `lettersOf` looks for just those, and the other
 * functions read a colour from the first character alone.
 */
const COLORS: Record<string, string> = {
  r: '#d52b1e',
  w: '#ffffff',
  b: '#0052b4',
  n: '#012169',
  l: '#6cb4ee',
  g: '#109e49',
  d: '#006a44',
  y: '#ffd100',
  o: '#f77f00',
  k: '#111111',
  m: '#8a1538',
  s: '#8d9aa5',
}

/**
 * Each flag as its parts, one over the other: a sign, then colours and places in heights of the flag, which is 1.5 wide.
 * The signs stand in SHAPES.
 */
const FLAGS: Record<string, string> = {
  ad: 'v:byr o:m.75,.5,.12',
  ae: 'h:gwk [:r0,0,.4,1',
  af: 'v:krg o:w.75,.5,.16',
  ag: 'h:r [:k.3,0,.9,.4 #:y.75,.4,.2 [:b.3,.4,.9,.25 [:w.3,.65,.9,.35',
  ai: 'h:n u: o:w1.1,.5,.18 o:o1.1,.5,.1',
  al: 'h:r #:k.75,.5,.3',
  am: 'h:rbo',
  ao: 'h:rk *:y.75,.5,.2',
  aq: 'h:b o:w.75,.5,.25',
  ar: 'h:lwl #:y.75,.5,.13',
  as: 'h:n T:w15 #:o.45,.5,.15',
  at: 'h:rwr',
  au: 'h:n u: #:w.37,.78,.12 *:w1.1,.2,.07 *:w1.1,.8,.07 *:w.92,.45,.07 *:w1.28,.4,.07',
  aw: 'h:l5y1l1y1l1 *:r.2,.2,.13',
  ax: 'h:b N:yr',
  az: 'h:brg (:w.72,.5,.13 #:w.84,.5,.06',
  ba: 'h:n P:y *:w.5,.3,.07 *:w.65,.5,.07 *:w.8,.7,.07',
  bb: 'v:nyn *:k.75,.5,.18',
  bd: 'h:d o:r.68,.5,.3',
  be: 'v:kyr',
  bf: 'h:rg *:y.75,.5,.18',
  bg: 'h:wgr',
  bh: 'h:r Z:w',
  bi: 'v:r X:w o:w.75,.5,.24 #:r.75,.4,.07 #:r.67,.55,.07 #:r.83,.55,.07',
  bj: 'h:yr [:g0,0,.6,1',
  bl: 'v:bwr',
  bm: 'h:r u: o:w1.1,.5,.2 o:r1.1,.5,.1',
  bn: 'h:y \\:wk o:r.75,.5,.16',
  bo: 'h:ryg o:d.75,.5,.08',
  bq: 'h:wb T:y *:r.2,.4,.1',
  br: 'h:g D:y o:n.75,.5,.21',
  bs: 'h:lyl T:k',
  bt: 'h:y F:o #:w.75,.5,.2',
  bv: 'h:r N:wn',
  bw: 'h:l6w1k3w1l6',
  by: 'h:r2g1 [:w0,0,.16,1 [:r.05,0,.06,1',
  bz: 'h:r1b8r1 o:w.75,.5,.28 o:g.75,.5,.16',
  ca: 'v:r1w2r1 #:r.75,.5,.25',
  cc: 'h:g o:y.75,.5,.14 (:y1,.5,.14 *:y.3,.3,.08',
  cd: 'h:l /:yr *:y.22,.22,.16',
  cf: 'h:bwgy [:r.65,0,.2,1 *:y.2,.13,.1',
  cg: 'h:g F:r /:y',
  ch: 'h:r [:w.45,.4,.6,.2 [:w.65,.2,.2,.6',
  ci: 'v:owg',
  ck: 'h:n u: E:w1.1,.5,.25',
  cl: 'h:wr [:b0,0,.5,.5 *:w.25,.25,.14',
  cm: 'v:gry *:y.75,.5,.12',
  cn: 'h:r *:y.25,.25,.16 *:y.5,.1,.05 *:y.6,.2,.05 *:y.6,.35,.05 *:y.5,.45,.05',
  co: 'h:y2b1r1',
  cr: 'h:b1w1r2w1b1',
  cu: 'h:bwbwb T:r *:w.25,.5,.13',
  cv: 'h:b6w1r1w1b3 E:y.55,.67,.2',
  cw: 'h:b5y1b2 *:w.2,.2,.08 *:w.37,.33,.11',
  cx: 'h:b G:g o:y.75,.5,.12',
  cy: 'h:w #:o.75,.42,.2 [:g.6,.68,.3,.05',
  cz: 'h:wr T:b',
  de: 'h:kry',
  dj: 'h:lg T:w *:r.28,.5,.12',
  dk: 'h:r N:w',
  dm: 'h:g +:ykw o:r.75,.5,.2 *:g.75,.5,.08',
  do: 'v:b3w1r3 [:r0,.5,.64,.5 [:b.86,.5,.64,.5 [:w0,.43,1.5,.14',
  dz: 'v:gw (:r.75,.5,.2 *:r.87,.5,.1',
  ec: 'h:y2b1r1 o:l.75,.45,.14',
  ee: 'h:bkw',
  eg: 'h:rwk #:y.75,.5,.1',
  eh: 'h:kwg T:r (:r.75,.5,.11 *:r.84,.5,.06',
  er: 'h:gl T:r15 o:y.35,.5,.13',
  es: 'h:r1y2r1 o:r.45,.5,.1',
  et: 'h:gyr o:b.75,.5,.23 *:y.75,.5,.18',
  eu: 'h:b E:y.75,.5,.33',
  fi: 'h:w N:b',
  fj: 'h:l u: [:w1,.35,.25,.4 [:r1.1,.35,.05,.4 [:r1,.52,.25,.05',
  fk: 'h:n u: o:w1.1,.5,.2 o:g1.1,.5,.1',
  fm: 'h:l *:w.75,.2,.09 *:w.75,.8,.09 *:w.4,.5,.09 *:w1.1,.5,.09',
  fo: 'h:w N:br',
  fr: 'v:bwr',
  ga: 'h:gyb',
  gb: 'U:',
  gd: 'h:r [:y.12,.12,1.26,.76 T:g o:r.75,.5,.15 *:y.75,.5,.13',
  ge: 'h:w +:r #:r.32,.2,.07 #:r1.18,.2,.07 #:r.32,.8,.07 #:r1.18,.8,.07',
  gf: 'h:y G:g *:r.75,.5,.15',
  gg: 'h:w +:ry',
  gh: 'h:ryg *:k.75,.5,.17',
  gi: 'h:w2r1 [:r.5,.3,.5,.3 [:y.73,.6,.05,.25',
  gl: 'h:wr o:w.55,.5,.32 Q:r.55,.5,.32',
  gm: 'h:r5w1b3w1g5',
  gn: 'v:ryg',
  gp: 'v:bwr',
  gq: 'h:gwr T:b',
  gr: 'h:bwbwbwbwb [:b0,0,.556,.556 [:w.222,0,.111,.556 [:w0,.222,.556,.111',
  gs: 'h:n u: o:w1.1,.5,.2 o:l1.1,.5,.1',
  gt: 'v:lwl o:g.75,.5,.1',
  gu: 'h:b o:r.75,.5,.22 o:l.75,.5,.16',
  gw: 'h:yg [:r0,0,.5,1 *:k.25,.5,.14',
  gy: 'h:g T:w15 T:y14 T:k8 T:r7',
  hk: 'h:r #:w.75,.5,.28',
  hm: 'h:n u: #:w.37,.78,.12 *:w1.1,.2,.07 *:w1.1,.8,.07',
  hn: 'h:bwb *:b.75,.5,.06 *:b.6,.42,.06 *:b.9,.42,.06 *:b.6,.58,.06 *:b.9,.58,.06',
  hr: 'h:rwb [:w.62,.3,.26,.36 [:r.62,.3,.09,.12 [:r.79,.3,.09,.12 [:r.705,.42,.09,.12 [:r.62,.54,.09,.12 [:r.79,.54,.09,.12',
  ht: 'h:br [:w.55,.3,.4,.4 o:g.75,.5,.1',
  hu: 'h:rwg',
  id: 'h:rw',
  ie: 'v:gwo',
  il: 'h:w3b3w10b3w3 6:b.75,.5,.18',
  im: 'h:r *:w.75,.5,.25',
  in: 'h:owg o:b.75,.5,.13 o:w.75,.5,.1 #:b.75,.5,.1',
  io: 'h:wbwbwbwb u:',
  iq: 'h:rwk [:d.5,.45,.5,.1',
  ir: 'h:gwr o:r.75,.5,.1',
  is: 'h:b N:wr',
  it: 'v:gwr',
  je: 'h:w X:r o:r.75,.18,.1',
  jm: 'h:g V:k X:y',
  jo: 'h:kwg T:r #:w.24,.5,.08',
  jp: 'h:w o:r.75,.5,.3',
  ke: 'h:k6w1r6w1g6 o:r.75,.5,.2 [:w.73,.25,.04,.5',
  kg: 'h:r #:y.75,.5,.28 o:r.75,.5,.12',
  kh: 'h:b1r2b1 [:w.55,.4,.4,.22 [:w.7,.32,.1,.1',
  ki: 'h:r3b1w1b1w1 #:y.75,.4,.2',
  km: 'h:ywrb T:g (:w.2,.5,.13',
  kn: 'h:g F:r /:yk *:w.5,.68,.1 *:w1,.32,.1',
  kp: 'h:b3w1r9w1b3 o:w.5,.5,.2 *:r.5,.5,.18',
  kr: 'h:w o:b.75,.5,.24 Q:r.75,.5,.24 [:k.25,.2,.14,.12 [:k1.11,.2,.14,.12 [:k.25,.68,.14,.12 [:k1.11,.68,.14,.12',
  kw: 'h:gwr T:k5',
  ky: 'h:n u: o:w1.1,.5,.2 o:g1.1,.5,.1',
  kz: 'h:l #:y.75,.45,.2 [:y.1,0,.05,1',
  la: 'h:r1b2r1 o:w.75,.5,.2',
  lb: 'h:r1w2r1 ^:g.75,.5,.2',
  lc: 'h:l ^:w.75,.48,.36 ^:k.75,.52,.3 ^:y.75,.62,.2',
  li: 'h:br *:y.35,.28,.12',
  lk: 'h:y [:g.08,.08,.2,.84 [:o.28,.08,.2,.84 [:m.55,.08,.87,.84 #:y.98,.5,.25',
  lr: 'h:rwrwrwrwrwr [:n0,0,.45,.455 *:w.225,.23,.15',
  ls: 'h:b3w4g3 ^:k.75,.5,.14',
  lt: 'h:ygr',
  lu: 'h:rwl',
  lv: 'h:m2w1m2',
  ly: 'h:r1k2g1 (:w.72,.5,.14 *:w.86,.5,.08',
  ma: 'h:r *:d.75,.5,.22 *:r.75,.5,.12',
  mc: 'h:rw',
  md: 'v:byr o:m.75,.5,.14',
  me: 'h:r [:y0,0,1.5,.06 [:y0,.94,1.5,.06 [:y0,0,.06,1 [:y1.44,0,.06,1 #:y.75,.5,.25',
  mf: 'v:bwr',
  mg: 'h:rg [:w0,0,.5,1',
  mh: 'h:n /:ow #:w.3,.25,.17',
  mk: 'h:r +:y X:y o:r.75,.5,.2 o:y.75,.5,.16',
  ml: 'v:gyr',
  mm: 'h:ygr *:w.75,.5,.32',
  mn: 'v:rbr o:y.25,.5,.11 [:y.14,.62,.22,.18',
  mo: 'h:d o:w.75,.52,.2 *:y.75,.2,.08',
  mp: 'h:b o:s.75,.5,.3 *:w.75,.5,.2',
  mq: 'h:gk T:r',
  mr: 'h:r1g5r1 (:y.75,.55,.24 *:y.75,.33,.09',
  ms: 'h:n u: o:w1.1,.5,.2 o:l1.1,.5,.12',
  mt: 'v:wr [:s.15,.15,.2,.07 [:s.215,.085,.07,.2',
  mu: 'h:rbyg',
  mv: 'h:r [:g.25,.22,1,.56 (:w.75,.5,.2',
  mw: 'h:krg #:r.75,.2,.13',
  mx: 'v:gwr o:o.75,.5,.12',
  my: 'h:rwrwrwrwrwrwrw [:n0,0,.75,.57 (:y.3,.28,.19 #:y.48,.28,.13',
  mz: 'h:g6w1k6w1y6 T:r *:y.22,.5,.14',
  na: 'h:b F:g /:wr #:y.3,.27,.17',
  nc: 'h:brg o:y.5,.5,.24 o:k.5,.5,.16',
  ne: 'h:owg o:o.75,.5,.13',
  nf: 'v:g2w3g2 ^:g.75,.5,.3',
  ng: 'v:gwg',
  ni: 'h:bwb ^:l.75,.5,.12',
  nl: 'h:rwb',
  no: 'h:r N:wn',
  np: 'h:w T:b9 T:r8 o:w.25,.6,.1',
  nr: 'h:n6y1n6 #:w.4,.73,.13',
  nu: 'h:y u: *:y.375,.25,.08',
  nz: 'h:n u: *:r1.1,.2,.08 *:r1.1,.8,.09 *:r.93,.45,.08 *:r1.27,.4,.07',
  om: 'h:wrg [:r0,0,.4,1 #:w.2,.17,.1',
  pa: 'v:w [:r.75,0,.75,.5 [:b0,.5,.75,.5 *:b.375,.25,.14 *:r1.125,.75,.14',
  pe: 'v:rwr',
  pf: 'h:r1w2r1 o:o.75,.5,.18 [:b.6,.5,.3,.1',
  pg: 'h:k G:r *:w.35,.6,.09 *:w.5,.75,.07 *:w.25,.8,.07 #:y1.05,.3,.18',
  ph: 'h:br T:w #:y.25,.5,.12',
  pk: 'h:d [:w0,0,.375,1 (:w.93,.5,.24 *:w1.08,.37,.09',
  pl: 'h:wr',
  pm: 'h:b o:y.9,.55,.2 [:r0,0,.35,1',
  pn: 'h:n u: o:g1.1,.5,.18',
  pr: 'h:rwrwr T:b *:w.25,.5,.13',
  ps: 'h:kwg T:r',
  pt: 'v:g2r3 o:y.6,.5,.19 o:r.6,.5,.12 o:w.6,.5,.07',
  pw: 'h:l o:y.67,.5,.27',
  py: 'h:rwb o:g.75,.5,.12 o:y.75,.5,.06',
  qa: 'h:m Z:w',
  re: 'h:b ^:r.75,.65,.35 #:y.75,.2,.12',
  ro: 'v:byr',
  rs: 'h:rbw o:r.55,.45,.15 o:w.55,.45,.09',
  ru: 'h:wbr',
  rw: 'h:l2y1g1 #:y1.2,.22,.14',
  sa: 'h:d [:w.35,.3,.8,.18 [:w.4,.62,.7,.05',
  sb: 'h:b F:d /:y *:w.15,.15,.07 *:w.4,.15,.07 *:w.27,.28,.07',
  sc: 'K:byrwg',
  sd: 'h:rwk T:g',
  se: 'h:b N:y',
  sg: 'h:rw (:w.25,.25,.17 *:w.43,.25,.07',
  sh: 'h:n u: o:y1.1,.5,.17',
  si: 'h:wbr ^:b.4,.35,.15',
  sj: 'h:r N:wn',
  sk: 'h:wbr [:r.25,.25,.35,.45 [:w.4,.3,.05,.35 [:w.32,.4,.21,.05',
  sl: 'h:gwb',
  sm: 'h:wl o:y.75,.5,.14 o:g.75,.5,.08',
  sn: 'v:gyr *:g.75,.5,.13',
  so: 'h:l *:w.75,.5,.25',
  sr: 'h:g2w1r4w1g2 *:y.75,.5,.17',
  ss: 'h:k6w1r6w1g6 T:b *:y.25,.5,.15',
  st: 'h:g2y3g2 T:r *:k.7,.5,.12 *:k1.1,.5,.12',
  sv: 'h:bwb o:y.75,.5,.11',
  sx: 'h:rb T:w o:l.24,.5,.1',
  sy: 'h:gwk *:r.5,.5,.1 *:r.75,.5,.1 *:r1,.5,.1',
  sz: 'h:b3y1r8y1b3 o:w.75,.5,.17 o:k.75,.5,.1',
  tc: 'h:n u: o:y1.1,.5,.18',
  td: 'v:byr',
  tf: 'h:n [:b0,0,.5,.5 [:w.167,0,.167,.5 [:r.333,0,.167,.5 *:w1.1,.6,.14',
  tg: 'h:gygyg [:r0,0,.6,.6 *:w.3,.3,.18',
  th: 'h:r1w1n2w1r1',
  tj: 'h:r2w3g2 o:y.75,.5,.1 *:y.75,.36,.05',
  tk: 'h:n *:w.2,.2,.07 *:w.35,.35,.07 ^:y.95,.45,.3',
  tl: 'h:r T:y9 T:k6 *:w.17,.5,.12',
  tm: 'h:g [:r.2,0,.25,1 (:w.75,.22,.13 *:w.9,.2,.05',
  tn: 'h:r o:w.75,.5,.26 (:r.75,.5,.17 *:r.83,.5,.1',
  to: 'h:r [:w0,0,.6,.5 [:r.25,.08,.1,.34 [:r.13,.2,.34,.1',
  tr: 'h:r (:w.5,.5,.25 *:w.8,.5,.12',
  tt: 'h:r \\:wk',
  tv: 'h:l u: *:y1,.7,.08 *:y1.25,.3,.08 *:y1.15,.55,.08 *:y1.3,.7,.08',
  tw: 'h:r [:b0,0,.75,.5 #:w.375,.25,.17',
  tz: 'h:g F:l /:yk',
  ua: 'h:by',
  ug: 'h:kyrkyr o:w.75,.5,.17 #:s.75,.5,.12',
  um: 'h:rwrwrwrwrwrwr [:n0,0,.6,.54 E:w.3,.27,.18',
  us: 'h:rwrwrwrwrwrwr [:n0,0,.6,.54 *:w.1,.09,.05 *:w.3,.09,.05 *:w.5,.09,.05 *:w.2,.18,.05 *:w.4,.18,.05 *:w.1,.27,.05 *:w.3,.27,.05 *:w.5,.27,.05 *:w.2,.36,.05 *:w.4,.36,.05 *:w.1,.45,.05 *:w.3,.45,.05 *:w.5,.45,.05',
  uy: 'h:wbwbwbwbw [:w0,0,.5,.556 #:y.25,.27,.17',
  uz: 'h:l8r1w8r1g8 (:w.2,.16,.1 *:w.4,.1,.04 *:w.5,.1,.04 *:w.4,.22,.04 *:w.5,.22,.04',
  va: 'v:yw #:y1.12,.5,.18 o:s1.12,.5,.1',
  vc: 'v:b1y2b1 ^:g.62,.45,.12 ^:g.88,.45,.12 ^:g.75,.68,.12',
  ve: 'h:ybr *:w.5,.55,.05 *:w.6,.47,.05 *:w.7,.43,.05 *:w.8,.43,.05 *:w.9,.47,.05 *:w1,.55,.05',
  vg: 'h:n u: o:g1.1,.5,.2 o:w1.1,.5,.08',
  vi: 'h:w #:y.75,.5,.28 [:r.67,.45,.16,.2',
  vn: 'h:r *:y.75,.5,.3',
  vu: 'h:rg T:k [:y.4,.46,1.1,.08 (:y.2,.5,.12',
  wf: 'h:r [:w.85,.4,.4,.4 X:r [:b0,0,.25,.4 [:w.25,0,.2,.4 [:r.45,0,.2,.4',
  ws: 'h:r [:n0,0,.75,.5 *:w.37,.1,.06 *:w.37,.4,.07 *:w.25,.22,.06 *:w.5,.2,.06',
  xk: 'h:b o:y.75,.58,.2 *:w.5,.25,.05 *:w.7,.18,.05 *:w.85,.18,.05 *:w1,.25,.05',
  ye: 'h:rwk',
  yt: 'h:w o:b.75,.5,.2 o:r.75,.55,.13',
  za: 'h:rb T:w9 [:w.4,.33,1.1,.34 T:g8 [:g.4,.4,1.1,.2 T:y5 T:k4',
  zm: 'h:g [:r1.05,.4,.15,.6 [:k1.2,.4,.15,.6 [:o1.35,.4,.15,.6 #:o1.2,.22,.12',
  zw: 'h:gyrkryg T:w #:r.2,.5,.15 *:y.2,.5,.09',
}

/**
 * The centre across the flag, 0.75, which is why so many signs are placed at .75,.5.
 */
const MIDDLE = WIDTH / 2
/**
 * The exclamation mark hides a missing letter from the compiler, so a mistyped colour would go on
 * as undefined without an error here.
 */
const colour = (letter: string) => COLORS[letter]!

/** "r2w1" as shares, or "wr" as layers of which each is narrower than the one before. */
const lettersOf = (text: string) => [...text.matchAll(/([a-z])(\d*)/g)].map(([, letter, share]) => ({ color: colour(letter!), share: Number(share || 1) }))

/**
 * Divides `length` by the shares of the colours and lets `stripe` turn each piece into a shape, so
 * one function serves both directions. "r1w2r1" over a length of 1 has a unit of 0.25: red from 0,
 * white from 0.25 to 0.75, then red.
 */
function stripes(text: string, length: number, stripe: (color: string, from: number, size: number) => Shape): Shape[] {
  const parts = lettersOf(text)
  const unit = length / parts.reduce((sum, { share }) => sum + share, 0)
  let from = 0
  return parts.map(({ color, share }) => {
    // The extra 0.001 makes a stripe reach a little under the next one, so that rounding leaves no
    // gap between them.
    const shape = stripe(color, from, share * unit + 0.001)
    // Moves on by the exact size, without the overlap, so the extra does not add up over many
    // stripes.
    from += share * unit
    return shape
  })
}

/** Bands along a line: `distance` is 0 on it. */
const bands = (text: string, width: number, distance: (x: number, y: number) => number): Shape[] =>
  lettersOf(text).map(({ color }, place) => ({ color, covers: (x, y) => distance(x, y) < width / (1 + place * 0.8) }))

/**
 * One shape in the colour of the first letter; further letters are ignored. T reads the number
 * behind the letter itself: "w15" makes a triangle 1.5 deep, which reaches the far edge, and
 * without a number it is 0.75.
 */
const area = (text: string, covers: Shape['covers']): Shape[] => [{ color: colour(text[0]!), covers }]

/**
 * `height` matters to boxes and is 0 for the signs that leave it out. Stars are wrapped in SHAPES
 * instead of being passed directly, because their fifth argument is another number, set to 12, 6
 * or 3 there, and would otherwise receive the height.
 */
type Placed = (color: string, x: number, y: number, size: number, height: number) => Shape

/**
 * Turns a function that makes one shape into one that reads its numbers from text, and returns a
 * list because SHAPES promises one.
 */
const placed = (shape: Placed) => (text: string) => {
  // "m.75,.5,.12" gives x 0.75, y 0.5 and size 0.12. For a box the first two are its upper left
  // corner, not its centre, and the last two its width and height.
  const [x = 0, y = 0, size = 0, height = 0] = text.slice(1).split(',').map(Number)
  return [shape(colour(text[0]!), x, y, size, height)]
}

/**
 * Zero on the diagonal from the lower left to the upper right corner, positive below it. The value
 * is the distance straight up or down in flag heights, not at right angles to the line.
 */
const rising = (x: number, y: number) => x / WIDTH + y - 1
/**
 * Zero on the diagonal from the upper left to the lower right corner, and positive above it.
 */
const falling = (x: number, y: number) => x / WIDTH - y

/**
 * Builds the flag in full-size coordinates and shrinks it towards the upper left corner by
 * dividing each point by `scale`. At 0.5 the point 0.375, 0.25 is looked up as 0.75, 0.5, the
 * centre of the crosses.
 */
function unionJack(scale: number): Shape[] {
  const saltire = (x: number, y: number) => Math.min(Math.abs(rising(x, y)), Math.abs(falling(x, y)))
  const cross = (x: number, y: number) => Math.min(Math.abs(x - MIDDLE), Math.abs(y - 0.5))
  // From bottom to top. Each white band is wider than the red one that follows, which leaves white
  // edges: 0.11 against 0.04 on the diagonals, 0.17 against 0.1 on the upright cross.
  const layers: [string, Shape['covers']][] = [
    ['n', () => true],
    ['w', (x, y) => saltire(x, y) < 0.11],
    ['r', (x, y) => saltire(x, y) < 0.04],
    ['w', (x, y) => cross(x, y) < 0.17],
    ['r', (x, y) => cross(x, y) < 0.1],
  ]
  // The limits are needed because the first layer covers every point; without them the small flag
  // in the corner would fill the whole field with its blue.
  return layers.map(([color, covers]) => ({ color: colour(color), covers: (x, y) => x < WIDTH * scale && y < scale && covers(x / scale, y / scale) }))
}

/**
 * From a sign to the function that reads the text after its colon. A new sign has to be a single
 * character, as `drawn` takes the first one and skips the second. K relies on the painting order:
 * each ray covers everything from its angle onwards, and the next colour paints over the rest, so
 * five colours start 18 degrees apart.
 */
const SHAPES: Record<string, (text: string) => Shape[]> = {
  // Stripes across, stripes upright.
  h: (text) => stripes(text, 1, (color, from, size) => box(color, 0, from, WIDTH, size)),
  // Runs along the width, so the shares divide 1.5: "b1y2b1" has a unit of 0.375, and yellow goes
  // from 0.375 to 1.125.
  v: (text) => stripes(text, WIDTH, (color, from, size) => box(color, from, 0, size, 1)),
  // Crosses: Nordic, upright, diagonal. Bands that rise and fall.
  N: (text) => bands(text, 0.1, (x, y) => Math.min(Math.abs(x - 0.55), Math.abs(y - 0.5))),
  '+': (text) => bands(text, 0.1, (x, y) => Math.min(Math.abs(x - MIDDLE), Math.abs(y - 0.5))),
  // The smaller of the two distances makes a point count when it is near either diagonal.
  X: (text) => bands(text, 0.1, (x, y) => Math.min(Math.abs(rising(x, y)), Math.abs(falling(x, y)))),
  '/': (text) => bands(text, 0.2, (x, y) => Math.abs(rising(x, y))),
  '\\': (text) => bands(text, 0.2, (x, y) => Math.abs(falling(x, y))),
  // Below a rising diagonal, above a falling one, left and right of both.
  F: (text) => area(text, (x, y) => rising(x, y) > 0),
  // Positive above the falling diagonal, so this fills the upper right half, where F fills the
  // lower right one.
  G: (text) => area(text, (x, y) => falling(x, y) > 0),
  // Dividing by the width puts both distances on the same scale, so the two sides are equal
  // exactly on the diagonals.
  V: (text) => area(text, (x, y) => Math.abs(x - MIDDLE) / WIDTH > Math.abs(y - 0.5)),
  // A triangle at the hoist, its depth in tenths; one from the top; a diamond; a jagged edge.
  T: (text) => area(text, (x, y) => x < (Number(text.slice(1) || 7.5) / 10) * (1 - Math.abs(y - 0.5) * 2)),
  // Reads the colour alone; the corners are fixed, with the upright side at x 1.25.
  P: (text) => [
    polygon(colour(text[0]!), [
      [0.4, 0],
      [1.25, 0],
      [1.25, 1],
    ]),
  ],
  // Reaches 0.64 to each side and 0.42 up and down from the centre, so it stays clear of the
  // edges: from 0.11 to 1.39 across and from 0.08 to 0.92 down.
  D: (text) => area(text, (x, y) => Math.abs(x - MIDDLE) / 0.64 + Math.abs(y - 0.5) / 0.42 < 1),
  // The remainder of y * 9 runs from 0 to 1 nine times down the flag, so the edge swings nine
  // times from 0.53 to 0.42 and back.
  Z: (text) => area(text, (x, y) => x < 0.42 + 0.22 * Math.abs(((y * 9) % 1) - 0.5)),
  // Rays from the lower hoist.
  K: (text) => lettersOf(text).map(({ color }, place, { length }) => ({ color, covers: (x, y) => Math.atan2(x, (1 - y) * WIDTH) >= (place / length) * (Math.PI / 2) })),
  // The Union Jack, whole and in the corner.
  U: () => unionJack(1),
  // Covers the upper left quarter, so the field has to stand before it in a flag's text, as in
  // "h:n u:".
  u: () => unionJack(0.5),
  // Placed by centre and size.
  o: placed(disc),
  Q: placed((color, x, y, size) => ({ color, covers: (px, py) => py < y && disc(color, x, y, size).covers(px, py) })),
  '*': placed((color, x, y, size) => star(color, x, y, size)),
  '#': placed((color, x, y, size) => star(color, x, y, size, 12)),
  '6': placed((color, x, y, size) => star(color, x, y, size, 6)),
  '^': placed((color, x, y, size) => star(color, x, y, size, 3)),
  '(': placed(crescent),
  '[': placed(box),
  // Twelve stars on a circle, where `size` is the radius of the circle and each star gets a fifth
  // of it. It reads its numbers itself because `placed` makes one shape and this makes twelve.
  E: (text) => {
    const [x = 0, y = 0, size = 0] = text.slice(1).split(',').map(Number)
    // Steps of 30 degrees, as on a clock.
    const turn = (place: number) => (place * Math.PI) / 6
    // Sine for x and minus cosine for y start at the top and go clockwise: with ".75,.5,.33" the
    // first star is at 0.75, 0.17 and the fourth at 1.08, 0.5.
    return Array.from({ length: 12 }, (_, place) => star(colour(text[0]!), x + size * Math.sin(turn(place)), y - size * Math.cos(turn(place)), size * 0.2))
  },
}

/**
 * `once` remembers by a single string, so code and height come joined, as in "de/40". Each pair is
 * painted once and its buffer kept as long as the program runs. Later callers get that same
 * buffer, so whoever writes into it changes the flag for them too.
 */
const drawn = once((name) => {
  // Both halves are text, which is why the height goes through `Number` before it is used.
  const [code = '', height] = name.split('/')
  // The picture is 1.5 times as wide as high, 60 by 40 for "de/40". Looking up the code has no
  // check of its own here and relies on `flag` having found it in FLAGS first.
  return draw(
    Number(height) * WIDTH,
    Number(height),
    FLAGS[code]!.split(' ').flatMap((part) => SHAPES[part[0]!]!(part.slice(2))),
  )
})

/** Nothing for a country that has no flag here. */
export const flag = (code: string, height: number): Buffer | undefined => (Object.hasOwn(FLAGS, code) ? drawn(`${code}/${height}`) : undefined)
