import { useLayoutEffect, useReducer, useRef } from 'react'
import { dynamicClient, type AuthenticatedUser } from './client'

const VALUES = {
  token: () => dynamicClient.auth.token,
  authenticatedUser: () => dynamicClient.auth.authenticatedUser,
  loaded: () => dynamicClient.sdk.loaded,
  userWallets: () => dynamicClient.wallets.userWallets,
}

type Name = keyof typeof VALUES
type Seen = Map<Name, unknown>

const kept = new Map<Name, { given: unknown; value: unknown }>()

/** Each refresh brings the person in a new record; the old one stays until something in it has changed. */
function current(name: Name): unknown {
  const given = VALUES[name]()
  const before = kept.get(name)
  if (before && before.given === given) return before.value
  const value = before && JSON.stringify(before.value) === JSON.stringify(given) ? before.value : given
  kept.set(name, { given, value })
  return value
}

const hasChanged = (seen: Seen) => [...seen].some(([name, value]) => current(name) !== value)

function onAnyChange(listener: () => void): () => void {
  const { auth, sdk, wallets } = dynamicClient
  auth.on('tokenChanged', listener)
  auth.on('authenticatedUserChanged', listener)
  sdk.on('loadedChanged', listener)
  wallets.on('userWalletsChanged', listener)
  return () => {
    auth.off('tokenChanged', listener)
    auth.off('authenticatedUserChanged', listener)
    sdk.off('loadedChanged', listener)
    wallets.off('userWalletsChanged', listener)
  }
}

/** The client's changing values. A component is drawn again only for those that it read while it was last drawn. */
export function useDynamic() {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  const seen: Seen = new Map()
  const lastSeen = useRef(seen)

  function read<N extends Name>(name: N) {
    const value = current(name) as ReturnType<(typeof VALUES)[N]>
    seen.set(name, value)
    return value
  }

  useLayoutEffect(() => {
    // A copy: what is read later, in a handler, was not drawn.
    lastSeen.current = new Map(seen)
  })

  useLayoutEffect(() => {
    const look = () => hasChanged(lastSeen.current) && drawAgain()
    // Something may have changed between the drawing and this moment.
    look()
    return onAnyChange(look)
  }, [])

  return {
    auth: {
      get token() {
        return read('token')
      },
      get authenticatedUser() {
        return read('authenticatedUser')
      },
    },
    sdk: {
      get loaded() {
        return read('loaded')
      },
    },
    wallets: {
      get userWallets() {
        return read('userWallets')
      },
    },
  }
}

export const useAuthenticatedUser = (): AuthenticatedUser | null => useDynamic().auth.authenticatedUser
