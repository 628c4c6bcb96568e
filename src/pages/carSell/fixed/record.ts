/*
 * Makes an empty sale and lays over it what is known from the order, the stored buyer and a linked
 * car. The order of the layers in layKnown decides which source wins, as a later one replaces an
 * earlier one.
 */
import type { FileRecord } from '@/api/files'
import type { SellerInfo, TradeIn } from '@/api/sale'
import { newSale, type SaleForm, tradeOf } from '@/components/forms/sale/record'
import { setLegalSigner } from '@/components/forms/sale/useLegalSigner'
import { cityText } from '@/components/forms/template/accountKeys'
import type { QueryOf } from '@/routes'
import { emptyTexts } from '@/utils/emptyTexts'
import { lay } from '@/utils/lay'

/** A sale in the fixed form, which edits its files in place. */
export interface FixedSale extends SaleForm {
  kvrsFileDtoList: FileRecord[]
}

export type Query = Partial<QueryOf<'pages/carSell/index'>>

/**
 * Every call makes new lists, so forms that edit their files in place don't share them.
 */
export const emptyForm = (query: Query): FixedSale => ({
  ...newSale(query),
  ...emptyTexts(['sellCustomerSourceId', 'sellCustomerSourceRemark', 'sellCarDeposit']),
  ...emptyTexts(['replaceCarOrderNo', 'replaceCarSellAmt']),
  sellSignerList: [],
  sellDepositSignerList: [],
  kvrsFileDtoList: [],
})

/**
 * The amounts change names: a car with replaceCarSellAmt 90,000 and purcPrice 52,000 gives sellAmt
 * 90,000 and replaceCarSellAmt 52,000.
 */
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
export function layKnown(form: FixedSale, { info, tradeIn = {}, isReturned }: Known) {
  // Laid first, so that the stored deduction of a returned sale can replace it.
  lay({ replaceCarSellDdtAmt: tradeIn.replaceCarSellDdtAmt }, form)
  if (isReturned) {
    const { buyerInfoVo: buyer, salesperson, salePerson, templateCode, replaceCarSellDdtAmt } = info
    const { sellRemark, sellRemarkFormParms } = info
    const selectBankProCity = cityText(buyer?.accountProvince, buyer?.accountCity) || null
    lay(buyer, form)
    // Must follow the buyer, whose own salesperson may be out of date.
    lay({ salesperson, salePerson, templateCode, replaceCarSellDdtAmt, selectBankProCity }, form)
    lay({ sellRemark, sellRemarkFormParms }, form)
  } else setLegalSigner(form)
  lay(tradeOf(info), form)
  // Comes last so that a linked car's price beats the stored one. Without a trade the flag is
  // undefined, and the stored one stays.
  lay(tradedIn(tradeIn), form)
}
