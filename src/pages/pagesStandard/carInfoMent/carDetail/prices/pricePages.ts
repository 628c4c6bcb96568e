import type { Amount } from '@/api/amount'
import { editStdOrdPurcPrice, editStdOrdSellPrice } from '@/api/carInfo'

/** What is different between the price a car was bought for and the one it was sold for. */
export interface PricePage {
  name: string
  /** under which query and car have the present price */
  given: 'purcPrice' | 'buyerPrice'
  warning: string
  save: (carOrderNo: string, price: Amount) => Promise<unknown>
}

export const saleWarning =
  '系统会根据销售合同自动统计销售价、根据销售收款自动记录费用流水，修改销售价后可能导致记账流水与销售价不一致，后续可自行修改记账流水'

export const purchasePrice: PricePage = {
  name: '采购价',
  given: 'purcPrice',
  warning:
    '系统会根据采购合同自动统计采购价、根据采购付款自动记录费用流水，修改后可能导致记账流水与采购价不一致，后续可自行修改记账流水',
  save: (carOrderNo, purcPrice) => editStdOrdPurcPrice({ carOrderNo, purcPrice }),
}

export const salePrice: PricePage = {
  name: '销售价',
  given: 'buyerPrice',
  warning: saleWarning,
  save: (carOrderNo, sellPrice) => editStdOrdSellPrice({ carOrderNo, sellPrice }),
}
