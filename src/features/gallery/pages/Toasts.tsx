/*
 * Shows a toast per button, at the top or at the bottom, with short and long messages, an error
 * tone and an icon of its own. The plain field in the second sample brings up the keyboard, so
 * that a bottom toast can be tried above it.
 */
import { UlveraIcon } from '@/icons'
import { Button, InputField, toast } from '@/ui'
import { Sample, Samples, SideBySide } from '../Samples'

const LONG = 'Η μεταφορά δεν ολοκληρώθηκε, επειδή η τράπεζα του παραλήπτη δεν απάντησε εγκαίρως.'

export default function Toasts() {
  return (
    <Samples>
      <Sample title="At the top">
        <SideBySide>
          <ToastButton label="Copied" message="Copied" />
          <ToastButton label="Own icon" message="Welcome" icon={<UlveraIcon size={16} />} />
          <ToastButton label="Error" message="Something went wrong" tone="error" restart />
          <ToastButton label="Long" message={LONG} />
          <ToastButton label="Long error" message={LONG} tone="error" />
        </SideBySide>
      </Sample>
      <Sample title="At the bottom, above the keyboard while a field has the focus">
        <SideBySide>
          <ToastButton label="Copied" message="Copied" placement="bottom" />
          <ToastButton label="Error" message="Something went wrong" tone="error" placement="bottom" />
        </SideBySide>
        <InputField placeholder="A field" />
      </Sample>
    </Samples>
  )
}

/**
 * Everything besides label and message goes on to toast.show as its options, typed from its second
 * parameter, so a new option can be used here at once.
 */
function ToastButton({ label, message, ...options }: { label: string; message: string } & Parameters<typeof toast.show>[1]) {
  return (
    <Button size="small" variant="secondary" onPress={() => void toast.show(message, options)}>
      {label}
    </Button>
  )
}
