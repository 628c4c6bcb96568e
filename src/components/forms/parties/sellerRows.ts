import type { SigningSeller } from '@/api/signingParty'
import { identityNumber, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed, picked, text } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { legalRows, marked, ofOwner, scanned, tiles } from './partyFields'
import { sellerRows as purchaseRows } from './purchaseSellerRows'

type Rows = Field<SigningSeller>[]

const contract = { isOnline: true, isUsed: true }
const personOfPurchase: Rows = purchaseRows('01', contract)
const companyOfPurchase: Rows = purchaseRows('02', contract)

const owner = { name: 'ownerNm', idCardNo: 'ownerIdCard' } as const
const backOfOwner = { fileType: fileTypes.ownerIdBack, label: '车主身份证国徽面' }
const consent = tiles({ fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' })

/** @param ownersLicence label of its picture, where a company owns the car */
export const personRows = (ownersLicence = '营业执照'): Rows => [
  ...picked(personOfPurchase, { sellerTyp: {} }),
  tiles(
    {
      fileType: fileTypes.sellerIdFront,
      label: '售车人身份证人像面',
      reads: { document: 'idCardFace', fills: { name: 'sellerName', idCardNo: 'sellerIdCrad' } },
    },
    { fileType: fileTypes.sellerIdBack, label: '售车人身份证国徽面' },
  ),
  ...picked(personOfPurchase, {
    sellerName: scanned,
    sellerIdCrad: { ...scanned, rule: required('请输入售车人证件号', identityNumber) },
    sellerTel: {},
    ownerFlg: {},
  }),
  ...ofOwner<SigningSeller>(
    tiles(
      {
        fileType: fileTypes.ownerBusinessLicence,
        label: ownersLicence,
        reads: { document: 'businessLicense', fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' } },
      },
      {
        fileType: fileTypes.ownerIdFront,
        label: '车主身份证人像面',
        reads: { document: 'idCardFace', fills: { ...owner, address: 'sellerAddress' } },
      },
      backOfOwner,
    ),
    ...picked(personOfPurchase, { ownerNm: scanned, ownerIdCard: scanned }),
    text('sellerAddress', '联系地址', { inputType: 'textarea', ...marked, ...scanned }),
    consent,
  ),
]

const companyRows: Rows = [
  ...picked(companyOfPurchase, { sellerTyp: { label: '售车人类型' } }),
  tiles({
    fileType: fileTypes.sellerBusinessLicence,
    label: '营业执照',
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' },
    },
  }),
  ...picked(companyOfPurchase, { sellerName: scanned, sellerCompCode: scanned, sellerTel: scanned, legalSignFlg: {} }),
  ...changed<SigningSeller>(legalRows(scanned), { legalNm: marked, legalIdCard: marked, legalPhone: marked }),
  ...picked(companyOfPurchase, { ownerFlg: {} }),
  ...ofOwner<SigningSeller>(
    tiles(
      {
        fileType: fileTypes.ownerIdFront,
        label: '车主身份证人像面',
        reads: { document: 'idCardFace', fills: owner },
      },
      backOfOwner,
    ),
    ...picked(companyOfPurchase, { ownerNm: {}, ownerIdCard: {} }),
    text('sellerAddress', '联系地址', { inputType: 'textarea', ...marked }),
    consent,
  ),
]

/** Who sells a car: a person or a company. */
export const sellerRows = { '01': personRows(), '02': companyRows }
