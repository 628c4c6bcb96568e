import type { FieldConfig } from '@/api/appForm'
import type { FileRecord } from '@/api/files'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { isComplete } from '@/components/signing/signer-rows/signer'
import type { Demand } from '@/composables/useDemands'
import { fileTypes } from '@/dict/fileTypes'
import type { ModalOptions } from '@/platform/dialog'
import { isRequired, isShow } from '@/store/permission'
import { groupOf, isFileTypeWithPath } from '@/utils/files/fileGroups'
import { amountOf, sumOf } from '@/utils/format'
import { formerContractQuestion } from '@/utils/formerContract'
import { signsOnline } from './application'

interface Purchase {
  application: PurchaseApplication
  configs?: FieldConfig[]
  /** the template of the contract has fields of its own that must be filled in */
  asksForFields: boolean
}

/** A car in exchange, or partners, without whom an amount would be lost. What can't be changed any more stands. */
function demandsOnTrade(application: PurchaseApplication): Demand[] {
  const { carReplaceFlg, replaceCarOrderNo, replaceCarPurcDdtAmt, replaceDisabled } = application
  const { partnershipCarFlg, carPartnerInfoUptFlg, carPartnerVoList } = application
  const takesOff = carReplaceFlg === 'Y' && !replaceDisabled && amountOf(replaceCarPurcDdtAmt) > 0
  const mayShare = partnershipCarFlg === 'Y' && carPartnerInfoUptFlg !== 'N'
  return [
    ['replaceVinNo', !takesOff || replaceCarOrderNo, '请输入销售车架号'],
    ['carPartnerVoList', !mayShare || carPartnerVoList.length, '请至少添加一个合伙人'],
  ]
}

/**
 * What must hold beside the rules of the fields, in the order in which it is told. The company decides which files it
 * wants.
 */
export function demandsOn({ application, configs, asksForFields }: Purchase): Demand[] {
  const { signSaleVo: seller, purcSignMethod, kvrsFileDtoList, purcOfflineContractFileDtoList } = application
  const isPerson = seller.sellerTyp !== '02'
  const isOnline = purcSignMethod === 'ONLINE'
  const isUsed = application.carCatetory === 'SECOND_HAND_CAR'
  const isElectronic = signsOnline(application)

  const wants = (name: string) => isRequired(configs, name, false)
  const showsAndWants = (name: string) => wants(name) && isShow(configs, name, false)

  const file = (wanted: boolean, fileType: string, message: string): Demand => [
    fileType,
    !wanted || isFileTypeWithPath(kvrsFileDtoList, fileType),
    message,
  ]
  const hasPaper = isFileTypeWithPath(purcOfflineContractFileDtoList, fileTypes.purchaseContract)
  const paper: Demand = [
    fileTypes.purchaseContract,
    isOnline || !wants('car_purc_contract_pic') || hasPaper,
    '请上传车辆采购合同',
  ]
  const contract: Demand[] = [
    ['templateCode', !isElectronic || application.templateCode, '请选择电子合同'],
    ['contractFormParms', !isElectronic || !asksForFields || application.contractFormParms, '请输入电子合同补充字段'],
    ['signerList', !isElectronic || application.signerList?.every(isComplete) !== false, '请完善签约人信息'],
  ]
  const common: Demand[] = [
    file(showsAndWants('legislationPic'), fileTypes.courtScreenshots, '请上传人法网图片'),
    file(showsAndWants('insurancePic'), fileTypes.insurancePolicies, '请上传保险单图片'),
  ]
  const consent = file(showsAndWants('inspection_report_pic'), fileTypes.ownerConsentVideo, '请上传车主意愿视频')

  const person = (): Demand[] => [
    file(isUsed && showsAndWants('carVicePage'), fileTypes.drivingLicenceBack, '请上传行驶证副页'),
    file(isUsed && showsAndWants('printscreenPic'), fileTypes.trafficScreenshots, '请上传12123截图'),
    paper,
    ...common,
    file(wants('sellerIdCradFront'), fileTypes.sellerIdFront, '请上传售车人身份证正面'),
    file(wants('sellerIdCradTail'), fileTypes.sellerIdBack, '请上传售车人身份证反面'),
    file(seller.ownerFlg === 'N' && wants('ownerIdCradFront'), fileTypes.ownerIdFront, '请上传车主身份证正面'),
    file(seller.ownerFlg === 'N' && wants('ownerIdCradTail'), fileTypes.ownerIdBack, '请上传车主身份证反面'),
    consent,
    ...contract,
  ]
  const company = (): Demand[] => [...common, consent, ...contract, paper]

  return [
    ...demandsOnTrade(application),
    ['brokerId', application.ownerAccProperty !== 'PRIVATE' || application.brokerId, '经纪模式经纪方不能为空'],
    file(isUsed && showsAndWants('trans_entrust_pic'), fileTypes.transferMandate, '请上传委托过户照片'),
    ...(isPerson ? person() : company()),
  ]
}

/** What to ask before a changed purchase is sent whose signed contract is to hold. */
export const contractQuestion = ({ resignPurcContractFlg }: PurchaseApplication): ModalOptions | undefined =>
  resignPurcContractFlg === 'N'
    ? { content: '采购修改后未重新签订合同可能导致纠纷，请谨慎操作！', confirmText: '确认' }
    : undefined

/** What a contract on paper says of a purchase, with the photos of it. */
interface OnPaper extends Partial<Pick<PurchaseApplication, 'purcSignMethod' | 'purcPrice'>> {
  signSaleVo?: Partial<Pick<Seller, 'sellerName'>>
  kvrsFileDtoList: FileRecord[]
}

/** Asked before a stored purchase is changed, if its seller may have signed other terms. */
export function paperQuestion(before: OnPaper, now: OnPaper) {
  const paperOf = ({ purcPrice: price, signSaleVo: seller, kvrsFileDtoList: files }: OnPaper) => ({
    price,
    // Whoever is named for the first time is nobody else.
    names: before.signSaleVo?.sellerName && seller?.sellerName,
    photos: groupOf(files, fileTypes.purchaseContract),
  })
  return now.purcSignMethod === 'OFFLINE' ? formerContractQuestion('售车人', paperOf(before), paperOf(now)) : ''
}

/**
 * What to ask before a car is bought from somebody other than its holder, or the other way round. Nobody has said who
 * owns a new car.
 */
export function ownerQuestion({ carCatetory, vehicleLicenseOwner: owner, signSaleVo }: PurchaseApplication) {
  const { sellerName, ownerFlg } = signSaleVo
  if (carCatetory === 'NEW_CAR' || !owner) return undefined
  if (owner !== sellerName && ownerFlg === 'Y')
    return '售车人与原车主不一致，表单【是否车主】选项为“是”，是否继续提交？'
  if (owner === sellerName && ownerFlg === 'N') return '售车人与原车主相同，表单【是否车主】选项为“否”，是否继续提交？'
}

/** What to ask before partners are to pay the seller more than the car costs, as one zero too many makes them. */
export function partnersQuestion({ copartnerPayType, carPartnerVoList, purcPrice }: PurchaseApplication) {
  const isPaidByPartners = copartnerPayType !== 'MERC_PAY'
  return isPaidByPartners && sumOf(carPartnerVoList.map(({ amt }) => amt)) > amountOf(purcPrice)
    ? '合伙人出资金额总和大于采购价，是否继续提交？'
    : undefined
}
