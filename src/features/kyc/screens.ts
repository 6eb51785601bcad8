export { DueKycFlowRouteScreen } from './due/DueKycFlowRouteScreen'
export { DueKycHostedScreen } from './due/hosted'
export { KycEndorsementScreen } from './endorsement'
export { KycFlowRouteScreen } from './issuer/KycFlowRouteScreen'
// Their parts, for the gallery.
export { KycErrorScreen, KycIntroScreen, KycProcessingScreen } from './pages'
export { KycResultScreen } from './issuer/KycResultScreen'
export { AgreementRow, KycFlowLayout } from './frame'
