/*
 * Turns the state of the displayed pre-sale into the buttons at the bottom of its page. The list
 * is computed from shown(), and each button either moves to another page or runs a request through
 * the one submission that the page hands in. Requests that change the pre-sale end with show, so
 * that fresh data decides anew which buttons are offered. The buttons therefore hold no state of
 * their own.
 */
import { computed } from 'vue'
import { selectOwnerAccPropertyList } from '@/api/orderOptions'
import { carBookMarkFinish, type PreSaleOrder } from '@/api/preSale'
import { carBookAssignSeller } from '@/api/staff'
import { reassign } from '@/composables/reassign'
import { useFlow } from '@/composables/useFlow'
import type { useSubmit } from '@/composables/useSubmit'
import { mayChangeCar } from '@/dict/preSale'
import { showModal } from '@/platform/dialog'
import { navigateTo } from '@/platform/pages'
import type { BottomAction } from '@/utils/bottomActions'
import { sumOf } from '@/utils/format'
import { maskPhone } from '@/utils/maskPhone'

interface Page {
  /**
   * One submission is shared by every request here and is passed on to useFlow for the withdrawal
   * too.
   */
  submission: ReturnType<typeof useSubmit>
  edit: () => unknown
  /** shows the pre-sale as it is now */
  show: () => unknown
  /** opens another one in its place */
  open: (carBookOrdNo: string) => unknown
}

/** Who usually receives the money of a new collection. */
const payeeOf = ({ ownerAccProperty, brokerId, traderId }: PreSaleOrder) =>
  (ownerAccProperty === 'PRIVATE' && brokerId) || traderId

/** What can be done with a pre-sale while it is shown. */
export function usePreSaleActions(shown: () => PreSaleOrder, { submission, edit, show, open }: Page) {
  // Taken out for sell, finish and assign, while useFlow below needs the submission as a whole.
  const { submit } = submission
  const { mayWithdraw, withdraw, openRecord } = useFlow(shown, submission)

  /** A car that the company hasn't bought can only be sold on consignment. */
  const sell = () =>
    submit({
      reads: true,
      send: selectOwnerAccPropertyList,
      // Decides by the modes that come back: a list with DELETGATE_SELL among others opens the
      // sale, whereas a list of PUBLIC alone, or an empty one, ends in the message.
      after(modes) {
        if (modes.some(({ code }) => code === 'DELETGATE_SELL'))
          return navigateTo('/pages/carSellWithPreSell/carSellWithPreSell', { carBookOrdNo: shown().carBookOrdNo })
        const content = '经销商未配置寄售模式，请联系相关采购员完成自营采购'
        // Not awaited, so after returns while the message is still open.
        void showModal({ content, showCancel: false, confirmColor: '#1F51FD' })
      },
    })

  const finish = () =>
    submit({
      ask: { title: '提示', content: '标为【已完成】后，将不能进行售车操作，确认操作?' },
      // shown() is read when the request is sent, so the number is that of the pre-sale displayed
      // then, not when this function was set up.
      send: () => carBookMarkFinish({ carBookOrdNo: shown().carBookOrdNo }),
      done: '提交成功',
      after: show,
    })

  // The choice of the person and the question are left to reassign; only the wording and the
  // request belong to the pre-sale.
  const assign = () =>
    reassign(submit, {
      role: '销售员',
      title: '分配销售员',
      question: ({ name, phone }) => `确定将预售单分配给【${name}】${maskPhone(phone)}进行销售吗？`,
      send: ({ carUsrId }) => carBookAssignSeller({ carBookOrdNo: shown().carBookOrdNo, carUsrId }),
      done: '',
      after: show,
    })

  return computed((): BottomAction[] => {
    // One reading serves the whole list, so all conditions below judge the same state. The shared
    // handlers sell, finish and assign read shown() again when they run.
    const preSale = shown()
    const { carBookOrdNo, status, vinNo, carOrderNo, originCarBookOrdNo, newCarBookOrdNo } = preSale
    const isBooked = status === 'BOOKED'
    const isAudited = status === 'CANCEL_AUDIT'
    // Having a carOrderNo is not enough to count as bought. Selling is offered until both the
    // number and this flag are there, and at that point the car's order can be viewed instead, so
    // those two buttons exclude each other.
    const isBought = preSale.hasOrdFlag === 'Y'
    // A missing list counts as nothing received. With 5000 asked for and a net 2000 paid in, the
    // sum is 2000 and a change of car becomes possible, provided that mayChangeCar agrees; at 0 it
    // stays hidden.
    const received = sumOf((preSale.recInfoRspVoList ?? []).map(({ netRecAmount }) => netRecAmount))
    // Hides the profit of a car that this pre-sale no longer stands for, even though vinNo and
    // carOrderNo may still be filled.
    const isGivenUp = ['REPLACED', 'CANCELED'].includes(status)
    // Conditions may be plain strings: a missing originCarBookOrdNo or newCarBookOrdNo hides its
    // button, which is what lets the handlers assert that the number exists.
    return [
      { name: '查看审核详情', color: 'normal', show: isAudited, handleClick: openRecord },
      {
        name: '撤回申请',
        color: 'error',
        show: mayWithdraw && isAudited,
        handleClick: () => withdraw({ after: show }),
      },
      {
        name: '新增收款',
        icon: 'plus-circle',
        show: isBooked,
        // The usual payee goes along as traderId: for a PRIVATE car with a brokerId that is the
        // broker's id, in all other cases the pre-sale's own traderId.
        handleClick: () =>
          navigateTo('/pages/preSellManager/preSellPayee/preSellPayee', { carBookOrdNo, traderId: payeeOf(preSale) }),
      },
      { name: '编辑预售', icon: 'edit-pen', show: isBooked, handleClick: edit },
      { name: '去售车', icon: 'car', tinted: true, show: isBooked && !(carOrderNo && isBought), handleClick: sell },
      {
        name: '分配销售员',
        icon: 'server-man',
        show: isBooked,
        handleClick: assign,
      },
      {
        name: '换车预售',
        icon: 'reload',
        show: received > 0 && mayChangeCar(preSale),
        handleClick: () => navigateTo('/pages/preSellChange/preSellChange', { carBookOrdNo, vinNo }),
      },
      {
        name: '查看车辆订单',
        icon: 'file-text',
        show: carOrderNo && isBought,
        handleClick: () => navigateTo('/pages/orderDetail/index', { carOrderNo }),
      },
      { name: '标为已完成', icon: 'checkmark-circle', show: isBooked && !isBought, handleClick: finish },
      {
        name: '取消预售',
        icon: 'close-circle',
        color: '#e74c3c',
        show: isBooked,
        handleClick: () => navigateTo('/pages/preSellAdd/cancel', { carBookOrdNo }),
      },
      { name: '查看原预售', icon: 'order', show: originCarBookOrdNo, handleClick: () => open(originCarBookOrdNo!) },
      { name: '查看新预售', icon: 'order', show: newCarBookOrdNo, handleClick: () => open(newCarBookOrdNo!) },
      {
        name: '单车利润',
        icon: 'order',
        pCode: 'car:bicycle:profit',
        show: vinNo && carOrderNo && !isGivenUp,
        handleClick: () => navigateTo('/pages/preSellAdd/singleProfitDetail', { carOrderNo }),
      },
      {
        name: '预售签约',
        icon: 'edit-pen',
        // Carries no condition, so contracts stay within reach in every status.
        handleClick: () => navigateTo('/pages/preSellAdd/replContract/list', { carBookOrdNo }),
      },
    ]
  })
}
