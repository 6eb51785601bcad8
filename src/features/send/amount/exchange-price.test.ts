// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { ApiError, type SwapQuote, type SwapQuoteRequest } from '@/api'
import { translate } from '@/i18n'
import { exchangePrice } from './exchange-price'

const toCard: SwapQuoteRequest = { fromToken: 'EURC', toToken: 'USDC', amount: '10', purpose: 'card_funding', deliverToCard: true }
const offCard: SwapQuoteRequest = { fromToken: 'USDC', toToken: 'EURC', amount: '10.8', purpose: 'exchange' }
const data = (sufficient = true): SwapQuote => ({
  fromAmount: '10',
  toAmount: '10.75',
  toAmountMin: '10.7',
  fees: { totalToken: '0.03' },
  network: { sufficient, requiredSol: '0.002', availableSol: '0.0005' },
})
const asked = (answer: object, rest = {}) =>
  exchangePrice({ request: toCard, answer: { data: undefined, error: null, isPlaceholderData: false, ...answer }, ...rest }, translate)
const refused = { error: new ApiError(422, 'No', { reason: 'insufficient_balance' }) }

test.each([
  ['a price is there', { data: data() }, { ready: true, loading: false, receiverGets: '$10.70' }],
  ['the first price is on its way', {}, { ready: false, loading: true, receiverGets: undefined }],
  ['an old price is shown, not taken', { data: data(), isPlaceholderData: true }, { ready: false, loading: true, receiverGets: '$10.70' }],
  ['a refresh has failed beside a price', { data: data(), error: new Error('lost') }, { ready: true, errorMessage: undefined, receiverGets: '$10.70' }],
  ['the network costs more than there is', { data: data(false) }, { ready: false, loading: false, missingSolAmount: '0.0015' }],
  ['there is no price, and it is known why', refused, { ready: false, loading: false, errorMessage: 'Insufficient balance' }],
])('%s', (_, answer, state) => expect(asked(answer)).toMatchObject(state))

test('what leaves the card may go on with an estimate, as long as its money is on the way', () => {
  const estimated = { request: offCard, allowsUnpriced: true, fallbackRate: '1.08' }
  expect(asked(refused, estimated)).toMatchObject({ ready: true, unpriced: true, errorMessage: undefined, receiverGets: '≈ €10' })
  expect(asked({ error: new Error('swap_failed') }, estimated)).toMatchObject({ ready: false, unpriced: false, receiverGets: undefined })
})

test('the details name each side in its own money', () => {
  expect(asked({ data: data() })).toMatchObject({
    feeSubtitle: 'Your EUR is exchanged to USD before it reaches the card',
    feeRows: [
      { label: 'You send', value: '€10' },
      { label: 'Recipient receives', value: '$10.70' },
      { label: 'Exchange fee', value: '€0.03' },
    ],
  })
  expect(asked({ data: data() }, { request: offCard })).toMatchObject({
    feeSubtitle: 'Your USD is exchanged to EUR after it leaves the card',
    feeRows: [{}, { label: 'You receive', value: '€10.70' }, {}],
  })
})
