/*
 * Browser tests of the two pages that show who is paid: the single payee of a car, read by its id,
 * and the list of those who are paid a fee, handed over by the page before. Both check that rows
 * appear only where they suit the kind of payee.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { paper } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import type { RecordedPayee } from '@/api/feePayee'
import { detailPayee } from '@/api/payee'
import { navigateTo } from '@/platform/pages'

/**
 * The whole text must match, so a joined value with something extra in it does not pass.
 */
const says = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()

test('a company that is paid for a car shows its account, as far as it is known', async () => {
  answerInstead(detailPayee, (id) => ({
    id,
    orderNo: 'OD1',
    sellerRecAcctType: '05',
    recAcctInfoType: '' as const,
    sellerRecName: '上海捷运汽车租赁有限公司',
    sellerRecAcct: '31050161360000001827',
    sellerRecBank: '苏州银行',
    settleAccountProvince: '江苏省',
    settleAccountCity: '苏州市',
  }))
  await openApp('/pages/viewDetails/payeeDetail?id=SK1')
  // Province and city are joined by a hyphen, and 请选择 stands where the reply holds no value.
  for (const text of ['企业收款', '苏州银行', '江苏省-苏州市', '请选择']) await says(text)
  // The name of a person has no place in the account of a company.
  await expect.element(page.getByText('收款人姓名')).not.toBeInTheDocument()
})

test('those who are paid a fee are shown one after the other, each with his papers', async () => {
  await openApp('/pages/index/index')
  const identityCard = { ...paper('143'), fileType: 'pos' }
  const payees: RecordedPayee[] = [
    { recAcctInfoType: 'COMPLETE', recName: '顾晓雯', kvrsFileDtoList: [identityCard] },
    { recAcctInfoType: 'COMP', recName: '上海申捷汽车维修厂', isOpenElecAccount: 'Y', businessTermEnd: '长期' },
    { recAcctInfoType: 'SIMPLE', recName: '张伟民', selectBankProCity: '江苏省--苏州市', accountProvince: '上海市' },
  ]
  // The payees travel as objects beside the query, not in the address.
  await navigateTo('/pages/viewDetails/collPersonDetail', {}, { payees })
  // Counting starts at 1, and the doubled hyphen in "江苏省--苏州市" is shown as one.
  for (const text of ['收款人信息1', '完整信息', '收款人信息2', '长期', '收款人信息3', '江苏省-苏州市'])
    await says(text)
  // Only the first payee has papers. The texts above have appeared by now, so counting without a
  // retry is sound.
  expect(page.getByRole('button', { name: '查看' }).elements()).toHaveLength(1)
  expect(page.getByText('银行卡开户城市').elements()).toHaveLength(1)

  // An empty list gets a notice of its own instead of a blank page.
  await navigateTo('/pages/viewDetails/collPersonDetail', {}, { payees: [] })
  await says('暂无收款人')
})
