/*
 * Answers the calls about query orders: channels and their prices, the list, a single order,
 * cancelling, and the finished queries of a VIN. List and detail pass orders through read, which
 * may move them on by one state, and then through shown, which picks the fields to send.
 * Cancelling and stsQuery take the stored state as it is.
 */
import { cnlPayAmtList, queryCancel, queryDetailQuery, queryOrd, stsQuery } from '@/api/queryOrder'
import { queryAt } from '@/dict/queryOrder'
import { answer, refuse } from './core/answer'
import { hasValues, holds, newestFirst, pageOf } from './core/lists'
import { allOwn, only } from './core/records'
import { priceRange, queries, queryOf, type QueryOrder, read, reportAddress } from './queries/store'
import { queryChannels } from './sample/queryPrices'

answer(cnlPayAmtList, ({ qryTyp }) =>
  queryChannels
    .filter((channel) => channel.qryTyp === qryTyp)
    .map(({ cnlCode, productCode, price, logo }) => ({
      cnlCode,
      productCode,
      actualTotalFee: price,
      cnlLogoUrl: logo,
      reportSampleOssUrl: reportAddress(`sample-${qryTyp}`),
    })),
)

const shown = (query: QueryOrder) => ({
  ...only(query, 'carQryOrdNo', 'qryTyp', 'ordSts', 'vinNo', 'modelNm', 'createTime', 'actualPayAmt', 'payType'),
  ...only(query, 'outTradeNo', 'kvrsFileRespVoList'),
  reportOssUrl: query.reportSuccTime && reportAddress(query.carQryOrdNo),
})

answer(queryOrd, ({ qryTyp, ordSts, searchValue, ...page }, caller) => {
  // Reading comes before the filter on ordSts, so an order is matched by the state that it is
  // shown with. It also moves on orders that the filter or the page leaves out.
  const found = allOwn(queries, caller)
    .filter((query) => query.qryTyp !== priceRange)
    .map(read)
    .filter((query) => hasValues({ qryTyp, ordSts })(query) && holds(searchValue, query.vinNo, query.carQryOrdNo))
  const { content, totalElements } = pageOf(newestFirst(found, 'createTime'), page)
  return { content: content.map(shown), totalElements }
})

answer(queryDetailQuery, ({ carQryOrdNo }, caller) => shown(read(queryOf(carQryOrdNo, caller))))

answer(queryCancel, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  if (query.ordSts !== queryAt.paying) refuse('该订单不能取消')
  query.ordSts = queryAt.cancelled
})

const week = 7 * 86_400_000

answer(stsQuery, ({ vinNo }, caller) => {
  // These orders aren't read, so asking here doesn't bring a running query closer to its end. A
  // report from 8 days ago is still listed, but with rptFlg false.
  const finished = allOwn(queries, caller).filter(
    (query) => query.vinNo === vinNo && query.ordSts === queryAt.succeeded,
  )
  return {
    carQryOrdStsVos: newestFirst(finished, 'createTime').map(({ qryTyp, carQryOrdNo, reportSuccTime, createTime }) => ({
      cnlTyp: qryTyp,
      cnlOrdNo: carQryOrdNo,
      rptFlg: Date.now() - Date.parse(reportSuccTime ?? createTime) < week,
    })),
  }
})
