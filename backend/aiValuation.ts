/*
 * Answers the calls to apply for a car valuation, to read one and to list them. An application
 * becomes a query order for a price range that carries the car with it. The prices aren't stored:
 * they are worked out from the car and the order's creation time whenever a succeeded order is
 * shown.
 */
import { aiValuationApply, aiValuationDetail, aiValuationList, type AiValuationOrder } from '@/api/aiValuation'
import { queryAt } from '@/dict/queryOrder'
import { answer, refuse } from './core/answer'
import { hasValues, holds, newestFirst, pageOf } from './core/lists'
import { allOwn, only } from './core/records'
import { placeAtChannel } from './queries/placing'
import { dateOf, rounded, worthOf } from './queries/reports'
import { priceRange, queries, queryOf, type QueryOrder, read } from './queries/store'
import { brands, modelOf } from './sample/carModels'
import { badge } from './sample/logos'

/**
 * In milliseconds, as Date.parse counts.
 */
const day = 86_400_000

/** What dealers have paid for the model up to some months before. */
function bought(worth: number, { createTime }: QueryOrder, months: number) {
  // Each period is 30 days long and they follow one another backwards from the creation of the
  // order. For months = 2 it runs from 60 to 30 days before.
  const to = Date.parse(createTime) - (months - 1) * 30 * day
  const period: [string, string] = [dateOf(to - 30 * day), dateOf(to)]
  // Both limits rise with the distance in time. A worth of 10 gives 9.38 to 10.62 for the first
  // period and 9.54 to 10.86 for the third, before rounding.
  return { period, min: rounded(worth * (0.93 + months * 0.008)), max: rounded(worth * (1.05 + months * 0.012)) }
}

/** The prices of a finished valuation. */
function valued(query: QueryOrder) {
  const { carModelId, firstLicDt, mileage } = query.valuedCar!
  const model = modelOf(carModelId)
  // A first registration later than the order would give a negative age, so it counts as 0. A car
  // registered 730 days before is 2 years old.
  const years = Math.max(0, (Date.parse(query.createTime) - Date.parse(firstLicDt)) / (365 * day))
  // A model that is unknown or has no guide price is reckoned with 20.
  const worth = worthOf(model?.modelGuidePrice ?? 20, years, Number(mileage))
  const [one, two, three] = [1, 2, 3].map((months) => bought(worth, query, months))
  return {
    llmMinPriceWan: rounded(worth * 0.95),
    llmMaxPriceWan: rounded(worth * 1.06),
    recommendedPriceWan: worth,
    recentOneMonth: one!.period,
    minPurcPriceWan: one!.min,
    maxPurcPriceWan: one!.max,
    recentTwoMonth: two!.period,
    twoMinPurcPriceWan: two!.min,
    twoMaxPurcPriceWan: two!.max,
    recentThreeMonth: three!.period,
    threeMinPurcPriceWan: three!.min,
    threeMaxPurcPriceWan: three!.max,
  }
}

function shown(query: QueryOrder): AiValuationOrder {
  const car = query.valuedCar!
  // The brand is the first whose name begins the model text. Without a match there is no logo.
  const brand = brands.find(({ carBrandName }) => car.carBrandModel.startsWith(carBrandName))
  // Until the order has succeeded, the last spread gets false and adds no prices.
  return {
    ...car,
    ...only(query, 'carQryOrdNo', 'ordSts', 'startUserName', 'createTime', 'payType', 'actualPayAmt', 'outTradeNo'),
    logoUrl: brand && badge(brand.carBrandName),
    ...(query.ordSts === queryAt.succeeded && valued(query)),
  }
}

answer(aiValuationApply, ({ payType, ...form }, caller) => {
  const valuedCar = only(form, 'carBrandModel', 'carModelId', 'province', 'firstLicDt', 'mileage', 'color')
  // All six fields are required, so a single empty one refuses the application before an order is
  // placed.
  if (Object.values(valuedCar).some((value) => !value)) refuse('请完善车辆信息')
  return placeAtChannel({ qryTyp: priceRange, vinNo: '', valuedCar }, { payType }, caller)
})

answer(aiValuationDetail, ({ carQryOrdNo }, caller) => {
  const query = queryOf(carQryOrdNo, caller)
  return query.valuedCar ? shown(read(query)) : refuse('估值订单不存在')
})

answer(aiValuationList, ({ carBrandModel, province, ordSts, searchValue, ...page }, caller) => {
  // Queries without a car are dropped first, because shown relies on valuedCar. The other filters
  // come after read, so they compare the state that is also displayed.
  const found = allOwn(queries, caller)
    .filter(({ valuedCar }) => valuedCar)
    .map(read)
    .map(shown)
    .filter(
      (order) =>
        hasValues({ ordSts })(order) &&
        holds(province, order.province) &&
        holds(carBrandModel, order.carBrandModel) &&
        holds(searchValue, order.carBrandModel),
    )
  return pageOf(newestFirst(found, 'createTime'), page)
})
