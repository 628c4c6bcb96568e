/*
 * Lays out a claims report as cards: the car, the major checks, the validity of the insurance, the
 * losses and, if there is a timeline, its history. Events of the timeline become records through
 * lossRecord, which joins the tables that `claims` and `fittings` make. These helpers return
 * lists, so that an absent part can be spread in as nothing.
 */
import type { ClaimDetail, ClaimEvent, ClaimsReport } from '@/api/historyReport'
import type { ReportCard, ReportRecord, ReportTable } from '@/components/queries/report-cards/reportCards'
import { moneyText } from '@/utils/format'
import { codeEntry } from '@/utils/options'

/**
 * Keys are texts, but a code may also come as a number: 1 and "1" both read 是. Words such as "无记录"
 * have no entry, and `found` then returns them as they came.
 */
const answers = { '0': '否', '1': '是' }
/**
 * Looked up without a fallback to the raw answer, so an unknown code shows no value.
 */
const validity = { '0': '无效', '1': '有效' }

/** A channel answers with a code, an amount or words. */
const found = (answer: string | number) => codeEntry(answers, answer) ?? answer

/**
 * The title gets a table of its own without rows, since several claims may follow it. Two claims
 * make three tables, an empty list just the heading, and a missing list none at all.
 */
const claims = (title: string, details?: ClaimDetail[]): ReportTable[] =>
  details
    ? [
        { title, rows: [] },
        ...details.map(({ optionCause, lossPartSummary, vehicleLossAmount }): ReportTable => ({
          rows: [
            ['事故类型', optionCause],
            ['损失部位', lossPartSummary],
            ['损失金额', moneyText(vehicleLossAmount)],
          ],
        })),
      ]
    : []

/**
 * Here one table holds all lines, with the name of the part and its number. An empty list keeps
 * the title and columns; a missing one gives no table.
 */
const fittings = (title: string, part: string, lines: ClaimEvent['changedFittings']): ReportTable[] =>
  lines ? [{ title, columns: [part, '数量'], rows: lines.map(({ name, num }) => [name, num]) }] : []

/**
 * Compulsory insurance comes before commercial, and changed parts before repaired ones. An event
 * with none of the four lists still becomes a record, with its date and an empty `tables`.
 */
const lossRecord = (event: ClaimEvent): ReportRecord => ({
  date: event.lossOccurDate,
  tables: [
    ...claims('交强险出险信息:', event.ciClaimDetails),
    ...claims('商业险出险信息:', event.caClaimDetails),
    ...fittings('换件信息:', '更换配件', event.changedFittings),
    ...fittings('维修信息:', '维修配件', event.repairFittings),
  ],
})

/** Without a report there are no cells. */
export const claimsCards = (report: ClaimsReport | null): ReportCard[] => [
  {
    car: {
      name: [report?.brandName, report?.bodyColor, report?.firstRegisterDate].join(' '),
      lines: [
        ['VIN：', `${report?.vinNo ?? ''} 发动机号：${report?.vehicleEngineNo ?? ''}`],
        ['报告生成时间：', report?.reportTime],
      ],
    },
  },
  {
    title: '重大车况检查',
    cells: report && [
      ['泡水检查', found(report.flooded)],
      ['火烧检查', found(report.burned)],
      ['盗抢检查', found(report.stolen)],
      ['最大损失金额', moneyText(found(report.largeAmount))],
    ],
    notes: [
      '泡水检查 ：检查车辆历史记录中是否发生过水淹、涉水等类型的事故',
      '过火检查 ：检查车辆历史记录中是否发生过火灾、爆炸、自燃等类型的事故。',
      '盗抢检查 ：检查车辆历史记录中是否发生过盗抢等类型的事故',
    ],
  },
  {
    title: '保险有效性及连续性',
    cells: report && [
      ['交强险有效性', codeEntry(validity, report.cpiIsEffective)],
      ['商业险有效性', codeEntry(validity, report.cmiIsEffective)],
    ],
  },
  {
    title: '车辆损失检查',
    rows: [
      ['历史出险次数: ', report?.dangTimeSummary],
      ['历史损失部位: ', report?.lossPartSummary],
    ],
    notes: [
      '同一日期内的交强险、商业险的多次出险查询，合并记为一次出险。',
      '车辆损失部位 ：除前部、后部、顶部、底部、左前部、左侧、左后部、右前部、右侧、右后部等标准部位外，不作展示。信息源存在极少量误差，请以实际车辆检查结果为准',
    ],
  },
  ...(report?.claimTimeline ? [{ title: '历史记录', records: report.claimTimeline.map(lossRecord) }] : []),
]
