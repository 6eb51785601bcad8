/*
 * Ties each kind of document to the provider's name for it and to the sides that are photographed,
 * from which the capture takes its order and the upload its parameters.
 */
import type { KycDocument } from '@/api'

export type KycCaptureSide = 'front' | 'back' | 'photo-page'

/** As the provider calls them, with the sides in the order in which they are photographed. */
export const KYC_DOCUMENTS = {
  'id-card': { due: 'ID_CARD', sides: ['front', 'back'] },
  passport: { due: 'PASSPORT', sides: ['photo-page'] },
  'residence-permit': { due: 'RESIDENCE_PERMIT', sides: ['front', 'back'] },
} as const satisfies Record<string, { due: string; sides: readonly KycCaptureSide[] }>

export type KycDocumentKind = keyof typeof KYC_DOCUMENTS

export const getCaptureSides = (kind: KycDocumentKind): readonly KycCaptureSide[] => KYC_DOCUMENTS[kind].sides

/**
 * A passport has a single page, so it is sent without a variant.
 */
const KYC_DUE_VARIANT: Record<KycCaptureSide, KycDocument['variant']> = { front: 'FRONT_SIDE', back: 'BACK_SIDE', 'photo-page': undefined }

/**
 * For an ID card's back this gives `ID_CARD`, `BACK_SIDE` and `id-card-back.jpg`.
 */
export const paperOf = (kind: KycDocumentKind, side: KycCaptureSide) => ({
  type: KYC_DOCUMENTS[kind].due,
  variant: KYC_DUE_VARIANT[side],
  filename: `${kind}-${side}.jpg`,
})
