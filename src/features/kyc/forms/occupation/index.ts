export { KycOccupationScreen } from './KycOccupationScreen'
