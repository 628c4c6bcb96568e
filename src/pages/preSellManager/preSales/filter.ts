/*
 * Defines the filter of the pre-sale list: the sections shown to the user and two starting states.
 * The sections name just the fields they display, so the ids of the chosen persons are added by
 * hand in firstFilter, on which usualFilter builds.
 */
import type { PreSaleFilter } from '@/api/preSale'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { preSellStatus } from '@/dict/preSale'
import { labelsOf } from '@/dict/statuses'
import { ask } from '@/platform/pages'

/**
 * From sellerUsr come sellerUsrName, which the section displays, and sellerUsrId, which goes with
 * it.
 */
const person = (title: string, field: 'presaleUsr' | 'sellerUsr'): FilterSection<PreSaleFilter> => ({
  title,
  kind: 'page',
  field: `${field}Name`,
  async open(filter) {
    const person = await ask('/pages/preSellAdd/operList', { title })
    // Name and id are set together, so that they can't speak of different persons. Coming back
    // without a choice leaves the former one in place.
    if (person) Object.assign(filter, { [`${field}Name`]: person.name, [`${field}Id`]: person.carUsrId })
  },
  placeholder: '请选择',
})

export const sections: FilterSection<PreSaleFilter>[] = [
  { title: '预售状态', kind: 'checkbox', field: 'carBookOrdStsList', options: labelsOf(preSellStatus) },
  person('预售人', 'presaleUsr'),
  person('销售员', 'sellerUsr'),
  { title: '销售时间', kind: 'dateRange', field: ['createTimeStart', 'createTimeEnd'] },
]

/** Leaves nothing out. */
export const firstFilter = () => ({
  ...emptyFilterOf<PreSaleFilter>(sections),
  presaleUsrId: '',
  sellerUsrId: '',
})

/** After a reset the pre-sales that came to nothing are left out. */
export const usualFilter = (): PreSaleFilter => ({
  ...firstFilter(),
  carBookOrdStsList: ['BOOKED', 'SELLING', 'COMPLETED', 'REPLACED'],
})
