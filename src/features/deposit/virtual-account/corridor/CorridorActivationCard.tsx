/*
 * Draws the card that presents a kind of account for activation, with a flag or a globe above a
 * title and a short text, both looked up by schema.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { WorldGlobeIcon } from '@/icons'
import { CountryFlag, Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { AccountCard } from '../AccountCard'
import { schemaBlurbKey, schemaLabel } from './corridors'

/** What an account of this kind receives. Money from abroad comes under no country's flag. */
export function CorridorActivationCard({ schema, countryCode }: { schema: string; countryCode?: string | null }) {
  const { t } = useTranslation()
  // SWIFT gets the globe even if a country code is passed, and a missing code leads there too. A
  // schema without an entry in the tables still has a title, spelled out from its code, and a
  // default text.
  return (
    <AccountCard inset={16} gap={16}>
      {schema === 'bank_swift' || !countryCode ? (
        <Disc size={48} color={colors.accent.blue}>
          <WorldGlobeIcon size={24} color={colors.text.primary} />
        </Disc>
      ) : (
        <CountryFlag isoCode={countryCode} size={48} />
      )}
      <View style={{ gap: 4 }}>
        <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
          {t('virtualAccount.schema.activate', { schema: schemaLabel(schema) })}
        </Text>
        <Text {...typographyStyles.footnoteMedium} color="$textSecondary">
          {t(schemaBlurbKey(schema))}
        </Text>
      </View>
    </AccountCard>
  )
}
