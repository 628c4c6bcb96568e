/*
 * Answers questions about brands, series and models from the sample catalogue, and about the cars
 * on sale or in store that refer to it. Choosing by hand goes from brand to series to model by
 * their ids. Starting from a VIN, queryCarModel gives the candidate models, and
 * carVinModelDifference tells by which traits they can be told apart.
 */
import {
  carBrand,
  carConfigDetail,
  carModel,
  carModelDetailQuery,
  carSerial,
  carVinModelDifference,
  qryCarBodyTypeInfo,
  queryCarModel,
  querySaleCarBrandModelList,
  type VinModel,
} from '@/api/carModel'
import { carsOf } from './cars/shown'
import { orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { configOf } from './sample/carConfigs'
import { brands, modelOf, models, modelsOfVin, series, type SampleModel, type Traits } from './sample/carModels'

answer(carBrand, ({ brandFirstLetter }) =>
  brands.filter((brand) => !brandFirstLetter || brand.brandFirstLetter === brandFirstLetter),
)
answer(carSerial, ({ carBrandId }) => series.filter((one) => one.carBrandId === carBrandId))
answer(carModel, ({ carSeriesId }) => models.filter((model) => model.carSeriesId === carSeriesId))

answer(querySaleCarBrandModelList, (_, { company }) => {
  const onSale = carsOf(company.id).filter(({ ordStage }) => ordStage === '20')
  // A set, so that several cars of one series list it once. A car whose model isn't in the
  // catalogue adds undefined, which matches no series.
  const seriesOnSale = new Set(onSale.map(({ carModelId }) => modelOf(carModelId)?.carSeriesId))
  return brands
    .map((brand) => ({
      ...brand,
      saleCarSeriesList: series
        .filter(({ carBrandId, carSeriesId }) => carBrandId === brand.carBrandId && seriesOnSale.has(carSeriesId))
        .map((one) => ({ ...one, carBrandName: brand.carBrandName })),
    }))
    .filter(({ saleCarSeriesList }) => saleCarSeriesList.length)
})

answer(carModelDetailQuery, ({ modelId }) => modelOf(modelId) ?? refuse('车型不存在'))
// An unknown model gives an undefined body type here, whereas carModelDetailQuery refuses it.
answer(qryCarBodyTypeInfo, ({ carModelId }) => ({ carBodyType: modelOf(carModelId)?.carBodyType }))

answer(carConfigDetail, ({ carId }) => {
  const car = orders.find((order) => order.carId === carId) ?? refuse('车辆不存在')
  const model = modelOf(car.carModelId)
  // A missing car is refused, but a car whose model isn't in the catalogue just has an empty
  // configuration.
  return model ? configOf(model) : {}
})

const short = ({ carModelId, modelName, modelGuidePrice }: SampleModel): VinModel => ({
  carModelId,
  modelName,
  modelPrice: modelGuidePrice,
})

answer(queryCarModel, ({ vinNo }) => {
  const matches = modelsOfVin[vinNo] ?? []
  // The first candidate also fills the top level of the answer. For an unknown VIN there is none,
  // spreading undefined adds nothing, and only an empty carVinModelList remains.
  return { ...matches[0], carVinModelList: matches.map(short) }
})

/**
 * The Record type demands a label for each trait. The order of the keys is the order in which
 * differences are answered.
 */
const traits: Record<keyof Traits, string> = {
  modelYear: '年款',
  engine: '发动机',
  gearbox: '变速箱',
  trim: '配置版本',
}

answer(carVinModelDifference, ({ vinNo, modelIdList }) => {
  const candidates = (modelsOfVin[vinNo] ?? []).filter(({ carModelId }) => modelIdList.includes(carModelId))
  // Groups the candidates by each trait and keeps the traits that divide them. With model years
  // 2020, 2020 and 2021 and one shared gearbox, modelYear yields two groups, of two models and
  // one, while gearbox yields a single group and is dropped.
  return (Object.keys(traits) as (keyof Traits)[])
    .map((key) => ({
      key,
      name: traits[key],
      differenceModelIdList: [...new Set(candidates.map((model) => model[key]))].map((difference) => ({
        difference,
        modelIdBody: candidates.filter((model) => model[key] === difference).map(short),
      })),
    }))
    .filter(({ differenceModelIdList }) => differenceModelIdList.length > 1)
})
