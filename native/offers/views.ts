/*
 * Searches the sources as text for the two calls by which JavaScript names a native view. Names
 * from `codegenNativeComponent` join the handwritten list as current, and those from
 * `requireNativeComponent` are gathered as old. Both are sets, so repeated names collapse.
 */
import { basename } from 'node:path'
import type { System } from '../../scripts/phone-bundles'
import { filesUnder, read } from './sources'

/** React Native describes these by hand. */
const BY_HAND = {
  both: ['RCTView', 'RCTText', 'RCTRawText', 'RCTVirtualText', 'RCTScrollView', 'RCTScrollContentView', 'RCTImageView'],
  ios: ['RCTSinglelineTextInputView', 'RCTMultilineTextInputView'],
  android: ['RCTImage', 'RCTTextInlineImage', 'AndroidTextInput', 'AndroidHorizontalScrollView'],
}

/** Names of the views that React Native and the linked libraries bring; `old` ones are known by their old description only. */
export function viewsOf(system: System, libraries: string[]): { current: string[]; old: string[] } {
  const current = new Set([...BY_HAND.both, ...BY_HAND[system]])
  const old = new Set<string>()
  // For iOS this matches `Map.android.js` or `Map.web.tsx`, but not `Map.ios.js` or `Map.js`.
  const elsewhere = new RegExp(`\\.(${system === 'ios' ? 'android' : 'ios'}|windows|macos|web)\\.`)
  const excluded = new RegExp(`excludedPlatforms:[^\\]]*'${system === 'ios' ? 'iOS' : 'android'}'`)
  for (const library of libraries) {
    for (const file of filesUnder(library, /\.[jt]sx?$/, /^(node_modules|lib|build|dist|example|android|ios|cpp)$|\.d\.ts$/)) {
      const text = read(file)
      // The first library is React Native itself, whose old calls are not collected.
      if (library !== libraries[0] && !elsewhere.test(basename(file))) {
        for (const [, name] of text.matchAll(/requireNativeComponent(?:<[^(]*>)?\(\s*'(\w+)'/g)) old.add(name!)
      }
      // The options reach up to the first closing parenthesis; without a match, `name` is
      // undefined and the file is passed over.
      const [, name, options = ''] = /codegenNativeComponent\s*(?:<[\s\S]*?>)?\(\s*['"](\w+)['"]([\s\S]*?)\)/.exec(text) ?? []
      if (!name || excluded.test(options)) continue
      current.add(name)
      // Such a component can be asked for under either name, so both are entered.
      const paper = /paperComponentName:\s*'(\w+)'/.exec(options)?.[1]
      if (paper) current.add(paper)
    }
  }
  // A view found in both ways counts as current, which keeps the two lists apart.
  return { current: [...current], old: [...old].filter((name) => !current.has(name)) }
}
