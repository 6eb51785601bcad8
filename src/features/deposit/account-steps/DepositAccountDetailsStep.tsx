/*
 * Shows one bank account at a time in the deposit drawer, or the offer to open one where the
 * chosen tab has none. The outer component reads accounts and channels, remembers swipes and tabs,
 * and lets `shownAccount` derive everything visible from them. It renders the inner one only once
 * there is a tab to show. The inner one adds the settlement drawer, from which an account is
 * opened through `useAccountOpening`, so the step has to stand inside `AccountOpening`.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import { useFiatChannels, useLastingFailure, useVirtualAccounts } from '@/api'
import { useTranslation } from '@/i18n'
import { FIAT_SIMULATE_PAYIN_ENABLED } from '@/platform/feature-flags'
import { shareText } from '@/platform/shared-text'
import { Button, copyText, CountryFlag, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { DepositDrawerBody } from '../drawer/DepositDrawerBody'
import { useStepChoice } from '../drawer/use-step-choice'
import { useAccountOpening } from '../account-opening/use-account-opening'
import {
  AccountDetailsBody,
  accountLabelKey,
  buildAccountDetailsShareMessage,
  CorridorActivationCard,
  CorridorFeesCard,
  schemaLabel,
  SettlementCurrencyDrawer,
} from '../virtual-account'
import { AccountsLoading, AccountsUnavailable } from '../account-opening/AccountsUnavailable'
import { accountBeside, shownAccount, type ShownAccount } from './shown-account'
import { SimulatedPayin } from './SimulatedPayin'
import { useStartEndorsement } from './use-start-endorsement'

type DepositAccountDetailsStepProps = { fiatId: string; accountId: string }

/** The bank details of an account, to copy or to share. Its tabs lead to the other kinds of its currency, a swipe to the next account. */
export function DepositAccountDetailsStep({ fiatId, accountId }: DepositAccountDetailsStepProps) {
  const { t } = useTranslation()
  // Starts at the account the step was opened with and moves on with each swipe. `accountId`
  // itself stays as the fallback for when the current one is not listed.
  const [currentId, setCurrentId] = useStepChoice('account', accountId)
  // Null means that no tab was chosen, so the account's own schema is in front.
  const [chosenSchema, chooseSchema] = useStepChoice<string | null>('schema', null)
  const accountList = useVirtualAccounts()
  const accounts = useLastingFailure('accounts', accountList)
  const channelList = useFiatChannels()
  const channels = useLastingFailure('channels', channelList)
  const shown = useMemo(
    () => accounts.data && shownAccount({ accounts: accounts.data, channels: channels.data }, { fiatId, accountId, currentId, chosenSchema }),
    [accounts.data, channels.data, fiatId, accountId, currentId, chosenSchema],
  )

  // `activeSchema` is missing only if the currency has neither an account nor a corridor, as there
  // is no tab then. Beyond this point both the list and a schema are certain.
  if (!accounts.data || !shown?.activeSchema) {
    // Failed accounts are answer enough. If they were read, the channels still have to arrive or
    // fail, since they may yet bring a tab for a currency without an account. Until then the
    // spinner stays.
    const isAnswered = accounts.error || (accounts.data && (channels.data || channels.error))
    // Either list may be what is missing, so both are read again, and the button loads until both
    // are through.
    const retry = () => Promise.all([channelList.refetch(), accountList.refetch()])
    return (
      <DepositDrawerBody title={t('virtualAccount.details.title')}>
        {isAnswered ? <AccountsUnavailable error={accounts.error ?? channels.error} onRetry={retry} /> : <AccountsLoading />}
      </DepositDrawerBody>
    )
  }
  return (
    <Account
      shown={shown}
      schema={shown.activeSchema}
      onSchemaChange={chooseSchema}
      onSwipe={(step) => {
        // Starts from the account in view, which a tab may have changed since the last swipe. At
        // either end there is no next one, and false reports that nothing moved.
        const next = accountBeside(accounts.data!, shown.swipedFrom, step)
        if (!next) return false
        // A chosen tab takes precedence over the account's own schema. Kept while swiping from a
        // dollar account of bank_swift to one of bank_us, it would leave bank_swift in front and
        // so the first account in view.
        chooseSchema(null)
        setCurrentId(next.id)
        return true
      }}
    />
  )
}

type AccountProps = {
  shown: ShownAccount
  /** The one whose tab is in front. */
  schema: string
  onSchemaChange: (schema: string) => void
  /**
   * Tells whether there was an account to go to.
   */
  onSwipe: (step: 1 | -1) => boolean
}

function Account({ shown, schema, onSchemaChange, onSwipe }: AccountProps) {
  const { t } = useTranslation()
  // On a tab without an account, `account` and `details` are both undefined. The footer then
  // offers activation instead of sharing, and the button works only if there is a corridor that is
  // not closed.
  const { currency, account, details, corridor, countryCode, settlementToken } = shown
  /** Chosen in the settlement drawer, which is open as long as there is one. */
  const [token, setToken] = useStepChoice<string | null>('settlement', null)
  // Takes the currency in view and not the `fiatId` of the step, since a swipe may have led to
  // another currency.
  const startEndorsement = useStartEndorsement(currency)
  const { open, isOpening, errorToast } = useAccountOpening({
    // Only the drawer has to close here: `shown` is derived from the account list, so the new
    // account appears under its tab once that list holds it.
    onOpened: () => setToken(null),
    // The request failed for want of an approval. The settlement choice is dropped first, then the
    // whole deposit drawer gives way to the page of that endorsement.
    onEndorsementNeeded: (needed) => {
      setToken(null)
      startEndorsement(needed)
    },
  })
  const title = t('virtualAccount.details.title')
  return (
    <DepositDrawerBody
      title={title}
      hero={<Hero title={title} label={t(accountLabelKey(currency))} countryCode={countryCode} />}
      footer={
        details ? (
          <ShareFooter details={details} />
        ) : (
          <Button fullWidth disabled={!corridor || corridor.closed} onPress={() => setToken(settlementToken)}>
            {t('virtualAccount.schema.activate', { schema: schemaLabel(schema) })}
          </Button>
        )
      }
    >
      <AccountDetailsBody
        details={details}
        tabs={shown.schemas.map((id) => ({ id, label: schemaLabel(id) }))}
        activeTabId={schema}
        onTabChange={onSchemaChange}
        onSwipe={onSwipe}
        paneKey={currency}
        onCopy={copyText}
        settlement={account?.currencyOut}
        activation={
          account ? undefined : (
            <View style={{ gap: 16 }}>
              <CorridorActivationCard schema={schema} countryCode={countryCode} />
              {corridor && <CorridorFeesCard header={false} corridors={[corridor]} />}
            </View>
          )
        }
      />
      <SettlementCurrencyDrawer
        open={token !== null}
        onOpenChange={() => !isOpening && setToken(null)}
        value={token ?? settlementToken}
        onValueChange={setToken}
        schema={schema}
        onConfirm={() => open({ currencyIn: currency.toUpperCase(), schemaIn: schema, currencyOut: token ?? settlementToken })}
        confirming={isOpening}
        errorToast={errorToast}
      />
    </DepositDrawerBody>
  )
}

/**
 * An unlisted currency has no country code, so its label stands without a flag.
 */
const Hero = ({ title, label, countryCode }: { title: string; label: string; countryCode: string | null }) => (
  <View style={{ alignItems: 'center', gap: 4 }}>
    <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
      {title}
    </Text>
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      {countryCode && <CountryFlag isoCode={countryCode} size={20} />}
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
        {label}
      </Text>
    </View>
  </View>
)

/**
 * An account that is still pending has nothing to share yet, so that button is left out. The
 * simulated pay-in does not depend on it.
 */
function ShareFooter({ details }: { details: NonNullable<ShownAccount['details']> }) {
  const { t } = useTranslation()
  return (
    <View style={{ gap: 16 }}>
      {FIAT_SIMULATE_PAYIN_ENABLED && <SimulatedPayin />}
      {!details.pending && (
        <Button fullWidth onPress={() => void shareText(buildAccountDetailsShareMessage(details.local.fields, t))}>
          {t('virtualAccount.details.share')}
        </Button>
      )}
    </View>
  )
}
