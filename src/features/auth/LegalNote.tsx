import { useTranslation } from '@/i18n'
import { LEGAL_LINKS } from '@/navigation/legal-links'
import { Paragraph, TextLink } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** At the end of the page, however high that is. */
export function LegalNote() {
  const { t } = useTranslation()
  return (
    <Paragraph {...typographyStyles.caption1Regular} color="$textTertiary" textAlign="center" marginTop="auto">
      {t('signIn.legal.prefix')}
      <LegalLink address={LEGAL_LINKS.appTerms}>{t('signIn.legal.terms')}</LegalLink>
      {t('signIn.legal.and')}
      <LegalLink address={LEGAL_LINKS.appPrivacy}>{t('signIn.legal.privacy')}</LegalLink>
    </Paragraph>
  )
}

const LegalLink = ({ address, children }: { address: string; children: string }) => (
  <TextLink address={address} look={typographyStyles.caption1Regular}>
    {/* At a break the underline would run on beneath the blank. */}
    {children.replaceAll(' ', '\u00a0')}
  </TextLink>
)
