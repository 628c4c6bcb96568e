/*
 * Answers the calls for payments made in batches: making a batch, showing it, listing batches and
 * their entries, ending one and replacing its proof. Before batches are shown or listed, each is
 * looked at, which hands look the step that finishes it. What is shown joins the stored batch with
 * its current state and with the account of its first payment.
 */
import {
  batchDetailList,
  batchPayDetails,
  batchPayList,
  type BatchRecord,
  cancelBatchPay,
  initBatchPay,
  refuseBatchPay,
  reUploadOfflineProof,
} from '@/api/batchPayment'
import { answer, refuse } from './core/answer'
import { storedGroups } from './core/files'
import { holds, isChosen, isInDays, newestFirst, pageOf } from './core/lists'
import { allOwn } from './core/records'
import type { Caller } from './core/sessions'
import {
  type Batch,
  batches,
  batchOf,
  dropBatch,
  finishBatch,
  isEnded,
  newBatch,
  paymentsOfBatch,
  stateOfBatch,
} from './payments/batches'
import { allow, look } from './payments/payment'
import { shownPayment } from './payments/shown'

answer(initBatchPay, ({ ordList }, caller) => {
  // The right is checked before newBatch, so that no batch is made for a caller who lacks it.
  allow(caller, 'sonOrd:payment')
  const { ordNo, carOrderNo } = newBatch(ordList, caller)
  return { ordNo, carOrderNo }
})

/** Somebody looks at a batch, which goes on meanwhile. */
const lookAt = (batch: Batch, caller: Caller) => look(batch, () => finishBatch(batch, caller))

function shown(batch: Batch, caller: Caller): BatchRecord {
  // The account of the first payment stands for the whole batch, so a batch must have at least one
  // payment here.
  const [first] = paymentsOfBatch(batch, caller)
  const { recAcctInfoType, receBankAcctNo, receBankAcctNm } = shownPayment(first!.payment, first!.payable, caller)
  // The children and the company's number are stored with the batch but don't belong in the
  // answer.
  const { children: _, compId: _comp, ...record } = batch
  // The trade number swaps the first two characters of the batch number for TR, so XX1001 would
  // become TR1001. File groups get the type 'batchPay' whatever type they were stored under.
  return {
    ...record,
    bizScene: '01',
    jrnType: '06',
    paySts: stateOfBatch(batch),
    recName: batch.receNm,
    recAcctInfoType,
    receBankAcctNo,
    receBankAcctNm,
    outTradeNo: `TR${batch.ordNo.slice(2)}`,
    finCoreBizNo: batch.ordNo,
    kvrsFileDtoList: batch.kvrsFileDtoList?.map((group) => ({ ...group, fileType: 'batchPay' })),
  }
}

const find = (ordNo: string, caller: Caller) => batchOf(ordNo, caller) ?? refuse('批量付款单不存在')

answer(batchPayDetails, ({ ordNo }, caller) => {
  const batch = find(ordNo, caller)
  // Looking comes before showing, because shown reads the state of the batch.
  lookAt(batch, caller)
  return shown(batch, caller)
})

/** "S" lists those that are over, paid or not. */
answer(batchPayList, ({ pageNum, pageSize, paySts, ...filter }, caller) => {
  const all = allOwn(batches, caller)
  // The company's batches are all looked at before the filter, which sorts them by whether they
  // have ended.
  for (const batch of all) lookAt(batch, caller)
  // With any paySts other than 'S', or none, only batches that haven't ended are listed.
  const found = all.filter(
    (batch) =>
      isEnded(batch) === (paySts === 'S') &&
      holds(filter.ordNo, batch.ordNo) &&
      holds(filter.searchInfo, batch.receNm) &&
      holds(filter.payNm, batch.payNm) &&
      isChosen(filter.settleType, batch.settleType) &&
      isInDays(batch.createDate, filter.startHandlerTime, filter.endHandlerTime),
  )
  const shownBatches = newestFirst(found, 'createDate').map((batch) => shown(batch, caller))
  return pageOf(shownBatches, { pageNum, pageSize })
})

// An entry joins two records: ordNo is the number of the payable, payOrdNo that of the payment
// made for it.
answer(batchDetailList, ({ ordNo, ...page }, caller) => {
  const entries = paymentsOfBatch(find(ordNo, caller), caller).map(({ payment, payable }) => {
    const record = shownPayment(payment, payable, caller)
    return {
      ordNo: payable.ordNo,
      payOrdNo: payment.ordNo,
      carOrderNo: payable.carOrderNo,
      vinNo: record.vinNo,
      traderName: record.traderName,
      brokerName: record.brokerName,
      payChannelNo: payable.feeBatchNo,
      feeType: payable.feeType,
      payAmount: payment.payAmount,
      createBy: payment.createBy,
      payApplyRemarks: payment.payApplyRemarks,
      recName: payment.receNm,
      recAcctInfoType: record.recAcctInfoType,
      recBankNo: record.receBankAcctNo,
      recBankName: record.receBankAcctNm,
      createTime: payment.createDate,
      subStatus: payment.paySts!,
      payMode: payment.payMode,
    }
  })
  return pageOf(entries, page)
})

// Cancelling and refusing both drop the batch and differ only in the right they need.
for (const end of [cancelBatchPay, refuseBatchPay])
  answer(end, ({ ordNo }, caller) => {
    allow(caller, end === refuseBatchPay ? 'ordDtPurchase:payRefund' : 'sonOrd:payment')
    dropBatch(find(ordNo, caller), caller)
  })

answer(reUploadOfflineProof, ({ ordNo, proof }, caller) => {
  if (!proof) refuse('请上传付款凭证')
  // The new proof replaces the whole list of file groups instead of joining it.
  find(ordNo, caller).kvrsFileDtoList = storedGroups({ 1003: proof })
})
