/*
 * Holds the state of the create-profile form and decides when it may be submitted. The fields
 * start from the user record, the tag's availability is looked up, and suggestions are wanted when
 * the tag is taken or when an empty tag field has the focus. Continue hands the save to the
 * onboarding driver, while pictures are uploaded separately; errors from both share one message,
 * the driver's first.
 */
import { useState } from 'react'
import { USER_ME_QUERY_KEY, useMe, usernameCheckQueryKey, useUlveraTagAvailability, type UserMe } from '@/api'
import { queryClient } from '@/api/query-client'
import { useAvatarUpload } from '@/features/profile/avatar'
import { dynamicClient } from '@/wallet'
import { saveProfileStep } from '../save-steps'
import { useOnboardingNavigation } from '../use-onboarding-navigation'
import { useTagSuggestions } from './use-tag-suggestions'

/**
 * Reads the cache at the moment of saving, so a record replaced since the last render is the one
 * passed on.
 */
const knownMe = () => queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY)

export function useProfileForm() {
  const { data: me } = useMe()
  // Filled once: a new picture replaces the record while somebody types.
  const [fields, setFields] = useState(() => ({ firstName: me?.firstName ?? '', lastName: me?.lastName ?? '', tag: me?.username ?? '' }))
  const [isTagFocused, setTagFocused] = useState(false)
  const [avatarError, setAvatarError] = useState<string | null>(null)
  const { isUploading, ...avatarActions } = useAvatarUpload({ onError: setAvatarError })
  const { saveAndContinue, isSubmitting, error } = useOnboardingNavigation()

  const { firstName, lastName, tag } = fields
  const availability = useUlveraTagAvailability(tag, me?.username)
  const wantsSuggestions = availability === 'unavailable' || (isTagFocused && tag === '')
  const suggestions = useTagSuggestions(tag, firstName, lastName, wantsSuggestions)

  // One name is enough, and spaces alone do not count. With 'Anna' and no last name, the last name
  // is marked optional; with both empty, neither is.
  const hasFirst = firstName.trim() !== ''
  const hasLast = lastName.trim() !== ''
  const canContinue = (hasFirst || hasLast) && availability === 'available' && !isSubmitting && !isUploading

  const proceed = () => {
    if (!canContinue) return
    // The driver shows what went wrong. Perhaps somebody was faster with the tag.
    saveAndContinue(() => saveProfileStep(firstName, lastName, tag, knownMe() ?? null, dynamicClient.auth.authenticatedUser)).catch(() =>
      queryClient.invalidateQueries({ queryKey: usernameCheckQueryKey(tag) }),
    )
  }

  return {
    ...fields,
    // Merges into the latest fields rather than those of this render, so two quick changes do not
    // undo each other.
    change: (change: Partial<typeof fields>) => setFields((now) => ({ ...now, ...change })),
    isFirstOptional: hasLast && !hasFirst,
    isLastOptional: hasFirst && !hasLast,
    availability,
    suggestions,
    setTagFocused,
    avatarUrl: me?.avatarUrl?.trim() || null,
    avatar: { ...avatarActions, isUploading, forgetError: () => setAvatarError(null) },
    error: error ?? avatarError,
    isSubmitting,
    canContinue,
    proceed,
  }
}
