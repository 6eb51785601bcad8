// @vitest-environment jsdom
import { renderHook, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import type { Portfolio } from '@/api'

const KEY = 'secure/token-prices'

const portfolioAt = (prices: Record<string, string | undefined>): Portfolio => ({
  balances: Object.entries(prices).map(([token, priceUsd]) => ({
    token,
    amount: '2000000',
    decimals: 6,
    priceUsd,
    marketValueUsd: priceUsd && String(2 * Number(priceUsd)),
  })),
  totalMarketValueUsd: '0',
})

test('without a price a token is worth what it was worth last, also after a restart, and news of one token is none of another', async () => {
  // The first line is none of the app's own, and costs nobody the page.
  const kept = '[null,\nSOL\t150\nGOLD\t75'
  localStorage.setItem(KEY, JSON.stringify({ value: JSON.stringify({ state: { answer: kept }, version: 0 }), options: null }))
  // Here, as in the app's start, the portfolio may come before the device has told the prices.
  const { useLastPrices } = await import('./last-prices')
  const { result, rerender } = renderHook(useLastPrices, { initialProps: portfolioAt({ SOL: undefined, GOLD: '80', '': '5' }) })
  await waitFor(() => expect(result.current?.balances.map(({ marketValueUsd }) => marketValueUsd)).toEqual(['300', '160', '10']))
  expect(result.current?.totalMarketValueUsd).toBe('470')

  rerender(portfolioAt({ SOL: undefined, GOLD: undefined, '': undefined, BTC: undefined }))
  expect(result.current?.balances.map(({ marketValueUsd }) => marketValueUsd)).toEqual(['300', '160', undefined, undefined])
  await waitFor(() => expect(localStorage.getItem(KEY)).toMatch(/SOL.*150.*GOLD.*80/))
})
