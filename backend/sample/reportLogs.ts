/*
 * Builds the report logs of the sample cars from the orders store. Each order gets either the
 * whole range of uploads and inspections or just the products known to have been uploaded for it,
 * and a car under inspection gets the unfinished one as well. All entries start in uploaded, where
 * the product chooses the kind and the way chooses what the upload holds; inspections then reshape
 * its result.
 */
import type { FileRecord } from '@/api/files'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { dayOf } from '../core/time'
import type { ReportLog } from '../queries/reportLogs'
import { isBeingInspected, isFullyReported, knownOf } from './carReports'
import { paper, reportFile } from './photos'
import { halfInspected, inspected } from './selfInspection'

type Kind = Pick<ReportLog, 'reportType'> & { pictures: string; document: string }

/**
 * Keyed by product. A product passed to uploaded has to be listed here, because the lookup is
 * asserted and not checked.
 */
const kinds: Record<string, Kind> = {
  '03': { reportType: 'MNT', pictures: '155', document: '1552' },
  '04': { reportType: 'INS', pictures: '156', document: '1562' },
  '07': { reportType: 'OFF_DETECT', pictures: '162', document: '1622' },
}

const scans = (fileType: string): FileRecord => ({
  fileType,
  filePathVoList: [...paper('113').filePathVoList, ...paper('108').filePathVoList],
})

/** What an upload holds: pictures beside a document, a document alone, or a link with pictures. */
const contents: ((kind: Kind) => Partial<ReportLog>)[] = [
  ({ pictures, document }) => ({ kvrsFileDtoList: [scans(pictures), reportFile(document)] }),
  ({ document }) => ({ kvrsFileDtoList: [reportFile(document)] }),
  ({ pictures }) => ({
    logType: 'URL',
    reportUrl: '/documents/reports/sample-03.html',
    kvrsFileDtoList: [scans(pictures)],
  }),
]

/**
 * The contents come last so that they can override the defaults: way 2 replaces FILE by URL. Way
 * also sets the hour, 10, 12 or 14, and the last digit of the number, 1 to 3.
 */
function uploaded({ carId, compId, carOrderNo, ordCrtTm }: Order, product: string, way: number): ReportLog {
  const kind = kinds[product]!
  return {
    reportLogNo: `BG${carId.slice(3)}${product}${way + 1}`,
    compId,
    carOrderNo,
    reportType: kind.reportType,
    logType: 'FILE',
    document: 'made',
    createTime: `${dayOf(ordCrtTm)} ${10 + way * 2}:24:36`,
    ...contents[way]!(kind),
  }
}

/** The dealer's own inspections of a car: one is done and has its document, one is under way. */
const inspections = (order: Order): ReportLog[] =>
  [inspected, halfInspected].map((contentOf, index) => {
    // The ZJ number has to be in place before the content is made, since contentOf receives it.
    const log = { ...uploaded(order, '07', index), reportLogNo: `ZJ${order.carId.slice(3)}${index + 1}` }
    return {
      ...log,
      logType: 'ZIJIAN',
      kvrsFileDtoList: undefined,
      detectReportContent: JSON.stringify(contentOf(log.reportLogNo)),
      document: index ? undefined : 'made',
    }
  })

/** What was uploaded for a car like most others. Of some of it nobody has made a document yet. */
const usual = (order: Order, way: number) =>
  knownOf(order).uploaded.map((product): ReportLog => ({
    ...uploaded(order, product, way),
    document: way ? undefined : 'made',
  }))

/**
 * Three kinds in three ways and two inspections make 11 logs.
 */
const whole = (order: Order) => [
  ...Object.keys(kinds).flatMap((product) => contents.map((_, way) => uploaded(order, product, way))),
  ...inspections(order),
]

/**
 * Other cars take turns through the three ways by their index; with ways 1 and 2 the document is
 * left undefined. slice(1) keeps just the inspection under way.
 */
export const sampleReportLogs = () =>
  [...orders.values()].flatMap((order, index) => [
    ...(isFullyReported(order) ? whole(order) : usual(order, index % contents.length)),
    ...(isBeingInspected(order) ? inspections(order).slice(1) : []),
  ])
