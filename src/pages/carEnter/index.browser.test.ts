/*
 * Drives the form for a bought car's transfer in a real browser page against the backend's order
 * store. The first test follows one order through reading, submission, withdrawal and approval;
 * the second sends a returned one again and has it refused. The helpers reach rows by their label,
 * and the tests check both what the page shows and what the store holds.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { nextTap } from '@tests/form'
import { endorseApply } from '@/api/titleTransfer'
import { navigateBack } from '@/platform/pages'
import { readSlots } from '@/utils/files/slotLists'

/**
 * Where several buttons share a name, as 确定 does in the bar and in a dialog, the last one in the
 * document is tapped.
 */
const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click()
/** Faster than any hand, a second tap on the bar would count as the same one. */
async function tapBar(name: string) {
  await nextTap()
  await tap(name)
}
const told = (text: string) => expect.element(page.getByText(text, { exact: true })).toBeVisible()

/** What a row of the form holds. */
const value = (label: string) => expect.poll(() => control(label)?.value, { timeout: 10_000 })
const enter = (label: string, text: string) => page.elementLocator(control(label)!).fill(text)

/**
 * Searches the shown page only and takes the first row whose text contains the label. The result
 * is undefined while there is no such row, which lets `value` poll until it appears.
 */
function control(label: string) {
  const rows = [...document.querySelectorAll('.page.shown .van-field')]
  return rows.find((row) => row.textContent.includes(label))?.querySelector<HTMLInputElement>('input, textarea')
}

/**
 * Without a status this finds an order whose transfer has not been submitted yet.
 */
const sampleWith = (status?: string) =>
  orders.find(({ ordSts, carEndorseSts }) => ordSts === '07' && carEndorseSts === status)!

async function openTransfer(status?: string) {
  const order = sampleWith(status)
  await openApp(`/pages/orderDetail/index?carOrderNo=${order.carOrderNo}`)
  await page.getByRole('tab', { name: '过户' }).click()
  await page.getByRole('button', { name: '买入过户信息' }).click()
  // An empty string is defined too, so this waits for the row to exist, not for it to be filled.
  await value('情况说明').toBeDefined()
  return orders.get(order.carOrderNo)!
}

/** Puts a picture into the tile with this caption. */
async function photograph(caption: string) {
  // The file is arranged before the tile is tapped, so that it is ready when the picker asks for
  // one.
  chooseFiles([await sampleFile('photo.jpg')])
  const tile = page.getByText(caption).element().parentElement!
  tile.querySelector<HTMLElement>('.face')!.click()
}

test('a transfer is read from the licence, submitted, taken back and passed', { timeout: 30_000 }, async () => {
  const order = await openTransfer()
  await enter('情况说明', '已过户')
  await photograph('行驶证(买入过户)')
  await tap('从相册选择')
  await value('车牌号码').toBe('沪A6K518')
  await told('2021-06-18')
  await tap('确定')
  // The licence is there by now, but the registration certificate is still missing.
  await told('请完善图片信息')

  await photograph('机动车登记证(买入过户)')
  await tap('添加图片')
  await tap('从相册选择')
  // The photo is added on a page of its own. Going back before the slot holds its path could lose
  // it.
  await expect.poll(() => readSlots('img_enter')![0]!.filePathList).toHaveLength(1)
  await navigateBack()
  await tapBar('确定')
  await told('待审核')
  expect(order.carEndorseSts).toBe('TO_AUDIT')

  await page.getByRole('button', { name: '买入过户信息' }).click()
  await value('车牌号码').toBe('沪A6K518')
  expect(control('车牌号码')!.disabled).toBe(true)
  await tapBar('撤销申请')
  await tap('确定')
  // After the withdrawal the button carries the state 待提交 in its name, and the form behind it must
  // still hold the plate.
  await page.getByRole('button', { name: '买入过户信息 待提交' }).click()
  await value('车牌号码').toBe('沪A6K518')
  await tapBar('确定')
  await told('待审核')
  decideAll('50', order.carOrderNo, 'S')
  expect(order.carEndorseSts).toBe('PASS')
})

test('a returned transfer tells why and is sent again with its photos; a refusal keeps what was entered', async () => {
  const order = await openTransfer('BACK')
  await told('买入过户审核回退处理意见')
  await tap('重新提交')
  await enter('车牌号码', '沪B12345')
  // Filled by the replaced answer, so that the form can be examined although it is refused.
  let sent: unknown
  answerInstead(endorseApply, (form) => {
    sent = form
    return refuse('系统繁忙')
  })
  await tapBar('确定')
  await told('系统繁忙')
  await value('车牌号码').toBe('沪B12345')
  // Only the plate was edited, yet the stored licence photo has to go along as a path under type
  // 114.
  expect(sent).toMatchObject({
    carOrderNo: order.carOrderNo,
    carNo: '沪B12345',
    kvrsFileDtoList: expect.arrayContaining([{ fileType: '114', filePathList: [expect.any(String)] }]),
  })
})
