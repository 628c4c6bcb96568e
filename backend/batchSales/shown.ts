/*
 * Turns a batch sale into what the pages read, recordOf for its own page and rowOf for a line in
 * the list. Nothing is changed here. Totals are worked out from the cars and receipts at each
 * call, so they follow the sale without being stored.
 */
import type { BatchSaleOrder, BatchSaleRow } from '@/api/batchSale'
import { approvals } from '@/dict/approval'
import { brandsOf } from '../cars/brands'
import { saleHint } from '../cars/saleHint'
import { asNamedNow } from '../cars/store'
import { toGiveBack } from '../collections/claims'
import { unconfirmedAmount } from '../collections/receipts'
import { sumOf } from '../core/amounts'
import { withWholeLinks } from '../core/links'
import { newestFlow } from '../core/workflow'
import { sources } from '../sample/dictionaries'
import { type BatchSale, totalOf } from './store'

/** What the user is to do next, with what is still to be collected. */
function hintOf({ batchSts, contract, received }: BatchSale, left: number) {
  if (batchSts === 'SELL_AUDITING') return '销售信息审核中，审批人可查看审核情况并处理。'
  if (batchSts === 'SELL_AUDIT_BACK') return '销售审核已回退，请修改后重新提交。'
  // A cancelled sale may still hold money, so the hint is made from what was received, not from
  // what is left to collect.
  if (batchSts === 'SELL_CANCEL') return toGiveBack(received)
  // A finished sale gets no hint.
  if (batchSts !== 'SELLING') return
  return saleHint(left, contract?.contractStatus === 'S')
}

/** A batch sale as its own page reads it. */
export function recordOf(sale: BatchSale): BatchSaleOrder {
  const { carBatchSellNo, batchSts, terms, buyer, cars, contract, papers, recieveOrdNo, payeeId, received } = sale
  const totalSellPrice = totalOf(sale)
  // Before the first approval there is no collection, so nothing can be waiting.
  const waiting = recieveOrdNo ? unconfirmedAmount(recieveOrdNo) : 0
  // A total of 100000 with 60000 received and 10000 unconfirmed leaves 30000. A cancelled sale
  // collects nothing more, whatever its cars cost.
  const left = batchSts === 'SELL_CANCEL' ? 0 : sumOf([totalSellPrice, -received, -waiting])
  return {
    ...terms,
    carBatchSellNo,
    batchSts,
    flowHintMsg: hintOf(sale, left),
    contractInfoList: contract ? [withWholeLinks(contract)] : [],
    batchSellBuyerVo: buyer,
    batchSellCarVoList: asNamedNow(cars),
    carNum: cars.length,
    totalSellPrice,
    kvrsFileRespVoList: papers,
    sellCustomerSourceName: sources.get(terms.sellCustomerSourceId ?? '')?.sourceName,
    procInsId: newestFlow(approvals.batchSale, { carOrderNo: carBatchSellNo })?.procInsId,
    recieveOrdNo,
    batchSellerId: payeeId,
    recvDoneAmt: received,
    offLineToReceAmt: waiting,
    toReceAmt: left,
    incomeAmt: recieveOrdNo ? left : 0,
  }
}

export const rowOf = (sale: BatchSale): BatchSaleRow => ({
  carBatchSellNo: sale.carBatchSellNo,
  carNum: sale.cars.length,
  totalSellPrice: totalOf(sale),
  batchSts: sale.batchSts,
  carPageVos: brandsOf(asNamedNow(sale.cars)),
  sellerNm: sale.terms.salePerson,
  createTime: sale.createTime,
})
