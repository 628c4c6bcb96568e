import type { StockCar } from '@/api/inventory'
import type { ReplaceableCar } from '@/api/orderForm'
import type { PrePurchaseFilter } from '@/api/prePurchase'
import type { EnteredCar } from '@/api/quickEnter'
import type { FileRecord } from '@/api/files'
import type { PurchaseType } from '@/dict/purchaseType'
import { filterPage, page } from './page'

interface CarEntry {
  /** VIN of the car that is edited; none for a new one */
  vinNo?: string
  /** what the car is entered for: "sell", "prePurc", "preSell", "replaceCar" or nothing in particular */
  type?: string
  /** pre-sale and its buyer */
  carBookOrdNo?: string
  phone?: string
}

interface EnteredCars {
  /** "sell", "changePreSell", or nothing for cars without an order */
  type?: string
  /** car that the opener has already */
  vinNo?: string
}

interface PurchaseQuery {
  /** preset plan */
  type?: PurchaseType
  /** a car that is known already, with the order whose payees it takes over or that is sent again */
  carId?: string
  carOrderNo?: string
  compName?: string
  /** a returned purchase is sent again */
  back?: 'back'
  /** the approval that has returned it */
  purcProcInsId?: string
}

interface PayeeList {
  /** key under which the payees are kept */
  uuid: string
  /** "01" the seller is a person, "02" a company */
  type: string
  purcTyp?: PurchaseType | ''
}

interface PayeeForm extends Pick<PayeeList, 'type' | 'purcTyp'> {
  /** a new payee, and the key it is kept under */
  add?: 'add'
  orderNo?: string
  /** a stored payee */
  id?: string
}

interface SellerPhotos {
  /** identity card of the seller, for whom a payee is filled in */
  idCardImg?: FileRecord[]
}

interface ReplacedCars {
  carOrderNo?: string
  /** "sell": for a sale */
  type?: 'sell'
}

/** Buying a car: the purchase, its payees, quick entry, pre-purchases. */
export const purchase = {
  'pages/carProcurement/index': page<PurchaseQuery>({ title: '车辆采购', button: { text: '草稿箱' } }),
  'pages/carProcurement/morePayee': page<PayeeForm, never, SellerPhotos>({
    title: '收款人信息',
    button: { text: '删除' },
  }),
  'pages/carProcurement/payeeList': page<
    PayeeList,
    never,
    SellerPhotos & { formData?: { kvrsFileDtoList?: FileRecord[] } }
  >({
    title: '收款人列表',
  }),
  'pages/carProcurement/selectReplaceCar': page<ReplacedCars, ReplaceableCar>({ title: '置换车匹配' }),
  'pages/purcEdit/index': page<{ carId: string; carOrderNo: string; compName?: string }>({ title: '采购修改' }),
  'pages/carFastEnter/index': page<CarEntry, EnteredCar>({ title: '车辆录入' }),
  'pages/carFastEnter/list': page<EnteredCars, StockCar>({ title: '选择车辆' }),
  'pages/prePurcMent/prePurcList/index': page<{}>({ title: '预采单' }),
  'pages/prePurcMent/prePurcAdd/index': page<{}>({ title: '新增预采单' }),
  'pages/prePurcMent/prePurcAdd/selectEnterCar': page<{}, StockCar>({ title: '选择已录入车辆' }),
  'pages/prePurcMent/prePurcDetail/index': page<{ prePurcNo: string }>({ title: '预采单详情' }),
  /** Nothing in the app opens it. */
  'pages/prePurcMent/prePurcDetail/prePurcUpdate': page<{ vinNo?: string }>({ title: '编辑预采单' }),
  'pages/prePurcMent/prePurcDetail/feeDetail': page<{ feeBatchNo: string }>({ title: '费用信息' }),
  'pages/prePurcMent/prePurcList/purcQueryPages': filterPage<PrePurchaseFilter>({
    title: '预采筛选',
  }),
}
