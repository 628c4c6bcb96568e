import { expect, test } from 'vitest'
import { firstKind, kindNames, kindOfNames, namesOfKind, textOfKind } from './payeeKinds'
import {
  changesOfElectronicAccount,
  changesOfKind,
  changesOfPastedText,
  newPayee,
  sentPayee,
  storedPayee,
  type PayeeForm,
} from './payeeRecord'

test.each([
  ['COMPLETE', 'COMPLETE', ['完整信息']],
  ['SIMPLE', 'SIMPLE', ['简易信息']],
  ['COM_AND_SIM', 'COMPLETE', ['简易信息', '完整信息']],
  ['SIM_AND_COM', 'SIMPLE', ['简易信息', '完整信息']],
  [undefined, 'SIMPLE', ['简易信息', '完整信息']],
])('a company that wants %s starts with %s', (payeeType, recAcctInfoType, levels) => {
  expect(firstKind('01', payeeType)).toEqual({ sellerRecAcctType: '01', recAcctInfoType })
  expect(kindNames(payeeType).map(({ name, below }) => [name, below!.map((level) => level.name)])).toEqual([
    ['售车人本人收款', levels],
    ['委托他人收款', levels],
    ['委托企业收款', ['企业账户']],
  ])
})

test('a kind is read from the names at which the wheel stands', () => {
  const kind = kindOfNames(['委托企业收款', '企业账户'])
  expect(kind).toEqual({ sellerRecAcctType: '05', recAcctInfoType: 'COMP' })
  expect(textOfKind(kind)).toBe('企业收款-企业账户')
  expect(namesOfKind({ ...kind, recAcctInfoType: '' })).toEqual(['委托企业收款', '企业账户'])
})

const filled: PayeeForm = {
  ...newPayee('CO1', '01'),
  sellerRecName: '张伟民',
  sellerRecIdCardNo: '310104198203160027',
  sellerRecIdCardEdDate: '长期',
  sellerRecAcct: '6222021001123456789',
  sellerRecBank: '中国工商银行',
  sellerRecPhone: '13916620418',
  selectBankProCity: '上海市--上海市',
  sellerRecBrBank: '静安支行',
  businessTermEnd: '长期',
  isOpenElecAccount: 'Y',
}
const changed = (changes: Partial<PayeeForm>) => ({ ...filled, ...changes })

test('what a choice leaves of a payee', () => {
  const simple = changed(changesOfKind({ sellerRecAcctType: '02', recAcctInfoType: 'SIMPLE' }, filled))
  expect(simple).toMatchObject({ sellerRecIdCardEdDate: '', businessTermEnd: '', isOpenElecAccount: 'N' })
  expect(simple).toMatchObject({ sellerRecName: '张伟民', sellerRecPhone: '13916620418' })
  const complete = { sellerRecAcctType: '01', recAcctInfoType: 'COMPLETE' } as const
  expect(changesOfKind(complete, filled)).toEqual(complete)
  expect(changesOfKind({ sellerRecAcctType: '05', recAcctInfoType: 'COMP' }, filled)).toMatchObject({
    sellerRecIdCardEdDate: '',
  })
  expect(changed(changesOfElectronicAccount('N'))).toMatchObject({ businessTermEnd: '', sellerRecPhone: '' })
})

test('a pasted account takes the place of the one before, and nothing else does', () => {
  expect(changesOfPastedText('你好')).toEqual({})
  expect(changed(changesOfPastedText('户名 甲\n银行 中国工商银行'))).toMatchObject({
    sellerRecName: '甲',
    sellerRecAcct: '',
  })
  expect(changed(changesOfPastedText('6222021001123456'))).toMatchObject({
    sellerRecBank: '',
  })
})

const photo = (fileType: string) => ({ fileType, filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] })
const [front, codes] = [photo('pos'), photo('173')]
const card = [front, { fileType: 'opp', filePathVoList: [] }]

test.each([
  ['a person in short', '01', 'SIMPLE', 'Y', { isOpenElecAccount: 'N', kvrsFileDtoList: [codes] }],
  ['a person in full', '06', 'COMPLETE', 'N', { isOpenElecAccount: 'Y', kvrsFileDtoList: card }],
  ['a company', '05', 'COMP', 'N', { recAcctInfoType: '', isOpenElecAccount: 'N' }],
  ['a company after a person in full', '05', 'COMPLETE', 'N', { recAcctInfoType: '', isOpenElecAccount: 'N' }],
] as const)('%s is sent', (_, sellerRecAcctType, recAcctInfoType, isOpenElecAccount, sent) => {
  const kvrsFileDtoList = recAcctInfoType === 'SIMPLE' ? [codes, photo('legalPos')] : [codes, front]
  const payee = changed({ sellerRecAcctType, recAcctInfoType, isOpenElecAccount, kvrsFileDtoList })
  expect(sentPayee(payee)).toMatchObject(sent)
})

test.each([
  ['06', 'SIMPLE', '07', 'N'],
  ['06', 'COMPLETE', '06', 'N'],
  ['05', '', '05', 'Y'],
  ['02', 'COMP', '05', 'Y'],
  ['01', 'SIMPLE', '', 'N'],
] as const)('a stored payee of kind %s, %s', (sellerRecAcctType, recAcctInfoType, sellerRecAcctTypes, inForm) => {
  const payee = changed({ sellerRecAcctType, recAcctInfoType })
  const place = { settleAccountProvince: '江苏省', settleAccountCity: '苏州市' }
  expect(storedPayee({ ...payee, ...place, id: 'SK1' })).toMatchObject({
    sellerRecAcctTypes,
    selectBankProCity: '江苏省--苏州市',
    isOpenElecAccount: inForm,
  })
})
