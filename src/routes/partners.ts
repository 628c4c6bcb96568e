import { page } from './page'

/** Cars bought with partners, consignment, purchases on request. */
export const partners = {
  'pages/carProcurement/partInfo/partList': page<{
    purcPrice: string
    traderName: string
    /** a car that has been bought already */
    carOrderNo?: string
  }>({ title: '合伙信息' }),
  'pages/carProcurement/partInfo/addPartPerson': page({ title: '新增合伙人' }),
  'pages/carProcurement/partInfo/payeeList': page({ title: '收款人列表' }),
  'pages/carProcurement/partInfo/payeeInformation': page({ title: '收款人信息' }),
  'pages/carProcurement/partInfo/partCommonList': page({ title: '常用合伙人' }),
  'pages/carProcurement/partInfo/settlePayApply': page({ title: '打款申请' }),
  'pages/carProcurement/partInfo/editPartner': page({ title: '修改合伙人' }),
  'pages/carProcurement/partInfo/collList': page({ title: '常用收款人' }),
  'pages/carProcurement/partInfo/addCollPerson': page({ title: '新增收款信息' }),
  'pages/orderDetail/partSettleAccount/index': page<{ carOrderNo: string; ordCopartnerNo: string }>({
    title: '合车结算',
  }),
  'pages/orderDetail/partSignInfo/add': page<{ carOrderNo: string }>({ title: '合车签约' }),
  'pages/orderDetail/partSignInfo/detail': page<{ ordTaskId: string }>({ title: '合车签约详情' }),
  'pages/orderDetail/partSignInfo/selectPart': page<{ carOrderNo: string }>({ title: '选择合伙人' }),
  'pages/salvePurc/salveForm': page({ title: '以销定采' }),
  'pages/salvePurc/salveList': page({ title: '以销定采', refresh: 'circle', button: { text: '新增' } }),
  'pages/carDelegateInfoModify/carDelegateInfoModify': page<{
    carId: string
    carOrderNo: string
    /** the settlement is completed, or changed */
    replenishType?: 'replenish' | 'update'
    /** the purchase contract is signed once more */
    requestSource?: 'REPL_PURC'
  }>({ title: '寄售结算信息', button: { text: '草稿箱' } }),
  'pages/carDelegateInfoModify/sellPerson/index': page({ title: '卖方信息' }),
  'pages/partCarPages/partnerCost': page({ title: '合伙成本' }),
  'pages/partCarPages/partnerDetail': page({ title: '合伙人详情' }),
  'pages/partCarPages/settlementDetail': page({ title: '结算单详情' }),
  'pages/partCarPages/settlementRecord': page({ title: '结算记录' }),
  'pages/partCarPages/partnerReceiveRecord': page({ title: '收款信息' }),
}
