import type { SaleIncomeItem } from '@/api/fee'
import type { TradeIn } from '@/api/sale'
import type { PurchaseType } from '@/dict/purchaseType'
import { page } from './page'

interface SoldCar {
  carOrderNo: string
  /** the car's pre-sale */
  carBookOrdNo?: string
  purcTyp?: PurchaseType | ''
  ownerAccProperty?: string
  brokerId?: string
  /** "true": other sale income may be entered */
  sellFeeFlag: string
  /** "true": the trade mode may be changed */
  allowSellTransModeEditFlag: string
}

interface QuickSale extends SoldCar {
  /** a change of one */
  type?: 'update'
}

interface SaleForm extends SoldCar {
  /** a new sale, a change of one, or one that was returned */
  type: 'sell' | 'sellEdit' | 'back'
  /** "true": a deposit may be agreed on */
  signSellDepositFlg: string
  mileage?: string
  /** the buyer's intention that the sale fulfils */
  intenNo?: string
}

interface FixedForm extends Omit<SoldCar, 'allowSellTransModeEditFlag'> {
  /** "1": the sale was returned */
  back?: '1'
  signSellDepositFlg?: string
  mileage?: string
  intenNo?: string
}

interface IncomeItems {
  /** shows those of an order, to read only */
  carOrderNo?: string
  disable?: 'disable'
}

interface Transfer {
  carOrderNo: string
  /** how far the transfer has come */
  carTransSts?: string
  vinNo?: string
  carBrand?: string
}

/** Selling a car. */
export const sale = {
  /** Nothing in the app opens it. */
  'pages/carSell/index': page<FixedForm, never, { tradeIn: TradeIn }>({
    title: '车辆出售',
    button: { text: '草稿箱' },
  }),
  'pages/carSell/fastSell': page<QuickSale>({ title: '车辆快速出售' }),
  /** A new item, or the one that is handed over. It answers what takes its place: nothing once it is deleted. */
  'pages/carSell/feeItem/addFeeItem': page<{}, SaleIncomeItem[], { item?: SaleIncomeItem }>({
    title: '其他销售收入信息',
    button: { text: '删除' },
  }),
  'pages/carSell/feeItem/feeItemList': page<IncomeItems, SaleIncomeItem[], { feeList: SaleIncomeItem[] }>({
    title: '其他销售收入列表',
  }),
  'pages/carSale/index': page<Transfer>({ title: '卖出过户信息' }),
  'pages/carSale/additional': page<{ carOrderNo: string }>({ title: '过户人补录' }),
  'pages/sellEdit/index': page<SaleForm>({ title: '售车', button: { text: '草稿箱' } }),
}
