import type { FullOrderRecord } from '@/api/fullRecord'
import type { OrderConfig } from '@/api/orderConfig'
import type { RemarkValues } from '@/api/order'
import { runningFlow } from '@/composables/useFlow'
import type { Submit } from '@/composables/useSubmit'
import { navigateTo } from '@/platform/pages'
import { buys, sells } from '@/store/orderRights'
import type { BottomAction } from '@/utils/bottomActions'

interface Shown {
  record: FullOrderRecord
  config: Partial<OrderConfig>
  /** name of the tab */
  tab: string
  /** the department last made responsible for selling the car */
  deptId: string
  submit: Submit
}

/** What may still be corrected in an order. */
export function recordActions({ record, config, tab, deptId: selectedDeptId, submit }: Shown): BottomAction[] {
  const { ordBaseInfoVo, ordCarInfoVo, ordPurcInfoVo, ordSellInfoVo } = record
  const { carOrderNo, ordSts } = ordBaseInfoVo
  const isSold = ['10', '101', '14'].includes(ordSts)
  const tagIds = ordCarInfoVo.tagList?.map(({ tagId }) => tagId)

  /** Opens the form of a remark, or the change of it that waits for its approval. */
  const changeRemark = (val: string, ordTaskType: string, formData?: RemarkValues) => () =>
    submit({
      reads: true,
      send: () => runningFlow(carOrderNo, ordTaskType),
      after: (flow) =>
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
  const reassign = (name: string, type: string, show: boolean): BottomAction => ({
    name,
    icon: 'account',
    showInMore: true,
    show,
    handleClick: () => navigateTo('/pages/preSellAdd/operList', { type, carOrderNo }),
  })

  return [
    {
      name: '修改车辆标签',
      icon: 'bookmark',
      handleClick: () =>
        navigateTo('/pages/carMent/carTagSelect', { tagIdList: tagIds?.length ? JSON.stringify(tagIds) : undefined }),
    },
    {
      name: '修改采购备注',
      icon: 'pushpin',
      show: buys(config, 'update:purc:remark'),
      handleClick: changeRemark('PURC_REMARK_PARM', '350', ordPurcInfoVo?.ossPurcRemarkFormParms),
    },
    {
      name: '修改销售备注',
      icon: 'bookmark',
      show: isSold && sells(config, 'update:sell:remark'),
      handleClick: changeRemark('SELL_REMARK_PARM', '360', ordSellInfoVo?.ossSellRemarkFormParms),
    },
    {
      name: '修改分期信息',
      icon: 'edit-pen',
      showInMore: true,
      show: tab === '出售信息' && isSold && sells(config, 'update:installment:info'),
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
    reassign('修改采购员', 'updatePurchaser', buys(config, 'update:car:purcManager')),
    reassign('修改采购助理', 'updatePurcOperator', Boolean(config.purcPersonFlg)),
    reassign('修改销售助理', 'updateSellOperator', sells(config, 'update:sell:updateSellOperator')),
    reassign('修改预售人', 'updateBookSeller', sells(config, 'update:sell:updateBookSeller')),
    {
      name: '分配销售负责部门',
      icon: 'account',
      showInMore: true,
      pCode: 'orderSell:updateSellBelongDeptId',
      handleClick: () => navigateTo('/pages/preSellAdd/selectDepartment', { selectedDeptId }),
    },
  ]
}
