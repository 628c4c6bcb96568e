/*
 * Draws up supplementary agreements on one group purchase and leads each to its own outcome. For
 * each, a form is filled in, a contract is drawn up from it, and its approval is applied for and
 * perhaps ended. The purchase JC1005 has to be in the store before this runs.
 */
import type { GroupPurchaseAgreementForm } from '@/api/groupPurchase'
import type { AuditFlag } from '@/api/workflow'
import { contractFor } from '@/dict/contractTypes'
import { slotsOf } from '../cars/signers'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { applyFor, drawUp, recordedSigners } from '../groupPurchases/agreements'
import { groupPurchases } from '../groupPurchases/store'
import { endApproval } from './agreements'
import { paper } from './photos'

/**
 * Signs in every slot that a template has, whatever the part.
 */
const guarantor = { name: '周海涛', idCard: '310104197906180035', phone: '13916620418' }

/** Agreements in every state on a purchase that is being paid. */
export function agreeOnGroupPurchase() {
  const purchase = groupPurchases.get('JC1005')!
  const buyer = callerOf(purchase.form.purchaser)

  function agree(hours: number, templateCode: string, result?: AuditFlag) {
    const form: GroupPurchaseAgreementForm = {
      carCtrlOrdNo: purchase.carCtrlOrdNo,
      contractBusiType: contractFor.groupPurchaseSupplement,
      signMethod: 'ONLINE',
      templateCode,
      contractFormParms: templateCode === 'M1912' ? { guarantee: '车况' } : '',
      signerList: slotsOf(templateCode).map((slot) => ({ ...slot, ...guarantor })),
      replSignerList: recordedSigners(purchase, templateCode),
    }
    const contract = drawUp(purchase, form)
    hoursAgo(hours, () => {
      const flow = applyFor(purchase, contract, buyer)
      // Without a result the approval stays open, as with the last call below.
      if (result) endApproval(flow, result)
    })
    // Handed back so that a caller can add what comes after the approval: a signed paper to the
    // first agreement, the cancellation to the second.
    return contract
  }

  agree(200, 'M1911', 'S').kvrsFileRespVos = [{ ...paper('113'), fileType: '410' }]
  agree(150, 'M1911', 'S').isCancelled = true
  agree(120, 'M1912', 'F')
  agree(100, 'M1911', 'C')
  agree(40, 'M1912', 'S')
  agree(5, 'M1911')
}
