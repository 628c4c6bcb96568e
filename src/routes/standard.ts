import type { StdCarFilter } from '@/api/inventory'
import type { ListedPayee } from '@/api/payee'
import type { SigningCar } from '@/api/signing'
import type { AgreementRow } from '@/api/standardAgreement'
import type { StdCollectionFilter } from '@/api/standardCollection'
import type { StdPaymentFilter } from '@/api/standardPayment'
import type { PurchaseType } from '@/dict/purchaseType'
import type { OpenersFiles } from './common'
import { filterPage, page } from './page'

/** An agreement of an order's car. */
interface Agreement {
  carOrderNo: string
  bizNo: string
  /** purpose of the next payment or collection */
  qryType?: string
}

/** Money for one car; only with both the form opens with it. */
interface MoneyForCar {
  carOrderNo?: string
  carBrand?: string
  /** purpose of the money */
  qryType?: string
}

/** The same for one of its agreements. */
interface MoneyForAgreement extends MoneyForCar {
  bizNo?: string
}

/** Payees of a purchase. */
interface Payees {
  /** order or signing that they belong to */
  uuid: string
  bizNo?: string
  /** "01" a person sells, "02" a company */
  type?: string
  purcTyp?: PurchaseType | ''
}

interface Payee {
  /** order or signing of a new one */
  orderNo?: string
  /** one that is stored */
  id?: string
  type?: string
  purcTyp?: PurchaseType | ''
  /** to read only */
  purcEdit?: 'purcEdit'
}

/** Cars, collections and payments of the standard edition. */
export const standard = {
  'pages/pagesStandard/carInfoMent/carDetail/priceSign': page<{
    carId: string
    carOrderNo?: string
    /** the new prices wait for an approval */
    type?: 'PRO'
  }>({ title: '价格标记' }),
  'pages/pagesStandard/carInfoMent/carDetail/inventSts': page<{
    carId: string
    inventorySts: string
    sellPrice: string
    sellCompleteTime: string
  }>({ title: '库存状态' }),
  'pages/pagesStandard/carInfoMent/carList/index': page<{
    /** only cars of one status, or of one age: "0-15", "90" */
    carSts?: string
    carAge?: string
    /** "Z": no car can be added */
    carMercType?: string
  }>({ title: '车辆列表', refresh: true, button: { text: '新增车辆' } }),
  'pages/pagesStandard/carInfoMent/carDetail/index': page<{ carId: string }>({ title: '车辆详情' }),
  'pages/pagesStandard/carInfoMent/carDetail/carpayDetall': page<{ carOrderNo: string; qryType?: '01' }>({
    title: '采购付款',
    button: { icon: 'more' },
  }),
  'pages/pagesStandard/carInfoMent/carDetail/payDetail': page<Agreement>({}),
  'pages/pagesStandard/carInfoMent/carDetail/collDetail': page<Agreement>({}),
  'pages/pagesStandard/carInfoMent/carDetail/carcollDetall': page<{ carOrderNo: string; qryType?: '02' }>({
    title: '销售收款',
    button: { icon: 'more' },
  }),
  'pages/pagesStandard/carInfoMent/home/index': page({ title: '车辆管理', button: { text: '新增车辆' } }),
  'pages/pagesStandard/carInfoMent/carList/queryPages': filterPage<StdCarFilter>({
    title: '车辆筛选',
  }),
  'pages/pagesStandard/carInfoMent/carAdd/index': page<{
    /** the order of a car that is edited */
    carOrderNo?: string
    /** "back": to the opener once it is saved; the second one counts */
    back?: string
    navigate?: string
  }>({ title: '新增车辆' }),
  'pages/pagesStandard/carInfoMent/common/imageList': page<
    {
      /** "142" papers, "OUT" photos for customers, "INT" for the staff */
      type?: string
      /** to read only */
      disabled?: 'true'
    },
    never,
    OpenersFiles
  >({ title: '车辆照片管理', answers: true }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/carDetail/carFeeAdd/feeMent': page({
    title: '费用项管理',
    button: { text: '新增' },
  }),
  'pages/pagesStandard/carInfoMent/carDetail/carFeeAdd/feeAdd': page<{ id?: string; back?: 'update' }>({
    title: '费用项详情',
    button: { text: '删除' },
  }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/common/repCarInfo/index': page<{ carOrderNo: string }>({ title: '车辆信息' }),
  'pages/pagesStandard/carInfoMent/carDetail/mance/index': page<{
    /** "03" maintenance, "04" claims, "OFFL" an inspection */
    cnlTyp: string
    carOrderNo?: string
    /** a report that is edited */
    reportLogNo?: string
  }>({ title: '维保记录' }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/carDetail/mance/manceSelect': page<{}>({ title: '' }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/carDetail/indanger/index': page<{ carOrderNo: string }>({ title: '出险记录' }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/carDetail/indanger/indangerSelect': page<{}>({ title: '' }),
  'pages/pagesStandard/carInfoMent/carDetail/updatePrice': page<{ carOrderNo: string; purcPrice: string }>({
    title: '采购价',
  }),
  'pages/pagesStandard/carInfoMent/carDetail/updatesellPrice': page<{ carOrderNo: string; buyerPrice: string }>({
    title: '销售价',
  }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/carInfoMent/carDetail/offlineTestReport/index': page<{ carOrderNo: string }>({
    title: '线下检测报告',
  }),
  'pages/pagesStandard/payMent/payList/index': page({
    title: '付款管理',
    refresh: true,
    button: { text: '发起付款' },
  }),
  'pages/pagesStandard/payMent/payList/queryPages': filterPage<StdPaymentFilter>({
    title: '筛选',
  }),
  'pages/pagesStandard/payMent/payAdd/index': page<
    MoneyForAgreement & {
      /** a payment to make again */
      ordNo?: string
    }
  >({ title: '付款' }),
  'pages/pagesStandard/payMent/payDetail/index': page<{ ordNo: string }>({ title: '付款明细' }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/payMent/payAdd/selectCar': page<{ jrnType?: string }, SigningCar>({
    title: '采购付款',
    button: { text: '新增车辆' },
  }),
  'pages/pagesStandard/payMent/payee/morePayee': page<Payee & { traderPersonId?: string }>({
    title: '收款人信息',
    button: { text: '常用客户' },
  }),
  'pages/pagesStandard/payMent/payee/payeeList': page<
    Payees & {
      traderPersonId?: string
      /** to read only: the payees can't be changed, and not even opened */
      purcEdit?: 'purcEdit'
      dis?: 'preview'
    }
  >({ title: '收款人列表' }),
  'pages/pagesStandard/payMent/payAdd/feeList/morePayee': page<Payee>({ title: '新增收款人' }),
  'pages/pagesStandard/payMent/payAdd/feeList/payeeList': page<
    Payees & {
      /** name of the agreement; payees can be added to one on paper */
      isxianxia?: string
    },
    ListedPayee
  >({ title: '收款人' }),
  'pages/pagesStandard/collMent/collList/index': page<{
    modTyp?: string
    supplyStatus?: string
    relate?: string
    vinNo?: string
  }>({ title: '收款管理', refresh: true, button: { text: '发起收款' } }),
  'pages/pagesStandard/collMent/collAdd/index': page<MoneyForAgreement>({ title: '售车收款' }),
  'pages/pagesStandard/collMent/collAdd/otherColl': page<MoneyForCar>({ title: '其他费用收款' }),
  'pages/pagesStandard/collMent/collAdd/feeList': page<
    {
      catalogTyp: string
      /** "proColl": none can be added */
      feeTyp?: string
    },
    { id: number | string; feeNm: string }
  >({ title: '费用项', button: { text: '新增' } }),
  'pages/pagesStandard/collMent/collAdd/feeAdd': page<{
    catalogTyp?: string
    /** one that is stored, with "update" to change it */
    id?: string
    back?: string
    /** "pay": a way to pay */
    feeFlag?: string
  }>({ title: '费用项' }),
  'pages/pagesStandard/collMent/collDetail/index': page<{ id: string }>({
    title: '收款明细',
    refresh: true,
    button: { icon: 'more' },
  }),
  'pages/pagesStandard/collMent/refund/refundDetail': page<{ id: string }>({
    title: '退款明细',
    button: { text: '发起退款' },
  }),
  'pages/pagesStandard/collMent/refund/sponsorRefund': page<{ id: string }>({ title: '发起退款' }),
  'pages/pagesStandard/collMent/refund/sonRefundDetail': page<{ id: string }>({ title: '退款详情' }),
  /** Nothing in the app opens it. */
  'pages/pagesStandard/collMent/collAdd/selectCar': page<{ jrnType?: string }, SigningCar>({
    title: '关联车辆',
    button: { text: '新增车辆' },
  }),
  'pages/pagesStandard/collMent/collAdd/selectAgree': page<
    {
      carOrderNo: string
      /** the channel that the money takes */
      payMode: string
      /** "03" purchase agreements, "04" sale agreements */
      typ: '03' | '04'
    },
    AgreementRow
  >({ title: '关联协议', button: { text: '新增' } }),
  'pages/pagesStandard/collMent/collList/queryPages': filterPage<StdCollectionFilter>({
    title: '筛选',
  }),
  'pages/pagesStandard/common/dealExplain': page({ title: '交易模式说明' }),
}
