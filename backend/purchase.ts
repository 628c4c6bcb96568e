import { AdvPreviewPurch, applyUpdate, isBlackAccQur, qryRepurchaseCar } from '@/api/orderForm'
import {
  applyAgain,
  buyContractPaper,
  carDetailQuery,
  loanApply,
  purchaseCancel,
  type PurchaseApplication,
  type StoredPurchase,
} from '@/api/purchase'
import { orderApproval } from './cars/approval'
import { cancel } from './cars/cancel'
import { addPaper, paperContract, signOnPaper } from './cars/contracts'
import { move } from './cars/moves'
import type { Order } from './cars/record'
import { cardOf, shown } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber, Records, without } from './core/records'
import type { Context } from './core/sessions'
import { now } from './core/time'
import { startFlow } from './core/workflow'
import { contractAddress } from './documents/contracts'
import { keepExchange } from './orderForm'
import { movePayees, payeesOf } from './payee'
import { entered } from './quickEnter'
import { carPicture } from './sample/carPicture'
import { sampleApplication } from './sample/purchases'

orderApproval({
  code: '70',
  passed: 'approvePurchase',
  returned: 'returnPurchase',
  statuses: ['041', '042', '061'],
})

answer(purchaseCancel, ({ carOrderNo, cancelReason }, context) =>
  cancel(orderOf(carOrderNo, context), 'purcCancelStatus', context, cancelReason),
)

answer(buyContractPaper, ({ carOrderNo, kvrsFileDtoList }, context) =>
  signOnPaper(orderOf(carOrderNo, context), '03', kvrsFileDtoList),
)

/** Purchases as their forms have sent them. */
const applications = new Records<StoredPurchase & { carOrderNo: string }>('carOrderNo')

type Application = Omit<StoredPurchase, 'carFiles'>

/** What the order itself takes over from the form. */
function orderPartOf(form: Application, order?: Order): Partial<Order> {
  const ordCarFiles = readGroups(form.kvrsFileDtoList)
  const photo = ordCarFiles.find(({ fileType }) => fileType === 'OUT')?.filePathVoList[0]?.ossFilePathList[0]
  const { vinNo, carBrand, carModelId, carBodyType = '', appeColor = '' } = form
  const { carNo, mileage, firstLicDt, tagIdList, purcCarSourceId } = form as Partial<Order>
  const { ownerAccProperty, traderId, traderName, purcRemarkFormParms } = form as Partial<Order>
  return {
    ...{ vinNo, carBrand, carModelId, carBodyType, carNo, mileage, firstLicDt, tagIdList, purcCarSourceId },
    ...{ ownerAccProperty, traderId, traderName, purcRemarkFormParms, ordCarFiles },
    carColor: appeColor,
    carPic: photo ?? order?.carPic ?? carPicture(appeColor, carBodyType === '7'),
    purcTyp: form.purcTyp as Order['purcTyp'],
    purcPrice: Number(form.purcPrice),
    purcSignMethod: form.purcSignMethod as Order['purcSignMethod'],
    carSellerName: form.signSaleVo?.sellerName || '未填写',
  }
}

function check({ vinNo = '', purcPrice, traderName, carBrand }: Application) {
  if (vinNo.length !== 17) refuse('请输入正确的VIN码')
  if (!Number.isFinite(Number(purcPrice || NaN))) refuse('请输入采购价')
  if (!traderName || !carBrand) refuse('请完善采购信息')
}

/** Puts what was sent into the order and has it approved. A contract on paper comes along with it. */
function submit(order: Order, form: Application, context: Context, as: 'applyPurchase' | 'changePurchase') {
  const files = readGroups(form.purcOfflineContractFileDtoList).flatMap(({ filePathVoList }) => filePathVoList)
  const isSignedAgain = (form as { resignPurcContractFlg?: string }).resignPurcContractFlg === 'Y'
  move(order, as, orderPartOf(form, order))
  if (files.length || isSignedAgain) {
    const others = order.contractInfoList.filter(({ contractBusiType }) => contractBusiType !== '03')
    order.contractInfoList = files.length ? [...others, paperContract('03')] : others
    order.contractOfflineFiles = order.contractOfflineFiles?.filter(({ fileType }) => fileType !== '113')
    if (files.length) addPaper(order, '03', files)
  }
  const { carOrderNo } = order
  applications.add({ ...form, carOrderNo })
  keepExchange(carOrderNo, form)
  if (order.ordSts === '041') startFlow('70', context, cardOf(order))
  return { carOrderNo }
}

/** A car that was entered before becomes a purchase; any other gets an order. */
function orderFor({ vinNo = '' }: Application, context: Context): Order {
  const { user, company } = context
  const isUnderWay = (order: Order) =>
    order.compId === company.id && order.vinNo === vinNo && !['SOLD', 'ABANDON'].includes(shown(order).carStatus)
  const found = entered(vinNo, context)
  if (found) return found
  if (orders.find(isUnderWay)) refuse('该车辆已有采购订单')
  return {
    carId: newNumber('CAR'),
    carOrderNo: newNumber('CO'),
    compId: company.id,
    ordSts: '00',
    ordCrtTm: now().replace(/\D/g, ''),
    contractInfoList: [],
    paidAmt: 0,
    purcPersonId: user.id,
    purcerNickNm: user.name,
  } as unknown as Order
}

answer(loanApply, (form, context) => {
  check(form)
  const order = orders.add(orderFor(form, context))
  movePayees(form.recInfo?.[0] ?? '', order.carOrderNo, context)
  return submit(order, form, context, 'applyPurchase')
})

answer(applyAgain, (form, context) => {
  check(form)
  return submit(orderOf(form.carOrderNo, context), form, context, 'applyPurchase')
})

answer(applyUpdate, (form, context) => {
  check(form)
  submit(orderOf(form.carOrderNo, context), form, context, 'changePurchase')
})

/** What the purchase was sent with; an order that never was has what its own record tells. */
answer(carDetailQuery, ({ carId }, { company }) => {
  const order = orders.find((car) => car.carId === carId && car.compId === company.id) ?? refuse('车辆不存在')
  const form: Application = applications.get(order.carOrderNo) ?? sampleApplication(order)
  const isSigned = order.contractInfoList.some(
    ({ contractBusiType, contractStatus }) => contractBusiType === '03' && contractStatus === 'S',
  )
  return {
    ...without(form, 'kvrsFileDtoList', 'recInfo', 'carOrderNo'),
    carFiles: order.ordCarFiles,
    purcOfflineContractFileRspVo: order.contractOfflineFiles?.filter(({ fileType }) => fileType === '113') ?? [],
    purcContractSignFlg: isSigned && order.purcSignMethod !== 'OFFLINE' ? 'Y' : 'N',
  }
})

answer(AdvPreviewPurch, (form) => {
  if (!(form as PurchaseApplication).templateCode) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: contractAddress(newNumber('YL')) }
})

answer(qryRepurchaseCar, ({ vinNo }, { company }) => {
  const isSold = orders.find((order) => order.compId === company.id && order.vinNo === vinNo && order.ordSts === '14')
  return { buyBackCarFlg: isSold ? 'Y' : 'N' }
})

/** Whom the bank doesn't open electronic accounts for. */
const blacklist = ['赵文博']

answer(isBlackAccQur, ({ recInfo }, context) => {
  const payees = recInfo.flatMap((key) => payeesOf(key, context))
  const recName = payees.find(({ sellerRecName }) => blacklist.includes(sellerRecName))?.sellerRecName
  return { blackFlag: recName ? 'Y' : 'N', recName }
})
