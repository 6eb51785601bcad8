import { useEffect, useLayoutEffect, useRef } from 'react'
import { logLine, logWarning } from '@/platform/log'
import { dynamicClient } from './client'
import { ensureEmbeddedWallet, wasWalletRefusedWith } from './embedded-wallet'
import { hideDynamicUi } from './hidden-screens'
import { noteSessionTrouble } from './session-telemetry'
import { useDynamic } from './use-dynamic'

type Props = {
  /** What may open the wallet of this person, besides the managed password. */
  resolvePassword?: (userId: string) => string | null | undefined | Promise<string | null | undefined>
  onWalletReady?: () => void
}

/** Makes sure of the wallet with every new token of a signed-in person. */
export function EmbeddedWalletBootstrap(props: Props) {
  const { auth, sdk } = useDynamic()
  const { token } = auth
  const { loaded } = sdk
  const userId = auth.authenticatedUser?.userId
  const latest = useRef(props)
  /** Whose wallet has been told of: a new token changes nobody's money. */
  const toldOf = useRef<string | undefined>(undefined)

  useLayoutEffect(() => {
    latest.current = props
  })

  useEffect(() => {
    if (!token) toldOf.current = undefined
    if (!loaded || !token || !userId) return
    const tell = () => {
      if (toldOf.current !== userId) latest.current.onWalletReady?.()
      toldOf.current = userId
    }
    void bootstrap(token, userId, latest.current.resolvePassword, tell)
  }, [loaded, token, userId])

  return null
}

async function bootstrap(token: string, userId: string, resolvePassword: Props['resolvePassword'], tell: () => void): Promise<void> {
  logLine('[wallet] bootstrap effect → resolvePassword')
  const password = await resolvePassword?.(userId)
  // They may have gone meanwhile, and the wallet would be looked for in the name of whoever comes next.
  if (dynamicClient.auth.authenticatedUser?.userId !== userId || wasWalletRefusedWith(token)) return
  try {
    await ensureEmbeddedWallet(password, userId)
    tell()
    await hideDynamicUi()
  } catch (error) {
    logWarning('[wallet] ensureEmbeddedWallet failed', error)
    noteSessionTrouble('wallet_create_failed', error)
  }
}
