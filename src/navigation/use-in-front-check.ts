import { useNavigation } from 'expo-router'
import { useCallback } from 'react'

/** Gives a question for late answers: whether their page is still in front. One that has been closed is not. */
export function useInFrontCheck(): () => boolean {
  const navigation = useNavigation()
  return useCallback(() => navigation.isFocused(), [navigation])
}
