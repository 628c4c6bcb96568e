import { applyAgainReplAdvPreview, applyAgainReplFlow, deleContractSignApply } from '@/api/consignment'
import { applyForConsignment, isPurchaseContract } from './agreements/consignment'
import { startResigning } from './agreements/resigning'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink } from './core/links'
import { contractAddress } from './documents/contracts'
import { dropDraft } from './sample/drafts'

answer(deleContractSignApply, ({ draftId, ...form }, caller) => {
  applyForConsignment(orderOf(form.carOrderNo, caller), form, caller)
  dropDraft({ draftId }, caller)
})

answer(applyAgainReplFlow, ({ draftId, ...form }, caller) => {
  const { templateCode = '', contractFormParms = '', signSaleVo = {} } = form
  startResigning(orderOf(form.carOrderNo, caller), { ...form, templateCode, contractFormParms, signSaleVo }, caller)
  dropDraft({ draftId }, caller)
})

answer(applyAgainReplAdvPreview, ({ carOrderNo, templateCode = '' }, caller) => {
  orderOf(carOrderNo, caller)
  if (!isPurchaseContract(templateCode)) refuse('请选择电子合同')
  return { eqbFileDownloadUrl: wholeLink(contractAddress(templateCode)) }
})
