/*
 * Lists the rows on the seller of a car and on its former registered owner. The seller's type
 * chooses between the papers of a person and those of a company, and conditions may be nested, in
 * which case a row needs all of them to hold. The owner's details come out only where the seller
 * isn't the owner.
 */
import type { RecordedCar, RecordedPurchase } from '@/api/fullRecord'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeClass, personOrCompany, yesNo } from '@/dict/general'

/**
 * The owner's papers are among the files of the car, not of the purchase, so the record given to
 * these rows has to hold both.
 */
type Seller = RecordedPurchase & Pick<RecordedCar, 'ordCarFiles'>
type Row = RecordRow<Seller>

/**
 * Where the type is neither "P" nor "C", both groups and both number rows stay away, but name,
 * address and telephone are still told.
 */
const isPerson = ({ sellerTyp }: Seller) => sellerTyp === 'P'
const isCompany = ({ sellerTyp }: Seller) => sellerTyp === 'C'

/**
 * This and `ownerPaper` differ only in the field whose files they look through.
 */
const paper = (label: string, files: string): Row => ({ label, value: 'traderPersonFiles', files })
const ownerPaper = (label: string, files: string): Row => ({ label, value: 'ordCarFiles', files })

/**
 * A company that signs "OFFLINE" shows its licence alone; "ONLINE" adds both sides of the legal
 * person's card.
 */
const papers: Row[] = [
  ...rowsWhen(isPerson, [
    paper('售车人身份证正面', fileTypes.sellerIdFront),
    paper('售车人身份证反面', fileTypes.sellerIdBack),
    { ...paper('手持证件照', fileTypes.sellerInHand), shown: ({ sellerCerType }) => sellerCerType !== 'IDCARD' },
  ]),
  ...rowsWhen(isCompany, [
    paper('营业执照', fileTypes.sellerBusinessLicence),
    ...rowsWhen<Seller>(
      ({ purcSignMethod }) => purcSignMethod === 'ONLINE',
      [paper('法人身份证人像面', fileTypes.legalIdFront), paper('法人身份证国徽面', fileTypes.legalIdBack)],
    ),
  ]),
]

/**
 * Only an "N" hides the legal person. A company whose flag is missing shows his name, number and
 * telephone too, unlike the buyer's rows, which ask for a "Y".
 */
const legalPerson = rowsWhen(isCompany, [
  { label: '是否使用法人签约', value: 'legalSignFlg', codes: yesNo },
  ...rowsWhen<Seller>(
    ({ legalSignFlg }) => legalSignFlg !== 'N',
    [
      { label: '法人名称', value: 'legalNm' },
      { label: '法人证件号', value: 'legalIdCard' },
      { label: '法人联系电话', value: 'legalPhone' },
    ],
  ),
])

/**
 * Needs an explicit "N"; a missing flag shows no owner. The photo in hand is looked up in
 * `traderPersonFiles`, the three papers before it in `ordCarFiles`. It shows for whatever
 * `orginOwnerCerType` isn't "IDCARD", a missing one included.
 */
const owner = rowsWhen<Seller>(
  ({ orginOwnerFlg }) => orginOwnerFlg === 'N',
  [
    { label: '证件类型', value: 'orginOwnerCerType', codes: idTypeClass },
    ownerPaper('营业执照', fileTypes.ownerBusinessLicence),
    ownerPaper('车主身份证人像面', fileTypes.ownerIdFront),
    ownerPaper('车主身份证国徽面', fileTypes.ownerIdBack),
    { ...paper('手持证件照', fileTypes.ownerInHand), shown: ({ orginOwnerCerType }) => orginOwnerCerType !== 'IDCARD' },
    { label: '车主名称', value: 'orginOwnerNm' },
    { label: '车主证件号', value: 'orginOwnerIdCard', copy: true },
    { label: '车主住址', value: 'orginOwnerAddr', copy: true },
  ],
)

/** Who sold the car, and in whose name it was registered. */
export const sellerRows: Row[] = [
  { label: '售车人类型', value: 'sellerTyp', codes: personOrCompany },
  { label: '证件类型', value: 'sellerCerType', codes: idTypeClass },
  { label: '售车人姓名', value: 'sellerName' },
  { label: '售车人证件号', value: 'sellerIdCrad', copy: true, shown: isPerson },
  { label: '售车人证件号', value: 'sellerCompCode', copy: true, shown: isCompany },
  { label: '售车人住址', value: 'sellerAddr', copy: true },
  { label: '售车人联系电话', value: 'sellerTel', copy: true },
  ...papers,
  ...legalPerson,
  { label: '售车人是否为车主', value: 'orginOwnerFlg', codes: yesNo },
  ...owner,
  ownerPaper('车主意愿视频', fileTypes.ownerConsentVideo),
  paper('委托过户照片', fileTypes.transferMandate),
]
