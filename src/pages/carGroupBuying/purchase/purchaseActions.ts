/*
 * Decides what can be done with a stored group purchase and what each action starts.
 * `purchaseActions` returns the whole list in a fixed order and marks by `show` what applies, so
 * whoever displays it must heed that. Some actions open a page with the number of the purchase,
 * others call the handlers of the caller. `edit` serves three states, each with a task of its own.
 */
import type { GroupPurchaseOrder } from '@/api/groupPurchase'
import { navigateTo } from '@/platform/pages'
import { hasPermi } from '@/store/permission'
import type { BottomAction } from '@/utils/bottomActions'
import type { Task } from './record'

/**
 * What the caller must do or know itself, as the purchase alone doesn't tell it.
 */
interface Handlers {
  /** begins to change the purchase */
  edit: (task: Task) => unknown
  /** gives it to another purchaser */
  assign: () => unknown
  /** an application may be taken back here */
  mayWithdraw: boolean
  /** asks the back end for the orders of the cars */
  giveOrders: () => unknown
}

/** It has been approved, and its cars still have no orders. */
export const lacksOrders = ({ taskDoneFlag, ctrlCarInputFlg }: GroupPurchaseOrder) => taskDoneFlag && !ctrlCarInputFlg

/** What can be done with a stored group purchase, by its state. */
export function purchaseActions(
  purchase: GroupPurchaseOrder,
  { edit, assign, mayWithdraw, giveOrders }: Handlers,
): BottomAction[] {
  const { carCtrlOrdNo, carCtrlSts, carCtrlPurcReplContractFlg, carInfoList } = purchase
  // An action appears just in the states it names. In PURC_C_AUDIT, for example, nothing is left
  // but 生成车辆订单, and that only while orders are lacking.
  const isIn = (...states: string[]) => states.includes(carCtrlSts)
  return [
    {
      name: '取消集采',
      icon: 'minus-circle',
      color: '#fa3534',
      show: isIn('PURC_BACK', 'PURC_SIGN', 'PURC_PAY') || (mayWithdraw && isIn('PURC_AUDIT')),
      // During approval, in PURC_AUDIT, cancelling also takes `mayWithdraw`; in the other three
      // states it doesn't matter.
      handleClick: () => navigateTo('/pages/carGroupBuying/cancel', { carCtrlOrdNo }),
    },
    {
      name: '修改采购员',
      icon: 'account',
      showInMore: true,
      show: hasPermi('update:car:purcManager') && !isIn('PURC_C_AUDIT'),
      handleClick: assign,
    },
    { name: '集采修改', icon: 'edit-pen', show: isIn('PURC_SIGN'), handleClick: () => edit('purcEdit') },
    {
      name: '去签约',
      icon: 'edit-pen-fill',
      tinted: true,
      show: isIn('PURC_SIGN'),
      handleClick: () => navigateTo('/pages/carGroupBuying/sellPersonSign', { carCtrlOrdNo }),
    },
    {
      name: '补充协议',
      icon: 'edit-pen-fill',
      show: isIn('PURC_PAY', 'PURC_COMPLETE'),
      handleClick: () =>
        navigateTo('/pages/carGroupBuying/replenishSign/replenishSignList', {
          carCtrlOrdNo,
          carCtrlPurcReplContractFlg,
        }),
    },
    {
      name: '生成车辆订单',
      icon: 'edit-pen-fill',
      show: lacksOrders(purchase),
      handleClick: giveOrders,
    },
    {
      name: '修改VIN',
      icon: 'edit-pen-fill',
      show: isIn('PURC_SIGN', 'PURC_PAY', 'PURC_COMPLETE') && carInfoList?.length,
      // `show` can be a number or undefined here: a purchase without cars has no VIN to correct.
      handleClick: () => navigateTo('/pages/carGroupBuying/carInfo/updateVin', { carCtrlOrdNo }),
    },
    {
      name: '费用报销',
      icon: 'rmb-circle',
      show: isIn('PURC_COMPLETE'),
      handleClick: () => navigateTo('/pages/carGroupBuying/feeApplySelectCar/index', { carCtrlOrdNo }),
    },
    { name: '修改提交', show: isIn('PURC_BACK'), handleClick: () => edit('updateSub') },
    { name: '重新提交', show: isIn('PURC_CANCEL'), handleClick: () => edit('again') },
  ]
}
