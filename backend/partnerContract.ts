import {
  bizContractApply,
  qryBizContractList,
  replContractCancelSign,
  replContractFielUpload,
  replContractQryDetail,
  replContractView,
} from '@/api/partnerContract'
import { contractOf, drawUp, partnerContracts, signingState, submission } from './cars/partnerContracts'
import { orderOf } from './cars/store'
import { answer, refuse } from './core/answer'
import { readGroups } from './core/files'
import { withWholeLinks } from './core/links'
import type { Caller } from './core/sessions'
import { signByLink } from './core/signing'
import { flowType, startFlow } from './core/workflow'
import { samplePartnerContracts } from './sample/partnerContracts'

flowType({ code: '340', ...samplePartnerContracts })

signByLink(() =>
  partnerContracts()
    .filter((flow) => ['SIGNING', 'SIGN_FIN'].includes(signingState(flow)))
    .map(contractOf)
    .map(({ contractName, signers }) => ({ contractName: contractName!, signers, onSigned: () => undefined })),
)

answer(replContractView, (form, context) => {
  const { documentUrl } = withWholeLinks(drawUp(orderOf(form.carOrderNo, context), form))
  return { eqbFileDownloadUrl: documentUrl ?? refuse('线下合同不支持预览') }
})

answer(bizContractApply, (form, context) => {
  const order = orderOf(form.carOrderNo, context)
  startFlow('340', context, submission(order, drawUp(order, form)))
})

answer(qryBizContractList, ({ carOrderNo }, context) => {
  orderOf(carOrderNo, context)
  return partnerContracts()
    .filter(({ record }) => record.carOrderNo === carOrderNo)
    .map((flow) => {
      const { signMethod, contractName = '', signers } = contractOf(flow)
      return {
        ordTaskId: flow.ordTaskId,
        signMethod,
        contractTitle: contractName,
        carBookContSignStatus: signingState(flow),
        signerNameList: signers.map(({ authName }) => authName),
      }
    })
    .toReversed()
})

const find = (id: string, { company }: Caller) =>
  partnerContracts().find(({ ordTaskId, compId }) => ordTaskId === id && compId === company.id) ?? refuse('合同不存在')

answer(replContractQryDetail, ({ ordTaskId }, context) => {
  const flow = find(ordTaskId, context)
  const { signers, documentUrl, ...contract } = withWholeLinks(contractOf(flow))
  return {
    ...contract,
    ordTaskId,
    carBookOrdContSignStatus: signingState(flow),
    contractPath: documentUrl,
    signerUrlList: signers,
    procInsId: flow.procInsId,
  }
})

function beingSigned(ordTaskId: string, caller: Caller) {
  const flow = find(ordTaskId, caller)
  return signingState(flow) === 'SIGNING' ? contractOf(flow) : refuse('合同当前状态不支持该操作')
}

answer(replContractCancelSign, ({ ordTaskId }, context) => {
  beingSigned(ordTaskId, context).isCancelled = true
})

answer(replContractFielUpload, ({ ordTaskId, kvrsFileDtoList }, context) => {
  const contract = beingSigned(ordTaskId, context)
  const files = readGroups(kvrsFileDtoList)
  if (!files.length) refuse('请上传合同文件')
  contract.kvrsFileRespVos = files
})
