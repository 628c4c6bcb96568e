import { page } from './page'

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
  /** "AI": for a valuation */
  use?: string
  toPageKey?: string
}

interface PurchaseQuery {
  /** preset plan: "01" with a loan, "02" affiliated, "03" own */
  type?: string
  /** a car that is known already, with the order whose payees it takes over or that is sent again */
  carId?: string
  carOrderNo?: string
  compName?: string
  /** a returned purchase is sent again */
  back?: 'back'
}

interface PayeeList {
  /** key under which the payees are kept */
  uuid: string
  /** "01" the seller is a person, "02" a company */
  type: string
  purcTyp?: string
}

interface PayeeForm extends Pick<PayeeList, 'type' | 'purcTyp'> {
  /** a new payee, and the key it is kept under */
  add?: 'add'
  orderNo?: string
  /** a stored payee */
  id?: string
}

interface ReplacedCars {
  carOrderNo?: string
  /** "sell": for a sale */
  type?: string
  toPageKey?: string
}

/** Buying a car: the purchase, its payees, quick entry, pre-purchases. */
export const purchase = {
  'pages/carProcurement/index': page<PurchaseQuery>({ title: '车辆采购', button: { text: '草稿箱' } }),
  'pages/carProcurement/morePayee': page<PayeeForm>({ title: '收款人信息', button: { text: '删除' } }),
  'pages/carProcurement/payeeList': page<PayeeList>({ title: '收款人列表' }),
  'pages/carProcurement/selectReplaceCar': page<ReplacedCars>({ title: '置换车匹配', answers: true }),
  'pages/purcEdit/index': page<{ carId: string; carOrderNo: string; compName?: string }>({ title: '采购修改' }),
  'pages/carFastEnter/index': page<CarEntry>({ title: '车辆录入' }),
  'pages/carFastEnter/list': page<EnteredCars>({ title: '选择车辆', answers: true }),
  'pages/prePurcMent/prePurcList/index': page<{}>({ title: '预采单' }),
  'pages/prePurcMent/prePurcAdd/index': page<{}>({ title: '新增预采单' }),
  'pages/prePurcMent/prePurcAdd/selectEnterCar': page<{}>({ title: '选择已录入车辆', answers: true }),
  'pages/prePurcMent/prePurcDetail/index': page<{ prePurcNo: string }>({ title: '预采单详情' }),
  'pages/prePurcMent/prePurcDetail/prePurcUpdate': page<{ vinNo?: string }>({ title: '编辑预采单' }),
  'pages/prePurcMent/prePurcDetail/feeDetail': page<{ feeBatchNo: string }>({ title: '费用信息' }),
  'pages/prePurcMent/prePurcList/purcQueryPages': page<{}>({ title: '预采筛选', answers: true }),
}
