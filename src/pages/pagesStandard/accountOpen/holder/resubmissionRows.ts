import { required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { picked, select, text, tiles, title } from '@/components/forms/template/fields'
import { accountOfBody } from './accountRows'
import { companyRows, photos } from './bodyRows'
import type { Holder } from './holderRecord'

/** What the body has told before isn't checked again. */
const told = { rule: undefined }
const plain = { ...told, placeholder: undefined }

/** Nothing is read from them here. */
const papers = photos.map(({ fileType, label }) => ({ fileType, label, required: true }))

export const resubmittedPapers = papers.map(({ fileType }) => fileType)

const ofCompany = { value: '00', label: '对公' }
const ofLegalPerson = { value: '10', label: '对私法人' }

/** Only a sole trader may use the account of a person. */
const accountRows = (compFirmTyp?: string): Field<Holder>[] => [
  select('accountType', '结算账户类型', {
    options: compFirmTyp === 'I' ? [ofCompany, ofLegalPerson] : [ofCompany],
    rule: required('请选择结算账户类型'),
  }),
  text('legalBehalf', '法人姓名', { disabled: true, showWhen: ({ accountType }) => accountType === '10' }),
  ...accountOfBody,
]

/** What is sent again after an account could not be opened. */
export const resubmissionRows = (compFirmTyp?: string): Field<Holder>[] => [
  title('主体信息'),
  ...picked(companyRows, { compName: { ...plain, disabled: true } }),
  text('legalBehalf', '法人姓名', { placeholder: '' }),
  ...picked(companyRows, {
    businessTermSt: plain,
    businessTermEd: plain,
    proCity: { ...told, label: '所在城市' },
    detailAddress: told,
    compPhone: told,
    emailAddress: {},
    compFax: {},
    postcode: {},
  }),
  title('结算信息'),
  ...accountRows(compFirmTyp).map((row) => ({ ...row, unmarked: true })),
  title('影像件信息'),
  tiles(papers),
]
