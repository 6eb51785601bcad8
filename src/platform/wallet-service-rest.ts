import { settings } from './settings'

/** Asks the service to pay a transaction's network fee. A refusal is thrown as the response itself. */
export async function sponsorTransaction(environmentId: string, transaction: string, token: string): Promise<{ transaction: string }> {
  const response = await fetch(`${settings.authUrl}/sdk/${encodeURIComponent(environmentId)}/solana/sponsorTransaction`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify({ transaction }),
  })
  if (!response.ok) throw response
  return (await response.json()) as { transaction: string }
}
