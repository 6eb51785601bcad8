export { AuthLayout as default } from '@/navigation'

/** A link to a deeper screen has the welcome page beneath it. */
export const unstable_settings = { initialRouteName: 'index' }
