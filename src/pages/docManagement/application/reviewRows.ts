/*
 * Lays out an application for whoever looks at it: what was asked for, then how it stands. The
 * request rows take in the shared rows on the operation and the applicant. The state rows depend
 * on the status, and for a pending one also on the viewer's role.
 */
import type { DocumentApplication } from '@/api/document'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { DOC_LOCATION, docNames, docStatuses, getNameByCode } from '@/dict/documents'
import { fileTypes } from '@/dict/fileTypes'
import { applicantRows, operationRow } from './applicantRows'

type Row = RecordRow<DocumentApplication>

export const requestRows: Row[] = [
  { label: '选定资料', value: ({ materialTypeList }) => docNames(materialTypeList) },
  operationRow,
  { label: '位置', value: ({ materialLocation }) => getNameByCode(DOC_LOCATION, materialLocation) },
  { label: '责任人', value: 'targetResponUserName', optional: true },
  ...applicantRows,
  { label: '申请图片', value: 'applyFileRespVoList', files: fileTypes.documentPhotos },
]

/**
 * Returns a test for one status, in the form that shown and rowsWhen take.
 */
const isIn = (state: string) => (application: DocumentApplication) => application.status === state

/**
 * Keyed by the type the page was opened with. Any other type finds no hint, so the row stays
 * hidden even while the application is pending. A missing name leaves empty brackets instead of
 * "undefined".
 */
const hints: Record<string, Row['value']> = {
  APPLY_ME: ({ confirmName = '' }) => `该操作正在等待【${confirmName}】确认，请联系对应人员进行确认`,
  TO_CONFIRM_ME: ({ applyName = '' }) => `【${applyName}】提交的资料，需要您的确认，如以上信息无误，请确认，否则请拒绝`,
}

/** How the application stands, for the one who has applied or is to decide, or for anybody else. */
export const stateRows = (type = ''): Row[] => [
  { label: '状态', value: 'status', statuses: docStatuses },
  { label: '提示信息', value: hints[type], shown: (application) => hints[type] && isIn('PENDING')(application) },
  { label: '拒绝说明', value: 'confirmRemark', shown: isIn('REJECTED') },
  ...rowsWhen<DocumentApplication>(isIn('CONFIRMED'), [
    { label: '确认说明', value: 'confirmRemark' },
    { label: '确认图片', value: 'confirmFileRespVoList', files: fileTypes.documentProofs },
  ]),
]
