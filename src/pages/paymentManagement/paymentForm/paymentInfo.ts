/*
 * Describes as data what a payment is for and who gets it: each row names a label, the key or
 * function that gives its value, and rules for showing, coding, copying or tapping it. No state is
 * kept here, as predicates and tap handlers are handed the payment. Two rows show a fixed text as
 * a link instead of a value: one opens the fee details, the other joins several fields of the
 * payment into lines and copies them.
 */
import type { PaymentOrder } from '@/api/paymentManagement'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { payeeLevels, settlements } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import { isSentBack } from '@/dict/payment'
import { labelsOf } from '@/dict/statuses'
import { navigateTo } from '@/platform/pages'
import { parseCopy } from '@/utils/common'
import { isFee } from './paymentKinds'

/** What whoever pays by hand copies into the bank's form. */
const paymentText = (payment: PaymentOrder) =>
  [
    ['车型：', payment.carBrand],
    ['车架号：', payment.vinNo],
    ['交易方：', payment.traderName],
    ['本次打款金额：', payment.payAmount, '元'],
    ['收款人：', payment.receNm],
    ['卡号：', payment.receBankAcctNo],
    ['开户行：', payment.receBankAcctNm],
  ]
    .map((line) => line.join(''))
    .join('\r\n')

/**
 * The kind of payment alone isn't enough; bizScene must be '01' too. The link to the details and
 * the settlement type share this test, so they appear together or not at all.
 */
const hasFees = (payment: PaymentOrder) => payment.bizScene === '01' && isFee(payment)

/** What a payment is for, and who gets it. */
export const paymentInfo: RecordRow<PaymentOrder>[] = [
  { label: '拒绝原因', value: 'remarks', shown: isSentBack },
  { label: '交易方', value: 'traderName', optional: true },
  { label: '经纪方', value: 'brokerName', shown: ({ ownerAccProperty }) => ownerAccProperty === 'PRIVATE' },
  { label: 'VIN码', value: 'vinNo', optional: true },
  { label: '费用归属方', value: 'feeAttribute', shown: ({ feeType }) => feeType === 'DAILY_EXPENSES' },
  {
    label: '具体费用项',
    // A function instead of a key, because the row shows the same words for each payment.
    value: () => '查看费用项详情',
    link: true,
    shown: hasFees,
    // Only these two keys go to the details page, not the payment itself.
    tap: ({ ordNo, jrnType }) => navigateTo('/pages/feeApplyMent/feeDetail', { ordNo, jrnType }),
  },
  { label: '结算类型', value: 'settleType', codes: settlements, shown: hasFees },
  { label: '付款金额', value: 'payAmount', money: true, bold: true },
  { label: '付款申请人', value: 'createBy' },
  { label: '付款申请备注', value: 'payApplyRemarks' },
  { label: '收款人姓名', value: 'receNm', copy: true },
  {
    label: '收款账户类型',
    value: 'payeeLevel',
    codes: labelsOf(payeeLevels),
    optional: true,
  },
  { label: '收款银行卡号', value: 'receBankAcctNo', copy: true },
  { label: '银行卡开户行', value: 'receBankAcctNm', copy: true },
  {
    label: '开户行支行',
    value: 'receBankBranchNm',
    copy: true,
    optional: true,
  },
  { label: '', value: () => '复制打款信息', link: true, icon: '', tap: (payment) => parseCopy(paymentText(payment)) },
  { label: '收款码', value: 'kvrsFileDtoList', files: fileTypes.collectionCode, optional: true },
  { label: '申请凭证', value: 'payApplyKvrsFileDtoList', files: fileTypes.paymentApplication, optional: true },
  { label: '申请时间', value: 'createDate' },
]
