/*
 * Draws deposit codes for payment links of growing length, then two values that the titles
 * announce as empty squares. Those two stand in a thin border that hugs them, as a square with
 * nothing in it could not be seen otherwise.
 */
import { View } from 'react-native'
import { settings } from '@/platform/settings'
import { DepositQrCode } from '@/ui'
import { colors } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

/**
 * From 3 to 31 characters: a longer link needs more modules, so the pattern gets finer. The
 * overlong value further down has 13 × 200 = 2600 characters.
 */
const TAGS = ['ada', 'george_papadopoulos', 'somebody.with.a.really.long.tag']

export default function QrCodes() {
  return (
    <Samples>
      {TAGS.map((tag) => (
        <Sample key={tag} title={tag}>
          <DepositQrCode value={`${settings.webOrigin}/pay/${tag}`} />
        </Sample>
      ))}
      {['', 'far too long '.repeat(200)].map((value) => (
        <Sample key={value} title={value ? 'Too long for any code: an empty square' : 'No value: an empty square'}>
          <View style={{ alignSelf: 'flex-start', borderWidth: 1, borderColor: colors.surface.pressed }}>
            <DepositQrCode value={value} />
          </View>
        </Sample>
      ))}
    </Samples>
  )
}
