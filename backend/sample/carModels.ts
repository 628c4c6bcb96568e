/*
 * Turns the text of library into the lists brands, series and models, once, while the module
 * loads. Lines are read from top to bottom, and each model joins the series above it, each series
 * the brand before it. Ids are counted from the length of the lists, so they depend on the order
 * of the lines. Lookups by id, by the beginning of a name and by VIN work on the finished lists.
 */
import type { CarBrand, CarModel, CarSerial } from '@/api/carModel'

/** What tells the models of a series apart. */
export interface Traits {
  modelYear: string
  engine: string
  gearbox: string
  trim: string
}

/**
 * Carries the ids of its brand and series and the body type, so that nobody has to look up the
 * series for them.
 */
export interface SampleModel extends CarModel, Traits {
  carBrandId: string
  carSeriesId: string
  carBodyType: string
}

/**
 * A line for each series: letter, brand, maker, name and body type. Indented below it its models: year, trim, engine,
 * gearbox and the price of the new car in ten thousand yuan.
 */
const library = `
A | 奥迪 | 一汽奥迪 | A4L | 2
  2020 | 40 TFSI 时尚动感型 | 2.0T | 7挡双离合 | 32.18
  2022 | 40 TFSI 豪华动感型 | 2.0T | 7挡双离合 | 34.98
  2022 | 45 TFSI quattro 臻选动感型 | 2.0T | 7挡双离合 | 40.18
A | 奥迪 | 一汽奥迪 | Q5L | 7
  2021 | 40 TFSI 豪华动感型 | 2.0T | 7挡双离合 | 42.88
  2021 | 45 TFSI 臻选动感型 | 2.0T | 7挡双离合 | 47.58
B | 宝马 | 华晨宝马 | 3系 | 2
  2020 | 325Li M运动套装 | 2.0T | 8挡手自一体 | 34.99
  2021 | 320i M运动套装 | 2.0T | 8挡手自一体 | 30.39
  2021 | 325Li M运动套装 | 2.0T | 8挡手自一体 | 34.99
  2021 | 330Li xDrive M运动套装 | 2.0T 高功率 | 8挡手自一体 | 40.99
B | 宝马 | 华晨宝马 | X3 | 7
  2022 | xDrive25i M运动套装 | 2.0T | 8挡手自一体 | 39.69
  2022 | xDrive30i 领先型 M运动套装 | 2.0T 高功率 | 8挡手自一体 | 44.26
B | 奔驰 | 北京奔驰 | C级 | 2
  2021 | C 260 L 运动版 | 1.5T | 9挡手自一体 | 33.98
  2022 | C 260 L 豪华版 | 1.5T | 9挡手自一体 | 35.49
B | 奔驰 | 北京奔驰 | GLC | 7
  2021 | GLC 260 L 4MATIC 动感型 | 2.0T | 9挡手自一体 | 39.98
  2021 | GLC 300 L 4MATIC 豪华型 | 2.0T 高功率 | 9挡手自一体 | 48.86
B | 本田 | 广汽本田 | 雅阁 | 2
  2020 | 260TURBO 豪华版 | 1.5T | CVT无级变速 | 19.98
  2022 | 260TURBO 精英版 | 1.5T | CVT无级变速 | 17.98
B | 本田 | 东风本田 | CR-V | 7
  2021 | 240TURBO 两驱风尚版 | 1.5T | CVT无级变速 | 18.98
  2021 | 锐·混动 2.0L 两驱净速版 | 2.0L 混动 | E-CVT无级变速 | 20.98
B | 比亚迪 | 比亚迪 | 汉 | 2
  2021 | EV 标准续航版豪华型 | 纯电动 | 单速变速箱 | 20.98
  2022 | DM-i 121KM 尊贵型 | 1.5T 混动 | E-CVT无级变速 | 22.38
B | 比亚迪 | 比亚迪 | 宋PLUS新能源 | 7
  2021 | DM-i 51KM 尊贵型 | 1.5L 混动 | E-CVT无级变速 | 15.48
  2021 | EV 旗舰型 | 纯电动 | 单速变速箱 | 18.68
B | 别克 | 上汽通用别克 | GL8 | 10
  2020 | ES陆尊 653T 豪华型 | 2.0T | 9挡手自一体 | 31.99
  2022 | 陆上公务舱 652T 舒适型 | 2.0T | 9挡手自一体 | 23.29
D | 大众 | 一汽-大众 | 迈腾 | 2
  2018 | 330TSI DSG 豪华型 | 2.0T | 7挡双离合 | 23.39
  2020 | 330TSI DSG 豪华型 | 2.0T | 7挡双离合 | 22.39
D | 大众 | 上汽大众 | 途观L | 7
  2021 | 330TSI 自动两驱智动豪华版 | 2.0T | 7挡双离合 | 23.58
  2021 | 380TSI 自动四驱R-Line越享版 | 2.0T 高功率 | 7挡双离合 | 27.98
F | 丰田 | 一汽丰田 | RAV4荣放 | 7
  2020 | 2.0L CVT两驱风尚版 | 2.0L | CVT无级变速 | 20.48
  2021 | 双擎 2.5L E-CVT四驱精英Plus版 | 2.5L 混动 | E-CVT无级变速 | 24.98
F | 丰田 | 广汽丰田 | 凯美瑞 | 2
  2021 | 2.0G 豪华版 | 2.0L | CVT无级变速 | 19.98
  2021 | 双擎 2.5HG 豪华版 | 2.5L 混动 | E-CVT无级变速 | 23.98
L | 理想 | 理想汽车 | L7 | 7
  2023 | Pro | 1.5T 增程 | 单速变速箱 | 33.98
  2023 | Max | 1.5T 增程 | 单速变速箱 | 37.98
T | 特斯拉 | 特斯拉中国 | Model 3 | 2
  2021 | 标准续航后驱升级版 | 纯电动 | 单速变速箱 | 25.09
  2022 | 后轮驱动版 | 纯电动 | 单速变速箱 | 27.99
T | 特斯拉 | 特斯拉中国 | Model Y | 7
  2022 | 后轮驱动版 | 纯电动 | 单速变速箱 | 31.69
  2022 | 长续航全轮驱动版 | 纯电动 | 单速变速箱 | 39.49
`

export const brands: CarBrand[] = []
export const series: (CarSerial & { carBodyType: string })[] = []
/**
 * Starts empty and is filled by the loop below; the lists by VIN are made after that loop for this
 * reason.
 */
export const models: SampleModel[] = []

/**
 * Both kinds of line have five cells, but with different meanings. The cast is not checked, so a
 * line with a missing cell would leave fields undefined.
 */
type Cells = [string, string, string, string, string]

function addSeries([brandFirstLetter, carBrandName, carFctName, seriesName, carBodyType]: Cells) {
  // Compares with the last brand only. Series of one brand must therefore stand together, even if
  // their makers differ; otherwise the brand would be listed twice with two ids.
  if (brands.at(-1)?.carBrandName !== carBrandName)
    brands.push({ carBrandId: String(brands.length + 1), carBrandName, brandFirstLetter, carBrandLogo: '' })
  const { carBrandId } = brands.at(-1)!
  series.push({ carSeriesId: String(101 + series.length), carBrandId, seriesName, carFctName, carBodyType })
}

function addModel([modelYear, trim, engine, gearbox, modelGuidePrice]: Cells) {
  const { carBrandId, carSeriesId, seriesName, carBodyType } = series.at(-1)!
  // The first model gets '10001'. A line inserted in the middle would shift the ids of all models
  // after it.
  const carModelId = String(10001 + models.length)
  // Brand, series, year and trim, in this order. The search by the beginning of a name, here and
  // for the configurations, relies on it.
  const modelName = `${brands.at(-1)!.carBrandName} ${seriesName} ${modelYear}款 ${trim}`
  const traits = { modelYear, trim, engine, gearbox }
  models.push({ carModelId, modelName, modelGuidePrice, carBrandId, carSeriesId, carBodyType, ...traits })
}

// Trimming the whole text removes the line break at its start but keeps the indents of the lines
// between.
for (const line of library.trim().split('\n')) {
  const cells = line.trim().split(' | ') as Cells
  // The untrimmed line is tested, since cells have already lost the indent that marks a model.
  if (line.startsWith(' ')) addModel(cells)
  else addSeries(cells)
}

export const modelOf = (id: string | undefined) => models.find(({ carModelId }) => carModelId === id)

/** What a car of the model is called on cards. */
export function namesOf(modelId: string | undefined) {
  const model = modelOf(modelId)
  // An unknown or missing id gives an empty object, so the result can be spread without a check.
  if (!model) return {}
  // Is found for every model, because addModel takes the id from a series in the list.
  const carSerial = series.find(({ carSeriesId }) => carSeriesId === model.carSeriesId)!.seriesName
  return { carSerial, carModel: `${carSerial} ${model.modelYear}款 ${model.trim}` }
}

/**
 * The beginning may end anywhere in a name: with the year included, it leaves out the other years
 * of the series.
 */
const modelsOf = (name: string) => models.filter(({ modelName }) => modelName.startsWith(name))

/** The VIN of the sample driving licence, which four models share. */
export const vinOfSeveral = 'LBV8A9405MMH10086'
/** The VIN of the sample VIN plate, which belongs to one model. */
export const vinOfOne = 'LFV3A23C0J3010256'

/** Any other VIN is unknown. */
export const modelsOfVin: Record<string, SampleModel[]> = {
  [vinOfSeveral]: modelsOf('宝马 3系'),
  [vinOfOne]: modelsOf('大众 迈腾 2018款'),
}
