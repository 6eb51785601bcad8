/*
 * Saves the countries to the account, puts them in the store and opens a session with the provider
 * if the country is supported. The single tax residence given also serves as the country.
 */
import { updateMe } from '@/api'
import { keepAnswer } from '@/api/keep-answer'
import { lateWrite } from '@/api/query-client'
import { ensureDueKycSession, type DueKycSession } from '../check'
import { useDueKycStore } from '../due-store'
import { isKycCountrySupported } from '../supported-country'

type Countries = { nationality: string; taxResidence: string }

/** First the account, then the answers, then the provider. Wherever it stops, doing it all again sets everything right. */
export async function openInCountry({ nationality, taxResidence: country }: Countries): Promise<DueKycSession> {
  const write = lateWrite()
  keepAnswer(await updateMe({ country, nationality, taxResidenceCountry: country }), write)

  const { country: before, set } = useDueKycStore.getState()
  // A first choice is no move. From US to DE the agreements, the requirements and the address
  // marks are dropped, since they belonged to US; US again keeps them.
  const hasMoved = before !== null && before !== country
  set({ country, nationality, taxResidenceCountry: country, ...(hasMoved && { tos: null, requirements: [], hasTypedAddress: false, hasBill: false }) })
  return isKycCountrySupported(country) ? ensureDueKycSession() : { done: false }
}
