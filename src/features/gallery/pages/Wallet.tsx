/*
 * Runs sign-in, wallet and profile calls by hand from buttons, and writes what each one gave into
 * a list on the screen. Every button goes through one shared runner, which notes the start and
 * then the result or the failure. The auth token decides between the sign-in form and the
 * signed-in sections, so signing in or out swaps them in place. The list is held above that switch
 * and outlives the swap.
 */
import { useMutation, useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { claimUsername, deleteAvatar, updateMe, uploadAvatar, USER_ME_QUERY_KEY, useMe, useUserSearch } from '@/api'
import { lateWrite, queryClient } from '@/api/query-client'
import { useDynamicErrorToast } from '@/failures'
import { Button, InputField, Text, Toast } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import {
  connectSocial,
  deletePasskey,
  EmbeddedWalletBootstrap,
  ensureEmbeddedWallet,
  getPasskeys,
  getSolWalletPasswordState,
  logoutDynamic,
  markOwnLogout,
  registerPasskeyWithVerification,
  requestProfileEmailVerification,
  sendEmailOtp,
  signInWithPasskey,
  unlockSolEmbeddedWallet,
  useAuthenticatedUser,
  useDynamic,
  useSolanaBalance,
  verifyOtpForMethod,
  verifyProfileEmailOtp,
} from '@/wallet'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The name is both the button's label and the start of its lines in the list.
 */
type Act = (name: string, run: () => Promise<unknown>) => void

export default function Wallet() {
  const toast = useDynamicErrorToast()
  const [lines, setLines] = useState<string[]>([])
  // Builds on the list as it is at that moment, since calls that overlap finish in renders older
  // than the current one. The thirteenth line falls off the end.
  const add = (line: string) => setLines((before) => [line, ...before].slice(0, 12))
  const act: Act = (name, run) => {
    add(`${name} …`)
    // The rejection is handled here, so the buttons need not wait for anything. JSON.stringify
    // gives undefined for a call without a result, and the line then says done.
    run().then(
      (result) => add(`${name}: ${JSON.stringify(result) ?? 'done'}`),
      (error: Error) => {
        // The list keeps the bare message, while the toast is handed the whole error.
        add(`${name} failed: ${error.message}`)
        toast.showError(error)
      },
    )
  }
  const { token } = useDynamic().auth
  return (
    <>
      <Samples>
        <EmbeddedWalletBootstrap onWalletReady={() => add('wallet ready')} />
        {token ? <SignedIn act={act} /> : <SignIn act={act} />}
        <Sample title="What happened, newest first">
          <Plain testID="happened">{lines.join('\n')}</Plain>
        </Sample>
      </Samples>
      <Toast {...toast} />
    </>
  )
}

const Plain = ({ children, testID }: { children: string; testID?: string }) => (
  <Text {...typographyStyles.footnoteRegular} color="$textPrimary" testID={testID}>
    {children}
  </Text>
)

/**
 * The call starts on the press and not while drawing, so it uses the field values of the latest
 * render.
 */
const Do = ({ name, act, run }: { name: string; act: Act; run: () => Promise<unknown> }) => (
  <Button size="small" variant="secondary" onPress={() => act(name, run)}>
    {name}
  </Button>
)

/**
 * Sending comes before verifying: the second step passes the code alone, without the address it
 * was sent to.
 */
function SignIn({ act }: { act: Act }) {
  const [email, setEmail] = useState('')
  const [code, setCode] = useState('')
  return (
    <Sample title="Sign in">
      <InputField label="E-mail" value={email} onChangeText={setEmail} autoCapitalize="none" />
      <InputField label="Code" value={code} onChangeText={setCode} />
      <SideBySide>
        <Do name="Send code" act={act} run={() => sendEmailOtp(email)} />
        <Do name="Verify" act={act} run={() => verifyOtpForMethod('email', code)} />
        <Do name="Google" act={act} run={() => connectSocial('google')} />
        <Do name="Passkey" act={act} run={signInWithPasskey} />
      </SideBySide>
    </Sample>
  )
}

/**
 * The mark is set before the logout starts. The cache is emptied only once the logout has come
 * through; if that rejects, the cached data stay and the runner reports the failure.
 */
async function signOut() {
  markOwnLogout()
  await logoutDynamic()
  queryClient.clear()
}

function SignedIn({ act }: { act: Act }) {
  // The token can be there while the user is not yet, and the first line has a text for that time.
  const user = useAuthenticatedUser()
  return (
    <>
      <Sample title="Signed in">
        <Plain testID="user">{user ? `${user.userId} ${user.email ?? ''}` : 'The person follows …'}</Plain>
        <SideBySide>
          <Do name="Sign out" act={act} run={signOut} />
        </SideBySide>
      </Sample>
      <WalletState act={act} />
      <Profile act={act} />
      <Access act={act} />
    </>
  )
}

/**
 * One of the buttons starts five ensure calls at once, none waiting for another. Their results
 * come back as one array in one line; a single rejection fails them all together.
 */
function WalletState({ act }: { act: Act }) {
  // Undefined as long as there is no wallet, and then the text is none. A balance that is not
  // there yet leaves only dots beside the address.
  const address = useDynamic().wallets.userWallets[0]?.address
  const balance = useSolanaBalance()
  const [passcode, setPasscode] = useState('')
  return (
    <Sample title="Wallet">
      <Plain testID="wallet">{address ? `${address}\n${balance ?? '…'} SOL` : 'none'}</Plain>
      <InputField label="Passcode" value={passcode} onChangeText={setPasscode} />
      <SideBySide>
        <Do name="Ensure five times" act={act} run={() => Promise.all([1, 2, 3, 4, 5].map(() => ensureEmbeddedWallet()))} />
        <Do name="State" act={act} run={getSolWalletPasswordState} />
        <Do name="Unlock" act={act} run={() => unlockSolEmbeddedWallet(passcode)} />
      </SideBySide>
    </Sample>
  )
}

const PICTURE = 'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

/**
 * Shows two ways to bring the profile up to date after a write. Claiming a tag has the profile
 * read again, even when the claim fails, while the picture calls put the profile from their own
 * answer into the cache.
 */
function Profile({ act }: { act: Act }) {
  const { data: me } = useMe()
  const [tag, setTag] = useState('')
  const [term, setTerm] = useState('')
  const search = useUserSearch(term)
  // What is passed to the mutation is the request itself, so upload and removal share one set of
  // handlers.
  const keep = useMutation({
    mutationFn: (write: () => ReturnType<typeof updateMe>) => write(),
    onMutate: lateWrite,
    // The third argument is what onMutate returned before the request started, here a function
    // that takes the key and the fresh profile.
    onSuccess: (fresh, _, write) => write(USER_ME_QUERY_KEY, fresh),
  })
  return (
    <Sample title="Profile">
      <Plain testID="me">{JSON.stringify(me, null, 1) ?? '…'}</Plain>
      <InputField label="New tag" value={tag} onChangeText={setTag} autoCapitalize="none" />
      <SideBySide>
        <Do name="Claim" act={act} run={() => claimUsername(tag).finally(() => queryClient.invalidateQueries({ queryKey: USER_ME_QUERY_KEY }))} />
        <Do name="Upload picture" act={act} run={() => keep.mutateAsync(() => uploadAvatar(PICTURE, 'image/png'))} />
        <Do name="Remove picture" act={act} run={() => keep.mutateAsync(deleteAvatar)} />
      </SideBySide>
      <InputField label="Find a person" value={term} onChangeText={setTerm} autoCapitalize="none" />
      <Plain testID="found">{JSON.stringify(search.data?.map(({ username, firstName }) => username ?? firstName)) ?? '–'}</Plain>
    </Sample>
  )
}

function Access({ act }: { act: Act }) {
  const user = useAuthenticatedUser()
  const [email, setEmail] = useState('')
  const [code, setCode] = useState('')
  // The number of credentials is part of the key, so going from 2 to 3 makes a new key and the
  // passkeys are asked for under it.
  const passkeys = useQuery({ queryKey: ['gallery', 'passkeys', user?.verifiedCredentials?.length], queryFn: getPasskeys })
  return (
    <Sample title="Ways in">
      <Plain testID="credentials">{JSON.stringify(user?.verifiedCredentials?.map(({ format, email: address }) => address ?? format)) ?? '–'}</Plain>
      <InputField label="New e-mail" value={email} onChangeText={setEmail} autoCapitalize="none" />
      <InputField label="Its code" value={code} onChangeText={setCode} />
      <SideBySide>
        <Do name="Change e-mail" act={act} run={() => requestProfileEmailVerification(email)} />
        <Do name="Confirm e-mail" act={act} run={() => verifyProfileEmailOtp(code)} />
        <Do name="Add passkey" act={act} run={registerPasskeyWithVerification} />
        {passkeys.data?.map(({ id, alias }) => (
          <Do key={id} name={`Remove ${alias ?? id}`} act={act} run={() => deletePasskey(id)} />
        ))}
      </SideBySide>
    </Sample>
  )
}
