/*
 * Builds the cards of a sample maintenance report. An invented report goes through
 * maintenanceCards, the function that also gives the findings their form, and the first card is
 * then rebuilt with a report time and cells of its own. The remaining cards follow unchanged and
 * in order.
 */
import type { MaintenanceReport } from '@/api/historyReport'
import { maintenanceCards } from '@/components/queries/report-cards/maintenanceCards'
import type { ReportCard } from '@/components/queries/report-cards/reportCards'

/**
 * The figures agree with one another: the last record's 41260 km is the maximum mileage, and 41260
 * over three years gives about 13750 a year.
 */
const report: MaintenanceReport = {
  model: '大众 帕萨特 2021款 330TSI 豪华版',
  vinNo: 'LSVCE6A40MN012345',
  makeDate: '2021',
  engineEnvirStandard: '国VI',
  displacement: '2.0T',
  gearbox: '双离合',
  structure: '0',
  carComponentRecordsFlag: '0',
  carOutsideRecordsFlag: '1',
  reinforceRecordsFlag: '0',
  odometer: '0',
  gasbag: '0',
  engineFlag: '0',
  gearboxFlag: '-1',
  seriousFlag: '0',
  carFireFlag: '0',
  carWaterFlag: '0',
  scrappedFlag: '0',
  allLossFlag: '0',
  maxmileage: '41260公里',
  mileageEveryYear: '13750公里',
  repairnum: '1.3次',
  records: [
    {
      km: '10120',
      repairdate: '2022-04-16',
      type: '保养',
      item: '更换机油、机油滤清器；全车32项检查',
      material: '0W-20全合成机油；机油滤清器',
      bak: '首次保养，免工时费',
    },
    {
      km: '23845',
      repairdate: '2023-03-02',
      type: '维修',
      item: '前保险杠拆装、喷漆；右前翼子板钣金、喷漆',
      material: '前保险杠卡扣',
      bak: '停车时与护栏剐蹭，保险理赔',
    },
    {
      km: '41260',
      repairdate: '2024-05-20',
      type: '保养',
      item: '更换机油、机油滤清器、空气滤清器；制动系统检查',
      material: '0W-20全合成机油；机油滤清器；空气滤清器',
      bak: '前制动片剩余7毫米',
    },
  ],
}

/**
 * The first card must be the one with the car; if it had none, loading this module would throw.
 */
const [car, ...findings] = maintenanceCards(report)

export const sample: ReportCard[] = [
  {
    car: { name: report.model, lines: [...car!.car!.lines, ['报告生成时间：', '2024-06-03 10:26:41']] },
    cells: [
      ['车辆类型', '轿车'],
      ['生产年份', report.makeDate],
      ['产地', '上海'],
      ['排放标准', report.engineEnvirStandard],
      ['排量', report.displacement],
      ['变速箱类型', report.gearbox],
    ],
  },
  ...findings,
]
