/*
 * Checks how much may be known of a payee under each setting, and what becomes of his pictures and
 * electronic account between storage, form and sending.
 */
import { expect, test } from 'vitest'
import type { Payee } from '@/api/payee'
import { levelsFor, newFeePayee, sentFeePayee, storedFeePayee } from './feePayee'

// The order counts, since newFeePayee takes the first level: SIM_AND_COM starts with SIMPLE, no
// setting with COMPLETE.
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
const typesOf = ({ kvrsFileDtoList = [] }: Pick<Payee, 'kvrsFileDtoList'>) =>
  kvrsFileDtoList.map(({ fileType, filePathVoList }) => [fileType, filePathVoList.length])
/**
 * Pairs of file type and number of pictures. '173' is filed first but comes last, because
 * storedFeePayee starts from the groups of paperTypes.
 */
const all = [
  ['pos', 1],
  ['opp', 0],
  ['businessLic', 0],
  ['legalPos', 0],
  ['legalOpp', 0],
  ['173', 1],
]
/**
 * Empty groups of papers are dropped; 'pos' stays for its picture.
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
  const read = storedFeePayee({ ...newFeePayee(), level, kvrsFileDtoList: filed('173', 'pos') })
  const sent = sentFeePayee(read, read, ofPartner)
  expect([sent.isOpenElecAccount, typesOf(sent)]).toEqual([elec, files])
})

test.each([
  ['COMPLETE', 'Y', 'N'],
  ['COMP', 'Y', 'Y'],
  ['COMP', undefined, 'N'],
] as const)('a stored payee of level %s with the electronic account %s', (level, stored, inForm) => {
  // A province without a city gives an empty selectBankProCity; only both together are joined.
  const payee = { ...newFeePayee(), level, isOpenElecAccount: stored, province: '江苏省' }
  expect(storedFeePayee(payee)).toMatchObject({ isOpenElecAccount: inForm, selectBankProCity: '' })
  expect(storedFeePayee({ ...payee, city: '苏州市' }).selectBankProCity).toBe('江苏省--苏州市')
})
