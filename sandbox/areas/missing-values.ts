import type { Area } from '../area'
import { setting } from '../offers'

declare module '../world' {
  interface Person {
    /** How answers write what a record gives as undefined. Both mean the same. */
    missingValues: 'null' | 'left out'
  }
}

/** Every second person meets the one, the others meet the other, and each of them always the same. */
const isEven = (name: string) => [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 2 === 0

export const missingValues: Area = {
  seed(person) {
    person.missingValues = isEven(person.name) ? 'null' : 'left out'
  },
  personal: ({ name, missingValues }) => [
    setting('Missing values', `PATCH /people/${name}`, { missingValues }, { 'are null': { missingValues: 'null' }, 'are left out': { missingValues: 'left out' } }),
  ],
}
