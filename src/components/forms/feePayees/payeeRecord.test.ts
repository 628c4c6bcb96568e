/*
 * Pins down how a payee passes between storage, the form and what is sent: the levels on offer,
 * his papers, the electronic account and the place of his bank. `filed` makes stored groups of one
 * photo each, and `typesOf` turns groups back into pairs of type and count, so that whole lists
 * are compared, order included.
 */
import { expect, test } from 'vitest'
import { levelsFor, newPayee, type PayeeForm, sentPayee, storedPayee } from './payeeRecord'
import { enteredPayee, frequentPayee } from './refund'

test.each([
  ['COMPLETE', ['COMPLETE']],
  ['SIMPLE', ['SIMPLE']],
  ['SIM_AND_COM', ['SIMPLE', 'COMPLETE', 'COMP']],
  [undefined, ['COMPLETE', 'SIMPLE', 'COMP']],
])('a company that wants %s may know so much of a payee', (payeeType, levels) => {
  expect(levelsFor(payeeType)).toEqual(levels)
})

const filed = (...types: string[]) =>
  types.map((fileType) => ({ fileType, filePathVoList: [{ filePath: `${fileType}.jpg`, ossFilePathList: [] }] }))
const typesOf = ({ kvrsFileDtoList = [] }: Pick<PayeeForm, 'kvrsFileDtoList'>) =>
  kvrsFileDtoList.map(({ fileType, filePathVoList }) => [fileType, filePathVoList.length])
const all = [
  ['pos', 1],
  ['opp', 0],
  ['businessLic', 0],
  ['legalPos', 0],
  ['legalOpp', 0],
  ['173', 1],
]
/**
 * Without the four empty papers. "173" is no paper of the form and is kept anyway.
 */
const some = [
  ['pos', 1],
  ['173', 1],
]

test.each([
  ['SIMPLE', false, 'N', some],
  ['SIMPLE', true, 'N', all],
  ['COMPLETE', false, 'Y', all],
  ['COMP', false, 'N', all],
] as const)('a payee of level %s, of a partner: %s, is sent with his pictures', (level, ofPartner, elec, files) => {
  // Filed with "173" first, yet "pos" leads in the result: stored groups are joined to the empty
  // ones of the form, which come first.
  const read = { ...newPayee(), recAcctInfoType: level, kvrsFileRespVos: filed('173', 'pos') }
  const sent = sentPayee({ ...newPayee(), ...storedPayee(read) }, ofPartner)
  expect([sent.isOpenElecAccount, typesOf(sent)]).toEqual([elec, files])
})

// The "Y" of a complete person becomes "N" in the form, as sending derives it from his level
// again. A company keeps its own answer.
test.each([
  ['COMPLETE', 'Y', 'N'],
  ['COMP', 'Y', 'Y'],
  ['COMP', undefined, 'N'],
] as const)('a stored payee of level %s with the electronic account %s', (recAcctInfoType, stored, inForm) => {
  const payee = { ...newPayee(), recAcctInfoType, isOpenElecAccount: stored, accountProvince: '江苏省' }
  expect(storedPayee(payee)).toMatchObject({ isOpenElecAccount: inForm, selectBankProCity: '' })
  expect(storedPayee({ ...payee, accountCity: '苏州市' }).selectBankProCity).toBe('江苏省--苏州市')
})

// An entered payee keeps each group he had. A frequent one is regrouped by the five papers alone,
// so "173" drops out.
test('a refunded payee comes back to the form with his photos', () => {
  const entered = enteredPayee({ ...newPayee(), kvrsFileDtoList: filed('pos', '173') })
  expect(typesOf(storedPayee(entered))).toEqual(all)
  const frequent = frequentPayee({ ...newPayee(), id: 'CY1', kvrsFileRespVos: filed('pos', '173') })
  expect(typesOf(storedPayee(frequent))).toEqual(all.slice(0, 5))
})
