import type { ConsignmentSettlement } from '@/api/consignment'
import type { ResigningForm } from '@/api/orderContract'
import { describe } from '../cars/applications'
import { reckon } from '../cars/exchanges'
import type { Order } from '../cars/record'
import { readGroups } from '../core/files'
import { without } from '../core/records'

/** What is agreed on with the seller of a car after its purchase. */
export type Amendment = Omit<ResigningForm, 'signerList'> &
  Partial<Omit<ConsignmentSettlement, keyof ResigningForm> & Pick<ResigningForm, 'signerList'>>

/** These are about the sending, or are kept elsewhere. */
const notDescribed = [
  'uuid',
  'requestSource',
  'recInfo',
  'payeeNum',
  'carFiles',
  'kvrsFileDtoList',
  'purcOfflineContractFileRspVo',
  'purcOfflineContractFileDtoList',
  'purcDepositOrdNoList',
]

/** What it says of the purchase, and the papers of the car with it. A contract on paper is none of them. */
export function amendment(form: Amendment, { ordCarFiles }: Order) {
  const files = readGroups(form.kvrsFileDtoList).filter(({ fileType }) => fileType !== '113')
  const isSent = (type: string) => form.kvrsFileDtoList.some(({ fileType }) => fileType === type)
  const signSaleVo = without(form.signSaleVo, 'carFiles', 'kvrsFileDtoList', 'kvrsFileDtoVos')
  return {
    purchase: { ...without(form, ...notDescribed), signSaleVo },
    carFiles: [...ordCarFiles.filter(({ fileType }) => !isSent(fileType)), ...files],
  }
}

/** Lays it over what the order says. */
export function amend(order: Order, form: Amendment) {
  const { signSaleVo, purcPrice, purcRemarkFormParms, purchaser, purcPerson } = form
  const { purchase, carFiles } = amendment(form, order)
  order.ordCarFiles = carFiles
  order.carSellerName = signSaleVo.sellerName
  if (purcPrice) Object.assign(order, { purcPrice: Number(purcPrice), purcPayPrice: undefined })
  if (purcRemarkFormParms) order.purcRemarkFormParms = purcRemarkFormParms
  if (purchaser) Object.assign(order, { purcPersonId: purchaser, purcerNickNm: purcPerson })
  describe(order, purchase)
  reckon(order)
}
