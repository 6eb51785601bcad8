/** "document": back camera and a wide frame. "face": front camera and a square one. */
export type CaptureShape = 'document' | 'face'

/** Lengths are in points. */
export const KYC_CAPTURE_SHAPES = {
  document: { inset: 24, aspectRatio: 327 / 232, radius: 20, topGap: 96, flash: true },
  face: { inset: 38, aspectRatio: 1, radius: 32, topGap: 64, flash: false },
} as const satisfies Record<CaptureShape, unknown>
