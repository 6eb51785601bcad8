import { MIN_AGE_YEARS } from '@/features/onboarding/birth-date'
import { useTranslation } from '@/i18n'
import { AlertModal, SheetIconBadge, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

type TooYoungAlertProps = { texts: 'dateOfBirth' | 'kyc.dob'; open: boolean; onClose: () => void }

export function TooYoungAlert({ texts, open, onClose }: TooYoungAlertProps) {
  const { t } = useTranslation()
  return (
    <AlertModal
      open={open}
      onOpenChange={onClose}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.blue} inset>
          <Text {...typographyStyles.title2Emphasized} color="$textPrimary">
            {`${MIN_AGE_YEARS}+`}
          </Text>
        </SheetIconBadge>
      }
      heading={t(`${texts}.tooYoungTitle`)}
      body={t(`${texts}.tooYoungBody`)}
      primary={{ label: t('dateOfBirth.okay'), onPress: onClose }}
    />
  )
}
