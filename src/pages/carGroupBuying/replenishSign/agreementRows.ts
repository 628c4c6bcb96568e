/*
 * Describes the rows in which a stored supplementary agreement is shown. The way of signing comes
 * first; after it stands either the paper or the links to the electronic document and to the
 * fields of its template. The conditions exclude each other, so an agreement never shows its paper
 * beside the electronic rows.
 */
import type { GroupPurchaseAgreement } from '@/api/groupPurchase'
import { type RecordRow, rowsWhen } from '@/components/shapes/car-record-rows/recordRows'
import { fileTypes } from '@/dict/fileTypes'
import { purcSignMethodClass } from '@/dict/general'
import { navigateTo } from '@/platform/pages'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'

type Row = RecordRow<GroupPurchaseAgreement>

const paperType = fileTypes.groupPurchaseAgreement
const isOnPaper = ({ signMethod }: GroupPurchaseAgreement) => signMethod === 'OFFLINE'
/** One that was meant to be signed by link may have been signed on paper all the same. */
const hasPaper = ({ kvrsFileRespVos }: GroupPurchaseAgreement) => isFileTypeWithPath(kvrsFileRespVos, paperType)

const document: Row[] = [
  {
    label: '补充协议',
    link: true,
    // Without a contractPath the tap does nothing.
    tap: ({ contractPath: url }) => url && navigateTo('/pages/agreement/index', { url }),
  },
  {
    label: '补充协议补充字段',
    link: true,
    tap: ({ templateCode, contractFormParms: formData }) =>
      navigateTo('/pages/fromH5/index', { templateCode, dis: true }, { formData }),
  },
]

/** What was agreed, and how it is signed. */
export const agreementRows: Row[] = [
  { label: '签约方式', value: 'signMethod', codes: purcSignMethodClass },
  { label: '补充协议', value: 'kvrsFileRespVos', files: paperType, shown: isOnPaper },
  {
    label: '补充协议(线下签约)',
    value: 'kvrsFileRespVos',
    files: paperType,
    // An OFFLINE agreement already has the row above; without the first condition its paper would
    // be listed twice.
    shown: (agreement) => !isOnPaper(agreement) && hasPaper(agreement),
  },
  ...rowsWhen((agreement) => !isOnPaper(agreement) && !hasPaper(agreement), document),
]
