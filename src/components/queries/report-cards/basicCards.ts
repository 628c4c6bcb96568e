/*
 * Turns a basic valuation into two report cards, one with the facts of the car and one with its
 * price. Graded conditions go through `option`, which reads a code such as "2" as C and adds the
 * description. An empty code is passed on as it is; turned into a number it would be 0 and read as
 * A.
 */
import type { BasicValuation } from '@/api/valuation'
import { type Fact, type ReportCard, withUnit } from '@/components/queries/report-cards/reportCards'
import { priceCard } from './conditionCards'

/** Options are counted from "0" and read from A to H. */
const option = (label: string, code?: string, description?: string): Fact => [
  label,
  code && 'ABCDEFGH'[Number(code)],
  description,
]

/**
 * The car may be partial: a code that is missing, or above "7", leaves its fact with an undefined
 * value.
 */
export const basicCards = (car: Partial<BasicValuation>): ReportCard[] => [
  {
    car: { name: car.modelNm, lines: [['报告生成时间：', car.createTime]] },
    cells: [
      option('外观状况', car.appeOpt, car.appeOptDesc),
      option('电气设备', car.elecEuip, car.elecEuipDesc),
      option('发动机/变速器', car.engineTms, car.engineTmsDesc),
      option('事故情况', car.accidentCdt, car.accidentCdtDesc),
      ['所在城市', car.cityNm],
      ['上牌日期', car.firstLicDt],
      ['表显里程', withUnit(car.mileage, '万公里')],
      ['排放标准', car.cnlEnvirStandard],
      ['车辆颜色', car.cnlAppeColorDesc],
      ['卖出过户次数', car.transNum],
    ],
  },
  priceCard(car, (price) => withUnit(price, '万')),
]
