export { MissingMovementsLine } from './MissingMovementsLine'
export { MovementDetails } from './MovementDetails'
export { useAllMovements, type MissingMovements, type Movement } from './use-all-movements'
