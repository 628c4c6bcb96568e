/*
 * Builds the rows of the payee form for a seller of the given type, with the photo tiles, messages
 * and checks they carry. The sections are all put into one list at once, and `showWhen` on their
 * rows decides from the payee which are seen. Several sections write the same names, such as
 * `sellerRecName`, so a value belongs to the payee and not to the section where it was entered.
 * Photographs fill further rows by the names given in `orcMap` or to the `reads` helpers, so a
 * renamed field must be renamed there too.
 */
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { rules } from '@/components/forms/rules/purchaseRules'
import type { RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { date, fills, readsIdCard, readsLicence, select, text, title } from '@/components/forms/template/templateFields'
import { optionsOfCodes } from '@/utils/options'
import { companyNames } from './payeeKinds'
import { isCompany, isOfLevel, payeeAccount, type PayeeForm } from './payeeRecord'

const marked = { required: true }
const endless = { endless: true }
const phone = (placeholder: string): FieldSettings => ({ inputType: 'phone', maxLength: 11, placeholder })
/**
 * `as const` keeps `inputType` the literal 'textarea'; as a plain string it would no longer fit a
 * field's settings.
 */
const lines = { ...marked, inputType: 'textarea' } as const

/**
 * Shared by the payee's own identity card and that of a company's legal representative. Both fill
 * the same two dates, so these hold the validity of whichever card the kind of payee asks for.
 */
const readsValidity = {
  ocrType: 'idCardBack',
  orcMap: fills({ issueDate: 'sellerRecIdCardStDate', expirationDate: 'sellerRecIdCardEdDate' }),
}

/** Number and bank of a card, which may be photographed. */
const card = (label: string, placeholder?: string): FormTemplateField[] => [
  text('sellerRecAcct', label, {
    inputType: 'bankCardNo',
    placeholder,
    ocrType: 'bankCard',
    orcMap: fills({ bankCardNumber: 'sellerRecAcct' }),
  }),
  text('sellerRecBank', '银行卡开户行'),
]

export const identityCard: PhotoSlot[] = [
  {
    fileType: 'pos',
    label: '收款人身份证人像面',
    ...marked,
    ...readsIdCard('', { name: 'sellerRecName', idCardNo: 'sellerRecIdCardNo' }),
  },
  { fileType: 'opp', label: '收款人身份证国徽面', ...marked, ...readsValidity },
]

/**
 * The tiles stand before the four rows that they fill: the front gives name and number, the back
 * gives both dates.
 */
const complete: FormTemplateField[] = [
  { type: 'tiles', tiles: identityCard },
  text('sellerRecName', '收款人姓名'),
  text('sellerRecIdCardNo', '收款人身份证号'),
  date('sellerRecIdCardStDate', '身份证有效期起始日'),
  date('sellerRecIdCardEdDate', '身份证有效期到期日', endless),
  ...card('收款银行卡号(一类卡)', '请输入一类借记卡'),
  text('sellerRecPhone', '银行卡绑定手机号', phone('请输入银行卡绑定的手机号')),
]

/**
 * Asks for no identity card, so nothing here fills in the name, which has to be typed or pasted.
 */
const simple: FormTemplateField[] = [
  text('sellerRecName', '收款人户名'),
  ...card('收款银行卡号'),
  { type: 'file', label: '收款码图片', fileType: '173', max: 10, sourceType: 'camera,album' },
]

/**
 * One message for both parameters of the branch page, so the user reads the same whether the bank
 * or the city is lacking.
 */
const missing = '请先选择开户银行和开户行城市'

/**
 * The account number is a plain number here, without the photograph that `card` offers. Bank and
 * city come before the branch, whose page can't be opened until both are known.
 */
const company: FormTemplateField[] = [
  text('sellerRecName', '收款人户名'),
  text('sellerRecAcct', '收款银行卡号', { inputType: 'number' }),
  { type: 'select-bank', name: 'sellerRecBank', label: '开户银行', account: payeeAccount },
  { type: 'select-city', name: 'settleAccountCity', label: '开户行城市', account: payeeAccount },
  {
    type: 'to-page',
    name: 'sellerRecBrBank',
    showValueKey: 'sellerRecBrBank',
    label: '开户银行支行',
    placeholder: '请选择',
    url: '/pages/openingBank/index',
    params: [
      { name: 'params', valueKey: 'selectBankProCity', required: true, missing },
      { name: 'bankName', valueKey: 'sellerRecBank', required: true, missing },
    ],
    writes: true,
  },
  { type: 'own', name: 'isOpenElecAccount' },
]

/** Photos of what a company shows for a payment through an electronic account. */
export const companyPapers: PhotoSlot[] = [
  {
    fileType: 'businessLic',
    label: '营业执照照片',
    ...marked,
    pathKey: 'businessLicense',
    describes: ['socialCreditCode', 'regAddress', 'businessTermStart', 'businessTermEnd'],
    ...readsLicence({
      unitName: 'sellerRecName',
      socialCreditCode: 'socialCreditCode',
      address: 'regAddress',
      legalNm: 'legalName',
    }),
  },
  {
    fileType: 'legalPos',
    label: '法人身份证人像面',
    ...marked,
    pathKey: 'legalIdCardFront',
    describes: ['legalName', 'legalIdCardNo', 'legalAddress'],
    ...readsIdCard('', { name: 'legalName', idCardNo: 'legalIdCardNo', address: 'legalAddress' }),
  },
  {
    fileType: 'legalOpp',
    label: '法人身份证国徽面',
    ...marked,
    pathKey: 'legalIdCardBack',
    describes: ['sellerRecIdCardStDate', 'sellerRecIdCardEdDate'],
    ...readsValidity,
  },
]

/**
 * Follows the rows of `company` when the electronic account is switched on. The validity and phone
 * rows reuse the payee's names under labels of the legal representative.
 */
const electronic: FormTemplateField[] = [
  title('影像件信息'),
  { type: 'tiles', tiles: companyPapers },
  title('营业执照信息'),
  text('socialCreditCode', '统一社会信用代码', marked),
  text('regAddress', '注册地址', lines),
  date('businessTermStart', '营业期限起始日', marked),
  date('businessTermEnd', '营业期限到期日', { ...marked, ...endless }),
  title('法人信息'),
  text('legalName', '法人姓名', marked),
  text('legalIdCardNo', '法人身份证号', marked),
  text('legalAddress', '法人联系地址', lines),
  date('sellerRecIdCardStDate', '法人身份证有效期起始日'),
  date('sellerRecIdCardEdDate', '法人身份证有效期到期日', endless),
  text('sellerRecPhone', '联系手机号', phone('请输入法人手机号')),
]

const { sellerRecIdCardStDate, sellerRecIdCardEdDate, sellerRecPhone, sellerRecName, sellerRecIdCardNo } = rules
/**
 * The checks that `complete` and `electronic` have in common, since both ask for these two dates
 * and a phone number.
 */
const validity = { sellerRecIdCardStDate, sellerRecIdCardEdDate, sellerRecPhone }

/**
 * Adds the checks by field name, then puts the same condition on each row. As `showWhen` is set
 * last, it would replace one that a row brought along.
 */
const section = (
  rows: FormTemplateField[],
  isShown: (payee: Partial<PayeeForm>) => boolean,
  checked: RuleTable = {},
): FormTemplateField[] => ruledTemplate(rows, checked).map((row) => ({ ...row, showWhen: isShown }))

/** @param sellerTyp "02": a company sells the car, which has choices of its own */
export const payeeRows = (sellerTyp: string): FormTemplateField[] => [
  sellerTyp === '02'
    ? select('sellerRecAcctTypes', '收款账户类型', {
        options: optionsOfCodes(companyNames),
        rule: rules.sellerRecAcctType,
        clear: false,
      })
    : { type: 'own', name: 'sellerRecAcctType', rule: rules.sellerRecAcctType },
  { type: 'own', name: 'bankInfos' },
  ...section(complete, (payee) => isOfLevel(payee, 'COMPLETE'), { sellerRecName, sellerRecIdCardNo, ...validity }),
  ...section(simple, (payee) => isOfLevel(payee, 'SIMPLE')),
  ...section(company, isCompany),
  ...section(electronic, (payee) => isCompany(payee) && payee.isOpenElecAccount === 'Y', validity),
]
