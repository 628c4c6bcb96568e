/*
 * Turns a valuation by condition into the cards of a report: the car with its facts, the prices,
 * the grade with remarks, and then repairs and collisions where there are some. The valuation may
 * be missing, and the first three cards then remain without its values. Repairs are renamed to the
 * fields that visitRecord reads, while collisions get a layout of their own. priceCard takes its
 * formatter from the caller, so the same four rows can serve prices in another unit.
 */
import type { ConditionReport, ConditionResult, ValuationCollision } from '@/api/valuation'
import { type Fact, type ReportCard, type ReportRecord, withUnit } from '@/components/queries/report-cards/reportCards'
import { moneyText } from '@/utils/format'
import { visitRecord } from './maintenanceCards'

type Prices = Pick<ConditionResult, 'cnlReferPrice' | 'cnlPersonalPrice' | 'cnlPurchasePrice' | 'cnlRetailPrice'>

/**
 * The unit follows only a digit at the end: '401,800.00' becomes '401,800.00元', and an empty text
 * stays empty.
 */
const inYuan = (price: unknown) => withUnit(moneyText(price), '元')

export const priceCard = (prices: Partial<Prices>, shown: (price: unknown) => string): ReportCard => ({
  title: '精准估值数据',
  rows: [
    ['出厂指导价', shown(prices.cnlReferPrice)],
    ['个人交易价', shown(prices.cnlPersonalPrice)],
    ['建议收购价', shown(prices.cnlPurchasePrice)],
    ['车商售车价', shown(prices.cnlRetailPrice)],
  ],
})

/**
 * The colour sets collisions apart from visits, which name none. Without details the table keeps
 * its title and columns but has no rows.
 */
const collisionRecord = (collision: ValuationCollision): ReportRecord => ({
  sum: inYuan(collision.insRepFee),
  date: collision.insCrashDate,
  color: '#a77c56',
  rows: [
    ['碰撞原因：', collision.insCarshReason],
    ['碰撞经过：', collision.insDescription],
    ['碰撞细节：', collision.insCrashDetail],
  ],
  tables: [
    {
      title: '理赔明细：',
      columns: ['项目', '类型'],
      rows: (collision.insDetailList ?? []).map(({ name, type }) => [name, type]),
    },
  ],
})

/** The channel doesn't say what its codes mean. */
const isBareCode = (text = '') => /^\d+$/.test(text)

export function conditionCards({ estRspVo, mntRspVos, insRspVos }: ConditionReport): ReportCard[] {
  // The empty object lets the reads below give undefined where there is no valuation, instead of
  // throwing.
  const car: Partial<ConditionResult> = estRspVo ?? {}
  // The first card and the grade card hold this same array, so a change to it shows in both.
  const facts: Fact[] = [
    ['所在城市', car.cityNm],
    ['发动机号', car.cnlEngineNo],
    ['表显里程', withUnit(car.cnlActualKm, '公里')],
    ...(isBareCode(car.cnlCarColor) ? [] : [['车辆颜色', car.cnlCarColor] satisfies Fact]),
    ['出厂日期', car.cnlFactoryDate],
    ['上牌日期', car.firstLicDt],
    ['使用性质', car.cnlCarUseType],
    ['排量/功率', car.cnlBlowdown],
  ]
  // Undefined without a list and empty for an empty one; the check of the length below treats both
  // alike. The mileage goes in bare, as visitRecord adds the unit.
  const visits = mntRspVos?.map((visit) =>
    visitRecord({
      km: visit.mntKilometers,
      repairdate: visit.mntDate,
      type: visit.mntType,
      item: visit.mntProject,
      material: visit.mntMat,
      bak: visit.mntNote,
    }),
  )
  return [
    {
      car: {
        name: car.cnlCarType,
        lines: [
          ['VIN：', car.vinNo],
          ['报告生成时间：', car.createTime],
        ],
      },
      cells: facts,
    },
    priceCard(car, inYuan),
    {
      title: '车况总述',
      grade: { names: ['优秀', '良好', '一般', '较差'], reached: Number(car.cnlCarCdtTyp ?? 0) - 1 },
      cells: facts,
      rows: [
        ['车辆外观', car.cnlCarAppearance],
        ['发动机舱', car.cnlCarEngineNacelle],
        ['车身架构', car.cnlCarStructure],
        ['车身内饰', car.cnlCarInner],
        ['备注', car.cnlCarRemark],
      ],
    },
    ...(visits?.length ? [{ title: '维修记录', records: visits }] : []),
    ...(insRspVos?.length ? [{ title: '碰撞记录', records: insRspVos.map(collisionRecord) }] : []),
  ]
}
