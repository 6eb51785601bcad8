export { KycFlowRouteScreen } from './issuer/KycFlowRouteScreen'
