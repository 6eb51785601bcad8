/*
 * Keeps the friends, wallets and banks a person has saved and answers with them and the recent
 * ones. A friend is stored as a user id only; name and wallet address are looked up on each read,
 * so they follow the friend's own changes. New friends and wallets go through `save` with a test
 * for what counts as the same contact. `isWithContact` turns a contact's id into a filter for
 * movements.
 */
import { Refusal, type Area, type Call } from '../area'
import { keyNamed } from '../keys'
import { found, readLabel, remove, save } from '../saved-contacts'
import type { Person, World } from '../world'
import { isPaidTo, shownBank, type Bank } from './bank-contacts'
import { readAddress, userWith, type Movement } from './movements'
import { faceOf, recentOf } from './recent-contacts'

type Wallet = { id: string; label: string; solanaAddress: string; network: 'solana' }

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

/**
 * The address is undefined as long as the friend has no wallet.
 */
const shownFriend = (world: World, { id, user }: Contacts['friends'][number]) => ({ id, ...faceOf(world, user), solanaAddress: world.person(user).wallet?.address })

function addFriend({ world, person, body }: Call) {
  const { userId, username } = body ?? {}
  // A user id wins over a tag when both are sent. Tags are stored in small letters, so the typed
  // one is lowered first. With neither, nobody matches.
  const user = userWith(world, ({ id, me }) => (userId ? id === userId : username && me.username === String(username).toLowerCase()))
  if (user === person) throw new Refusal(422, 'You are always on your own side.')
  const friend = { id: world.nextId('friend'), user: user.id }
  // Every new entry has an id of its own, so sameness is judged by the user behind it.
  return shownFriend(
    world,
    save(person.contacts.friends, friend, (saved) => saved.user === user.id),
  )
}

function saveWallet({ world, person, body }: Call): Wallet {
  const solanaAddress = readAddress(body?.solanaAddress)
  const wallet: Wallet = { id: world.nextId('wallet-contact'), label: readLabel(body.label), solanaAddress, network: 'solana' }
  // Here the address decides; another label does not make it another wallet.
  return save(person.contacts.wallets, wallet, (saved) => saved.solanaAddress === solanaAddress)
}

/** Whether a movement went to, or came from, a saved contact. */
export function isWithContact({ contacts }: Person, contactId: string): (movement: Movement) => boolean {
  // The contact is looked up once, and the returned function then only compares, so it can run
  // over a long list of movements.
  const friend = contacts.friends.find(({ id }) => id === contactId)
  const wallet = contacts.wallets.find(({ id }) => id === contactId)
  // Banks are searched only when the id is neither a friend's nor a wallet's.
  const bank = friend || wallet ? undefined : found(contacts.banks, contactId)
  // Friends are matched by user id and wallets by address, so paying a friend's address counts for
  // a saved wallet only if that address was saved as one.
  return (movement) =>
    Boolean((friend && movement.counterparty === friend.user) || (wallet && movement.counterpartyAddress === wallet.solanaAddress) || (bank && isPaidTo(movement, bank)))
}

function seedAda(person: Person, world: World): void {
  const id = (name: string) => world.person(name).id
  const { friends, wallets, longAgo } = person.contacts
  for (const name of ['bob', 'otto']) friends.push({ id: world.nextId('friend'), user: id(name) })
  const cold = keyNamed('a cold wallet').address
  wallets.push({ id: world.nextId('wallet-contact'), label: 'Cold wallet', solanaAddress: cold, network: 'solana' })
  // The same address as the saved wallet, next to a user id: the list holds both kinds.
  longAgo.push(id('nikos'), cold)
}

export const contacts: Area = {
  seed(person, name, world) {
    // The lists have to exist before `seedAda`, which pushes into them.
    person.contacts = { friends: [], wallets: [], banks: [], longAgo: [] }
    if (name === 'ada') seedAda(person, world)
  },
  // When a person is removed, no id of theirs may stay, as `shownFriend` would look up somebody
  // who is gone. Saved wallets and banks are left alone.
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
  },
}
