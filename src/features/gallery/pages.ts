/*
 * Maps the names of the gallery's pages to components whose code is loaded when they are first
 * drawn. Listing the names therefore loads no page, and whoever draws one has to wrap it in a
 * `Suspense`, as `Gallery` does. The order of the entries is the order of the list on the screen.
 * Each path is written out in its own `import()`, because the bundler has to find the files
 * without running the code.
 */
import { lazy } from 'react'

// A new page is one file in pages/ whose default export draws it, and one entry here.
// It stands at /gallery?page= with the entry's name. `Samples` and `Sample` lay states side by side.
export const pages = {
  icons: lazy(() => import('./pages/Icons')),
  texts: lazy(() => import('./pages/Texts')),
  buttons: lazy(() => import('./pages/Buttons')),
  toasts: lazy(() => import('./pages/Toasts')),
  form: lazy(() => import('./pages/Form')),
  sheets: lazy(() => import('./pages/Sheets')),
  alerts: lazy(() => import('./pages/Alerts')),
  drawers: lazy(() => import('./pages/Drawers')),
  screens: lazy(() => import('./pages/Screens')),
  'screen parts': lazy(() => import('./pages/ScreenParts')),
  session: lazy(() => import('./pages/Session')),
  wallet: lazy(() => import('./pages/Wallet')),
  money: lazy(() => import('./pages/Money')),
  fields: lazy(() => import('./pages/Fields')),
  search: lazy(() => import('./pages/Search')),
  tag: lazy(() => import('./pages/Tag')),
  amounts: lazy(() => import('./pages/Amounts')),
  phone: lazy(() => import('./pages/Phone')),
  data: lazy(() => import('./pages/Data')),
  languages: lazy(() => import('./pages/Languages')),
  'phone numbers': lazy(() => import('./pages/PhoneNumbers')),
  keypad: lazy(() => import('./pages/Keypad')),
  pickers: lazy(() => import('./pages/Pickers')),
  carousels: lazy(() => import('./pages/Carousels')),
  'qr code': lazy(() => import('./pages/QrCodes')),
  'web pages': lazy(() => import('./pages/WebPages')),
  completion: lazy(() => import('./pages/Completion')),
  rows: lazy(() => import('./pages/Rows')),
  movements: lazy(() => import('./pages/Movements')),
  recipients: lazy(() => import('./pages/Recipients')),
  waiting: lazy(() => import('./pages/Waiting')),
  'card faces': lazy(() => import('./pages/CardFaces')),
  'recipient details': lazy(() => import('./pages/RecipientDetails')),
  home: lazy(() => import('./pages/Home')),
  rings: lazy(() => import('./pages/Rings')),
  'home cards': lazy(() => import('./pages/HomeCards')),
}

/**
 * Follows the keys above, so after an entry is renamed, a typed use of the old name no longer
 * compiles.
 */
export type PageName = keyof typeof pages
