/*
 * Answers the calls about buying several cars at once, from the form to the payments and the
 * agreements made later. Nearly every handler finds the purchase with the caller first, checks
 * whether its state allows the step and leaves the rest to the modules in groupPurchases.
 * Approvals and signatures come back by another way: the flow types and signing links registered
 * at the top move the purchase on when a flow ends or a contract is signed. The state in
 * carCtrlSts ties all of this together, so a step taken out of turn is refused.
 */
import {
  carCtrlCarList,
  carCtrlPurc,
  carCtrlPurcAdvPreview,
  carCtrlPurcCancel,
  carCtrlPurcDetail,
  carCtrlPurcEdit,
  carCtrlPurcList,
  carCtrlPurcSign,
  carInfoHandle,
  checkCarInfo,
  checkRecipientInfo,
  checkSellerInfo,
  editCarCtrl,
  editVin,
  generateVin,
  inspectContractSignInfo,
  otherDetails,
  payApplyFlow,
  payCarList,
  payCarListSummary,
  recList,
  replContractApply,
  replContractCancel,
  replContractDetail,
  replContractList,
  replContractUpload,
  replContractView,
  selectOwnerAccPropertyList,
} from '@/api/groupPurchase'
import { approvals } from '@/dict/approval'
import { contractInSigning, inSigning, signWithPaper } from './cars/appliedContracts'
import { isBought, shown } from './cars/shown'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { holds, newestFirst, pageOf } from './core/lists'
import { allOwn, newNumber } from './core/records'
import { type Caller, callerOf } from './core/sessions'
import { signByLink } from './core/signing'
import { flowType } from './core/workflow'
import { contractAddress } from './documents/contracts'
import { payees } from './fees/payees'
import {
  agreements,
  applyFor,
  drawUp,
  recordedSigners,
  recordOf as agreementOf,
  rowOf as agreementRow,
} from './groupPurchases/agreements'
import { changeVins, giveOrders, isOwnCar, newVin } from './groupPurchases/carOrders'
import {
  applyForCancellation,
  approve,
  cancel,
  goOnPaying,
  keep,
  newPurchase,
  signed,
  signOnPaper,
  submit,
} from './groupPurchases/life'
import { leftOf, summaryOf, unpaidCars } from './groupPurchases/money'
import { applyForPayment } from './groupPurchases/payments'
import { fits, payCarOf, recordOf, rowOf } from './groupPurchases/shown'
import { type GroupPurchase, groupPurchaseOf, groupPurchases, ordersOf, purchaseOfFlow } from './groupPurchases/store'
import { tradeModes } from './sample/dictionaries'

flowType({
  code: approvals.groupPurchase,
  effect(flow, result) {
    const purchase = purchaseOfFlow(flow)
    // A cancellation asked for in the meantime has taken the purchase out of PURC_AUDIT, and
    // approving it now would overwrite that state.
    if (purchase.carCtrlSts !== 'PURC_AUDIT') refuse('集采单正在取消审核中')
    // Goes on in the name of whoever started the flow, not of the approver. Any result other than
    // 'S' sends the form back for editing.
    if (result === 'S') approve(purchase, callerOf(flow.starterId, flow.compId))
    else purchase.carCtrlSts = 'PURC_BACK'
  },
})

flowType({
  code: approvals.groupPurchaseCancellation,
  effect(flow, result) {
    const purchase = purchaseOfFlow(flow)
    if (result === 'S') cancel(purchase)
    else keep(purchase)
  },
})

// Handing over a function lets the signings be read from the store when they are needed. They stay
// listed after the signing, in PURC_PAY and PURC_COMPLETE, but a purchase that is being approved,
// sent back or cancelled offers none.
signByLink(() =>
  groupPurchases
    .filter(
      ({ signers, carCtrlSts }) =>
        signers.length > 0 && ['PURC_SIGN', 'PURC_PAY', 'PURC_COMPLETE'].includes(carCtrlSts),
    )
    .map((purchase) => ({
      contractName: '车辆集采合同',
      signers: purchase.signers,
      documentUrl: contractAddress(purchase.carCtrlOrdNo),
      onSigned: () => signed(purchase),
    })),
)
signByLink(() => inSigning(agreements()))

// The purchase itself

answer(selectOwnerAccPropertyList, () =>
  tradeModes.filter(({ code }) => ['PUBLIC', 'PRIVATE', 'PERSONAL'].includes(code)),
)

answer(carCtrlPurcList, ({ pageNum, pageSize, ...filter }, caller) => {
  const found = allOwn(groupPurchases, caller).filter((purchase) => fits(purchase, filter))
  return pageOf(newestFirst(found, 'createTime').map(rowOf), { pageNum, pageSize })
})
answer(carCtrlPurcDetail, (carCtrlOrdNo, caller) => recordOf(groupPurchaseOf(carCtrlOrdNo, caller)))

/** A stored purchase, which may be sent once more in this state only. */
function stored(carCtrlOrdNo: string | undefined, state: string, caller: Caller) {
  // The purchase is looked up before its state is judged, so another company's is reported as
  // missing and gives away nothing of its state.
  const purchase = groupPurchaseOf(carCtrlOrdNo ?? '', caller)
  return purchase.carCtrlSts === state ? purchase : refuse('集采单当前状态不支持该操作')
}

// A number in the form means that a cancelled purchase is bought after all and keeps its number;
// without one a new purchase is begun.
answer(carCtrlPurc, (form, caller) =>
  submit(form.carCtrlOrdNo ? stored(form.carCtrlOrdNo, 'PURC_CANCEL', caller) : newPurchase(caller), form, caller),
)
answer(carCtrlPurcEdit, (form, caller) => submit(stored(form.carCtrlOrdNo, 'PURC_BACK', caller), form, caller))
// Changing an approved purchase is possible only until its contract is signed, and the change goes
// through approval again like a new form.
answer(editCarCtrl, (form, caller) => submit(stored(form.carCtrlOrdNo, 'PURC_SIGN', caller), form, caller))

answer(carCtrlPurcAdvPreview, ({ templateCode }) => {
  if (!templateCode) refuse('请选择电子合同')
  // The preview gets a number of its own, so it is tied to no purchase and nothing is stored.
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
})

answer(carCtrlPurcCancel, ({ carCtrlOrdNo, cancelReason, cancelFileList = [] }, caller) =>
  applyForCancellation(groupPurchaseOf(carCtrlOrdNo, caller), cancelReason, cancelFileList, caller),
)

answer(carCtrlPurcSign, ({ carOrderNo, kvrsFileDtoList }, caller) =>
  signOnPaper(groupPurchaseOf(carOrderNo, caller), kvrsFileDtoList),
)

answer(carInfoHandle, ({ carCtrlOrdNo }, caller) => {
  const purchase = groupPurchaseOf(carCtrlOrdNo, caller)
  // Once the orders exist a second call is refused, so no car can get two of them.
  if (!purchase.isApproved || ordersOf(purchase).length) refuse('集采单当前状态不支持该操作')
  giveOrders(purchase, caller)
  goOnPaying(purchase)
})

// Its cars, its seller and who is paid

answer(checkCarInfo, (car, caller) => {
  // A missing price and text that is no number both become NaN, which fails every comparison.
  // Asking for >= 0 and negating it refuses them along with negative prices, while < 0 would let
  // them through.
  if (!(Number(car.purcPrice || NaN) >= 0)) refuse('请输入采购价')
  if (car.carInputMethod === 'BT') {
    // '3' passes, while 0, 1.5 and a missing number are refused.
    if (!(Number.isInteger(Number(car.carNum)) && Number(car.carNum) > 0)) refuse('采购数量至少为1')
  } else if (isBought(car.vinNo ?? '', caller, (order) => !isOwnCar(order, car))) refuse('该车辆已有采购订单')
})

answer(checkSellerInfo, ({ sellerTyp, sellerCerType, sellerIdCrad }) => {
  // Seventeen digits and then a digit or an X. A company ('02'), another kind of document and a
  // number not yet filled in are let through.
  if (sellerTyp !== '02' && sellerCerType === 'IDCARD' && sellerIdCrad && !/^\d{17}[\dXx]$/.test(sellerIdCrad))
    refuse('请输入正确的身份证号')
})

answer(checkRecipientInfo, ({ sellerRecAcct }) => {
  // The account may be left out; if given, it must be 8 to 30 digits without spaces.
  if (sellerRecAcct && !/^\d{8,30}$/.test(sellerRecAcct)) refuse('请输入正确的银行卡号')
})

answer(generateVin, newVin)

answer(editVin, ({ carCtrlOrdNo, carInfoList }, caller) => {
  const purchase = groupPurchaseOf(carCtrlOrdNo, caller)
  // All changes are gathered before the first is made, so an unknown order stops the call with
  // every VIN as it was, and two cars can swap theirs. Rows without a new VIN, or with the same
  // one, drop out as empty lists.
  const changes = carInfoList.flatMap(({ carOrderNo, newVinNo: vinNo }) => {
    if (!vinNo) return []
    const order = ordersOf(purchase).find((one) => one.carOrderNo === carOrderNo) ?? refuse('订单不存在')
    return vinNo === order.vinNo ? [] : [{ order, vinNo }]
  })
  changeVins(purchase, changes, caller)
})

// Payees are tied to a purchase by bizNo alone: the key of the form before it is sent, the number
// of the purchase afterwards.
answer(recList, ({ bizNo, type }, caller) =>
  allOwn(payees, caller).filter((payee) => payee.bizNo === bizNo && payee.type === type),
)

// Its money

answer(otherDetails, ({ orderNo, bizScene }, caller) => summaryOf(groupPurchaseOf(orderNo, caller), bizScene))

const isFound = (words: string, { carBrand, vinNo, purcerNickNm, carOrderNo, carNo }: ReturnType<typeof shown>) =>
  holds(words, carBrand, vinNo, purcerNickNm, carOrderNo, carNo)

answer(payCarList, ({ carCtrlOrdNo, carBrandVinNo, bizScene = '02', filterCompleteFlag, ...page }, caller) => {
  const purchase = groupPurchaseOf(carCtrlOrdNo, caller)
  // With 'Y' a car is left out once it is paid for in the given scene, so the same car can be
  // settled under '02' and still open under 'BPSP'.
  const cars = filterCompleteFlag === 'Y' ? unpaidCars(purchase, bizScene) : ordersOf(purchase)
  const found = cars.filter((order) => isFound(carBrandVinNo, shown(order)))
  return pageOf(
    found.map((order) => payCarOf(purchase, order)),
    page,
  )
})

// The cars and the service fee are summed apart because they are paid in separate scenes. The
// number counts all orders, paid or not.
answer(payCarListSummary, ({ carCtrlOrdNo }, caller) => {
  const purchase = groupPurchaseOf(carCtrlOrdNo, caller)
  const cars = ordersOf(purchase)
  return {
    carNum: cars.length,
    toPaySumPrice: leftOf(purchase, cars, '02'),
    toPayServiceSumPrice: leftOf(purchase, cars, 'BPSP'),
  }
})

answer(carCtrlCarList, ({ carCtrlOrdNo, searchValue }, caller) =>
  ordersOf(groupPurchaseOf(carCtrlOrdNo, caller))
    .map(shown)
    .filter((car) => isFound(searchValue, car)),
)

answer(payApplyFlow, (form, caller) => void applyForPayment(form, caller))

// Its supplementary agreements

const agreementsOf = ({ carCtrlOrdNo }: GroupPurchase) =>
  agreements().filter(({ record }) => record.carOrderNo === carCtrlOrdNo)

answer(inspectContractSignInfo, ({ carCtrlOrdNo, templateCode }, caller) => ({
  signList: recordedSigners(groupPurchaseOf(carCtrlOrdNo, caller), templateCode),
}))

answer(replContractView, (form, caller) => {
  // A preview goes through the same checks as the application, so it is refused for the same
  // reasons, but no flow is started. A contract on paper has no document to show.
  const { documentUrl } = drawUp(groupPurchaseOf(form.carCtrlOrdNo, caller), form)
  return { ossFilePath: wholeLink(documentUrl ?? refuse('线下合同不支持预览')) }
})

answer(replContractApply, (form, caller) => {
  const purchase = groupPurchaseOf(form.carCtrlOrdNo, caller)
  // Drawing up comes first, so a refusal there leaves no flow behind.
  applyFor(purchase, drawUp(purchase, form), caller)
})

answer(replContractList, ({ carCtrlOrdNo }, caller) =>
  newestFirst(agreementsOf(groupPurchaseOf(carCtrlOrdNo, caller)), 'createTime').map(agreementRow),
)

// The request names only the task, so it is looked for among all agreements of the caller's
// company and not within one purchase.
answer(replContractDetail, ({ ordTaskId }, caller) =>
  agreementOf(allOwn(agreements(), caller).find((flow) => flow.ordTaskId === ordTaskId) ?? refuse('合同不存在')),
)

answer(replContractUpload, ({ ordTaskId, kvrsFileDtoList }, caller) =>
  signWithPaper(ordTaskId, kvrsFileDtoList, caller),
)

answer(replContractCancel, ({ ordTaskId }, caller) => {
  // The agreement is only marked, and its flow stays where it is.
  contractInSigning(ordTaskId, caller).isCancelled = true
})
