/*
 * Checks what pastedBuyer keeps of a former buyer when a company is pasted over it. Its result is
 * assigned over a sale, as keys it leaves out must not touch the bank and papers already there.
 */
import { expect, test } from 'vitest'
import { pastedBuyer } from './record'

const company = { companyName: '恒达（苏州）商贸有限公司', bankAccount: '31050161360000001827' }
const bank = { acctBnk: '招商银行', accountCity: '苏州市' }
const noBank = { acctBnk: '', accountCity: '' }
/** The licence, the card of the legal representative, and that of who will own the cars. */
const kinds = ['153', '224', '225', '160']

// Full-width and plain brackets count as the same name. A changed account alone empties the bank,
// while a changed company also empties its papers and leaves '160'.
test.each([
  ['the same company', '恒达(苏州)商贸有限公司', company.bankAccount, bank, kinds],
  ['the same company with another account', company.companyName, '6222021001123456789', noBank, kinds],
  ['another company', '苏州旧友商贸有限公司', undefined, noBank, ['160']],
  ['nobody yet', undefined, undefined, bank, kinds],
])('a company is pasted over %s: bank and papers stay or go', (_, compName, accountNo, bankAfter, kindsAfter) => {
  const photo = { filePath: 'sample/01.jpg', ossFilePathList: [] }
  const kvrsFileDtoList = kinds.map((fileType) => ({ fileType, filePathVoList: [photo] }))
  const sale = { ...bank, kvrsFileDtoList }
  Object.assign(sale, pastedBuyer(company, { compName, accountNo, kvrsFileDtoList }))
  expect(sale).toMatchObject(bankAfter)
  // Emptied groups stay in the list, so only those with photos are counted.
  const filled = sale.kvrsFileDtoList.filter(({ filePathVoList }) => filePathVoList.length)
  expect(filled.map(({ fileType }) => fileType)).toEqual(kindsAfter)
})
