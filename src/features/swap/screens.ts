export { SwapAmountScreen } from './amount/SwapAmountScreen'
export { SwapReviewScreen } from './review/SwapReviewScreen'
export { SwapSuccessScreen } from './success/SwapSuccessScreen'
// Their parts, for the gallery.
export { SwapExchangeCard } from './amount/SwapExchangeCard'
export { SwapAssetPicker } from './picker/SwapAssetPicker'
export { ReviewPage } from './review/ReviewPage'
export type { ReviewPhase } from './review/review-phase'
