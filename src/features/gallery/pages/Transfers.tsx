/*
 * Sends real payments through the same builders as the send feature, and lists how each run ended.
 * Choosing a recipient mounts a payment form for it, which builds a task from the flow, the
 * currency, the amount and any exchange that is needed. A task can be run again or replaced by a
 * new one. The runs are followed in the page, above the form, so their outcomes remain when the
 * recipient changes.
 */
import { useRef, useState } from 'react'
import { spendingPowerUsd, useCardBalance, useContactsOverview, usePortfolio, useSupportedTokens } from '@/api'
import {
  contactsOverviewToSections,
  cryptoWalletRecipientFromAddress,
  isValidCryptoWalletAddress,
  resolveSendFlow,
  type CardRecipient,
  type SendFlow,
  type SendRecipient,
} from '@/features/recipients'
import { buildTransferTask, resolveCardTopUpErrorMessage, resolveCardWithdrawErrorMessage, useCardSendRecipients, type TransferTask } from '@/features/send'
import { buildCardSwapQuoteDto, buildCardWithdrawSwapDto } from '@/features/send/requests'
import { isCardFundable, resolveDefaultAmountEntryMode, resolveSendCurrencies } from '@/features/send/session'
import { useGasConsent } from '@/features/swap'
import { useTranslation } from '@/i18n'
import { getPasscodeLocally } from '@/session'
import { Button, InputField, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

/** Pays as the send screens do. The same task can be run again, as after a failure, or a new one, as after going back. */
export default function Transfers() {
  // The recipient's id is the key of Payment, so another recipient starts with a fresh form: the
  // amount, flow and task of the previous one are dropped.
  const [recipient, setRecipient] = useState<SendRecipient>()
  const outcomes = useOutcomes()
  return (
    <Samples>
      <Recipients chosen={recipient} onChoose={setRecipient} />
      {recipient && <Payment key={recipient.id} recipient={recipient} onRun={outcomes.follow} />}
      <Sample title="Outcomes, newest first">
        {outcomes.list.map(({ id, what, end }) => (
          <Text key={id} {...typographyStyles.footnoteRegular} color="$textPrimary" testID="outcome">
            {`${id}. ${what}: ${end ?? '…'}`}
          </Text>
        ))}
      </Sample>
    </Samples>
  )
}

type Outcome = { id: number; what: string; end?: string }

function useOutcomes() {
  const [list, setList] = useState<Outcome[]>([])
  const count = useRef(0)
  return {
    list,
    // Adds a line at once and fills in its end when the run settles. The promise has to fulfil
    // even for a failed payment, since a rejection is not handled here.
    follow(what: string, run: Promise<string>) {
      // Counted in a ref, so two runs started before a redraw still get different ids.
      const id = (count.current += 1)
      setList((before) => [{ id, what }, ...before])
      // Finds the line by id in the newest list, as other runs may have been added in the
      // meantime.
      void run.then((end) => setList((before) => before.map((one) => (one.id === id ? { ...one, end } : one))))
    },
  }
}

function Recipients({ chosen, onChoose }: { chosen?: SendRecipient; onChoose: (recipient?: SendRecipient) => void }) {
  const { friends, cryptoWallets, bankAccounts } = contactsOverviewToSections(useContactsOverview().data)
  const { data: balance } = useCardBalance()
  const card = useOwnCard()
  const [address, setAddress] = useState('')
  // Runs at each change of the text. Anything but a valid address clears the choice, including a
  // friend or card picked by button before.
  const type = (text: string) => {
    setAddress(text)
    onChoose(isValidCryptoWalletAddress(text) ? cryptoWalletRecipientFromAddress(text, 'Typed address') : undefined)
  }
  return (
    <Sample title={card ? `To · the card has $${spendingPowerUsd(balance)}` : 'To'}>
      <Choices
        of={[...friends, ...cryptoWallets, ...bankAccounts, ...(card ? [card] : [])].map((one) => ({ ...one, name: one.title }))}
        chosen={chosen?.id}
        onChoose={onChoose}
      />
      <InputField label="Solana address" value={address} onChangeText={type} autoCapitalize="none" />
    </Sample>
  )
}

/**
 * Takes the first of the card recipients and gives it a short title; without one the result is
 * undefined, and the card is left out of the choices.
 */
function useOwnCard(): CardRecipient | undefined {
  const [card] = useCardSendRecipients()
  return card && { ...card, title: 'Card' }
}

type Choice = { id: string; name: string }

/**
 * Generic, so that onChoose hands back the whole item with its own type: a full recipient in one
 * place, a SendFlow id in another.
 */
function Choices<T extends Choice>({ of, chosen, onChoose }: { of: T[]; chosen?: string; onChoose: (one: T) => void }) {
  return (
    <SideBySide>
      {of.map((one) => (
        <Button key={one.id} size="small" variant={one.id === chosen ? 'primary' : 'secondary'} onPress={() => onChoose(one)}>
          {one.name}
        </Button>
      ))}
    </SideBySide>
  )
}

const CARD_FLOWS: (Choice & { id: SendFlow })[] = [
  { id: 'card', name: 'Onto the card' },
  { id: 'cardWithdraw', name: 'Off the card' },
]
const TAKEN_AS = ['USDC', 'EURC', 'SOL'].map((id) => ({ id, name: `As ${id}` }))

function Payment({ recipient, onRun }: { recipient: SendRecipient; onRun: (what: string, run: Promise<string>) => void }) {
  const { t } = useTranslation()
  usePortfolio()
  useSupportedTokens()
  // Worked out from the recipient on mount alone, which is enough because of the key on Payment.
  // For a card, the buttons can change it afterwards.
  const [flow, setFlow] = useState(resolveSendFlow(recipient))
  const [currencyId, setCurrencyId] = useState('usdc')
  const [amount, setAmount] = useState('5')
  const [takenAs, setTakenAs] = useState('USDC')
  const { confirmUserPaysGas, modal } = useGasConsent()
  // Keeps the task between presses, which is what lets the second button run the same one again.
  // It is empty until a task has been built.
  const task = useRef<TransferTask>(undefined)

  const context = { flow, recipientKind: recipient.kind, collateralBalance: recipient.kind === 'card' ? recipient.collateralBalance : undefined }
  const currencies = resolveSendCurrencies(context)
  // Undefined when the chosen id is not among the currencies of this flow, for instance after a
  // change of flow.
  const currency = currencies.find(({ id }) => id === currencyId)

  // Decides whether the payment needs an exchange. Withdrawal comes first, since its recipient is
  // a card too and would otherwise fall into the top-up case: 5 taken as EURC calls
  // buildCardWithdrawSwapDto with '5' and 'EURC'. After that, undefined means no exchange: the
  // recipient is no card, the currency is unknown, or the card can be funded with it directly.
  // What remains is a top-up in another currency, which gets a quote request.
  function exchange() {
    if (flow === 'cardWithdraw') return buildCardWithdrawSwapDto(amount, takenAs)
    const isTaken = recipient.kind !== 'card' || !currency || isCardFundable(currency, recipient.fundableTokens)
    return isTaken ? undefined : buildCardSwapQuoteDto(currency, amount, resolveDefaultAmountEntryMode(currency))
  }

  function run() {
    const what = `${amount} ${currencyId.toUpperCase()}, ${flow}, ${recipient.title}`
    const explain = flow === 'cardWithdraw' ? resolveCardWithdrawErrorMessage : resolveCardTopUpErrorMessage
    // Turns a failure into text, so the promise given to onRun fulfils either way. Without a task,
    // the optional call skips the catch as well and leaves undefined, and the next line reports
    // 'cannot be sent'.
    const outcome = task.current?.().catch((error: Error) => `${explain(error, t)} (${error.message})`)
    onRun(what, outcome ?? Promise.resolve('cannot be sent'))
  }

  // The task must be stored before run, which reads it from the ref. The passcode is passed as a
  // function, so it is not read here while the task is being built. confirmUserPaysGas belongs to
  // the modal drawn at the end of this form, which has to stay mounted for the question to appear.
  function runAnew() {
    task.current = buildTransferTask(recipient, { amount, currencyId, swap: exchange() }, context, () => getPasscodeLocally('send-signing'), confirmUserPaysGas)
    run()
  }

  return (
    <>
      <Sample title="What">
        {recipient.kind === 'card' && <Choices of={CARD_FLOWS} chosen={flow} onChoose={({ id }) => setFlow(id)} />}
        <InputField label="Amount" value={amount} onChangeText={setAmount} />
        <Choices of={currencies.map(({ id, token }) => ({ id, name: token }))} chosen={currencyId} onChoose={({ id }) => setCurrencyId(id)} />
        {flow === 'cardWithdraw' && <Choices of={TAKEN_AS} chosen={takenAs} onChoose={({ id }) => setTakenAs(id)} />}
      </Sample>
      <SideBySide>
        <Button size="small" onPress={runAnew}>
          New task
        </Button>
        <Button size="small" variant="secondary" onPress={run}>
          Same task again
        </Button>
      </SideBySide>
      {modal}
    </>
  )
}
