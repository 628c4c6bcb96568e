/*
 * Gives the rows on an application that several views can share. Each type picks just the fields
 * it reads, so records that hold only these fit too.
 */
import type { DocumentApplication } from '@/api/document'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { getNameByCode, OPERATION_TYPE } from '@/dict/documents'

/**
 * The code is looked up in OPERATION_TYPE, as users should see its name.
 */
export const operationRow: RecordRow<Pick<DocumentApplication, 'operType'>> = {
  label: '操作类型',
  value: ({ operType }) => getNameByCode(OPERATION_TYPE, operType),
}

/** Who has applied, when and why. */
export const applicantRows: RecordRow<Pick<DocumentApplication, 'applyName' | 'applyTime' | 'applyRemark'>>[] = [
  { label: '申请人', value: 'applyName' },
  { label: '申请时间', value: 'applyTime' },
  { label: '申请说明', value: 'applyRemark' },
]
