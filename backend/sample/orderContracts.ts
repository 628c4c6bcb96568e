import { addPaper, newContract, paperContract, signed } from '../cars/contractRecords'
import type { Contract, Order } from '../cars/record'
import { reached } from '../cars/status'
import { dayOf, momentOf, stamp } from '../core/time'
import { paper } from './photos'

/** The contracts of an order, each with the status that brings it and the one by which it is signed. */
function kindsOf({ purcTyp, sale }: Order) {
  const purchase = purcTyp === '01' ? ['01', '05', '06'] : ['03', '061', '07']
  const deposit = sale?.sellDepositContractFlg ? [['041', '10', '13']] : []
  return [purchase, ['04', '10', '13'], ...deposit] as [type: string, since: string, until: string][]
}

/** A cancelled order had come as far as its purchase contract. */
const statusOf = ({ ordSts }: Order) => ({ ordSts: ordSts === '16' ? '07' : ordSts })

function inItsTime(contract: Contract, { ordCrtTm, purcCompleteTime, sale }: Order): Contract {
  const soldOn = () => sale!.sellCompleteTime ?? stamp(Date.parse(momentOf(ordCrtTm)) + 20 * 86_400_000).slice(0, 10)
  const day = contract.contractBusiType.startsWith('04') ? soldOn() : (purcCompleteTime ?? dayOf(ordCrtTm))
  return { ...contract, signSuccTime: `${day} 10:05:00` }
}

/** Gives a sample order its contracts. Some are on paper, and some of those that it waits for haven't been sent yet. */
export function addContracts(order: Order, index: number) {
  const isOnPaper = order.purcTyp === '03' && (index % 4 === 3 || index % 8 === 0)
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
