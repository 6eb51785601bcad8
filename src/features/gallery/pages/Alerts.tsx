/*
 * Shows the alert dialog in its tones and forms, each behind a button of its own, and below them
 * the icon badge with three insets. The forms are a table of partial props, spread over the
 * defaults in `AlertBehindButton`, so an entry states only what differs. Each button keeps its own
 * open state, so the dialogs don't affect one another.
 */
import { useState } from 'react'
import { StackIcon } from '@/icons'
import { AlertModal, Button, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import type { AlertModalProps } from '@/ui/alert/AlertModal'
import { colors } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The space at the end keeps the sentences apart when `repeat(6)` joins them.
 */
const LONG = 'Your card will stop working at once, and payments under way may still be taken from your balance. '

/**
 * The keys are both button texts and React keys, so they have to differ. Two of the equal
 * paragraphs are identical, which would show if the dialog told them apart by their text. The name
 * in the rich text ends in what looks like a tag, which shows how inserted values are treated.
 */
const FORMS: Record<string, Partial<AlertModalProps>> = {
  'Plain, cut at 8 lines': { body: LONG.repeat(6) },
  'Equal paragraphs': { bodyParagraphs: ['Say it again.', 'Say it again.', 'And once more.'] },
  'Rich text': { bodyI18nKey: 'send.recipientDetails.deleteConfirmBody', bodyI18nValues: { name: 'Nikos <b>' } },
  'Longer than the screen': { bodyParagraphs: Array(12).fill(LONG) },
  'Only its buttons close': { body: 'Neither backdrop nor back.', dismissible: false },
  'Close button': { body: 'One more way out.', onClose: () => {} },
  Loading: { body: 'The second button waits.', primary: { label: 'Remove', onPress: () => {}, loading: true } },
  'Long Greek labels': {
    body: 'Θέλετε να συνεχίσετε;',
    primary: { label: 'Ενεργοποίηση βιομετρικής ταυτοποίησης για πληρωμές', onPress: () => {} },
  },
}

export default function Alerts() {
  return (
    <Samples>
      <Sample title="Tones">
        <SideBySide>
          {(['success', 'warning', 'info', 'error', 'destructive', undefined] as const).map((tone) => (
            <AlertBehindButton key={tone ?? 'none'} name={tone ?? 'none'} tone={tone} body="What this means for you, in a sentence." />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Bodies and ways out">
        <SideBySide>
          {Object.entries(FORMS).map(([name, props]) => (
            <AlertBehindButton key={name} name={name} {...props} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Badges: plain, inset, strongly inset">
        <SideBySide>
          <SheetIconBadge backgroundColor={colors.accent.green}>
            <StackIcon size={SHEET_ICON_INNER_SIZE} />
          </SheetIconBadge>
          <SheetIconBadge inset backgroundColor={colors.accent.blue}>
            <StackIcon size={SHEET_ICON_INNER_SIZE} />
          </SheetIconBadge>
          <SheetIconBadge inset insetOpacity={0.46} backgroundColor={colors.accent.green}>
            <StackIcon size={SHEET_ICON_INNER_SIZE} />
          </SheetIconBadge>
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * `onClose` is taken out because only its presence counts: the empty function of 'Close button' is
 * exchanged for `close`, and without one the dialog gets undefined. The other props come last and
 * replace whole values. A form with its own `primary` thus loses the default `close` there, and
 * 'Not now' is the button that closes it.
 */
function AlertBehindButton({ name, onClose, ...props }: { name: string } & Partial<AlertModalProps>) {
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <AlertModal
        open={open}
        onOpenChange={setOpen}
        heading="Remove this card?"
        primary={{ label: 'Remove', onPress: close }}
        secondary={{ label: 'Not now', onPress: close }}
        onClose={onClose && close}
        {...props}
      />
    </>
  )
}
