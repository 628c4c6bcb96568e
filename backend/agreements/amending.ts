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

/** Lays it over what the order says. A contract on paper is no paper of the car. */
export function amend(order: Order, form: Amendment) {
  const { kvrsFileDtoList, signSaleVo, purcPrice, purcRemarkFormParms, purchaser, purcPerson } = form
  const files = readGroups(kvrsFileDtoList).filter(({ fileType }) => fileType !== '113')
  const isSent = (type: string) => kvrsFileDtoList.some(({ fileType }) => fileType === type)
  order.ordCarFiles = [...order.ordCarFiles.filter(({ fileType }) => !isSent(fileType)), ...files]
  order.carSellerName = signSaleVo.sellerName
  if (purcPrice) Object.assign(order, { purcPrice: Number(purcPrice), purcPayPrice: undefined })
  if (purcRemarkFormParms) order.purcRemarkFormParms = purcRemarkFormParms
  if (purchaser) Object.assign(order, { purcPersonId: purchaser, purcerNickNm: purcPerson })
  const seller = without(signSaleVo, 'carFiles', 'kvrsFileDtoList', 'kvrsFileDtoVos')
  describe(order, { ...without(form, ...notDescribed), signSaleVo: seller })
  reckon(order)
}
