/*
 * Draws one row of a settings list: an optional icon, a column of text, and whatever `trailing`
 * puts at the end. The row first settles whether it can be pressed, then hands all its props to
 * the text and the trailing part, which each read `trailing` and `value` for themselves. With
 * "labelOverValue" the value moves into the text column, so both parts have to agree on that case.
 * Nothing is remembered here: the switch and the selection belong to the caller.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ChevronRightIcon } from '@/icons'
import { SelectedMark } from '../SelectedMark'
import { Skeleton } from '../Skeleton'
import { TapArea } from '../TapArea'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'
import { Switch } from './Switch'

/** Without one a row ends in its value, if any, and a chevron. */
export type SettingsRowTrailing = 'none' | 'switch' | 'select' | 'labelOverValue' | 'value'

export type SettingsRowProps = {
  icon?: ReactNode
  title: string
  subtitle?: string
  /** Makes the row pressable, unless it holds a switch. */
  onPress?: () => void
  height?: keyof typeof MIN_HEIGHTS
  destructive?: boolean
  /** 0: as many as it takes. */
  titleLines?: number
  subtitleLines?: number
  disabled?: boolean
  /** With less space above and below. */
  dense?: boolean
  trailing?: SettingsRowTrailing
  /** Null: not known yet. */
  value?: string | null
  /** Of a value that stands before the chevron. */
  valueLines?: number
  switchValue?: boolean
  onSwitchChange?: (value: boolean) => void
  /** Only with `trailing` "select". */
  selected?: boolean
}

/**
 * Lower bounds that include the padding, so longer text makes a row grow. At 64, the usual 16
 * above and below leave 32 for the content before that happens; a dense row leaves 44.
 */
const MIN_HEIGHTS = { default: 64, select: 55, tall: 75, compact: 56 }

export function SettingsRow(props: SettingsRowProps) {
  const { icon, onPress, height = 'default', disabled = false, dense = false, trailing, selected = false } = props
  // A switch takes the touches itself, so its row stays unpressable even with `onPress`. Settled
  // once here, because the chevron of "labelOverValue" depends on it too.
  const isPressable = onPress !== undefined && trailing !== 'switch' && !disabled
  const row = (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        minHeight: MIN_HEIGHTS[height],
        paddingHorizontal: 12,
        paddingVertical: dense ? 10 : 16,
        borderRadius: 20,
        opacity: disabled ? 0.4 : 1,
      }}
    >
      {icon}
      <RowText {...props} />
      <RowTrailing {...props} isPressable={isPressable} />
    </View>
  )
  // Only "select" rows announce a selected state; for the others undefined leaves the attribute
  // out.
  return isPressable ? (
    <TapArea feedback="fill" onPress={onPress} aria-selected={trailing === 'select' ? selected : undefined}>
      {row}
    </TapArea>
  ) : (
    row
  )
}

function RowText({ title, subtitle, titleLines = 1, subtitleLines = 1, destructive = false, trailing, value }: SettingsRowProps) {
  const mainColor = destructive ? '$accentRed' : '$textPrimary'
  // Null counts as a value, one still to come; a missing or empty one does not, and the row falls
  // back to its usual form. Title "Email" with null gives a small "Email" over a skeleton, with an
  // empty value a large "Email" and the subtitle, if any, below.
  const isLabelOverValue = trailing === 'labelOverValue' && (value === null || Boolean(value))
  // Gives null for an empty text, so that no blank line adds to the height.
  const small = (text?: string, lines = 1) =>
    text ? (
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={lines}>
        {text}
      </Text>
    ) : null
  // With minWidth 0 the column can get narrower than its text, so a long title is cut and the
  // trailing part keeps its room. The skeleton sits in a box as high as the value's line, so the
  // row does not jump when the value arrives.
  return (
    <View style={{ flex: 1, minWidth: 0 }}>
      {isLabelOverValue && small(title)}
      {isLabelOverValue && value === null ? (
        <View style={{ height: typographyStyles.subheadlineEmphasized.lineHeight, justifyContent: 'center' }}>
          <Skeleton width={120} />
        </View>
      ) : (
        <Text {...typographyStyles.subheadlineEmphasized} color={mainColor} numberOfLines={isLabelOverValue ? 1 : titleLines}>
          {isLabelOverValue ? value : title}
        </Text>
      )}
      {!isLabelOverValue && small(subtitle, subtitleLines)}
    </View>
  )
}

function RowTrailing({
  title,
  trailing,
  value,
  valueLines = 1,
  switchValue = false,
  onSwitchChange,
  disabled,
  selected = false,
  isPressable,
}: SettingsRowProps & { isPressable: boolean }) {
  const chevron = <ChevronRightIcon size={16} color={colors.text.tertiary} />
  switch (trailing) {
    case 'none':
      return null
    case 'switch':
      // The title names the switch, which has no text of its own. It needs `disabled` as well,
      // since the row itself only turns paler.
      return <Switch aria-label={title} value={switchValue} onValueChange={onSwitchChange} disabled={disabled} />
    case 'select':
      return <SelectedMark selected={selected} />
    case 'labelOverValue':
      // The value already stands in the text column, so only a row that can be pressed gets
      // something here.
      return isPressable ? chevron : null
    case 'value':
      // Does not shrink: up to 70% of the row goes to the value, and the title gives way.
      return (
        <View style={{ flexShrink: 0, maxWidth: '70%' }}>
          {value === null ? (
            <Skeleton width={64} />
          ) : (
            <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" textAlign="right" numberOfLines={1}>
              {value}
            </Text>
          )}
        </View>
      )
    default:
      // Reached when `trailing` is left out. The chevron shows whether or not the row can be
      // pressed; before it stands a skeleton for null, a text at most 72 wide, or nothing for a
      // missing or empty value.
      return (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 0 }}>
          {value === null && <Skeleton width={48} />}
          {value ? (
            <View style={{ maxWidth: 72 }}>
              <Text {...typographyStyles.footnoteMedium} color="$textTertiary" textAlign="right" numberOfLines={valueLines}>
                {value}
              </Text>
            </View>
          ) : null}
          {chevron}
        </View>
      )
  }
}
