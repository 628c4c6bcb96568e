import type { BatchEntry } from '@/api/batchPayment'
import { link, type RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { payeeLevels } from '@/dict/fees'
import { paymentStates } from '@/dict/payment'
import { labelsOf } from '@/dict/statuses'
import type { Codes } from '@/dict/types'
import { navigateTo } from '@/platform/pages'

/** A batch and its payments (`paySts`, `subStatus`). */
export const batchStates: Codes = { ...paymentStates, U: '待处理', S: '付款成功' }

type Row = RecordRow<BatchEntry>

const isDaily = ({ feeType }: BatchEntry) => feeType === 'DAILY_EXPENSES'

/** A row that is there with its value. */
const row = (label: string, value: keyof BatchEntry, more?: Partial<Row>): Row => ({
  label,
  value,
  shown: (entry) => entry[value],
  ...more,
})
const ofCar = (label: string, value: keyof BatchEntry, more?: Partial<Row>) =>
  row(label, value, { shown: (entry) => entry[value] && !isDaily(entry), ...more })

/** One of the payments of a batch. */
export const entryRows = (showProof: Row['tap']): Row[] => [
  ofCar('订单编号', 'carOrderNo', { copy: true }),
  ofCar('VIN码', 'vinNo', { copy: true }),
  ofCar('交易方', 'traderName'),
  ofCar('经纪方', 'brokerName'),
  row('订单编号', 'payChannelNo', { copy: true, shown: (entry) => entry.payChannelNo && isDaily(entry) }),
  { label: '具体费用项', ...link, tap: ({ ordNo }) => navigateTo('/pages/feeApplyMent/feeDetail', { ordNo }) },
  row('付款金额', 'payAmount', { money: true }),
  row('付款申请人', 'createBy'),
  row('付款申请备注', 'payApplyRemarks'),
  row('收款人姓名', 'recName'),
  row('收款账户类型', 'recAcctInfoType', { codes: labelsOf(payeeLevels) }),
  row('收款银行卡号', 'recBankNo'),
  row('银行卡开户行', 'recBankName'),
  row('申请时间', 'createTime'),
  row('付款状态', 'subStatus', { codes: batchStates }),
  {
    label: '查看凭证',
    ...link,
    shown: ({ payMode, subStatus }) => payMode === '07' && ['S', 'OS'].includes(subStatus),
    tap: showProof,
  },
]
