import { firstText, isNode, walk } from '../requirement-tree'

export type KycAgreementItem = {
  documentSetId: string
  label: string
  /** Where the document can be read. */
  link?: string
}

/** What has to be accepted, each thing once. The provider's last words about it count. */
export function findAgreements(requirements: readonly unknown[] | null | undefined): KycAgreementItem[] {
  const found = new Map<string, KycAgreementItem>()
  for (const { agreements } of walk(requirements)) {
    for (const agreement of Array.isArray(agreements) ? agreements.filter(isNode) : []) {
      const { documentSetId, consentText, title, label, link, url, documentLink } = agreement
      if (typeof documentSetId !== 'string' || !documentSetId) continue
      found.set(documentSetId, { documentSetId, label: firstText(consentText, title, label) ?? documentSetId, link: firstText(link, url, documentLink) })
    }
  }
  return [...found.values()]
}
