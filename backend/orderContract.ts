/*
 * Answers the calls about a car's contracts: signing by link or on paper, signing a purchase
 * contract once more, and the previews shown with an approval. Ordinary contracts live in the
 * order's contractInfoList, while a second signing is a record of its own in resignings. Both
 * kinds are offered to signByLink, each with its own callback for the moment it is signed. A
 * resigning is adopted only when its approval flow ends with S, so signing and approval are
 * separate steps.
 */
import type { ContractSigner } from '@/api/agreement'
import {
  buyContractPaperAgain,
  delegateContractAdvPreview,
  delegateContractReplSign,
  ordPurcSellAutidPreContractQry,
  queryDelegateContractInfo,
  signContractAndSendSms,
} from '@/api/orderContract'
import type { OrderContract } from '@/api/orderRecord'
import { approvals } from '@/dict/approval'
import { contractFor } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { settleConsignment, submission } from './agreements/consignment'
import { adopt, checkResigning, resigned, resignOnPaper, startResigning } from './agreements/resigning'
import { resigningOf, resignings, shownResigning, stateOf } from './agreements/resignings'
import { formOf } from './cars/applications'
import { newContract, signed } from './cars/contractRecords'
import { contractSigned, putContract, signOnPaper } from './cars/contracts'
import type { Order } from './cars/record'
import { saleFormOf } from './cars/sales'
import { orderOf, orderOfFlow, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { newNumber } from './core/records'
import { signByLink } from './core/signing'
import { flowOf, flowType } from './core/workflow'
import { contractAddress } from './documents/contracts'
import { sampleConsignment } from './sample/consignments'

// The list comes from a function, so each call builds it from the orders as they stand then, and
// contracts added later are in it. Contracts of cancelled orders drop out.
signByLink(() =>
  orders
    .filter(({ ordSts }) => ordSts !== at.cancelled)
    .flatMap((order) =>
      order.contractInfoList.map((contract) => ({
        contractName: contract.contractName!,
        signers: contract.signerUrlList ?? [],
        documentUrl: contract.contractOssUrl,
        // The contract is changed in place because the order holds this same object. Only then is
        // contractSigned called, so it finds the contract already signed.
        onSigned() {
          Object.assign(contract, signed(contract))
          contractSigned(order, contract.contractBusiType)
        },
      })),
    ),
)

const isBeingSigned = ({ contractStatus }: OrderContract) => contractStatus === 'P'

/** Whom the form of a purchase or a sale has named to sign besides the parties. */
const othersIn = (order: Order): Record<string, ContractSigner[] | null | undefined> => ({
  [contractFor.purchase]: formOf(order).signerList,
  [contractFor.sale]: saleFormOf(order).sellSignerList,
  [contractFor.saleDeposit]: saleFormOf(order).sellDepositSignerList,
})

// A contract of the same type stops a new one only while its status is P.
answer(signContractAndSendSms, ({ carOrderNo, contractTyp }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Its links are out, and somebody may have signed already.
  if (order.contractInfoList.some((contract) => contract.contractBusiType === contractTyp && isBeingSigned(contract)))
    refuse('合同已生成，请刷新后查看')
  // A type without an entry in othersIn gives undefined, so newContract is then told of no further
  // signers.
  const others = othersIn(order)[contractTyp]
  putContract(order, newContract(order, contractTyp, others))
})

signByLink(() =>
  resignings
    .filter((resigning) => stateOf(resigning) !== 'UNSUB')
    .map((resigning) => ({
      contractName: resigning.contract.contractName!,
      signers: resigning.contract.signerUrlList!,
      documentUrl: resigning.contract.contractOssUrl,
      onSigned: () => resigned(resigning),
    })),
)

/** A purchase contract that was signed once more, or what the owner of a consigned car gets. */
flowType({
  code: approvals.consignment,
  effect(flow, result) {
    if (result !== 'S') return
    // One approval code serves two cases, and the flow's number tells them apart: a match among
    // the resignings means a contract signed once more, no match means a consignment to settle.
    const resigning = resignings.find(({ procInsId }) => procInsId === flow.procInsId)
    if (resigning) adopt(resigning)
    else settleConsignment(orderOfFlow(flow), flow)
  },
  samples: {
    state: ({ delegateContractFlg }) => (delegateContractFlg ? 'TO_AUDIT' : undefined),
    record: ({ carOrderNo }) => submission(orders.get(carOrderNo)!, sampleConsignment(orders.get(carOrderNo)!)),
  },
})

answer(buyContractPaperAgain, ({ carOrderNo, kvrsFileDtoList }, caller) => {
  const order = orderOf(carOrderNo, caller)
  const resigning = resigningOf(order)
  // Paper goes to the resigning only while that is in state P. In any other state, or without a
  // resigning, it counts for the order's own purchase contract.
  if (resigning && stateOf(resigning) === 'P') resignOnPaper(resigning, kvrsFileDtoList)
  else signOnPaper(order, contractFor.purchase, kvrsFileDtoList)
})

answer(queryDelegateContractInfo, ({ carOrderNo }, caller) => shownResigning(orderOf(carOrderNo, caller)))

answer(delegateContractAdvPreview, (form, caller) => {
  // The result is not used, so this check can hold back the preview only by throwing.
  checkResigning(orderOf(form.carOrderNo, caller), form)
  return { eqbFileDownloadUrl: wholeLink(contractAddress(form.templateCode)) }
})

answer(delegateContractReplSign, (form, caller) => {
  startResigning(orderOf(form.carOrderNo, caller), form, caller)
  return { id: newNumber('JY') }
})

/** What a purchase or a sale is approved with, by type of contract. */
answer(ordPurcSellAutidPreContractQry, ({ procInsId }, caller) => {
  const flow = flowOf(procInsId, caller)
  const deposit = orderOfFlow(flow).sale?.sellDepositContractFlg ? ['041'] : []
  // A flow of type 80 whose sale has the deposit flag gives 04 and 041, thus two addresses ending
  // in -04 and -041. Type 70 gives just 03, and other types give an empty map.
  const types = { 70: ['03'], 80: ['04', ...deposit] }[flow.type] ?? []
  const addresses = types.map((type) => [type, wholeLink(contractAddress(`${procInsId}-${type}`))])
  return { previewContractOssUrlMap: Object.fromEntries(addresses) }
})
