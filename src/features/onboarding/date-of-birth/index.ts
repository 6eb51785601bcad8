export { DateOfBirthScreen } from './DateOfBirthScreen'
