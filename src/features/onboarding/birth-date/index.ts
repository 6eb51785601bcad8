export { getAge, MIN_AGE_YEARS, parseBirthDate, toIsoDate, validateBirthDate } from './birth-date'
