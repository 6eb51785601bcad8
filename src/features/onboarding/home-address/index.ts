export { HomeAddressScreen } from './HomeAddressScreen'
