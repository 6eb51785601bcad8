/*
 * Shows the search field in different settings: focused on arrival, on the secondary surface,
 * without icons and pinned in a drawer. Each sample goes through the small wrapper at the end,
 * which holds its own text, so typing in one leaves the others alone. The drawer's open state
 * lives in the page, because both the button and the drawer change it.
 */
import { useState } from 'react'
import { BottomDrawer, Button, SearchInput, Text } from '@/ui'
import type { SearchInputProps } from '@/ui/SearchInput'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples } from '../Samples'

export default function Search() {
  const [open, setOpen] = useState(false)
  return (
    <Samples>
      <Sample title="Takes the focus once the page has moved in">
        <Typed placeholder="Name, @tag or a wallet's address of forty-four characters" autoFocus />
      </Sample>
      <Sample title="On the other surface">
        <Typed placeholder="Currency" tone="secondary" />
      </Sample>
      <Sample title="Without icons">
        <Typed placeholder="Search" showIcon={false} />
      </Sample>
      <Sample title="In a drawer">
        <Button size="small" onPress={() => setOpen(true)}>
          Open
        </Button>
        <BottomDrawer open={open} onOpenChange={setOpen} title="Find somebody" avoidKeyboard pinned={<Typed placeholder="Name" autoFocus />}>
          <Text {...typographyStyles.bodyRegular} color="$textSecondary">
            Nobody yet
          </Text>
        </BottomDrawer>
      </Sample>
    </Samples>
  )
}

/**
 * The two omitted props are the ones supplied here, after the spread, so a sample cannot set them.
 */
function Typed(props: Omit<SearchInputProps, 'value' | 'onChangeText'>) {
  const [text, setText] = useState('')
  return <SearchInput {...props} value={text} onChangeText={setText} />
}
