import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { SWAP_QUOTE_REFRESH_MS } from '@/api'
import { useTranslation } from '@/i18n'
import { ClockIcon } from '@/icons'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** A price that is late keeps the last second. */
export function secondsToNextPrice(updatedAt: number, now: number): number {
  if (!updatedAt) return SWAP_QUOTE_REFRESH_MS / 1000
  return Math.max(1, Math.ceil((updatedAt + SWAP_QUOTE_REFRESH_MS - now) / 1000))
}

/** Keeps its clock to itself: each second draws this line alone. */
export function PriceCountdown({ updatedAt }: { updatedAt: number }) {
  const { t } = useTranslation()
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), 1000)
    return () => clearInterval(clock)
  }, [])
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
      <ClockIcon size={16} />
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
        {t('swap.priceUpdatesIn')}
        <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">
          {t('swap.priceUpdatesSeconds', { seconds: secondsToNextPrice(updatedAt, Math.max(now, updatedAt)) })}
        </Text>
      </Text>
    </View>
  )
}
