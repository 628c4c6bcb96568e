import { type MaybeRefOrGetter, toValue } from 'vue'
import type { FileRecord } from '@/api/files'
import { Refusal } from '@/api/refusal'
import { valuesIn } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { choiceOf } from '@/components/forms/template/choiceOf'
import type { Field } from '@/components/forms/template/fieldTypes'
import { useTurn } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { isSame, withOwnChanges } from '@/utils/changes'
import { replaceBy } from '@/utils/lay'

export interface NewestOptions<Form> {
  /** the page's own record, which its forms edit */
  record: Form
  /** gives what the form begins with, as the record is stored now */
  read: () => Promise<Form>
  /** rows of the form, which also tell which values hold only together */
  rows?: MaybeRefOrGetter<Pick<Field<Form>, 'type'>[]>
  /** what of the record the form edits, if not just rows and files: of other changes nobody is told */
  edited?: (form: Form) => object
  /** lists whose records keep a number, with its name; any other list of records is one value */
  numbered?: Record<string, string>
  /** whose change it is that the user is told of, such as "采购" */
  name: string
  /** puts a record in the place of what the page's own holds */
  put?: (form: Form) => unknown
  /** corrects what follows from several values, such as a total, once they come from two people */
  settle?: (form: Form, own: Form, latest: Form, base: Form) => unknown
}

interface Filed {
  kvrsFileDtoList?: FileRecord[]
}

/**
 * A stored record that a form changes and sends back whole. Others change it too: what they have stored since is shown
 * before anything is sent over it, and what the user has left alone goes out as it is stored now.
 */
export function useNewest<Form extends object>({
  record,
  read,
  rows = [],
  edited = (form) => ({ ...valuesIn(toValue(rows) as Field<Form>[], form), files: (form as Filed).kvrsFileDtoList }),
  numbered,
  name,
  put = (form) => replaceBy(record, form),
  settle,
}: NewestOptions<Form>) {
  /** as it was stored when the user began, or was told of a change */
  let base: Form
  const turn = useTurn()

  const copyOf = (form: Form) => JSON.parse(JSON.stringify(form)) as Form
  const tell = () => void toast(`${name}已有变化，请在最新内容上修改`)
  const joined = (base: Form, own: Form, latest: Form) =>
    withOwnChanges(base, own, latest, { choices: (toValue(rows) as Field<Form>[]).flatMap(choiceOf), numbered })

  /** Whether others have changed what the form edits, unless the user has just done the same. */
  function isOld(base: Form, own: Form, latest: Form) {
    const [before, mine, stored] = [base, own, latest].map((form) => edited(form) as Record<string, unknown>)
    return Object.keys({ ...before, ...stored }).some(
      (field) => !isSame(before![field], stored![field]) && !isSame(mine![field], stored![field]),
    )
  }

  /** Fills the form with what is stored, which the page may have read already. */
  async function begin(stored?: Form) {
    base = stored ?? (await read())
    put(copyOf(base))
  }

  /**
   * Reads the record again before it is sent, for `renew` of a submission. Fails once it has shown the user what others
   * have changed.
   */
  async function renew() {
    const latest = await withLoading('加载中', read())
    if (!(await turn())) throw new Refusal()
    const before = base
    base = latest
    if (isSame(before, latest)) return
    const own = copyOf(record)
    const next = copyOf(joined(before, own, latest))
    settle?.(next, own, latest, before)
    put(next)
    if (!isOld(before, own, latest)) return
    tell()
    throw new Refusal()
  }

  return {
    begin,
    renew,
    /** what the user began with, which a draft keeps to be compared when it is opened again */
    base: () => base,
    /** The draft over what is stored now. One that is older than that gives way to it, and the user is told. */
    reopened(draft: Form, draftBase?: Form) {
      if (!draftBase) return draft
      if (!isOld(draftBase, draft, base)) return joined(draftBase, draft, base)
      put(copyOf(base))
      tell()
      return undefined
    },
    /** Takes what the page has stored by itself into form and comparison. */
    take(values: Partial<Form>) {
      Object.assign(record, values)
      Object.assign(base, values)
    },
  }
}
