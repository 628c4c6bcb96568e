import type { CrmCustomer } from '@/api/customer'
import type { PreSaleFilter } from '@/api/preSale'
import { filterPage, page } from './page'

interface PreSale {
  carBookOrdNo: string
}

interface PreSaleMoney extends Partial<PreSale> {
  /** who usually receives the money of a new collection */
  traderId?: string
  /** a stored collection */
  ordNo?: string
  /** "Y": its type and amount are fixed */
  isNewOrd?: 'Y'
}

/** Pre-sales and buyers' intentions. */
export const preSale = {
  'pages/preSellManager/preSellManager': page<{}>({ title: '预售单' }),
  'pages/preSellManager/queryPages': filterPage<PreSaleFilter>({
    title: '筛选',
  }),
  'pages/preSellManager/preSellPayee/preSellPayee': page<PreSaleMoney>({ title: '预售收款信息' }),
  'pages/preSellManager/preSellPayee/preSellPayDetail': page<{ ordNo: string }, /** its new state */ 'REC_DONE'>({
    title: '收款详情',
    refresh: true,
  }),
  'pages/preSellAdd/preSellAdd': page<{
    /** the pre-sale that is shown */
    carBookOrdNo?: string
    /** the car of a new one */
    carOrderNo?: string
    vinNo?: string
    carBrandModel?: string
  }>({ title: '预售信息' }),
  'pages/preSellAdd/cancel': page<PreSale>({ title: '取消预售' }),
  'pages/preSellAdd/singleProfitDetail': page<{ carOrderNo: string }>({ title: '单车利润', refresh: true }),
  'pages/preSellAdd/replContract/list': page<PreSale>({ title: '预售签约合同' }),
  'pages/preSellAdd/replContract/add': page<PreSale>({ title: '预售签约' }),
  'pages/preSellAdd/replContract/detail': page<PreSale & { ordTaskId: string }>({
    title: '预售签约详情',
  }),
  'pages/preSellChange/preSellChange': page<PreSale & { vinNo?: string }>({ title: '换车预售' }),
  'pages/carSellWithPreSell/carSellWithPreSell': page<{
    carBookOrdNo: string
    carOrderNo?: string
    /** the buyer's intention that the sale fulfils */
    intenNo?: string
  }>({ title: '车辆出售', button: { text: '草稿箱' } }),
  'pages/purcSellMatch/index': page<{}>({ title: '意向列表', refresh: true }),
  'pages/purcSellMatch/add/index': page<{ /** a stored intention */ id?: string }>({ title: '新增意向信息' }),
  'pages/purcSellMatch/customer/index': page<{ type: 'add' } | { type: 'edit'; custNo: string }, CrmCustomer>({
    title: '客户信息',
  }),
  'pages/purcSellMatch/customer/list': page<{}, CrmCustomer>({ title: '客户信息', refresh: true }),
  'pages/purcSellMatch/ignore/index': page<{ /** the match */ id: string }>({ title: '客户信息' }),
  'pages/purcSellMatch/matched/index': page<{ /** the intention */ id: string; createTime: string }>({
    title: '选择车辆信息',
  }),
  'pages/purcSellMatch/customer/detail/index': page<{ custNo: string }>({ title: '客户信息' }),
  /** Nothing in the app opens it. */
  'pages/purcSellMatch/customer/relationPerson/index': page<{ type?: string; custNo?: string }>({
    title: '联系人信息',
  }),
}
