/*
 * Describes the rows of a signing's detail page as data: label, value, when a row is shown and
 * where a tap leads. Small predicates on typ, method and status are combined into the `shown`
 * conditions, so that rows which exclude each other, such as photos and electronic contracts, test
 * the same thing. The links pass on just the keys that their target page needs.
 */
import type { SigningRecord } from '@/api/signing'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { boughtAs } from '@/dict/purchaseType'
import { contractPhotos, signingMethods } from '@/dict/signing'
import { navigateTo } from '@/platform/pages'

type Row = RecordRow<SigningRecord>
type Shown = (signing: SigningRecord) => boolean

/**
 * Typ '06' counts here neither as purchase nor as sale, unlike in the signing form's own check.
 * Such a signing has no row for seller, payees or buyer, but still shows the amount to pay, which
 * excludes only sales.
 */
const isPurchase: Shown = ({ typ }) => typ === '03'
const isSale: Shown = ({ typ }) => typ === '04'
const isOnPaper: Shown = ({ modTyp }) => modTyp === 'C02'
const isSigned: Shown = ({ sts }) => sts === 'S'
const isCancelled: Shown = ({ sts }) => sts === 'C'

const photo = ([typ, files]: [string, string]): Row => ({
  label: '合同照片',
  value: 'kvrsFileRespVos',
  files,
  // There is one photo row for each typ in `contractPhotos`, all with the same label, and this
  // condition lets through only the one whose typ is the signing's own.
  shown: (signing) => isOnPaper(signing) && signing.typ === typ,
})

const contract = (label: string, shown: Shown): Row => ({
  label,
  value: 'contractName',
  link: true,
  // Signings on paper have no contract row at all. Of the two others the status picks one: 'S'
  // gives the contract, anything else, a cancelled signing included, gives the template.
  shown: (signing) => !isOnPaper(signing) && shown(signing),
  // Without a path the tap does nothing, though the row still looks like a link.
  tap: ({ contractPath: url }) => url && navigateTo('/pages/agreement/index', { url }),
})

/** How and when it was signed. */
export const signingRows: Row[] = [
  { label: '签约类型', value: ({ typ, modTyp }) => typ && signingMethods[modTyp] },
  ...Object.entries(contractPhotos).map(photo),
  contract('合同文件', isSigned),
  contract('电子合同模版', (signing) => !isSigned(signing)),
  { label: '创建时间', value: 'createTime' },
  { label: '完成时间', value: 'finTime', shown: isSigned },
  { label: '取消时间', value: 'finTime', shown: isCancelled },
  {
    label: '签约快照',
    link: true,
    // Query values are texts, hence 'true' and not a boolean.
    tap: ({ id, carOrderNo }) =>
      navigateTo('/pages/pagesStandard/signMent/signAdd/signSnapshoot', { id, carOrderNo, disabled: 'true' }),
  },
]

/** A party who has been entered can only be looked at. */
export const partyOf = ({
  carOrderNo,
  traderPersonId,
  modTyp,
  id,
}: Pick<SigningRecord, 'carOrderNo' | 'traderPersonId' | 'modTyp' | 'id'>) => ({
  carOrderNo,
  modTyp,
  id,
  ...(traderPersonId && { traderPersonId, disable: 'true' as const }),
})

/** Who is paid for the car can only be looked at. */
export const openPayeesOf = ({ carOrderNo: uuid, bizNo }: { carOrderNo: string; bizNo?: string }) =>
  navigateTo('/pages/pagesStandard/payMent/payee/payeeList', {
    uuid,
    bizNo,
    purcTyp: boughtAs.own,
    purcEdit: 'purcEdit',
  })

/** What was agreed, and with whom. */
export const tradeRows: Row[] = [
  { label: '签约发起方', value: 'signInitiatorName' },
  { label: '关联车辆', value: 'carBrand' },
  { label: '合同类型', value: 'typ', codes: { '03': '采购合同', '04': '销售合同' } },
  { label: '本次签约付款金额', value: 'contractAmt', money: true, shown: (signing) => !isSale(signing) },
  { label: '本次签约收款金额', value: 'contractAmt', money: true, shown: isSale },
  {
    label: '售车人',
    value: 'name',
    placeholder: '可补录',
    shown: isPurchase,
    // The seller's page gets `bizNo` in addition, which the buyer's page below does without.
    tap: (signing) =>
      navigateTo('/pages/pagesStandard/signMent/sellPerson/index', { ...partyOf(signing), bizNo: signing.bizNo }),
  },
  {
    label: '收款人',
    link: true,
    // Payees are named only in the electronic purchase with all data, so other methods have
    // nothing to open.
    shown: (signing) => isPurchase(signing) && signing.modTyp === 'C01',
    tap: openPayeesOf,
  },
  {
    label: '购车人',
    value: 'name',
    placeholder: '可补录',
    shown: isSale,
    tap: (signing) => navigateTo('/pages/pagesStandard/signMent/collPerson/index', partyOf(signing)),
  },
  { label: '签约备注', value: 'remarks' },
]
