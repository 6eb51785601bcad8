export { useCardPresence } from './card-presence'
