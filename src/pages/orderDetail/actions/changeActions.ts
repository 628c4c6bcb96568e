/*
 * Defines the actions that edit or cancel a purchase or a sale, each with the test that offers it
 * and the steps it runs. Edits may first ask for consent to a new review and then open a form.
 * Both cancellations share one course: gather warnings, ask for a reason, send, report, reload.
 * None sets `goesOn`, so `actionsOf` withholds them all while `isCancelling` holds for the order.
 */
import { ref } from 'vue'
import type { OrderRecord } from '@/api/orderRecord'
import { purchaseCancel } from '@/api/purchase'
import { offSell } from '@/api/sale'
import { at, isAt } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { showModal } from '@/platform/dialog'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { buys, sells } from '@/store/orderRights'
import { warnsOfPurchase, warnsOfSale } from './cancelWarnings'
import { type OrderAction, red } from './orderAction'
import { openQuickSale, openSale } from './saleForms'

const agreesToReview = async () =>
  (await showModal({ content: '因资料修改，需要重新审核，请确认是否需要提交' })).confirm

/** Tells what there is to know, asks for the reason and cancels. The back end may have more to say than that it is done. */
const cancels =
  (
    title: string,
    send: (cancellation: { carOrderNo: string; cancelReason: string }) => Promise<string | null>,
    warns: (order: OrderRecord) => Promise<string>,
  ): OrderAction['run'] =>
  ({ order, submit, inquire, reload }) => {
    const { carOrderNo } = order
    // Made anew for each run, so an earlier reason doesn't reappear. The dialog fills it and
    // `send` reads it afterwards.
    const reason = ref('')
    return submit({
      async check() {
        // The warnings are awaited before the dialog opens, as they are its content.
        const content = await inquire(warns(order))
        const input = { text: reason, placeholder: '输入取消原因', missing: '请输入取消原因' }
        // False when the user backs out.
        return (await showModal({ title, content, input, cancelText: '暂不取消' })).confirm
      },
      send: () => send({ carOrderNo, cancelReason: reason.value }),
      after(answer) {
        // The back end's own message wins; null or an empty one falls back to 取消成功. The reload
        // doesn't wait for the toast.
        void toast(answer || '取消成功')
        return reload()
      },
    })
  }

/** Changing and cancelling a purchase or a sale. */
export const changeActions: OrderAction[] = [
  {
    id: 'purcUpdate',
    name: '采购修改',
    icon: 'edit-pen',
    shown: ({ order, config }) =>
      isAt(order, at.purchaseSigning, at.paying, at.toSell) &&
      order.purcTyp === boughtAs.own &&
      !order.isInPurchase &&
      config.purcPersonFlg,
    // Declining the review ends the run without opening the page.
    run: async ({ order: { carId, carOrderNo } }) =>
      (await agreesToReview()) && navigateTo('/pages/purcEdit/index', { carId, carOrderNo }),
  },
  {
    id: 'sellUpdate',
    name: '销售修改',
    icon: 'edit-pen',
    needs: ['sellCarData', 'orderConfig'],
    shown: ({ order, config }) =>
      isAt(order, at.selling, at.done) && order.purcTyp === boughtAs.own && sells(config, 'market:update'),
    // A quick sale goes straight to its own form; any other sale needs consent to the review
    // first. `needs` has already kept the action away while the sale record is unread, so a
    // missing one here means there is none.
    run: async (state) =>
      state.records.sellCarData?.fastSellFlag
        ? openQuickSale(state, 'update')
        : (await agreesToReview()) && openSale(state, 'sellEdit'),
  },
  {
    id: 'toggle',
    name: '取消采购',
    icon: 'minus-circle',
    color: red,
    // Unlike 采购修改 this doesn't look at the purchase type, so purchases on a loan can be cancelled
    // too, for instance while they wait for signing.
    shown: ({ order, config, mayWithdraw }) =>
      isAt(
        order,
        at.dealerPaying,
        at.purchaseSigning,
        at.submitted,
        at.inAssessment,
        at.assessmentReturned,
        at.purchaseToConfirm,
        at.dealerSigning,
        at.purchaseReturned,
        at.paying,
        at.toSell,
      ) &&
      !order.isInPurchase &&
      mayWithdraw &&
      buys(config, 'cancel:purc:apply'),
    run: cancels('输入取消原因', purchaseCancel, warnsOfPurchase),
  },
  {
    id: 'cancelShop',
    name: '取消出售',
    icon: 'minus-circle',
    color: red,
    // Covers finished sales as well, not just those under way.
    shown: ({ order, config, mayWithdraw }) =>
      isAt(order, at.saleReturned, at.selling, at.saleInApproval, at.done) &&
      mayWithdraw &&
      sells(config, 'cancel:sell'),
    run: cancels('您确定要取消售车吗？请输入取消原因', offSell, warnsOfSale),
  },
]
