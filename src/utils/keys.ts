/** The keys under which a record holds such a value. */
export type KeyOf<R, V = unknown> = {
  [K in keyof R & string]-?: Exclude<R[K], null | undefined> extends V ? K : never
}[keyof R & string]

/** A record of which nothing is known: any text may be one of its keys. */
export type AnyRecord = Record<string, never>
