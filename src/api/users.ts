import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { apiFetch, outlastingFetch } from './client/http'
import { uploadWithAuth } from './client/upload'

/** Identity data handed in for the checks. */
export type KycProfile = {
  firstName?: string
  lastName?: string
  /** "1990-03-05" */
  dateOfBirth?: string
  phone?: string
  nationality?: string
  taxResidenceCountry?: string
  /** Of the address. */
  country?: string
  residenceCountry?: string
  address?: string
  apartment?: string
  city?: string
  zipCode?: string
  taxId?: string
  /** An instant. */
  updatedAt?: string
}

/** The signed-in person as the backend keeps them. An absent field says nothing: it is never false. */
export type UserMe = {
  firstName?: string
  lastName?: string
  /** The public tag, without "@". */
  username?: string
  email?: string
  avatarUrl?: string
  solanaAddress?: string
  country?: string
  nationality?: string
  taxResidenceCountry?: string
  /** "1990-03-05" */
  dateOfBirth?: string
  address?: string
  apartment?: string
  city?: string
  zipCode?: string
  /** Absent: others find the person. */
  isSearchable?: boolean
  kycStatus?: string
  kycProfile?: KycProfile
  featureFlags?: { isCardTopUpShow?: boolean }
  /** Only false asks for an access code. */
  referralCodeApplied?: boolean
}

/** Only the fields that are there change. */
export type UserProfileUpdate = Partial<
  Pick<
    UserMe,
    | 'firstName'
    | 'lastName'
    | 'country'
    | 'nationality'
    | 'taxResidenceCountry'
    | 'dateOfBirth'
    | 'address'
    | 'apartment'
    | 'city'
    | 'zipCode'
    | 'isSearchable'
    | 'featureFlags'
  >
> & { locale?: string }

export type UserSearchResult = {
  id: string
  username?: string
  firstName?: string
  lastName?: string
  avatarUrl?: string
  solanaAddress?: string
}

export const USER_ME_QUERY_KEY = ['users', 'me']

const ME = '/api/v1/users/me'

export const getMe = (): Promise<UserMe> => apiFetch(ME)

export const updateMe = (update: UserProfileUpdate): Promise<UserMe> => apiFetch(ME, { method: 'PATCH', body: JSON.stringify(update) })

/** Closes the account. Its session may end with it, before the answer comes. */
export async function deleteUser(): Promise<void> {
  await outlastingFetch(ME, { method: 'DELETE' })
}

export const searchUsers = (term: string): Promise<UserSearchResult[]> => apiFetch(`/api/v1/users/search?q=${encodeURIComponent(term)}`)

/** From now on the tag pays to the person's wallet, whose address comes back. */
export const claimUsername = (username: string): Promise<{ username: string; solanaAddress: string }> =>
  apiFetch('/api/v1/usernames', { method: 'POST', body: JSON.stringify({ username }) })

export const usernameCheckQueryKey = (username: string) => ['username-check', username]

export async function checkUsernameAvailable(username: string): Promise<boolean> {
  const { available } = await apiFetch<{ available: boolean }>(`/api/v1/usernames/check/${encodeURIComponent(username)}`)
  return available
}

export const uploadAvatar = (address: string, mimeType: string): Promise<UserMe> => uploadWithAuth(address, `${ME}/avatar`, { mimeType }, 'Avatar upload failed')

export const deleteAvatar = (): Promise<UserMe> => apiFetch(`${ME}/avatar`, { method: 'POST', body: JSON.stringify({ file: null }) })

export const useMe = (enabled = true) => useQuery({ queryKey: USER_ME_QUERY_KEY, queryFn: getMe, enabled })

/** Typed text as others know a person by: "@ada" finds "ada". */
export function useUserSearch(text: string) {
  const term = text.trim().replace(/^@+/, '')
  return useQuery({
    queryKey: ['user-search', term],
    queryFn: () => searchUsers(term),
    enabled: term !== '',
    // Otherwise the list blinks at every letter.
    placeholderData: term ? keepPreviousData : undefined,
    // Whoever searches sees a failure, and decides about the next try.
    refetchInterval: false,
    retryOnMount: true,
  })
}
