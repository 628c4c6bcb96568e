/*
 * Supplies the seller's version of Side: his rows, blank values, file types and calls to the
 * server, so that code written for a Side can handle him like a buyer. A stored seller arrives
 * through `read` or `ofOrder`, a frequent client through `readClient`. On the way out `save`
 * passes the party through sentSeller, which blanks what belongs to the other type. The blank
 * values in `own` also tell ownOf which keys to copy from a frequent client, so adding a key there
 * changes both.
 */
import { qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { accountIn, ownAccount } from '@/api/payee'
import { querySellerOne, saveSeller } from '@/api/signingParty'
import { payeeAccount } from '@/components/forms/payees/payeeFields'
import { emptyPlace } from '@/components/forms/template/accountKeys'
import { wanted } from '@/composables/usePageRecord'
import { fileTypes } from '@/dict/fileTypes'
import { emptyTexts } from '@/utils/emptyTexts'
import { sellerRows } from './sellerRows'
import type { Party, Side } from './side'

/** What only a company has, and what only a person. */
const ofCompany = emptyTexts(['sellerCompCode', 'legalSignFlg', 'legalNm', 'legalIdCard', 'legalPhone'])
/**
 * These are empty values and not missing keys, because they have to overwrite what a company still
 * carries when sentSeller spreads them over it. `own` spreads them too, so a key added here is
 * also copied from a frequent client.
 */
const ofPerson = {
  sellerIdCrad: '',
  ...ownAccount(emptyTexts(['name', 'idCardNo', 'issued', 'expires', 'phone'])),
}

/** The seller as he is sent: without what he had as one of the other type. */
export const sentSeller = (seller: Party): Party => ({
  ...seller,
  ...(seller.sellerTyp === '02' ? ofPerson : ofCompany),
})

/**
 * legalSignFlg stands in `ofCar` and not in `own`, so ownOf doesn't take it from a frequent
 * client. A new seller starts with 'Y', yet one who stays a person is sent with it blank, since
 * ofCompany covers it.
 */
export const seller: Side = {
  type: 'sellerTyp',
  company: '02',
  rows: sellerRows,
  // isAnother compares these place by place, and one equal value is enough to count as the same
  // party: a corrected number under an unchanged name doesn't make him another. Keep the order and
  // the number of places the same for both types.
  identity: ({ sellerTyp, sellerName, sellerIdCrad, sellerCompCode }) => [
    sellerName,
    sellerTyp === '02' ? sellerCompCode : sellerIdCrad,
  ],
  own: {
    sellerTyp: '01',
    ownerFlg: 'Y',
    ...emptyTexts(['sellerName', 'sellerTel', 'sellerAddress', 'ownerNm', 'ownerIdCard', 'selectSubbranchBank']),
    ...emptyTexts(['sellerCompCode', 'legalNm', 'legalIdCard', 'legalPhone']),
    ...ofPerson,
    ...ownAccount({ kind: '01', ...emptyTexts(['accountNo', 'bank']), ...emptyPlace(payeeAccount) }),
  },
  ofCar: {
    legalSignFlg: 'Y',
    ...emptyTexts(['sellerCarNo', 'carConditionDamageAmt', 'carAccidentDamageAmt', 'carConditionInfos']),
  },
  fileTypes: [
    fileTypes.sellerIdFront,
    fileTypes.sellerIdBack,
    fileTypes.ownerIdFront,
    fileTypes.ownerIdBack,
    fileTypes.ownerConsentVideo,
    fileTypes.ownerBusinessLicence,
    fileTypes.sellerBusinessLicence,
    fileTypes.legalIdFront,
    fileTypes.legalIdBack,
  ],
  papers: {
    businessLicense: fileTypes.sellerBusinessLicence,
    idCardPos: fileTypes.sellerIdFront,
    idCardOpp: fileTypes.sellerIdBack,
  },

  // Asks the server only when both the order number and the person's id are there; an empty text
  // counts as missing. Otherwise the result is undefined, which Side allows where nothing can be
  // stored yet.
  read: ({ carOrderNo, traderPersonId, bizNo, id }) =>
    carOrderNo && traderPersonId ? wanted(querySellerOne({ carOrderNo, traderPersonId, bizNo, id })) : undefined,
  ofOrder: querySellerOne,

  // Without a signSaleRspVo the result is empty and nothing is spread. Province and city are
  // joined only when both are known, 'A' and 'B' giving 'A-B'; with one missing, a falsy value is
  // spread, which adds no key.
  async readClient(id) {
    const client = await qryFrqtCust({ id, perTyp: '01' })
    const { signSaleRspVo, province, city } = accountIn(client)
    return signSaleRspVo && { ...signSaleRspVo, ...(province && city && { selectBankProCity: `${province}-${city}` }) }
  },

  // sentSeller makes a copy at the last moment, so the form's own record keeps the values of the
  // other type and switching back loses nothing. The default for carOrderNo covers undefined, not
  // null.
  save: ({ carOrderNo = '', modTyp, id }, party, kvrsFileDtoList) =>
    saveSeller({ ordBizStandardReqVo: { carOrderNo, modTyp, id }, signSaleVo: sentSeller(party), kvrsFileDtoList }),

  // perTyp has to stay the same as in readClient. The party goes out as it was handed in, without
  // sentSeller.
  saveClient: (signSaleDto, kvrsFileDtoList) => saveTraPubFrqtCust({ perTyp: '01', signSaleDto, kvrsFileDtoList }),
}
