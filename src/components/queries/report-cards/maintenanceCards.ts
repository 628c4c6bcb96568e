/*
 * Turns a maintenance report into four cards: the car, the findings, its mileage and care, and its
 * visits to workshops. All four come back even without a report, just without cells and records.
 * The findings join two tables, one from fields to labels and one from codes to words. visitRecord
 * also draws the repairs of a valuation by condition, so a change to it shows in both reports.
 */
import type { MaintenanceRecord, MaintenanceReport } from '@/api/historyReport'
import type { ReportCard, ReportRecord } from '@/components/queries/report-cards/reportCards'
import { codeEntry } from '@/utils/options'

/**
 * A code that isn't listed here, such as '2', reads as undefined.
 */
const flags = { '0': '否', '1': '是', '-1': '不确定' }

/**
 * Keys are fields of the report. The cells follow the order of these lines, so moving one moves it
 * on the card.
 */
const findings = {
  structure: '结构件维修',
  carComponentRecordsFlag: '重要部件维修',
  carOutsideRecordsFlag: '外观覆盖件维修',
  reinforceRecordsFlag: '加强件维修',
  odometer: '里程记录',
  gasbag: '安全气囊维修',
  engineFlag: '发动机维修',
  gearboxFlag: '变速箱维修',
  seriousFlag: '是否事故车',
  carFireFlag: '是否火烧',
  carWaterFlag: '是否泡水',
  scrappedFlag: '是否报废车',
  allLossFlag: '是否全损车',
}

/** One visit to a workshop. */
export const visitRecord = ({ km, repairdate, type, item, material, bak }: MaintenanceRecord): ReportRecord => ({
  sum: `${km ?? ''}公里`,
  date: repairdate,
  rows: [
    ['类型：', type],
    ['项目：', item],
    ['材料：', material],
    ['备注：', bak],
  ],
})

/** Without a report there are no cells. */
export const maintenanceCards = (report: MaintenanceReport | null): ReportCard[] => [
  {
    car: { name: report?.model, lines: [['VIN码：', report?.vinNo]] },
    cells: report && [
      ['生产年份', report.makeDate],
      ['排放标准', report.engineEnvirStandard],
      ['排量', report.displacement],
      ['变速箱类型', report.gearbox],
    ],
  },
  {
    title: '车况总述',
    cells:
      report &&
      Object.entries(findings).map(([key, label]) => [label, codeEntry(flags, report[key as keyof typeof findings])]),
  },
  {
    title: '爱惜程度',
    cells: report && [
      ['总里程', report.maxmileage],
      ['平均每年里程', report.mileageEveryYear],
      ['平均每年保养', report.repairnum],
    ],
  },
  { title: '碰撞记录', records: report?.records?.map(visitRecord) },
]
