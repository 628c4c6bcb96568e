import type { BusinessLicense } from '@/api/recognition'
import { businessTerm } from '@/components/forms/payees/businessTerm'
import { identityNumber, mobile, required } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { date, fills, readsIdCard, readsLicence, select, text } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { personOrCompany } from '@/dict/general'

const rules = {
  compTyp: required('请选择类型'),
  name: required('请输入姓名'),
  idCard: required('请输入证件号', identityNumber),
  phone: required('请输入联系电话', mobile),
  compCode: required('请输入统一社会信用代码'),
}

const fromPaper = { placeholder: '扫描证件一键识别' }
const fromCard = { placeholder: '扫描银行卡一键识别' }

const kind = select('compTyp', '类型', { options: personOrCompany, clear: false })

/** For how long the identity card or the licence is valid. */
const validity = (start: FieldSettings): FormTemplateField[] => [
  date('idCardStDate', '证件有效期起始日', start),
  date('idCardEdDate', '证件有效期到期日', { ...fromPaper, endless: true }),
]

const account: FormTemplateField[] = [
  text('acctNo', '收款银行卡号', {
    ...fromCard,
    inputType: 'bankCardNo',
    ocrType: 'bankCard',
    orcMap: fills({ bankCardNumber: 'acctNo' }),
  }),
  text('acctBnk', '银行卡开户行', fromCard),
]

/** Some licences tell both ends of their term in one text. */
export function splitTerm(licence: Partial<BusinessLicense>) {
  const { businessTermStart, businessTermEnd } = businessTerm(licence)
  if (businessTermStart) Object.assign(licence, { validityStartDate: businessTermStart, validity: businessTermEnd })
  return true
}

export const personRows = ruledTemplate(
  [
    kind,
    {
      type: 'tiles',
      tiles: [
        {
          fileType: fileTypes.clientIdFront,
          label: '购车人身份证人像面',
          ...readsIdCard('', { name: 'name', idCardNo: 'idCard' }),
        },
        {
          fileType: fileTypes.clientIdBack,
          label: '购车人身份证国徽面',
          ocrType: 'idCardBack',
          orcMap: fills({ issueDate: 'idCardStDate', expirationDate: 'idCardEdDate' }),
        },
      ],
    },
    text('name', '姓名', fromPaper),
    text('idCard', '身份证号', fromPaper),
    text('phone', '联系电话', { inputType: 'phone', placeholder: '请输入手机号,用于电子签约' }),
    ...validity(fromPaper),
    ...account,
    text('acctBnkPhone', '银行卡绑定手机号', {
      inputType: 'phone',
      maxLength: 11,
      placeholder: '请输入银行卡绑定的手机号',
    }),
  ],
  rules,
)

export const companyRows = ruledTemplate(
  [
    kind,
    {
      type: 'tiles',
      tiles: [
        {
          fileType: fileTypes.clientBusinessLicence,
          label: '营业执照',
          ...readsLicence({
            unitName: 'name',
            socialCreditCode: 'compCode',
            validityStartDate: 'idCardStDate',
            validity: 'idCardEdDate',
          }),
          mayRead: splitTerm,
        },
      ],
    },
    text('name', '公司名称', fromPaper),
    text('compCode', '统一社会信用代码', fromPaper),
    ...validity({ placeholder: '请选择' }),
    {
      type: 'tiles',
      tiles: [
        {
          fileType: fileTypes.dealerIdFront,
          label: '法人身份证人像面',
          ...readsIdCard('', { name: 'legalNm', idCardNo: 'legalIdCard' }),
        },
        { fileType: fileTypes.dealerIdBack, label: '法人身份证国徽面' },
      ],
    },
    text('legalNm', '法人姓名'),
    text('legalIdCard', '法人身份证号'),
    text('legalPhone', '法人联系电话'),
    ...account,
  ],
  rules,
)
