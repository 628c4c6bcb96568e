/*
 * Describes the rows of a fee application's detail view as data, in groups for refusals, facts,
 * payee, reasons, work and settlement. A row names a field or computes its value, and may carry a
 * condition for being shown and a tap that opens a related page with numbers taken from the
 * application.
 */
import type { StoredFeeApplication } from '@/api/feeApplication'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { openFlowRecord } from '@/composables/useFlow'
import { feesFor } from '@/dict/feeKinds'
import { feeTypes, settlements } from '@/dict/fees'
import { fileTypes } from '@/dict/fileTypes'
import type { Statuses } from '@/dict/statuses'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'

/**
 * Fields may be missing, so the functions below have to cope with undefined.
 */
export type ShownApplication = Partial<StoredFeeApplication>
type Row = RecordRow<ShownApplication>

const auditResults: Statuses = {
  TO_AUDIT: ['待审核', 'warning-border'],
  S: ['审核通过', 'success-border'],
  F: ['审核拒绝', 'error-border'],
  C: ['审核撤销', 'error-border'],
}

const payStates: Statuses = {
  TO_PAY: ['未付款', 'warning-border'],
  PAYING: ['付款中', 'processing-border'],
  PAY_SUCC: ['付款成功', 'success-border'],
  PAY_REFUSE: ['付款拒绝', 'error-border'],
  PAY_FAIL: ['付款失败', 'error-border'],
}

export const refusals: Row[] = [
  { label: '本次拒绝原因', value: 'refuseReason', optional: true },
  {
    label: '上次拒绝原因',
    value: 'lastRefuseReason',
    optional: true,
    // The previous application opens on the same page as any other, found by its own batch number.
    tap: ({ lastBatchNo: batchNo }) => navigateTo('/pages/feeApplyMent/detail', { batchNo }),
  },
]

/**
 * A `feeTyp` that `feeTypes` doesn't list is labelled as daily expenses.
 */
export const facts: Row[] = [
  { label: '申请编号', value: 'taskBatchNo', copy: true },
  { label: '结算类型', value: 'settleType', codes: settlements },
  { label: '费用归属方', value: 'traderName' },
  { label: '费用类型', value: ({ feeTyp = '' }) => feeTypes[feeTyp] ?? feeTypes.DAILY_EXPENSES },
  { label: '费用金额', value: 'feeAmount', money: true, bold: true },
  { label: '申请人', value: 'applyName' },
  { label: '归属部门', value: 'deptName' },
  { label: '申请时间', value: 'createTime' },
  {
    label: '审核状态',
    value: 'carAssessResult',
    statuses: auditResults,
    tap: ({ procInsId }) => openFlowRecord(procInsId),
  },
  {
    label: '付款状态',
    value: 'payStatus',
    statuses: payStates,
    // Without a payment number there is no page to open, so the tap answers with a toast.
    tap: ({ paySubOrdNo: ordNo }) =>
      ordNo ? navigateTo('/pages/feeApplyMent/payDetail', { ordNo }) : toast('暂无付款信息'),
  },
]

/** Companies that have worked on a car are each paid for their own part. */
function payeesOf(application: ShownApplication) {
  // Entries with two companies and one company give three payees. With no company at all, the
  // application itself stands as the only payee.
  const payees = application.feeApplyInfoList?.flatMap(({ collInfo }) => collInfo ?? [])
  return payees?.length ? payees : [application]
}

export const payee: Row[] = [
  {
    label: '收款人信息',
    link: true,
    // The payees travel in the third argument, apart from the page parameters, which stay empty.
    tap: (application) => navigateTo('/pages/viewDetails/collPersonDetail', {}, { payees: payeesOf(application) }),
  },
]

export const reasons: Row[] = [
  { label: '费用申请凭据', value: 'applyFileRespVos', files: fileTypes.feeProof },
  { label: '费用申请备注', value: 'applyRemarks' },
]

export const work: Row[] = [
  {
    label: '整备单',
    link: true,
    shown: ({ mtNo }) => mtNo,
    tap: ({ mtNo }) => navigateTo('/pages/orderDetail/carFeeHost/index', { mtNo, pageType: 'pageType' }),
  },
]

export const settlement: Row[] = [
  {
    label: '结算单',
    link: true,
    // `bizNo` is used as a settlement number, so the row depends on this one scene.
    shown: ({ sceneTyp }) => sceneTyp === feesFor.partnerSettlement,
    tap: ({ bizNo: settleNo }) => navigateTo('/pages/partCarPages/settlementDetail', { settleNo }),
  },
]
