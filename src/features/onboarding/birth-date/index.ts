export { getAge, MIN_AGE_YEARS, parseBirthDate, validateBirthDate } from './birth-date'
