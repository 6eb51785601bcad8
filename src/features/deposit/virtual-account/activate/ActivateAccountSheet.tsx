/*
 * Lays out the drawer in which a person opens an account: a tab for each corridor of the currency,
 * its card and fees, and a footer with the button. `useActivation` holds the state, and the sheet
 * draws its loading, failed or ready form. A change of tab goes to `chooseTab` and comes back as a
 * new `activation`, which the panes and the footer both read. The button only asks; the account is
 * opened when the settlement drawer is confirmed.
 */
import { View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { BottomDrawerBody, Button, Text, TouchShield } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { typographyStyles } from '@/ui/tokens'
import { AccountsLoading, AccountsUnavailable } from '../../account-opening/AccountsUnavailable'
import { CorridorActivationCard } from '../corridor/CorridorActivationCard'
import { CorridorFeesCard } from '../corridor/CorridorFeesCard'
import { schemaLabel } from '../corridor/corridors'
import { virtualAccountCountryCode } from '../offers'
import { RichNote } from '../RichNote'
import { SettlementCurrencyDrawer } from '../settlement/SettlementCurrencyDrawer'
import { AccountTabsSwitch } from '../tabs/AccountTabsSwitch'
import { SlidingPane } from '../tabs/SlidingPane'
import { SteadyHeight } from '../tabs/SteadyHeight'
import { useTabSlide } from '../tabs/use-tab-slide'
import type { Activation } from './activation'
import { useActivation, type ActivationHost } from './use-activation'

/**
 * The sheet keeps `onBack` and `onClose` for itself and passes everything else on to
 * `useActivation`.
 */
type ActivateAccountSheetProps = ActivationHost & { onBack: () => void; onClose: () => void }

/** Opens an account in one currency, of one of the kinds that there are. */
export function ActivateAccountSheet({ onBack, onClose, ...host }: ActivateAccountSheetProps) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  // `settlement` goes to a drawer that stands outside the three branches, so it stays mounted when
  // the records move from one state to another.
  const { state, chooseTab, ask, settlement } = useActivation(host)
  return (
    <BottomDrawerBody
      title={t('virtualAccount.schema.activateTitle')}
      bottomInset={bottom}
      onBack={onBack}
      onClose={onClose}
      footer={state.is === 'ready' && <Footer activation={state.activation} onActivate={ask} />}
    >
      {state.is === 'loading' && <AccountsLoading />}
      {state.is === 'failed' && <AccountsUnavailable error={state.error} onRetry={state.retry} />}
      {state.is === 'ready' && <Corridors activation={state.activation} currency={host.currency} onTabChange={chooseTab} />}
      <SettlementCurrencyDrawer {...settlement} />
    </BottomDrawerBody>
  )
}

type CorridorsProps = { activation: Activation; currency: string; onTabChange: (index: number) => void }

/**
 * With a single corridor there is nothing to switch, and the row of tabs is left out. The pane
 * takes the schema as its id, so another corridor counts as another pane.
 */
function Corridors({ activation, currency, onTabChange }: CorridorsProps) {
  const { corridors, index, corridor } = activation
  const isLow = useLowWindow()
  // Taps on the tabs and swipes both go through this hook. `index` comes from the activation, not
  // from local state, so a tab that the records push forward is shown as well.
  const { switchTab, swipe, paneProps } = useTabSlide(index, corridors.length, onTabChange)
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={{ flexGrow: 1, gap: 16, paddingTop: 8 }}>
        {corridors.length > 1 && (
          <AccountTabsSwitch tabs={corridors.map(({ schema }) => ({ id: schema, label: schemaLabel(schema) }))} activeIndex={index} onChange={switchTab} />
        )}
        <SteadyHeight>
          <SlidingPane id={corridor.schema} {...paneProps}>
            <View style={{ gap: 16 }}>
              <CorridorActivationCard schema={corridor.schema} countryCode={virtualAccountCountryCode(currency)} />
              <CorridorFeesCard header={false} corridors={[corridor]} />
              {isLow && <Notes activation={activation} />}
            </View>
          </SlidingPane>
        </SteadyHeight>
      </View>
    </GestureDetector>
  )
}

/**
 * An account that exists and a corridor that is closed both disable the button, but only the first
 * changes its label: a closed corridor still reads as one to activate.
 */
function Footer({ activation, onActivate }: { activation: Activation; onActivate: (schema: string) => void }) {
  const { t } = useTranslation()
  // `Corridors` asks the same hook and draws the notes in the opposite case, so they appear once,
  // either here or below the cards. Both conditions have to change together.
  const isLow = useLowWindow()
  const { activated } = activation
  // The schema comes from the corridor in front, so the button asks about the account whose card
  // and fees are on screen.
  const { schema, closed } = activation.corridor
  return (
    <View style={{ gap: 16 }}>
      {/* On a low window it comes where "Try again" stood. */}
      <TouchShield since="here" />
      {!isLow && <Notes activation={activation} />}
      <Button fullWidth disabled={activated || closed} onPress={() => onActivate(schema)}>
        {activated ? t('virtualAccount.chooseAccount.activated') : t('virtualAccount.schema.activateAccount', { schema: schemaLabel(schema) })}
      </Button>
    </View>
  )
}

/** Above the button, or on a low window below the cards, which would have no room otherwise. */
function Notes({ activation: { corridor, activated } }: { activation: Activation }) {
  // The warning on SWIFT goes away once the person has that account; the disclaimer stays for
  // every corridor.
  const { t } = useTranslation()
  return (
    <View style={{ gap: 16 }}>
      {corridor.schema === 'bank_swift' && !activated && (
        <Text {...typographyStyles.footnoteRegular} color="$accentOrange" textAlign="center">
          {t('virtualAccount.schema.swiftWarning')}
        </Text>
      )}
      <RichNote i18nKey="virtualAccount.chooseAccount.disclaimer" />
    </View>
  )
}
