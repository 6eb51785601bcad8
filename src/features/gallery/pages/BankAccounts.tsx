/*
 * Shows the bank deposit parts with fixed data: activation cards, fee cards, account details and
 * the settlement currency drawer. The corridors and the account are built once when the module
 * loads and are shared by the samples, which vary them by slicing or by spreading a changed copy.
 * The drawer is the one part with state, and confirming in it ends in an error message.
 */
import { useState } from 'react'
import type { FiatChannel, VirtualAccount } from '@/api'
import {
  accountDetailsFromApi,
  AccountDetailsBody,
  CorridorActivationCard,
  CorridorFeesCard,
  corridorOptions,
  SettlementCurrencyDrawer,
} from '@/features/deposit/virtual-account'
import { useDynamicErrorToast } from '@/failures'
import { Button, copyText } from '@/ui'
import { Sample, Samples } from '../Samples'

/**
 * The given fields are spread last, so they can replace the currency, schema or rail set before
 * them.
 */
const channel = (schema: string, rail: string, fields: Partial<FiatChannel>): FiatChannel => ({ currency: 'EUR', schemas: [schema], rail, ...fields })

/**
 * The channels differ in how they charge: the first by tiers, where the last tier has no upper
 * bound, the second by 125 basis points, which is 1.25 %, and the third names no fee at all.
 */
const corridors = corridorOptions(
  [
    channel('bank_sepa', 'sepa', {
      speed: '1-3 business days',
      limitMax: '1250000.50',
      ulveraSchedule: { fixedFee: [{ upTo: '1000', userPays: '1' }, { userPays: '2.5' }], targetSpreadBps: 50 },
    }),
    channel('bank_sepa', 'another_network', { feeFixed: '0', feeBps: 125, endorsementsRequired: ['sepa'] }),
    channel('bank_swift', 'swift', {}),
  ],
  'EUR',
)

/**
 * The overlong bank name tries the layout, and the numeric branch puts a value that is not a
 * string among the details.
 */
const account: VirtualAccount = {
  ...{ id: 'va-1', currency: 'EUR', currencyOut: 'EURC', schema: 'bank_sepa', reference: 'AB-1', accountHolder: 'Ada Berg' },
  ...{ iban: 'DE89370400440532013000', bic: 'SANDDEFFXXX', details: { bank_name: 'The Bank with the Longest Name in the Whole of the Euro Area', branch: 7 } },
}

export default function BankAccounts() {
  return (
    <Samples>
      <Sample title="What an account receives: from one country, from abroad">
        <CorridorActivationCard schema="bank_sepa" countryCode="EU" />
        <CorridorActivationCard schema="bank_swift" countryCode="EU" />
      </Sample>
      <Sample title="Fees: of several corridors, of one">
        <CorridorFeesCard corridors={corridors} />
        <CorridorFeesCard corridors={corridors.slice(1)} />
      </Sample>
      <Sample title="Details: there, being prepared">
        <Details account={account} />
        <Details account={{ ...account, pending: true }} />
      </Sample>
      <Sample title="The last question">
        <Settlement />
      </Sample>
    </Samples>
  )
}

/**
 * Settlement shows the currency paid out, EURC here, and not the EUR that comes in. Tab changes
 * are ignored, while copying really calls copyText.
 */
const Details = ({ account }: { account: VirtualAccount }) => (
  <AccountDetailsBody details={accountDetailsFromApi(account)} settlement={account.currencyOut} onTabChange={() => {}} onCopy={copyText} />
)

function Settlement() {
  const [isOpen, setOpen] = useState(false)
  // Lives outside the drawer, so the pick survives closing and opening it again.
  const [token, setToken] = useState('EURC')
  // The drawer gets the same toast object that onConfirm writes to. Confirming leaves isOpen
  // alone, so the message appears over a drawer this component still holds open.
  const errorToast = useDynamicErrorToast()
  return (
    <>
      <Button onPress={() => setOpen(true)}>Settlement currency</Button>
      <SettlementCurrencyDrawer
        open={isOpen}
        onOpenChange={setOpen}
        value={token}
        onValueChange={setToken}
        onConfirm={() => errorToast.showMessage('This currency is not available for this corridor. Pick another one.')}
        errorToast={errorToast}
      />
    </>
  )
}
