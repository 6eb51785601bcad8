/*
 * Points the field to the element with this id, which has to be on the page.
 */
import type * as phone from './described-by'

export const describedBy: typeof phone.describedBy = (id) => ({ 'aria-describedby': id })
