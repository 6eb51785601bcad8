import type { Area } from './area'
import { account } from './areas/account'
import { chain } from './areas/chain'
import { crashes } from './areas/crashes'
import { mailbox } from './areas/mailbox'
import { outsidePages } from './areas/outside-pages'
import { pictures } from './areas/pictures'
import { service } from './areas/service'
import { signIn } from './areas/sign-in'
import { users } from './areas/users'
import { wallets } from './areas/wallets'

/** In the order in which they are seeded. */
export const AREAS: Area[] = [
  service,
  mailbox,
  signIn,
  account,
  wallets,
  chain,
  users,
  crashes,
  pictures,
  outsidePages,
]
