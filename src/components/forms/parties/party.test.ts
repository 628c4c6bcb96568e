/*
 * Checks sellers and buyers through the `Side` that describes each: the first message a form
 * gives, what is sent, what a frequent client brings, and where papers and the place of a bank end
 * up. The sample parties are spread into one another, so a value changed in `person` also changes
 * `company` and the cases made from it. Requests are answered by a stub given to `sendWith`.
 */
import { expect, test } from 'vitest'
import { sendWith } from '@/api/endpoint'
import { firstMistake } from '@/components/forms/car-form-dynamic/submission'
import { buyer } from './buyer'
import { seller, sentSeller } from './seller'
import { ownOf, papersOf, type Party, type Side } from './side'

/**
 * The flag says that somebody else is the owner, but no owner is given: this must pass without a
 * message.
 */
const person: Party = {
  sellerTyp: '01',
  sellerName: '马骏',
  sellerIdCrad: '31010419820316002X',
  sellerTel: '02152347788',
  ownerFlg: 'N',
}
const company: Party = { ...person, sellerTyp: '02', sellerCompCode: '9'.repeat(32), legalSignFlg: 'N' }
const buyingPerson: Party = { sellType: 'P', perName: '黄志强', perIdCard: 'H038', perPhone: '13862107733' }
/**
 * Numbers as short as "91" and "1391" will do, because these rows only ask that something is
 * filled in.
 */
const buyingCompany: Party = {
  sellType: 'C',
  compName: '恒达',
  buyerCompCode: '91',
  legalNm: '俞海燕',
  legalIdCard: '32',
  legalPhone: '1391',
}

// Identity numbers of 18 and of 15 characters pass for a seller, one of 16 does not. The same
// landline is fine for a seller and refused for a buyer.
test.each<[string, Side, Party, string]>([
  ['a seller whose owner is still unknown', seller, person, ''],
  ['an old identity number', seller, { ...person, sellerIdCrad: '310104820316002' }, ''],
  ['an identity number of 16 digits', seller, { ...person, sellerIdCrad: '3101048203160021' }, '请输入正确的身份证号'],
  ['a phone of 9 digits', seller, { ...person, sellerTel: '021523477' }, '请输入正确的手机号或区号+座机号'],
  ['a company whose legal representative is unknown', seller, company, ''],
  ['a company without its code', seller, { ...company, sellerCompCode: '' }, '请输入售车人证件号'],
  ['a buyer with any identity number', buyer, buyingPerson, ''],
  ['a buyer with a landline', buyer, { ...buyingPerson, perPhone: '02152347788' }, '请输入正确的手机号'],
  ['a company that buys', buyer, buyingCompany, ''],
  ['nobody who signs for it', buyer, { ...buyingCompany, legalPhone: '' }, '请输入法人联系电话'],
])('%s', (_, { rows, type }, party, message) => {
  // The party's own type picks the rows to check; no mistake at all counts as an empty message.
  expect(firstMistake(rows[party[type]!]!, party)?.message ?? '').toBe(message)
})

// `both` holds values of a person and of a company. What doesn't fit the type is sent as an empty
// text, not left out.
test('a seller is sent without what he had as one of the other type', () => {
  const both = { ...company, legalNm: '顾晓雯', sellerRecName: '马骏' }
  expect(sentSeller({ ...both, sellerTyp: '01' })).toMatchObject({
    sellerName: '马骏',
    sellerIdCrad: person.sellerIdCrad,
    sellerCompCode: '',
    legalSignFlg: '',
    legalNm: '',
  })
  expect(sentSeller(both)).toMatchObject({ sellerIdCrad: '', sellerRecName: '', legalSignFlg: 'N', legalNm: '顾晓雯' })
})

// `sellAmt` belongs to the sale, so it is dropped along with the ids. The undefined `perName`
// becomes empty, and the missing `ownerFlg` takes its default "Y".
test('a frequent client brings himself, and neither a car nor a price', () => {
  const client = { id: 'QYR1', carOrderNo: 'OD1', sellType: 'C', compName: '恒达', perName: undefined, sellAmt: '5' }
  const own = ownOf(buyer, client)
  expect(own).toMatchObject({ sellType: 'C', compName: '恒达', perName: '', acctBnk: '', ownerFlg: 'Y' })
  expect(['id', 'carOrderNo', 'sellAmt', 'legalSignFlg'].filter((name) => name in own)).toEqual([])
})

// The stored names are the same for everybody. The place of the licence depends on the side, while
// companies share the places of the identity card on both sides.
test.each<[string, Side, Party, string[]]>([
  ['a person who sells', seller, { sellerTyp: '01' }, ['152', '143', '144']],
  ['a company that sells', seller, { sellerTyp: '02' }, ['152', '222', '223']],
  ['a person who buys', buyer, { sellType: 'P' }, ['153', '147', '148']],
  ['a company that buys', buyer, { sellType: 'C' }, ['153', '222', '223']],
])('the papers of %s have places of their own', (_, side, client, places) => {
  const papers = ['businessLicense', 'idCardPos', 'idCardOpp']
  const kvrsFileRespVos = papers.map((fileType) => ({ fileType, filePathVoList: [] }))
  expect(papersOf(side, { ...client, kvrsFileRespVos }).map(({ fileType }) => fileType)).toEqual(places)
})

// Sellers join province and city with one dash, buyers with two. Without a city both keep the
// stored 南京 and don't show the province alone.
test.each([
  ['苏州市', '江苏省-苏州市', '江苏省--苏州市'],
  [null, '南京', '南京'],
])('the place of a bank in %s is told in full or not at all', async (city, ofClient, ofBuyer) => {
  const record = { selectBankProCity: '南京', accountProvince: '江苏省', accountCity: city }
  // Sellers are read from the nested record and the `settle` fields, buyers from the flat ones, so
  // one answer holding both shapes serves the two reads.
  const client = { signSaleRspVo: record, settleAccountProvince: '江苏省', settleAccountCity: city }
  sendWith(async () => ({ data: { ...record, ...client } }))
  expect((await seller.readClient('KH1'))?.selectBankProCity).toBe(ofClient)
  expect((await buyer.read({ carOrderNo: 'OD1' }))?.selectBankProCity).toBe(ofBuyer)
})
