import { ref } from 'vue'
import type { EnteredFee, EnteredFees, FeeItem } from '@/api/feeApplication'
import { kindOf } from '@/dict/feeKinds'
import { showModal } from '@/platform/dialog'
import { fileForCars, fileItem } from './filing'

/** Whether the user must hear that the car of a fee belongs to a company which may not be the one that bears the fees. */
const hasOwnerToCheck = (application: EnteredFees, item: FeeItem) =>
  application.feeTyp !== 'DAILY_EXPENSES' &&
  kindOf(application).cars !== 'fixed' &&
  item.traderTyp === 'C' &&
  Boolean(item.traderName) &&
  item.traderName !== application.traderName

/** Takes fees that were entered on a page of their own into the application. */
export function useEnteredFees(application: EnteredFees) {
  /** the user doesn't want to be asked about owners any more */
  const isSilent = ref(false)

  async function askForOwner({ traderName }: FeeItem) {
    const owners = `所选车辆的交易方【${traderName}】与费用归属方【${application.traderName}】不一致， 请谨慎选择`
    const { confirm, leave } = await showModal({
      title: '离开费用申请',
      content: owners,
      cancelText: '取消选择',
      confirmText: '修改归属方',
      leaveText: '继续提交',
      leaveColor: '#e74c3c',
      read: isSilent,
    })
    if (confirm) return 'change'
    return leave ? 'keep' : 'drop'
  }

  async function take(item: FeeItem) {
    if (hasOwnerToCheck(application, item) && !isSilent.value) {
      const answer = application.traderName ? await askForOwner(item) : 'change'
      if (answer === 'drop') return
      const { payeeId: traderId, traderName, traderTyp } = item
      if (answer === 'change') Object.assign(application, { traderId, traderName, traderTyp })
    }
    fileItem(application, item)
  }

  return ({ fee, cars }: EnteredFee) => (cars ? fileForCars(application, cars, fee) : take(fee))
}
