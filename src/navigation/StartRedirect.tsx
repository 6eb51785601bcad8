import { Redirect } from 'expo-router'

/** For addresses that lead nowhere: the welcome page or home, whichever side is open. */
export const StartRedirect = () => <Redirect href="/" />
