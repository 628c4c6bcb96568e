/*
 * Serves the reports on a car, which come from two stores: paid queries, and logs of what the user
 * adds. Links, files and self inspections are written to reportLogs; a self inspection is created,
 * filled in and then ordered as a PDF, in that order. The detail query looks into both stores,
 * since reportLogNo may belong to either, while editing and removing reach the logs alone.
 */
import {
  createSelfDetectReport,
  generateSelfDetectReportPdf,
  offlineDetection,
  removeReport,
  reportDetailQuery,
  reportQueryList,
  saveManceLink,
  updateSelfDetectReport,
} from '@/api/report'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { newestFirst, pageOf } from './core/lists'
import { findOwn, newNumber } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { placeInspection } from './queries/placing'
import { broughtReport, isReport, queriedReport, reportLogs, reportsOf } from './queries/reportLogs'
import { queries, read } from './queries/store'

answer(reportQueryList, ({ vinNo, reportType, ...page }, { company }) => {
  const reports = reportsOf({ vinNo, compId: company.id }).filter((report) => report.reportType === reportType)
  return pageOf(newestFirst(reports, 'createTime'), page)
})

/** What the user has brought to a car; what he has paid for can't be changed. */
const logOf = (reportLogNo: string, caller: Caller) =>
  findOwn(reportLogs, reportLogNo, caller) ?? refuse('报告记录不存在')

answer(reportDetailQuery, ({ reportLogNo }, caller) => {
  const query = findOwn(queries, reportLogNo, caller)
  // A paid report is taken first; a query that is no report falls through to the logs, where an
  // unknown number is refused.
  if (query && isReport(query)) return queriedReport(read(query))
  const log = logOf(reportLogNo, caller)
  const report = broughtReport(log)
  // The report is put together before this step, so the request that meets 'ordered' moves the
  // document on to 'made' for the next one.
  if (log.document === 'ordered') log.document = 'made'
  return report
})

answer(removeReport, ({ reportLogNo }, caller) => void reportLogs.delete(logOf(reportLogNo, caller).reportLogNo))

const reportTypes: Record<string, 'MNT' | 'INS' | 'OFF_DETECT'> = { '03': 'MNT', '04': 'INS', OFFL: 'OFF_DETECT' }

answer(saveManceLink, ({ reportLogNo, carOrderNo, cnlTyp, repoertLogType, reportUrl, ...form }, caller) => {
  const kvrsFileDtoList = readGroups(form.kvrsFileDtoList)
  // A link needs its address, and other kinds at least one file; what is not 'URL' is stored as
  // 'FILE'.
  if (repoertLogType === 'URL' && !reportUrl) refuse('请填写报告链接')
  if (repoertLogType !== 'URL' && !kvrsFileDtoList.length) refuse('请上传报告文件')
  const content = { logType: repoertLogType === 'URL' ? 'URL' : 'FILE', reportUrl, kvrsFileDtoList }
  // An edit replaces the content but keeps the number, car, type and creation time.
  if (reportLogNo) return void Object.assign(logOf(reportLogNo, caller), content)
  // The car and the type are checked while the argument is built, so a refusal there stores
  // nothing.
  reportLogs.add({
    reportLogNo: newNumber('BG'),
    compId: caller.company.id,
    carOrderNo: orderOf(carOrderNo, caller).carOrderNo,
    reportType: reportTypes[cnlTyp] ?? refuse('请选择报告类型'),
    createTime: now(),
    document: 'made',
    ...content,
  })
})

answer(offlineDetection, ({ carOrderNo }, caller) => placeInspection(orderOf(carOrderNo, caller), caller))

answer(createSelfDetectReport, ({ carOrderNo }, caller) => {
  // document is left unset until the PDF is ordered.
  const { reportLogNo } = reportLogs.add({
    reportLogNo: newNumber('ZJ'),
    compId: caller.company.id,
    carOrderNo: orderOf(carOrderNo, caller).carOrderNo,
    reportType: 'OFF_DETECT',
    logType: 'ZIJIAN',
    createTime: now(),
  })
  return { reportLogNo }
})

function inspectionOf(reportLogNo: string, caller: Caller) {
  const log = logOf(reportLogNo, caller)
  return log.logType === 'ZIJIAN' ? log : refuse('该报告不是自检报告')
}

answer(updateSelfDetectReport, ({ reportLogNo, detectReportContent }, caller) => {
  inspectionOf(reportLogNo, caller).detectReportContent = detectReportContent
})

answer(generateSelfDetectReportPdf, ({ reportLogNo }, caller) => {
  const log = inspectionOf(reportLogNo, caller)
  // Content that was not filled in counts as an empty list and is refused, as is a list of three
  // items with one unchecked.
  const { checkItems = [] } = JSON.parse(log.detectReportContent || '{}') as { checkItems?: { checked: boolean }[] }
  if (!checkItems.length || checkItems.some(({ checked }) => !checked)) refuse('检测未完成')
  log.document = 'ordered'
})
