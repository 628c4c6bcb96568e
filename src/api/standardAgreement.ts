import type { Amount } from './amount'
import { endpoint, pageEndpoint } from './endpoint'
import type { OrderKey } from './order'
import type { SigningMethod } from './signing'

export interface AgreementKey extends OrderKey {
  bizNo: string
}

/** One agreement of a car with the money that has moved for it. */
export interface AgreementRow extends AgreementKey {
  /** the signing */
  id: string
  contractName: string
  modTyp: SigningMethod
  /** "P" being signed, "S" signed, "C" cancelled */
  sts: string
  signInitiatorName: string
  contractAmt: Amount
  /** what was paid or collected; the list of all agreements calls that of a sale `paidAmount` */
  paidAmt?: Amount
  paidAmount?: Amount
  createTime: string
  /** the seller or the buyer, once he is known */
  name?: string
  sellBuyId?: string
}

/** The car of an order, with what it was bought and sold for. */
export interface AgreementCar extends OrderKey {
  carBrand: string
  vinNo: string
  carLeftFrontView?: string
  /** "ABOLISH": given up */
  inventorySts?: string
  /** "SOLD" once its sale is complete */
  carStatus?: string
  purcPrice?: Amount
  buyerPrice?: Amount
}

/** `typ`: "03" purchase agreements, "04" sale agreements */
type Wanted = OrderKey & { typ: '03' | '04' }

/** `payType`: the channel that the money is to take, or an empty text */
type WantedFor = Wanted & { payType: string }

export const selectStdOrdCarInfo = endpoint<OrderKey, AgreementCar>('POST /standard/StandardOrder/selectStdOrdCarInfo')
export const selectOrdAllConList = pageEndpoint<Wanted, AgreementRow>(
  'POST /standard/StandardOrder/selectOrdAllConList',
)
/** These two answer the agreements that money can, and can't, be moved for through a channel. */
export const selectRelatAvailConList = pageEndpoint<WantedFor, AgreementRow>(
  'POST /standard/StandardOrder/selectRelatAvailConList',
)
export const selectRelatNotAvailConList = pageEndpoint<WantedFor, AgreementRow>(
  'POST /standard/StandardOrder/selectRelatNotAvailConList',
)
export const queryContractOrderInfo = endpoint<
  AgreementKey,
  Pick<AgreementRow, 'contractAmt' | 'contractName' | 'sts'>
>('POST /standard/StandardOrder/queryContractOrderInfo')
