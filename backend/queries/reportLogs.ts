import type { CarReportLog } from '@/api/report'
import { queryAt } from '@/dict/queryOrder'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { wholeLink } from '../core/links'
import { type Owned, Records, without } from '../core/records'
import { sampleReportLogs } from '../sample/reportLogs'
import { queries, type QueryOrder, reportAddress } from './store'

type Kept = 'reportLogNo' | 'reportType' | 'logType' | 'createTime' | 'reportUrl' | 'kvrsFileDtoList'

/** A report that somebody has brought to a car, or written himself. */
export interface ReportLog extends Owned, Pick<CarReportLog, Kept | 'detectReportContent'> {
  carOrderNo: string
  /** how far its PDF is: one that is ordered is there the next time that somebody looks for it */
  document?: 'ordered' | 'made'
}

export const reportLogs = new Records<ReportLog>('reportLogNo', sampleReportLogs)

const vinOf = ({ carOrderNo }: ReportLog) => orders.get(carOrderNo)?.vinNo ?? ''

const reportTypes: Record<string, CarReportLog['reportType']> = { '03': 'MNT', '04': 'INS', '07': 'OFF_DETECT' }

/** Queries that were answered stand among the reports of their car, inspections from their start. */
export const isReport = ({ qryTyp, ordSts }: QueryOrder) =>
  qryTyp in reportTypes && (ordSts === queryAt.succeeded || (qryTyp === '07' && ordSts === queryAt.querying))

export const queriedReport = (query: QueryOrder): CarReportLog => ({
  reportLogNo: query.carQryOrdNo,
  reportType: reportTypes[query.qryTyp]!,
  logType: 'CHNL',
  qryTyp: query.qryTyp,
  carQryOrdNo: query.carQryOrdNo,
  vinNo: query.vinNo,
  createTime: query.createTime,
  reportSuccTime: query.reportSuccTime,
  reportFileUrl: query.reportSuccTime && reportAddress(query.carQryOrdNo),
})

export const broughtReport = (log: ReportLog): CarReportLog => ({
  ...without(log, 'compId', 'carOrderNo', 'document'),
  vinNo: vinOf(log),
  // The samples lead to pages of this back end; what a user has typed stays as it is.
  reportUrl: log.reportUrl?.startsWith('/') ? wholeLink(log.reportUrl) : log.reportUrl,
  kvrsFileDtoList: log.kvrsFileDtoList?.map(({ fileType, filePathVoList }) => ({
    fileType,
    filePathVoList: filePathVoList.map(({ filePath, ossFilePathList }) => ({
      filePath,
      ossFilePathList: ossFilePathList.map(wholeLink),
    })),
  })),
  reportFileUrl: log.document === 'made' ? reportAddress(log.reportLogNo) : undefined,
})

type Car = Pick<Order, 'vinNo' | 'compId'>

const queriedFor = ({ vinNo, compId }: Car) =>
  queries.filter((query) => query.vinNo === vinNo && query.compId === compId && isReport(query))
const broughtFor = ({ vinNo, compId }: Car) => reportLogs.filter((log) => log.compId === compId && vinOf(log) === vinNo)

export const reportsOf = (car: Car) => [...queriedFor(car).map(queriedReport), ...broughtFor(car).map(broughtReport)]

/** Which kinds of report there are for a car. */
export function reportFlags(car: Car) {
  const types = new Set([
    ...queriedFor(car).map(({ qryTyp }) => reportTypes[qryTyp]),
    ...broughtFor(car).map(({ reportType }) => reportType),
  ])
  const flag = (type: CarReportLog['reportType']) => (types.has(type) ? 'Y' : 'N')
  return { mntFlg: flag('MNT'), insFlg: flag('INS'), detectionFlg: flag('OFF_DETECT') }
}
