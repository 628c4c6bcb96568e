/**
 * The row of a list that the user has gone to: on the way back it alone is read again.
 * @param refresh tells whether that has worked; if not, the next way back tries again, unless it comes from another row
 */
export function useOpenedRow<Row>(refresh: (row: Row) => Promise<boolean>) {
  let opened: Row | undefined

  return {
    /** without a row the former one is forgotten */
    remember: (row?: Row) => void (opened = row),
    /** Tells whether there was one to be read again. */
    async readAgain() {
      const last = opened
      if (last === undefined) return false
      opened = undefined
      if (!(await refresh(last))) opened ??= last
      return true
    },
  }
}
