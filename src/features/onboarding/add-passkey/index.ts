export { AddPasskeyScreen } from './AddPasskeyScreen'
