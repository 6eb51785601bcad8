/*
 * Lets a person look through the currencies, each with its offer and fees, and gives one way
 * onward from the one in front. `useAccountChoice` supplies the current choice. The pinned tabs
 * and the swipe over the preview card both go through `useTabSlide`, which reports an index that
 * is turned back into a currency for `state.choose`. The new choice then feeds the tabs, the pane
 * and the footer alike.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useDueKycApproved, type VirtualAccount } from '@/api'
import { useTranslation } from '@/i18n'
import { BottomDrawerBody, Button, Text, TouchShield } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'
import { AccountsLoading, AccountsUnavailable } from '../../account-opening/AccountsUnavailable'
import { CorridorFeesCard } from '../corridor/CorridorFeesCard'
import { virtualAccountOffers } from '../offers'
import { RichNote } from '../RichNote'
import { SlidingPane } from '../tabs/SlidingPane'
import { useTabSlide } from '../tabs/use-tab-slide'
import type { AccountChoice } from './account-choice'
import { useAccountChoice } from './use-account-choice'
import { VirtualAccountCurrencyTabs } from './VirtualAccountCurrencyTabs'
import { VirtualAccountPreviewCard } from './VirtualAccountPreviewCard'

type Onward = {
  /** The person asks for the details of the account that they have. */
  onAccountReady?: (account: VirtualAccount) => void
  /**
   * Receives the currency of the tab in front, and is offered only while the person has no account
   * in it.
   */
  onActivate: (currency: string) => void
  onVerifyIdentity: () => void
}

type ChooseAccountSheetProps = Onward & { initialCurrency?: string; onBack: () => void; onClose: () => void }

/** Above the button, or on a low window below the cards, which would have no room otherwise. */
const disclaimer = <RichNote i18nKey="virtualAccount.chooseAccount.disclaimer" />

/**
 * Built once when the module loads, as a plain map from currency to country code. Were two offers
 * to share a currency, the later one would win.
 */
const COUNTRY_CODES = Object.fromEntries(virtualAccountOffers.map(({ currency, countryCode }) => [currency, countryCode]))

/** Every currency with its offer and its fees, and the way to an account in it. */
export function ChooseAccountSheet({ initialCurrency = 'USD', onBack, onClose, ...onward }: ChooseAccountSheetProps) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const isLow = useLowWindow()
  const state = useAccountChoice(initialCurrency)
  // Asked for beside the choice and not after it, so the currencies can be looked through while
  // the identity check is still loading.
  const identity = useDueKycApproved()
  const choice = state.is === 'ready' ? state.choice : null
  // Until the choice is ready the list is empty. The slide hook still has to run on each render,
  // since hooks may not be skipped, and gets an index of -1 and a count of 0.
  const currencies = choice?.currencies ?? []
  // Positions count within `currencies`: with "USD" and "EUR" in that order, a choice of "EUR"
  // gives 1, and a slide back reports 0, which chooses "USD". Tabs and callback must therefore
  // read the same list.
  const { switchTab, swipe, paneProps } = useTabSlide(choice ? currencies.indexOf(choice.currency) : -1, currencies.length, (index) => {
    if (state.is === 'ready') state.choose(currencies[index]!)
  })
  // Goes both to the drawer's own title and to the hero, so the two always agree.
  const title = t('virtualAccount.chooseAccount.title')
  return (
    <BottomDrawerBody
      title={title}
      hero={<Hero title={title} />}
      bottomInset={bottom}
      onBack={onBack}
      onClose={onClose}
      pinned={
        choice && (
          <VirtualAccountCurrencyTabs
            currencies={currencies}
            activeCurrency={choice.currency}
            countryCodes={COUNTRY_CODES}
            onCurrencyChange={(currency) => switchTab(currencies.indexOf(currency))}
          />
        )
      }
      footer={choice && <Footer choice={choice} identity={identity} {...onward} />}
    >
      {state.is === 'loading' && <AccountsLoading />}
      {state.is === 'failed' && <AccountsUnavailable error={state.error} onRetry={state.retry} />}
      {choice && (
        <SlidingPane firstStands id={choice.currency} {...paneProps}>
          <View style={styles.pane}>
            <GestureDetector gesture={swipe} touchAction="pan-y">
              <View>
                <VirtualAccountPreviewCard
                  offer={choice.offer}
                  activated={choice.account !== undefined}
                  activatedCorridors={choice.activatedCorridors}
                  settlementCurrency={choice.settlementCurrency}
                />
              </View>
            </GestureDetector>
            <CorridorFeesCard corridors={choice.corridors} />
            {isLow && !choice.account && disclaimer}
          </View>
        </SlidingPane>
      )}
    </BottomDrawerBody>
  )
}

const Hero = ({ title }: { title: string }) => (
  <View style={{ alignItems: 'center', gap: 4 }}>
    <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
      {title}
    </Text>
    <RichNote i18nKey="virtualAccount.chooseAccount.subtitleFree" font="subheadlineRegular" color="$textSecondary" />
  </View>
)

/**
 * Only these two fields of the identity check matter here: `approved` opens the way to activation,
 * and `isLoading` holds the decision back.
 */
type FooterProps = Onward & { choice: AccountChoice; identity: { approved: boolean; isLoading: boolean } }

/**
 * An account comes first, so its details can be reached whatever the identity check says. Without
 * one, a check that is still loading shows the activate button as loading, so that someone already
 * approved is not first asked to verify. Only when `approved` and `isLoading` are both false does
 * the button lead to verification. `isBlocked` disables activation alone.
 */
function Footer({ choice: { account, currency, isBlocked }, identity, onAccountReady, onActivate, onVerifyIdentity }: FooterProps) {
  const { t } = useTranslation()
  // The sheet tests the same hook the other way round, so the disclaimer stands in one place only,
  // and in neither once there is an account.
  const isLow = useLowWindow()
  // The fade starts from the surface colour with "00" appended as its alpha, so that token has to
  // be a hex colour of six digits. It ignores touches, which lets the content beneath still be
  // scrolled and pressed.
  return (
    <View style={{ gap: 16 }}>
      {/* On a low window it comes where "Try again" stood. */}
      <TouchShield since="here" />
      <LinearGradient pointerEvents="none" colors={[`${colors.surface.secondary}00`, colors.surface.secondary]} style={styles.fade} />
      {!isLow && !account && disclaimer}
      {account ? (
        <Button fullWidth onPress={() => onAccountReady?.(account)}>
          {t('virtualAccount.details.title')}
        </Button>
      ) : identity.approved || identity.isLoading ? (
        <Button fullWidth loading={identity.isLoading} disabled={isBlocked} onPress={() => onActivate(currency)}>
          {t('virtualAccount.chooseAccount.activate', { currency })}
        </Button>
      ) : (
        <Button fullWidth onPress={onVerifyIdentity}>
          {t('virtualAccount.chooseAccount.verifyAndActivate')}
        </Button>
      )}
    </View>
  )
}

/**
 * `bottom: '100%'` sets the fade on the footer's upper edge, and the margin lifts it by 16 more:
 * at a height of 72 it covers the strip from 16 to 88 points above the footer's content. The
 * negative sides widen it by 16 left and right.
 */
const styles = StyleSheet.create({
  // The last card can be scrolled out of the fade.
  pane: { gap: 16, paddingBottom: 40 },
  fade: { position: 'absolute', left: -16, right: -16, bottom: '100%', marginBottom: 16, height: 72 },
})
