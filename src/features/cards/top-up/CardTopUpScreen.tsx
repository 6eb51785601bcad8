/*
 * Shows the deposit address of the card, or the state that keeps it from being shown. The hook
 * supplies a page name, the deposit if known, and a way to ask again; the page name selects the
 * body, while the deposit decides whether the footer has a share button. The two are separate,
 * because a known address outlives a later failure. While the screen is being left, it takes in no
 * new page and hides the button.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AddressWarning, DepositAddressCard, DepositAddressTagCard, TokenAddressIcon } from '@/features/deposit/address'
import { useTranslation } from '@/i18n'
import { CardIcon } from '@/icons'
import { shareText } from '@/platform/shared-text'
import { Button, copyText, EmptyState } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { AppScreenShell } from '@/ui/layout'
import { colors, spacingTokens } from '@/ui/tokens'
import { useCardDepositAddress, type DepositAddress } from './deposit-address'

type CardTopUpScreenProps = {
  /** Another page takes over. Until then the address does not flash up. */
  isLeaving?: boolean
  onBack: () => void
  /** Leads to the identity check. */
  onVerify?: () => void
}

/** The address by which money reaches the card from outside the app. */
export function CardTopUpScreen({ isLeaving = false, onBack, onVerify }: CardTopUpScreenProps) {
  const { t } = useTranslation()
  const { page: latest, deposit, isAsking, askAgain } = useCardDepositAddress()
  // Once leaving, the newest page is withheld from the hook, so an address that arrives late does
  // not replace what is on show. If no page has been given at all, the spinner stands.
  const page = useLastGiven(isLeaving ? undefined : latest) ?? 'loading'
  // Depends on the deposit and not on the page: when a later request fails, the body shows the
  // error but the known address can still be shared.
  const share = deposit && !isLeaving && (
    <Button fullWidth onPress={() => void shareText(t('cards.topUp.shareMessage', { token: deposit.token, address: deposit.address }))}>
      {t('cards.topUp.share')}
    </Button>
  )
  // Serves two pages. After a failure it is the main way on and so primary; while the account is
  // being prepared it just asks again and is secondary. The page stays as it is during a request,
  // so the button's loading state is what shows the activity.
  const retry = (
    <Button variant={page === 'failed' ? 'primary' : 'secondary'} loading={isAsking} onPress={askAgain}>
      {t('cards.topUp.retry')}
    </Button>
  )
  // Without onVerify the unverified page keeps its text but has no button.
  const verify = onVerify && <Button onPress={onVerify}>{t('cards.topUp.verifyCta')}</Button>
  return (
    <AppScreenShell title={t('cards.topUp.title')} onBack={onBack} footer={share}>
      {page === 'ready' && deposit ? (
        <Address {...deposit} />
      ) : (
        <View style={styles.centred}>
          {page === 'loading' && <ActivityIndicator color={colors.text.secondary} />}
          {page === 'failed' && <EmptyState icon={icon} title={t('cards.topUp.errorTitle')} description={t('cards.topUp.errorDescription')} action={retry} />}
          {page === 'unverified' && (
            <EmptyState icon={icon} title={t('cards.topUp.unverifiedTitle')} description={t('cards.topUp.unverifiedDescription')} action={verify} />
          )}
          {page === 'preparing' && <EmptyState icon={icon} title={t('cards.topUp.preparingTitle')} description={t('cards.topUp.preparingDescription')} action={retry} />}
        </View>
      )}
    </AppScreenShell>
  )
}

/**
 * One element shared by three of the states. It may stand below the component because it is read
 * at render, after the whole module has run.
 */
const icon = <CardIcon size={40} color={colors.text.tertiary} />

/**
 * The body of the ready page. The token comes from the deposit, whereas the network is fixed as
 * Solana in both the warning and the card, so a deposit on another network would need changes
 * here.
 */
function Address({ address, token, lostTokens }: DepositAddress) {
  const { t } = useTranslation()
  // Tokens that would be lost are named, joined by commas; an empty list gets the general warning
  // instead. Either sentence is added to the last part of the warning.
  const loss = lostTokens.length ? t('cards.topUp.warningUnfundable', { tokens: lostTokens.join(', ') }) : t('cards.topUp.warningOther')
  return (
    <View style={styles.address}>
      <AddressWarning
        words={[t('cards.topUp.warningPrefix'), t('cards.topUp.warningMiddle'), `${t('cards.topUp.warningSuffix')} ${loss}`]}
        asset={token}
        network="Solana"
      />
      <DepositAddressCard
        icon={<TokenAddressIcon symbol={token} />}
        title={token}
        subtitle="Solana"
        address={address}
        onCopy={copyText}
        copyAccessibilityLabel={t('depositAddress.copyAddress')}
      />
      <DepositAddressTagCard label={t('depositAddress.destinationTag')} value={t('depositAddress.noTagRequired')} />
    </View>
  )
}

const styles = StyleSheet.create({
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacingTokens.screenPadding },
  address: { gap: 16, paddingTop: 8, paddingHorizontal: spacingTokens.screenPadding },
})
