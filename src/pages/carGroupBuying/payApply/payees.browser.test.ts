/*
 * Tests the page where a payee is chosen for a purchase, which is opened with ask and answers with
 * the chosen payee. In the first test frequent payees are copied to a purchase, one copy is
 * renamed, and that copy is chosen. In the second the page is opened as disabled, which leaves
 * looking and choosing.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { nextTap, opens, tap, type } from '@tests/form'
import { addRecInfo, feeRecDetailQuery } from '@/api/feePayee'
import { recList } from '@/api/groupPurchase'
import { ask, userBack } from '@/platform/pages'

const route = 'pages/carGroupBuying/payApply/selectCollPer'
const owner = { type: 'CTRL_PURC', bizNo: 'a-new-purchase' } as const
const card = (text: string) => page.getByRole('article').filter({ hasText: text })

async function tapOn(text: string, name: string) {
  await nextTap()
  await card(text).getByRole('button', { name, exact: true }).click()
}

test('frequent payees are copied to the purchase, each with his own pictures', async () => {
  await openApp('/pages/index/index')
  // Not awaited here: the answer comes when a payee is chosen at the end, and waiting now would
  // block the test.
  const answer = ask(`/${route}`, owner)
  await opens(route)
  for (const name of ['沈国强', '顾晓雯']) {
    await tap('常用收款人')
    await opens('pages/orderDetail/otherFee/collList')
    await tapOn(name, '选择')
    // Waits until the copy is listed before the next payee is fetched.
    await expect.element(card(`${name}(`)).toBeVisible()
  }
  await expect.element(card('沈国强(招商银行 5678)')).toBeVisible()

  const copies = await recList(owner)
  const copied = (name: string) => copies.find((payee) => payee.name === name)!
  // Gives one type per picture, so a group without pictures adds nothing.
  const picturesOf = async (id: string) =>
    (await feeRecDetailQuery({ id })).kvrsFileDtoList!.flatMap(({ fileType, filePathVoList }) =>
      filePathVoList.map(() => fileType),
    )
  expect(await picturesOf(copied('沈国强').id)).toEqual(['pos', 'opp'])
  // He was copied right after a payee with two pictures, none of which may end up with him.
  expect(await picturesOf(copied('顾晓雯').id)).toEqual([])
  expect(copied('顾晓雯').id).not.toBe('CY1002')
  expect(copied('顾晓雯').defaultFlg).toBeUndefined()

  await tapOn('顾晓雯', '修改')
  await opens('pages/orderDetail/otherFee/addCollPerson')
  await type('收款人姓名', '顾晓')
  await tap('确定')
  await opens(route)
  // The bracket ends the name, so this matches the renamed copy and not the old name.
  await tapOn('顾晓(', '选择')
  expect(await answer).toMatchObject({ id: copied('顾晓雯').id, name: '顾晓' })
})

test('payees of a stored purchase can be read and chosen only', async () => {
  await openApp('/pages/index/index')
  await addRecInfo({
    ...owner,
    level: 'SIMPLE',
    name: '周敏',
    accountNo: '6222021001127788',
    bank: '',
  })
  const answer = ask(`/${route}`, { ...owner, disabled: 'true' })
  // The empty bank leaves just the space before the last four digits.
  await expect.element(card('周敏( 7788)')).toBeVisible()
  // Looks once without waiting, which is sound only because the card above is already there.
  expect(page.getByRole('button', { name: /修改|新增|常用收款人/ }).query()).toBeNull()
  await tapOn('周敏', '查看')
  await opens('pages/viewDetails/collPersonDetail')
  await userBack()
  await opens(route)
  await tapOn('周敏', '选择')
  expect(await answer).toMatchObject({ name: '周敏' })
})
