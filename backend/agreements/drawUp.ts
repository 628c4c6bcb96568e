/*
 * Turns a form into an agreement and sends it for approval. drawUp checks the order and the method
 * first; an agreement on paper is then done, while an electronic one gets its terms, its template,
 * a document address and at last its signers. Nothing is stored until applyFor starts the flow,
 * which is why a preview can use drawUp as well.
 */
import type { AgreementForm } from '@/api/agreement'
import { contractFor, type ContractType } from '@/dict/contractTypes'
import { at } from '@/dict/orderStatus'
import { money } from '@/utils/format'
import { submission } from '../cars/appliedContracts'
import { signersOf } from '../cars/contractRecords'
import { purchaseInfoOf } from '../cars/purchaseInfo'
import type { Order } from '../cars/record'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { newNumber } from '../core/records'
import type { Caller } from '../core/sessions'
import { linksFor } from '../core/signing'
import { changed } from '../core/summary'
import { startFlow } from '../core/workflow'
import { contractAddress } from '../documents/contracts'
import { agreementTypes } from '../sample/agreementTypes'
import { contractTemplates } from '../sample/dictionaries'
import { validContract } from './ending'
import { checkSigners } from '../cars/signers'
import { type Agreement, approvalOf, takesAgreements } from './store'

function checkOrder(order: Order, type: string) {
  // A deposit is agreed on while the order is just entered, the other types when takesAgreements
  // says so. On a cancelled order a contract can still be ended, but nothing new agreed.
  const isOpen = type === contractFor.purchaseDeposit ? order.ordSts === at.entered : takesAgreements(order)
  if (!isOpen || (order.ordSts === at.cancelled && type !== contractFor.ending)) refuse('订单当前状态不支持该操作')
}

const isOnlineOnly = (type: ContractType) => type === contractFor.ending || type === contractFor.newPrice

function signMethodOf({ contractBusiType: type, signMethod }: AgreementForm) {
  // Comes before the method is looked at, so a deposit is electronic whatever the form says or
  // leaves out.
  if (type === contractFor.purchaseDeposit) return 'ONLINE'
  if (!signMethod) return refuse('请选择签约方式')
  if (signMethod === 'OFFLINE' && isOnlineOnly(type)) refuse('该合同仅支持电子签约')
  return signMethod
}

/** What the types that do more than their text says need to know. */
const terms: Record<string, (order: Order, form: AgreementForm) => Partial<Agreement>> = {
  [contractFor.ending](order, { toTerminateContractId, terminateReason }) {
    // Looked up among the contracts that can be ended now. The result is kept with the agreement,
    // and isDue uses its number to ask again at approval and signing.
    const ended = validContract(order, toTerminateContractId) ?? refuse('该合同不能解除')
    return terminateReason ? { ended, terminateReason } : refuse('请输入合同解除原因')
  },
  [contractFor.newPrice]({ purcPrice }, { uptPurcPrice = '', uptPurcPayPriceFlg, uptPurcPriceReason }) {
    // The empty text is tested apart, because Number('') is 0 and would pass as a price. '0' and
    // '90000.5' pass; '-1' is refused, and so is 'abc', since NaN >= 0 is false.
    if (uptPurcPrice === '' || !(Number(uptPurcPrice) >= 0)) refuse('请输入修改后采购价')
    // Keeps the order's present price beside the new one, so the agreement can show both after the
    // order has changed.
    return { purcPrice, uptPurcPrice, uptPurcPayPriceFlg, uptPurcPriceReason }
  },
}

/** The template with its signers, whom only the ending of a contract does without. */
function templateOf({ contractBusiType, templateCode = '', ...form }: AgreementForm) {
  // A template that is missing or unknown has no type and fails here too, like one of another
  // type.
  if (contractTemplates.get(templateCode)?.contractBusiType !== contractBusiType) refuse('请选择电子合同')
  const { contractFormParms } = form
  // Leaves out both signer lists, so those sent are ignored, the empty ones from drawUp stay, and
  // signersFor falls back on the other party.
  if (contractBusiType === contractFor.ending) return { templateCode, contractFormParms }
  const { signerList, replSignerList } = form
  checkSigners(templateCode, [...signerList, ...replSignerList])
  return { templateCode, contractFormParms, signerList, replSignerList }
}

/** All who are named sign by link, or else the other party of what is ended. The company signs in the app. */
function signersFor(order: Order, { signerList, replSignerList, ended }: Agreement) {
  // The contract is looked up for its type, which decides who the other party is. Without one the
  // parties are those of a purchase.
  const contract = ended && order.contractInfoList.find(({ contractId }) => contractId === ended.contractId)
  const { carSellerName } = purchaseInfoOf(order)
  const [other, own] = signersOf({ ...order, carSellerName }, contract?.contractBusiType ?? contractFor.purchase)
  const named = linksFor([...signerList, ...replSignerList])
  // Two people named give three signers with the company; nobody named gives two, the other party
  // and the company. The company stays last.
  return [...(named.length ? named : [other!]), own!]
}

/** Makes the agreement that is applied for. Only what belongs to its type and method counts. */
export function drawUp(order: Order, form: AgreementForm): Agreement {
  const { contractBusiType: type, contractBusiTypeName: contractName } =
    agreementTypes.find(({ contractBusiType }) => contractBusiType === form.contractBusiType) ??
    refuse('请选择合同类型')
  checkOrder(order, type)
  const signMethod = signMethodOf(form)
  const contractId = newNumber('HT')
  const agreement: Agreement = {
    contractId,
    contractBusiType: type,
    contractName,
    signMethod,
    isOnlineOnly: isOnlineOnly(type),
    signers: [],
    signerList: [],
    replSignerList: [],
  }
  // Returns before terms and template are read, so what the form says of them is dropped. The
  // signers stay empty, and there is no document address.
  if (signMethod === 'OFFLINE') return { ...agreement, kvrsFileRespVos: readGroups(form.contractSignFileDtoList) }
  // The terms are worked out before the template, so an ending whose contract can't be ended is
  // refused for that, even if its template is wrong as well.
  const electronic = {
    ...agreement,
    ...terms[type]?.(order, form),
    ...(type === contractFor.purchaseDeposit ? {} : templateOf(form)),
    documentUrl: contractAddress(contractId),
  }
  // Must come last, as the signers depend on the lists from the template and on the contract in
  // the terms.
  return { ...electronic, signers: signersFor(order, electronic) }
}

/** What an agreement does besides what its text says. */
function termsOf({ ended, terminateReason, purcPrice, uptPurcPrice }: Agreement) {
  if (ended) return `解除${ended.contractName}：${terminateReason}`
  // Compared with undefined, so a new price of '0' is still told to whoever approves. Agreements
  // with neither term give no text.
  return uptPurcPrice === undefined ? undefined : changed('采购价', `${money(purcPrice)}元`, `${money(uptPurcPrice)}元`)
}

/** Has an agreement approved before it is signed. */
export const applyFor = (order: Order, agreement: Agreement, caller: Caller) =>
  startFlow(approvalOf(agreement.contractBusiType), caller, submission(order, agreement, termsOf(agreement)))
