/*
 * Defines the form of a trading body: its company data, legal person, account, contact and photos.
 * A Reading ties a document to the fields it fills, and the same Reading is given to a text row
 * and to a photo tile, so both ways of scanning fill the same fields. The company rows and the
 * first photos are exported on their own because the form for resubmission builds on them as well.
 */
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field, SelectField } from '@/components/forms/template/fieldTypes'
import { date, documentNo, type More, select, text, tiles, title } from '@/components/forms/template/fields'
import type { Reading } from '@/composables/useRecognition'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { accountOfBody, wantsAccount } from './accountRows'
import type { Holder } from './holderRecord'

/**
 * Only a hint in the empty field; the scanning itself comes from reads, which some rows with this
 * hint don't have.
 */
const scanned = { placeholder: '扫描证件一键识别' }
const marked = { required: true }

/** Documents, and what is read from them. A picture that is taken beside a name has its place among the photos too. */
const licence: Reading<Holder> = {
  document: 'businessLicense',
  fills: {
    unitName: 'compName',
    socialCreditCode: 'socialCreditCode',
    validityStartDate: 'businessTermSt',
    validity: 'businessTermEd',
  },
}
/**
 * Fills name and number together, although only the row of the name and the photo tile refer to
 * it.
 */
const legalCard: Reading<Holder> = {
  document: 'idCardFace',
  fills: { name: 'legalBehalf', idCardNo: 'behalfCardNo' },
}
/**
 * Serves the contact and the representative alike, since their cards are kept under the same file
 * types.
 */
const contactCard: Reading<Holder> = {
  document: 'idCardFace',
  fills: { name: 'contactName', idCardNo: 'contactCardId' },
  // If somebody represents the body and a name was read, name and number are also written to
  // authName and authCardNo. Without a name both stay as they are, so a failed reading can't empty
  // them. The answer is true either way. isRepresented is declared further down, which works
  // because this runs only after the module has loaded.
  mayRead({ name: authName, idCardNo: authCardNo }, body) {
    if (isRepresented(body) && authName) Object.assign(body, { authName, authCardNo })
    return true
  },
}

/** Somebody else than the legal person acts for the body. His card has its place where that of the contact is. */
const isRepresented = ({ authLegalFlg }: Holder) => authLegalFlg === 'N'
/**
 * Reads isRepresented at once, while the module loads, so it has to stay below that declaration.
 */
const ofRepresentative = { ...marked, showWhen: isRepresented }

/**
 * The options come after the spread of more, so a caller can add a rule but can't replace the
 * single choice, whose key is 0.
 */
const cardType = (name: SelectField<Holder>['name'], label: string, more?: More<SelectField<Holder>>) =>
  select<Holder>(name, label, { ...more, options: { 0: '居民身份证' } })

/**
 * The form for resubmission picks rows from here by name and overrides parts of them, so a renamed
 * field has to be renamed there too.
 */
export const companyRows: Field<Holder>[] = [
  text('compName', '主体名称', {
    ...scanned,
    reads: licence,
    keptAs: fileTypes.bodyBusinessLicence,
    rule: required('请输入主体名称'),
  }),
  text('shortName', '简称', { rule: required('请输入简称') }),
  documentNo('socialCreditCode', '统一社会信用代码', { ...scanned, rule: required('请输入统一社会信用代码') }),
  date('businessTermSt', '营业期限起始日', { ...scanned, rule: required('请选择营业期限起始日') }),
  date('businessTermEd', '营业期限到期日', { ...scanned, endless: true, rule: required('请输入营业期限到期日') }),
  {
    type: 'select-region',
    name: 'proCity',
    label: '所在省市区',
    region: { province: 'compProvince', city: 'compCity', district: 'compDistrict' },
    rule: required('请选择所在城市'),
  },
  text('detailAddress', '通讯详细地址', { inputType: 'textarea', rule: required('请输入通讯详细地址') }),
  text('compPhone', '企业电话', { inputType: 'anyPhone', rule: required('请输入企业电话') }),
  text('emailAddress', '电子邮箱'),
  text('compFax', '企业传真'),
  text('postcode', '邮政编码'),
]

/** Those of the body itself and of its legal person. */
export const photos: PhotoSlot<Holder>[] = [
  { fileType: fileTypes.bodyBusinessLicence, label: '营业执照', ...marked, reads: licence },
  { fileType: fileTypes.bodyLegalIdFront, label: '法人身份证人像面', ...marked, reads: legalCard },
  { fileType: fileTypes.bodyLegalIdBack, label: '法人身份证国徽面', ...marked },
  { fileType: fileTypes.bodyBankLicence, label: '开户许可证' },
]

/**
 * The account rows are copied to get their showWhen. The shared accountOfBody stays without a
 * condition, as the form for resubmission shows these rows regardless of isOpenElec. Where a name
 * row has keptAs, it names the file type of the matching photo tile, and the two have to agree.
 */
export const bodyRows: Field<Holder>[] = [
  title('主体信息'),
  ...companyRows,
  title('法人信息'),
  text('legalBehalf', '法人姓名', {
    ...scanned,
    reads: legalCard,
    keptAs: fileTypes.bodyLegalIdFront,
    rule: required('请输入法人姓名'),
  }),
  text('behalfPhone', '法人手机号', { inputType: 'phone', rule: required('请输入法人联系电话') }),
  cardType('behalfCardType', '法人证件类型', { rule: required('请选择法人证件类型') }),
  documentNo('behalfCardNo', '法人身份证号', { ...scanned, rule: required('请输入法人身份证号') }),
  title('主体结算信息'),
  select('isOpenElec', '是否开通电子账户', { options: yesNo, clear: false }),
  ...accountOfBody.map((row) => ({ ...row, showWhen: wantsAccount })),
  { type: 'title', label: '联系人信息', name: 'syncLegal', button: '同步法人信息' },
  text('contactName', '联系人姓名', { ...scanned, reads: contactCard, keptAs: fileTypes.bodyContactIdFront }),
  cardType('contactCardType', '联系人证件类型'),
  documentNo('contactCardId', '联系人身份证号', scanned),
  text('contactPhone', '联系人手机号', { inputType: 'phone', rule: optional() }),
  text('contactEmail', '联系人邮箱'),
  title('影像件信息'),
  tiles([
    ...photos,
    { fileType: fileTypes.bodyContactIdFront, label: '联系人身份证人像面', ...marked, reads: contactCard },
    { fileType: fileTypes.bodyContactIdBack, label: '联系人身份证国徽面', ...marked },
    { fileType: fileTypes.bodyContactIdFront, label: '被授权人身份证人像面', ...ofRepresentative, reads: contactCard },
    { fileType: fileTypes.bodyContactIdBack, label: '被授权人身份证国徽面', ...ofRepresentative },
    { fileType: fileTypes.bodyOtherPhotos, label: '其他照片', type: 'list' },
  ]),
]
