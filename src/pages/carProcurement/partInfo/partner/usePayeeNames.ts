import { reactive, watch } from 'vue'
import type { CarPartner } from '@/api/orderPartner'
import { qryListByRecIds } from '@/api/partner'
import { orNothing } from '@/api/refusal'
import { onShow } from '@/platform/pages'

type Payees = Pick<CarPartner, 'recInfoIdList'>
const idsOf = ({ recInfoIdList }: Payees) => recInfoIdList ?? []

/**
 * Names who is paid for partners: another one may have been put over a former one, whose payees are still there.
 * Gives what his form then shows, see `changed`.
 */
export function usePayeeNames(partners: () => Payees[]) {
  const names = reactive(new Map<string, string>())
  const ids = () => partners().flatMap(idsOf)

  async function read() {
    const recIds = ids()
    const found = recIds.length && (await orNothing(qryListByRecIds({ pageNum: '1', pageSize: '100', recIds })))
    if (found) for (const { id, name } of found.content) names.set(id, name)
  }
  onShow(read)
  watch(() => String(ids()), read)

  return (partner: Payees) => {
    const known = new Set(idsOf(partner).flatMap((id) => names.get(id) || []))
    return { recInfoIdList: { filledText: [...known].join('、') || undefined } }
  }
}
