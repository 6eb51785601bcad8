export { CardFace } from './face/CardFace'
export { CardSurface } from './face/CardSurface'
export { CARD_PERSPECTIVE_ASPECT_RATIO, CardPerspective, CardStage } from './face/CardStage'
export { shouldShowCardTopUpHint } from './top-up/top-up-hint'
