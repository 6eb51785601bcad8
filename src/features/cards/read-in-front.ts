import type { QueryKey } from '@tanstack/react-query'
import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { queryClient } from '@/api/query-client'

/** For what the issuer decides in its own time, or while the person is on another page. `queryKey` stays the same. */
export function useReadInFront(queryKey: QueryKey): void {
  useFocusEffect(useCallback(() => void queryClient.refetchQueries({ queryKey, exact: true, type: 'active' }, { cancelRefetch: false }), [queryKey]))
}
