import { useNavigation, useRouter, type NativeStackNavigationOptions } from 'expo-router'
import { AppHeaderBackButton } from '@/ui/header-buttons'
import { colors } from '@/ui/tokens'
import { isFirstStep } from './first-step'

export const authScreensWithHeader = [
  'sign-in',
  'verify-code',
  'passcode',
  'passcode-restore',
  'phone-number',
  'link-email',
  'country-of-residence',
  'date-of-birth',
  'home-address',
] as const

type HeaderLeftProps = Parameters<NonNullable<NativeStackNavigationOptions['headerLeft']>>[0]

/** The router's label is the name of the page beneath, which is none for people. */
function AuthHeaderBackButton({ canGoBack, tintColor }: HeaderLeftProps) {
  'use no memo' // The stack changes, and its navigation stays the same.
  const router = useRouter()
  const stack = useNavigation().getState()
  return canGoBack && !(stack && isFirstStep(stack)) ? <AppHeaderBackButton tintColor={tintColor} onPress={router.back} /> : null
}

/** The screen's content runs beneath its header, which is nothing but a back button. */
export const authHeaderScreenOptions = {
  headerShown: true,
  headerTransparent: true,
  headerTintColor: colors.text.primary,
  headerStyle: { backgroundColor: 'transparent' },
  headerShadowVisible: false,
  headerBackButtonDisplayMode: 'minimal',
  headerBackVisible: false,
  title: '',
  headerLeftContainerStyle: { paddingLeft: 16 },
  headerLeft: AuthHeaderBackButton,
} satisfies NativeStackNavigationOptions & { headerLeftContainerStyle: object }
