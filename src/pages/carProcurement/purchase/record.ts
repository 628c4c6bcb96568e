import { ownAccount } from '@/api/payee'
import type { PurchaseApplication, Seller, StoredPurchase } from '@/api/purchase'
import { payeeAccount } from '@/components/forms/payees/payeeFields'
import { emptyPlace } from '@/components/forms/template/accountKeys'
import { useUserStore } from '@/store/user'
import { emptyTexts } from '@/utils/emptyTexts'
import { lay, replaceBy } from '@/utils/lay'
import { filesInForm } from './files'

const emptySeller = () =>
  ({
    ...emptyTexts(
      (
        'sellerName sellerTel sellerAddress sellerIdCrad sellerCompCode ownerNm ownerIdCard legalNm legalIdCard ' +
        'legalPhone selectSubbranchBank sellerCarNo carConditionDamageAmt carAccidentDamageAmt carConditionInfos'
      ).split(' '),
    ),
    ...ownAccount({
      kind: '01',
      ...emptyTexts(['name', 'idCardNo', 'phone', 'issued', 'expires', 'accountNo', 'bank']),
      ...emptyPlace(payeeAccount),
    }),
    sellerCerType: 'IDCARD',
    ownerCerType: 'IDCARD',
    sellerTyp: '01',
    ownerFlg: 'Y',
    legalSignFlg: 'Y',
  }) as unknown as Seller

export const emptyPurchase = () =>
  ({
    ...emptyTexts(
      (
        'purcPerson purchaser deptId templateCode contractFormParms purcRemarkFormParms brokerTyp tradePersonId purcTyp ' +
        'ownerAccProperty traderId traderName traderTyp tradeBodyId brokerId purcPrice actualPurcPrice otherPurcFee ' +
        'replaceVinNo replaceCarNo replaceCarBrand replaceCarOrderNo replaceCarSellAmt purcCarSourceId ' +
        'purcCarSourceRemark vinNo carBrandModel carNo carVehicleType owner carProp engineNo registrationNo carBrand ' +
        'carModelId carGuidePrice appeColor mileage firstLicDt fuelTyp carBodyType carTransNum carKeyNum ' +
        'carCompulsoryInsureFlg carCompulsoryInsureDueDt carBusinessInsureFlg carBusinessInsureDueDt ' +
        'carBusinessInsureAmt carAnnualInspectDueDt'
      ).split(' '),
    ),
    postPurcPayFlag: 'PS',
    truckFlg: '0',
    recInfoList: [],
    signSaleVo: emptySeller(),
    signerList: [],
    kvrsFileDtoList: filesInForm(),
    purcDepositOrdNoList: [],
    copartnerPayType: 'MERC_PAY',
    carPartnerVoList: [],
    carPartnerInfoUptFlg: 'Y',
    replaceDisabled: false,
    purcSignMethod: 'ONLINE',
    carReplaceFlg: 'N',
    partnershipCarFlg: 'N',
    carCatetory: 'SECOND_HAND_CAR',
  }) as unknown as PurchaseApplication

/** A purchase of the signed-in user, with what its opener has decided. */
export function newPurchase({ type, compName }: { type?: string; compName?: string }): PurchaseApplication {
  const { name: purcPerson, carUserId: purchaser, deptId } = useUserStore()
  const record = { ...emptyPurchase(), purcPerson, purchaser, deptId, purcTyp: type || '03' }
  if (compName) record.compName = compName
  if (record.purcTyp !== '03') record.ownerAccProperty = 'PUBLIC'
  if (type === '02') Object.assign(record.signSaleVo, ownAccount({ kind: '03' }))
  return record
}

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
