/*
 * Lists the rows on the buyer of a car, as one list for a person and another for a company. The
 * buyer's type picks the list, and without a known type nothing is shown, not even the type
 * itself. Both lists end with whether the buyer takes the title and, if not, who does.
 */
import type { RecordedSale } from '@/api/fullRecord'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { idTypeClass, personOrCompany, yesNo } from '@/dict/general'

type Row = RecordRow<RecordedSale>

const paper = (label: string, files: string): Row => ({ label, value: 'traderPersonFiles', files })
/**
 * The value may be a field's name or a function, as for the bank's city, which is put together
 * from two fields.
 */
const copied = (label: string, value: Row['value']): Row => ({ label, value, copy: true })

/**
 * This and `isOwner` stand in both lists rather than outside them, so they too depend on the
 * buyer's type.
 */
const type: Row = { label: '购车人类型', value: 'buyerTyp', codes: personOrCompany }
const isOwner: Row = { label: '购车人是否为过户人', value: 'transOwnerFlg', codes: yesNo }

/** To whom the title goes where that isn't the buyer. */
const owner = (front: string, back: string): Row[] => [
  { label: '过户人名称', value: 'transOwnerNm' },
  copied('过户人证件号', 'transOwnerIdCard'),
  copied('过户人住址', 'transOwnerAddress'),
  paper(front, fileTypes.newOwnerIdFront),
  paper(back, fileTypes.newOwnerIdBack),
]
/**
 * Only an explicit "N" brings out the new owner; a missing flag shows none.
 */
const whenOther = (rows: Row[]) => rowsWhen(({ transOwnerFlg }) => transOwnerFlg === 'N', rows)

/**
 * Within this list the photo in hand has its own condition: it appears for papers other than an
 * "IDCARD", also where the kind of paper is missing.
 */
const person: Row[] = [
  type,
  { label: '证件类型', value: 'buyerCerType', codes: idTypeClass },
  paper('购车人身份证正面', fileTypes.buyerIdFront),
  paper('购车人身份证反面', fileTypes.buyerIdBack),
  { ...paper('手持证件照', fileTypes.buyerInHand), shown: ({ buyerCerType }) => buyerCerType !== 'IDCARD' },
  paper('自愿购买车辆视频', fileTypes.buyerConsentVideo),
  { label: '购车人姓名', value: 'buyerNm' },
  copied('购车人证件号', 'buyerIdCard'),
  copied('购车人联系电话', 'buyerTel'),
  copied('购车人住址', 'buyerAddr'),
  isOwner,
  ...whenOther([
    { label: '证件类型', value: 'transOwnerCerType', codes: idTypeClass },
    ...owner('过户人身份证正面', '过户人身份证反面'),
    {
      ...paper('手持证件照', fileTypes.newOwnerInHand),
      // Comes on top of `whenOther`: the title must go to somebody else and his paper must not be
      // an "IDCARD".
      shown: ({ transOwnerCerType }) => transOwnerCerType !== 'IDCARD',
    },
  ]),
]

/**
 * The legal person's card needs signing "ONLINE", his name and number a `legalSignFlg` of "Y"; the
 * two don't depend on each other. So a company without the flag shows 是否使用法人签约 but no legal
 * person. The bank's city joins province and city with a dash, and reads "-" where both are
 * missing.
 */
const company: Row[] = [
  type,
  paper('营业执照', fileTypes.buyerBusinessLicence),
  ...rowsWhen<RecordedSale>(
    ({ sellSignMethod }) => sellSignMethod === 'ONLINE',
    [paper('法人身份证人像面', fileTypes.buyerLegalIdFront), paper('法人身份证国徽面', fileTypes.buyerLegalIdBack)],
  ),
  { label: '公司名称', value: 'buyerNm' },
  copied('统一社会信用代码', 'buyerCompCode'),
  copied('联系住址', 'buyerAddr'),
  copied('银行账号', 'buyerAcctNo'),
  copied('开户银行', 'buyerAcctBnk'),
  copied('开户行城市', (sale) => `${sale.buyerAccountProvince ?? ''}-${sale.buyerAccountCity ?? ''}`),
  copied('开户行支行', 'buyerRecBrBank'),
  { label: '是否使用法人签约', value: 'legalSignFlg', codes: yesNo },
  ...rowsWhen<RecordedSale>(
    ({ legalSignFlg }) => legalSignFlg === 'Y',
    [
      { label: '法人名称', value: 'legalNm' },
      copied('法人证件号', 'legalIdCard'),
      copied('法人联系电话', 'legalPhone'),
    ],
  ),
  isOwner,
  ...whenOther(owner('过户人身份证人像面', '过户人身份证国徽面')),
  copied('公司电话', 'buyerTel'),
]

/** Who bought the car. */
export const buyerRows: Row[] = [
  ...rowsWhen<RecordedSale>(({ buyerTyp }) => buyerTyp === 'P', person),
  ...rowsWhen<RecordedSale>(({ buyerTyp }) => buyerTyp === 'C', company),
]
