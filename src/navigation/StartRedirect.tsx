import { Redirect } from 'expo-router'

/** For addresses that lead nowhere while nobody is signed in. The tabs leave such pages out, which opens home. */
export const StartRedirect = () => <Redirect href="/" />
