/*
 * Opens the page of a batch sale in different states and checks what it offers, how a contract on
 * paper is handed in, how a sale is cancelled and where the way back leads. Sales are picked from
 * the back end's store by their number, and some are altered there before or after the page has
 * read them. Whether a warning relies on fresh figures depends on that moment, so the order of
 * steps matters.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { batchSales, ordersOf } from '@backend/batchSales/store'
import { claimOf } from '@backend/collections/claims'
import { take } from '@backend/collections/taking'
import { refuse } from '@backend/core/answer'
import { callerOf } from '@backend/core/sessions'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, opens, tap } from '@tests/form'
import { qryBatchSellCarDetail } from '@/api/batchSale'
import { quickReceDetails } from '@/api/collection'
import { navigateTo, userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const gone = (text: string) => expect.element(page.getByText(text, { exact: true })).not.toBeInTheDocument()

/**
 * Names are kept in the order of this list when the page is searched, so the expected texts below
 * must follow it, too.
 */
const parts = '新增收款 购车人签约信息-批量销售合同 签约信息 快捷收款 资料操作 销售修改 取消出售 查看审核'.split(' ')
const always = '快捷收款 资料操作'

test.each([
  ['BS1024', `签约信息 ${always}`],
  ['BS1031', always],
  ['BS1032', `新增收款 购车人签约信息-批量销售合同 签约信息 ${always} 销售修改 取消出售`],
  ['BS1034', `${always} 销售修改 取消出售`],
  ['BS1035', `${always} 取消出售 查看审核`],
])('what %s shows and offers', async (carBatchSellNo, expected) => {
  await openApp(`/pages/carBatchSale/orderOfBatchDetail?carBatchSellNo=${carBatchSellNo}`)
  // This part is there in all five cases. The search below doesn't wait, so the page has to be
  // ready first.
  await says('快捷收款')
  const roles = ['button', 'heading'] as const
  // A name counts as found if it is a button or a heading, and only if it matches in full.
  const found = parts.filter((name) => roles.some((role) => page.getByRole(role, { name, exact: true }).query()))
  expect(found.join(' ')).toBe(expected)
})

test('the price of a sale is collected although nobody says that nothing has come in', async () => {
  const carBatchSellNo = 'BS1032'
  await openApp('/pages/index/index')
  // Both answers are fetched before they are replaced, so that they differ from the real ones in
  // the missing amount alone.
  const sale = await qryBatchSellCarDetail({ carBatchSellNo })
  const collection = await quickReceDetails({ bizNo: sale.recieveOrdNo! })
  answerInstead(qryBatchSellCarDetail, () => ({ ...sale, recvDoneAmt: undefined }))
  answerInstead(quickReceDetails, () => ({ ...collection, recvDoneAmt: undefined as never }))
  await navigateTo('/pages/carBatchSale/orderOfBatchDetail', { carBatchSellNo })
  await says('新增收款')
})

test('a contract on paper ends the signing, other files do not', async () => {
  await openApp('/pages/carBatchSale/list')
  const sale = batchSales.get('BS1033')!
  // The sale already has a file, but not the contract: the part for signing must still be shown,
  // and confirming without the contract must be refused.
  sale.papers = [{ fileType: '172', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] }]
  await page.getByText('BS1033').click()
  await says('购车人签约信息-批量销售合同')
  await gone('电子签约')
  await tap('确认')
  await says('批量销售合同不能为空')
  await addPhoto('批量销售合同')
  await says('文件列表(1)')
  await tap('关闭')
  await tap('确认')
  await says('提交成功')
  await gone('购车人签约信息-批量销售合同')
  await says('合同文件')
  expect(sale.contract!.contractStatus).toBe('S')
})

test('a cancelled sale gives its cars back, and the list knows', async () => {
  await openApp('/pages/carBatchSale/list')
  const sale = batchSales.get('BS1035')!
  const cars = ordersOf(sale)
  sale.received = 118_000.25
  sale.recieveOrdNo = 'SK1035'
  await page.getByText('BS1035').click()
  await says('流程提示')
  // Paid only after the page was opened, so the 50,000 can only appear in the question if the
  // amounts are read again on cancelling.
  take(claimOf('SK1035', callerOf('U1')), { receMode: '01', receAmount: 50_000, paySts: 'W' })
  await tap('取消出售')
  await says('已收118,000.25元，待确认50,000.00元，取消后需退还。')
  await tap('确定')
  await says('取消成功')
  // Both cars of the sale must be back in the state in which they can be sold.
  expect(cars.map(({ ordSts }) => ordSts)).toEqual(['09', '09'])
  await userBack()
  await opens('pages/carBatchSale/list')
  await expect.element(page.getByRole('article').first()).toHaveTextContent(/^BS1035取消出售/)
})

test('a sale is cancelled although nobody can tell what its buyer has paid', async () => {
  await openApp('/pages/carBatchSale/orderOfBatchDetail?carBatchSellNo=BS1035')
  await says('流程提示')
  // Set up after the page has loaded, so that only the reading before the cancellation fails. The
  // question then warns instead of naming sums, and the sale can still be cancelled.
  const restore = answerInstead(qryBatchSellCarDetail, () => refuse('系统繁忙'))
  await tap('取消出售')
  await says('部分款项未能读取，取消前请核对。')
  restore()
  await tap('确定')
  await says('取消成功')
  expect(batchSales.get('BS1035')!.batchSts).toBe('SELL_CANCEL')
})

test.each(['list', 'index'] as const)(
  'from a sale that was sent again the way leads past its former state, opened from %s',
  async (opener) => {
    const carBatchSellNo = 'BS1035'
    await openApp('/pages/mine/mine')
    await navigateTo(`/pages/carBatchSale/${opener}`)
    await navigateTo('/pages/carBatchSale/orderOfBatchDetail', { carBatchSellNo })
    // Puts the same sale on top of its former page, as happens after it was sent again. A single
    // step back must pass over that former page, and over the list, but stop at the form.
    await navigateTo('/pages/carBatchSale/orderOfBatchDetail', { carBatchSellNo, srcPage: 'add' })
    await userBack()
    // A form that a message has covered is still being filled in.
    await opens(opener === 'index' ? 'pages/carBatchSale/index' : 'pages/mine/mine')
  },
)
