/*
 * Defines what the list of purchases can be filtered by, and the filter it starts with. Each
 * section names the filter property it fills, and the ranges name two, for begin and end.
 * usualFilter derives the empty filter from these same sections and then sets the states, so a new
 * section needs no change there.
 */
import type { GroupPurchaseFilter } from '@/api/groupPurchase'
import { emptyFilterOf, type FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { ownerAccPropertyClass } from '@/dict/general'
import { purchaseBadges, usualStates } from '@/dict/groupPurchase'
import { labelsOf } from '@/dict/statuses'

const { PUBLIC, PRIVATE, PERSONAL, CUSTOM_PRIV } = ownerAccPropertyClass

/**
 * Taken out here to be put back as the last option below, since an object keeps its string keys in
 * the order they were added.
 */
const { PURC_C_AUDIT = '', ...otherStates } = labelsOf(purchaseBadges)

export const sections: FilterSection<GroupPurchaseFilter>[] = [
  {
    kind: 'checkbox',
    title: '交易模式',
    field: 'ownerAccPropertyList',
    options: { PUBLIC, PRIVATE, PERSONAL, CUSTOM_PRIV },
  },
  {
    kind: 'checkbox',
    title: '状态',
    field: 'carCtrlStsList',
    options: { ...otherStates, PURC_C_AUDIT },
  },
  { kind: 'range', title: '车辆总数', field: ['sumPurcCarBegin', 'sumPurcCarEnd'] },
  { kind: 'range', title: '采购总金额（元）', menu: '采购总金额', field: ['sumPurcPriceBegin', 'sumPurcPriceEnd'] },
  { kind: 'text', title: '包含车型', field: 'carBrandStr', placeholder: '请输入品牌车型' },
  { kind: 'text', title: '包含VIN码', field: 'vinNoStr', placeholder: '请输入VIN码后四位' },
  { kind: 'dateRange', title: '创建时间', field: ['createTimeBegin', 'createTimeEnd'] },
  { kind: 'dateRange', title: '完成时间', field: ['finTimeBegin', 'finTimeEnd'] },
]

/** Cancelled purchases are listed only when they are asked for. */
export const usualFilter = (): GroupPurchaseFilter => ({ ...emptyFilterOf(sections), carCtrlStsList: usualStates })
