import type { Codes } from './types'

/** The kinds of report that are kept with a car, under the codes by which each place knows them. */
const kinds = [
  {
    type: 'mnt',
    reportType: 'MNT',
    cnlTyp: '03',
    title: '维保记录',
    uploadTitle: '上传维保记录',
    pictures: '155',
    document: '1552',
  },
  {
    type: 'ins',
    reportType: 'INS',
    cnlTyp: '04',
    title: '出险记录',
    uploadTitle: '上传出险记录',
    pictures: '156',
    document: '1562',
  },
  {
    type: 'Offline',
    reportType: 'OFF_DETECT',
    cnlTyp: 'OFFL',
    title: '线下检测记录',
    uploadTitle: '上传线下检测报告',
    pictures: '162',
    document: '1622',
  },
] as const

export type ReportKind = (typeof kinds)[number]

/** The kind that a place calls so. An address from outside may lack it: then it is the maintenance. */
export const reportKind = (place: 'type' | 'reportType' | 'cnlTyp', code?: string): ReportKind =>
  kinds.find((kind) => kind[place] === code) ?? kinds[0]

/** Where a report comes from (`logType`). */
export const reportOrigins: Codes = { CHNL: '通道查询', FILE: '文件', URL: '链接', ZIJIAN: '车况自检' }
