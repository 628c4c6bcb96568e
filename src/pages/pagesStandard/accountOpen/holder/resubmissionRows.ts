import { required } from '@/components/forms/rules/rules'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { picked, select, text, title } from '@/components/forms/template/templateFields'
import { accountOfBody, complete } from './accountRows'
import { companyRows, photos } from './bodyRows'

const plain = { placeholder: undefined }

/** Nothing is read from them here. */
const papers = Object.values(photos).map(({ fileType, label }) => ({ fileType, label, required: true }))

export const resubmittedPapers = papers.map(({ fileType }) => fileType)

const ofCompany = { value: '00', label: '对公' }
const ofLegalPerson = { value: '10', label: '对私法人' }

/** What is sent again after an account could not be opened. Only a sole trader may use the account of a person. */
export const resubmissionRows = (compFirmTyp?: string): FormTemplateField[] => [
  title('结算信息信息'),
  ...picked(companyRows, { compName: { ...plain, disabled: true } }),
  text('legalBehalf', '法人姓名', { placeholder: '' }),
  ...picked(companyRows, {
    businessTermSt: plain,
    businessTermEd: plain,
    proCity: { label: '所在城市' },
    detailAddress: {},
    compPhone: {},
    emailAddress: {},
    compFax: {},
    postcode: {},
  }),
  title('结算信息信息'),
  ...[
    select('accountType', '结算账户类型', {
      options: compFirmTyp === 'I' ? [ofCompany, ofLegalPerson] : [ofCompany],
      rule: required('请选择结算账户类型'),
    }),
    text('legalBehalf', '法人姓名', { disabled: true, showBy: 'accountType', showAtValue: '10' }),
    ...complete(accountOfBody),
  ].map((row): FormTemplateField => ({ ...row, unmarked: true })),
  title('影像件信息'),
  { type: 'tiles', tiles: papers },
]
