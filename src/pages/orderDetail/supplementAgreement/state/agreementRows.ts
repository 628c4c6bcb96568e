/*
 * Turns a supplementary agreement into rows of label and value: what is being signed, what was
 * applied for, the change of price and the application for fees. signingRows and auditRows take
 * the agreement itself, because they spread its contracts and signers into rows of their own.
 * priceRows and feeRows are constants whose functions get the record later. Rows that don't suit
 * an agreement's type or way of signing are hidden by their shown function.
 */
import type { SupplementaryContract } from '@/api/agreement'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { agreementFeeStatuses } from '@/dict/agreements'
import { fileTypes } from '@/dict/fileTypes'
import { navigateTo } from '@/platform/pages'
import { changesPrice, endsContract } from '../agreement/agreement'
import { carRows } from './purchaseRows'

type Agreement = SupplementaryContract & {
  /** its template asks for further fields */
  hasFields?: boolean
}
type Row = RecordRow<Agreement>

const isOnPaper = ({ signMethod }: Agreement) => signMethod === 'OFFLINE'
const endsOnline = (agreement: Agreement) => endsContract(agreement) && agreement.signMethod === 'ONLINE'
/**
 * Both must hold: a change of price that is signed on paper gives false.
 */
export const changesOnline = (agreement: Agreement) => changesPrice(agreement) && agreement.signMethod === 'ONLINE'

/** A contract that can be read. */
const documentRow = (label: string, document?: Pick<Agreement, 'contractName' | 'contractPath'> | null): Row => {
  // Null and a missing document are both fine. Without a path the row has no name and can't be
  // tapped, so no page opens without a url.
  const url = document?.contractPath
  return {
    label,
    value: () => url && document.contractName,
    tap: url ? () => navigateTo('/pages/agreement/index', { url }) : undefined,
  }
}

const photos = (label: string): Row => ({ label, value: 'kvrsFileRespVos', files: fileTypes.agreement })
const typeRow: Row = { label: '合同类型', value: 'contractBusiTypeName' }

/** What is being signed. */
export const signingRows = (agreement: Agreement): Row[] => [
  typeRow,
  { ...documentRow('电子合同', agreement), optional: true },
  { ...photos('合同照片'), optional: true },
]

/**
 * Missing parameters and an empty object both count as not filled.
 */
const isFilled = ({ contractFormParms }: Agreement) => Object.keys(contractFormParms || {}).length > 0

/** What has been applied for, and who has signed it. */
export const auditRows = (agreement: Agreement): Row[] => [
  typeRow,
  { ...photos('线下合同'), shown: isOnPaper },
  { ...documentRow('需要解约的合同', agreement.terminateContractRspVo), shown: endsOnline },
  { label: '解除原因', value: () => agreement.terminateContractRspVo?.terminateReason, shown: endsOnline },
  ...(agreement.auditContractVoList ?? []).map((contract) => documentRow('电子合同', contract)),
  {
    label: '电子合同补充字段',
    value: () => isFilled(agreement) && '已输入',
    shown: () => agreement.hasFields,
    // The page gets the template in its query, while the entered values travel apart from it in
    // the third argument.
    tap: ({ templateCode, contractFormParms: formData }) =>
      navigateTo('/pages/fromH5/index', { templateCode, dis: true }, { formData }),
  },
  ...(agreement.signerUrlList ?? []).map(({ signerTypeName, signStatus }): Row => ({
    label: signerTypeName,
    // Whatever isn't 'S', a missing state included, counts as still to be signed.
    value: () => (signStatus === 'S' ? '已签约' : '待签约'),
  })),
]

/**
 * The old price comes with carRows, the new one from uptPurcPrice. A flag other than 'Y', or none,
 * reads 否.
 */
export const priceRows: Row[] = [
  ...carRows,
  { label: '修改后采购价(元)', value: 'uptPurcPrice', money: true },
  { label: '同步修改采购付款金额', value: ({ uptPurcPayPriceFlg }) => (uptPurcPayPriceFlg === 'Y' ? '是' : '否') },
  { label: '采购价修改原因', value: 'uptPurcPriceReason' },
]

export const feeRows: Row[] = [
  {
    label: '费用申请状态',
    value: 'feeStatus',
    statuses: agreementFeeStatuses,
    shown: ({ feeTaskId }) => feeTaskId,
    // The application for fees has a task of its own, so feeTaskId is passed on under the name
    // ordTaskId.
    tap: ({ feeTaskId: ordTaskId, feeProcInsId: flowInstanceId }) =>
      navigateTo('/pages/feeApplyMent/detail', { ordTaskId, flowInstanceId }),
  },
]
