import {
  advanceContractPreview,
  cancelSigning,
  giveUpSigning,
  qryRecCarListInfo,
  queryContractManageList,
  queryContractTemplateList,
  querySigningDetails,
  qurTmplFields,
  type SigningFilter,
  submitFastOnLineSigning,
  submitOfflineSigning,
  submitOnLineSigning,
  verifyTranSacModModify,
} from '@/api/signing'
import { carsOf } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink, withWholeLinks } from './core/links'
import { pageOf, without } from './core/records'
import { signByLink } from './core/signing'
import { isBetween } from './core/time'
import { contractAddress } from './documents/contracts'
import { movePayeesOfSigning } from './payee'
import { namesOf } from './sample/carModels'
import { contractTemplates, tradeParties } from './sample/dictionaries'
import { designedForms } from './sample/forms'
import { addSampleSignings } from './sample/signings'
import {
  endSigning,
  findSignings,
  partyNameOf,
  type Signing,
  signings,
  signingOf,
  signingState,
  startSigning,
} from './signings/store'
import { standardFields } from './signings/standardFields'

addSampleSignings()

signByLink(() =>
  signings
    .filter(({ sts }) => sts !== 'C')
    .map((signing) => ({
      contractName: signing.contractName!,
      signers: signing.signers,
      onSigned: () => endSigning(signing, 'S'),
    })),
)

/** The car as the desk shows it. */
function carOf({ carOrderNo }: Signing) {
  const { carBrand, vinNo, carPic, carModelId } = orders.get(carOrderNo)!
  return { carBrand, vinNo, carPic, carSerial: namesOf(carModelId).carSerial ?? '' }
}

const holds = (text: string | undefined, part: string) => (text ?? '').toLowerCase().includes(part.toLowerCase())
const fits = (codes: string[], code: string) => !codes.length || codes.includes(code)

function matches(signing: Signing, filter: SigningFilter & { carInfo: string }) {
  const { carBrand, vinNo } = carOf(signing)
  const amount = Number(signing.contractAmt)
  return (
    fits(filter.modTypList, signing.modTyp) &&
    fits(filter.stsList, signing.sts) &&
    fits(filter.supplyStatusList, signing.supplyStatus) &&
    holds(`${carBrand} ${vinNo}`, filter.carInfo) &&
    holds(carBrand, filter.carBrand) &&
    vinNo.endsWith(filter.vinNo.toUpperCase()) &&
    amount >= Number(filter.conAmtBegin) &&
    amount <= Number(filter.conAmtEnd || Infinity) &&
    isBetween(signing.createTime, filter.createDtBegin, filter.createDtEnd) &&
    isBetween(signing.finTime, filter.finDtBegin, filter.finDtEnd)
  )
}

function rowOf(signing: Signing) {
  const { id, bizNo, sts, modTyp, typ, contractAmt, supplyStatus } = signing
  const { carBrand, carSerial, vinNo, carPic } = carOf(signing)
  const carBrandModel = `${carBrand.split(' ')[0]} ${carSerial}`
  return {
    id,
    bizNo,
    sts,
    modTyp,
    typ,
    contractAmt,
    supplyStatus,
    carBrand,
    carBrandModel,
    vinNo,
    carLeftFrontView: carPic,
  }
}

answer(queryContractManageList, ({ pageNum, pageSize, ...filter }, { company }) => {
  const found = findSignings((signing) => signing.compId === company.id && matches(signing, filter))
  return pageOf(found.map(rowOf), { pageNum, pageSize })
})

answer(querySigningDetails, ({ id }, context) => {
  const signing = signingOf(id, context)
  const { signers, files, contractName = '', contractPath, sts, signInitiatorId } = signing
  const smsSignUrl = signers.find(({ smsFlag }) => smsFlag)?.signSealUrl
  return withWholeLinks({
    ...without(signing, 'signers', 'files', 'compId', 'supplyStatus'),
    name: partyNameOf(signing),
    signInitiatorName: tradeParties.get(signInitiatorId)!.name,
    contractPath: contractPath && wholeLink(contractPath),
    contractInfo: sts === 'P' ? [{ contractName, smsSignUrl, signerUrlList: signers }] : [],
    kvrsFileRespVos: files,
  })
})

answer(qryRecCarListInfo, ({ carInfo, ...page }, { company }) => {
  const found = carsOf(company.id)
    .filter(({ carBrand, vinNo }) => holds(`${carBrand} ${vinNo}`, carInfo))
    .toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm))
    .map(({ carOrderNo, carBrand, carModelId, vinNo, carPic }) => ({
      carOrderNo,
      carBrand,
      carSerial: namesOf(carModelId).carSerial ?? '',
      vinNo,
      leftFrontPic: carPic,
      sts: signingState(carOrderNo),
    }))
  return pageOf(found, page)
})

answer(verifyTranSacModModify, ({ carOrderNo }, context) => {
  const { ownerAccProperty, traderId = '', traderName = '' } = orderOf(carOrderNo, context)
  const traderTyp = tradeParties.get(traderId)?.traderTyp ?? ''
  return { ownerAccProperty, traderId, traderName, traderTyp, brokerId: '' }
})

answer(queryContractTemplateList, ({ typ, carOrderNo }, context) => {
  if (carOrderNo) orderOf(carOrderNo, context)
  return contractTemplates.filter(({ contractBusiType }) => contractBusiType === (typ === '06' ? '03' : typ))
})

answer(qurTmplFields, ({ templateCode, carOrderNo }, context) => {
  const template = contractTemplates.get(templateCode) ?? refuse('合同模版不存在')
  const fields = designedForms.get(`STD_${template.contractBusiType}`)?.fields ?? []
  return {
    conStdFormParams: standardFields(carOrderNo ? orderOf(carOrderNo, context) : undefined),
    sysForm: { formContent: JSON.stringify({ fields }) },
  }
})

answer(advanceContractPreview, ({ carOrderNo, templateCode }, context) => {
  orderOf(carOrderNo, context)
  return { eqbFileDownloadUrl: wholeLink(contractAddress(templateCode || carOrderNo)) }
})

for (const submission of [submitFastOnLineSigning, submitOnLineSigning, submitOfflineSigning])
  answer(submission, (form, context) => {
    const { carOrderNo, bizNo } = startSigning(form, context)
    movePayeesOfSigning(form.recipientIds ?? [], { carOrderNo, bizNo }, context)
  })

answer(cancelSigning, ({ id }, context) => {
  const signing = signingOf(id, context)
  if (signing.sts !== 'P') refuse('合同当前状态不支持取消')
  endSigning(signing, 'C')
})

answer(giveUpSigning, ({ id }, context) => {
  const signing = signingOf(id, context)
  if (signing.sts !== 'S') refuse('合同当前状态不支持作废')
  endSigning(signing, 'C')
})
