import { rules } from '@/components/forms/rules/sellerPartyRules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import { picked, readsIdCard, readsLicence, text } from '@/components/forms/template/templateFields'
import { sellerRows as purchaseRows } from './purchaseSellerRows'
import { legalRows, marked, ofOwner, scanned, tiles } from './partyFields'

const ofPurchase = purchaseRows('01', { isOnline: true, isUsed: true })

const owner = { name: 'ownerNm', idCardNo: 'ownerIdCard' }
const backOfOwner = { fileType: '146', label: '车主身份证国徽面' }
const consent = tiles({ fileType: '149', label: '车主意愿视频', type: 'video' })

const person = [
  ...picked(ofPurchase, { sellerTyp: {} }),
  tiles(
    {
      fileType: '143',
      label: '售车人身份证人像面',
      ...readsIdCard('', { name: 'sellerName', idCardNo: 'sellerIdCrad' }),
    },
    { fileType: '144', label: '售车人身份证国徽面' },
  ),
  ...picked(ofPurchase, { sellerName: scanned, sellerIdCrad: scanned, sellerTel: {}, ownerFlg: {} }),
  ...ofOwner(
    tiles(
      {
        fileType: '154',
        label: '营业执照',
        ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' }),
      },
      { fileType: '145', label: '车主身份证人像面', ...readsIdCard('', { ...owner, address: 'sellerAddress' }) },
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
    fileType: '152',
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
    tiles({ fileType: '145', label: '车主身份证人像面', ...readsIdCard('', owner) }, backOfOwner),
    ...picked(ofPurchase, { ownerNm: {}, ownerIdCard: {} }),
    text('sellerAddress', '联系地址', marked),
    consent,
  ),
]

/** Who sells a car: a person or a company. */
export const sellerRows = { '01': ruledTemplate(person, rules), '02': ruledTemplate(company, rules) }
