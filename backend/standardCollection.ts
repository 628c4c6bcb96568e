import {
  collectionApply,
  contractCollInfo,
  otherApply,
  qryOtherScanInfo,
  qryPayTotalAmt,
  qryScanInfo,
  queryConflictingPay,
  receCancel,
  receDetails,
  receDownload,
  receList,
  receSuppleInfo,
  scanPaymentReceived,
  type StdCollectionFilter,
  type StdCollectionOrder,
} from '@/api/standardCollection'
import { stdCollectionAt } from '@/dict/standardMoney'
import { orderOf, orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { holds, isChosen, isInDays, isInRange, newestFirst, pageOf } from './core/lists'
import { payAddress } from './core/paying'
import { allOwn, without } from './core/records'
import type { Caller } from './core/sessions'
import { receipt } from './documents/proof'
import { feeItemOf } from './fees/items'
import {
  agreedAmountOf,
  agreementOf,
  cancelAgreement,
  findAgreement,
  isBeingSigned,
  isChoosable,
  moneyStateOf,
  movedFor,
  nameOfAgreement,
  openAmountOf,
  receiverOf,
} from './standard/agreements'
import {
  cancelCollection,
  type Collection,
  collectionOf,
  collections,
  isOpen,
  isUnlinked,
  keptOf,
} from './standard/collections'
import { askPayer, bodyOf, conflicting, startCollection, takeScanned } from './standard/taking'
import { tradeParties } from './tradeParties/store'

/** Where a payer who transfers sends the money. */
const transferTo = ({ payNo, payeeId = '', amount, expiredAt }: Collection) => ({
  orderAmount: amount,
  largePaymentNo: payNo,
  recvBankAcctName: tradeParties.get(payeeId)?.name,
  bankName: '江苏苏商银行',
  brandNo: '323301000019',
  expiredAt,
})

function shown(collection: Collection): StdCollectionOrder {
  const { amount, agreementNo, carOrderNo = '', payType, payNo = '', payeeId = '', sts } = collection
  const { carBrand, vinNo, carPic: leftFrontPic } = orders.get(carOrderNo) ?? {}
  const agreement = findAgreement(agreementNo)
  return {
    ...without(collection, 'compId', 'amount', 'agreementNo', 'payNo', 'expiredAt'),
    carBrand,
    vinNo,
    leftFrontPic,
    refundSts: sts === stdCollectionAt.received ? 'Y' : 'N',
    contractFlg: isBeingSigned(agreementNo) ? 'N' : 'Y',
    relatedContractId: agreement?.id,
    relatedContractNo: agreementNo,
    relatedContractName: agreement && nameOfAgreement(agreement),
    payeeName: tradeParties.get(payeeId)?.name,
    receAmount: amount,
    totalAmount: amount,
    url: payType === '07' ? wholeLink(payAddress(payNo)) : undefined,
    dealerData: payType === '02' ? payNo : undefined,
    largeDetail: payType === '06' ? transferTo(collection) : undefined,
  }
}

answer(collectionApply, (form, caller) => {
  orderOf(form.carOrderNo, caller)
  const agreement = form.bizNo ? agreementOf(form, caller, '04') : undefined
  const supplyStatus = agreement ? '03' : '01'
  return { id: startCollection(form, { typ: '001', modTyp: '01', supplyStatus }, caller, agreement).id }
})

answer(otherApply, (form, caller) => {
  const { feeTyp, feeId, carOrderNo } = form
  if (feeTyp === 'CAR_FEE') orderOf(carOrderNo, caller)
  const feeName = feeItemOf(String(feeId), caller).feeNm
  return { id: startCollection(form, { typ: '002', modTyp: '02', supplyStatus: '03', feeTyp, feeName }, caller).id }
})

answer(queryConflictingPay, ({ carOrderNo, relatedContractNo }, caller) => {
  const { id } = conflicting(carOrderNo, relatedContractNo, caller) ?? refuse('没有正在进行的收款')
  return { id }
})

answer(contractCollInfo, (wanted, caller) => {
  const agreement = agreementOf(wanted, caller, '04')
  return {
    sts: moneyStateOf(agreement),
    totalAmount: agreedAmountOf(agreement),
    receivedAmount: movedFor(agreement),
    unpaidAmt: openAmountOf(agreement),
    payeeId: receiverOf(agreement, caller),
  }
})

answer(qryPayTotalAmt, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  const found = collections.filter((one) => one.carOrderNo === carOrderNo && isUnlinked(one))
  return { unassociatedAmount: sumOf(found.map(keptOf)), unassociatedNum: found.length }
})

/** "01" with an agreement, "02" without, "03" without one that it could have. */
const linked: Record<string, (collection: Collection) => boolean> = {
  '01': ({ agreementNo }) => Boolean(agreementNo),
  '02': ({ agreementNo }) => !agreementNo,
  '03': isUnlinked,
}

function matches(collection: Collection, filter: StdCollectionFilter & { carInfo: string }) {
  const { carBrand = '', vinNo = '', mileage = '' } = orders.get(collection.carOrderNo ?? '') ?? {}
  const { relatedContractFlgList: links, stsList } = filter
  return (
    isChosen(filter.modTypList, collection.modTyp) &&
    isChosen(stsList, collection.sts === stdCollectionAt.withdrawn ? stdCollectionAt.cancelled : collection.sts) &&
    isChosen(filter.supplyStatusList, collection.supplyStatus) &&
    (!links.length || links.some((code) => linked[code]?.(collection))) &&
    isInRange(collection.amount, filter.startTotalAmount, filter.endTotalAmount) &&
    holds(filter.carInfo, carBrand, vinNo) &&
    holds(filter.carBrand, carBrand) &&
    vinNo.endsWith(filter.vinNo.toUpperCase()) &&
    isInDays(collection.createTime, filter.startCrateTime, filter.endCreateTime) &&
    isInDays(collection.finTime, filter.startFinTime, filter.endFinTime) &&
    isInRange(mileage, filter.startMileage, filter.endMileage)
  )
}

answer(receList, (query, caller) => {
  const all = newestFirst(allOwn(collections, caller), 'createTime')
  if (!('relatedContractNo' in query)) return pageOf(all.filter((one) => matches(one, query)).map(shown), query)
  const { bizNo } = agreementOf({ ...query, bizNo: query.relatedContractNo }, caller, '04')
  return pageOf(all.filter(({ agreementNo }) => agreementNo === bizNo).map(shown), { pageSize: 100 })
})

answer(receDetails, (id, caller) => shown(collectionOf(id, caller)))

answer(receCancel, ({ id, cancelContractFlg }, caller) => {
  const collection = collectionOf(id, caller)
  if (!isOpen(collection)) refuse('收款当前状态不支持取消')
  if (cancelContractFlg === 'N') return cancelCollection(collection)
  if (!isBeingSigned(collection.agreementNo)) refuse('协议当前状态不支持取消')
  cancelAgreement(findAgreement(collection.agreementNo)!)
})

answer(receSuppleInfo, (form, caller) => {
  const collection = collectionOf(form.id, caller)
  if (collection.supplyStatus !== '01') refuse('该收款无需补录')
  const { carOrderNo, payeeId, payRemarks, feeTyp, feeId } = form
  const supplyStatus = form.salesFlg === 'N' || form.bizNo ? '03' : '01'
  const told = { payeeId: bodyOf(payeeId, caller).bodyId, payRemarks, supplyStatus }
  if (form.salesFlg === 'N') {
    const isOfCar = feeTyp === 'CAR_FEE' && orderOf(carOrderNo, caller)
    const feeName = feeItemOf(String(feeId), caller).feeNm
    const fee = { typ: '002', modTyp: '02', feeTyp, feeName, carOrderNo: isOfCar ? carOrderNo : undefined }
    return void Object.assign(collection, told, fee)
  }
  if (!carOrderNo) refuse('请选择是否售车收款')
  orderOf(carOrderNo, caller)
  const agreement = form.bizNo ? agreementOf(form, caller, '04') : undefined
  if (agreement && !isChoosable(agreement)) refuse('该协议不能用于本次收款，请重新选择')
  if (agreement && keptOf(collection) > openAmountOf(agreement)) refuse('本次收款金额大于协议未收金额', 'PAYDT1046')
  Object.assign(collection, told, { typ: '001', modTyp: '01', carOrderNo, agreementNo: agreement?.bizNo })
})

answer(receDownload, ({ id }, caller) => (collectionOf(id, caller).sts === stdCollectionAt.received ? receipt() : {}))

answer(scanPaymentReceived, ({ id, authCode }, caller) => takeScanned(collectionOf(id, caller), authCode))

function newCode({ id }: { id: string }, caller: Caller) {
  const collection = collectionOf(id, caller)
  if (collection.sts !== stdCollectionAt.waiting || collection.payType !== '07') refuse('收款当前状态不支持刷新二维码')
  askPayer(collection)
  return { url: wholeLink(payAddress(collection.payNo!)) }
}
answer(qryScanInfo, newCode)
answer(qryOtherScanInfo, newCode)
