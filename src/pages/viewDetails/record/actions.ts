/*
 * Builds the list of corrections that the page of an order offers, each with its name, icon,
 * condition and handler. Conditions are worked out once from the status, the tab and the user's
 * rights, so the list has to be built again when one of these changes. Handlers do their reading
 * when tapped: remarks and tags start from the newest record, and a remark that awaits approval
 * leads to that approval instead. Tags and roles are changed on the spot and then reload the page,
 * while the other forms open as pages of their own.
 */
import { detailQueryNew, type FullOrderRecord } from '@/api/fullRecord'
import type { OrderConfig } from '@/api/orderConfig'
import type { RemarkValues } from '@/api/order'
import {
  type StaffMember,
  updateOrdBookUser,
  updateOrdPurcOperator,
  updateOrdPurcUser,
  updateOrdSellOperator,
} from '@/api/staff'
import { changeTags } from '@/composables/changeTags'
import { reassign } from '@/composables/reassign'
import { runningFlow } from '@/composables/useFlow'
import { wanted } from '@/composables/usePageRecord'
import type { Submit } from '@/composables/useSubmit'
import { approvals } from '@/dict/approval'
import { at, isAt } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'
import { buys, sells } from '@/store/orderRights'
import type { BottomAction } from '@/utils/bottomActions'

/**
 * What the page hands over: the record as it was last read, and the callbacks through which an
 * action works on the page.
 */
interface Shown {
  /**
   * Goes along with nearly every call and address below, so handlers need no more of the shown
   * record than this.
   */
  carOrderNo: string
  record: FullOrderRecord
  config: Partial<OrderConfig>
  /** name of the tab */
  tab: string
  /**
   * Runs the reading and sending of the handlers, so that they share the page's way of doing it.
   */
  submit: Submit
  /** reads the record again */
  reload: () => Promise<unknown>
  /** lets the user choose the department that sells the car */
  chooseDepartment: () => unknown
}

/** What may still be corrected in an order. */
export function recordActions(shown: Shown): BottomAction[] {
  const { carOrderNo, record, config, tab, submit, reload, chooseDepartment } = shown
  // The remark on the sale and the instalments wait for one of these statuses; before it, not even
  // the right to change them brings them up.
  const isSold = isAt(record.ordBaseInfoVo, at.selling, at.consignmentSettling, at.done)

  /** What goes back whole is read once more, since others may have changed it. */
  const newest = () => wanted(detailQueryNew({ carOrderNo }))

  /** Opens the form of a remark, or the change of it that waits for its approval. */
  const changeRemark =
    (val: string, ordTaskType: string, remarkIn: (record: FullOrderRecord) => RemarkValues | undefined) => () =>
      submit({
        reads: true,
        // Sends nothing yet: it only gathers what `after` needs to pick the page to open.
        async send() {
          // Asked at each tap, because an approval may have begun or ended since the page was
          // read.
          const flow = await runningFlow(carOrderNo, ordTaskType)
          // While an approval runs the form is not opened, so the record is not read again.
          // Otherwise the values come from the newest record, and are undefined if the order has
          // no such part.
          return { flow, formData: flow ? undefined : remarkIn(await newest()) }
        },
        // Gets what `send` returned. A running flow opens its approval by `procInsId` and
        // `ordTaskId`; without one the form opens for an update, with the values passed as data
        // beside the address.
        after: ({ flow, formData }) =>
          flow
            ? navigateTo('/pages/fromH5/auditRemark', {
                val,
                procInsId: flow.procInsId,
                ordTaskId: flow.ordTaskId,
                dis: true,
              })
            : navigateTo('/pages/fromH5/index', { val, update: true, carOrderNo }, { formData }),
      })
  const changeSource = (type: 'purc' | 'sell') => () =>
    navigateTo('/pages/viewDetails/updateSource', { type, carOrderNo })
  /** Gives somebody else a role in the order. */
  const assign = (
    role: string,
    show: boolean,
    send: (person: StaffMember) => Promise<unknown>,
    done?: string,
  ): BottomAction => ({
    name: `修改${role}`,
    icon: 'account',
    showInMore: true,
    show,
    // Choosing the person and sending the change are left to `reassign`; the reload afterwards
    // makes the new name show on the page.
    handleClick: () => reassign(submit, { role, send, done, after: reload }),
  })

  // The order here is the order on the page. An entry without `show` has no condition of its own,
  // like the tags, which are offered even without rights. The last entry carries a `pCode`
  // instead, which is checked against the permissions when the visible actions are picked. The
  // source of the car belongs to the tab 采购信息, that of the customer to 出售信息, so the two are never
  // offered together.
  return [
    {
      name: '修改车辆标签',
      icon: 'bookmark',
      // The tags are read on tapping and not taken from `record`: the whole list goes back, and an
      // old one would undo what others have added.
      handleClick: () =>
        changeTags(submit, { carOrderNo, read: async () => (await newest()).ordCarInfoVo.tagList, after: reload }),
    },
    {
      name: '修改采购备注',
      icon: 'pushpin',
      show: buys(config, 'update:purc:remark'),
      handleClick: changeRemark(
        'PURC_REMARK_PARM',
        approvals.purchaseRemark,
        (order) => order.ordPurcInfoVo?.ossPurcRemarkFormParms,
      ),
    },
    {
      name: '修改销售备注',
      icon: 'bookmark',
      show: isSold && sells(config, 'update:sell:remark'),
      handleClick: changeRemark(
        'SELL_REMARK_PARM',
        approvals.saleRemark,
        (order) => order.ordSellInfoVo?.ossSellRemarkFormParms,
      ),
    },
    {
      name: '修改分期信息',
      icon: 'edit-pen',
      showInMore: true,
      show: tab === '出售信息' && isSold && sells(config, 'update:installment:info'),
      // Only the number of the order is passed, since the form reads the instalments itself.
      handleClick: () => navigateTo('/pages/viewDetails/installmentInfo', { carOrderNo }),
    },
    {
      name: '修改车辆来源',
      icon: 'edit-pen',
      showInMore: true,
      show: tab === '采购信息' && buys(config, 'update:car:source'),
      handleClick: changeSource('purc'),
    },
    {
      name: '修改客户来源',
      icon: 'edit-pen',
      showInMore: true,
      show: tab === '出售信息' && sells(config, 'update:client:source'),
      handleClick: changeSource('sell'),
    },
    assign('采购员', buys(config, 'update:car:purcManager'), ({ carUsrId: purcUserId }) =>
      updateOrdPurcUser({ carOrderNo, purcUserId }),
    ),
    assign(
      '采购助理',
      Boolean(config.purcPersonFlg),
      ({ carUsrId: purcOperatorUserId }) => updateOrdPurcOperator({ carOrderNo, purcOperatorUserId }),
      '修改采购助理成功',
    ),
    assign(
      '销售助理',
      sells(config, 'update:sell:updateSellOperator'),
      ({ carUsrId: sellOperatorUserId }) => updateOrdSellOperator({ carOrderNo, sellOperatorUserId }),
      '修改销售助理成功',
    ),
    assign(
      '预售人',
      sells(config, 'update:sell:updateBookSeller'),
      ({ name: bookSellerNm, carUsrId: bookSellerUserId }) =>
        updateOrdBookUser({ carOrderNo, bookSellerNm, bookSellerUserId }),
    ),
    {
      name: '分配销售负责部门',
      icon: 'account',
      showInMore: true,
      pCode: 'orderSell:updateSellBelongDeptId',
      handleClick: chooseDepartment,
    },
  ]
}
