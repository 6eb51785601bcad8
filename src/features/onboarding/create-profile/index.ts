export { CreateProfileScreen } from './CreateProfileScreen'
