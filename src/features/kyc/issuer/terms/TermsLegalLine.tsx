/*
 * Renders the legal line under the terms page, with links that depend on where the person pays
 * taxes. The residence answered in this check goes to resolveCardTermsUrl together with the
 * account, and the link that comes back also decides the wording and whether the issuer's privacy
 * link is added.
 */
import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { LEGAL_LINKS } from '@/navigation'
import { Paragraph, TextLink } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { useKycStore } from '../kyc-store'
import { resolveCardTermsUrl } from './card-terms'

/** What people accept besides the text of the page. */
export function TermsLegalLine() {
  const { t } = useTranslation()
  const taxResidence = useKycStore((state) => state.taxResidence)
  const { data: me } = useMe()
  // Until the account has loaded and without an answer in the store, this gives the international
  // terms, and the line changes if the account then says 'US'.
  const cardTerms = resolveCardTermsUrl(taxResidence, me)
  // Compares the link instead of the country, so the order of sources and the clean-up of the code
  // stay in one place.
  const isUs = cardTerms === LEGAL_LINKS.cardTermsUs
  return (
    <Paragraph {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center">
      {t('kyc.terms.legal.prefix')}
      <LegalLink url={cardTerms} label={t('kyc.terms.legal.cardTerms')} />
      {t(isUs ? 'kyc.terms.legal.and' : 'kyc.terms.legal.and2')}
      <LegalLink url={LEGAL_LINKS.esign} label={t('kyc.terms.legal.esign')} />
      {isUs && t('kyc.terms.legal.and2')}
      {isUs && <LegalLink url={LEGAL_LINKS.accountOpeningPrivacy} label={t('kyc.terms.legal.issuerPrivacy')} />}
    </Paragraph>
  )
}

const LegalLink = ({ url, label }: { url: string; label: string }) => (
  <TextLink address={url} look={typographyStyles.footnoteRegular}>
    {/* Each name stays in one piece. */}
    {label.replaceAll(' ', '\u00a0').replaceAll('-', '\u2011')}
  </TextLink>
)
