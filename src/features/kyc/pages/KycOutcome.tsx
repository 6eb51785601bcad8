/*
 * Lays out the end of a check inside KycFlowLayout: a hero with icon, title and body, the children
 * below it, and up to two buttons in the footer. The look picks both tint and icon, and each
 * button appears only if its Way is given, with `other` above `main`.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { CheckIcon, CloseIcon } from '@/icons'
import { Button } from '@/ui'
import { colors } from '@/ui/tokens'
import { KYC_HERO_GLYPH_SIZE, KycFlowLayout, KycHero } from '../frame'

type Way = { label: string; onPress: () => void }

type KycOutcomeProps = {
  /**
   * A warning shares the cross with an error and differs only in tint; success passes no tint.
   */
  look: 'success' | 'warning' | 'error'
  title: string
  body?: string
  /** What is to be done now. */
  main?: Way
  other?: Way
  children?: ReactNode
}

/** How a check has ended. */
export const KycOutcome = ({ look, title, body, main, other, children }: KycOutcomeProps) => (
  <KycFlowLayout
    tint={look === 'success' ? undefined : look}
    footer={
      <View style={{ gap: 16 }}>
        {other && (
          <Button fullWidth variant="secondary" onPress={other.onPress}>
            {other.label}
          </Button>
        )}
        {main && (
          <Button fullWidth onPress={main.onPress}>
            {main.label}
          </Button>
        )}
      </View>
    }
  >
    <View style={{ flexGrow: 1, justifyContent: 'center', gap: 16 }}>
      <KycHero
        icon={look === 'success' ? <CheckIcon size={KYC_HERO_GLYPH_SIZE} color={colors.accent.green} /> : <CloseIcon size={KYC_HERO_GLYPH_SIZE} />}
        title={title}
        subtitle={body}
      />
      {children}
    </View>
  </KycFlowLayout>
)
