import type { BatchSaleBuyer, BatchSaleCar, BatchSaleForm } from '@/api/batchSale'
import type { FileRecord } from '@/api/files'
import type { Contract } from '../cars/record'
import { orders } from '../cars/store'
import { sumOf } from '../core/amounts'
import { refuse } from '../core/answer'
import { findOwn, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import type { Flow } from '../core/workflow'

/** What the form says of the sale itself. */
export const termFields = [
  'sellSignMethod',
  'templateCode',
  'contractFormParms',
  'sellRemarkFormParms',
  'sellCustomerSourceId',
  'sellCustomerSourceRemark',
  'salePerson',
  'salesperson',
  'ownerAccProperty',
  'carBookOrdNo',
  'toDeductRecOrdList',
] as const
type SaleTerms = Pick<BatchSaleForm, (typeof termFields)[number]>

/** Several cars that are sold to one buyer. Their orders go along with it. */
export interface BatchSale extends Owned {
  carBatchSellNo: string
  batchSts: string
  createTime: string
  terms: SaleTerms
  buyer: BatchSaleBuyer
  cars: BatchSaleCar[]
  /** none before the sale is approved */
  contract?: Contract
  /** the contract on paper */
  papers: FileRecord[]
  /** its collection, which begins with the approval */
  recieveOrdNo?: string
  payeeId?: string
  received: number
}

export const batchSales = new Records<BatchSale>('carBatchSellNo')

export const batchSaleOf = (carBatchSellNo: string, caller: Caller) =>
  findOwn(batchSales, carBatchSellNo, caller) ?? refuse('批量出售单不存在')

export const saleOfFlow = ({ record }: Flow) => batchSales.get(record.carOrderNo ?? '') ?? refuse('批量出售单不存在')

/** The orders that a batch sale holds, in the order of its cars. */
export const ordersOf = ({ carBatchSellNo, cars }: BatchSale) =>
  cars.map(({ carOrderNo }) => orders.get(carOrderNo)!).filter((order) => order.sale?.carBatchSellNo === carBatchSellNo)

export const totalOf = ({ cars }: BatchSale) => sumOf(cars.map(({ sellAmt }) => Number(sellAmt)))

export const buyerName = ({ buyer }: BatchSale) =>
  String((buyer.sellType === 'C' ? buyer.compName : buyer.perName) ?? '')
