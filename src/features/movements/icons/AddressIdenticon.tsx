/*
 * Draws an address as a round pattern of eight by eight squares. The background colour fills the
 * view, and the other two colours take one path each, so a row in a long list costs two shapes
 * rather than one for each square.
 */
import { memo, useMemo } from 'react'
import { View } from 'react-native'
import { Path, Svg } from 'react-native-svg'
import { identiconOf } from './identicon'

/**
 * Cells run row by row: index 10 is column 2 of row 1 and gives "M2 1h1v1h-1z".
 */
const squares = (cells: number[], value: number): string => cells.map((cell, index) => (cell === value ? `M${index % 8} ${Math.floor(index / 8)}h1v1h-1z` : '')).join('')

/** Stands for an address whose owner has no name. */
export const AddressIdenticon = memo(function AddressIdenticon({ address, size = 40 }: { address: string; size?: number }) {
  const { background, foreground, spot, cells } = useMemo(() => identiconOf(address), [address])
  return (
    <View style={{ width: size, height: size, borderRadius: size / 2, overflow: 'hidden', flexShrink: 0, backgroundColor: background }}>
      <Svg width={size} height={size} viewBox="0 0 8 8">
        <Path d={squares(cells, 1)} fill={foreground} />
        <Path d={squares(cells, 2)} fill={spot} />
      </Svg>
    </View>
  )
})
