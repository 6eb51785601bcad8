import type { Area, Json } from '../area'

declare module '../world' {
  interface Common {
    crashes: Json[]
  }
}

/** The crash-report sink. Phones speak the reporting library's own protocol, so anything is taken. */
export const crashes: Area = {
  begin(common) {
    common.crashes = []
  },
  open: {
    'POST /crash/*': ({ world, body }) => {
      world.common.crashes.push(body)
      return {}
    },
  },
  controls: {
    'GET /crashes': ({ world }) => world.common.crashes,
    'DELETE /crashes': ({ world }) => {
      world.common.crashes = []
      return {}
    },
  },
}
