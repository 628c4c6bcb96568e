import { rules } from '@/components/forms/rules/sellerPartyRules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import { picked, readsIdCard, readsLicence, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { legalRows, marked, ofOwner, scanned, tiles } from './partyFields'
import { sellerRows as purchaseRows } from './purchaseSellerRows'

const ofPurchase = purchaseRows('01', { isOnline: true, isUsed: true })

const owner = { name: 'ownerNm', idCardNo: 'ownerIdCard' }
const backOfOwner = { fileType: fileTypes.ownerIdBack, label: '车主身份证国徽面' }
const consent = tiles({ fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' })

const person = [
  ...picked(ofPurchase, { sellerTyp: {} }),
  tiles(
    {
      fileType: fileTypes.sellerIdFront,
      label: '售车人身份证人像面',
      ...readsIdCard('', { name: 'sellerName', idCardNo: 'sellerIdCrad' }),
    },
    { fileType: fileTypes.sellerIdBack, label: '售车人身份证国徽面' },
  ),
  ...picked(ofPurchase, { sellerName: scanned, sellerIdCrad: scanned, sellerTel: {}, ownerFlg: {} }),
  ...ofOwner(
    tiles(
      {
        fileType: fileTypes.ownerBusinessLicence,
        label: '营业执照',
        ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' }),
      },
      {
        fileType: fileTypes.ownerIdFront,
        label: '车主身份证人像面',
        ...readsIdCard('', { ...owner, address: 'sellerAddress' }),
      },
      backOfOwner,
    ),
    ...picked(ofPurchase, { ownerNm: scanned, ownerIdCard: scanned }),
    text('sellerAddress', '联系地址', { ...marked, ...scanned }),
    consent,
  ),
]

const company = [
  ...picked(ofPurchase, { sellerTyp: { label: '售车人类型' } }),
  tiles({
    fileType: fileTypes.sellerBusinessLicence,
    label: '营业执照',
    ...readsLicence({ unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' }),
  }),
  ...picked(ofPurchase, { sellerName: scanned }),
  text('sellerCompCode', '售车人证件号码', scanned),
  ...picked(ofPurchase, { sellerTel: scanned }),
  { type: 'own', name: 'legalSignFlg' } as const,
  ...legalRows(scanned),
  ...picked(ofPurchase, { ownerFlg: {} }),
  ...ofOwner(
    tiles({ fileType: fileTypes.ownerIdFront, label: '车主身份证人像面', ...readsIdCard('', owner) }, backOfOwner),
    ...picked(ofPurchase, { ownerNm: {}, ownerIdCard: {} }),
    text('sellerAddress', '联系地址', marked),
    consent,
  ),
]

/** Who sells a car: a person or a company. */
export const sellerRows = { '01': ruledTemplate(person, rules), '02': ruledTemplate(company, rules) }
