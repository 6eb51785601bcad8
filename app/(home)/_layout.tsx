// It reads what the device has kept of earlier payments, before anybody can pay.
import '@/features/payments'
export { HomeLayout as default } from '@/navigation'

/** A link to a deeper screen has home beneath it. */
export const unstable_settings = { initialRouteName: 'index' }
