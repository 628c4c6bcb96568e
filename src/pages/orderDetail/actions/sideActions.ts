/*
 * Offers the work that accompanies an order outside its purchase and sale steps. Conditions look
 * at the order's status and flags, at the config's switches or at a permission. Running an action
 * either opens a page with fields of the order as its query, or sends a call through submit and
 * then reloads the order or opens the page that the reply asks for.
 */
import { replaceSettleRemind } from '@/api/orderAudit'
import { oneClickReceComplete } from '@/api/orderCollection'
import { queryDelegateContractInfo } from '@/api/orderContract'
import { at, beingBought, isAt } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'
import { hasPermi } from '@/store/permission'
import { fieldsOf, type OrderAction } from './orderAction'

/** What runs beside purchase and sale: agreements, partners, fees, reminders. */
export const sideActions: OrderAction[] = [
  {
    id: 'suppleAgree',
    name: '补充协议',
    icon: 'file-text',
    goesOn: true,
    shown: ({ order }) => order.replContractFlag,
    run: ({ order }) =>
      navigateTo('/pages/orderDetail/supplementAgreement/index', fieldsOf(order, 'carOrderNo', 'purcTyp', 'ordSts')),
  },
  {
    id: 'temporaryPartCar',
    name: '临时合车',
    icon: 'plus-people-fill',
    needs: ['partInfoData'],
    // A record without a pay type passes too, since undefined differs from COP_PAY. Listing
    // partInfoData under needs is therefore what keeps the action away until the record is there.
    shown: ({ config, records }) => config.tempCopartnerFlag && records.partInfoData?.copartnerPayType !== 'COP_PAY',
    run: ({ order }) =>
      navigateTo('/pages/carProcurement/partInfo/partList', fieldsOf(order, 'carOrderNo', 'purcPrice', 'traderName')),
  },
  {
    id: 'transAdd',
    name: '过户人补录',
    icon: 'man-add',
    shown: ({ order }) =>
      isAt(order, at.saleInApproval, at.saleReturned, at.selling, at.settling, at.done) && order.transferAddFlg,
    run: ({ order: { carOrderNo } }) => navigateTo('/pages/carSale/additional', { carOrderNo }),
  },
  {
    id: 'otherFeePay',
    name: '费用报销',
    icon: 'rmb-circle',
    goesOn: true,
    // The condition excludes states instead of naming them, so a status added later gets this
    // action unless it joins beingBought.
    shown: ({ order }) => !isAt(order, ...beingBought) && hasPermi('other:fee:pay'),
    // An order without a brand, or with an empty one, sends its vinNo in that place.
    run: ({ order: { carOrderNo, carBrand, vinNo } }) =>
      navigateTo('/pages/orderDetail/otherFee/index', { carOrderNo, carBrand: carBrand || vinNo }),
  },
  {
    id: 'replenSignContract',
    name: '补签采购电子合同',
    icon: 'edit-pen',
    shown: ({ config }) => config.delegateContractReplSignFlg,
    run: ({ order, submit }) =>
      submit({
        send: () => queryDelegateContractInfo({ carOrderNo: order.carOrderNo }),
        reads: true,
        // The signing state is asked for at the tap, because it decides the page. UNSUB leads to
        // the page for the contract's information, and any other state to the signing details.
        after: ({ replSignState }) =>
          replSignState === 'UNSUB'
            ? navigateTo('/pages/carDelegateInfoModify/carDelegateInfoModify', {
                ...fieldsOf(order, 'carId', 'carOrderNo'),
                requestSource: 'REPL_PURC',
              })
            : navigateTo(
                '/pages/orderDetail/replenPurcSign/signDetail',
                fieldsOf(order, 'carOrderNo', 'purcTyp', 'ordSts'),
              ),
      }),
  },
  {
    id: 'replaceSettleRemind',
    name: '置换结算提醒',
    icon: 'bell-fill',
    goesOn: true,
    shown: ({ config }) => config.replaceSettleRemindFlag,
    run: ({ order: { carOrderNo }, submit, reload }) =>
      submit({ send: () => replaceSettleRemind({ carOrderNo }), done: '已提醒', after: reload }),
  },
  {
    id: 'allowOneClickPaymentCompletionFlag',
    name: '一键收款完成',
    icon: 'red-packet',
    shown: ({ order, config }) => isAt(order, at.selling) && config.allowOneClickPaymentCompletionFlag,
    run: ({ order: { carOrderNo }, submit, reload }) =>
      submit({
        ask: {
          title: '提示',
          content: '请与财务核实，确认所有售车款均已收款，再执行该操作',
          cancelText: '未收齐车款',
          confirmText: '已收齐车款',
        },
        // The call runs only after the user has confirmed that all money has come in. Its reply
        // isn't used: the reload shows the new state.
        send: () => oneClickReceComplete({ carOrderNo }),
        done: '收款完成',
        after: reload,
      }),
  },
]
