import {
  carCtrlPurc,
  carCtrlPurcEdit,
  editCarCtrl,
  type GroupPurchaseForm,
  type GroupPurchaseOrder,
} from '@/api/groupPurchase'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { fileTypes } from '@/dict/fileTypes'
import { brokerOf } from '@/dict/general'
import { isSame } from '@/utils/changes'
import { carsForPurchase, summaryOf } from '../carInfo/totals'
import { sellerFields } from '../sellPerson/sellerFields'
import { signingBy } from '../sellPerson/signing'
import { withOwnFiles } from './nestedFiles'
import type { ShownPurchase } from './purchaseFields'

/**
 * What becomes of the form: a purchase of its own, a returned one, one that is being signed, or a cancelled one that is
 * submitted once more.
 */
export type Task = 'new' | 'updateSub' | 'purcEdit' | 'again'

/** The purchase while it is entered or changed. */
export interface EditedPurchase extends ShownPurchase {
  /** a draft goes on as what it was */
  task: Task
  /** state of a stored purchase before the change, and the approval that it had then */
  carCtrlSts?: string
  ctrlPurcProcessInsId?: string
}

/** What can be changed of a stored purchase, by its state. */
const tasks: Record<string, Task> = { PURC_BACK: 'updateSub', PURC_SIGN: 'purcEdit', PURC_CANCEL: 'again' }

/** Whether a draft still changes what is stored: others may have gone on with the purchase since. */
export const isCurrent = (draft: Partial<EditedPurchase>, stored: EditedPurchase) =>
  Boolean(stored.task) &&
  isSame(draft.carCtrlSts, stored.carCtrlSts) &&
  isSame(draft.ctrlPurcProcessInsId, stored.ctrlPurcProcessInsId)

const sending = {
  new: { send: carCtrlPurc, done: '提交成功' },
  again: { send: carCtrlPurc, done: '提交成功' },
  updateSub: { send: carCtrlPurcEdit, done: '修改成功' },
  purcEdit: { send: editCarCtrl, done: '修改成功' },
}
export const sendingOf = (task: Task) => sending[task]

/** A cancelled purchase goes on under its number, with payees and payments, but is signed anew. */
const withoutContract = <P extends Partial<GroupPurchaseOrder>>({ kvrsFileDtoList, ...stored }: P) => ({
  ...stored,
  kvrsFileDtoList: kvrsFileDtoList?.filter(({ fileType }) => fileType !== fileTypes.groupPurchaseContract),
  ctrlPurcContractSuccSignFlg: undefined,
  contractInfo: undefined,
  contractPath: undefined,
  previewContractOssUrlMap: undefined,
})

/** What a stored purchase begins with when it is changed. */
export const editedPurchase = (stored: GroupPurchaseOrder, task = tasks[stored.carCtrlSts]!): EditedPurchase => ({
  ...(task === 'again' ? withoutContract(stored) : stored),
  draftId: undefined,
  task,
  pageType: task === 'purcEdit' ? task : '',
  reSignContractFlg: undefined,
  // Back ends may send a sum as the number 0, which a form takes for none.
  ...carsForPurchase(stored.carInfoList ?? []),
  disabled: false,
})

/** A draft of that change. An older one doesn't tell what it is, and still has the contract of a cancelled purchase. */
export function reopenedDraft({ task, pageType }: EditedPurchase, draft: EditedPurchase): EditedPurchase {
  if (draft.task) return draft
  const own = withOwnFiles(draft)
  return { ...(task === 'again' ? withoutContract(own) : own), task, pageType, disabled: false }
}

/** The same to be read. */
export const shownPurchase = (stored: GroupPurchaseOrder): ShownPurchase => ({
  ...stored,
  carInfoMoney: summaryOf(stored.carInfoList ?? []),
  carOrderList: stored.ctrlCarInputFlg ? '点击查看' : stored.taskDoneFlag ? '未生成' : '',
  disabled: true,
})

/** A draft as the form goes on with it. */
export function reopenedPurchase(draft: EditedPurchase): EditedPurchase {
  const own = withOwnFiles(draft)
  return { ...own, ...carsForPurchase(own.carInfoList ?? []) }
}

/** What the seller lacks, if the contract is to be signed in another way than when he was entered. */
export function sellerMistake({ sellerInfo, signMod }: EditedPurchase) {
  if (!sellerInfo?.signMod || sellerInfo.signMod === signMod) return undefined
  return firstMistake(sellerFields, { ...sellerInfo, ...signingBy(signMod) })?.message
}

/** The purchase as it is sent. How it is signed may have changed after its seller was entered. */
export function applicationOf(edited: EditedPurchase): GroupPurchaseForm {
  const { task: _, payeeNames: _names, ...purchase } = edited
  const { signMod, sellerInfo } = purchase
  return {
    ...purchase,
    brokerId: brokerOf(purchase),
    sellerInfo: sellerInfo && { ...sellerInfo, ...signingBy(signMod) },
  }
}
