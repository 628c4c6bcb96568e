import { expect, test } from 'vitest'
import type { FieldConfig } from '@/api/appForm'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { applicationOf } from './application'
import { conditionsOf, ownerQuestion } from './submissionChecks'

const wants = (name: string, isShow = true): FieldConfig => ({ name, isShow, isRequired: true })
const person = { sellerTyp: '01', sellerName: '顾晓雯', ownerFlg: 'Y', legalSignFlg: 'Y' } as Seller
const company = { ...person, sellerTyp: '02', sellerName: '捷运租赁公司' }
const paper = [{ fileType: '113', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] }]

const record = (changes: object, seller = person) =>
  ({
    purcSignMethod: 'ONLINE',
    templateCode: 'M0301',
    carCatetory: 'SECOND_HAND_CAR',
    ...changes,
    signSaleVo: seller,
  }) as PurchaseApplication

const whole = (changes: object, seller?: Seller, types: string[] = []) =>
  applicationOf(record(changes, seller), {
    payeeKey: 'K1',
    files: ['138', ...types].map((fileType) => ({ fileType, filePathList: types.includes(fileType) ? ['a.jpg'] : [] })),
  })

test.each<[string, PurchaseApplication, FieldConfig[], string | undefined]>([
  ['a complete purchase', whole({}), [], undefined],
  ['brokerage without a broker', whole({ ownerAccProperty: 'PRIVATE' }), [], '经纪模式经纪方不能为空'],
  ['no page of the licence', whole({}), [wants('carVicePage')], '请上传行驶证副页'],
  ['a page of the licence', whole({}, person, ['178']), [wants('carVicePage')], undefined],
  ['a new car without licence', whole({ carCatetory: 'NEW_CAR' }), [wants('carVicePage')], undefined],
  ['a company without licence', whole({}, company), [wants('carVicePage')], undefined],
  ['a video that nobody sees', whole({}), [wants('inspection_report_pic', false)], undefined],
  ['no template', whole({ templateCode: '' }), [], '请选择电子合同'],
  ['a company that signs on paper', whole({ templateCode: '' }, { ...company, legalSignFlg: 'N' }), [], undefined],
  ['no paper', whole({ purcSignMethod: 'OFFLINE' }), [wants('car_purc_contract_pic')], '请上传车辆采购合同'],
  [
    'a contract on paper',
    whole({ purcSignMethod: 'OFFLINE', purcOfflineContractFileRspVo: paper }),
    [wants('car_purc_contract_pic')],
    undefined,
  ],
])('what is said to %s', (_, application, configs, message) => {
  const conditions = conditionsOf({ application, configs, asksForFields: false })
  expect(conditions.find(([met]) => !met)?.[1]).toBe(message)
})

test('what is sent has nothing of the other seller, and the record stays as it was', () => {
  const before = record({ purcOfflineContractFileRspVo: paper, brokerId: 'T102' }, { ...company, sellerIdCrad: '3101' })
  const copy = structuredClone(before)
  const sent = applicationOf(before, { payeeKey: 'K1', files: [{ fileType: '138', filePathList: [] }] })
  expect(sent).toMatchObject({
    brokerTyp: 'C',
    recInfo: ['K1'],
    kvrsFileDtoList: [{ fileType: '138', filePathList: ['1'] }],
    purcOfflineContractFileDtoList: [],
    signSaleVo: { sellerIdCrad: '', sellerRecName: company.sellerName, sellerRecAcctType: '05' },
  })
  expect(before).toEqual(copy)
})

test.each([
  ['顾晓雯', 'Y', undefined],
  ['', 'Y', '不一致'],
  ['顾晓雯', 'N', '相同'],
  ['李建国', 'N', undefined],
])('holder "%s", seller is the owner: %s', (owner, ownerFlg, question) => {
  const asked = ownerQuestion(record({ owner }, { ...person, ownerFlg }))
  if (question) expect(asked).toContain(question)
  else expect(asked).toBeUndefined()
})

test('nobody is asked who owns a new car', () =>
  expect(ownerQuestion(record({ owner: '', carCatetory: 'NEW_CAR' }))).toBeUndefined())
