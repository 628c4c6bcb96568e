import type { SigningSeller } from '@/api/signingParty'
import { legalPapers, legalRows, ofOwner, scanned, tiles } from '@/components/forms/parties/partyFields'
import { personRows, sellerRows as partyRows } from '@/components/forms/parties/sellerRows'
import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed, picked, text, title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

const ownerNm = { rule: required('请输入原车主姓名') }
const ownerIdCard = { rule: required('请输入原车主证件号') }

const person = changed(personRows('车主营业执照'), {
  ownerNm: { label: '原车主名称', ...ownerNm },
  ownerIdCard: { label: '原车主证件号', ...ownerIdCard },
  sellerAddress: { required: false },
})

const company: Field<SigningSeller>[] = [
  ...picked(partyRows['02'], { sellerTyp: {} }),
  tiles({
    fileType: fileTypes.sellerBusinessLicence,
    label: '售车人营业执照',
    reads: {
      document: 'businessLicense',
      fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' },
    },
  }),
  ...picked(partyRows['02'], { sellerName: {}, sellerCompCode: {} }),
  title('企业售车人只支持法人电子签约'),
  legalPapers,
  ...legalRows(scanned),
  ...picked(partyRows['02'], { ownerFlg: {} }),
  ...ofOwner<SigningSeller>(
    tiles(
      {
        fileType: fileTypes.ownerBusinessLicence,
        label: '车主营业执照',
        reads: { document: 'businessLicense', fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard' } },
      },
      {
        fileType: fileTypes.ownerIdFront,
        label: '车主身份证人像面',
        reads: { document: 'idCardFace', fills: { name: 'ownerNm', idCardNo: 'ownerIdCard' } },
      },
      { fileType: fileTypes.ownerIdBack, label: '车主身份证国徽面' },
    ),
    ...picked(partyRows['02'], { ownerNm, ownerIdCard }),
    text('sellerAddress', '联系地址', { inputType: 'textarea' }),
    tiles({ fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' }),
  ),
]

/** Who has sold the car, a person or a company, as the contract that is signed anew names him. */
export const sellerRows: Record<string, Field<SigningSeller>[]> = { '01': person, '02': company }
