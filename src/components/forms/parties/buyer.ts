/*
 * Describes the buying side of a signing as one object: its rows, starting values, papers, and how
 * it is read and saved. Values under `own` belong to the buyer, those under `ofCar` to this one
 * sale, so that a client can be taken over without a price. Orders and frequent clients are read
 * and saved by different calls, the latter marked with `perTyp` "02".
 */
import { qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { queryBuyerOne, saveBuyer } from '@/api/signingParty'
import { cityText } from '@/components/forms/template/accountKeys'
import { wanted } from '@/composables/usePageRecord'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { buyerRows } from './buyerRows'
import type { PartyQuery, Side } from './side'

/** A new buyer starts from the one that the order has. A signing without a buyer shows nobody else's. */
async function readBuyer({ carOrderNo = '', traderPersonId, id, disable }: PartyQuery) {
  if (disable && id && !traderPersonId) return {}
  const asked = queryBuyerOne({ carOrderNo, traderPersonId, id })
  // Only a request for a certain person goes through `wanted`. No answer becomes an empty record,
  // so the next line can read from it.
  const buyer = (await (traderPersonId ? wanted(asked) : asked)) ?? {}
  // 江苏省 and 苏州市 give 江苏省--苏州市. If the city is missing, the joined text is empty and the stored one
  // stays.
  return { ...buyer, selectBankProCity: cityText(buyer.accountProvince, buyer.accountCity) || buyer.selectBankProCity }
}

export const buyer: Side = {
  type: 'sellType',
  company: 'C',
  rows: buyerRows,
  // Name and document number of whichever type is set; anything but "C" counts as a person.
  identity: ({ sellType, perName, perIdCard, compName, buyerCompCode }) =>
    sellType === 'C' ? [compName, buyerCompCode] : [perName, perIdCard],
  own: {
    sellType: 'P',
    ownerFlg: 'Y',
    ...emptyTexts(['perName', 'perIdCard', 'perPhone', 'compName', 'buyerCompCode', 'dutyParagraph', 'compPhone']),
    ...emptyTexts(['address', 'legalNm', 'legalIdCard', 'legalPhone', 'ownerNm', 'ownerIdCard']),
    ...emptyTexts(['accountNo', 'acctBnk', 'acctBrBnk', 'acctBrBnkNo', 'settleAccountType']),
    ...emptyTexts(['selectBankProCity', 'accountProvince', 'accountCity']),
  },
  ofCar: {
    legalSignFlg: 'N',
    ...emptyTexts(['mileage', 'templateCode', 'sellAmt', 'paymentTyp', 'downPayment', 'balancePaymentDate']),
    ...emptyTexts(['bankLoanAmount', 'contractFormParms', 'sellRemarkFormParms']),
  },
  fileTypes: [
    fileTypes.buyerIdFront,
    fileTypes.buyerIdBack,
    fileTypes.buyerBusinessLicence,
    fileTypes.newOwnerBusinessLicence,
    fileTypes.newOwnerIdFront,
    fileTypes.newOwnerIdBack,
    fileTypes.legalIdFront,
    fileTypes.legalIdBack,
  ],
  papers: {
    businessLicense: fileTypes.buyerBusinessLicence,
    idCardPos: fileTypes.buyerIdFront,
    idCardOpp: fileTypes.buyerIdBack,
  },

  // Without an order number nothing is requested.
  read: (query) => (query.carOrderNo ? readBuyer(query) : undefined),
  ofOrder: queryBuyerOne,
  // The buyer is nested in the client's answer, and only that part is handed on.
  readClient: async (id) => (await qryFrqtCust({ id, perTyp: '02' })).signBuyRspVo,
  save: ({ carOrderNo = '', id }, carSellApplyReqDto, kvrsFileDtoList) =>
    saveBuyer({ ordBizStandardReqVo: { carOrderNo, id }, carSellApplyReqDto, kvrsFileDtoList }),
  saveClient: (kvrsCarSellReqDto, kvrsFileDtoList) =>
    saveTraPubFrqtCust({ perTyp: '02', kvrsCarSellReqDto, kvrsFileDtoList }),
}
