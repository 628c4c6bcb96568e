/*
 * Turns a report into lines of text, with textOf as the way in. A number held in reportLogs goes
 * to broughtText; any other is looked up as a query, or as a channel's sample, and texts then
 * gives the title and the function for its qryTyp. Those functions take their figures from the
 * builders in ./reports or from the shared sample condition. An undefined result means that there
 * is no text to show.
 */
import { queryAt } from '@/dict/queryOrder'
import { condition } from '../sample/reports'
import { basicValuation, claimsReport, conditionReport, maintenanceReport } from './reports'
import { broughtReport, reportLogs } from './reportLogs'
import { queries, type QueryOrder } from './store'

const yesOrNo = (flag: unknown) => (flag === '1' ? '有' : '无')

const maintenance = (query: QueryOrder) => {
  // Each visit adds a blank line, a heading and its item, in the order that maintenanceReport
  // gives them. Mileage is in full kilometres here, while valuation below prints it in units of
  // ten thousand.
  const { records = [], maxmileage, ...report } = maintenanceReport(query)
  return [
    `总里程：${maxmileage}公里`,
    `结构件维修：${yesOrNo(report.structure)}　外观覆盖件维修：${yesOrNo(report.carOutsideRecordsFlag)}`,
    ...records.flatMap(({ repairdate, km, type, item }) => ['', `${repairdate}　${km}公里　${type}`, item]),
  ]
}

const insurance = (query: QueryOrder) => {
  // An event may lack either list of claim details, so both default to empty before they are
  // joined.
  const { claimTimeline = [], dangTimeSummary, lossPartSummary } = claimsReport(query)
  return [
    `历史出险次数：${dangTimeSummary}`,
    `历史损失部位：${lossPartSummary}`,
    ...claimTimeline.flatMap(({ lossOccurDate, ciClaimDetails = [], caClaimDetails = [] }) => [
      '',
      lossOccurDate,
      ...[...ciClaimDetails, ...caClaimDetails].map(
        ({ optionCause, lossPartSummary: part, vehicleLossAmount }) =>
          `${optionCause}　${part}　${vehicleLossAmount}元`,
      ),
    ]),
  ]
}

const valuation = (query: QueryOrder) => {
  const { cnlPurchasePrice, cnlRetailPrice, cityNm, firstLicDt, mileage } = basicValuation(query)
  return [
    `所在城市：${cityNm}`,
    `上牌日期：${firstLicDt}　表显里程：${mileage}万公里`,
    `建议收购价：${cnlPurchasePrice}万元`,
    `车商售车价：${cnlRetailPrice}万元`,
  ]
}

const looked = () => [
  `车辆外观：${condition.cnlCarAppearance}`,
  `发动机舱：${condition.cnlCarEngineNacelle}`,
  `车身架构：${condition.cnlCarStructure}`,
  `车身内饰：${condition.cnlCarInner}`,
]

/**
 * Keyed by qryTyp. A product whose queries can get a reportSuccTime needs an entry, because textOf
 * takes the entry apart without checking that it exists.
 */
const texts: Record<string, [title: string, linesOf: (query: QueryOrder) => string[]]> = {
  '01': ['基础估值报告', valuation],
  '02': ['AI估值报告', (query) => [...valuation(query), `车况：${conditionReport(query).estRspVo!.cnlCarRemark}`]],
  '03': ['维保查询报告', maintenance],
  '04': ['出险查询报告', insurance],
  '05': ['人工估值报告（精简版）', (query) => [...valuation(query), ...looked()]],
  '06': ['人工估值报告（完整版）', (query) => [...valuation(query), ...looked()]],
  '07': ['线下检测报告', () => ['未发现重大事故、泡水、火烧痕迹', '', ...looked()]],
  '08': ['AI估值报告', valuation],
}

/** What channels show of their reports before one is ordered. */
const sampleOf = (qryTyp: string) => ({
  ...queries.find((query) => query.qryTyp === '03' && query.ordSts === queryAt.succeeded)!,
  qryTyp,
})

const titles = { MNT: '维保记录', INS: '出险记录', OFF_DETECT: '线下检测记录' }

interface Judged {
  title: string
  overallJudgment?: string
  items: { name: string; status: string; remark?: string }[]
}

/** How the inspector has judged a part, and the car as a whole. */
const judgments: Record<string, string> = {
  abnormal: '异常',
  minor: '轻微',
  severe: '严重',
  nonAccident: '非重大事故车',
  accident: '事故车',
  nonWater: '非泡水车',
  water: '泡水车',
  nonFire: '非火烧车',
  fire: '火烧车',
}

function judgedText({ title, overallJudgment = '', items }: Judged) {
  // Any status but 'normal' counts as wrong, even one that judgments doesn't know. If the overall
  // judgment is missing or unknown, the heading says 正常 when nothing is wrong and stays blank
  // otherwise.
  const wrong = items.filter(({ status }) => status !== 'normal')
  return [
    '',
    `${title}　${judgments[overallJudgment] ?? (wrong.length ? '' : '正常')}`,
    ...wrong.map(({ name, status, remark }) => `${name}：${[judgments[status], remark].filter(Boolean).join('，')}`),
  ]
}

/** What somebody has brought: his own inspection with all that he found wrong, or the files and links that it holds. */
function broughtText(number: string) {
  const log = reportLogs.get(number)
  // Both 'ordered' and 'made' pass here; a log without a document has no text.
  if (!log?.document) return undefined
  const { vinNo, reportType, kvrsFileDtoList = [], reportUrl, detectReportContent } = broughtReport(log)
  // Missing or empty content is parsed as '{}', which leaves no items to list instead of making
  // JSON.parse throw.
  const { checkItems = [] } = JSON.parse(detectReportContent || '{}') as { checkItems?: Judged[] }
  const files = kvrsFileDtoList.flatMap(({ filePathVoList }) => filePathVoList)
  return [
    detectReportContent ? '车况自检报告' : titles[reportType],
    `VIN码：${vinNo}`,
    `创建时间：${log.createTime}`,
    ...(files.length ? [`文件：${files.length}份`] : []),
    ...(reportUrl ? [`链接：${reportUrl}`] : []),
    ...checkItems.flatMap(judgedText),
  ]
}

/** A report as text, its title first; nothing as long as there is none. */
export function textOf(number: string) {
  if (reportLogs.has(number)) return broughtText(number)
  // 'sample-04' is cut to '04', and sampleOf puts that type on a maintenance query that was
  // answered. Without such a query the sample has no reportSuccTime, and the next line returns
  // undefined.
  const query = number.startsWith('sample-') ? sampleOf(number.slice(7)) : queries.get(number)
  if (!query?.reportSuccTime) return undefined
  const [title, linesOf] = texts[query.qryTyp]!
  return [title, `${query.modelNm}`, `VIN码：${query.vinNo}`, `报告时间：${query.reportSuccTime}`, ...linesOf(query)]
}
