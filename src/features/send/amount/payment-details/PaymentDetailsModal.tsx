import { ScrollView, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, DetailsStatGroup, DetailsStatRow, FloatingModal, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** Formatted, as it is shown. */
export type PaymentDetail = { label: string; value: string }

type PaymentDetailsModalProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  subtitle: string
  /** Each with a label of its own. */
  rows: readonly PaymentDetail[]
  /** After "Okay" only. */
  onAction?: () => void
}

/** What a send brings and costs. */
export function PaymentDetailsModal({ open, onOpenChange, subtitle, rows, onAction }: PaymentDetailsModalProps) {
  const { t } = useTranslation()
  const title = t('send.paymentDetails.title')
  const accept = () => {
    onOpenChange(false)
    onAction?.()
  }
  return (
    <FloatingModal name={title} open={open} onOpenChange={onOpenChange}>
      <View style={styles.content}>
        {/* On a short phone the rows scroll, and the button stays in sight. */}
        <ScrollView style={styles.details} contentContainerStyle={{ gap: 16 }} alwaysBounceVertical={false}>
          <View style={{ gap: 8 }}>
            <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
              {title}
            </Text>
            <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
              {subtitle}
            </Text>
          </View>
          <DetailsStatGroup>
            {rows.map((row) => (
              <DetailsStatRow key={row.label} {...row} />
            ))}
          </DetailsStatGroup>
        </ScrollView>
        <Button fullWidth onPress={accept}>
          {t('send.paymentDetails.okay')}
        </Button>
      </View>
    </FloatingModal>
  )
}

const styles = StyleSheet.create({
  content: { width: '100%', flexShrink: 1, gap: 32, paddingTop: 24, paddingHorizontal: 24 },
  details: { width: '100%', flexGrow: 0, flexShrink: 1 },
})
