/*
 * Answers the calls of the batch sale pages. The handlers look up the sale or the cars for the
 * caller and leave every change of a sale to the functions of life.ts, while lists are filtered,
 * sorted and cut into pages here. Loading the module also registers two callbacks that arrive
 * without a page call: the outcome of an approval flow, and a signature given by link.
 */
import {
  batchSellCarApply,
  batchSellCarApplyAgain,
  batchSellCarCancel,
  batchSellContractPaper,
  chooseBatchSellCarCheck,
  previewBatchSellContract,
  qryAllowBatchSellCarList,
  qryBatchSellCarApplyList,
  qryBatchSellCarDetail,
} from '@/api/batchSale'
import { approvals } from '@/dict/approval'
import {
  approve,
  cancel,
  checkCars,
  isSellable,
  newBatchSale,
  returnSale,
  signed,
  signOnPaper,
  submit,
} from './batchSales/life'
import { recordOf, rowOf } from './batchSales/shown'
import { type BatchSale, batchSaleOf, batchSales, buyerName, saleOfFlow } from './batchSales/store'
import { shown } from './cars/shown'
import { asNamedNow, orders } from './cars/store'
import { confirmLookedAt } from './collections/taking'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { holds, isChosen, newestFirst, pageOf } from './core/lists'
import { allOwn, newNumber } from './core/records'
import { signByLink } from './core/signing'
import { flowType } from './core/workflow'
import { contractAddress } from './documents/contracts'
import { tradeParties } from './tradeParties/store'

flowType({
  code: approvals.batchSale,
  // Only 'S' approves. Whatever else the flow reports sends the sale back for changes.
  effect: (flow, result) => (result === 'S' ? approve : returnSale)(saleOfFlow(flow)),
})

// Passed as a function, so the list can be drawn from the sales as they stand when it is called.
// The filter lets through just the sales whose contract has signers, which the assertions below
// rely on.
signByLink(() =>
  batchSales
    .filter(({ contract, batchSts }) => Boolean(contract?.signerUrlList) && ['SELLING', 'ORD_FIN'].includes(batchSts))
    .map((sale) => ({
      contractName: sale.contract!.contractName!,
      signers: sale.contract!.signerUrlList!,
      documentUrl: sale.contract!.contractOssUrl,
      onSigned: () => signed(sale),
    })),
)

const isFound = (sale: BatchSale, words: string) => {
  const texts = asNamedNow(sale.cars).flatMap(({ carBrand, vinNo }) => [carBrand, vinNo])
  return holds(words, ...texts, sale.terms.salePerson, buyerName(sale), sale.carBatchSellNo)
}

answer(qryBatchSellCarApplyList, ({ searchValue, batchSts, ...page }, caller) => {
  const found = allOwn(batchSales, caller).filter(
    (sale) => isFound(sale, searchValue) && isChosen(batchSts, sale.batchSts),
  )
  return pageOf(newestFirst(found, 'createTime').map(rowOf), page)
})

answer(qryBatchSellCarDetail, ({ carBatchSellNo }, caller) => {
  const sale = batchSaleOf(carBatchSellNo, caller)
  // Comes before recordOf, so that the amounts shown are read after whatever this confirms.
  confirmLookedAt(sale.recieveOrdNo, caller)
  return recordOf(sale)
})

// The new sale is not among the records yet. submit adds it after its checks, so a refused form
// leaves nothing behind.
answer(batchSellCarApply, (form, caller) => submit(newBatchSale(caller), form, caller))
answer(batchSellCarApplyAgain, (form, caller) => submit(batchSaleOf(form.carBatchSellNo ?? '', caller), form, caller))
answer(batchSellCarCancel, ({ carBatchSellNo }, caller) => cancel(batchSaleOf(carBatchSellNo, caller)))

answer(previewBatchSellContract, ({ templateCode }) => {
  if (!templateCode) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(newNumber('YL'))) }
})

answer(batchSellContractPaper, ({ carBatchSellNo, kvrsFileDtoList }, caller) =>
  signOnPaper(batchSaleOf(carBatchSellNo, caller), kvrsFileDtoList),
)

// carBatchSellNo lets a sale that is being changed offer the cars it already holds. The order must
// pass all filters, so searchValue narrows the result together with carBrand and vinNo.
answer(qryAllowBatchSellCarList, ({ searchValue, carBatchSellNo, carBrand, vinNo, ...page }, caller) => {
  const found = allOwn(orders, caller)
    .filter((order) => isSellable(order, carBatchSellNo, caller))
    .filter((order) => holds(searchValue, order.carBrand, order.vinNo))
    .filter((order) => holds(carBrand, order.carBrand) && holds(vinNo, order.vinNo))
    .map((order) => ({ ...shown(order), traderTyp: tradeParties.get(order.traderId ?? '')?.traderTyp }))
  return pageOf(newestFirst(found, 'ordCrtTm'), page)
})

// Reserves nothing: submit runs the same check again on the cars that are sent.
answer(chooseBatchSellCarCheck, ({ batchSellCarOrderNoList, carBatchSellNo }, caller) =>
  checkCars(batchSellCarOrderNoList, carBatchSellNo, caller),
)
