export { CountryOfResidenceScreen } from './CountryOfResidenceScreen'
