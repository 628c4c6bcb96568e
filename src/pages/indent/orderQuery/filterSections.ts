/*
 * Describes the sections of the filter page for orders as one table: title, kind of control, the
 * field of the filter it fills and the choices it offers. sectionsOf hands out the whole table or
 * a selection for a page that asks for some fields. The empty filter in orderFilter.ts is built
 * from the same table, so a new section also adds its field there. Fixed choices stand here or in
 * the dictionaries, while those that depend on the company come from companyOptions.
 */
import type { OrderFilter } from '@/api/carOrder'
import { carSources, carTags, customerSources, staff } from '@/components/shapes/car-filter-page/companyOptions'
import type { FilterSection } from '@/components/shapes/car-filter-page/filterSections'
import { ownerAccPropertyClass, yesNo } from '@/dict/general'
import { searchedStatuses } from '@/dict/orderStatus'
import { enteredStatuses } from '@/dict/stock'

/**
 * Used for both the purchase and the sale transfer. The keys go into the filter, the texts are
 * what the user reads.
 */
const transferStates = { INIT: '初始化', TO_COMMIT: '待提交', TO_AUDIT: '待审核', BACK: '审核回退', PASS: '审核通过' }

/**
 * The order of the entries is the order on the page. A field ending in List belongs to a control
 * with several choices, and the date range fills two fields, its begin and its end.
 */
const filterSections: FilterSection<OrderFilter>[] = [
  { title: '只看我的', kind: 'radio', field: 'ownSts', options: yesNo },
  { title: '交易模式', kind: 'checkbox', field: 'ownerAccPropertyList', options: ownerAccPropertyClass },
  { title: '订单状态', kind: 'checkbox', field: 'ordStsList', options: searchedStatuses },
  {
    title: '库存状态',
    kind: 'checkbox',
    field: 'inventoryStsList',
    options: enteredStatuses,
  },
  {
    title: '采购付款状态',
    kind: 'checkbox',
    field: 'purcPayStsList',
    options: { U: '未付款', P: '部分付款', S: '付款完成', N: '付款取消' },
  },
  { title: '买入过户状态', kind: 'checkbox', field: 'carEndorseStsList', options: transferStates },
  { title: '卖出过户状态', kind: 'checkbox', field: 'carTransStsList', options: transferStates },
  { title: '车辆交接确认单', kind: 'checkbox', field: 'carHandoverFlgList', options: { Y: '已签署', N: '未签署' } },
  { title: '废弃车辆展示', kind: 'radio', field: 'abandonCarIsExistedFlg', options: { Y: '展示', N: '不展示' } },
  { title: '预售状态', kind: 'radio', field: 'carBookSts', options: { RESERVED: '已预售', NOT_BOOKED: '未预售' } },
  { title: '结账状态', kind: 'radio', field: 'checkoutStatus', options: { Y: '已结账', N: '未结账' } },
  {
    title: '订单合车状态',
    kind: 'checkbox',
    field: 'copartnerStsList',
    options: {
      NO_COPARTNER: '合车未发起',
      COPARTNER_AUDIT: '信息审核中',
      IN_COPARTNER: '合车中',
      TO_SETTLE_COPARTNER: '合车待结算',
      COPARTNER_CANCEL: '合车已取消',
      SETTLE_COPARTNER_AUDIT: '结算审核中',
      IN_SETTLE_COPARTNER: '结算打款中',
      COPARTNER_DONE: '合车完成',
    },
  },
  { title: '销售方式', kind: 'radio', field: 'sellTyp', options: { SINGLE: '单车销售', BATCH: '批量销售' } },
  { title: '买车人', kind: 'text', field: 'carBuyerName', placeholder: '请输入买车人姓名' },
  { title: '卖车人', kind: 'text', field: 'carSellerName', placeholder: '请输入卖车人姓名' },
  { title: '车辆来源', kind: 'select', field: 'purcCarSourceId', options: carSources },
  { title: '客户来源', kind: 'select', field: 'sellCustomerSourceId', options: customerSources },
  {
    title: '车辆标签',
    kind: 'select',
    multiple: true,
    field: 'tagIdList',
    options: carTags,
    placeholder: '请选择车辆标签',
  },
  {
    title: '复检状态',
    kind: 'checkbox',
    field: 'recheckStsList',
    options: { NOT_INIT: '未提交', RECHECK_FAILED: '不通过', RECHECK_SUC: '通过' },
  },
  {
    title: '整备状态',
    kind: 'checkbox',
    field: 'maintainStsList',
    options: { NOT_INIT: '未整备', MT_PROCESSING: '整备中', MT_END: '整备完成' },
  },
  { title: '整备专员', kind: 'select', field: 'maintainPersonId', options: staff, placeholder: '请选择整备专员' },
  { title: '复检员', kind: 'select', field: 'recheckPersonId', options: staff, placeholder: '请选择复检员' },
  { title: '是否分配复检员', kind: 'radio', field: 'isRecheckerAssigned', options: yesNo },
  { title: '销售完成时间', kind: 'dateRange', field: ['sellCompleteBeginTime', 'sellCompleteEndTime'] },
]

/** The sections of the named fields; the last one is always there, but then not in the menu. */
export function sectionsOf(filterTypes?: string) {
  // This is the table itself and no copy, so a caller must not change it. An empty string is not
  // undefined: it names no field and leaves the date range alone.
  if (filterTypes === undefined) return filterSections
  const named = filterTypes.split(',')
  // Goes through the table and not through the names, so the table decides the order. For
  // 'ordStsList,ownSts,nothing' the result is ownSts, ordStsList and the date range; the unknown
  // name is ignored.
  return filterSections.flatMap((section) => {
    // Must come before the check of the names, as a pair of fields matches no single name. The
    // spread makes a copy, so the empty menu text doesn't get into the shared table.
    if (section.kind === 'dateRange') return { ...section, menu: '' }
    return named.includes(String(section.field)) ? section : []
  })
}
