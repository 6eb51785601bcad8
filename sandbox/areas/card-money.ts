import { laterOn, Refusal, type Area, type Json } from '../area'
import { keyNamed } from '../keys'
import { setting } from '../offers'
import type { Person, World } from '../world'
import { readAddress } from './movements'

type Collateral = {
  depositAddress?: string
  proxyAddress?: string
  applicationStatus?: string
  recommendedToken?: string
  fundableTokens?: string[]
  unfundableTokens?: string[]
}

declare module '../world' {
  interface Person {
    /** In US cents, as counted so far. */
    cardBalance: { spendingPower: number; creditLimit: number }
    /** Its money is what the chain holds at its address. */
    collateral: Collateral
  }
}

function collateralOf({ collateral }: Person, world: World) {
  const holdings = collateral.depositAddress ? world.chain.holdings(collateral.depositAddress) : {}
  return { ...collateral, tokens: Object.entries(holdings).map(([symbol, balance]) => ({ symbol, balance })) }
}

function setCollateral(person: Person, { tokens, ...fields }: Json, world: World): void {
  if (fields.depositAddress) readAddress(fields.depositAddress)
  Object.assign(person.collateral, fields)
  const { depositAddress } = person.collateral
  for (const { symbol, balance } of tokens ?? []) {
    if (!depositAddress) throw new Refusal(422, 'Collateral needs a depositAddress for its tokens.')
    world.chain.setBalance(depositAddress, symbol, String(balance))
  }
}

const notYet = laterOn('Money cannot be taken off the card yet.')

/** The money behind the cards: what is pledged on the chain, and how much of it can be spent. */
export const cardMoney: Area = {
  seed(person, name, world) {
    Object.assign(person, { cardBalance: { spendingPower: 0, creditLimit: 0 }, collateral: {} })
    if (name !== 'ada') return
    const depositAddress = keyNamed('deposit/ada').address
    person.collateral = { depositAddress, proxyAddress: keyNamed('proxy/ada').address, unfundableTokens: ['SOL'] }
    world.chain.setBalance(depositAddress, 'USDC', '120.50')
    person.cardBalance = { creditLimit: 12_050, spendingPower: 10_000 }
  },
  calls: {
    'GET /cards/balance': ({ person }) => person.cardBalance,
    'GET /cards/collateral': ({ person, world }) => collateralOf(person, world),
    'POST /cards/collateral/withdraw/prepare': notYet,
    'POST /cards/collateral/withdraw/submit': notYet,
  },
  facets: {
    collateral: { read: collateralOf, write: setCollateral },
  },
  personal: ({ name, cards, collateral }) => {
    if (!cards.length) return []
    const at = (depositAddress: string | null) => ({ collateral: { depositAddress } })
    return [setting('Card money', `PATCH /people/${name}`, { collateral }, { 'being set up': at(null), 'ready for money': at(keyNamed(`deposit/${name}`).address) })]
  },
}
