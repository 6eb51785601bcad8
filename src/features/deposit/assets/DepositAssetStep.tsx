/*
 * Shows the first step of the deposit drawer: a search field and class tabs pinned above the
 * assets that match both. The search and the tab live in the drawer's store and are passed down to
 * the list, which joins the two fixed currencies with the supported tokens, names them, filters
 * them and adds balances. Pressing a row pushes the method step for that asset. While tokens are
 * still loading, or could not be read, the list shows skeletons or a retry notice in place of
 * rows.
 */
import { useRouter } from 'expo-router'
import { useMemo } from 'react'
import { View } from 'react-native'
import { ASSET_CLASSES, isUnread, readFailedAgain, useSupportedTokens, type AssetClass } from '@/api'
import { codeText, useTranslation } from '@/i18n'
import { QrCodeIcon } from '@/icons'
import { MissingPart, SearchInput, TouchShield } from '@/ui'
import { ChipTabs } from '@/ui/ChipTabs'
import { APP_HEADER_ICON_SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'
import { PickerEmptyState } from '@/ui/picker/rows'
import { SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { DepositDrawerBody } from '../drawer/DepositDrawerBody'
import { closeDepositDrawer, pushDepositDrawerStep } from '../drawer/drawer-store'
import { useStepChoice } from '../drawer/use-step-choice'
import { DepositAssetRow, DepositAssetRowSkeleton } from './DepositAssetRow'
import { foundAssets, offeredAssets } from './offered-assets'
import { useBalanceText } from './use-balance-text'

export function DepositAssetStep() {
  const { t } = useTranslation()
  const router = useRouter()
  // Both choices are kept under these names in the drawer's store, so they survive a remount but
  // are cleared when a step is pushed.
  const [search, setSearch] = useStepChoice('search', '')
  const [tab, setTab] = useStepChoice<AssetClass>('tab', 'fiat')

  return (
    <DepositDrawerBody
      root
      title={t('deposit.title')}
      subtitle={t('deposit.subtitle')}
      headerRight={
        <AppHeaderCircleButton
          tone="pressed"
          accessibilityLabel={t('profile.qr.title')}
          onPress={() => {
            // The drawer closes before the page is pushed, so that it is not left open above the
            // new page.
            closeDepositDrawer()
            router.push('/profile/qr')
          }}
        >
          <QrCodeIcon size={APP_HEADER_ICON_SIZE} color={colors.text.tertiary} />
        </AppHeaderCircleButton>
      }
      pinned={
        <View style={{ gap: 16 }}>
          <SearchInput value={search} onChangeText={setSearch} placeholder={t('deposit.searchPlaceholder')} />
          <ChipTabs tabs={ASSET_CLASSES.map((key) => ({ key, label: t(`deposit.tabs.${key}`) }))} active={tab} onChange={setTab} />
        </View>
      }
    >
      <AssetRows tab={tab} search={search} />
    </DepositDrawerBody>
  )
}

function AssetRows({ tab, search }: { tab: AssetClass; search: string }) {
  const { t } = useTranslation()
  const list = useSupportedTokens()
  const { data: tokens } = list
  // The backend names tokens, the app names currencies.
  const assets = useMemo(
    () => offeredAssets(tokens ?? []).map((asset) => ({ asset, title: codeText(t, 'profile.mainCurrency.options', asset.symbol, asset.name) })),
    [tokens, t],
  )
  // Filtering is kept apart from the naming above, so typing reruns this step without rebuilding
  // the titles.
  const found = useMemo(() => foundAssets(assets, tab, search), [assets, tab, search])
  const balanceOf = useBalanceText()
  // A failed read matters here just when nothing can be shown: on the currency tab without a
  // search, both currencies are found even with no tokens.
  const isMissing = !found.length && isUnread(list)

  // An empty result is final once the tokens are there, or at once for "fiat", whose assets are
  // constants. On "crypto" with no tokens yet it is not, so the card below shows three skeletons,
  // or two and the notice if the read failed.
  if (!found.length && (tokens || tab === 'fiat')) return <PickerEmptyState title={t('deposit.empty.title')} subtitle={t('deposit.empty.subtitle')} />
  return (
    <SettingsSectionCard elevated>
      {found.map(({ asset, title }) => (
        <DepositAssetRow
          key={asset.id}
          holding={asset}
          title={title}
          balance={balanceOf(asset)}
          onPress={() => pushDepositDrawerStep({ kind: 'method', holdingId: asset.id, routeKind: asset.holdingFormat })}
        />
      ))}
      {!found.length && [1, 2].map((row) => <DepositAssetRowSkeleton key={row} />)}
      {!found.length && (isMissing ? <NoAssets /> : <DepositAssetRowSkeleton />)}
      <TouchShield since={isMissing ? null : 'complete'} />
    </SettingsSectionCard>
  )
}

function NoAssets() {
  const { t } = useTranslation()
  return (
    <View style={{ minHeight: 64, justifyContent: 'center', paddingHorizontal: 12 }}>
      <MissingPart text={t('dynamic.errors.serviceUnreachable')} onTryAgain={() => void readFailedAgain()} />
    </View>
  )
}
