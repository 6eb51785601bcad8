/*
 * Lets the person search for others and add one as a friend. The typed text goes to the people
 * search, those who are friends already are taken out, and each remaining row can start the add
 * request. Once the request counts as done, an alert names the new friend, and closing it leaves
 * the page. With no rows to show, the page has a spinner, an error, an empty result or a hint
 * instead.
 */
import { useMemo, useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { useAddFriend, useContactsOverview, type ContactsOverview } from '@/api'
import { ListSection } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { SearchEmptyIcon, UsersIcon } from '@/icons'
import { INVITE_FRIENDS_DISABLED } from '@/platform/feature-flags'
import { Button, EmptyState, Toast } from '@/ui'
import { colors } from '@/ui/tokens'
import { AddedAlert } from '../AddedAlert'
import { useInviteShare } from '../add-recipient/use-invite-share'
import { RecipientRow } from '../lists/RecipientRow'
import type { FriendRecipient } from '../recipient'
import { SearchFailed, SearchFrame } from '../SearchFrame'
import { usePeopleSearch } from '../use-people-search'

/**
 * False while the contacts are not loaded, so until then friends may still appear among the
 * results.
 */
const isFriend = (userId: string | undefined, contacts: ContactsOverview | undefined): boolean => contacts?.friends.some((friend) => friend.userId === userId) ?? false

export function AddFriendScreen({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  // Only decides which empty state fits: a text of mere spaces gets the hint, not "no results".
  const query = text.trim()
  const { people, isSearching, hasFailed, retry } = usePeopleSearch(text)
  const { data: contacts } = useContactsOverview()
  // Filtered again whenever the contacts change, so somebody just added drops out of the list.
  const results = useMemo(() => people.filter(({ userId }) => !isFriend(userId, contacts)), [people, contacts])
  const { share, toastProps } = useInviteShare()

  // One request state for the whole page: while it is pending, the button of every row shows as
  // loading.
  const add = useAddFriend()
  // The results lose a new friend while the alert still speaks of them.
  const [asked, setAsked] = useState<FriendRecipient>()
  // A failed request still counts when the contacts hold the person asked for, as when an earlier
  // attempt got through but its answer was lost. `asked` is needed because `results` no longer has
  // them by then.
  const isAdded = add.isSuccess || (add.isError && isFriend(asked?.userId, contacts))

  // Undefined leaves both empty states without a button; their descriptions change with the same
  // switch.
  const invite = INVITE_FRIENDS_DISABLED ? undefined : (
    <Button size="xs" onPress={() => void share()}>
      {t('send.addFriend.invite')}
    </Button>
  )

  // Rows go first, even while a new search runs. When the last row vanishes because its person was
  // added, `isAdded` keeps the space blank, or "no results" would stand behind the alert. After
  // that the order is spinner, error, nobody found, hint.
  return (
    <>
      <SearchFrame text={text} onTextChange={setText} placeholder={t('send.addFriend.searchPlaceholder')} onClose={onClose}>
        {results.length ? (
          <ListSection
            data={results}
            keyExtractor={({ id }) => id}
            renderItem={(friend) => (
              <RecipientRow
                recipient={friend}
                end={
                  <View style={{ flexShrink: 0 }}>
                    <Button
                      size="xs"
                      loading={add.isPending}
                      onPress={() => {
                        // Remembered before the request starts, so the alert has a name to show as
                        // soon as the answer is in.
                        setAsked(friend)
                        add.mutate({ userId: friend.userId! })
                      }}
                    >
                      {t('send.addFriend.add')}
                    </Button>
                  </View>
                }
              />
            )}
          />
        ) : (
          <View style={{ paddingTop: 88, paddingHorizontal: 16 }}>
            {isAdded ? null : query && isSearching ? (
              <ActivityIndicator color={colors.text.secondary} />
            ) : query && hasFailed ? (
              <SearchFailed onRetry={retry} />
            ) : query ? (
              <EmptyState
                icon={<SearchEmptyIcon size={40} />}
                title={t('send.addFriend.noResults.title')}
                description={t(INVITE_FRIENDS_DISABLED ? 'send.addFriend.noResults.descriptionNoInvite' : 'send.addFriend.noResults.description')}
                action={invite}
              />
            ) : (
              <EmptyState
                icon={<UsersIcon size={40} />}
                title={t('send.addFriend.hint.title')}
                description={t(INVITE_FRIENDS_DISABLED ? 'send.addFriend.hint.descriptionNoInvite' : 'send.addFriend.hint.description')}
                action={invite}
              />
            )}
          </View>
        )}
      </SearchFrame>
      <AddedAlert
        recipient={isAdded ? asked : undefined}
        heading={t('send.addFriend.success.title')}
        body={t('send.addFriend.success.body', { name: asked?.title })}
        onClose={onClose}
      />
      <Toast {...toastProps} />
    </>
  )
}
