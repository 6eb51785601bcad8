import { Refusal, type Area, type Upload } from '../area'
import { keepPicture } from './pictures'
import { userMe } from './users'

const TYPES = ['image/jpeg', 'image/png', 'image/webp']
const LARGEST = 5 * 2 ** 20

export const avatars: Area = {
  calls: {
    'POST /users/me/avatar': ({ world, person, body }) => {
      const file: Upload | null | undefined = body?.file
      if (file === undefined) throw new Refusal(400, 'There is no picture in this request.')
      if (file && !TYPES.includes(file.type)) throw new Refusal(415, 'Choose a JPEG, PNG or WebP picture.')
      if (file && file.bytes.length > LARGEST) throw new Refusal(413, 'That picture is too large.')
      person.me.avatarUrl = file ? keepPicture(world, file) : undefined
      return userMe(person, world)
    },
  },
}
