/*
 * Shows either one gallery page or the list of all page names, depending on the `page` prop alone.
 * A tap changes nothing here: it calls `onOpen`, with a name for a page or with nothing for the
 * list, and the parent answers with a new `page`.
 */
import { Suspense } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { pages, type PageName } from './pages'

export function Gallery({ page, onOpen }: { page?: string; onOpen: (page?: PageName) => void }) {
  const insets = useSafeAreaInsets()
  // The cast only quiets the type. Without a page, or with a name such as 'nope', the lookup gives
  // undefined and the list is shown.
  const Page = pages[page as PageName]
  return (
    <View style={{ flex: 1, backgroundColor: colors.surface.primary, paddingTop: insets.top }}>
      {Page ? (
        <>
          <Line text={`‹ ${page}`} onPress={() => onOpen()} />
          <View style={{ flex: 1 }}>
            <Suspense>
              <Page />
            </Suspense>
          </View>
        </>
      ) : (
        <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom }}>
          {(Object.keys(pages) as PageName[]).map((name) => (
            <Line key={name} text={name} onPress={() => onOpen(name)} />
          ))}
        </ScrollView>
      )}
    </View>
  )
}

function Line({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <TapArea onPress={onPress} accessibilityLabel={text} style={{ paddingHorizontal: 16, paddingVertical: 10 }}>
      <Text {...typographyStyles.bodyMedium} color="$textPrimary">
        {text}
      </Text>
    </TapArea>
  )
}
