import {
  batchDetailList,
  batchPayDetails,
  batchPayList,
  type BatchPayment,
  cancelBatchPay,
  initBatchPay,
  refuseBatchPay,
  reUploadOfflineProof,
} from '@/api/batchPayment'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { pageOf } from './core/records'
import type { Caller } from './core/sessions'
import { shownPayment } from './paymentManagement'
import {
  type Batch,
  batches,
  batchOf,
  dropBatch,
  finishBatch,
  newBatch,
  paymentsOfBatch,
  stateOfBatch,
} from './payments/batches'
import { allow, look } from './payments/payment'

answer(initBatchPay, ({ ordList }, context) => {
  allow(context, 'sonOrd:payment')
  const { ordNo, carOrderNo } = newBatch(ordList, context)
  return { ordNo, carOrderNo }
})

function shown(batch: Batch, caller: Caller): BatchPayment {
  look(batch, () => finishBatch(batch, caller))
  const [first] = paymentsOfBatch(batch, caller)
  const { recAcctInfoType, receBankAcctNo, receBankAcctNm } = shownPayment(first!.payment, first!.main, caller)
  const { children: _, compId: _comp, ...record } = batch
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

answer(batchPayDetails, ({ ordNo }, context) => shown(find(ordNo, context), context))

/** "S" lists those that are over, paid or not. */
answer(batchPayList, ({ pageNum, pageSize, paySts, searchInfo = '', payNm = '', ordNo = '', ...filter }, context) => {
  const { startHandlerTime, endHandlerTime, settleType } = filter
  const found = batches
    .filter((batch) => batch.compId === context.company.id && batch.ordNo.includes(ordNo))
    .filter((batch) => ['OS', 'N'].includes(batch.paySts!) === (paySts === 'S'))
    .filter((batch) => batch.receNm.includes(searchInfo) && (batch.payNm ?? '').includes(payNm))
    .filter((batch) => !settleType || batch.settleType === settleType)
    .filter(({ createDate = '' }) => createDate >= (startHandlerTime ?? '') && createDate <= (endHandlerTime || '~'))
    .toSorted((a, b) => b.createDate!.localeCompare(a.createDate!))
    .map((batch) => shown(batch, context))
  return pageOf(found, { pageNum, pageSize })
})

answer(batchDetailList, ({ ordNo, ...page }, context) => {
  const entries = paymentsOfBatch(find(ordNo, context), context).map(({ payment, main }) => {
    const record = shownPayment(payment, main, context)
    return {
      ordNo: main.ordNo,
      payOrdNo: payment.ordNo,
      carOrderNo: main.carOrderNo,
      vinNo: record.vinNo,
      traderName: record.traderName,
      payChannelNo: main.feeBatchNo,
      feeType: main.feeType,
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

for (const end of [cancelBatchPay, refuseBatchPay])
  answer(end, ({ ordNo }, context) => {
    allow(context, end === refuseBatchPay ? 'ordDtPurchase:payRefund' : 'sonOrd:payment')
    dropBatch(find(ordNo, context), context)
  })

answer(reUploadOfflineProof, ({ ordNo, proof }, context) => {
  if (!proof) refuse('请上传付款凭证')
  find(ordNo, context).kvrsFileDtoList = readGroups([{ fileType: '1003', filePathList: proof.split(',') }])
})
