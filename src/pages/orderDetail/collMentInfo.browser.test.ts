/*
 * Follows money for a car from its entry by hand to the list of what has come in, in the real
 * pages against a simulated back end. Entries are made through the form and then checked twice: in
 * the back end's own receipts and on the page that lists them. The tests differ in what the back
 * end is made to answer, such as a refusal or the proof of a payment channel.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { claimNumber } from '@backend/cars/status'
import { orders } from '@backend/cars/store'
import { receipts, receiptsOf } from '@backend/collections/receipts'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { choose, enter, opens, photograph, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { receProof } from '@/api/orderCollection'
import { detailQuery } from '@/api/orderRecord'
import { accSwitchQry } from '@/api/receivingAccount'
import { navigateBack, navigateTo, userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

/**
 * Enters one payment from start to end. It has to be called with the index page underneath, since
 * that is where the form must lead back to.
 */
async function collect(carOrderNo: string) {
  await navigateTo('/pages/orderDetail/addSelfColl', { carOrderNo })
  await expect.element(row('收款金额')).toBeVisible()
  // Confirming the empty form first shows that the amount is required and that nothing is sent
  // without it.
  await tap('确定')
  await says('请输入收款金额')
  await enter('收款金额', '12500.50')
  await choose('人工收款类型', '银行转账')
  await choose('款项类型', '首付款')
  await choose('账户名称', '中国建设银行（尾号1827）')
  await type('交易流水号', 'JY20261224')
  await photograph('付款凭证')
  // The button to delete a photo shows that it has arrived in the form; only then is the entry
  // confirmed.
  await expect.element(page.getByRole('button', { name: '删除' })).toBeVisible()
  await tap('确定')
  await says('新增成功')
  await opens('pages/index/index')
}

test('money that was entered by hand waits, can be withdrawn, and is confirmed', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '06')!
  await collect(carOrderNo)
  // The text '12500.50' has become the number 12500.5, and the photo has been stored under a path.
  // Keys that aren't named here may hold anything.
  expect(receiptsOf(claimNumber(orders.get(carOrderNo)!))[0]).toMatchObject({
    receMode: '01',
    receAmount: 12500.5,
    payType: '05',
    offlinePayType: '501',
    paySts: 'W',
    kvrsFileDtoList: [{ fileType: '1002', filePathVoList: [{ filePath: expect.any(String) }] }],
  })

  await navigateTo('/pages/orderDetail/collMentInfo', { carOrderNo, paySts: 'W' })
  for (const text of ['收款信息1', '12,500.50', '银行转账', '首付款', '中国建设银行（尾号1827）']) await says(text)
  await expect.element(page.getByRole('button', { name: '查看' })).toBeVisible()
  await tap('撤回申请')
  await says('是否撤回本条线下收款')
  await tap('确定')
  await says('暂无线下收款')
  // Back to the index page, where `collect` expects to end.
  await navigateBack()

  await collect(carOrderNo)
  // The amount still waits at the first reading. By the third it has moved from `offLineToReceAmt`
  // to `totalSelfAmt`, so the number of readings matters here.
  expect((await detailQuery({ carOrderNo })).offLineToReceAmt).toBe(12500.5)
  await detailQuery({ carOrderNo })
  expect(await detailQuery({ carOrderNo })).toMatchObject({ offLineToReceAmt: 0, totalSelfAmt: 12500.5 })
  await navigateTo('/pages/orderDetail/collMentInfo', { carOrderNo, paySts: 'S' })
  await says('1笔')
  await says('¥ 12,500.50')
})

test('an entry waits until it is known whether accounts are asked for', async () => {
  answerInstead(accSwitchQry, () => refuse('系统繁忙'))
  const order = orderNumber('1009')
  await openApp(`/pages/orderDetail/addSelfColl?carOrderNo=${order}`)
  await says('重新加载')
  // With the switch at 'N' the form is completed without an account, and the receipt has no
  // `accName`.
  answerInstead(accSwitchQry, () => ({ switchFlag: 'N' as const }))
  await tap('重新加载')
  await enter('收款金额', '800')
  await choose('人工收款类型', '现金')
  await choose('款项类型', '定金')
  await tap('确定')
  await says('新增成功')
  const entered = receiptsOf(claimNumber(orders.get(order)!))[0]!
  expect(entered.accName).toBeUndefined()
})

test('what has come in opens with what was uploaded, and with what its channel answers', async () => {
  await openApp('/pages/index/index')
  const asked = vi.fn(() => ({ filePath: 'pdf/receipt.jpg', fileUrl: '/a.jpg,/b.jpg,/c.jpg' }))
  answerInstead(receProof, asked)
  const received = receipts.find(({ receMode }) => receMode === '10')!
  const { carOrderNo } = orders.find((order) => claimNumber(order) === received.bizNo)!
  // One uploaded picture here and three addresses in the channel's answer tell the two proofs
  // apart: the viewer counts '1 / 1' for the first and '1 / 3' for the second.
  received.kvrsFileDtoList = [
    { fileType: '1002', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: ['/a.jpg'] }] },
  ]
  await navigateTo('/pages/orderDetail/collMentInfo', { carOrderNo, paySts: 'S' })
  const entry = page.getByRole('article').filter({ hasText: '银企直联收款' })
  await entry.getByText('查看凭证').first().click()
  await says('1 / 1')
  await userBack()
  await entry.getByText('查看凭证').last().click()
  await says('1 / 3')
  expect(asked).toHaveBeenCalledWith({ ordNo: received.ordNo, payType: '0721' }, expect.anything())
})
