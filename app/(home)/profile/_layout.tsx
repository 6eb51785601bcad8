export { AppStack as default } from '@/navigation'

export const unstable_settings = { initialRouteName: 'index' }
