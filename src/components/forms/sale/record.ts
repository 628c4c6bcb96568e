import type { SaleIncomeItem } from '@/api/fee'
import type { SaleApplication, SellerInfo } from '@/api/sale'
import { cityText } from '@/components/forms/template/accountKeys'
import type { QueryOf } from '@/routes'
import { hasPermi } from '@/store/permission'
import { useUserStore } from '@/store/user'
import { emptyTexts } from '@/utils/emptyTexts'
import { joinGroups } from '@/utils/files/fileGroups'
import { sumOf } from '@/utils/format'
import { lay } from '@/utils/lay'

/** A sale while its form is filled in, with what decides which fields there are. */
export interface SaleForm extends SaleApplication {
  showSalePerson?: boolean
  /** what the page is for, as its opener says */
  pageType?: string
  /** whether the sale may have a deposit, and other income */
  signSellDepositFlg?: boolean
  sellFeeFlag?: boolean
  /** collections of the pre-sale that the user doesn't want to deduct, for drafts alone */
  untickedRecOrdList?: string[]
}

/** Who is signed in sells the car, until somebody else is chosen. */
export function sellerNow() {
  const { carUserId: salesperson, name: salePerson } = useUserStore()
  return { salesperson, salePerson }
}

type Query = Partial<QueryOf<'pages/sellEdit/index'>>

/** What a page knows better than any stored sale. */
export const ownFields = ({ sellFeeFlag, signSellDepositFlg, ...query }: Query) => ({
  showSalePerson: hasPermi('allocation:sellPerson'),
  signSellDepositFlg: signSellDepositFlg === 'true',
  sellFeeFlag: sellFeeFlag === 'true',
  pageType: query.type ?? '',
  carOrderNo: query.carOrderNo ?? '',
  // A stored sale keeps its own where the opener tells none.
  ...(query.carBookOrdNo && { carBookOrdNo: query.carBookOrdNo }),
})

/** A sale before anything is known of it but what its opener tells. */
export const newSale = (query: Query): SaleForm => ({
  ...emptyTexts(['perName', 'perPhone', 'perIdCard', 'compName', 'compPhone', 'buyerCompCode', 'dutyParagraph']),
  ...emptyTexts(['address', 'legalNm', 'legalIdCard', 'legalPhone', 'ownerNm', 'ownerIdCard', 'settleAccountType']),
  ...emptyTexts(['accountNo', 'acctBnk', 'selectBankProCity', 'acctBrBnk', 'acctBrBnkNo']),
  ...emptyTexts(['traderTyp', 'ownerAccProperty', 'brokerId', 'sellAmt', 'sellPrice', 'sellCarOtherFee', 'paymentTyp']),
  ...emptyTexts(['downPayment', 'balancePaymentDate', 'bankLoanAmount', 'sellRemarkFormParms', 'templateCode']),
  ...emptyTexts(['contractFormParms', 'sellDepositTemplateCode', 'sellDepositContractFormParams']),
  ...emptyTexts(['purcReplaceCarOrderNo', 'purcReplaceVinNo', 'replaceVinNo', 'replaceCarBrand', 'carBookOrdNo']),
  ...emptyTexts(['replaceCarSellDdtAmt', 'sellReplacePurcPrice']),
  ...sellerNow(),
  ...ownFields(query),
  sellType: 'P',
  ownerFlg: 'Y',
  legalSignFlg: 'Y',
  resignSellDepositFlg: 'Y',
  perCerType: 'IDCARD',
  ownerCerType: 'IDCARD',
  sellSignMethod: 'ONLINE',
  installmentFlg: 'N',
  carReplaceFlg: 'N',
  tagIdList: [],
  sellOfflineContractFileDtoList: [],
  mileage: query.mileage ?? '',
  intenNo: query.intenNo ?? '',
})

/** What a new sale takes over from the purchase of its car. */
export const tradeOf = ({
  ownerAccProperty,
  traderTyp,
  brokerId,
  traderName,
  saleInvoicePrice,
  ...info
}: SellerInfo) => ({
  ownerAccProperty,
  traderTyp,
  brokerId,
  traderName,
  saleInvoicePrice,
  tagIdList: info.tagIdList,
})

/** Other income of a sale, with its total. */
export const incomeWithTotal = (items: SaleIncomeItem[]) => ({
  sellOtherFeeList: items,
  sellCarOtherFee: sumOf(items.map(({ feeAmt }) => feeAmt)).toFixed(2),
})

/** The same of a stored sale. */
export const incomeOf = (items: SaleIncomeItem[]) => (items.length ? incomeWithTotal(items) : {})

/** All files of a draft. The fixed form sends the contract on paper by itself. */
export const filesOfDraft = ({ kvrsFileDtoList, sellOfflineContractFileDtoList }: Partial<SaleApplication>) =>
  joinGroups(kvrsFileDtoList, sellOfflineContractFileDtoList)

/** Lays a stored sale over its form. The photos of a contract on paper are among its files. */
export function layStored(form: object, { buyerInfoVo: buyer, ...sale }: SellerInfo) {
  const { sellOfflineContractFileRspVo: papers, ordCarFiles: _, ...fields } = sale
  lay(fields, form)
  lay(buyer, form)
  const isOnPaper = (buyer?.sellSignMethod ?? sale.sellSignMethod) === 'OFFLINE'
  Object.assign(form, {
    selectBankProCity: cityText(buyer?.accountProvince, buyer?.accountCity),
    kvrsFileDtoList: joinGroups(buyer?.kvrsFileDtoList, isOnPaper ? papers : []),
  })
}
