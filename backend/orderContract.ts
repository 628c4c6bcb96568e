import {
  buyContractPaperAgain,
  ordPurcSellAutidPreContractQry,
  queryDelegateContractInfo,
  signContractAndSendSms,
} from '@/api/orderContract'
import type { OrderContract } from '@/api/orderRecord'
import { contractSigned, newContract, putContract, signed, signOnPaper } from './cars/contracts'
import { orderOf, orderOfFlow, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { signByLink } from './core/signing'
import { flowOf } from './core/workflow'
import { contractAddress } from './documents/contracts'

signByLink(() =>
  orders
    .filter(({ ordSts }) => ordSts !== '16')
    .flatMap((order) =>
      order.contractInfoList.map((contract) => ({
        contractName: contract.contractName!,
        signers: contract.signerUrlList ?? [],
        onSigned() {
          Object.assign(contract, signed(contract))
          contractSigned(order, contract.contractBusiType)
        },
      })),
    ),
)

const isBeingSigned = ({ contractStatus }: OrderContract) => contractStatus === 'P'

answer(signContractAndSendSms, ({ carOrderNo, contractTyp }, caller) => {
  const order = orderOf(carOrderNo, caller)
  // Its links are out, and somebody may have signed already.
  if (order.contractInfoList.some((contract) => contract.contractBusiType === contractTyp && isBeingSigned(contract)))
    refuse('合同已生成，请刷新后查看')
  putContract(order, newContract(order, contractTyp))
})

answer(buyContractPaperAgain, ({ carOrderNo, kvrsFileDtoList }, caller) =>
  signOnPaper(orderOf(carOrderNo, caller), '03', kvrsFileDtoList),
)

answer(queryDelegateContractInfo, ({ carOrderNo }, caller) => {
  orderOf(carOrderNo, caller)
  return { replSignState: 'UNSUB' }
})

/** What a purchase or a sale is approved with, by type of contract. */
answer(ordPurcSellAutidPreContractQry, ({ procInsId }, caller) => {
  const flow = flowOf(procInsId, caller)
  const deposit = orderOfFlow(flow).sale?.sellDepositContractFlg ? ['041'] : []
  const types = { 70: ['03'], 80: ['04', ...deposit] }[flow.type] ?? []
  const addresses = types.map((type) => [type, wholeLink(contractAddress(`${procInsId}-${type}`))])
  return { previewContractOssUrlMap: Object.fromEntries(addresses) }
})
