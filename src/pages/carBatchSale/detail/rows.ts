/*
 * Describes the rows that show one batch sale, in lists grouped by subject and typed against
 * BatchSaleOrder. A row takes its text from a field name or from a function of the order. Rows
 * with a tap open a further page and hand over data the order already holds as the third argument
 * of navigateTo.
 */
import type { BatchSaleOrder } from '@/api/batchSale'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { batchBadges } from '@/dict/batchSale'
import { purcSignMethodClass } from '@/dict/general'
import { navigateTo } from '@/platform/pages'
import { money, sumOf } from '@/utils/format'

type Rows = RecordRow<BatchSaleOrder>[]

export const statusRows: Rows = [{ label: '当前订单状态', value: 'batchSts', statuses: batchBadges }]

export const numberRows: Rows = [
  { label: '批量出售编号', value: 'carBatchSellNo', copy: true },
  { label: '签约方式', value: 'sellSignMethod', codes: purcSignMethodClass },
]

export const buyerRows: Rows = [
  {
    label: '买方信息',
    link: true,
    tap: (sale) => navigateTo('/pages/carBatchSale/detailInfo', { type: '01' }, { sale }),
  },
]

/**
 * A missing list counts as an empty one, and both give the hint instead of a total of nothing. Two
 * cars at 16000 and 20000 give 共2辆 and the sum 36000 as money writes it.
 */
function summaryOf({ batchSellCarVoList: cars = [] }: Pick<BatchSaleOrder, 'batchSellCarVoList'>) {
  if (!cars.length) return '车辆信息完善后将展示'
  return `共${cars.length}辆 · 共 ${money(sumOf(cars.map(({ sellAmt }) => sellAmt)))} 元`
}

export const carRows: Rows = [
  {
    label: '车辆信息',
    value: summaryOf,
    tap: ({ carBatchSellNo, batchSellCarVoList: cars }) =>
      navigateTo('/pages/carBatchSale/carInfoList', { carBatchSellNo, disabled: 'true' }, { cars }),
  },
]

export const saleRows: Rows = [
  {
    label: '出售备注',
    link: true,
    tap: ({ sellRemarkFormParms: formData }) =>
      navigateTo('/pages/fromH5/index', { val: 'BATCH_SELL_REMARK_PARM', dis: true }, { formData }),
  },
]

export const sourceRows: Rows = [
  { label: '客户来源', value: 'sellCustomerSourceName' },
  { label: '客户来源备注', value: 'sellCustomerSourceRemark' },
]
