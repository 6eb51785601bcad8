/*
 * Shows the session as it changes and offers the actions that change it. The presence of a token
 * decides between the sign-in form and the account part, and failures from either end up in one
 * shared toast. The account part reads and renames the signed-in person, and puts the answers in
 * the query cache under a single key. Beside the loaded state, the claims, the user and the
 * account data stands a count of redraws, which reveals needless ones.
 */
import { useMutation, useQuery } from '@tanstack/react-query'
import { useRef, useState } from 'react'
import { apiFetch } from '@/api/client/http'
import { lateWrite } from '@/api/query-client'
import { summarizeToken } from '@/api/client/session-token'
import { useDynamicErrorToast } from '@/failures'
import { changeAppLanguage, useTranslation } from '@/i18n'
import { Button, InputField, Text, Toast } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { sendEmailOtp, useAuthenticatedUser, useDynamic, verifyOtpForMethod } from '@/wallet'
import { DYNAMIC_ERROR_CODES, DynamicRequestError } from '@/wallet/dynamic-error'
import { Sample, Samples, SideBySide } from '../Samples'
import { SessionGate } from '../SessionGate'

type Me = { firstName?: string | null; lastName?: string | null; email?: string | null }
/**
 * The query and both kinds of write use this key. They have to agree, or a fresh answer would not
 * reach the value on screen.
 */
const ME = ['users', 'me']
const readMe = () => apiFetch<Me>('/api/v1/users/me')

export default function Session() {
  return (
    <Samples>
      <Doings />
      <LoadState />
      <Token />
      <User />
    </Samples>
  )
}

/**
 * Holds the one toast for the page, so a newer error goes through the same state as the one before
 * it.
 */
function Doings() {
  const { token } = useDynamic().auth
  const toast = useDynamicErrorToast()
  return (
    <>
      <SessionGate onError={toast.showError} />
      {token ? <Account onError={toast.showError} /> : <SignIn onError={toast.showError} />}
      <Errors onPress={toast.showError} />
      <Toast {...toast} />
    </>
  )
}

function Shown({ title, value }: { title: string; value: unknown }) {
  // A ref, because changing it does not cause a redraw; counting in state during a draw would set
  // off the next one.
  const drawn = useRef(0)
  drawn.current += 1
  return (
    <Sample title={`${title} · drawn ${drawn.current} times`}>
      <Text {...typographyStyles.footnoteRegular} color="$textPrimary" testID={title}>
        {JSON.stringify(value, null, 1) ?? 'none'}
      </Text>
    </Sample>
  )
}

const LoadState = () => <Shown title="Loaded" value={useDynamic().sdk.loaded} />

/**
 * summarizeToken takes no token, so the one from the hook serves as the condition and ties the
 * redraw to it. Without a token, the falsy value itself is shown: undefined as 'none', null as
 * 'null'.
 */
function Token() {
  const { token } = useDynamic().auth
  return <Shown title="Claims" value={token && summarizeToken()} />
}

const User = () => <Shown title="User" value={useAuthenticatedUser()} />

type Failing = { onError: (error: unknown) => void }

/**
 * Only failures are handled here. After a successful sign-in the hook reports a token, and Doings
 * replaces this form with the account.
 */
function SignIn({ onError }: Failing) {
  const [email, setEmail] = useState('ada@ulvera.example')
  const [code, setCode] = useState('')
  return (
    <Sample title="Sign in by e-mail">
      <InputField value={email} onChangeText={setEmail} placeholder="E-mail" autoCapitalize="none" />
      <Button size="small" onPress={() => sendEmailOtp(email).catch(onError)}>
        Send a code
      </Button>
      <InputField value={code} onChangeText={setCode} placeholder="Code" autoCapitalize="none" />
      <Button size="small" onPress={() => verifyOtpForMethod('email', code).catch(onError)}>
        Sign in
      </Button>
    </Sample>
  )
}

function Account({ onError }: Failing) {
  const { data } = useQuery({ queryKey: ME, queryFn: readMe })
  const [name, setName] = useState('')
  const rename = useMutation({
    mutationFn: (firstName: string) => apiFetch<Me>('/api/v1/users/me', { method: 'PATCH', body: JSON.stringify({ firstName }) }),
    onMutate: lateWrite,
    onSuccess: (me, _, write) => write(ME, me),
    onError,
  })
  // Calls the API directly, so a cached answer does not spare the request. The writer is taken
  // before the reads start, in the same order as in rename. All reads run at once and the first
  // one's answer is written; if one of ten fails, nothing is written and onError gets the first
  // failure.
  const readPastCache = (times: number) => {
    const write = lateWrite()
    return Promise.all(Array.from({ length: times }, readMe)).then(([me]) => write(ME, me), onError)
  }
  return (
    <>
      <Shown title="Me" value={data} />
      <SideBySide>
        <Button size="small" onPress={() => readPastCache(1)}>
          Read
        </Button>
        <Button size="small" onPress={() => readPastCache(10)}>
          Read ten times
        </Button>
      </SideBySide>
      <InputField value={name} onChangeText={setName} placeholder="First name" autoCapitalize="none" />
      <Button size="small" loading={rename.isPending} onPress={() => rename.mutate(name)}>
        Rename
      </Button>
    </>
  )
}

/**
 * The errors differ in their code alone, with operation and message left empty, so differences
 * between the toasts come from the code. The language button names the language it switches to:
 * 'en' while Greek is on, otherwise 'el'.
 */
function Errors({ onPress }: { onPress: (error: unknown) => void }) {
  const { i18n } = useTranslation()
  const other = i18n.language === 'el' ? 'en' : 'el'
  return (
    <Sample title="The toast of each error">
      <SideBySide>
        <Button size="compact" variant="secondary" onPress={() => changeAppLanguage(other)}>
          {other}
        </Button>
        {DYNAMIC_ERROR_CODES.map((code) => (
          <Button key={code} size="compact" variant="tertiary" onPress={() => onPress(new DynamicRequestError({ code, operation: '', message: '' }))}>
            {code}
          </Button>
        ))}
      </SideBySide>
    </Sample>
  )
}
