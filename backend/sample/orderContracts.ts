import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at, type OrderStatus } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { addPaper, newContract, paperContract, signed } from '../cars/contractRecords'
import type { Contract, Order } from '../cars/record'
import { reached } from '../cars/status'
import { dayOf, momentOf, stamp } from '../core/time'
import { paper } from './photos'

/** The contracts of an order, each with the status that brings it and the one by which it is signed. */
function kindsOf({ purcTyp, sale }: Order) {
  const purchase =
    purcTyp === boughtAs.joint
      ? [contractFor.jointPurchase, at.dealerSigning, at.dealerPaying]
      : [contractFor.purchase, at.purchaseSigning, at.paying]
  const deposit = sale?.sellDepositContractFlg ? [[contractFor.saleDeposit, at.selling, at.settling]] : []
  return [purchase, [contractFor.sale, at.selling, at.settling], ...deposit] as [
    type: ContractType,
    since: OrderStatus,
    until: OrderStatus,
  ][]
}

/** A cancelled order had come as far as its purchase contract. */
const statusOf = ({ ordSts }: Order) => ({ ordSts: ordSts === at.cancelled ? at.paying : ordSts })

function inItsTime(contract: Contract, { ordCrtTm, purcCompleteTime, sale }: Order): Contract {
  const soldOn = () => sale!.sellCompleteTime ?? stamp(Date.parse(momentOf(ordCrtTm)) + 20 * 86_400_000).slice(0, 10)
  const day = contract.contractBusiType.startsWith('04') ? soldOn() : (purcCompleteTime ?? dayOf(ordCrtTm))
  return { ...contract, signSuccTime: `${day} 10:05:00` }
}

/** Gives a sample order its contracts. Some are on paper, and some of those that it waits for haven't been sent yet. */
export function addContracts(order: Order, index: number) {
  // Of a car that is merely entered nobody knows yet how its contract will be signed.
  const isBought = order.ordSts !== at.entered
  const isOnPaper = isBought && order.purcTyp === boughtAs.own && (index % 4 === 3 || index % 8 === 0)
  if (isOnPaper) order.purcSignMethod = 'OFFLINE'
  if (isOnPaper && order.sale) order.sale.sellSignMethod = 'OFFLINE'

  for (const [type, since, until] of kindsOf(order)) {
    if (!reached(statusOf(order), since)) continue
    const isSigned = reached(statusOf(order), until)
    if (!isOnPaper && (isSigned || index % 4 !== 2)) {
      const contract = newContract(order, type)
      order.contractInfoList.push(isSigned ? inItsTime(signed(contract), order) : contract)
    } else if (isOnPaper && isSigned) {
      order.contractInfoList.push(inItsTime(paperContract(type), order))
      addPaper(order, type, paper('113').filePathVoList)
    }
  }
}
