/*
 * Tells somebody that they are below the minimum age. The badge reads its number from
 * MIN_AGE_YEARS, so it follows that constant, and both the button and a change of the open state
 * call onClose; the parent owns open.
 */
import { useTranslation } from '@/i18n'
import { AlertModal, SheetIconBadge, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { MIN_AGE_YEARS } from '../birth-date'

export function TooYoungAlert({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslation()
  return (
    <AlertModal
      open={open}
      onOpenChange={onClose}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.red} inset>
          <Text {...typographyStyles.title1Emphasized} color="$textPrimary">
            {`${MIN_AGE_YEARS}+`}
          </Text>
        </SheetIconBadge>
      }
      heading={t('dateOfBirth.tooYoungTitle')}
      body={t('dateOfBirth.tooYoungBody')}
      primary={{ label: t('dateOfBirth.okay'), onPress: onClose }}
    />
  )
}
