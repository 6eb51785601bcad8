/*
 * Serves pictures: those that people have uploaded, and others drawn on request from nothing but
 * their name. keepPicture stores an upload in world.common.uploads and returns its address; media
 * later looks there first and draws a coin, a portrait or an emblem if it finds none. Flags and
 * camera scenes have routes of their own.
 */
import { createHash } from 'node:crypto'
import { Answer, Refusal, type Area, type Upload } from '../area'
import { cameraScene } from '../pictures/camera-scenes'
import { flag } from '../pictures/flags'
import { box, disc, draw, star, type Shape } from '../pictures/shapes'
import type { World } from '../world'

declare module '../world' {
  interface Common {
    /** Pictures that people have sent, by their name under /media. */
    uploads: Record<string, Upload>
  }
}

/** Keeps a picture and gives its address. */
export function keepPicture(world: World, picture: Upload): string {
  const name = world.nextId('picture')
  world.common.uploads[name] = picture
  return `${world.addresses.api}/media/${name}`
}

/**
 * Lets a drawing be cached for a day. Uploads are sent without this header.
 */
const CACHED = { 'Cache-Control': 'public, max-age=86400' }
const FALLBACKS = ['#5b8def', '#e0719c', '#3fb68b', '#e39b4c', '#8f74e8', '#4cb3c9', '#c96b5a']

const COINS: Record<string, string> = {
  usdc: '#2775ca',
  eurc: '#1f4fb8',
  usdt: '#26a17b',
  gold: '#e0b04a',
  silver: '#b9c2cc',
  pebble: '#8b8f97',
  plume: '#b05fd3',
  sol: '#7c5cf0',
}
/**
 * A name without a fixed colour gets one from its hash, so it looks the same on each request. A
 * first digest byte of 9 gives 9 % 7 = 2, the third fallback; adding or reordering fallbacks
 * changes the colours of existing names.
 */
const colorOf = (name: string) => COINS[name] ?? FALLBACKS[createHash('sha256').update(name).digest()[0]! % FALLBACKS.length]!

/**
 * The order of the shapes matters: the smaller coloured disc covers the middle of the white one,
 * which leaves a white ring between 0.28 and 0.34.
 */
const coin = (color: string): Shape[] => [disc(color, 0.5, 0.5, 0.5), disc('#ffffff', 0.5, 0.5, 0.34), disc(color, 0.5, 0.5, 0.28), star('#ffffff', 0.5, 0.5, 0.2, 4)]
const portrait = (color: string): Shape[] => [box(color, 0, 0, 1, 1), disc('#f6e7da', 0.5, 1.05, 0.4), disc('#f6e7da', 0.5, 0.4, 0.2)]
const emblem = (color: string): Shape[] => [box(color, 0, 0, 1, 1), star('#ffffff', 0.5, 0.5, 0.32, 8)]

const svgCoin = (color: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><circle cx="48" cy="48" r="48" fill="${color}"/><path d="M48 24l18 24-18 24-18-24z" fill="#fff"/></svg>`

const PEOPLE = ['ada', 'bob', 'nikos']

function media(world: World, name: string): Answer {
  // Object.hasOwn keeps a name such as "constructor" from finding something inherited by the
  // object.
  const upload = Object.hasOwn(world.common.uploads, name) ? world.common.uploads[name] : undefined
  if (upload) return new Answer(200, upload.bytes, { 'Content-Type': upload.type })
  // Splits at the last dot: "ada.png" gives "ada" and "png", and a bare "plume" gets an empty
  // extension. Lower case applies to drawings alone, since uploads were looked up by the exact
  // name.
  const [, stem = '', extension = ''] = /^(.*?)(?:\.(\w+))?$/.exec(name.toLowerCase())!
  // This name has no picture whatever its extension, so that the case of a missing one can be
  // seen.
  if (stem === 'moss') throw new Refusal(404, 'There is no such picture.')
  const color = colorOf(stem)
  // An address without an extension may hold a drawing too.
  if (extension === 'svg' || stem === 'plume') return new Answer(200, svgCoin(color), { 'Content-Type': 'image/svg+xml', ...CACHED })
  if (extension !== 'png') throw new Refusal(404, 'There is no such picture.')
  // "plume" does not get this far, as it is answered with an SVG above even when a PNG is asked
  // for.
  const shapes = PEOPLE.includes(stem) ? portrait(color) : stem in COINS ? coin(color) : emblem(color)
  return new Answer(200, draw(128, 128, shapes), { 'Content-Type': 'image/png', ...CACHED })
}

export const pictures: Area = {
  begin(common) {
    common.uploads = {}
  },
  open: {
    'GET /flags/:size/:file': ({ params: { size, file } }) => {
      const height = { h120: 120, h240: 240 }[size ?? '']
      // Ends in a falsy value if the size is unknown, the file is not a PNG or there is no such
      // flag, so one check covers all three. "/flags/h120/de.png" asks for flag("de", 120).
      const drawn = height && file?.endsWith('.png') && flag(file.slice(0, -4), height)
      if (!drawn) throw new Refusal(404, 'There is no such flag.')
      return new Answer(200, drawn, { 'Content-Type': 'image/png', ...CACHED })
    },
    'GET /media/camera/:scene': ({ params }) => {
      const drawn = cameraScene(params.scene!)
      if (!drawn) throw new Refusal(404, 'There is no such sight.')
      return new Answer(200, drawn, { 'Content-Type': 'image/svg+xml', ...CACHED })
    },
    'GET /media/:name': ({ world, params }) => media(world, params.name!),
  },
}
