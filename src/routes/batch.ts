import type { DraftForm } from '@/api/draft'
import type { BatchSaleCar, BatchSaleOrder } from '@/api/batchSale'
import type { FeeCar } from '@/api/feeApplication'
import type { FeePayee } from '@/api/feePayee'
import type { Stored } from '@/api/payee'
import type {
  GroupPurchaseCar,
  GroupPurchaseFilter,
  GroupPurchasePayee,
  GroupPurchaseSeller,
  PayScene,
} from '@/api/groupPurchase'
import type { OrderKey } from '@/api/order'
import { filterPage, page } from './page'

interface GroupPurchase {
  carCtrlOrdNo: string
}

interface Entry {
  /** "true" only shows what was entered */
  disabled?: string
}

interface BatchSale {
  carBatchSellNo: string
}

/** The cars of a batch sale, or those for which money is collected together. */
interface ChosenCars extends Partial<BatchSale> {
  selectMode?: 'batch_sell' | 'batch_car_fee'
}

/** Group purchases and batch sales. */
export const batch = {
  'pages/carGroupBuying/list': page<{ modTyp?: string; supplyStatus?: string; relate?: string; vinNo?: string }>({
    title: '车辆集采',
    refresh: true,
  }),
  'pages/carGroupBuying/index': page<
    Partial<GroupPurchase> & { useDraft?: 'Y'; draftId?: string },
    never,
    { draft?: DraftForm }
  >({
    title: '车辆集采',
    refresh: true,
  }),
  'pages/carGroupBuying/cancel': page<GroupPurchase>({ title: '取消集采', refresh: true }),
  'pages/carGroupBuying/queryPages': filterPage<GroupPurchaseFilter>({
    title: '筛选',
  }),
  'pages/carGroupBuying/sellPerson/index': page<
    Entry & { signMod?: string },
    GroupPurchaseSeller,
    { seller: GroupPurchaseSeller }
  >({ title: '售车人信息' }),
  'pages/carGroupBuying/collPerson/index': page<Entry, GroupPurchasePayee, { payee?: GroupPurchasePayee }>({
    title: '新增收款信息',
  }),
  /** Nothing in the app opens it. */
  'pages/carGroupBuying/collPerson/collList': page<Entry>({ title: '收款人列表', button: { text: '新增' } }),
  'pages/carGroupBuying/carInfo/index': page<Entry, GroupPurchaseCar, { car: Partial<GroupPurchaseCar> }>({
    title: '新增车辆',
  }),
  'pages/carGroupBuying/sellPersonSign': page<GroupPurchase>({ title: '签约' }),
  'pages/carGroupBuying/carInfo/carList': page<
    Entry,
    never,
    {
      cars: GroupPurchaseCar[]
      /** of the whole purchase; a new car begins with it */
      remark: GroupPurchaseCar['purcRemarkFormParms']
      /** gets the cars after each change: the phone may end the app while the next one is photographed */
      keep: (cars: GroupPurchaseCar[]) => void
    }
  >({ title: '车辆信息', answers: true }),
  'pages/carGroupBuying/collPerson/collComp': page<Entry, GroupPurchasePayee, { payee?: GroupPurchasePayee }>({
    title: '新增收款信息',
  }),
  'pages/carGroupBuying/replenishSign/replenishSignAdd': page<GroupPurchase>({ title: '补充协议签约' }),
  'pages/carGroupBuying/replenishSign/replenishSignList': page<GroupPurchase & { carCtrlPurcReplContractFlg?: string }>(
    { title: '补充协议' },
  ),
  'pages/carGroupBuying/replenishSign/replenishSignDetail': page<{ ordTaskId: string; contractId: string }>({
    title: '补充协议签约详情',
  }),
  'pages/carGroupBuying/payApply/index': page<
    GroupPurchase & {
      /** payment order, with what is still to be paid of it */
      ordNo?: string
      toPaySumPrice?: string
      carPayMode?: 'ALL_CAR' | 'PART_CAR'
      carNum?: string
      bizScene?: PayScene
      /** of a refused application */
      ordTaskId?: string
    },
    never,
    { /** order numbers of the cars that are paid; without them all are */ cars?: string[] }
  >({ title: '申请付款', answers: true }),
  'pages/carGroupBuying/payApply/selectCollPer': page<Entry & { type: 'CTRL_PURC'; bizNo: string }, Stored<FeePayee>>({
    title: '收款人列表',
  }),
  'pages/carGroupBuying/carInfo/updateVin': page<GroupPurchase>({ title: '修改VIN码' }),
  'pages/carGroupBuying/feeApplySelectCar/index': page<
    GroupPurchase & { /** shows the handed over cars */ type?: 'view' },
    never,
    { cars?: OrderKey[] }
  >({ title: '选择集采报销车辆', answers: true }),
  'pages/carGroupBuying/payApply/selectCar': page<GroupPurchase & { ordNo: string; bizScene: PayScene }>({
    title: '选择打款车辆',
  }),
  'pages/carGroupBuying/carOrderList': page<GroupPurchase>({ title: '订单列表' }),
  'pages/carBatchSale/index': page<Partial<BatchSale> & { carBookOrdNo?: string; carOrderNo?: string }>({
    title: '批量出售',
  }),
  'pages/carBatchSale/carSelectList': page<
    ChosenCars,
    FeeCar[],
    { /** order numbers of those that are there */ taken: string[] }
  >({ title: '车辆选择列表', refresh: true }),
  'pages/carBatchSale/orderOfBatchDetail': page<BatchSale & { /** the form has just sent it again */ srcPage?: 'add' }>(
    {
      title: '批量出售',
      refresh: true,
    },
  ),
  'pages/carBatchSale/list': page<{}>({ title: '车辆批量出售', refresh: true }),
  'pages/carBatchSale/carInfoList': page<ChosenCars & Entry, BatchSaleCar[], { cars?: BatchSaleCar[] }>({
    title: '车辆信息',
    button: { text: '批量输入金额' },
    answers: true,
  }),
  'pages/carBatchSale/detailInfo': page<{ /** "01" the buyer */ type: string }, never, { sale: BatchSaleOrder }>({
    title: '信息详情',
    answers: true,
  }),
}
