import type { FileRecord } from './files'
import { endpoint } from './endpoint'
import type { OrderKey } from './order'
import type { Seller } from './purchase'
import type { SaleApplication } from './sale'

/** Who sells the car of an order. What isn't named here travels along unchanged. */
export interface SigningSeller extends Partial<Seller> {
  id?: string
}

/** Who buys the car of an order. */
export interface SigningBuyer extends Partial<SaleApplication> {
  id?: string
}

interface PartyKey extends Partial<OrderKey> {
  /** the party itself, else that of the signing `id`, else the one that the order has */
  traderPersonId?: string
  id?: string
}

type Stored<Party> = Omit<Party, 'kvrsFileDtoList'> & { kvrsFileRespVos?: FileRecord[] }

/** `id`: the signing that the party is entered for */
type Order = OrderKey & { id?: string }

/** An order without a seller, or without a buyer, may answer nothing. */
export const querySellerOne = endpoint<PartyKey & { bizNo?: string }, Stored<SigningSeller> | undefined>(
  'POST /standard/StandardOrder/querySellerOne',
)
export const queryBuyerOne = endpoint<PartyKey, Stored<SigningBuyer> | undefined>(
  'POST /standard/StandardOrder/queryBuyerOne',
)

/** These two answer the number of the party. */
export const saveSeller = endpoint<
  {
    ordBizStandardReqVo: Order & { modTyp?: string }
    signSaleVo: SigningSeller
    kvrsFileDtoList: FileRecord[]
  },
  { id: string }
>('POST /standard/StandardOrder/saveSeller')
export const saveBuyer = endpoint<
  { ordBizStandardReqVo: Order; carSellApplyReqDto: SigningBuyer; kvrsFileDtoList: FileRecord[] },
  { id: string }
>('POST /standard/StandardOrder/saveBuyer')
