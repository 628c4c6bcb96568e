import { endpoint, listEndpoint } from './endpoint'

export interface CarBrand {
  carBrandId: string
  carBrandName: string
  brandFirstLetter: string
  carBrandLogo?: string
}

export interface CarSerial {
  carSeriesId: string
  seriesName: string
  /** the maker, by which the list is grouped */
  carFctName: string
  carBrandId: string
}

export interface CarModel {
  carModelId: string
  modelName: string
  modelYear: string
  modelGuidePrice: string
}

export const carBrand = listEndpoint<{ brandFirstLetter: string }, CarBrand>('POST /kvrs/pub/carBrand/listQuery')
export const carSerial = listEndpoint<{ carBrandId: string }, CarSerial>('POST /kvrs/pub/carSerial/listQuery')
export const carModel = listEndpoint<{ carSeriesId: string; carBrandId: string }, CarModel>(
  'POST /kvrs/pub/carModel/listQuery',
)
export const carModelDetailQuery = endpoint<
  { modelId: string },
  CarModel & { carBrandId: string; carSeriesId: string }
>('POST /kvrs/pub/carModel/detailQuery')
/** A brand of which cars are on sale, with their series. */
export interface SaleCarBrand extends CarBrand {
  saleCarSeriesList: { carSeriesId: string; seriesName: string; carBrandId: string; carBrandName: string }[]
}

/** A series of which cars are on sale. Without a series it is the whole brand, without a brand all cars. */
export type SeriesOnSale = SaleCarBrand['saleCarSeriesList'][number]

/** A model, or a series, as the user picks it. */
export interface ModelEntry {
  VehicleId: string
  name: string
  /** of a model */
  modelGuidePrice?: string
}

/** of one share, or of the whole company */
export const querySaleCarBrandModelList = listEndpoint<{ shareId?: string }, SaleCarBrand>(
  'POST /app/carMng/carInfo/querySaleCarBrandModelList',
)

/** A model that a VIN may belong to. */
export interface VinModel {
  carModelId: string
  modelName: string
  /** price of the new car in ten thousand yuan */
  modelPrice: string
}

/** A property in which models differ, with the models that have each value. */
export interface ModelDifference {
  key: string
  name: string
  differenceModelIdList: { difference: string; modelIdBody: VinModel[] }[]
}

/** The best match also stands beside the list. */
export interface VinModels extends Partial<Omit<CarModel, 'modelYear'>> {
  carVinModelList?: VinModel[]
}

export const queryCarModel = endpoint<{ vinNo: string }, VinModels>('POST /app/carMng/vinNo/queryCarModel')
export const carVinModelDifference = listEndpoint<{ vinNo: string; modelIdList: string[] }, ModelDifference>(
  'POST /app/carMng/vinNo/carVinModelDifference',
)
export const qryCarBodyTypeInfo = endpoint<{ carModelId: string }, { carBodyType?: string }>(
  'POST /app/carMng/qryCarBodyTypeInfo',
)

type Texts<Field extends string> = Partial<Record<Field, string>>

export type ModelData = Texts<
  'fullName' | 'factoryType' | 'classType' | 'engine' | 'gearboxType' | 'highSpeed' | 'driveType' | 'isLcv'
>
/** Among others the wheelbase, the front and the rear track. */
export type BodyData = Texts<
  'carSize' | 'zj' | 'ljQ' | 'ljH' | 'quality' | 'struct' | 'doors' | 'seats' | 'tank' | 'luggage'
>
export type EngineData = Texts<
  | ('engineType' | 'engineExhaustForFloat' | 'engineIntake' | 'engineFuel' | 'engineMaxPower')
  | ('engineMaxPowerSpeed' | 'engineMaxNj' | 'engineMaxNjSpeed' | 'engineEnvirStandard' | 'oilWear')
>
/** Electric motors, Q in front and H behind, with their battery. */
export type MotorData = Texts<
  | ('electricMiles' | 'electricFast' | 'electricSlow' | 'electricFastPercent' | 'electricType')
  | ('electricMotorNum' | 'electricLayout' | 'electricBattery' | 'electricCapacity' | 'batteryWarranty')
  | ('electricPower' | 'electricNj' | 'electricPoweConsume' | 'electricQPower' | 'electricQNj')
  | ('electricHPower' | 'electricHNj' | 'sytemComplexPower' | 'sytemComplexNj')
>
export type GearboxData = Texts<'gearboType' | 'gearNum'>

/** The configuration of a car as its maker gives it. */
export interface CarConfig {
  baseInfo?: ModelData
  carBody?: BodyData
  engine?: EngineData & MotorData
  gearBox?: GearboxData
  /** further groups by their names, each a text of "name=value" with commas between, at times in braces */
  modelInfo?: Record<string, unknown>
}

/** Reads the configuration of a car, for visitors of a shared car too. */
export const carConfigDetail = endpoint<{ carId: string }, CarConfig>('POST /kvrs/share/carInfo/configDetail', {
  notoken: true,
})
