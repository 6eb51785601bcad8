/*
 * Works out whom a person has lately dealt with, from the shared movements and the person's own
 * contacts. The other sides of transfers are split into users and bare wallet addresses, while
 * bank accounts are matched separately.
 */
import type { Person, World } from '../world'
import { isPaidTo, shownBank } from './bank-contacts'
import { ownerOf } from './movements'

const TRANSFERS = ['p2p_send', 'p2p_receive', 'withdrawal']
/**
 * Applies to friends and to wallets separately; banks are not cut.
 */
const MOST = 10

/** How a user looks to others. */
export function faceOf(world: World, id: string) {
  const { username, firstName, lastName, avatarUrl } = world.person(id).me
  return { userId: id, username, firstName, lastName, avatarUrl }
}

/** The other sides of the person's transfers, newest first, each of them once. */
export function recentOf(world: World, person: Person) {
  const { friends, wallets, banks, longAgo } = person.contacts
  const own = [person.collateral.depositAddress, person.collateral.proxyAddress, person.wallet?.address, person.id]
  // filter has made a new array, so reversing it leaves the shared list in its order.
  const moved = world.common.movements.filter((movement) => movement.person === person.id).reverse()
  // Prefers the recorded user, then the owner of the address, then the address itself. This way a
  // user paid by address is listed as a user.
  const others = moved.flatMap(({ type, counterparty, counterpartyAddress: address = '' }) =>
    TRANSFERS.includes(type) ? (counterparty ?? ownerOf(world, address)?.id ?? address) : [],
  )
  // A Set keeps the first place of a duplicate: b, a, b followed by the older a, c gives b, a, c.
  // Empty addresses and the person's own accounts drop out here, before the lists are cut to ten.
  const known = [...new Set([...others, ...longAgo])].filter((other) => other && !own.includes(other))
  const isUser = (other: string) => world.people.some(({ id }) => id === other)
  // Collects the saved bank objects themselves, so an account paid several times appears once, at
  // its newest payment.
  const paid = new Set(moved.flatMap((movement) => banks.filter((bank) => isPaidTo(movement, bank))))
  return {
    friends: known
      .filter(isUser)
      .slice(0, MOST)
      .map((id) => ({ ...faceOf(world, id), contactId: friends.find(({ user }) => user === id)?.id })),
    wallets: known
      .filter((other) => !isUser(other))
      .slice(0, MOST)
      .map((solanaAddress) => {
        const saved = wallets.find((wallet) => wallet.solanaAddress === solanaAddress)
        return { solanaAddress, label: saved?.label, contactId: saved?.id }
      }),
    banks: paid.size ? [...paid].map(shownBank).map(({ id: contactId, ...bank }) => ({ ...bank, contactId })) : undefined,
  }
}
