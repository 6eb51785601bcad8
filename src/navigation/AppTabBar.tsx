/*
 * Draws the tab bar as a capsule over a dark gradient at the bottom of the screen, or nothing
 * while the bar is hidden. The order of the tabs comes from `TAB_ITEMS`, while the navigator's
 * state tells which of them have a route and which one is lit. A press is first announced to the
 * navigator's listeners and changes the tab only if none of them prevented it.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { BottomTabBarProps } from 'expo-router/js-tabs'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { TabEarnIcon, TabHomeIcon, TabInvestIcon, TabMoreIcon, type IconComponent } from '@/icons'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { TabBarFade } from './fades'
import { useTabBarVisible } from './tab-bar-visibility'
import { APP_TAB_ICON_SIZE, TAB_BAR_HEIGHT, TAB_ITEMS, tabActiveColor, tabInactiveColor, type TabItem } from './tab-items'

/**
 * Typed as a full record, so a new icon name in `TabItem` fails the type check until it has a
 * component here.
 */
const appTabIcons: Record<TabItem['icon'], IconComponent> = { home: TabHomeIcon, earn: TabEarnIcon, invest: TabInvestIcon, more: TabMoreIcon }

/**
 * A radius beyond half of an element's height rounds its ends fully.
 */
const ROUND = 100

/** A floating capsule. What lies beside and beneath it can be touched. */
export function AppTabBar({ state, navigation }: Pick<BottomTabBarProps, 'state' | 'navigation'>) {
  const { bottom } = useSafeAreaInsets()
  const isVisible = useTabBarVisible()
  // Must stay below the hooks, which have to run in the same order on each drawing.
  if (!isVisible) return null

  const focused = state.routes[state.index]
  const press = (target: string, name: string) => {
    // Sent for the focused tab as well, because a stack inside it may listen and return to its
    // first page. Only the navigation below is skipped for that tab.
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target, canPreventDefault: true })
    if (name !== focused?.name && !defaultPrevented) navigation.navigate(name)
  }
  // The height includes the bottom inset, so the gradient reaches the edge of the screen. With an
  // inset of 34 the capsule takes the upper `TAB_BAR_HEIGHT` and leaves the lower 34 free.
  return (
    <TabBarFade style={{ position: 'absolute', bottom: 0, left: 0, right: 0, height: bottom + TAB_BAR_HEIGHT }}>
      <LinearGradient colors={['rgba(0,2,16,0)', 'rgba(0,2,16,0.9)']} pointerEvents="none" style={StyleSheet.absoluteFill} />
      <View style={styles.capsule}>
        {TAB_ITEMS.map((item) => {
          // An item without a route draws nothing. The route is the very object from
          // `state.routes`, which is why comparing it with `focused` by identity works.
          const route = state.routes.find(({ name }) => name === item.name)
          return route && <Tab key={item.name} item={item} isActive={route === focused} onPress={() => press(route.key, item.name)} />
        })}
      </View>
    </TabBarFade>
  )
}

/**
 * `disabled` and `soon` are separate: the first stops the press, the second only adds the badge,
 * which lets touches through to the tab beneath.
 */
function Tab({ item, isActive, onPress }: { item: TabItem; isActive: boolean; onPress: () => void }) {
  const { t } = useTranslation()
  const Icon = appTabIcons[item.icon]
  const color = isActive ? tabActiveColor : tabInactiveColor
  const label = t(item.labelKey)
  return (
    <TapArea allowRepeatPress disabled={item.disabled} accessibilityLabel={label} onPress={onPress} style={[styles.tab, isActive && { backgroundColor: colors.border5 }]}>
      <Icon size={APP_TAB_ICON_SIZE} color={color} />
      <Text {...typographyStyles.caption2Emphasized} color={color} textAlign="center" alignSelf="stretch" numberOfLines={1} adjustsFontSizeToFit>
        {label}
      </Text>
      {item.soon && (
        <View pointerEvents="none" style={styles.badge}>
          <Text {...typographyStyles.caption2Emphasized} fontSize={7} lineHeight={9} color="$textPrimary">
            {t('home.tabs.soon')}
          </Text>
        </View>
      )}
    </TapArea>
  )
}

const styles = StyleSheet.create({
  capsule: {
    height: TAB_BAR_HEIGHT,
    marginHorizontal: 36,
    flexDirection: 'row',
    borderRadius: ROUND,
    borderWidth: 1,
    borderColor: colors.border5,
    backgroundColor: colors.surface.pressed,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4, borderRadius: ROUND },
  badge: {
    position: 'absolute',
    // Above the icon, which a longer language would cover.
    top: -4,
    right: 2,
    paddingHorizontal: 4,
    paddingVertical: 1,
    borderRadius: ROUND,
    backgroundColor: colors.accent.grey,
    transform: [{ rotate: '10deg' }],
  },
})
