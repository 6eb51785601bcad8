export { cardSlides } from './cards/card-slides'
export { CardsCarousel } from './cards/CardsCarousel'
export { GetCardRow } from './cards/GetCardRow'
export { NewCardHeader, OpenCardAction } from './cards/NewCardOffer'
