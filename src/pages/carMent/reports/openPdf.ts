import { reportDetailQuery } from '@/api/report'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

export const openPdf = (url: string) => navigateTo('/pages/agreement/index', { url, type: 'report' })

/** To be submitted: asks where the PDF of a report is now and opens it. */
export const currentPdf = (reportLogNo: string, missing: string) => ({
  reads: true,
  send: () => reportDetailQuery({ reportLogNo }),
  after: ({ reportFileUrl }: { reportFileUrl?: string }) => (reportFileUrl ? openPdf(reportFileUrl) : toast(missing)),
})
