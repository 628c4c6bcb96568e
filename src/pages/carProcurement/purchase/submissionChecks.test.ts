/*
 * Checks what is demanded or asked before a purchase is sent, and the form in which it is sent.
 * Most cases build a small record, turn it into an application and look for the first demand that
 * is not met, since that is what the user is told. Others call the question functions directly
 * with a record. The rest follow the files and the fields of the parties into the sent data and,
 * for files, back from a draft.
 */
import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import { asSent } from '@/api/files'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { applicationOf } from './application'
import { filesInForm } from './files'
import { demandsOn, ownerQuestion, paperQuestion, partnersQuestion } from './submissionChecks'

/**
 * The file is required in each case; only its visibility varies, because a required file that is
 * hidden must not block the purchase.
 */
const wants = (name: string, isShow = true): FieldConfig => ({ name, isShow, isRequired: true })
const person = { sellerTyp: '01', sellerName: '顾晓雯', ownerFlg: 'Y', legalSignFlg: 'Y' } as Seller
const company = { ...person, sellerTyp: '02', sellerName: '捷运租赁公司' }
const photo = (fileType: string) => ({ fileType, filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] })

/**
 * The seller is set last, so nothing in the changes can replace it. The cast is needed because
 * only the fields that matter here are given.
 */
const record = (changes: object, seller = person) =>
  ({
    purcSignMethod: 'ONLINE',
    templateCode: 'M0301',
    carCatetory: 'SECOND_HAND_CAR',
    ...changes,
    signSaleVo: seller,
  }) as PurchaseApplication

/**
 * Files are named by type alone and each gets one photo. They pass through applicationOf, which
 * matters for type 113: the demand for a paper contract looks in a list of its own and not among
 * the other files.
 */
const whole = (changes: object, seller?: Seller, types: string[] = []) =>
  applicationOf(record({ ...changes, kvrsFileDtoList: types.map(photo) }, seller), 'K1')

// An undefined message means that every demand is met. An exchange with the amount '0' takes
// nothing off the price, so no car has to be named for it. The page of the driving licence is
// demanded only of a person who sells a used car, which is why the company and the new car pass
// without it.
test.each<[string, PurchaseApplication, FieldConfig[], string | undefined]>([
  ['a complete purchase', whole({}), [], undefined],
  [
    'an amount that no car is given for',
    whole({ carReplaceFlg: 'Y', replaceCarPurcDdtAmt: '20000' }),
    [],
    '请输入销售车架号',
  ],
  ['a preset exchange', whole({ carReplaceFlg: 'Y', replaceCarPurcDdtAmt: '0' }), [], undefined],
  [
    'a shared car without partners',
    whole({ partnershipCarFlg: 'Y', carPartnerVoList: [] }),
    [],
    '请至少添加一个合伙人',
  ],
  [
    'partners who stay as they are',
    whole({ partnershipCarFlg: 'Y', carPartnerVoList: [], carPartnerInfoUptFlg: 'N' }),
    [],
    undefined,
  ],
  ['brokerage without a broker', whole({ ownerAccProperty: 'PRIVATE' }), [], '经纪模式经纪方不能为空'],
  ['no page of the licence', whole({}), [wants('carVicePage')], '请上传行驶证副页'],
  ['a page of the licence', whole({}, person, ['178']), [wants('carVicePage')], undefined],
  ['a new car without licence', whole({ carCatetory: 'NEW_CAR' }), [wants('carVicePage')], undefined],
  ['a company without licence', whole({}, company), [wants('carVicePage')], undefined],
  ['a video that nobody sees', whole({}), [wants('inspection_report_pic', false)], undefined],
  ['no template', whole({ templateCode: '' }), [], '请选择电子合同'],
  ['a signer without a name', whole({ signerList: [{ signatoryType: 'P', name: '' }] }), [], '请完善签约人信息'],
  ['a company that signs on paper', whole({ templateCode: '' }, { ...company, legalSignFlg: 'N' }), [], undefined],
  ['no paper', whole({ purcSignMethod: 'OFFLINE' }), [wants('car_purc_contract_pic')], '请上传车辆采购合同'],
  [
    'a contract on paper',
    whole({ purcSignMethod: 'OFFLINE' }, person, ['113']),
    [wants('car_purc_contract_pic')],
    undefined,
  ],
])('what is said to %s', (_, application, configs, message) => {
  // The second entry of a demand may be any truthy value, such as an id or a length, and the third
  // is its message. The order of the demands decides which message is found.
  const demands = demandsOn({ application, configs, asksForFields: false })
  expect(demands.find(([, met]) => !met)?.[2]).toBe(message)
})

test('what is sent has nothing of the other seller, and the record stays as it was', () => {
  const before = record(
    { kvrsFileDtoList: [photo('113'), photo('143')], brokerId: 'T102' },
    { ...company, sellerIdCrad: '3101' },
  )
  // A deep copy is needed, as a change within the seller or the files would show in a shallow one
  // too.
  const copy = structuredClone(before)
  const sent = applicationOf(before, 'K1')
  // The company's record still holds a person's identity number, which is sent empty. The contract
  // is signed online, so the photo of type 113 is not sent as a paper contract.
  expect(sent).toMatchObject({
    brokerTyp: 'C',
    recInfo: ['K1'],
    purcOfflineContractFileDtoList: [],
    signSaleVo: { sellerIdCrad: '', sellerRecName: company.sellerName, sellerRecAcctType: '05' },
  })
  expect(before).toEqual(copy)
})

// With the trade marked 'PUBLIC', the broker's id, name and type are all sent as empty strings,
// even though the record holds an id.
test('the company’s usual broker goes along with brokerage alone', () => {
  const sent = whole({ ownerAccProperty: 'PUBLIC', brokerId: 'T102' })
  expect(sent).toMatchObject({ brokerId: '', brokerName: '', brokerTyp: '' })
})

test('a purchase goes out with all its groups, and comes back from a draft with its files', () => {
  const purchase = record({ purcSignMethod: 'OFFLINE', kvrsFileDtoList: [photo('113'), photo('143')] })
  const sent = asSent(applicationOf(purchase, 'K1')) as unknown as Record<string, { filePathList: string[] }[]>
  // Groups without photos are sent too. Types 138 and 139 carry the path '1' although the record
  // has no photos of them, and they must not come back as photos when the draft is read.
  expect(sent.kvrsFileDtoList).toHaveLength(28)
  expect(sent.kvrsFileDtoList!.filter(({ filePathList }) => filePathList.length)).toEqual([
    { fileType: '138', filePathList: ['1'] },
    { fileType: '139', filePathList: ['1'] },
    { fileType: '143', filePathList: ['a.jpg'] },
  ])
  expect(sent.purcOfflineContractFileDtoList).toEqual([{ fileType: '113', filePathList: ['a.jpg'] }])

  const draft = sent as unknown as PurchaseApplication
  // The paper contract travels in its own list and joins the other files again in the form, behind
  // them.
  const files = filesInForm(draft.kvrsFileDtoList, draft.purcOfflineContractFileDtoList)
  expect(files.filter(({ filePathVoList }) => filePathVoList.length)).toEqual([photo('143'), photo('113')])
})

// Without a holder there is nothing to compare, so nothing is asked. Otherwise a question comes up
// only if the names and the flag contradict each other.
test.each([
  ['顾晓雯', 'Y', undefined],
  ['李建国', 'Y', '不一致'],
  ['', 'Y', undefined],
  ['顾晓雯', 'N', '相同'],
  ['李建国', 'N', undefined],
])('holder "%s", seller is the owner: %s', (vehicleLicenseOwner, ownerFlg, question) => {
  const asked = ownerQuestion(record({ vehicleLicenseOwner }, { ...person, ownerFlg }))
  if (question) expect(asked).toContain(question)
  else expect(asked).toBeUndefined()
})

test('nobody is asked who owns a new car', () =>
  expect(ownerQuestion(record({ vehicleLicenseOwner: '李建国', carCatetory: 'NEW_CAR' }))).toBeUndefined())

// Twice 79000.10 is 158000.20, which is more than the price of 158000. Twice 79000 equals it
// exactly and is let through. With MERC_PAY the partners' amounts are not compared at all.
test.each([
  ['SPLIT_PAY', '79000.10', true],
  ['SPLIT_PAY', '79000', false],
  ['MERC_PAY', '790000', false],
])('two partners who pay by %s %s each are asked about: %s', (copartnerPayType, amt, isAsked) => {
  const purchase = { purcPrice: 158_000, copartnerPayType, carPartnerVoList: [{ amt }, { amt }] }
  expect(Boolean(partnersQuestion(record(purchase)))).toBe(isAsked)
})

/**
 * By default the terms are those of a contract on paper, with its photo and a seller who has no
 * name.
 */
const onPaper = (purcPrice: number | string, sellerName = '', photos = ['113'], purcSignMethod = 'OFFLINE') => ({
  purcSignMethod,
  purcPrice,
  signSaleVo: { sellerName },
  kvrsFileDtoList: photos.map(photo),
})

// Prices are compared as amounts, so 80000 and '80000.00' are the same and only the seller differs
// in that case. A seller's name counts only if there was one before. Without an earlier photo of
// the contract nothing was signed, and so nothing is asked.
test.each([
  ['another price', onPaper(80_000), onPaper('75000'), '75,000.00'],
  ['another seller', onPaper(80_000, '顾晓雯'), onPaper('80000.00', '马俊'), '80,000.00'],
  ['a seller who had no name yet', onPaper(80_000), onPaper(80_000, '马俊')],
  ['a photo that is new', onPaper(80_000, '', []), onPaper(75_000)],
  ['no photo', onPaper(80_000, '', []), onPaper(75_000, '', [])],
  ['a signature that is still to come', onPaper(80_000), onPaper(75_000, '', ['113'], 'ONLINE')],
])('what was signed on paper holds for no other terms: %s', (_, before, now, price = '') => {
  // Where no price is given, the answer has to be an empty string; undefined would fail, since
  // toMatch needs a string. Otherwise the question names the price that applies now.
  expect(paperQuestion(before, now)).toMatch(price ? `按${price}元签署` : /^$/)
})
