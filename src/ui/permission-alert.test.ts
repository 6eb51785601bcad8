// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { i18n } from '@/i18n'
import { phone } from '@/testing/phone'
import { showPermissionSettingsAlert } from './permission-alert'

/**
 * A function, so each check, and each retry inside waitFor, reads the list as it stands at that
 * moment.
 */
const opened = () => phone().linksOut.opened

test('a refused permission leads to the settings page, if the person wants it', async () => {
  await i18n.changeLanguage('en')
  showPermissionSettingsAlert('camera')
  screen.getByText('Allow camera access in your device settings to continue.')
  fireEvent.click(screen.getByText('Cancel'))
  await waitFor(() => expect(screen.queryByRole('alertdialog')).toBeNull())
  // Cancelling must leave this empty; the last check relies on it, as it expects exactly one
  // entry.
  expect(opened()).toEqual([])

  // Changed before the alert is asked for, because its texts are translated during that call.
  await i18n.changeLanguage('el')
  showPermissionSettingsAlert('gallery')
  screen.getByText('Απαιτείται πρόσβαση στις φωτογραφίες')
  fireEvent.click(screen.getByText('Άνοιγμα ρυθμίσεων'))
  await waitFor(() => expect(opened()).toEqual(['settings']))
})
