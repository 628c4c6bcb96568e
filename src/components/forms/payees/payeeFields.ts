/*
 * Provides the rows and photo tiles that forms ask about a payee, as parts for each form to put
 * together. A person is described by his identity card and bank card, a company by its account
 * and, for electronic payment, by its licence and legal representative. Tiles and rows work on the
 * same keys of one payee record: a recognised photo fills what the text and date rows then show.
 * Functions that take changes let a form alter single rows without repeating the list.
 */
import type { Payee } from '@/api/payee'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { placeFields } from '@/components/forms/template/account'
import type { AccountKeys } from '@/components/forms/template/accountKeys'
import type { Field } from '@/components/forms/template/fieldTypes'
import { changed, type Changes, date, documentNo, text, tiles, title } from '@/components/forms/template/fields'
import type { Reading } from '@/composables/useRecognition'
import { fileTypes } from '@/dict/fileTypes'

// What forms ask about a payee.

type Rows = Field<Payee>[]

/** Where his account is. */
export const payeeAccount = {
  number: 'accountNo',
  bank: 'bank',
  province: 'province',
  city: 'city',
  branch: 'branch',
  branchNo: 'branchNo',
} satisfies AccountKeys & Partial<Record<keyof Payee, string>>

/**
 * Spread into both rows and photo slots, so a key added here reaches the two kinds.
 */
const marked = { required: true }
/**
 * Only for the end of a period, never its start: businessTerm can give '长期' as an end, which is no
 * date.
 */
const endless = { endless: true }
/**
 * `as const` keeps inputType the literal 'textarea'; otherwise it would widen to string.
 */
const lines = { ...marked, inputType: 'textarea' } as const
/**
 * Doesn't make the number required: `electronic` adds `marked` itself, while `person` leaves it
 * out.
 */
const mobile = (placeholder: string) => ({ inputType: 'phone', maxLength: 11, placeholder }) as const

/** For how long a card is valid. */
const readsValidity: Reading<Payee> = {
  document: 'idCardBack',
  fills: { issueDate: 'issued', expirationDate: 'expires' },
}

/** The number of a card, which may be photographed. */
export const cardNo = (label: string, placeholder?: string) =>
  text<Payee>('accountNo', label, {
    inputType: 'bankCardNo',
    placeholder,
    reads: { document: 'bankCard', fills: { bankCardNumber: 'accountNo' } },
  })
/**
 * Gets the whole payeeAccount, though its own key is just `bank`, and so carries the payee's names
 * for number, place and branch as well.
 */
export const bankOfCard = text<Payee>('bank', '银行卡开户行', { account: payeeAccount })
/**
 * Built from the same key map as bankOfCard, so both follow when a key in payeeAccount changes.
 * namedPlace differs only in labels and placeholders.
 */
export const place = placeFields<Payee>(payeeAccount)
/** The same in the words of most forms. */
export const namedPlace = changed(place, {
  bank: { label: '银行卡开户行', placeholder: '请选择开户行' },
  city: { placeholder: '请选择城市' },
  branch: { label: '开户行支行', placeholder: '请选择支行' },
})

/**
 * Tied to a file type and not to a field name, as no single key of the payee stands for these
 * pictures. It takes up to 10 of them.
 */
export const collectionCodes: Field<Payee> = {
  type: 'file',
  label: '收款码图片',
  fileType: fileTypes.collectionCode,
  max: 10,
  sourceType: 'camera,album',
}

/**
 * Between them the two sides fill the first four rows of `person`: the front gives name and
 * number, the back `issued` and `expires`. companyPapers fills the last two from the legal
 * representative's card, so these keys mean a different person's card for a company.
 */
export const identityCard: PhotoSlot<Payee>[] = [
  {
    fileType: fileTypes.payeeIdFront,
    label: '收款人身份证人像面',
    ...marked,
    reads: { document: 'idCardFace', fills: { name: 'name', idCardNo: 'idCardNo' } },
  },
  { fileType: fileTypes.payeeIdBack, label: '收款人身份证国徽面', ...marked, reads: readsValidity },
]

/** What is said of a person of whom all is known. */
export const person = (changes: Changes<Payee>, hint?: string): Rows =>
  changed(
    [
      text('name', '收款人姓名'),
      documentNo('idCardNo', '收款人身份证号'),
      date('issued', '身份证有效期起始日'),
      date('expires', '身份证有效期到期日', endless),
      cardNo('收款银行卡号(一类卡)', hint),
      bankOfCard,
      text('phone', '银行卡绑定手机号', mobile('请输入银行卡绑定的手机号')),
    ],
    changes,
  )

/**
 * The place rows come from the caller; the parameter hides the exported `place` within this
 * function. Of the changes only `name` is used, and other keys have no effect. The rows of
 * `electronic` aren't included, so a form that offers the switch has to add them itself.
 */
export const company = (place: Rows, { name }: Changes<Payee> = {}): Rows => [
  text('name', '收款人户名', name),
  text('accountNo', '收款银行卡号', { inputType: 'number' }),
  ...place,
  { type: 'switch', name: 'isOpenElecAccount', label: '是否使用电子账户付款' },
]

/** Photos of what a company shows for a payment through an electronic account. */
export const companyPapers: PhotoSlot<Payee>[] = [
  {
    fileType: fileTypes.payeeBusinessLicence,
    label: '营业执照照片',
    ...marked,
    pathKey: 'businessLicense',
    describes: ['socialCreditCode', 'regAddress', 'businessTermStart', 'businessTermEnd'],
    reads: {
      document: 'businessLicense',
      fills: {
        unitName: 'name',
        socialCreditCode: 'socialCreditCode',
        address: 'regAddress',
        legalNm: 'legalName',
      },
    },
  },
  {
    fileType: fileTypes.payeeLegalIdFront,
    label: '法人身份证人像面',
    ...marked,
    pathKey: 'legalIdCardFront',
    describes: ['legalName', 'legalIdCardNo', 'legalAddress'],
    reads: {
      document: 'idCardFace',
      fills: { name: 'legalName', idCardNo: 'legalIdCardNo', address: 'legalAddress' },
    },
  },
  {
    fileType: fileTypes.payeeLegalIdBack,
    label: '法人身份证国徽面',
    ...marked,
    pathKey: 'legalIdCardBack',
    describes: ['issued', 'expires'],
    reads: readsValidity,
  },
]

/** What such a payment asks of a company. */
export const electronic = (changes: Changes<Payee>, papers = companyPapers): Rows => [
  title('影像件信息'),
  tiles(papers),
  title('营业执照信息'),
  documentNo('socialCreditCode', '统一社会信用代码', marked),
  text('regAddress', '注册地址', lines),
  date('businessTermStart', '营业期限起始日', marked),
  date('businessTermEnd', '营业期限到期日', { ...marked, ...endless }),
  title('法人信息'),
  ...changed<Payee>(
    [
      text('legalName', '法人姓名', marked),
      documentNo('legalIdCardNo', '法人身份证号', marked),
      text('legalAddress', '法人联系地址', lines),
      date('issued', '法人身份证有效期起始日', marked),
      date('expires', '法人身份证有效期到期日', { ...marked, ...endless }),
      text('phone', '联系手机号', { ...marked, ...mobile('请输入法人手机号') }),
    ],
    changes,
  ),
]
