import {
  type EnteredFees,
  type FeeApplication,
  type FeeEntry,
  type FeeItem,
  payeeOfFees,
  type StoredFeeApplication,
} from '@/api/feeApplication'
import type { OrderKey } from '@/api/order'
import { ofFees } from '@/api/payeeNames'
import { vouchersOf } from '@/components/approvals/fee-item-card/vouchersOf'
import { emptyPayee } from '@/components/forms/payees/payeeRecord'
import { feesFor, kindOf } from '@/dict/feeKinds'
import type { QueryOf } from '@/routes'
import { emptyTexts } from '@/utils/emptyTexts'

export const newApplication = (): EnteredFees => ({
  ...emptyTexts(['carOrderNo', 'carBrand', 'mtCompNm', 'feeItem', 'payAmount', 'traderId', 'traderName']),
  ...emptyTexts(['replContractId', 'replContractName', 'replContractTaskId']),
  feeTyp: 'CAR_EXPENSES',
  settleType: 'CASH_SETTLE',
  feeApplyInfoList: [],
  feeInvoiceInfoVos: [],
  feeItemGroupFeeReqVoList: [],
})

type Car = Pick<FeeEntry, 'carOrderNo' | 'carBrand' | 'feeCode' | 'feeAmount'>

const emptyEntry = (car: Car): FeeEntry => ({
  ...car,
  feeTyp: 'CAR_EXPENSES',
  catalogTyp: 'CAR_FEE',
  expFeeItemVos: [],
})

type Begun = Partial<EnteredFees>

/** What is settled before the user chooses the kind of application: its car, and the agreement that it is made for. */
export function begunFor(query: Partial<QueryOf<'pages/orderDetail/otherFee/index'>>): Begun {
  const { carOrderNo, carBrand, expenseGroup, contractId, contractName, ordTaskId } = query
  return {
    expenseGroup,
    ...(carOrderNo && { carOrderNo, carBrand, feeApplyInfoList: [emptyEntry({ carOrderNo, carBrand })] }),
    ...(contractId && {
      replContractId: contractId,
      replContractName: contractName,
      replContractTaskId: ordTaskId,
    }),
  }
}

type FormQuery = Partial<QueryOf<'pages/orderDetail/otherFee/addFeeApply'>>

/** What the opener of the form has settled: a car, the payout to a partner, or the cars of a group purchase. */
export function openedFor(query: FormQuery, groupCars: OrderKey[] = []): Begun {
  const { carOrderNo, carBrand, expenseGroup, sceneTyp, bizNo, feeCode, feeAmount } = query
  const { traderId, traderName, traderTyp } = query
  const entry = { carOrderNo, carBrand, feeCode, feeAmount }
  return {
    carOrderNo,
    carBrand,
    expenseGroup,
    ...(sceneTyp === feesFor.groupPurchase && {
      sceneTyp,
      bizNo: query.carCtrlOrdNo,
      feeItemGroupCarReqVoList: groupCars,
    }),
    ...(feeCode && { sceneTyp, bizNo, traderId, traderName, traderTyp, feeApplyInfoList: [emptyEntry(entry)] }),
  }
}

/** A stored fee as it is edited: its files are sent by another key than they are read, which is one of two. */
export const enteredItem = <Item extends Partial<FeeItem>>({
  kvrsFileRespVo,
  kvrsFileRespVos,
  kvrsFileDtoList,
  ...item
}: Item) => ({
  ...item,
  kvrsFileDtoList: kvrsFileDtoList ?? vouchersOf({ kvrsFileRespVo, kvrsFileRespVos }),
})

/** The fees of a car as they are edited. */
export const enteredEntry = (entry: FeeEntry): FeeEntry => ({
  ...entry,
  expFeeItemVos: entry.expFeeItemVos.map(enteredItem),
})

const factsOfPayee = [
  ...Object.keys(ofFees.sent({ ...emptyPayee(), level: '' })),
  'recInfoId',
  'collInfo',
  'defaultFlg',
  'expectedPayMode',
  'kvrsFileRespVos',
]

/** What a stored application, or one of its entries, tells of its payee would be wrong once another one is chosen. */
const withoutPayee = <Fees extends object>(fees: Fees) =>
  Object.fromEntries(Object.entries(fees).filter(([name]) => !factsOfPayee.includes(name))) as Fees

/** A stored application as the start of the one that takes its place. */
export function applicationAgain({ applyFileRespVos, ...stored }: StoredFeeApplication): EnteredFees {
  const { taskBatchNo, sceneTyp, feeAmount } = stored
  // Those of a group purchase stand apart; by car there are only their shares.
  const { feeCode } = kindOf(stored)
  const entries = (sceneTyp !== feesFor.groupPurchase && stored.feeApplyInfoList) || []
  return {
    ...withoutPayee(stored),
    draftId: undefined,
    lastBatchNo: taskBatchNo,
    payee: payeeOfFees(stored),
    applyFileDtoList: applyFileRespVos,
    feeItemGroupFeeReqVoList: stored.feeItemGroupFeeReqVoList?.map(enteredItem),
    feeApplyInfoList: entries.map((entry, place) => ({
      ...enteredEntry(entry),
      collInfo: undefined,
      ...(!place && feeCode && { feeCode }),
      ...(!place && sceneTyp === feesFor.partnerSettlement && { feeAmount }),
    })),
  }
}

/** A draft as it is edited. An answer of the back end that was put aside has its proofs where they are read. */
export const reopenedApplication = ({ applyFileRespVos, ...draft }: EnteredFees): EnteredFees => ({
  ...draft,
  applyFileDtoList: draft.applyFileDtoList ?? applyFileRespVos,
  feeItemGroupFeeReqVoList: draft.feeItemGroupFeeReqVoList?.map(enteredItem),
  feeApplyInfoList: draft.feeApplyInfoList.map(enteredEntry),
})

/** The application as a draft keeps it. Proofs and remark stay out where the company doesn't ask for them. */
export function draftOf(application: EnteredFees, asksForProofs: boolean): EnteredFees {
  const { applyFileDtoList, applyRemarks } = asksForProofs ? application : {}
  return { ...application, applyFileDtoList, applyRemarks }
}

/** A car whose last fee was removed keeps its card, but isn't sent. */
export const withoutEmptyEntries = ({ feeApplyInfoList }: FeeApplication) =>
  feeApplyInfoList.filter(({ expFeeItemVos }) => expFeeItemVos.length)

/** The fees of each car. Those of a group purchase are shared by its cars, and hold for every one of them. */
export function feesByCar(application: FeeApplication): FeeEntry[] {
  const { sceneTyp, feeItemGroupCarReqVoList: cars = [], feeItemGroupFeeReqVoList: items = [] } = application
  if (sceneTyp !== feesFor.groupPurchase) return application.feeApplyInfoList
  return cars.map(({ carOrderNo }) => ({ carOrderNo, expFeeItemVos: items }))
}

/** The application as it is sent. */
export function applicationOf(application: EnteredFees, asksForProofs: boolean): EnteredFees {
  const { payee, ...form } = draftOf(application, asksForProofs)
  const entries = withoutEmptyEntries(form).map((entry) => ({ ...entry, paySubOrdNo: undefined }))
  return {
    ...form,
    ...('expFeeItemVos' in form && { expFeeItemVos: form.feeApplyInfoList[0]?.expFeeItemVos }),
    recInfoId: payee?.id ?? null,
    // The back end shares the fees of a group purchase among its cars anew. One payee for all stands for every entry.
    feeApplyInfoList: form.sceneTyp === feesFor.groupPurchase ? [] : payee?.id ? entries.map(withoutPayee) : entries,
  }
}
