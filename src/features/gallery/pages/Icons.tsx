/*
 * Shows the exported icons of two sets in a grid, followed by token logos, small badges, rotated
 * arrows and empty-state drawings. The grid is built from the modules' exports, so a new export
 * whose name ends in "Icon" appears without an edit here. Three rows of choices hold names, not
 * values; each name is looked up in its table on render and the result is applied to the whole
 * grid. The samples below the grid have fixed sizes and colours and don't follow the choices.
 */
import { type ReactNode, useState } from 'react'
import { Image, View } from 'react-native'
import * as main from '@/icons'
import * as onboarding from '@/icons/onboarding'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

const { accent, accentTransparent, surface, text } = colors

/**
 * Undefined under 'own size' lets a default in the icon apply. Integer-like keys come first in
 * Object.keys whatever the written order, so the row of choices reads 16, 20, 28, 40, own size.
 */
const SIZES = { 'own size': undefined, 16: 16, 20: 20, 28: 28, 40: 40 }
/**
 * These keys are plain words, so they keep the order written here, and undefined again leaves the
 * colour to the icon.
 */
const COLOURS = { 'own colour': undefined, white: text.primary, faint: text.tertiary, blue: accent.blue }
/**
 * There is no undefined entry here, because a ground always needs a colour. The white one makes
 * light icons hard to see and dark ones easy, the reverse of the page colour.
 */
const GROUNDS = { page: surface.primary, purple: accent.purple, 'pale blue': accentTransparent.blue, 'white page': '#FFFFFF' }

/**
 * One string split at the spaces, so a symbol can't contain a space. Symbols also serve as React
 * keys below and must not repeat.
 */
const TOKENS = 'BTC ETH EURC SOL TAO USDC XRP GOLD SILVER WETH WXRP AAVE BNB HYPE JUP NEAR SKR SUI TRX UNI ZEC'.split(' ')

/**
 * The cast claims that each export is an icon, which holds just for what the filter lets through:
 * helpers such as tokenLogo share the module and are dropped by the name ending. Sorting makes the
 * grid independent of export order.
 */
const named = (icons: object) =>
  (Object.entries(icons) as [string, main.IconComponent][]).filter(([name]) => name.endsWith('Icon')).sort(([a], [b]) => a.localeCompare(b))

/**
 * Computed once when the module loads, so changing a choice redraws the icons without filtering
 * and sorting again. The keys become the section titles, next to the count of icons.
 */
const sets = { 'Main set': named(main), 'Second set': named(onboarding) }

export default function Icons() {
  // The three states start at keys that exist in their tables. Choice hands back keys of the same
  // table, which is what makes the casts in the lookups hold.
  const [size, setSize] = useState('own size')
  const [colour, setColour] = useState('own colour')
  const [ground, setGround] = useState('page')
  // The chosen size goes in as both size and width. Choosing '28' looks up the number 28 by its
  // string key and passes it twice.
  const look = {
    size: SIZES[size as keyof typeof SIZES],
    width: SIZES[size as keyof typeof SIZES],
    color: COLOURS[colour as keyof typeof COLOURS],
  }
  return (
    <Samples>
      <View>
        <Choice of={SIZES} chosen={size} onChoose={setSize} />
        <Choice of={COLOURS} chosen={colour} onChoose={setColour} />
        <Choice of={GROUNDS} chosen={ground} onChoose={setGround} />
      </View>
      {Object.entries(sets).map(([title, icons]) => (
        <Sample key={title} title={`${title}: ${icons.length}`}>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
            {icons.map(([name, Icon]) => (
              <View key={name} style={{ width: '25%', alignItems: 'center', paddingVertical: 8, gap: 6 }}>
                <View style={{ padding: 8, borderRadius: 12, backgroundColor: GROUNDS[ground as keyof typeof GROUNDS] }}>
                  <Icon {...look} />
                </View>
                <Caption>{name.replace('Icon', '')}</Caption>
              </View>
            ))}
          </View>
        </Sample>
      ))}
      <Sample title="Token logos at 40 and 16">
        <SideBySide>
          {TOKENS.map((symbol) => (
            <View key={symbol} style={{ alignItems: 'center', gap: 4 }}>
              <Image source={main.tokenLogo(symbol)} style={{ width: 40, height: 40, borderRadius: 20 }} />
              <Image source={main.tokenLogo(symbol)} style={{ width: 16, height: 16, borderRadius: 8 }} />
              <Caption>{symbol}</Caption>
            </View>
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Badges at their smallest">
        <SideBySide>
          <Disc size={16} fill={accent.blue}>
            <main.UlveraIcon size={9} />
          </Disc>
          <Disc size={16} fill={surface.pressed}>
            <main.VisaIcon size={12} />
          </Disc>
          <Disc size={16} fill={accent.blue}>
            <main.WalletEmptyIcon size={8} opacity={1} />
          </Disc>
          <Disc size={16} fill={accent.orange}>
            <main.BankBuildingIcon size={8} />
          </Disc>
          <Disc size={72} fill="#FFFFFF">
            <main.UlveraIcon size={48} color={surface.primary} />
          </Disc>
        </SideBySide>
      </Sample>
      <Sample title="Turned, and empty states in full">
        <SideBySide>
          {[0, 90, 180, 270].map((rotation) => (
            <main.DiagonalArrowIcon key={rotation} rotation={rotation} />
          ))}
          <main.FriendsEmptyIcon opacity={1} />
          <main.CardEmptyIcon opacity={1} />
          <main.WalletEmptyIcon opacity={1} />
          <main.BankAccountEmptyIcon opacity={1} />
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * Keeps no state: it lists the keys of the table and reports the pressed one, while the page owns
 * the choice. The chosen name differs from the others by text colour alone.
 */
function Choice({ of, chosen, onChoose }: { of: object; chosen: string; onChoose: (name: string) => void }) {
  return (
    <View style={{ flexDirection: 'row', gap: 16 }}>
      {Object.keys(of).map((name) => (
        <TapArea key={name} onPress={() => onChoose(name)} accessibilityLabel={name} style={{ paddingVertical: 6 }}>
          <Text {...typographyStyles.footnoteMedium} color={name === chosen ? '$textPrimary' : '$textTertiary'}>
            {name}
          </Text>
        </TapArea>
      ))}
    </View>
  )
}

/**
 * Held to one line so that a long icon name is cut off and can't make its grid cell taller than
 * its neighbours.
 */
function Caption({ children }: { children: string }) {
  return (
    <Text {...typographyStyles.caption2Regular} color="$textTertiary" numberOfLines={1}>
      {children}
    </Text>
  )
}

/**
 * The radius equals the full size, more than the half needed, so any square comes out as a circle:
 * 16 by 16 with radius 16 is still round. The child is centred and keeps its own size.
 */
function Disc({ size, fill, children }: { size: number; fill: string; children: ReactNode }) {
  return <View style={{ width: size, height: size, borderRadius: size, backgroundColor: fill, alignItems: 'center', justifyContent: 'center' }}>{children}</View>
}
