export { useAccountUserData, type AccountUserData } from './account-user-data'
export { formatIsoDateDisplay, formatPhoneDisplay, formatUlveraHandle, resolveAccountDisplayValue, resolveCountry } from './display-texts'
export { dueDiligenceDaysLeft, isDueDiligenceInReview } from './due-diligence'
export { useProfileStore } from './profile-store'
