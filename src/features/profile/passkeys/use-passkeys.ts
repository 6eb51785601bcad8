/*
 * Reads the signed-in person's passkeys through one query and turns the entries into items ready
 * to be shown. Invalidating that query's key after a change has the list read again.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { queryClient } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { formatDate } from '@/i18n/dates'
import { getPasskeys, useDynamic, type PasskeyEntry } from '@/wallet'

export const PASSKEYS_QUERY_KEY = ['dynamic', 'passkeys']

export type PasskeyListItem = { id: string; title: string; addedAt?: string }

export function passkeyListItem({ id, alias, storage, createdAt }: PasskeyEntry, language: string): PasskeyListItem {
  // A missing createdAt becomes NaN and so an invalid date, just as an unreadable one does. Both
  // end without addedAt.
  const added = new Date(createdAt ?? NaN)
  return {
    id,
    title: alias?.trim() || storage?.name?.trim() || 'Passkey',
    addedAt: Number.isNaN(added.getTime()) ? undefined : formatDate(added, language),
  }
}

type Passkeys = {
  passkeys: PasskeyListItem[]
  /** Until the list has been read: one that could not be read is not empty. */
  isLoading: boolean
  /** Not even the first reading has worked yet. */
  isMissing: boolean
}

export function usePasskeys(): Passkeys {
  const { language } = useTranslation().i18n
  const isSignedIn = Boolean(useDynamic().auth.token)
  const { data, isFetched } = useQuery({ queryKey: PASSKEYS_QUERY_KEY, queryFn: getPasskeys, enabled: isSignedIn })
  // The array must stay the same between renders: useIsHolder takes a new one as a new question
  // and drops the answer it had.
  const passkeys = useMemo(() => (isSignedIn ? (data ?? []).map((entry) => passkeyListItem(entry, language)) : []), [isSignedIn, data, language])
  const isLoading = isSignedIn && data === undefined
  // isFetched turns true after a failure as well, so without data it means that the reading
  // failed.
  return { passkeys, isLoading, isMissing: isLoading && isFetched }
}

export const invalidatePasskeys = (): Promise<void> => queryClient.invalidateQueries({ queryKey: PASSKEYS_QUERY_KEY })
