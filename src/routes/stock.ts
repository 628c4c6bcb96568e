import type { InventoryFilter } from '@/api/inventory'
import type { SelfInspectionCategory, SelfInspectionItem } from '@/api/report'
import type { StorePosition } from '@/api/storePosition'
import { filterPage, page } from './page'

interface StockList {
  /** code of a stock status, and of a business status, a price mark or a listing */
  carSts?: string
  carDeal?: string
  /** "NOT_CHECK" or "CHECKED" while taking stock */
  inventoryCheckSts?: string
  /** store whose cars are listed */
  sellBelongDeptId?: string
}

interface StatusForm {
  carId?: string
  carOrderNo?: string
  /** status of the order, which narrows what may be chosen */
  ordSts?: string
  /** shows the status only */
  disable?: string
  /** an earlier change, to be read */
  id?: string
}

/** One of the two; "batch_" before the first also names a batch. */
interface DocumentApplication {
  applyRecordId?: string
  /** for all cars of a batch sale */
  batchMaterialApplyId?: string
}

interface Report {
  reportLogNo: string
}

/** A self inspection, which is entered in place. */
interface Inspection {
  categories: SelfInspectionCategory[]
  /** place of the one that opens first */
  first: number
  save: () => Promise<void>
}

interface ReportList {
  vinNo: string
  carOrderNo: string
  carId: string
  /** "mnt" maintenance, "ins" insurance claims, "Offline" inspections */
  type: string
}

/** Cars in stock, with their documents and keys. */
export const stock = {
  'pages/carMent/list': page<{}>({ title: '库存管理', refresh: true }),
  'pages/carMent/customStatSet/index': page<{}>({ title: '自定义统计设置', refresh: true }),
  'pages/carMent/carMentList/index': page<
    StockList,
    never,
    { /** of one of the user's own statistics */ filter?: InventoryFilter }
  >({ title: '库存列表', refresh: true }),
  'pages/carMent/queryPages': filterPage<InventoryFilter, { type?: string }>({
    title: '库存筛选',
  }),
  'pages/carMent/detail': page<{ carId: string }>({ title: '车辆详情', button: { icon: 'share' } }),
  'pages/carMent/enterTimeUpt': page<{ carId: string; carOrderNo: string; enterTime?: string }>({
    title: '修改入库日期',
  }),
  'pages/carMent/footer/enterRemark': page<{ carId: string } | { id: string; type: 'update' }>({
    title: '录入备注',
    button: { icon: 'settings' },
  }),
  'pages/carMent/footer/remarkItem': page<{}>({ title: '备注项管理', button: { text: '新增' } }),
  'pages/carMent/footer/addRemarkItem': page<{ id?: string; back?: 'update' }>({
    title: '备注项详情',
    button: { text: '删除' },
  }),
  'pages/carMent/footer/inventStsReview': page<{ procInsId?: string; ordTaskId?: string }>({
    title: '库存状态',
  }),
  'pages/carMent/footer/replenishData': page<{ carOrderNo: string; type?: 'OUT' | 'INT'; disabled?: 'true' }>({
    title: '补充资料',
  }),
  'pages/carMent/footer/inventSts': page<StatusForm>({ title: '库存状态' }),
  'pages/carMent/estimateGross': page<{ carOrderNo: string }>({ title: '预估毛利详情' }),
  'pages/carMent/reportList': page<ReportList>({ title: '查询记录' }),
  'pages/carMent/reportDetail': page<Report & { carOrderNo?: string }>({ title: '查询记录详情' }),
  'pages/carMent/carTagSelect': page<{ tagIdList?: string }, string[]>({ title: '修改车辆标签' }),
  'pages/carMent/selfDetect/index': page<Report>({ title: '车况检测' }),
  'pages/carMent/selfDetect/detail': page<Report, never, Inspection>({ title: '检测大项页面', answers: true }),
  'pages/carMent/inventoryScopeSelect/inventoryScopeSelect': page<{
    checkStsKey: 'CHECK_PRICE_STS' | 'CHECK_STORE_STS'
  }>({ title: '选择库存统计范围' }),
  'pages/carMent/selfDetect/itemDetail': page<
    Report & { itemId: string },
    never,
    { item: SelfInspectionItem; category: SelfInspectionCategory }
  >({ title: '检测小项页面', answers: true }),
  'pages/carMent/storeLocation': page<{ /** the car that is moved */ carId?: string }, StorePosition>({
    title: '修改库位',
  }),
  'pages/carMent/storeLocationStatus': page<{}, StorePosition>({ title: '修改库位' }),
  'pages/carMent/carCheckList/list': page<{ carOrderNo: string }>({ title: '盘库记录' }),
  'pages/carMent/carCheckList/add': page<{ vinNo?: string; carOrderNo?: string }>({ title: '新增盘库' }),
  'pages/docManagement/index': page<{}>({ title: '资料管理', refresh: true }),
  'pages/docManagement/carList': page<{ batchMaterialApplyId: string }>({ title: '操作车辆列表', refresh: true }),
  'pages/docManagement/detail': page<{
    /** a car, or all cars of a batch sale */
    carOrderNo?: string
    carBatchSellNo?: string
    /** "RESPON_ME" begins with what the user himself holds */
    type?: 'ALL' | 'RESPON_ME'
    /** "Y": only to be read */
    disabled?: 'Y'
  }>({ title: '资料详情', refresh: true }),
  /** Nothing in the app opens it. */
  'pages/docManagement/add': page<{}>({ title: '新增资料' }),
  'pages/docManagement/flowRecord': page<{ materialDetailId: string }>({ title: '流转记录' }),
  'pages/docManagement/flowRecordDetail': page<{ applyRecordId: string }>({ title: '流转记录详情' }),
  'pages/docManagement/operate': page<
    {
      carOrderNo?: string
      carBatchSellNo?: string
      /** what is asked for, as codes with commas */
      selectedIds: string
      /** who holds all of it; empty for nobody */
      responUserId: string
      responUserName: string
    },
    'applied'
  >({ title: '资料操作' }),
  'pages/docManagement/confirmOrReject': page<DocumentApplication & { confirmType: 'CONFIRMED' | 'REJECTED' }>({
    title: '资料操作',
  }),
  'pages/docManagement/pending': page<
    DocumentApplication & {
      /** what the user has to do with it: he decides, has applied, or has decided */
      type?: 'TO_CONFIRM_ME' | 'APPLY_ME' | 'CONFIRMED_ME'
    }
  >({ title: '资料详情' }),
}
