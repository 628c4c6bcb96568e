import { expect, test } from 'vitest'
import { pastedBuyer } from './record'

const company = { companyName: '苏州恒达商贸有限公司', bankAccount: '31050161360000001827' }

test.each([
  ['the same company', company.companyName, company.bankAccount, true],
  ['the same company with another account', company.companyName, '6222021001123456789', false],
  ['another company', '苏州旧友商贸有限公司', undefined, false],
  ['nobody yet', undefined, undefined, true],
])('a company is pasted over %s: the chosen bank stays or goes', (_, compName, accountNo, stays) => {
  const sale = { acctBnk: '招商银行', accountCity: '苏州市' }
  Object.assign(sale, pastedBuyer(company, { compName, accountNo }))
  expect(sale).toMatchObject(stays ? { acctBnk: '招商银行', accountCity: '苏州市' } : { acctBnk: '', accountCity: '' })
})
