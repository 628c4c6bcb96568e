import type { FeeApplication, FeeEntry, FeeItem } from '@/api/feeApplication'
import type { FeeInvoice } from '@/api/recognition'
import { feesFor } from '@/dict/feeKinds'
import { sumOf } from '../core/amounts'
import { readGroups } from '../core/files'
import { type Owned, Records } from '../core/records'
import { flows } from '../core/workflow'
import { paymentOrders, payStatusOf } from '../payments/paymentOrders'

/** An application for the payment of fees. Its approval and its payment lead its states. */
export interface Application extends Owned, FeeApplication {
  taskBatchNo: string
  procInsId: string
  /** "0" once another application has taken its place */
  validFlg: '0' | '1'
  /** its work order */
  mtNo?: string
}

export const applications = new Records<Application>('taskBatchNo')

/** All fees of an application, each with the entry that it stands in. One may be for another car than its entry. */
export const feesOf = ({ feeApplyInfoList }: FeeApplication) =>
  feeApplyInfoList.flatMap((entry) =>
    entry.expFeeItemVos.map((item) => ({ entry, item, carOrderNo: item.carOrderNo || entry.carOrderNo })),
  )

export const amountOf = (application: FeeApplication) =>
  sumOf(feesOf(application).map(({ item }) => Number(item.feeAmount) || 0))

const paymentOrderOf = ({ taskBatchNo }: Application) =>
  paymentOrders.find(({ feeBatchNo }) => feeBatchNo === taskBatchNo)

/** What was ordered to be paid for it: one payment for all, or one for each company that has worked on a car. */
export const paymentsOf = (application: Application) => paymentOrderOf(application)?.children ?? []

export function statesOf(application: Application) {
  const { procInsId } = application
  const { state, ordTaskId } = flows.get(procInsId)!
  const order = paymentOrderOf(application)
  return {
    ordTaskId,
    flowInstanceId: procInsId,
    carAssessResult: state === 'BACK' ? 'F' : state,
    payStatus: order && payStatusOf(order),
  }
}

/** The files of a record as replies carry them. */
const withFiles = <T extends Pick<FeeItem, 'kvrsFileDtoList'>>({ kvrsFileDtoList, ...record }: T) => {
  const files = readGroups(kvrsFileDtoList)
  return { ...record, ...(kvrsFileDtoList && { kvrsFileRespVos: files, kvrsFileRespVo: files }) }
}

/** A fee is kept with its group under the names by which it is edited again. */
const keptItem = (item: FeeItem): FeeItem => ({
  ...withFiles(item),
  showExpenseGroupId: item.expenseGroupId,
  showExpenseGroupName: item.expenseGroupName,
})

const keptEntry = (entry: FeeEntry): FeeEntry => ({ ...entry, expFeeItemVos: entry.expFeeItemVos.map(keptItem) })

/** Shares each fee of a group purchase among its cars. The last one takes what is left over. */
function shared({ feeItemGroupCarReqVoList: cars = [], feeItemGroupFeeReqVoList: items = [] }: FeeApplication) {
  const shareOf = (amount: number, place: number) => {
    const share = Math.floor(Math.round(amount * 100) / cars.length) / 100
    return place < cars.length - 1 ? share : sumOf([amount, -share * (cars.length - 1)])
  }
  return cars.map(({ carOrderNo }, place) => ({
    carOrderNo,
    expFeeItemVos: items.map((item) => ({ ...item, carOrderNo, feeAmount: shareOf(Number(item.feeAmount), place) })),
  }))
}

/** The application as it is kept: its fees by cars, its files viewable. */
export function kept<T extends FeeApplication>({ applyFileDtoList, ...sent }: T) {
  const { draftId: _, ...form } = sent
  const entries = form.sceneTyp === feesFor.groupPurchase ? shared(form) : form.feeApplyInfoList
  const applyFileRespVos = applyFileDtoList ? readGroups(applyFileDtoList) : form.applyFileRespVos
  return { ...form, applyFileRespVos, feeApplyInfoList: entries.map(keptEntry) }
}

export const invoicesOf = (application: FeeApplication): FeeInvoice[] => [
  ...(application.feeInvoiceInfoVos ?? []),
  ...feesOf(application).flatMap(({ item }) => item.feeApplyInvoiceInfoVoList ?? []),
]
