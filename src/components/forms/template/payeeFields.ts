import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { fileTypes } from '@/dict/fileTypes'
import type { AccountKeys } from './accountKeys'
import type { FieldSettings, FormTemplateField } from './formTemplate'
import { placeFields } from './placeFields'
import { type Changes, date, fills, readsIdCard, readsLicence, text, title } from './templateFields'

/** Under which keys a record holds whom it pays. */
export interface PayeeKeys extends AccountKeys {
  name: string
  idCardNo: string
  /** for how long the identity card is valid: that of a person, or of a company's legal representative */
  issued: string
  expires: string
  /** number of the card or account */
  accountNo: string
  phone: string
}

/** Those of who is paid for a car. */
export const payeeKeys: PayeeKeys = {
  name: 'sellerRecName',
  idCardNo: 'sellerRecIdCardNo',
  issued: 'sellerRecIdCardStDate',
  expires: 'sellerRecIdCardEdDate',
  accountNo: 'sellerRecAcct',
  bank: 'sellerRecBank',
  province: 'settleAccountProvince',
  city: 'settleAccountCity',
  branch: 'sellerRecBrBank',
  branchNo: 'sellerRecBrBankNo',
  phone: 'sellerRecPhone',
}

const marked = { required: true }
const endless = { endless: true }
const lines = { ...marked, inputType: 'textarea' } as const
const mobile = (placeholder: string): FieldSettings => ({ inputType: 'phone', maxLength: 11, placeholder })

const collectionCodes: FormTemplateField = {
  type: 'file',
  label: '收款码图片',
  fileType: fileTypes.collectionCode,
  max: 10,
  sourceType: 'camera,album',
}

/** The place of an account in the words of most forms. */
export const placeTexts: Changes = {
  开户银行: { label: '银行卡开户行', placeholder: '请选择开户行' },
  开户行城市: { placeholder: '请选择城市' },
  开户银行支行: { label: '开户行支行', placeholder: '请选择支行' },
}

/** What forms ask about a payee. */
export function payeeFields(keys: PayeeKeys) {
  const { name, idCardNo, issued, expires, accountNo, bank, phone } = keys
  const readsValidity = { ocrType: 'idCardBack', orcMap: fills({ issueDate: issued, expirationDate: expires }) }

  /** The number of a card, which may be photographed. */
  const cardNo = (label: string, placeholder?: string) =>
    text(accountNo, label, {
      inputType: 'bankCardNo',
      placeholder,
      ocrType: 'bankCard',
      orcMap: fills({ bankCardNumber: accountNo }),
    })
  const bankOfCard = text(bank, '银行卡开户行')

  const identityCard: PhotoSlot[] = [
    {
      fileType: fileTypes.payeeIdFront,
      label: '收款人身份证人像面',
      ...marked,
      ...readsIdCard('', { name, idCardNo }),
    },
    { fileType: fileTypes.payeeIdBack, label: '收款人身份证国徽面', ...marked, ...readsValidity },
  ]

  /** A person of whom all is known. */
  const complete: FormTemplateField[] = [
    { type: 'tiles', tiles: identityCard },
    text(name, '收款人姓名'),
    text(idCardNo, '收款人身份证号'),
    date(issued, '身份证有效期起始日'),
    date(expires, '身份证有效期到期日', endless),
    cardNo('收款银行卡号(一类卡)', '请输入一类借记卡'),
    bankOfCard,
    text(phone, '银行卡绑定手机号', mobile('请输入银行卡绑定的手机号')),
  ]

  const place = placeFields(keys)

  const company: FormTemplateField[] = [
    text(name, '收款人户名'),
    text(accountNo, '收款银行卡号', { inputType: 'number' }),
    ...place,
    { type: 'switch', name: 'isOpenElecAccount', label: '是否使用电子账户付款' },
  ]

  /** Photos of what a company shows for a payment through an electronic account. */
  const companyPapers: PhotoSlot[] = [
    {
      fileType: fileTypes.payeeBusinessLicence,
      label: '营业执照照片',
      ...marked,
      pathKey: 'businessLicense',
      describes: ['socialCreditCode', 'regAddress', 'businessTermStart', 'businessTermEnd'],
      ...readsLicence({
        unitName: name,
        socialCreditCode: 'socialCreditCode',
        address: 'regAddress',
        legalNm: 'legalName',
      }),
    },
    {
      fileType: fileTypes.payeeLegalIdFront,
      label: '法人身份证人像面',
      ...marked,
      pathKey: 'legalIdCardFront',
      describes: ['legalName', 'legalIdCardNo', 'legalAddress'],
      ...readsIdCard('', { name: 'legalName', idCardNo: 'legalIdCardNo', address: 'legalAddress' }),
    },
    {
      fileType: fileTypes.payeeLegalIdBack,
      label: '法人身份证国徽面',
      ...marked,
      pathKey: 'legalIdCardBack',
      describes: [issued, expires],
      ...readsValidity,
    },
  ]

  /** What such a payment asks of a company. */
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
    date(issued, '法人身份证有效期起始日', marked),
    date(expires, '法人身份证有效期到期日', { ...marked, ...endless }),
    text(phone, '联系手机号', { ...marked, ...mobile('请输入法人手机号') }),
  ]

  return { identityCard, complete, cardNo, bankOfCard, place, company, companyPapers, electronic, collectionCodes }
}
