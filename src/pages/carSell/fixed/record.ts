import type { SaleApplication, SellerInfo, TradeIn } from '@/api/sale'
import { cityText } from '@/components/forms/template/accountKeys'
import { newSale, tradeOf } from '@/pages/carSell/sale/record'
import { setLegalSigner } from '@/pages/carSell/sale/useLegalSigner'
import type { QueryOf } from '@/routes'
import { emptyTexts } from '@/utils/emptyTexts'
import { lay } from '@/utils/lay'

/** A sale while its form is filled in. */
export interface SaleForm extends SaleApplication {
  /** VIN of a car in part payment that the order is linked with */
  replaceVinNo?: string
  /** whether the sale may have other income, and a deposit */
  sellFeeFlag: boolean
  signSellDepositFlg: boolean
}

export type Query = Partial<QueryOf<'pages/carSell/index'>>

export const emptyForm = (query: Query) =>
  ({
    ...newSale(query),
    ...emptyTexts(['sellCustomerSourceId', 'sellCustomerSourceRemark', 'sellCarDeposit', 'replaceCarSellAmt']),
    sellSignerList: [],
    sellDepositSignerList: [],
    kvrsFileDtoList: [],
  }) as unknown as SaleForm

const tradedIn = ({ purcReplaceCarFlg: carReplaceFlg, purcReplaceCarInfo: car }: TradeIn) => ({
  carReplaceFlg,
  ...(carReplaceFlg === 'Y' &&
    car && {
      sellAmt: car.replaceCarSellAmt,
      replaceCarSellAmt: car.purcPrice,
      replaceCarBrand: car.carBrand,
      replaceVinNo: car.vinNo,
      purcReplaceCarOrderNo: car.carOrderNo,
    }),
})

interface Known {
  info: SellerInfo & { sellRemark?: string }
  tradeIn?: TradeIn
  /** the sale is stored and goes again */
  isReturned: boolean
}

/** Lays over a form what is known of the sale. */
export function layKnown(form: SaleForm, { info, tradeIn = {}, isReturned }: Known) {
  lay({ replaceCarSellDdtAmt: tradeIn.replaceCarSellDdtAmt }, form)
  if (isReturned) {
    const { buyerInfoVo: buyer, salesperson, salePerson, templateCode, replaceCarSellDdtAmt } = info
    const { sellRemark, sellRemarkFormParms } = info
    const selectBankProCity = cityText(buyer?.accountProvince, buyer?.accountCity) || null
    lay(buyer, form)
    lay({ salesperson, salePerson, templateCode, replaceCarSellDdtAmt, selectBankProCity }, form)
    lay({ sellRemark, sellRemarkFormParms }, form)
  } else setLegalSigner(form)
  lay(tradeOf(info), form)
  lay(tradedIn(tradeIn), form)
}
