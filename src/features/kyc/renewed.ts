import { readAgain } from '@/api/query-client'
import { endsWithin } from '@/platform/ends-within'
import { KYC_READ_TAKES_MS } from './rhythm'

/** Reads anew what a step has changed. What was saved or decided stands, so a read that hangs holds nobody up. */
export const renewed = (...queryKeys: (readonly string[])[]): Promise<boolean> => endsWithin(KYC_READ_TAKES_MS, readAgain(...queryKeys))
