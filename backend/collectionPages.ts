import {
  type CollectionReceipt,
  officeReceDetails,
  officeRefundDetails,
  quickReceApply,
  quickReceList,
  quickReceSubList,
} from '@/api/collectionPages'
import { shownClaim } from './collection'
import { orderOf } from './cars/store'
import { type Claim, claimOf, claimsOf } from './collections/claims'
import { quickCollections } from './collections/quickCollections'
import { receiptsOf } from './collections/receipts'
import { ask, leftToTake, lookThrough } from './collections/taking'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { payAddress } from './core/paying'
import { newNumber, pageOf } from './core/records'
import { now } from './core/time'
import { look } from './payments/payment'
import { refundOf } from './payments/refunds'
import { feeItems } from './sample/dictionariesFee'
import { receivingBodies } from './sample/dictionaries'

answer(quickReceList, ({ searchValue, sts, ...page }, context) => {
  const found = claimsOf(context)
    .map(shownClaim)
    .filter((claim) => !sts || claim.sts === sts)
    .filter(({ bizNo, vinNo, carBrand, payRemarks, feeName }) =>
      [bizNo, vinNo, carBrand, payRemarks, feeName].join(' ').toLowerCase().includes(searchValue.toLowerCase()),
    )
    .toSorted((a, b) => b.createTime!.localeCompare(a.createTime!))
  return pageOf(found, page)
})

const states: Record<string, string> = { W: 'OW', S: 'OS' }

const shownReceipts = ({ bizNo }: Claim) =>
  receiptsOf(bizNo)
    .map(({ paySts, ...receipt }): CollectionReceipt => ({ ...receipt, sts: states[paySts] ?? paySts }))
    .toSorted((a, b) => b.createDate!.localeCompare(a.createDate!))

answer(quickReceSubList, ({ bizNo, sts, ...page }, context) =>
  pageOf(
    shownReceipts(claimOf(bizNo, context)).filter((receipt) => !sts || receipt.sts === sts),
    page,
  ),
)

answer(quickReceApply, (form, context) => {
  const { feeTyp, feeNm: feeName, payeeId, payRemarks, carOrderNo, carBatchSellNo } = form
  const totalAmount = Number(form.payAmount)
  if (!(totalAmount > 0)) refuse('请输入收款金额')
  if (!feeItems.has(form.feeId)) refuse('请选择费用项')
  if (!receivingBodies(context.company).some(({ bodyId }) => bodyId === payeeId)) refuse('请选择收款方')
  if (feeTyp === 'CAR_FEE') orderOf(carOrderNo ?? '', context)
  const bizNo = newNumber('SK')
  quickCollections.add({
    bizNo,
    compId: context.company.id,
    feeTyp,
    feeName,
    payeeId,
    payRemarks,
    carOrderNo: feeTyp === 'CAR_FEE' ? carOrderNo : undefined,
    carBatchSellNo,
    totalAmount,
    received: 0,
    createBy: context.user.name,
    createTime: now(),
  })
  return { bizNo }
})

answer(officeReceDetails, ({ id }, context) => {
  lookThrough(claimOf(id, context))
  const claim = claimOf(id, context)
  const { bizNo } = claim
  const amount = leftToTake(claim)
  const payUrl = amount
    ? wholeLink(payAddress(ask({ carOrderNo: '', bizNo, amount, receMode: '07' }, context)))
    : undefined
  return { ...shownClaim(claim), payUrl, receipts: shownReceipts(claim) }
})

const refundStates: Record<string, string> = { OU: 'U', OC: 'U', OP: 'PU', OS: 'S' }

answer(officeRefundDetails, ({ ordNo }, context) => {
  const { payment, done } = refundOf(ordNo, context) ?? refuse('退款单不存在')
  look(payment, done)
  const { payAmount, traderId, receNm, createBy, createDate, payApplyRemarks, paySts = '' } = payment
  const shown = { ordNo, payAmount, traderId, receNm, createBy, createDate, payApplyRemarks }
  return { ...shown, paySts: refundStates[paySts] ?? 'N' }
})
