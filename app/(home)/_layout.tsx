export { HomeLayout as default } from '@/navigation'

/** A link to a deeper screen has home beneath it. */
export const unstable_settings = { initialRouteName: 'index' }
