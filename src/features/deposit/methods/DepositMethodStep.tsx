/*
 * Shows the ways to bring in one chosen asset, under a heading with its icon, title and balance.
 * The step carries just an id and a route kind, so the asset is looked up first, and the step goes
 * back if it turns out not to exist. The methods on offer are then split into saved cards and the
 * rest, and both groups share one press handler.
 */
import { useRouter } from 'expo-router'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useSupportedTokens } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { useTranslation } from '@/i18n'
import { Skeleton, Text } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { resolveDepositAddressToken, type DepositHolding } from '../assets/deposit-holding'
import { useBalanceText } from '../assets/use-balance-text'
import { useFoundHolding } from '../assets/use-found-holding'
import { DepositDrawerBody } from '../drawer/DepositDrawerBody'
import { popDepositDrawerStep, type DepositRouteKind } from '../drawer/drawer-store'
import { DepositMethodSection } from './DepositMethodSection'
import { offeredMethods } from './deposit-methods'
import { useDepositSessionStore } from './deposit-session'
import { createDepositMethodHandler } from './method-handler'

type DepositMethodStepProps = { holdingId: string; routeKind: DepositRouteKind; hasTag: boolean }

export function DepositMethodStep({ holdingId, routeKind, hasTag }: DepositMethodStepProps) {
  const { t } = useTranslation()
  const { holding, isMissing } = useFoundHolding(holdingId, routeKind)
  // Going back changes the store, so it happens in an effect and not while rendering. If this is
  // the only step, it closes the drawer.
  useEffect(() => {
    if (isMissing) popDepositDrawerStep()
  }, [isMissing])

  // Covers both a token list that is still loading and the moment before a missing asset's step is
  // taken away; the frame keeps its close and back actions.
  if (!holding) return <DepositDrawerBody />
  // A token goes by its name and a currency by its code, so the id "usd" puts "USD" in the title.
  const title = t('deposit.methodTitle', { currency: routeKind === 'crypto' ? holding.name : holding.symbol })
  return (
    <DepositDrawerBody title={title} hero={<Hero holding={holding} title={title} />}>
      <Methods {...{ holding, routeKind, hasTag }} />
    </DepositDrawerBody>
  )
}

function Hero({ holding, title }: { holding: DepositHolding; title: string }) {
  const { t } = useTranslation()
  // The hook returns a function, which is called at once for this holding; undefined means that
  // the portfolio is not there yet, and a skeleton fills the line.
  const balance = useBalanceText()(holding)
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <AssetHoldingIcon holding={holding} size={56} />
      <View style={{ alignItems: 'center', gap: 4 }}>
        <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center" numberOfLines={2}>
          {title}
        </Text>
        {balance === undefined ? (
          <View style={{ height: typographyStyles.subheadlineRegular.lineHeight, justifyContent: 'center' }}>
            <Skeleton width={112} />
          </View>
        ) : (
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center" numberOfLines={1}>
            {t('deposit.methodBalance', { amount: balance })}
          </Text>
        )}
      </View>
    </View>
  )
}

/**
 * Rendered once the holding is known, so nothing below has to deal with null.
 */
function Methods({ holding, routeKind, hasTag }: { holding: DepositHolding } & Pick<DepositMethodStepProps, 'routeKind' | 'hasTag'>) {
  const { t } = useTranslation()
  const router = useRouter()
  const { data: tokens } = useSupportedTokens()
  // Selects the setter alone, so that other changes in the session do not redraw the methods.
  const setActiveCard = useDepositSessionStore((session) => session.setActiveCard)
  const { savedCards, otherMethods, disabledIds } = offeredMethods(holding, routeKind, hasTag, tokens)
  // Shared by both groups. For euros the address icon's symbol is EURC, not EUR, while the logo
  // URL is still the holding's own, which the fixed currencies do not have.
  const section = {
    disabledMethodIds: disabledIds,
    addressIcon: { symbol: resolveDepositAddressToken(holding, routeKind), logoUrl: holding.logoUrl },
    onMethodPress: createDepositMethodHandler({ holding, kind: routeKind, router, setActiveCard }),
  }
  return (
    <View style={{ paddingTop: 8, gap: spacingTokens.sectionGap }}>
      <DepositMethodSection {...section} title={t('deposit.sections.yourCards')} methods={savedCards} />
      <DepositMethodSection {...section} methods={otherMethods} />
    </View>
  )
}
