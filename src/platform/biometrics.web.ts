/*
 * Plays the phone's biometric check in a browser from one record of settings, which is read anew
 * at every call. Each function first passes through the switch that can make it fail. The prompt
 * is a drawn dialog, and the button pressed decides the answer.
 */
import type * as phone from './biometrics'
import { played } from './device.web'
import { drawSystemDialog } from './system-dialog.web'

const biometrics = played('biometrics', { hardware: true, enrolled: true, kinds: 'face', refuses: false }, { kinds: ['face', 'fingerprint', 'face fingerprint', ''] })

async function asked<T>(answer: T): Promise<T> {
  if (biometrics.refuses) throw new Error('The biometric service refuses')
  return answer
}

export const hasBiometricHardware: typeof phone.hasBiometricHardware = () => asked(biometrics.hardware)

export const isBiometricEnrolled: typeof phone.isBiometricEnrolled = () => asked(biometrics.hardware && biometrics.enrolled)

/**
 * An empty setting splits into one empty string, which the filter drops, so it gives no kinds;
 * "face fingerprint" gives two.
 */
export const biometricKinds: typeof phone.biometricKinds = () => asked(biometrics.kinds.split(' ').filter(Boolean) as phone.BiometricKind[])

export const askForBiometric: typeof phone.askForBiometric = async ({ message, cancelLabel }) => {
  await asked(null)
  if (!biometrics.hardware) return { success: false, error: 'not_available' }
  if (!biometrics.enrolled) return { success: false, error: 'not_enrolled' }
  const press = await drawSystemDialog({ title: message, buttons: [cancelLabel, 'Recognise me'], coversApp: true })
  // The buttons count from 0, so 1 is the second; every other answer is taken as a cancel.
  return press === 1 ? { success: true } : { success: false, error: 'user_cancel' }
}
