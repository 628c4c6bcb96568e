/*
 * Builds the rows of a form that describe who sells a car in a purchase, one list for a person and
 * one for a company. The entry point takes '02' as a company and anything else as a person, puts a
 * title in front and passes the whole list through ruledByLabel. The flags of the purchase settle
 * which rows are in the list, while conditions on single rows and tiles look at the seller's
 * current values. Photo tiles name the keys that a recognised document fills, and the text rows
 * edit those same keys.
 */
import type { Seller } from '@/api/purchase'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { ruledByLabel } from '@/components/forms/rules/byLabel'
import { length, optional, pattern, required, unchecked } from '@/components/forms/rules/rules'
import type { Field, TextField, TilesField } from '@/components/forms/template/fieldTypes'
import { type More, select, text, title, yesOrNo } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeOptions, idTypesOptions } from '@/dict/general'
import { isNotOwner, tiles, whenNotOwner } from './partyFields'

/** A seller of whom more or less is known. */
type Party = Partial<Seller>

/**
 * Takes the key first and the seller later, so one test serves both seller and owner. A type that
 * isn't set yet counts as special too: undefined differs from 'IDCARD'.
 */
const isSpecial = (cerType: 'sellerCerType' | 'ownerCerType') => (seller: Party) => seller[cerType] !== 'IDCARD'

/**
 * Both lists begin with this row. Its option keys are the codes that sellerRows compares, so a new
 * type needs a branch there as well; without one it would get the rows of a person.
 */
const type: Field<Party> = select('sellerTyp', '类型', {
  options: { '01': '个人', '02': '公司' },
  clear: false,
  required: true,
})
const name: Field<Party> = text('sellerName', '售车人名称', { required: true })
/**
 * Both lists take this row only for a used car. The owner's name, number and address rows are
 * listed either way and depend on whenNotOwner alone.
 */
const isOwner: Field<Party> = select('ownerFlg', '售车人是否为车主', {
  ...yesOrNo,
  rule: required('请选择是否为车主'),
})
/**
 * The pattern wants 10 to 12 digits and nothing else: 11 digits pass, while 9 digits or an area
 * code set off by a dash fail. What the caller gives is spread last and may replace any setting,
 * the rule included.
 */
const phone = (more?: More<TextField<Party>>): Field<Party> =>
  text('sellerTel', '售车人联系电话', {
    inputType: 'phone',
    rule: required('请输入售车人联系电话', pattern(/^\d{10,12}$/, '请输入正确的手机号或区号+座机号')),
    ...more,
  })

/**
 * The extra settings are spread last, so whenNotOwner can be handed over as it is, or mixed with
 * others.
 */
const tile = (fileType: string, label: string, more?: Partial<PhotoSlot<Party>>): PhotoSlot<Party> => ({
  fileType,
  label,
  ...more,
})

/**
 * Reading this licence writes to the owner's keys and leaves the seller's alone. The credit code
 * lands in ownerIdCard, the same key that holds the card number of an owner who is a person.
 */
const ownersLicence = tile(fileTypes.ownerBusinessLicence, '营业执照', {
  ...whenNotOwner,
  reads: {
    document: 'businessLicense',
    fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' },
  },
})

/** Who owns the car if that isn't the seller. */
const ownerFields = (marked: boolean): Field<Party>[] => [
  text<Party>('ownerNm', '车主名称', { required: marked, rule: optional('请输入原车主姓名'), ...whenNotOwner }),
  text<Party>('ownerIdCard', '车主证件号', { required: marked, rule: optional('请输入原车主证件号'), ...whenNotOwner }),
  text<Party>('ownerAddr', '车主住址', { required: marked, rule: optional('请输入原车主住址'), ...whenNotOwner }),
]

/**
 * The video is in each list, the mandate only for a used car. Spreading an empty array adds
 * nothing, so a new car gives one tile and no undefined slot. Neither tile carries a condition on
 * who owns the car.
 */
const proofs = (isUsed: boolean): TilesField<Party> =>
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

/**
 * Both flags are read while the rows are built, not when they are shown, so a change of either
 * takes effect only when sellerRows is called again.
 */
interface Purchase {
  /** the contract is signed electronically */
  isOnline: boolean
  /** a new car needs no word about who owns it, nor a mandate to transfer it */
  isUsed: boolean
}

/**
 * Whether the contract is signed online matters here only for the `required` mark on the owner's
 * three text rows. The seller's card fills name, number and address alike, but the owner's card
 * has just the address under `fills` and keeps name and number under `fillsEmpty`. For a company
 * all three are under `fillsEmpty`, so the owner's tiles of the two lists aren't interchangeable.
 */
const personRows = ({ isOnline, isUsed }: Purchase): Field<Party>[] => [
  type,
  select('sellerCerType', '证件类型', { options: idTypeOptions, clear: false, required: true }),
  tiles(
    tile(fileTypes.sellerIdFront, '售车人身份证正面', {
      name: 'sellerIdCradFront',
      reads: {
        document: 'idCardFace',
        kindKey: 'sellerCerType',
        fills: { name: 'sellerName', idCardNo: 'sellerIdCrad', address: 'sellerAddress' },
      },
    }),
    tile(fileTypes.sellerIdBack, '售车人身份证反面', { name: 'sellerIdCradTail' }),
    tile(fileTypes.sellerInHand, '手持证件照', { showWhen: isSpecial('sellerCerType') }),
  ),
  name,
  phone({ placeholder: '请输入手机号，用于电子签约等' }),
  text('sellerIdCrad', '售车人证件号码', { inputType: 'idCardNo', rule: required('请输入售车人证件号') }),
  text('sellerAddress', '售车人住址', { inputType: 'textarea', rule: required('请输入联系地址') }),
  ...(isUsed ? [isOwner] : []),
  select<Party>('ownerCerType', '证件类型', {
    options: idTypesOptions,
    clear: false,
    rule: unchecked,
    ...whenNotOwner,
  }),
  tiles(
    ownersLicence,
    tile(fileTypes.ownerIdFront, '车主身份证正面', {
      name: 'ownerIdCradFront',
      ...whenNotOwner,
      reads: {
        document: 'idCardFace',
        kindKey: 'ownerCerType',
        fills: { address: 'ownerAddr' },
        fillsEmpty: { name: 'ownerNm', idCardNo: 'ownerIdCard' },
      },
    }),
    tile(fileTypes.ownerIdBack, '车主身份证反面', { name: 'ownerIdCradTail', ...whenNotOwner }),
    tile(fileTypes.ownerInHand, '手持证件照', {
      // A slot has a single showWhen, so the two conditions are joined by hand. isSpecial gives
      // back a function, hence the second call. The tile shows for an owner other than the seller
      // whose type is anything but 'IDCARD', unset included.
      showWhen: (seller) => isNotOwner(seller) && isSpecial('ownerCerType')(seller),
    }),
  ),
  ...ownerFields(isOnline),
  proofs(isUsed),
]

/**
 * Gives the three rows about the legal representative the same mark, rule and condition, so that
 * they appear and vanish together. A caller that passes its own showWhen or rule would replace the
 * shared one.
 */
const legal = (
  field: 'legalNm' | 'legalIdCard' | 'legalPhone',
  label: string,
  message: string,
  more?: More<TextField<Party>>,
): Field<Party> =>
  text(field, label, {
    required: true,
    rule: required(message),
    // Compared with 'N' and not with 'Y', so the rows also show while no choice has been made;
    // only an explicit 'N' hides them.
    showWhen: ({ legalSignFlg }) => legalSignFlg !== 'N',
    ...more,
  })

/**
 * Signing online adds both sides of the legal representative's identity card and marks the owner's
 * text rows. Without it the rows for his name and number remain, but no tile fills them. The
 * company's number goes to sellerCompCode, although its label is the one a person has for
 * sellerIdCrad; an 18-character credit code is well within the limit of 32.
 */
const companyRows = ({ isOnline, isUsed }: Purchase): Field<Party>[] => [
  type,
  tiles(
    tile(fileTypes.sellerBusinessLicence, '营业执照', {
      reads: {
        document: 'businessLicense',
        fills: { unitName: 'sellerName', socialCreditCode: 'sellerCompCode', address: 'sellerAddress' },
      },
    }),
    ...(isOnline
      ? [
          tile(fileTypes.legalIdFront, '法人身份证人像面', {
            reads: { document: 'idCardFace', fills: { name: 'legalNm', idCardNo: 'legalIdCard' } },
          }),
          tile(fileTypes.legalIdBack, '法人身份证国徽面'),
        ]
      : []),
  ),
  name,
  phone(),
  text('sellerCompCode', '售车人证件号码', {
    placeholder: '请输入公司统一社会信用代码',
    rule: required('请输入售车人证件号', length(0, 32, '统一社会信用代码长度在 {minLength} 到 {maxLength} ')),
  }),
  text('sellerAddress', '联系地址', { inputType: 'textarea', required: true }),
  { type: 'own', name: 'legalSignFlg', rule: required('请选择是否使用法人签约') },
  legal('legalNm', '法人名称', '请输入法人姓名'),
  legal('legalIdCard', '法人证件号', '请输入法人证件号', { inputType: 'idCardNo' }),
  legal('legalPhone', '法人联系电话', '请输入法人联系电话', {
    inputType: 'phone',
    maxLength: 11,
    placeholder: '请输入手机号用于电子签约',
  }),
  ...(isUsed ? [isOwner] : []),
  tiles(
    ownersLicence,
    tile(fileTypes.ownerIdFront, '车主身份证人像面', {
      ...whenNotOwner,
      reads: {
        document: 'idCardFace',
        fillsEmpty: { name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'ownerAddr' },
      },
    }),
    tile(fileTypes.ownerIdBack, '车主身份证国徽面', whenNotOwner),
  ),
  ...ownerFields(isOnline),
  proofs(isUsed),
]

/** Who sells the car: a person or a company. */
export const sellerRows = (sellerTyp: string, purchase: Purchase): Field<Party>[] =>
  ruledByLabel([title('卖方信息'), ...(sellerTyp === '02' ? companyRows(purchase) : personRows(purchase))])
