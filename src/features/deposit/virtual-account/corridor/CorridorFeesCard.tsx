/*
 * Draws a table of what the channels of a corridor cost, with a column for each channel and rows
 * for fee, exchange fee, speed and limit. CorridorFeesCard keeps which corridor is in front, and
 * useTabSlide ties both the tab switch and the swipe to that index. Fees turns the channels of
 * that corridor into rows of text through metricsOf and adds notes below them where they apply.
 * With header off, neither tabs nor title are drawn, while the swipe remains.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import type { FiatChannel } from '@/api'
import { useTranslation, type TranslateFn } from '@/i18n'
import { InfoFilledIcon } from '@/icons'
import { Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { AccountCard, CardLine } from '../AccountCard'
import { SETTLEMENT_OPTIONS } from '../settlement/options'
import { AccountTabsSwitch } from '../tabs/AccountTabsSwitch'
import { SlidingPane } from '../tabs/SlidingPane'
import { SteadyHeight } from '../tabs/SteadyHeight'
import { useTabSlide } from '../tabs/use-tab-slide'
import { channelFixedFeeLabel, channelFxFeeIsConditional, channelFxFeeLabel, channelLimitLabel } from './channel-labels'
import { railLabel, schemaLabel, type CorridorOption } from './corridors'

/** What each way into an account costs, side by side. With several corridors it has tabs of its own. */
export function CorridorFeesCard({ corridors, header = true }: { corridors: readonly CorridorOption[]; header?: boolean }) {
  const [chosen, setChosen] = useState(0)
  // The list can shrink while the chosen index stays in state, so the index is brought back into
  // range on render: 2 with two corridors becomes 1. An empty list gives -1, which is raised to 0,
  // and shown is then undefined.
  const index = Math.max(0, Math.min(chosen, corridors.length - 1))
  const { switchTab, swipe, paneProps } = useTabSlide(index, corridors.length, setChosen)
  const shown = corridors[index]
  // Has to stay below the hooks, which React needs to run in the same order on every render.
  // Without a corridor, or with one that has no channels, nothing is drawn.
  if (!shown?.channels.length) return null
  return (
    <SteadyHeight>
      <AccountCard inset={16} gap={12}>
        {header && corridors.length > 1 && (
          <AccountTabsSwitch
            tabs={corridors.map(({ schema }) => ({ id: schema, label: schemaLabel(schema) }))}
            activeIndex={index}
            onChange={switchTab}
            track="$surfaceSecondary"
            brightInactive
          />
        )}
        {header && corridors.length === 1 && (
          <Text {...typographyStyles.calloutEmphasized} color="$textPrimary">
            {schemaLabel(shown.schema)}
          </Text>
        )}
        <GestureDetector gesture={swipe} touchAction="pan-y">
          <View>
            {/* Where the whole card is new, it comes with what it stands in. */}
            <SlidingPane firstStands id={shown.schema} {...paneProps}>
              <Fees channels={shown.channels} />
            </SlidingPane>
          </View>
        </GestureDetector>
      </AccountCard>
    </SteadyHeight>
  )
}

/**
 * Fees tests against these whether an exchange fee depends on the currency that the person settles
 * in.
 */
const SETTLEMENT_CURRENCIES = SETTLEMENT_OPTIONS.map(({ currency }) => currency)

/**
 * Values stand in the order of the channels, so a value's place in the list is its column. A
 * channel without a label for a fee shows the word for free, while speed and limit keep their
 * empty values for Fees to deal with. The names stay literal types through "as const", since
 * translation keys are built from them.
 */
const metricsOf = (channels: readonly FiatChannel[], t: TranslateFn) =>
  [
    { name: 'fee', values: channels.map((channel) => channelFixedFeeLabel(channel, t) ?? t('virtualAccount.schema.free')) },
    { name: 'fxFee', values: channels.map((channel) => channelFxFeeLabel(channel) ?? t('virtualAccount.schema.free')) },
    { name: 'speed', values: channels.map(({ speed }) => speed) },
    { name: 'limit', values: channels.map(channelLimitLabel) },
  ] as const

function Fees({ channels }: { channels: readonly FiatChannel[] }) {
  const { t } = useTranslation()
  // A row goes if no channel has a value for it. If one has, the row stays and the others show a
  // dash: limits of null and "$50,000" give "—" and "$50,000". The two fee rows fall back to a
  // text, so speed and limit are the ones that this can drop.
  const metrics = metricsOf(channels, t).filter(({ values }) => values.some(Boolean))
  return (
    <View style={{ gap: 12 }}>
      <View>
        {channels.length > 1 && (
          <View style={styles.row}>
            <View style={styles.label} />
            {channels.map(({ rail }, index) => (
              <MetricCell key={index} muted value={railLabel(rail)} />
            ))}
          </View>
        )}
        {metrics.map(({ name, values }, row) => (
          <Fragment key={name}>
            {row > 0 && <CardLine />}
            <View style={styles.row}>
              <View style={styles.label}>
                <Text {...typographyStyles.subheadlineMedium} color="$textTertiary" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.75}>
                  {t(`virtualAccount.chooseAccount.metrics.${name}`)}
                </Text>
              </View>
              {values.map((value, index) => (
                <MetricCell key={index} value={value || '—'} />
              ))}
            </View>
          </Fragment>
        ))}
      </View>
      {channels.some((channel) => channelFxFeeIsConditional(channel, SETTLEMENT_CURRENCIES)) && <CardNote text={t('virtualAccount.chooseAccount.fxFeeNote')} />}
      {channels.some(({ endorsementsRequired }) => endorsementsRequired?.length) && <CardNote text={t('virtualAccount.chooseAccount.endorsementNote')} />}
    </View>
  )
}

const MetricCell = ({ value, muted = false }: { value: string; muted?: boolean }) => (
  <View style={styles.cell}>
    <Text {...typographyStyles.subheadlineMedium} color={muted ? '$textTertiary' : '$textPrimary'} textAlign="right">
      {value}
    </Text>
  </View>
)

const CardNote = ({ text }: { text: string }) => (
  <View style={styles.note}>
    <InfoFilledIcon size={16} color={colors.accent.orange} />
    <View style={{ flex: 1 }}>
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {text}
      </Text>
    </View>
  </View>
)

/**
 * The label column has a fixed width, and the cells share the rest equally. The heading row starts
 * with an empty label of the same width, which keeps the rail names above their columns.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingVertical: 8 },
  label: { width: 94 },
  cell: { flex: 1, minWidth: 0 },
  note: { flexDirection: 'row', gap: 8, padding: 12, borderRadius: 16, backgroundColor: colors.surface.transparent },
})
