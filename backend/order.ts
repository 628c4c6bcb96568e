import {
  detailQueryNew,
  orderDetailInfo,
  ordFeeList,
  ordRemarkParamUpdDetail,
  qurIncExpDetails,
  type RemarkChange,
  sellOrdDetailQuery,
} from '@/api/order'
import { moneyOf } from './cars/money'
import { shown } from './cars/shown'
import { orderOf } from './cars/store'
import { sumOf } from './core/amounts'
import { answer } from './core/answer'
import { pageOf } from './core/lists'
import { flowOf } from './core/workflow'

answer(
  ordRemarkParamUpdDetail,
  ({ instanceId }, caller) => flowOf(instanceId, caller).record as unknown as RemarkChange,
)

answer(sellOrdDetailQuery, ({ carOrderNo }, caller) => ({
  fastSellFlag: orderOf(carOrderNo, caller).sale?.fastSellFlag,
}))

type Entry = ReturnType<typeof moneyOf>[number]

const ofKind = (entries: Entry[], wanted: Entry['kind']) => entries.filter(({ kind }) => kind === wanted)
const totalOf = (entries: Entry[]) => sumOf(entries.map(({ feeAmt }) => feeAmt))

answer(qurIncExpDetails, ({ carOrderNo }, caller) => {
  const entries = moneyOf(orderOf(carOrderNo, caller))
  const payCarDetail = ofKind(entries, 'paid')
  const incomeCarDetail = ofKind(entries, 'received')
  const unpaidFeeDetail = ofKind(entries, 'unpaid')
  return {
    payCarDetail,
    incomeCarDetail,
    unpaidFeeDetail,
    expendAmt: totalOf(payCarDetail),
    incomeAmt: totalOf(incomeCarDetail),
    unpaidAmt: totalOf(unpaidFeeDetail),
  }
})

answer(ordFeeList, ({ carOrderNo, ...page }, caller) => {
  const fees = moneyOf(orderOf(carOrderNo, caller)).filter(({ isPrice }) => !isPrice)
  const paid = ofKind(fees, 'paid')
  const received = ofKind(fees, 'received')
  return {
    incomeFeeAmt: totalOf(received),
    payFeeAmt: totalOf(paid),
    incomeFeeListRspVoPage: pageOf(received, page),
    payFeeListRspVoPage: pageOf(paid, page),
  }
})

answer(detailQueryNew, ({ carOrderNo }, caller) => {
  const order = shown(orderOf(carOrderNo, caller))
  const { purcerNickNm, traderName = '', ordCarFiles, tagIdList = [], sellCompleteTime: sellDt } = order
  return {
    ordBaseInfoVo: {
      ...order,
      purcPerson: purcerNickNm,
      purcOperator: purcerNickNm,
      traderName,
      deptName: caller.company.name,
      createTime: order.ordCrtTm,
      carMercNm: caller.company.name,
    },
    ordCarInfoVo: { ...order, tagIdList, tagList: tagIdList.map((tagId) => ({ tagId })) },
    ordPurcInfoVo: {
      traderPersonFiles: ordCarFiles,
      ordFiles: ordCarFiles,
      ossPurcRemarkFormParms: order.purcRemarkFormParms,
    },
    ordSellInfoVo: sellDt
      ? { sellDt, traderPersonFiles: [], ordFiles: [], ossSellRemarkFormParms: order.sellRemarkFormParms }
      : undefined,
  }
})

answer(orderDetailInfo, (carOrderNo, caller) => ({ ...shown(orderOf(carOrderNo, caller)) }))
