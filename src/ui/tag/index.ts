export { MIN_TAG_LENGTH, sanitizeUlveraTagInput, ULVERA_TAG_MAX_LENGTH, type TagAvailability } from './tag-rules'
