/*
 * Checks how a client's record is changed on its way in and out: stored papers get their places by
 * the kind of client, and a branch is dropped as soon as the bank is another one.
 */
import { expect, test } from 'vitest'
import { newClient, sentClient, storedClient } from './clientRecord'

test.each([
  ['P', ['219', '220', '221']],
  ['C', ['219', '202', '203']],
])('papers of a client of kind %s have places of their own', (compTyp, places) => {
  const kvrsFileRespVos = ['businessLicense', 'idCardPos', 'idCardOpp'].map((fileType) => ({
    fileType,
    filePathVoList: [],
  }))
  const { files } = storedClient({ ...newClient(), compTyp, kvrsFileRespVos })
  expect(files.map(({ fileType }) => fileType)).toEqual(places)
})

test('a branch goes with its bank', () => {
  // A new account number at the same bank keeps 1022, whereas another bank empties both fields of
  // the branch.
  const client = { ...newClient(), acctBnk: '中国工商银行', sellerRecBrBank: '静安支行', sellerRecBrBankNo: '1022' }
  expect(sentClient({ ...client, acctNo: '1' }, client)).toMatchObject({ sellerRecBrBankNo: '1022' })
  expect(sentClient({ ...client, acctBnk: '招商银行' }, client)).toMatchObject({
    sellerRecBrBank: '',
    sellerRecBrBankNo: '',
  })
})
