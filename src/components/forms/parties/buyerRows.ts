import { rules } from '@/components/forms/rules/buyerRules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import { readsIdCard, readsLicence, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { buyerType, isOwner, ownersLicence } from './buyerFields'
import { legalPapers, legalRows, marked, ofOwner, scanned, tiles } from './partyFields'

const first = [title('购车人信息'), { ...buyerType, label: '购车人类型' }]

const ownersPapers = tiles(
  { ...ownersLicence, label: '过户人营业执照' },
  {
    fileType: fileTypes.newOwnerIdFront,
    label: '过户人身份证人像面',
    ...readsIdCard('', { name: 'ownerNm', idCardNo: 'ownerIdCard' }),
  },
  { fileType: fileTypes.newOwnerIdBack, label: '过户人身份证国徽面' },
)

const person = [
  ...first,
  tiles(
    {
      fileType: fileTypes.buyerIdFront,
      label: '购车人身份证人像面',
      ...readsIdCard('', { name: 'perName', idCardNo: 'perIdCard', address: 'address' }),
    },
    { fileType: fileTypes.buyerIdBack, label: '购车人身份证国徽面' },
  ),
  text('perName', '姓名', scanned),
  text('perIdCard', '身份证号', scanned),
  text('perPhone', '联系电话', { inputType: 'phone', placeholder: '请输入手机号,用于电子签约' }),
  isOwner,
  ...ofOwner(ownersPapers, text('ownerNm', '过户人名称', scanned), text('ownerIdCard', '过户人证件号', scanned)),
  text('address', '联系地址'),
]

const company = [
  ...first,
  tiles({
    fileType: fileTypes.buyerBusinessLicence,
    label: '购车人营业执照',
    ...readsLicence({ unitName: 'compName', socialCreditCode: 'buyerCompCode', address: 'address' }),
  }),
  text('compName', '公司名称', scanned),
  text('buyerCompCode', '统一社会信用代码', { ...scanned, labelTip: '公司购车人只支持法人电子签约' }),
  legalPapers,
  ...legalRows(),
  { ...isOwner, ...marked },
  ...ofOwner(ownersPapers, text('ownerNm', '车主名称'), text('ownerIdCard', '车主证件号')),
  text('address', '联系地址', marked),
]

/** Who buys a car: a person or a company. */
export const buyerRows = { P: ruledTemplate(person, rules), C: ruledTemplate(company, rules) }
