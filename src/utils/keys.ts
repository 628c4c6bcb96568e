/**
 * The keys under which a record holds such a value. Written without `infer`, what is made of these keys would only fit the
 * very same record, not every one that has them.
 */
export type KeyOf<R, V = unknown> = {
  [K in keyof R & string]-?: Exclude<R[K], null | undefined> extends V ? K : never
} extends infer Keys
  ? Keys[keyof Keys] & string
  : never

/** A record of which nothing is known: any text may be one of its keys. */
export type AnyRecord = Record<string, never>
