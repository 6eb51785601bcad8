export { DueKycFlowRouteScreen } from './due/DueKycFlowRouteScreen'
export { DueKycHostedScreen } from './due/hosted'
export { KycEndorsementScreen } from './endorsement'
export { KycFlowRouteScreen } from './issuer/KycFlowRouteScreen'
// Their parts, for the gallery.
export { KycCameraCaptureScreen, KycCameraDeniedScreen, type KycCameraCaptureProps } from './capture'
export { KycErrorScreen, KycIntroScreen, KycProcessingScreen } from './pages'
export { KycResultScreen } from './issuer/KycResultScreen'
export { AgreementRow, KycFlowLayout } from './frame'
