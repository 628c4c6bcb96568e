import { isSame } from '@/utils/changes'
import { isEmpty } from './rules/rules'

type Name<R> = keyof R & string

/** What a record tells at all. */
export const toldBy = <R extends object>(record: R) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => !isEmpty(value))) as Partial<R>

interface Options<R> {
  /** the form before anybody has touched it */
  fresh: () => Partial<R>
  /** groups of values that only hold together: where the user has entered one of them, none comes by itself */
  together?: Name<R>[][]
}

/**
 * Knows which values of a form are the user's own. Others come by themselves, such as those of an entered car: they fill
 * what is empty, what still has its default, and what came by itself before.
 */
export function ownValues<R extends object>(record: () => R, { fresh, together = [] }: Options<R>) {
  /** what has come by itself; the user may have changed it since */
  let brought: Partial<R> = {}
  /** what the user has chosen, even if it is the default */
  const chosen = new Set<string>()

  /** Another record begins, into which these values came by themselves. */
  function startAnew(values: Partial<R> = {}) {
    brought = toldBy(values)
    chosen.clear()
  }

  /** What these fields hold now has come by itself. */
  function adopt(names: readonly Name<R>[]) {
    const values = record()
    for (const name of names) {
      brought[name] = values[name]
      chosen.delete(name)
    }
  }

  /** Answers what changes in the form when these values come by themselves. Nothing stays of those that came before. */
  function admit(values: Partial<R>): Partial<R> {
    const told = toldBy(values)
    const start = fresh()
    const now = record()
    const isOwn = (name: Name<R>) =>
      !isEmpty(now[name]) && (chosen.has(name) || !(isSame(now[name], brought[name]) || isSame(now[name], start[name])))
    const isOther = (name: Name<R>) => isOwn(name) && !isSame(now[name], told[name])
    const kept = together.filter((group) => group.some(isOther)).flat()

    const names = Object.keys({ ...brought, ...told }) as Name<R>[]
    const free = names.filter((name) => !isOwn(name) && !kept.includes(name))
    const nothing = (name: Name<R>) => (Array.isArray(now[name]) ? [] : '')
    const admitted = Object.fromEntries(
      free.map((name) => [name, told[name] ?? start[name] ?? nothing(name)]),
    ) as Partial<R>
    Object.assign(brought, admitted)
    for (const name of free) chosen.delete(name)
    return admitted
  }

  return { startAnew, adopt, admit, chose: (name: Name<R>) => void chosen.add(name) }
}
