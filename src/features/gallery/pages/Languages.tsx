/*
 * Puts each English text beside its Greek counterpart, under a header that exercises the
 * translator in the chosen language. The two columns come from tables built at module level and
 * don't change with the language setting; the header reads the language from the profile store and
 * does. The page suspends until the Greek texts have loaded, so it needs a Suspense boundary above
 * it.
 */
import { use } from 'react'
import { FlatList, View } from 'react-native'
import { useProfileStore } from '@/features/profile'
import { i18n, TranslatedRichText, useTranslation, type TextKey } from '@/i18n'
import * as english from '@/i18n/en'
import { textsByKey, type TextTable } from '@/i18n/texts-by-key'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { Sample, SideBySide } from '../Samples'

const inEnglish = textsByKey(english)
/**
 * Loads Greek without switching to it. The promise is created once, here, because `use` must see
 * the same one on each render; a new promise per render would suspend again and again. The Map
 * gives lookup by key for the rows.
 */
const inGreek = i18n.loadLanguages('el').then(() => new Map(textsByKey(i18n.getResourceBundle('el', 'translation') as TextTable)))

/**
 * Texts that depend on a count. Each is shown for 1 and for 3, enough to tell singular from plural
 * in both languages.
 */
const counted = [
  'kyc.pending.statusChecked',
  'cards.errors.cardLimitReached',
  'cards.errors.issueRateLimited',
  'profile.kyc.dueDiligence.daysLeft',
  'profile.backupAccess.passkeyCount',
] as const
/**
 * A closing tag marks a text with highlighted words, so new ones are picked up by themselves. The
 * English texts decide; a tag found only in the Greek text doesn't count.
 */
const tagged = inEnglish.filter(([, text]) => text.includes('</')).map(([key]) => key as TextKey)
/**
 * Order matters: the pieces are joined as they stand, with no space added between them, so any
 * spacing must be in the texts.
 */
const signInLine = ['signIn.legal.prefix', 'signIn.legal.terms', 'signIn.legal.and', 'signIn.legal.privacy'] as const

export default function Languages() {
  // A key absent from the Greek table gives undefined, which leaves the right-hand column empty
  // and so makes the gap visible.
  const translated = use(inGreek)
  return (
    <FlatList
      data={inEnglish}
      ListHeaderComponent={InTheChosenLanguage}
      contentContainerStyle={{ padding: 16, gap: 16 }}
      renderItem={({ item: [key, text] }) => (
        <Sample title={key}>
          <View style={{ flexDirection: 'row', gap: 16 }}>
            {[text, translated.get(key)].map((text, index) => (
              <Text key={index} {...typographyStyles.footnoteRegular} color="$textPrimary" flex={1}>
                {text}
              </Text>
            ))}
          </View>
        </Sample>
      )}
    />
  )
}

/**
 * Passed to the list as a component and not as an element, so it has its own hooks and redraws on
 * a language change. The name value used below contains a tag and a placeholder, to show whether
 * inserted values are read as markup or filled in a second time.
 */
function InTheChosenLanguage() {
  const { t } = useTranslation()
  // The choice goes into the profile store and not into page state, so it reaches whatever else
  // reads that store.
  const { languageCode, setLanguageCode } = useProfileStore()
  const style = { ...typographyStyles.subheadlineRegular, color: '$textSecondary' } as const
  return (
    <View style={{ gap: 24 }}>
      <SideBySide>
        {(['en', 'el'] as const).map((code) => (
          <Button key={code} size="xs" variant={code === languageCode ? 'primary' : 'secondary'} onPress={() => setLanguageCode(code)}>
            {code}
          </Button>
        ))}
      </SideBySide>
      <Sample title="Pieces of one sentence">
        <Text {...style}>{signInLine.map((key) => t(key))}</Text>
      </Sample>
      <Sample title="One and several">
        {counted.flatMap((key) =>
          [1, 3].map((count) => (
            <Text key={key + count} {...style}>
              {t(key, { count })}
            </Text>
          )),
        )}
      </Sample>
      <Sample title="Highlighted words, and a name that looks like a tag and a placeholder">
        {tagged.map((key) => (
          <Text key={key} {...style}>
            <TranslatedRichText
              i18nKey={key}
              values={{ name: '<primary>{{name}}</primary> & Co' }}
              components={{ primary: <Text {...style} color="$textPrimary" />, accent: <Text {...style} color="$accentBlue" /> }}
            />
          </Text>
        ))}
      </Sample>
    </View>
  )
}
