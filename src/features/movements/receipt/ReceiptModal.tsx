/*
 * Shows the receipt of one transaction in a bottom sheet and shares it as a document. The same
 * title, amount, time and rows feed both the sheet and the HTML of the document, so the two agree.
 * Whether the sheet is open belongs to the caller; the only state here is whether sharing is under
 * way, which the button shows.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { logWarning } from '@/platform/log'
import { useWindowSize } from '@/platform/window-size'
import { BottomModal, Button, DetailsStatGroup, DetailsStatRow, Text, toast } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { HeroAmount } from '../HeroAmount'
import type { ReceiptRow } from '../fees'
import { buildReceiptHtml } from './receipt-html'
import { shareReceipt } from './share-receipt'

type ReceiptModalProps = {
  open: boolean
  onClose: () => void
  title: string
  amount: string
  when: string
  transactionId: string
  rows: ReceiptRow[]
}

export function ReceiptModal({ open, onClose, title, amount, when, transactionId, rows }: ReceiptModalProps) {
  const { t } = useTranslation()
  const { height } = useWindowSize()
  const [isSharing, setSharing] = useState(false)

  const share = async () => {
    setSharing(true)
    const documentTitle = t('activity.details.receiptDoc.title')
    const labels = { documentTitle, generatedLabel: t('activity.details.receiptDoc.generated'), disclaimer: t('activity.details.receiptDoc.disclaimer') }
    // Building the HTML is inside the try as well, so its errors also end in the log and a toast.
    // The button drops the promise, so nobody else would catch them.
    try {
      const html = buildReceiptHtml({ merchantName: title, amount, when, generatedAt: new Date(), rows, labels })
      await shareReceipt(html, transactionId, documentTitle)
    } catch (error) {
      logWarning('receipt share failed', error)
      toast.show(t('activity.details.receiptDoc.shareFailed'), { tone: 'error', restart: true })
    }
    // Reached after success and failure alike, because the catch does not throw again. Otherwise
    // the button would go on loading.
    setSharing(false)
  }

  // Heading and button stay in place while the rows between them scroll. The list may shrink but
  // not grow, so a short receipt makes a low sheet and a long one stops at 85 % of the window, 680
  // of 800.
  return (
    <BottomModal name={title} open={open} onOpenChange={() => onClose()} maxHeight={height * 0.85}>
      <View style={{ alignItems: 'center', paddingTop: 32, paddingBottom: 24, paddingHorizontal: 24 }}>
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center">
          {title}
        </Text>
        <HeroAmount>{amount}</HeroAmount>
        <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
          {when}
        </Text>
      </View>
      <ScrollView style={{ flexGrow: 0, flexShrink: 1 }} contentContainerStyle={{ paddingHorizontal: 16 }} showsVerticalScrollIndicator={false}>
        <DetailsStatGroup>
          {rows.map(({ label, value }, index) => (
            <DetailsStatRow key={index} label={label} value={value} />
          ))}
        </DetailsStatGroup>
      </ScrollView>
      <View style={{ padding: 16, paddingBottom: 0 }}>
        <Button fullWidth loading={isSharing} onPress={() => void share()}>
          {t('activity.details.receiptDoc.sharePdf')}
        </Button>
      </View>
    </BottomModal>
  )
}
