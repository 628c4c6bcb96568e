import { ownAccount } from '@/api/payee'
import type { PurchaseApplication, Seller, StoredPurchase } from '@/api/purchase'
import { boughtAs, type PurchaseType } from '@/dict/purchaseType'
import { useUserStore } from '@/store/user'
import { emptyTexts } from '@/utils/emptyTexts'
import { lay, replaceBy } from '@/utils/lay'
import { filesInForm } from './files'

const noAccount = emptyTexts([
  'name',
  'idCardNo',
  'phone',
  'issued',
  'expires',
  'accountNo',
  'bank',
  'province',
  'city',
  'selectBankProCity',
  'branch',
  'branchNo',
])
/** Who is paid, as older records hold it beside the list of payees. */
const noPayee = ownAccount({ kind: '01', ...noAccount })

/** Sent along, though no form asks for them. */
const unasked = { tradePersonId: '', tradeBodyId: '', truckFlg: '0', recInfoList: [] }
const unaskedOfSeller = emptyTexts([
  'selectSubbranchBank',
  'sellerCarNo',
  'carConditionDamageAmt',
  'carAccidentDamageAmt',
  'carConditionInfos',
])

const emptySeller = (): Seller => ({
  sellerTyp: '01',
  sellerName: '',
  sellerTel: '',
  sellerCerType: 'IDCARD',
  sellerIdCrad: '',
  sellerCompCode: '',
  sellerAddress: '',
  ownerFlg: 'Y',
  ownerCerType: 'IDCARD',
  ownerNm: '',
  ownerIdCard: '',
  legalSignFlg: 'Y',
  legalNm: '',
  legalIdCard: '',
  legalPhone: '',
  ...noPayee,
  ...unaskedOfSeller,
})

/** A car of which nothing is known yet. */
export const emptyCar = () => ({
  carCatetory: 'SECOND_HAND_CAR',
  vinNo: '',
  carBrandModel: '',
  carNo: '',
  carVehicleType: '',
  owner: '',
  registrationNo: '',
  carBrand: '',
  carModelId: '',
  carGuidePrice: '',
  appeColor: '',
  mileage: '',
  firstLicDt: '',
  carProp: '',
  fuelTyp: '',
  carBodyType: '',
  engineNo: '',
  carTransNum: '',
  carKeyNum: '',
  carCompulsoryInsureFlg: '',
  carCompulsoryInsureDueDt: '',
  carBusinessInsureFlg: '',
  carBusinessInsureDueDt: '',
  carBusinessInsureAmt: '',
  carAnnualInspectDueDt: '',
  vehicleLicenseOwner: '',
  vehicleLicAddr: '',
  carDescription: '',
  carDescriptionOut: '',
  carOpention: '',
})

export const emptyPurchase = (): PurchaseApplication => ({
  purcPerson: '',
  purchaser: '',
  deptId: '',
  signSaleVo: emptySeller(),

  purcTyp: '',
  ownerAccProperty: '',
  traderId: '',
  traderName: '',
  traderTyp: '',
  brokerId: '',
  brokerTyp: '',
  postPurcPayFlag: 'PS',
  purcCarSourceId: '',
  purcCarSourceRemark: '',
  purcPrice: '',
  actualPurcPrice: '',
  otherPurcFee: '',
  purcSignMethod: 'ONLINE',
  templateCode: '',
  contractFormParms: '',
  purcRemarkFormParms: '',
  signerList: [],
  partnershipCarFlg: 'N',
  copartnerPayType: 'MERC_PAY',
  carPartnerVoList: [],
  carPartnerInfoUptFlg: 'Y',
  purcDepositOrdNoList: [],

  carReplaceFlg: 'N',
  replaceCarOrderNo: '',
  replaceVinNo: '',
  replaceCarNo: '',
  replaceCarBrand: '',
  replaceCarSellAmt: '',
  replaceDisabled: false,

  ...emptyCar(),
  kvrsFileDtoList: filesInForm(),
  ...unasked,
})

/** A purchase of the signed-in user, with what its opener has decided. */
export function newPurchase({ type, compName }: { type?: PurchaseType; compName?: string }): PurchaseApplication {
  const { name: purcPerson, carUserId: purchaser, deptId } = useUserStore()
  const record = { ...emptyPurchase(), purcPerson, purchaser, deptId, purcTyp: type || boughtAs.own }
  if (compName) record.compName = compName
  if (record.purcTyp !== boughtAs.own) record.ownerAccProperty = 'PUBLIC'
  if (type === boughtAs.affiliated) Object.assign(record.signSaleVo, ownAccount({ kind: '03' }))
  return record
}

/** What belongs to one order alone, and not to its car, seller, payees or terms. */
const ofOrderAlone: (keyof StoredPurchase)[] = [
  'purcDepositOrdNoList',
  'carPartnerInfoUptFlg',
  'replaceDisabled',
  'purcOfflineContractFileRspVo',
  'purcOfflineContractFileDtoList',
  'purcContractSignFlg',
  'resignPurcContractFlg',
  'ordCnlQryVos',
  'buyBackCarFlg',
  'draftId',
]

/** What a stored purchase leaves to another one of the same car. */
export const leftToNext = (stored: StoredPurchase): StoredPurchase =>
  Object.fromEntries(Object.entries(stored).filter(([name]) => !ofOrderAlone.includes(name as keyof StoredPurchase)))

/** Lays what is stored over a record. The record and its seller stay the same objects, which forms edit in place. */
export function layOver(record: PurchaseApplication, { signSaleVo, ...stored }: StoredPurchase) {
  lay(stored, record)
  lay(signSaleVo, record.signSaleVo)
}

/** Puts a stored purchase in the place of what a record holds. */
export function replacePurchase(record: PurchaseApplication, stored: StoredPurchase) {
  const { purcTyp, signSaleVo } = record
  replaceBy(signSaleVo, emptySeller())
  replaceBy(record, { ...emptyPurchase(), signSaleVo })
  layOver(record, { ...stored, purcTyp: stored.purcTyp || purcTyp })
}
