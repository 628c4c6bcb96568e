import type { FormerPhotoSlot as PhotoSlot } from '@/components/forms/template/formTemplate'
import type { FieldSettings, FormTemplateField } from '@/components/forms/template/formTemplate'
import {
  fills,
  readsIdCard,
  readsLicence,
  select,
  text,
  title,
  yesOrNo,
} from '@/components/forms/template/templateFields'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions, idTypesOptions } from '@/dict/general'

type Values = Record<string, unknown>

const isNotOwner = ({ ownerFlg }: Values) => ownerFlg === 'N'
const whenNotOwner = { showWhen: isNotOwner }
const isSpecial = (field: string) => (values: Values) => values[field] !== 'IDCARD'

/** Only what is still empty is taken from the picture. */
const ifEmpty = (keys: Record<string, string>) => fills(keys).map((entry) => ({ ...entry, ifEmpty: true }))

const type = select('sellerTyp', '类型', { options: { '01': '个人', '02': '公司' }, clear: false })
const name = text('sellerName', '售车人名称')
const isOwner = select('ownerFlg', '售车人是否为车主', yesOrNo)

const tile = (fileType: string, label: string, more?: Partial<PhotoSlot>): PhotoSlot => ({ fileType, label, ...more })
const tiles = (...slots: PhotoSlot[]): FormTemplateField => ({ type: 'tiles', tiles: slots })

const ownersLicence = tile(fileTypes.ownerBusinessLicence, '营业执照', {
  ...whenNotOwner,
  ...readsLicence({ unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' }),
})

/** Who owns the car if that isn't the seller. */
const ownerFields = (marked: boolean): FormTemplateField[] =>
  [
    ['ownerNm', '车主名称'],
    ['ownerIdCard', '车主证件号'],
    ['ownerAddr', '车主住址'],
  ].map(([field, label]) => text(field!, label!, { required: marked, ...whenNotOwner }))

const proofs = (isUsed: boolean): FormTemplateField =>
  tiles(
    tile(fileTypes.ownerConsentVideo, '车主意愿视频', {
      type: 'video',
      name: 'inspection_report_pic',
      defaultShow: true,
    }),
    ...(isUsed
      ? [tile(fileTypes.transferMandate, '委托过户照片', { name: 'trans_entrust_pic', defaultShow: false })]
      : []),
  )

interface Purchase {
  /** the contract is signed electronically */
  isOnline: boolean
  /** a new car needs no word about who owns it, nor a mandate to transfer it */
  isUsed: boolean
}

const personRows = ({ isOnline, isUsed }: Purchase): FormTemplateField[] => [
  type,
  select('sellerCerType', '证件类型', { options: idTypeOptions, clear: false }),
  tiles(
    tile(fileTypes.sellerIdFront, '售车人身份证正面', {
      name: 'sellerIdCradFront',
      ...readsIdCard('sellerCerType', { name: 'sellerName', idCardNo: 'sellerIdCrad', address: 'sellerAddress' }),
    }),
    tile(fileTypes.sellerIdBack, '售车人身份证反面', { name: 'sellerIdCradTail' }),
    tile(fileTypes.sellerInHand, '手持证件照', { showWhen: isSpecial('sellerCerType') }),
  ),
  name,
  text('sellerTel', '售车人联系电话', { inputType: 'phone', placeholder: '请输入手机号，用于电子签约等' }),
  text('sellerIdCrad', '售车人证件号码', { inputType: 'idCardNo' }),
  text('sellerAddress', '售车人住址'),
  ...(isUsed ? [isOwner] : []),
  select('ownerCerType', '证件类型', { options: idTypesOptions, clear: false, ...whenNotOwner }),
  tiles(
    ownersLicence,
    tile(fileTypes.ownerIdFront, '车主身份证正面', {
      name: 'ownerIdCradFront',
      ...whenNotOwner,
      ocrType: 'idCardFace',
      ocrData: 'ownerCerType',
      orcMap: [...ifEmpty({ name: 'ownerNm', idCardNo: 'ownerIdCard' }), ...fills({ address: 'ownerAddr' })],
    }),
    tile(fileTypes.ownerIdBack, '车主身份证反面', { name: 'ownerIdCradTail', ...whenNotOwner }),
    tile(fileTypes.ownerInHand, '手持证件照', {
      showWhen: (values) => isNotOwner(values) && isSpecial('ownerCerType')(values),
    }),
  ),
  ...ownerFields(isOnline),
  proofs(isUsed),
]

const legal = (field: string, label: string, more?: FieldSettings) =>
  text(field, label, { required: true, showWhen: ({ legalSignFlg }) => legalSignFlg !== 'N', ...more })

const companyRows = ({ isOnline, isUsed }: Purchase): FormTemplateField[] => [
  type,
  tiles(
    tile(
      fileTypes.sellerBusinessLicence,
      '营业执照',
      readsLicence({ unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' }),
    ),
    ...(isOnline
      ? [
          tile(
            fileTypes.legalIdFront,
            '法人身份证人像面',
            readsIdCard('', { name: 'legalNm', idCardNo: 'legalIdCard' }),
          ),
          tile(fileTypes.legalIdBack, '法人身份证国徽面'),
        ]
      : []),
  ),
  name,
  text('sellerTel', '售车人联系电话', { inputType: 'phone' }),
  text('sellerCompCode', '售车人证件号码', { placeholder: '请输入公司统一社会信用代码' }),
  text('sellerAddress', '联系地址'),
  { type: 'own', name: 'legalSignFlg' },
  legal('legalNm', '法人名称'),
  legal('legalIdCard', '法人证件号', { inputType: 'idCardNo' }),
  legal('legalPhone', '法人联系电话', {
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入手机号用于电子签约',
  }),
  ...(isUsed ? [isOwner] : []),
  tiles(
    ownersLicence,
    tile(fileTypes.ownerIdFront, '车主身份证人像面', {
      ...whenNotOwner,
      ocrType: 'idCardFace',
      orcMap: ifEmpty({ name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'ownerAddr' }),
    }),
    tile(fileTypes.ownerIdBack, '车主身份证国徽面', whenNotOwner),
  ),
  ...ownerFields(isOnline),
  proofs(isUsed),
]

/** Who sells the car: a person or a company. */
export const sellerRows = (sellerTyp: string, purchase: Purchase) => [
  title('卖方信息'),
  ...(sellerTyp === '02' ? companyRows(purchase) : personRows(purchase)),
]
