export { PlansScreen } from './PlansScreen'
