import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'
import { RecipientIcon } from './avatar'
import type { SendRecipient } from './recipient'

type AddedAlertProps = {
  /** Whoever has been added. Opens the alert. */
  recipient?: SendRecipient
  heading: string
  body: string
  /** Leaves the page. Called once, in whatever way the alert is closed. */
  onClose: () => void
}

export function AddedAlert({ recipient, heading, body, onClose }: AddedAlertProps) {
  const { t } = useTranslation()
  const [isClosed, setClosed] = useState(false)
  const close = () => {
    if (isClosed) return
    setClosed(true)
    onClose()
  }
  return (
    <AlertModal
      open={recipient !== undefined && !isClosed}
      onOpenChange={close}
      icon={recipient && <RecipientIcon recipient={recipient} size={72} />}
      heading={heading}
      body={body}
      primary={{ label: t('send.addRecipient.okay'), onPress: close }}
    />
  )
}
