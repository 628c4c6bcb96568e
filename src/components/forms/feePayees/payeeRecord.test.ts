import { expect, test } from 'vitest'
import { levelsFor, newPayee, type PayeeForm, sentPayee, storedPayee } from './payeeRecord'
import { enteredPayee, frequentPayee, payeeOfRefund } from './refund'

test.each([
  ['COMPLETE', ['COMPLETE']],
  ['SIMPLE', ['SIMPLE']],
  ['SIM_AND_COM', ['SIMPLE', 'COMPLETE', 'COMP']],
  [undefined, ['COMPLETE', 'SIMPLE', 'COMP']],
])('a company that wants %s may know so much of a payee', (payeeType, levels) => {
  expect(levelsFor(payeeType)).toEqual(levels)
})

const codes = [{ fileType: '173', filePathList: ['code.jpg'] }]
const photos = [{ fileType: 'pos', filePathList: ['pos.jpg'] }]

test.each([
  ['SIMPLE', 'N', codes],
  ['COMPLETE', 'Y', photos],
  ['COMP', 'N', photos],
] as const)('a payee of level %s is sent with the pictures of that level', (recAcctInfoType, elec, files) => {
  const payee = { ...newPayee(), recAcctInfoType, kvrsFileDtoList: codes }
  expect(sentPayee(payee, photos)).toMatchObject({ isOpenElecAccount: elec, kvrsFileDtoList: files })
})

test.each([
  ['COMPLETE', 'Y', 'N'],
  ['COMP', 'Y', 'Y'],
  ['COMP', undefined, 'N'],
] as const)('a stored payee of level %s with the electronic account %s', (recAcctInfoType, stored, inForm) => {
  const payee = { ...newPayee(), recAcctInfoType, isOpenElecAccount: stored, accountProvince: '江苏省' }
  expect(storedPayee(payee)).toMatchObject({ isOpenElecAccount: inForm, selectBankProCity: '' })
  expect(storedPayee({ ...payee, accountCity: '苏州市' }).selectBankProCity).toBe('江苏省--苏州市')
})

const pos = { fileType: 'pos', filePathVoList: [{ filePath: 'pos.jpg', ossFilePathList: ['https://a/pos.jpg'] }] }

test('the photos of a refunded payee come back to the form, however they were handed over', () => {
  const payee: PayeeForm = { ...newPayee(), kvrsFileDtoList: photos }
  const entered = enteredPayee(payee, [{ fileType: 'pos', filePathList: [['https://a/pos.jpg']] }])
  const frequent = frequentPayee({ ...payee, id: 'CY1', kvrsFileRespVos: [pos, { ...pos, fileType: '173' }] })
  expect(payeeOfRefund(JSON.parse(JSON.stringify(entered))).kvrsFileRespVos).toEqual([pos])
  expect(payeeOfRefund(frequent).kvrsFileRespVos).toContainEqual(pos)
  expect(frequent.kvrsFileDtoList).toEqual([
    ...photos,
    ...['opp', 'businessLic', 'legalPos', 'legalOpp'].map((fileType) => ({ fileType, filePathList: [] })),
  ])
})
