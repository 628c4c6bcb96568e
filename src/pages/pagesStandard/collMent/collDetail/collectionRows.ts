/*
 * Describes what the page of a collection shows, as rows that name a field of the record and how
 * to print it. The first group follows the state and the way of payment, the second the amount and
 * what it was for. Rows with a condition are judged by the record that is shown, so the tables
 * hold no state of their own.
 */
import type { StdCollectionOrder } from '@/api/standardCollection'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { incomeTypes } from '@/dict/collection'
import { collectedChannels, stdCollectionAt } from '@/dict/standardMoney'
import type { Codes } from '@/dict/types'

type Row = RecordRow<StdCollectionOrder>

/** What the page is called in each state. */
export const titles: Codes = {
  OS: '收款成功',
  OU: '收款中',
  PR: '取消收款',
  OC: '继续付款',
  N: '取消收款',
}

/**
 * The page hands in what opens the voucher, so the table needs no knowledge of how that is done.
 */
export const stateRows = (openVoucher: () => unknown): Row[] => [
  { label: '收款单号', value: 'bizNo', copy: true },
  { label: '收款方式', value: 'payType', codes: collectedChannels },
  { label: '收款商户号', value: 'posMercNo', optional: true },
  { label: '创建时间', value: 'createTime' },
  { label: '取消时间', value: 'updateTime', shown: ({ sts }) => sts === stdCollectionAt.withdrawn },
  { label: '完成时间', value: 'finTime', shown: ({ sts }) => sts === stdCollectionAt.received },
  {
    label: '收款凭证',
    link: true,
    // Both conditions must hold: a transfer that is still awaited has no voucher row, nor has
    // money that was received in another way.
    shown: ({ sts, payType }) => sts === stdCollectionAt.received && payType === '06',
    tap: openVoucher,
  },
]

/**
 * A collection is either for a car (01) or for a fee (02). With another modTyp neither pair of
 * rows appears, and the remaining rows stay.
 */
export const amountRows: Row[] = [
  { label: '本次收款金额', value: 'receAmount', money: true, bold: true },
  { label: '收款方', value: 'payeeName' },
  ...rowsWhen<StdCollectionOrder>(
    ({ modTyp }) => modTyp === '01',
    [
      { label: '关联车辆', value: 'carBrand' },
      { label: '关联协议', value: 'relatedContractName' },
    ],
  ),
  ...rowsWhen<StdCollectionOrder>(
    ({ modTyp }) => modTyp === '02',
    [
      { label: '费用类型', value: 'feeTyp', codes: incomeTypes },
      { label: '费用项', value: 'feeName' },
    ],
  ),
  { label: '收款备注', value: 'payRemarks' },
]
