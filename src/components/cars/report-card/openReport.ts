import { type CarReportLog, reportDetailQuery } from '@/api/report'
import type { Submit } from '@/composables/useSubmit'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

export const openPdf = (url: string) => navigateTo('/pages/agreement/index', { url, type: 'report' })

/** To be submitted: asks where the PDF of a report is now and opens it. */
export const currentPdf = (reportLogNo: string, missing: string) => ({
  reads: true,
  send: () => reportDetailQuery({ reportLogNo }),
  after: ({ reportFileUrl }: { reportFileUrl?: string }) => (reportFileUrl ? openPdf(reportFileUrl) : toast(missing)),
})

/** Where a report opens depends on where it comes from. */
export function openReport({ logType, reportLogNo }: CarReportLog, submit: Submit, carOrderNo?: string) {
  if (logType === 'CHNL') return submit(currentPdf(reportLogNo, '暂无生成报告'))
  if (logType === 'ZIJIAN') return navigateTo('/pages/carMent/selfDetect/index', { reportLogNo })
  return navigateTo('/pages/carMent/reportDetail', { reportLogNo, carOrderNo })
}
