import type * as english from './en'

type Keys<Table> = { [Name in keyof Table & string]: Table[Name] extends string ? Name : `${Name}.${Keys<Table[Name]>}` }[keyof Table & string]

type Groups<Table> = { [Name in keyof Table & string]: Table[Name] extends string ? never : Name | `${Name}.${Groups<Table[Name]>}` }[keyof Table & string]

/** A text with plural forms is asked for without their endings, and with a `count`. */
type WithoutForm<Key> = Key extends `${infer Stem}_${'one' | 'other'}` ? Stem : Key

/** Every text there is, by its dotted key. */
export type TextKey = WithoutForm<Keys<typeof english>>

/** What stands before the last dot of a key. */
export type TextGroup = Groups<typeof english>
