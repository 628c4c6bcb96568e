/*
 * Builds the rows of the form section about the seller, for a person or for a company. Shared
 * fields and papers are copied with changes for this form, so the shared definitions stay as they
 * are. Whether the contract is signed online and whether the car is used decide which rows exist
 * at all, while conditions on the record decide later which of them show. The rows therefore have
 * to be built again when the type of seller or one of those two facts changes.
 */
import type { Seller } from '@/api/purchase'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { legalPapers, ofOwner, tiles } from '@/components/forms/parties/partyFields'
import { papers, seller } from '@/components/forms/parties/sellerFields'
import { optional, required } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { title } from '@/components/forms/template/fields'
import { fileTypes } from '@/dict/fileTypes'

/** A seller of whom more or less is known. */
type Party = Partial<Seller>

interface Purchase {
  /** the contract is signed electronically */
  isOnline: boolean
  /** a new car needs no word about who owns it, nor a mandate to transfer it */
  isUsed: boolean
}

/**
 * Both kinds of seller use this rule; for a person only the label is replaced.
 */
const address = { ...seller.sellerAddress, rule: required('请输入联系地址') }

/**
 * What is read from the licence goes to the same three owner fields that an identity card fills,
 * so the rows below serve either kind of owner.
 */
const ownerLicence: PhotoSlot<Party> = {
  ...papers.ownerLicence,
  label: '营业执照',
  reads: {
    document: 'businessLicense',
    fills: { unitName: 'ownerNm', socialCreditCode: 'ownerIdCard', address: 'ownerAddr' },
  },
}

/** They are asked for, but only the company can insist on them. */
const ownerRows = ({ isOnline }: Purchase): Field<Party>[] => [
  { ...seller.ownerNm, required: isOnline, rule: optional('请输入原车主姓名') },
  { ...seller.ownerIdCard, required: isOnline, rule: optional('请输入原车主证件号') },
  { ...seller.ownerAddr, required: isOnline },
]

/**
 * The owner's consent shows unless the company hides it. The mandate is the reverse: it stays
 * hidden until the company asks for it, and a new car has no such tile even then.
 */
const proofs = ({ isUsed }: Purchase) =>
  tiles<Party>(
    { ...papers.consent, name: 'inspection_report_pic', defaultShow: true },
    ...(isUsed
      ? [{ fileType: fileTypes.transferMandate, label: '委托过户照片', name: 'trans_entrust_pic', defaultShow: false }]
      : []),
  )

/**
 * For a new car only the question about ownership is left out. The owner's rows remain in the
 * template, so a record whose ownerFlg is already 'N' still shows them.
 */
const personRows = (purchase: Purchase): Field<Party>[] => [
  seller.sellerTyp,
  seller.sellerCerType,
  tiles<Party>(
    {
      fileType: fileTypes.sellerIdFront,
      label: '售车人身份证正面',
      name: 'sellerIdCradFront',
      reads: {
        document: 'idCardFace',
        kindKey: 'sellerCerType',
        fills: { name: 'sellerName', idCardNo: 'sellerIdCrad', address: 'sellerAddress' },
      },
    },
    { fileType: fileTypes.sellerIdBack, label: '售车人身份证反面', name: 'sellerIdCradTail' },
    {
      fileType: fileTypes.sellerInHand,
      label: '手持证件照',
      // The photo in hand is wanted for papers other than an identity card, for example a
      // passport.
      showWhen: ({ sellerCerType }) => sellerCerType !== 'IDCARD',
    },
  ),
  seller.sellerName,
  seller.sellerTel,
  // It may be the number of a passport.
  { ...seller.sellerIdCrad, rule: required('请输入售车人证件号') },
  { ...address, label: '售车人住址' },
  ...(purchase.isUsed ? [seller.ownerFlg] : []),
  ...ofOwner<Party>(
    seller.ownerCerType,
    tiles<Party>(
      ownerLicence,
      {
        fileType: fileTypes.ownerIdFront,
        label: '车主身份证正面',
        name: 'ownerIdCradFront',
        reads: {
          document: 'idCardFace',
          kindKey: 'ownerCerType',
          fills: { address: 'ownerAddr' },
          fillsEmpty: { name: 'ownerNm', idCardNo: 'ownerIdCard' },
        },
      },
      { fileType: fileTypes.ownerIdBack, label: '车主身份证反面', name: 'ownerIdCradTail' },
      {
        fileType: fileTypes.ownerInHand,
        label: '手持证件照',
        // This follows the owner's paper and not the seller's, so the two photos in hand appear
        // independently of each other.
        showWhen: ({ ownerCerType }) => ownerCerType !== 'IDCARD',
      },
    ),
    ...ownerRows(purchase),
  ),
  proofs(purchase),
]

/**
 * Only 'N' hides these rows; a flag that is empty or not set counts as signing. It is spread last
 * so that it wins over what the shared fields say.
 */
const ifLegalSigns = { required: true, showWhen: ({ legalSignFlg }: Party) => legalSignFlg !== 'N' }

/**
 * The photos of the legal representative depend on online signing, but the text rows depend on
 * legalSignFlg. An owner's identity card fills only empty fields here, the address included,
 * whereas in a person's rows a read address replaces the one that was there.
 */
const companyRows = (purchase: Purchase): Field<Party>[] => [
  seller.sellerTyp,
  tiles<Party>(papers.sellerLicence, ...(purchase.isOnline ? legalPapers.tiles : [])),
  seller.sellerName,
  { ...seller.sellerTel, placeholder: undefined },
  seller.sellerCompCode,
  address,
  seller.legalSignFlg,
  { ...seller.legalNm, ...ifLegalSigns },
  { ...seller.legalIdCard, ...ifLegalSigns },
  { ...seller.legalPhone, ...ifLegalSigns },
  ...(purchase.isUsed ? [seller.ownerFlg] : []),
  ...ofOwner<Party>(
    tiles<Party>(
      ownerLicence,
      {
        ...papers.ownerIdFront,
        reads: {
          document: 'idCardFace',
          fillsEmpty: { name: 'ownerNm', idCardNo: 'ownerIdCard', address: 'ownerAddr' },
        },
      },
      papers.ownerIdBack,
    ),
    ...ownerRows(purchase),
  ),
  proofs(purchase),
]

/** Who sells the car: a person or a company. */
export const sellerRows = (sellerTyp: string, purchase: Purchase): Field<Party>[] => [
  title('卖方信息'),
  ...(sellerTyp === '02' ? companyRows(purchase) : personRows(purchase)),
]
