/*
 * Answers the calls about valuing a car: a quick price check, paid reports, manual valuations with
 * photos, and refunds. Paid ones are placed as queries through placeWithVoucher and later found
 * again by queryOf for the caller. The state of the query and its reportSuccTime then decide what
 * may be paid, read, sent again or refunded.
 */
import {
  artificialEst,
  artificialEstDetail,
  carEst,
  cdtEstApply,
  cdtEstDetailQuery,
  estRegion,
  fastEst,
  payUrl,
  refundOrder,
} from '@/api/valuation'
import { queryAt } from '@/dict/queryOrder'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newNumber, only } from './core/records'
import type { Caller } from './core/sessions'
import { placeWithVoucher } from './queries/placing'
import { basicValuation, conditionReport } from './queries/reports'
import { begin, queryOf } from './queries/store'
import { modelOf } from './sample/carModels'
import { regions } from './sample/regions'

/** A used car that costs nearly as much as a new one is a risk. */
answer(fastEst, ({ modelId, purcPrice }) => {
  const model = modelOf(modelId)
  // With a guide price of 20 the limit is 180000: a purchase at 180000 passes, one at 180001 is a
  // risk. An unknown model counts as no risk.
  const isRisky = model && Number(purcPrice) > Number(model.modelGuidePrice) * 9000
  const riskMesg = '采购价高于市场参考价，存在价格风险，请确认是否继续提交'
  return {
    cnlTyp: 'FAST_EST',
    cnlOrdNo: newNumber('GJ'),
    ...(isRisky ? { riskType: '02', riskMesg } : { riskType: '01' }),
  }
})

answer(payUrl, ({ carQryOrdNo }, caller) => {
  const { ordSts, actualPayAmt } = queryOf(carQryOrdNo, caller)
  return ordSts === queryAt.paying ? { payAmt: actualPayAmt } : refuse('该订单无需支付')
})

const two = (number: number) => String(number).padStart(2, '0')

// Numbers follow from positions in the list: the second city of the third province gets 13, 02 and
// 00, so "130200". Reordering regions changes them.
answer(estRegion, () =>
  regions.map(({ provinceName, cityRespVos = [] }, province) => ({
    n: provinceName,
    c: cityRespVos.map(({ cityName }, city) => ({ n: cityName, i: `${two(province + 11)}${two(city + 1)}00` })),
  })),
)

answer(cdtEstApply, ({ vinNo, couponCode, ...form }, caller) => {
  const told = only(form, 'cityNm', 'firstLicDt', 'mileage', 'carProp')
  return placeWithVoucher({ qryTyp: '02', vinNo, told }, couponCode, caller)
})

answer(cdtEstDetailQuery, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  // A query of another kind, or one without its report, gives an empty answer here, whereas carEst
  // refuses.
  return query.reportSuccTime && query.qryTyp === '02' ? conditionReport(query) : {}
})

answer(carEst, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  return query.reportSuccTime ? basicValuation(query) : refuse('估值报告尚未生成')
})

const info = ['stockPlace', 'engineNo', 'carNo', 'carFactoryDate', 'carRegDate', 'blowdown', 'gearboxType'] as const

/** The product of each edition of a manual valuation. */
const products: Record<string, string> = { '03': '05', '04': '06' }
/**
 * Looks products up backwards: "05" gives "03", and a query that isn't a manual valuation gives
 * undefined.
 */
const editionOf = (qryTyp: string) => Object.keys(products).find((estTyp) => products[estTyp] === qryTyp)

/** A valuation that the appraiser has sent back. */
function returned(carQryOrdNo: string, caller: Caller) {
  const query = queryOf(carQryOrdNo, caller)
  return query.ordSts === queryAt.returned ? query : refuse('该估值订单未被退回')
}

answer(artificialEst, ({ estTyp, vinNo, reqType, carQryOrdNo = '', couponCode, ...form }, caller) => {
  const kvrsFileRespVoList = readGroups(form.kvrsFileDtoList)
  if (!kvrsFileRespVoList.length) refuse('请上传车辆照片')
  const told = only(form, ...info)
  const qryTyp = products[estTyp] ?? refuse('请选择估值类型')
  // Only "02" sends a returned valuation again; anything else places a new query.
  if (reqType !== '02') return placeWithVoucher({ qryTyp, vinNo, told, kvrsFileRespVoList }, couponCode, caller)
  const query = returned(carQryOrdNo, caller)
  // The returned query is used on, so its edition has to stay the one it was placed with.
  if (qryTyp !== query.qryTyp) refuse('请提交已付款的估值类型')
  // Changes the stored query in place before begin runs, and clears the regRspVos of the earlier
  // round.
  Object.assign(query, { vinNo, told, kvrsFileRespVoList, regRspVos: undefined })
  begin(query)
  return { carQryOrdNo }
})

answer(artificialEstDetail, ({ carQryOrdNo }, caller) => {
  const { qryTyp, vinNo, told, regRspVos, kvrsFileRespVoList } = queryOf(carQryOrdNo, caller)
  const estTyp = editionOf(qryTyp) ?? refuse('人工估值订单不存在')
  return { ...told, estTyp, vinNo, regRspVos, kvrsFileDtoList: kvrsFileRespVoList }
})

// Looking the query up through returned means that one in another state is refused before its
// state is touched.
answer(refundOrder, ({ carQryOrdNo }, caller) => void (returned(carQryOrdNo, caller).ordSts = queryAt.refunded))
