/*
 * Shows the screens for looking after a card: settings, closing, the spending limit with its ring,
 * and the phone wallet. Three cards made at module load cover the plain, the limited and the
 * locked case, and the samples pass them in as they are. Full screens return through the close
 * function they receive, while the closing sheets keep their own open state next to their button.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { CardModel } from '@/features/cards'
import {
  CardSettingsScreen,
  CardWalletScreen,
  CloseCardSheets,
  SetSpendingLimitScreen,
  SpendingLimitRing,
  SpendingLimitScreen,
  WalletDevicesScreen,
} from '@/features/cards/screens'
import { Button } from '@/ui'
import { FullScreen } from '../FullScreen'
import { playedCard } from '../played-card'
import { Sample, Samples, SideBySide } from '../Samples'

const card = playedCard('one', '4821')
/**
 * A long limit with a fraction, to see how the limit screens hold a wide amount and how the form
 * starts from an existing limit.
 */
const limited = playedCard('two', '0067', { limit: { amount: '1234567.5', frequency: 'per30DayPeriod' } })
const locked = playedCard('three', '9310', { status: 'locked' })

/**
 * For steps that would lead to another screen; the gallery stays where it is.
 */
const nowhere = () => {}

/**
 * The rings all have a limit of 500. Undefined is kept apart from '0', because unknown spending is
 * not the same as none; 123.45 is about a quarter of the limit, and 1234567.89 goes far past it.
 * The key falls back to 'unknown', since an undefined key would count as missing.
 */
export default function CardSettings() {
  return (
    <Samples>
      <Sample title="Settings">
        <SideBySide>
          <FullScreen name="All of a card">
            {(close) => {
              // All six ways out end in the same close. The object is built here because close
              // exists only inside this function.
              const ways = { onBack: close, onSpendingLimit: close, onChangePin: close, onStatement: close, onRemoveFunds: close, onCardClosed: close }
              return <CardSettingsScreen canClose cardId={card.id} {...ways} />
            }}
          </FullScreen>
          <Closing name="Close a card" card={card} />
          <Closing name="Close a locked card" card={locked} />
          <Closing name="Close the last card" card={card} lastMoney="$100" />
        </SideBySide>
      </Sample>
      <Sample title="Spending limit">
        <SideBySide>
          <FullScreen name="None">{(close) => <SpendingLimitScreen card={card} onBack={close} onChangeLimit={close} />}</FullScreen>
          <FullScreen name="Limited">{(close) => <SpendingLimitScreen card={limited} onBack={close} onChangeLimit={close} />}</FullScreen>
          <FullScreen name="A first limit">{(close) => <SetSpendingLimitScreen card={card} onBack={close} onSubmit={close} />}</FullScreen>
          <FullScreen name="Another limit">{(close) => <SetSpendingLimitScreen card={limited} onBack={close} onSubmit={close} />}</FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="Spent: nobody knows, nothing, some, all">
        <SideBySide>
          {[undefined, '0', '123.45', '1234567.89'].map((spent) => (
            <View key={spent ?? 'unknown'} style={{ width: 240 }}>
              <SpendingLimitRing spent={spent} limit="500" currency="USD" />
            </View>
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Phone wallet">
        <SideBySide>
          <FullScreen name="Card in the wallet">{(close) => <CardWalletScreen card={card} onBack={close} onDevices={nowhere} />}</FullScreen>
          <FullScreen name="Devices">{(close) => <WalletDevicesScreen card={card} onBack={close} />}</FullScreen>
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * Takes name for the button and passes everything else to the sheets, so lastMoney stays absent
 * unless the caller gives it.
 */
function Closing({ name, ...closed }: { name: string; card: CardModel; lastMoney?: string }) {
  // One flag for each instance, so the three closings open independently. Only onClose resets it;
  // removing funds and being done leave it as it is.
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <CloseCardSheets {...closed} open={isOpen} onClose={() => setOpen(false)} onRemoveFunds={nowhere} onDone={nowhere} />
    </>
  )
}
