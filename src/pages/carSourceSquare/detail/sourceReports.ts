/*
 * Decides which reports of a car source can be opened, and opens one. reportsOf keeps the entries
 * whose flag in the source's carReport is 'Y', so a source without carReport has none. The chosen
 * entry goes to openReport, whose send asks for the addresses and whose after opens one or shows a
 * toast.
 */
import { type CarSourceDetail, getReport, type ReportAddresses } from '@/api/carMarket'
import { openPdf } from '@/components/cars/report-card/openReport'
import { toast } from '@/platform/toast'

interface SourceReport {
  name: string
  reportType: string
  flag: keyof NonNullable<CarSourceDetail['carReport']>
  /** the first one that there is counts */
  addresses: (keyof ReportAddresses)[]
}

const reports: SourceReport[] = [
  {
    name: '车辆出险报告',
    reportType: '01',
    flag: 'dangerReport',
    addresses: ['dangerReportUrl', 'dangerReportOrigUrl'],
  },
  {
    name: '车辆维保报告',
    reportType: '02',
    flag: 'maintenanceReport',
    addresses: ['mainReportUrl', 'mainReportOrigUrl'],
  },
  {
    name: '线下检测报告',
    reportType: '03',
    flag: 'offDetectReport',
    addresses: ['offDetectReportUrl', 'offDetectReportOrigUrl'],
  },
]

/** The reports that may be opened. */
export const reportsOf = ({ carReport }: CarSourceDetail) => reports.filter(({ flag }) => carReport?.[flag] === 'Y')

/** To be submitted: asks where a report is and opens it. */
export const openReport = ({ reportType, addresses }: SourceReport, carId: string) => ({
  reads: true,
  send: () => getReport({ reportType, carId }),
  after(found: ReportAddresses) {
    // Empty and absent addresses are both skipped: with dangerReportUrl '' the one in
    // dangerReportOrigUrl is taken.
    const address = addresses.map((field) => found[field]).find(Boolean)
    return address ? openPdf(address) : toast('暂无生成报告')
  },
})
