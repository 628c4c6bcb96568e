/*
 * Joins a sale and the entry of its car into one flat record, and makes the empty one that a new
 * form starts from. Both halves share a level, so a key they have in common is one value. The
 * types come from the sale form and the API, and `newSale` gives the starting values.
 */
import type { FileRecord } from '@/api/files'
import type { ReplacementCar } from '@/api/orderForm'
import type { QuickEntry } from '@/api/quickEnter'
import { type SaleForm, sellerNow } from '@/components/forms/sale/record'
import { emptyTexts } from '@/utils/emptyTexts'

/** A sale that also tells of its car, which may still have to be bought. */
export type ConsignedSale = SaleForm &
  QuickEntry &
  Pick<ReplacementCar, 'carSellReplaceFlg'> & {
    /** holder of the car's papers */
    sellerName?: string
    sellerIdCrad?: string
    /** a remark on where the buyer comes from */
    cusSource?: string
    /**
     * Required here, so that code working on this record can go through the files without a check
     * for undefined; a new sale starts with an empty list.
     */
    kvrsFileDtoList: FileRecord[]
  }

/**
 * A function rather than a constant, so each form gets arrays of its own and `sellerNow` is asked
 * at that moment. Order matters: `sellerNow` follows the empty texts and wins over them, and the
 * three lists come last.
 */
export const newSale = (): ConsignedSale => ({
  ...emptyTexts(['carOrderNo', 'ownerAccProperty', 'traderId', 'sellSignMethod', 'carCatetory']),
  ...emptyTexts(['sellCustomerSourceId', 'cusSource', 'sellType', 'perCerType', 'perName', 'perIdCard', 'perPhone']),
  ...emptyTexts(['compName', 'buyerCompCode', 'accountNo', 'acctBnk', 'selectBankProCity', 'acctBrBnk']),
  ...emptyTexts(['legalSignFlg', 'legalNm', 'legalIdCard', 'legalPhone', 'ownerFlg', 'ownerCerType']),
  ...emptyTexts(['address', 'compPhone', 'ownerNm', 'ownerIdCard', 'vinNo', 'carBrandModel', 'carNo']),
  ...emptyTexts(['carVehicleType', 'registrationNo', 'carBrand', 'carGuidePrice', 'appeColor', 'mileage']),
  ...emptyTexts(['firstLicDt', 'carProp', 'fuelTyp', 'carBodyType', 'engineNo', 'carDescription']),
  ...emptyTexts(['carDescriptionOut', 'carOpention', 'carTransNum', 'carKeyNum', 'carCompulsoryInsureFlg']),
  ...emptyTexts(['carCompulsoryInsureDueDt', 'carBusinessInsureFlg', 'carBusinessInsureDueDt']),
  ...emptyTexts(['carAnnualInspectDueDt', 'sellAmt', 'installmentFlg', 'downPayment', 'bankLoanAmount']),
  ...emptyTexts(['installmentPeriods', 'installmentCompName', 'installmentRateMonth', 'financierNm']),
  ...emptyTexts(['saleRebateRatio', 'financeRebate', 'sellRemarkFormParms', 'carReplaceFlg']),
  ...emptyTexts(['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceCarBrand', 'replaceCarSellAmt']),
  ...emptyTexts(['replaceCarSellDdtAmt', 'templateCode', 'contractFormParms']),
  ...sellerNow(),
  tagIdList: [],
  sellSignerList: [],
  kvrsFileDtoList: [],
})
