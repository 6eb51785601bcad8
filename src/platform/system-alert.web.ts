/*
 * Shows both alerts as drawn dialogs and waits for the pressed button's place, counted from 0.
 * Cancel is 0 and confirm 1, so only 1 gives true; a notice has one button and drops its place.
 */
import type * as phone from './system-alert'
import { drawSystemDialog } from './system-dialog.web'

export const showSystemAlert: typeof phone.showSystemAlert = async ({ title, message, cancelLabel, confirmLabel }) =>
  (await drawSystemDialog({ title, message, buttons: [cancelLabel, confirmLabel] })) === 1

export const showSystemNotice: typeof phone.showSystemNotice = async ({ title, message, closeLabel }) => {
  await drawSystemDialog({ title, message, buttons: [closeLabel] })
}
