/*
 * Handles the agreements that are added to a group purchase after its contract. They have no store
 * of their own: each one is a flow of type 540 whose record holds the contract, and lists and
 * details are read back from there. An agreement is first drawn up, which checks the purchase and
 * the signers, and then handed to applyFor, which starts its approval.
 */
import type { GroupPurchaseAgreement, GroupPurchaseAgreementForm, GroupPurchaseAgreementRow } from '@/api/groupPurchase'
import { contractOf, drawUpContract, shownContract, signingState, submission } from '../cars/appliedContracts'
import { refuse } from '../core/answer'
import { checkSigners } from '../cars/signers'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { type Flow, flows, startFlow } from '../core/workflow'
import { templateSigners } from '../sample/forms'
import { cardOf } from './life'
import type { GroupPurchase } from './store'

const approval = '540'

/** What is agreed about purchases after their contract. */
export const agreements = () => flows.filter(({ type }) => type === approval)

/** Those of a template's signers whom the purchase tells. */
export function recordedSigners({ form }: GroupPurchase, templateCode: string) {
  const { sellerName: name = '', sellerIdCrad, sellerCompCode, sellerTel: phone } = form.sellerInfo ?? {}
  // The identity number comes first, and the company code stands in where there is none.
  const idCard = sellerIdCrad || sellerCompCode || ''
  const { legalNm: legalName, legalIdCard, legalPhone, sellerTyp } = form.sellerInfo ?? {}
  // Only '02' gives 'C'; any other type, and a missing one too, counts as 'P'.
  const signatoryType = sellerTyp === '02' ? ('C' as const) : ('P' as const)
  const seller = { signatoryType, name, idCard, phone, legalName, legalIdCard, legalPhone }
  // The seller's data is spread last and wins over fields of the same name in the slot. A template
  // that is not known gives an empty list.
  return (templateSigners.get(templateCode)?.recorded ?? []).map((slot) => ({ ...slot, ...seller }))
}

/** All whom the template names get a link; where it names nobody, the seller does. */
export function drawUp(purchase: GroupPurchase, form: GroupPurchaseAgreementForm) {
  // Before PURC_PAY the contract is not signed yet, so there is nothing that an agreement could
  // add to.
  if (!['PURC_PAY', 'PURC_COMPLETE'].includes(purchase.carCtrlSts)) refuse('集采单当前状态不支持该操作')
  const { templateCode, signerList, replSignerList, kvrsFileDtoList: paper } = form
  const seller = { signName: '售车人', name: purchase.form.sellerInfo?.sellerName ?? '' }
  return drawUpContract({
    ...form,
    kind: '191',
    paper,
    // The signers are checked and made only when drawUpContract asks for them, so a wrong list is
    // refused at that point.
    signers() {
      const named = [...signerList, ...replSignerList]
      checkSigners(templateCode, named)
      return (named.length ? named : [seller]).map(({ signName, name }) =>
        newSigner({ signerType: 'SELLER_SIGN', signerTypeName: signName, authName: name, smsFlag: true }),
      )
    },
  })
}

/** Has an agreement approved before it is signed. */
export const applyFor = (purchase: GroupPurchase, contract: ReturnType<typeof drawUp>, caller: Caller) =>
  startFlow(approval, caller, {
    ...submission({ vinNo: '', carBrand: '', ...cardOf(purchase) }, contract),
    ...cardOf(purchase),
  })

/**
 * Here 'C' is turned into 'CANCEL', while every other state of the flow is passed on as it is. The
 * title for an offline agreement's file is fixed, and an electronic one has none.
 */
export function rowOf(flow: Flow): GroupPurchaseAgreementRow {
  const { signMethod, contractName } = contractOf(flow)
  return {
    ordTaskId: flow.ordTaskId,
    contractId: flow.procInsId,
    signMethod,
    contractTitle: contractName,
    contractFileName: signMethod === 'OFFLINE' ? '线下补充协议' : undefined,
    replContSignStatus: signingState(flow),
    carAssessResult: flow.state === 'C' ? 'CANCEL' : flow.state,
  }
}

/**
 * The row is spread second, so its values win where both parts have a field. The flow's carOrderNo
 * holds the number of the purchase, not that of a single car.
 */
export const recordOf = (flow: Flow): GroupPurchaseAgreement => ({
  ...shownContract(flow),
  ...rowOf(flow),
  carCtrlOrdNo: flow.record.carOrderNo!,
})
