/*
 * Lays out a search page: a header with the text field and a close button, and below it whatever
 * the caller passes as children. The frame keeps no text and runs no search, so the caller decides
 * between results, hints and errors. The notice for a failed search is a separate piece that the
 * caller places among the children.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { SearchEmptyIcon } from '@/icons'
import { Button, EmptyState, SearchInput } from '@/ui'
import { AppHeaderCloseButton } from '@/ui/header-buttons'
import { ScrollingScreen } from '@/ui/layout'
import { colors } from '@/ui/tokens'

type SearchFrameProps = {
  text: string
  /**
   * The caller must hand the new text back as `text`, because the field shows only what it is
   * given.
   */
  onTextChange: (text: string) => void
  placeholder: string
  onClose: () => void
  /** What stands for the text at this moment. */
  children: ReactNode
}

/** A page that is all search: the field floats above what it has found. */
export function SearchFrame({ text, onTextChange, placeholder, onClose, children }: SearchFrameProps) {
  // The header pads itself below the status bar: an inset of 47 gives 59 above the field.
  const { top } = useSafeAreaInsets()
  return (
    <ScrollingScreen
      background={colors.surface.primary}
      backdrop="plain"
      header={
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: top + 12, paddingHorizontal: 16, paddingBottom: 16 }}>
          <View style={{ flex: 1 }}>
            <SearchInput autoFocus value={text} onChangeText={onTextChange} placeholder={placeholder} />
          </View>
          <AppHeaderCloseButton onPress={onClose} />
        </View>
      }
    >
      {children}
    </ScrollingScreen>
  )
}

/**
 * Keeps no state of the failure; the caller takes it away once a retry is under way.
 */
export function SearchFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      icon={<SearchEmptyIcon size={40} />}
      title={t('send.search.error.title')}
      description={t('send.search.error.description')}
      action={
        <Button size="xs" onPress={onRetry}>
          {t('send.search.error.retry')}
        </Button>
      }
    />
  )
}
