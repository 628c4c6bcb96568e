/*
 * Checks how a payee for a car changes between its choice on the wheel, its form, what is stored
 * and what is sent. The tables run plain functions without a component. From the middle on, the
 * tests start from one filled record, which they spread into a copy, so no case sees what another
 * has changed.
 */
import { expect, test } from 'vitest'
import type { CarPayee } from '@/api/payee'
import { firstKind, kindNames, kindOfNames, namesOfKind, textOfKind } from './payeeKinds'
import {
  changesOfElectronicAccount,
  changesOfKind,
  changesOfPastedText,
  newCarPayee,
  sentCarPayee,
  storedCarPayee,
} from './payeeRecord'

// Only the exact settings SIMPLE and COMPLETE narrow the levels. COM_AND_SIM and SIM_AND_COM offer
// both and differ just in the level a new payee starts with. The company choice passes either way,
// since COMP is let through beside the wanted level.
test.each([
  ['COMPLETE', 'COMPLETE', ['完整信息']],
  ['SIMPLE', 'SIMPLE', ['简易信息']],
  ['COM_AND_SIM', 'COMPLETE', ['简易信息', '完整信息']],
  ['SIM_AND_COM', 'SIMPLE', ['简易信息', '完整信息']],
  [undefined, 'SIMPLE', ['简易信息', '完整信息']],
])('a company that wants %s starts with %s', (payeeType, level, levels) => {
  expect(firstKind('01', payeeType)).toEqual({ kind: '01', level })
  expect(kindNames(payeeType).map(({ name, below }) => [name, below!.map((level) => level.name)])).toEqual([
    ['售车人本人收款', levels],
    ['委托他人收款', levels],
    ['委托企业收款', ['企业账户']],
  ])
})

test('a kind is read from the names at which the wheel stands', () => {
  const kind = kindOfNames(['委托企业收款', '企业账户'])
  expect(kind).toEqual({ kind: '05', level: 'COMP' })
  expect(textOfKind(kind)).toBe('企业收款-企业账户')
  // Without a level the kind alone decides, so '05' still finds its place on the wheel. The names
  // there differ from the text above, which takes its first half from the table of kinds.
  expect(namesOfKind({ ...kind, level: '' })).toEqual(['委托企业收款', '企业账户'])
})

/**
 * Starts as kind '01', level SIMPLE, yet also holds papers and an electronic account, so that a
 * test can see which of them a change empties.
 */
const filled: CarPayee = {
  ...newCarPayee('CO1', '01'),
  name: '张伟民',
  idCardNo: '310104198203160027',
  expires: '长期',
  accountNo: '6222021001123456789',
  bank: '中国工商银行',
  phone: '13916620418',
  selectBankProCity: '上海市--上海市',
  branch: '静安支行',
  businessTermEnd: '长期',
  isOpenElecAccount: 'Y',
}
const changed = (changes: Partial<CarPayee>) => ({ ...filled, ...changes })

test('what a choice leaves of a payee', () => {
  const simple = changed(changesOfKind({ kind: '02', level: 'SIMPLE' }, filled))
  expect(simple).toMatchObject({ expires: '', businessTermEnd: '', isOpenElecAccount: 'N' })
  expect(simple).toMatchObject({ name: '张伟民', phone: '13916620418' })
  const complete = { kind: '01', level: 'COMPLETE' } as const
  // From person to person in full nothing is emptied: the result is the bare kind, and the papers
  // entered so far stay.
  expect(changesOfKind(complete, filled)).toEqual(complete)
  expect(changesOfKind({ kind: '05', level: 'COMP' }, filled)).toMatchObject({
    expires: '',
  })
  expect(changed(changesOfElectronicAccount('N'))).toMatchObject({ businessTermEnd: '', phone: '' })
})

test('a pasted account takes the place of the one before, and nothing else does', () => {
  const [person, company] = [{ kind: '01' }, { kind: '05' }]
  expect(changesOfPastedText('你好', person)).toEqual({})
  const branch = '户名 甲\n开户行 中国工商银行静安支行'
  // The empty accountNo belongs to the result: laid over the record, it removes the old number
  // instead of leaving it beside a new name.
  expect(changesOfPastedText(branch, person)).toEqual({ name: '甲', accountNo: '', bank: '中国工商银行静安支行' })
  expect(changesOfPastedText(branch, company)).toMatchObject({ bank: '' })
  // For a company the bank must be one of the list. The branch is cut down to the listed name;
  // with no list, as above, the bank is emptied.
  expect(changesOfPastedText(branch, company, ['中国工商银行'])).toMatchObject({ bank: '中国工商银行' })
  expect(changesOfPastedText('6222021001123456', person)).toMatchObject({ bank: '' })
})

const photo = (fileType: string) => ({ fileType, filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] })
const [front, codes] = [photo('pos'), photo('173')]
const card = [front, { fileType: 'opp', filePathVoList: [] }]

// The fourth column is what the form holds, the last what must go out. A person's account flag
// follows from the level, so 'Y' becomes 'N' in short and 'N' becomes 'Y' in full. A company keeps
// its own flag, and its level is sent empty even if COMPLETE was left over.
test.each([
  ['a person in short', '01', 'SIMPLE', 'Y', { isOpenElecAccount: 'N', kvrsFileDtoList: [codes] }],
  ['a person in full', '06', 'COMPLETE', 'N', { isOpenElecAccount: 'Y', kvrsFileDtoList: card }],
  ['a company', '05', 'COMP', 'N', { level: '', isOpenElecAccount: 'N' }],
  ['a company after a person in full', '05', 'COMPLETE', 'N', { level: '', isOpenElecAccount: 'N' }],
] as const)('%s is sent', (_, kind, level, isOpenElecAccount, sent) => {
  // In short, the codes stay and 'legalPos' is dropped. In full, the codes go and the missing back
  // of the card is added as an empty group.
  const kvrsFileDtoList = level === 'SIMPLE' ? [codes, photo('legalPos')] : [codes, front]
  const payee = changed({ kind, level, isOpenElecAccount, kvrsFileDtoList })
  expect(sentCarPayee(payee)).toMatchObject(sent)
})

// Level COMP turns kind '02' into '05' on reading. Otherwise '02' has a company choice only if the
// seller type is '02' too.
test.each([
  ['06', 'SIMPLE', '07', 'N'],
  ['06', 'COMPLETE', '06', 'N'],
  ['05', '', '05', 'Y'],
  ['02', 'COMP', '05', 'Y'],
  ['01', 'SIMPLE', '', 'N'],
  ['02', 'SIMPLE', '', 'N'],
  ['02', 'SIMPLE', '07', 'N', '02'],
  ['02', 'COMPLETE', '06', 'N', '02'],
] as const)('a stored payee of kind %s, %s', (kind, level, companyChoice, inForm, sellerTyp?: string) => {
  const payee = changed({ kind, level })
  const place = { province: '江苏省', city: '苏州市' }
  expect(storedCarPayee({ ...payee, ...place, id: 'SK1' }, sellerTyp)).toMatchObject({
    companyChoice,
    selectBankProCity: '江苏省--苏州市',
    isOpenElecAccount: inForm,
  })
})
