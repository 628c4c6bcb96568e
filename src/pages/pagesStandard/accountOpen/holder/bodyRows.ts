import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import { required, type RuleTable } from '@/components/forms/rules/rules'
import { ruledTemplate } from '@/components/forms/template/formConfig'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import { date, readsIdCard, readsLicence, select, text, title } from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { yesNo } from '@/dict/general'
import { accountOfBody, accountRules } from './accountRows'

const rules: RuleTable = {
  compName: required('请输入主体名称'),
  shortName: required('请输入简称'),
  socialCreditCode: required('请输入统一社会信用代码'),
  businessTermSt: required('请选择营业期限起始日'),
  businessTermEd: required('请输入营业期限到期日'),
  proCity: required('请选择所在城市'),
  detailAddress: required('请输入通讯详细地址'),
  compPhone: required('请输入企业电话'),
  legalBehalf: required('请输入法人姓名'),
  behalfPhone: required('请输入法人联系电话'),
  behalfCardType: required('请选择法人证件类型'),
  behalfCardNo: required('请输入法人身份证号'),
  ...accountRules(accountOfBody),
}

const scanned = { placeholder: '扫描证件一键识别' }
const marked = { required: true }
const phone = { inputType: 'phone' } as const

/** Documents, and what is read from them. A picture that is taken beside a name has its place among the photos too. */
const licence = readsLicence({
  unitName: 'compName',
  socialCreditCode: 'socialCreditCode',
  validityStartDate: 'businessTermSt',
  validity: 'businessTermEd',
})
const legalCard = readsIdCard('', { name: 'legalBehalf', idCardNo: 'behalfCardNo' })
const contactCard: Pick<PhotoSlot, 'ocrType' | 'ocrData' | 'orcMap' | 'mayRead'> = {
  ...readsIdCard('', { name: 'contactName', idCardNo: 'contactCardId' }),
  mayRead({ name: authName, idCardNo: authCardNo }, record) {
    if (isRepresented(record) && authName) Object.assign(record, { authName, authCardNo })
    return true
  },
}

/** Somebody else than the legal person acts for the body. His card has its place where that of the contact is. */
const isRepresented = (record: { authLegalFlg?: unknown }) => record.authLegalFlg === 'N'
const ofRepresentative = { ...marked, showWhen: isRepresented }

const cardType = (name: string, label: string) => select(name, label, { options: { 0: '居民身份证' } })

export const companyRows: FormTemplateField[] = [
  text('compName', '主体名称', { ...scanned, ...licence, keptAs: fileTypes.bodyBusinessLicence }),
  text('shortName', '简称'),
  text('socialCreditCode', '统一社会信用代码', scanned),
  date('businessTermSt', '营业期限起始日', scanned),
  date('businessTermEd', '营业期限到期日', { ...scanned, endless: true }),
  {
    type: 'select-region',
    name: 'proCity',
    label: '所在省市区',
    region: { province: 'compProvince', city: 'compCity', district: 'compDistrict' },
  },
  text('detailAddress', '通讯详细地址', { inputType: 'textarea' }),
  text('compPhone', '企业电话'),
  text('emailAddress', '电子邮箱'),
  text('compFax', '企业传真'),
  text('postcode', '邮政编码'),
]

export const photos: Record<string, PhotoSlot> = {
  licence: { fileType: fileTypes.bodyBusinessLicence, label: '营业执照', ...marked, ...licence },
  legalFace: { fileType: fileTypes.bodyLegalIdFront, label: '法人身份证人像面', ...marked, ...legalCard },
  legalEmblem: { fileType: fileTypes.bodyLegalIdBack, label: '法人身份证国徽面', ...marked },
  account: { fileType: fileTypes.bodyBankLicence, label: '开户许可证' },
}

const allPhotos: PhotoSlot[] = [
  ...Object.values(photos),
  { fileType: fileTypes.bodyContactIdFront, label: '联系人身份证人像面', ...marked, ...contactCard },
  { fileType: fileTypes.bodyContactIdBack, label: '联系人身份证国徽面', ...marked },
  { fileType: fileTypes.bodyContactIdFront, label: '被授权人身份证人像面', ...ofRepresentative, ...contactCard },
  { fileType: fileTypes.bodyContactIdBack, label: '被授权人身份证国徽面', ...ofRepresentative },
  { fileType: fileTypes.bodyOtherPhotos, label: '其他照片', type: 'list' },
]

const withAccount: FieldSettings = { showBy: 'isOpenElec', showAtValue: 'Y' }

export const bodyRows = ruledTemplate(
  [
    title('主体信息'),
    ...companyRows,
    title('法人信息'),
    text('legalBehalf', '法人姓名', { ...scanned, ...legalCard, keptAs: fileTypes.bodyLegalIdFront }),
    text('behalfPhone', '法人手机号', phone),
    cardType('behalfCardType', '法人证件类型'),
    text('behalfCardNo', '法人身份证号', scanned),
    title('主体结算信息'),
    select('isOpenElec', '是否开通电子账户', { options: yesNo, clear: false }),
    ...accountOfBody.map((row): FormTemplateField => ({ ...row, ...withAccount })),
    { ...title('联系人信息'), name: 'syncLegal', button: '同步法人信息' },
    text('contactName', '联系人姓名', { ...scanned, ...contactCard, keptAs: fileTypes.bodyContactIdFront }),
    cardType('contactCardType', '联系人证件类型'),
    text('contactCardId', '联系人身份证号', scanned),
    text('contactPhone', '联系人手机号', phone),
    text('contactEmail', '联系人邮箱'),
    title('影像件信息'),
    { type: 'tiles', tiles: allPhotos },
  ],
  rules,
)
