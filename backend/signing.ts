/*
 * Answers the calls of the signing desk: listing and showing contracts, offering cars and
 * templates, and starting or ending a signing. A submission is checked against the state of the
 * car, then startSigning makes the record, and the payees are moved to it last. Online contracts
 * wait in state P until signing by link ends them with S, while paper ones reach S at once.
 * Cancelling and giving up lead to the same cancelAgreement and differ in the state that they
 * require.
 */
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
import { isOnSale } from './cars/onSale'
import { carsOf, shown, type ShownOrder } from './cars/shown'
import { orderOf, orders } from './cars/store'
import { answer, refuse } from './core/answer'
import { wholeLink, withWholeLinks } from './core/links'
import { holds, isChosen, isInDays, isInRange, newestFirst, pageOf } from './core/lists'
import { allOwn, without } from './core/records'
import { signByLink } from './core/signing'
import { contractAddress } from './documents/contracts'
import { dismissPayees, movePayeesOfSigning, payeesFor } from './payments/payees'
import { namesOf } from './sample/carModels'
import { contractTemplates } from './sample/dictionaries'
import { designedForms } from './sample/forms'
import {
  endSigning,
  partyNameOf,
  type Signing,
  signings,
  signingOf,
  signingState,
  startSigning,
} from './signings/store'
import { standardFields } from './signings/standardFields'
import { cancelAgreement, electronicMoneyOf } from './standard/agreements'
import { tradeParties } from './tradeParties/store'

// Passed as a function, so that the signings are read when asked for and not once at loading.
// Cancelled ones are left out, which keeps their signers from being found.
signByLink(() =>
  signings
    .filter(({ sts }) => sts !== 'C')
    .map((signing) => ({
      contractName: signing.contractName!,
      signers: signing.signers,
      documentUrl: signing.contractPath,
      // Ending with S also drops the contract that was replaced and makes the amount the agreed
      // price of the car.
      onSigned: () => endSigning(signing, 'S'),
    })),
)

/** By the type of contract, why none can be signed for a car. */
const untradable: Record<string, (car: ShownOrder) => string | undefined> = {
  '03': ({ inventorySts }) => (inventorySts === 'ABOLISH' ? '车辆已废弃，不能签约' : undefined),
  // The sale of one that has left may need a new contract.
  '04': (car) => (isOnSale(car) || car.carStatus === 'SOLD' ? undefined : '该车辆不在售，不能签约'),
}

/** The car as the desk shows it. */
function carOf({ carOrderNo }: Signing) {
  // The order must exist for as long as its signings do, otherwise this throws.
  const { carBrand, vinNo, carPic, carModelId } = orders.get(carOrderNo)!
  return { carBrand, vinNo, carPic, carSerial: namesOf(carModelId).carSerial ?? '' }
}

/**
 * Every condition has to hold. The VIN is compared by its end and in capitals, so "a12" finds one
 * that ends in "A12".
 */
function matches(signing: Signing, filter: SigningFilter & { carInfo: string }) {
  const { carBrand, vinNo } = carOf(signing)
  return (
    isChosen(filter.modTypList, signing.modTyp) &&
    isChosen(filter.stsList, signing.sts) &&
    isChosen(filter.supplyStatusList, signing.supplyStatus) &&
    holds(filter.carInfo, carBrand, vinNo) &&
    holds(filter.carBrand, carBrand) &&
    vinNo.endsWith(filter.vinNo.toUpperCase()) &&
    isInRange(signing.contractAmt, filter.conAmtBegin, filter.conAmtEnd) &&
    isInDays(signing.createTime, filter.createDtBegin, filter.createDtEnd) &&
    isInDays(signing.finTime, filter.finDtBegin, filter.finDtEnd)
  )
}

function rowOf(signing: Signing) {
  const { id, bizNo, sts, modTyp, typ, contractAmt, supplyStatus } = signing
  const { carBrand, carSerial, vinNo, carPic } = carOf(signing)
  // Takes the brand up to its first space: "A B 2020" with the series "B" becomes "A B".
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

answer(queryContractManageList, ({ pageNum, pageSize, ...filter }, caller) => {
  // Filters before making rows, because the rows lack fields such as the times that the filter
  // looks at.
  const found = newestFirst(allOwn(signings, caller), 'createTime').filter((signing) => matches(signing, filter))
  return pageOf(found.map(rowOf), { pageNum, pageSize })
})

answer(querySigningDetails, ({ id }, caller) => {
  const signing = signingOf(id, caller)
  const { signers, files, contractName = '', contractPath, sts, signInitiatorId } = signing
  // Only the other party signs by such a link. Paper has no signers, so nothing is found for it.
  const smsSignUrl = signers.find(({ smsFlag }) => smsFlag)?.signSealUrl
  // Sales have no payees. For the rest, the ids go out with the details, so that a form sent again
  // can name the same people.
  const payees = signing.typ === '04' ? [] : payeesFor(signing.carOrderNo, signing.bizNo, caller)
  return withWholeLinks({
    ...without(signing, 'signers', 'files', 'compId', 'supplyStatus', 'before'),
    ...electronicMoneyOf(signing),
    name: partyNameOf(signing),
    recipientIds: payees.map((payee) => payee.id),
    signInitiatorName: tradeParties.get(signInitiatorId)!.name,
    contractPath: contractPath && wholeLink(contractPath),
    contractInfo: sts === 'P' ? [{ contractName, smsSignUrl, signerUrlList: signers }] : [],
    kvrsFileRespVos: files,
  })
})

/** Money is also moved for cars that can't be traded any more, contracts are signed for others alone. */
answer(qryRecCarListInfo, ({ carInfo, contractTyp = '', pageNum, pageSize }, { company }) => {
  // A type without a rule, or none, lets every car of the company through.
  const cars = carsOf(company.id)
    .filter((car) => !untradable[contractTyp]?.(car))
    .filter(({ carBrand, vinNo }) => holds(carInfo, carBrand, vinNo))
  const found = newestFirst(cars, 'ordCrtTm').map(({ carOrderNo, carBrand, carModelId, vinNo, carPic }) => ({
    carOrderNo,
    carBrand,
    carSerial: namesOf(carModelId).carSerial ?? '',
    vinNo,
    leftFrontPic: carPic,
    sts: signingState(carOrderNo),
  }))
  return pageOf(found, { pageNum, pageSize })
})

answer(verifyTranSacModModify, ({ carOrderNo }, caller) => {
  const { ownerAccProperty, traderId = '', traderName = '' } = orderOf(carOrderNo, caller)
  // An order without a known trader yields an empty type instead of a refusal.
  const traderTyp = tradeParties.get(traderId)?.traderTyp ?? ''
  return { ownerAccProperty, traderId, traderName, traderTyp, brokerId: '' }
})

answer(queryContractTemplateList, ({ typ, carOrderNo }, caller) => {
  // Called only for its refusal if the caller has no such order.
  if (carOrderNo) orderOf(carOrderNo, caller)
  // Type 06 has no templates of its own here and uses those of 03.
  return contractTemplates.filter(({ contractBusiType }) => contractBusiType === (typ === '06' ? '03' : typ))
})

answer(qurTmplFields, ({ templateCode, carOrderNo }, caller) => {
  const template = contractTemplates.get(templateCode) ?? refuse('合同模版不存在')
  // The form is looked up by the template's type, for example "STD_03". Without one the list of
  // fields is empty.
  const fields = designedForms.get(`STD_${template.contractBusiType}`)?.fields ?? []
  return {
    conStdFormParams: standardFields(carOrderNo ? orderOf(carOrderNo, caller) : undefined),
    sysForm: { formContent: JSON.stringify({ fields }) },
  }
})

answer(advanceContractPreview, ({ carOrderNo, templateCode }, caller) => {
  orderOf(carOrderNo, caller)
  return { eqbFileDownloadUrl: wholeLink(contractAddress(templateCode || carOrderNo)) }
})

for (const submission of [submitFastOnLineSigning, submitOnLineSigning, submitOfflineSigning])
  answer(submission, (form, caller) => {
    // Checked before anything is changed, so a refusal leaves contract and payees as they were.
    const reason = untradable[form.typ]?.(shown(orderOf(form.carOrderNo, caller)))
    if (reason) refuse(reason)
    // Read before the signing starts, because the payees are about to be replaced. They are kept
    // with a signed contract that is being replaced.
    const payees = form.id ? payeesFor(form.carOrderNo, signingOf(form.id, caller).bizNo, caller) : []
    const { carOrderNo, bizNo } = startSigning(
      form,
      caller,
      payees.map(({ id }) => id),
    )
    // Who isn't named in the new contract isn't paid for the old one either.
    if (form.id) dismissPayees(carOrderNo, caller, bizNo)
    // Has to follow the dismissal, which would otherwise take away those just named as well.
    movePayeesOfSigning(form.recipientIds ?? [], { carOrderNo, bizNo }, caller)
  })

answer(cancelSigning, ({ id }, caller) => {
  const signing = signingOf(id, caller)
  // Only a pending contract can be cancelled. A signed one has to be given up.
  if (signing.sts !== 'P') refuse('合同当前状态不支持取消')
  cancelAgreement(signing)
})

answer(giveUpSigning, ({ id }, caller) => {
  const signing = signingOf(id, caller)
  if (signing.sts !== 'S') refuse('合同当前状态不支持作废')
  cancelAgreement(signing)
})
