/*
 * Draws the carousel's last slide, a blank card surface with a plus in its middle; the press is
 * handled by the slide around it.
 */
import { View } from 'react-native'
import { CardStage, CardSurface } from '@/features/cards'
import { PlusIcon } from '@/icons'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'

export const NewCardSlide = () => (
  <CardStage>
    <CardSurface edge>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <Disc size={56} color={colors.surface.transparent} borderColor={colors.border10}>
          <PlusIcon size={28} />
        </Disc>
      </View>
    </CardSurface>
  </CardStage>
)
