export { MovementDetails } from './MovementDetails'
export { useAllMovements, type Movement } from './use-all-movements'
