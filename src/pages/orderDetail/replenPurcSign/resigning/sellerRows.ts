import { legalPapers, legalRows, ofOwner, scanned, tiles } from '@/components/forms/parties/partyFields'
import { sellerRows as partyRows } from '@/components/forms/parties/sellerRows'
import { rules as purchaseRules } from '@/components/forms/rules/purchaseRules'
import { required } from '@/components/forms/rules/rules'
import { rules as partyRules } from '@/components/forms/rules/sellerPartyRules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import { changed, picked, readsIdCard, readsLicence, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'

const { legalNm, legalIdCard, legalPhone } = purchaseRules
const rules = {
  ...partyRules,
  legalNm,
  legalIdCard,
  legalPhone,
  ownerNm: required('请输入原车主姓名'),
  ownerIdCard: required('请输入原车主证件号'),
}

const person = changed(partyRows['01'], {
  营业执照: { label: '车主营业执照' },
  车主名称: { label: '原车主名称' },
  车主证件号: { label: '原车主证件号' },
  联系地址: { required: false },
})

const owner = { name: 'ownerNm', idCardNo: 'ownerIdCard' }

const company = [
  ...picked(partyRows['02'], { sellerTyp: {} }),
  tiles({
    fileType: fileTypes.sellerBusinessLicence,
    label: '售车人营业执照',
    ...readsLicence({ unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' }),
  }),
  ...picked(partyRows['02'], { sellerName: {}, sellerCompCode: {} }),
  title('企业售车人只支持法人电子签约'),
  legalPapers,
  ...legalRows(scanned),
  ...picked(partyRows['02'], { ownerFlg: {} }),
  ...ofOwner(
    tiles(
      {
        fileType: fileTypes.ownerBusinessLicence,
        label: '车主营业执照',
        ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' }),
      },
      { fileType: fileTypes.ownerIdFront, label: '车主身份证人像面', ...readsIdCard('', owner) },
      { fileType: fileTypes.ownerIdBack, label: '车主身份证国徽面' },
    ),
    ...picked(partyRows['02'], { ownerNm: {}, ownerIdCard: {} }),
    text('sellerAddress', '联系地址'),
    tiles({ fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' }),
  ),
]

/** Who has sold the car, a person or a company, as the contract that is signed anew names him. */
export const sellerRows: Record<string, typeof company> = {
  '01': ruledTemplate(person, rules),
  '02': ruledTemplate(company, rules),
}
