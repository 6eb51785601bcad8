import { StyleSheet, View } from 'react-native'
import { CardStage, CardSurface } from '@/features/cards'
import { PlusIcon } from '@/icons'
import { colors } from '@/ui/tokens'

export const NewCardSlide = () => (
  <CardStage>
    <CardSurface edge>
      <View style={styles.centre}>
        <View style={styles.disc}>
          <PlusIcon size={28} />
        </View>
      </View>
    </CardSurface>
  </CardStage>
)

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    borderWidth: 1,
    borderColor: colors.border10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface.transparent,
  },
})
