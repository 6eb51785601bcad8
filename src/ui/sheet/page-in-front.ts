import { createContext } from 'react'

/** False while another page covers the one around. Its sheets wait with it: a window would lie over the page in front. */
export const PageInFront = createContext(true)
