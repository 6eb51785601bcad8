import SegmentedControl from '@react-native-segmented-control/segmented-control'
import { View } from 'react-native'
import { centredLines } from '@/platform/centred-lines'
import { tellChosen } from '@/platform/chosen'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

const { fontFamily, fontSize, fontWeight } = typographyStyles.subheadlineEmphasized
const TEXT = { fontFamily, fontSize, fontWeight, color: colors.text.primary }

type AppSegmentedControlProps = {
  values: string[]
  /** -1: none is chosen yet. */
  selectedIndex: number
  onChange: (index: number) => void
}

export function AppSegmentedControl({ values, selectedIndex, onChange }: AppSegmentedControlProps) {
  // Android reads each segment's test id aloud; the package's types do not know the property.
  const names = { testIDS: values }
  return (
    <View
      ref={(row) => tellChosen(row, selectedIndex)}
      {...centredLines}
      style={{ height: 48, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.surface.secondary }}
    >
      <SegmentedControl
        {...names}
        values={values}
        selectedIndex={selectedIndex}
        onChange={(event) => onChange(event.nativeEvent.selectedSegmentIndex)}
        appearance="dark"
        backgroundColor={colors.surface.secondary}
        tintColor={colors.surface.pressed}
        fontStyle={TEXT}
        activeFontStyle={TEXT}
        style={{ height: 48, borderRadius: 24 }}
        // Otherwise only the texts take presses, not the room around them.
        tabStyle={{ alignSelf: 'stretch', marginVertical: 4, paddingHorizontal: 4, borderRadius: 20 }}
        sliderStyle={{ top: 4, bottom: 4, borderRadius: 20 }}
      />
    </View>
  )
}
