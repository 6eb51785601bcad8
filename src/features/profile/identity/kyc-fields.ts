/*
 * Turns a stored identity profile into labelled lines of text for display. One table holds a
 * reader for each field, and its keys give both the order and the type of the ids, so a field is
 * added in a single place. Readers may return nothing, and the builder at the end drops those
 * fields.
 */
import type { KycProfile } from '@/api'
import type { TextKey } from '@/i18n'
import { formatIsoDateDisplay, formatPhoneDisplay, resolveCountry } from '../record'

type Read = (profile: KycProfile, language: string) => string | null | undefined

/**
 * Missing or empty text is passed through as it is and never reaches the formatter.
 */
const date = (text: string | undefined) => text && formatIsoDateDisplay(text)

/** In the order in which they are shown. */
const FIELDS = {
  // Each part is trimmed before empty ones are dropped, so " Ada " with an empty last name gives
  // "Ada" without a stray space.
  fullName: ({ firstName, lastName }) => [firstName?.trim(), lastName?.trim()].filter(Boolean).join(' '),
  dateOfBirth: (profile) => date(profile.dateOfBirth),
  nationality: (profile, language) => resolveCountry(profile.nationality, language),
  phone: ({ phone }) => phone && formatPhoneDisplay(phone),
  residenceCountry: (profile, language) => resolveCountry(profile.residenceCountry, language),
  taxResidenceCountry: (profile, language) => resolveCountry(profile.taxResidenceCountry, language),
  taxId: (profile) => profile.taxId,
  address: (profile) => profile.address,
  apartment: (profile) => profile.apartment,
  city: (profile) => profile.city,
  zipCode: (profile) => profile.zipCode,
  country: (profile, language) => resolveCountry(profile.country, language),
  updatedAt: (profile) => date(profile.updatedAt),
} satisfies Record<string, Read>

type FieldId = keyof typeof FIELDS

export type ProfileKycField = { id: FieldId; value: string }

/**
 * Built from the id, so a new key in the table also needs a label text of the same name.
 */
export const fieldLabelKey = (id: FieldId): TextKey => `profile.kyc.fields.${id}`

/** What somebody has told for an identity check. What is empty is left out. */
export const buildProfileKycFields = (profile: KycProfile | null | undefined, language: string): ProfileKycField[] =>
  (Object.entries(FIELDS) as [FieldId, Read][]).flatMap(([id, read]) => {
    // Trimming turns a value of blanks into an empty string, which the next line drops like null.
    // Without a profile every field drops out and the list is empty.
    const value = profile && read(profile, language)?.trim()
    return value ? [{ id, value }] : []
  })
