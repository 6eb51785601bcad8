import { Refusal, type Area, type Call, type Json } from '../area'
import { keyNamed } from '../keys'
import type { Person, World } from '../world'
import { ownerOf, readAddress, type Movement } from './movements'

type Wallet = { id: string; label: string; solanaAddress: string; network: 'solana' }

type Bank = {
  id: string
  label: string
  last4: string
  country: string
  schema: string
  currency?: string
  hasBic: boolean
  beneficiaryName?: string
  /** Where a payout goes. */
  account: { iban?: string; accountNumber?: string; routingNumber?: string; sortCode?: string; bic?: string; state?: string }
}

export type Contacts = {
  /** `user` is the friend's id. */
  friends: { id: string; user: string }[]
  wallets: Wallet[]
  banks: Bank[]
  /** Dealt with before the history begins: ids of users, addresses. */
  longAgo: string[]
}

declare module '../world' {
  interface Person {
    contacts: Contacts
  }
}

const IBAN_CURRENCY: Record<string, string> = { GB: 'GBP', CH: 'CHF' }
const SEPA = 'AT BE BG CH CY CZ DE DK EE ES FI FR GB GR HR HU IE IT LT LU LV MT NL NO PL PT RO SE SI SK'.split(' ')

function isIban(iban: string): boolean {
  if (!/^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(iban)) return false
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) => String(letter.charCodeAt(0) - 55))
  return BigInt(digits) % 97n === 1n
}

function readBic(bic: Json): string {
  if (!/^[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?$/.test(bic)) throw new Refusal(422, 'That BIC is not valid.')
  return bic
}

const readLabel = (label: Json): string => {
  if (typeof label !== 'string' || !label.trim() || label.length > 100) throw new Refusal(422, 'Give this contact a name.')
  return label
}

/** What is known of an account by the way it is written. */
function accountOf({ destinationIban, accountNumber, routingNumber, sortCode, bic, state }: Json): Pick<Bank, 'country' | 'schema' | 'currency' | 'account'> {
  if (destinationIban !== undefined) {
    if (!isIban(destinationIban)) throw new Refusal(422, 'That IBAN is not valid.')
    const country = destinationIban.slice(0, 2)
    const place = SEPA.includes(country) ? { schema: 'bank_sepa', currency: IBAN_CURRENCY[country] ?? 'EUR' } : { schema: 'bank_swift' }
    return { country, ...place, account: { iban: destinationIban, bic, state } }
  }
  if (!/^[A-Z0-9]{4,34}$/i.test(accountNumber ?? '')) throw new Refusal(422, 'That account number is not valid.')
  if (routingNumber !== undefined) {
    if (!/^\d{9}$/.test(routingNumber)) throw new Refusal(422, 'That routing number is not valid.')
    return { country: 'US', schema: 'bank_us', currency: 'USD', account: { accountNumber, routingNumber, bic, state } }
  }
  if (sortCode !== undefined) {
    if (!/^\d{6}$/.test(sortCode)) throw new Refusal(422, 'That sort code is not valid.')
    return { country: 'GB', schema: 'bank_uk', currency: 'GBP', account: { accountNumber, sortCode, bic, state } }
  }
  return { country: readBic(bic).slice(4, 6), schema: 'bank_swift', account: { accountNumber, bic, state } }
}

const holderOf = ({ beneficiaryFirstName, beneficiaryLastName, beneficiaryCompanyName }: Json): string | undefined =>
  beneficiaryCompanyName ?? (beneficiaryFirstName && `${beneficiaryFirstName} ${beneficiaryLastName}`)

const numberOf = ({ account }: Bank): string => account.iban ?? account.accountNumber!

const alreadySaved = () => new Refusal(409, 'This contact is already saved.')

function saveBank(world: World, { contacts: { banks } }: Person, body: Json): Bank {
  if (body.bic !== undefined) readBic(body.bic)
  const account = accountOf(body)
  const bank: Bank = { id: world.nextId('bank'), label: readLabel(body.label), last4: '', ...account, hasBic: body.bic !== undefined, beneficiaryName: holderOf(body) }
  bank.last4 = numberOf(bank).slice(-4)
  if (banks.some((one) => numberOf(one) === numberOf(bank))) throw alreadySaved()
  banks.push(bank)
  return bank
}

function updateBank({ person, params, body }: Call) {
  const bank = found(person.contacts.banks, params.id)
  const { label, bic, currency, state } = body ?? {}
  if (bic !== undefined) readBic(bic)
  if (label !== undefined) bank.label = readLabel(label)
  if (currency !== undefined) bank.currency = currency
  if (state !== undefined) bank.account.state = state
  if (bic !== undefined) Object.assign(bank, { hasBic: true, account: { ...bank.account, bic } })
  bank.beneficiaryName = holderOf(body ?? {}) ?? bank.beneficiaryName
  return shownBank(bank)
}

const shownBank = ({ account: _, ...bank }: Bank) => bank

function found<T extends { id: string }>(list: T[], id: string | undefined): T {
  const contact = list.find((one) => one.id === id)
  if (!contact) throw new Refusal(404, 'This contact no longer exists.')
  return contact
}

function remove<T extends { id: string }>(list: T[], id: string | undefined) {
  list.splice(list.indexOf(found(list, id)), 1)
  return {}
}

function faceOf(world: World, id: string) {
  const { me, wallet } = world.person(id)
  const { username, firstName, lastName, avatarUrl } = me
  return { userId: id, username, firstName, lastName, avatarUrl, solanaAddress: wallet?.address }
}

const shownFriend = (world: World, { id, user }: Contacts['friends'][number]) => ({ id, ...faceOf(world, user) })

function addFriend({ world, person, body }: Call) {
  const { userId, username } = body ?? {}
  const user = world.people.find(({ id, me }) => (userId ? id === userId : username && me.username === String(username).toLowerCase()))
  if (!user) throw new Refusal(404, 'We could not find that user.')
  if (user === person) throw new Refusal(422, 'You are always on your own side.')
  const { friends } = person.contacts
  if (friends.some((friend) => friend.user === user.id)) throw alreadySaved()
  const friend = { id: world.nextId('friend'), user: user.id }
  friends.push(friend)
  return shownFriend(world, friend)
}

function saveWallet({ world, person, body }: Call): Wallet {
  const solanaAddress = readAddress(body?.solanaAddress)
  const { wallets } = person.contacts
  if (wallets.some((wallet) => wallet.solanaAddress === solanaAddress)) throw alreadySaved()
  const wallet: Wallet = { id: world.nextId('wallet-contact'), label: readLabel(body.label), solanaAddress, network: 'solana' }
  wallets.push(wallet)
  return wallet
}

const TRANSFERS = ['p2p_send', 'p2p_receive', 'withdrawal']
const MOST_RECENT = 10

/** The other sides of the person's transfers, newest first, each of them once. */
function recentOf(world: World, person: Person) {
  const { friends, wallets, banks, longAgo } = person.contacts
  const own = [person.collateral.depositAddress, person.collateral.proxyAddress, person.wallet?.address]
  const moved = world.common.movements.filter((movement) => movement.person === person.id).reverse()
  const others = moved.filter(({ type }) => TRANSFERS.includes(type)).map(({ counterparty, counterpartyAddress = '' }) => counterparty ?? ownerOf(world, counterpartyAddress)?.id ?? counterpartyAddress)
  const known = [...new Set([...others, ...longAgo])].filter((other) => other && !own.includes(other) && other !== person.id)
  const isUser = (other: string) => world.people.some(({ id }) => id === other)
  const paid = [...new Set(moved.flatMap((movement) => banks.filter((bank) => isPaidTo(movement, bank))))]
  return {
    friends: known.filter(isUser).slice(0, MOST_RECENT).map((id) => {
      const { solanaAddress: _, ...face } = faceOf(world, id)
      return { ...face, contactId: friends.find(({ user }) => user === id)?.id }
    }),
    wallets: known.filter((other) => !isUser(other)).slice(0, MOST_RECENT).map((solanaAddress) => {
      const saved = wallets.find((wallet) => wallet.solanaAddress === solanaAddress)
      return { solanaAddress, label: saved?.label, contactId: saved?.id }
    }),
    banks: paid.map(shownBank).map(({ id: contactId, ...bank }) => ({ ...bank, contactId })),
  }
}

function isPaidTo({ type, receipt }: Movement, bank: Bank): boolean {
  const to = receipt?.recipient as { iban?: string; accountNumber?: string } | undefined
  return type === 'off_ramp' && (to?.iban ?? to?.accountNumber) === numberOf(bank)
}

/** Whether a movement went to, or came from, a saved contact. */
export function isWithContact({ contacts }: Person, contactId: string): (movement: Movement) => boolean {
  const friend = contacts.friends.find(({ id }) => id === contactId)
  const wallet = contacts.wallets.find(({ id }) => id === contactId)
  const bank = contacts.banks.find(({ id }) => id === contactId)
  return (movement) =>
    Boolean(
      (friend && movement.counterparty === friend.user) || (wallet && movement.counterpartyAddress === wallet.solanaAddress) || (bank && isPaidTo(movement, bank)),
    )
}

function seedAda(person: Person, world: World): void {
  const id = (name: string) => world.person(name).id
  const { friends, wallets, longAgo } = person.contacts
  for (const name of ['bob', 'otto']) friends.push({ id: world.nextId('friend'), user: id(name) })
  const cold = keyNamed('a cold wallet').address
  wallets.push({ id: world.nextId('wallet-contact'), label: 'Cold wallet', solanaAddress: cold, network: 'solana' })
  longAgo.push(id('nikos'), cold)
  const names = { beneficiaryFirstName: 'Jonas', beneficiaryLastName: 'Keller' }
  saveBank(world, person, { label: 'Jonas', destinationIban: 'DE89370400440532013000', bic: 'COBADEFFXXX', ...names })
  saveBank(world, person, { label: 'Rent', accountNumber: '000987654321', routingNumber: '021000021', state: 'US-CA', beneficiaryCompanyName: 'Hillside Homes' })
  saveBank(world, person, { label: 'Emma', accountNumber: '55779911', sortCode: '601613' })
  saveBank(world, person, { label: 'Workshop', destinationIban: 'TR330006100519786457841326' })
}

export const contacts: Area = {
  seed(person, name, world) {
    person.contacts = { friends: [], wallets: [], banks: [], longAgo: [] }
    if (name === 'ada') seedAda(person, world)
  },
  forget({ contacts }, gone) {
    contacts.friends = contacts.friends.filter(({ user }) => user !== gone.id)
    contacts.longAgo = contacts.longAgo.filter((other) => other !== gone.id)
  },
  calls: {
    'GET /contacts': ({ world, person }) => ({
      friends: person.contacts.friends.map((friend) => shownFriend(world, friend)),
      wallets: person.contacts.wallets,
      banks: person.contacts.banks.map(shownBank),
      recent: recentOf(world, person),
    }),
    'POST /contacts/friends': addFriend,
    'DELETE /contacts/friends/:id': ({ person, params }) => remove(person.contacts.friends, params.id),
    'POST /contacts/wallets': saveWallet,
    'PATCH /contacts/wallets/:id': ({ person, params, body }) => Object.assign(found(person.contacts.wallets, params.id), { label: readLabel(body?.label) }),
    'DELETE /contacts/wallets/:id': ({ person, params }) => remove(person.contacts.wallets, params.id),
    'POST /contacts/banks': ({ world, person, body }) => shownBank(saveBank(world, person, body ?? {})),
    'PATCH /contacts/banks/:id': updateBank,
    'DELETE /contacts/banks/:id': ({ person, params }) => remove(person.contacts.banks, params.id),
  },
}
