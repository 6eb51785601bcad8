/*
 * Draws initials on a bordered disc. The one `size` sets the disc and selects the text style,
 * while the background colour is looked up from the initials themselves.
 */
import { Disc } from '../Disc'
import { Text } from '../Text'
import { avatarBackgroundFor, avatarInitialsTextStyle, colors } from '../tokens'

/** Stands for somebody without a picture. */
export function InitialsDisc({ initials, size }: { initials: string; size: number }) {
  const { fontFamily, fontSize, lineHeight, fontWeight } = avatarInitialsTextStyle(size)
  return (
    <Disc size={size} color={avatarBackgroundFor(initials)} borderColor={colors.border10}>
      <Text {...{ fontFamily, fontSize, lineHeight, fontWeight }} color="$textPrimary">
        {initials}
      </Text>
    </Disc>
  )
}
