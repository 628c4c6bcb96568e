/*
 * Tests the form that offers a car source or changes one that exists. The tests fill it in, leave
 * it for other pages and come back, and then check either the record that is sent or the stored
 * source. Answers are replaced by functions that read a local variable, so a test can change what
 * the backend says while the page is open.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { shownSource, sourceOf, sources } from '@backend/market/sources'
import { salesContacts } from '@backend/sample/sources'
import { staff } from '@backend/sample/staff'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, enter, open, opens, row, tap } from '@tests/form'
import { exchangeOrdInfo, handPushCarSource, sourceInfoDetail } from '@/api/carMarket'
import { userBack } from '@/platform/pages'

const route = 'pages/carSourceSquare/upCarSource'
const sourceOfCompany = (company: string, wanted: 'UP' | 'DOWN') =>
  sources.find(({ compId, status }) => compId === company && status === wanted)!
const shows = (label: string, text: string) => expect.element(row(label)).toHaveTextContent(text)

test('a source goes up again as entered, with a report that was brought meanwhile', async () => {
  const { carSourceNo, carOrderNo, contactUserId } = sourceOfCompany('C1001', 'DOWN')
  // Differs from the present contact, so the record sent can only hold it if the choice took
  // effect.
  const other = salesContacts.C1001!.find((id) => id !== contactUserId)!
  let offlineDetectFlag = 'N'
  const sent: object[] = []
  // Reads the flag at each request; setting it to 'Y' below acts as if a report had been brought
  // on the other page.
  answerInstead(sourceInfoDetail, (number) => ({ ...shownSource(sourceOf(number)), offlineDetectFlag }))
  answerInstead(handPushCarSource, (record) => void sent.push(record))
  await openApp(`/${route}?carSourceNo=${carSourceNo}`)
  await shows('检测报告', '未上传')
  // The status row needs type=update, which this address lacks. The record is still sent with
  // 'UP', although the source was down.
  expect(row('车源状态').query()).toBeNull()
  const price = row('车源广场标价(万元)')
  await price.getByRole('button', { name: '清除' }).click()
  // One decimal more than the field's four. It is cut, not rounded: 12.34567 becomes 12.3456,
  // where rounding would give 12.3457.
  await enter(price, '12.34567')
  await choose('销售对接人', staff.get(other)!.name)

  open('检测报告')
  await opens('pages/carMent/reportList')
  offlineDetectFlag = 'Y'
  await userBack()
  await shows('检测报告', '已上传')
  // Coming back refreshes the report's state but must leave the entered price alone.
  await expect.element(price).toHaveTextContent('12.3456')

  await tap('确认')
  await opens('pages/index/index')
  expect(sent[0]).toMatchObject({
    carSourceNo,
    carOrderNo,
    status: 'UP',
    price: '12.3456',
    offlineDetectFlag: 'Y',
    contactUserId: other,
    contactUserName: staff.get(other)!.name,
    kvrsFileDtoList: [{ fileType: 'OUT', filePathList: expect.arrayContaining([expect.any(String)]) }],
  })
  // The contact goes out by id and name only.
  expect(sent[0]).not.toHaveProperty('contactUserPhone')
})

test('without appointed contacts one of the staff has to be chosen; a source can be taken down', async () => {
  const { carSourceNo } = sourceOfCompany('C1002', 'UP')
  // With the contact blanked, the form has nobody to fall back on and must ask for one.
  answerInstead(sourceInfoDetail, (number) => ({ ...shownSource(sourceOf(number)), contactUserId: '' }))
  await openApp(`/${route}?carSourceNo=${carSourceNo}&type=update`, { as: 'standard' })
  await choose('车源状态', '下架')
  await tap('确认')
  // Saving is refused even though the source is only being taken down.
  await expect.element(page.getByText('销售对接人不能为空').first()).toBeVisible()

  open('销售对接人')
  await opens('pages/preSellAdd/operList')
  const member = staff.get('U3')!
  await page.getByText(member.name).last().click()
  await opens(route)
  await shows('销售对接人', member.name)
  await tap('确认')
  await opens('pages/index/index')
  expect(sources.get(carSourceNo)).toMatchObject({ status: 'DOWN', contactUserId: 'U3' })
})

test('nothing can be saved before all has been read', async () => {
  const { carSourceNo } = sourceOfCompany('C1001', 'UP')
  let refuses = true
  // Looks at refuses on each call, so the same handler fails first and succeeds after the reload.
  answerInstead(exchangeOrdInfo, () => (refuses ? refuse('系统繁忙') : { carOrderNo: 'A', vinNo: 'V', carId: 'C' }))
  await openApp(`/${route}?carSourceNo=${carSourceNo}`)
  await expect.element(page.getByText('重新加载')).toBeVisible()
  // While one of the reads has failed, the page offers a reload in place of the button that saves.
  expect(page.getByRole('button', { name: '确认' }).query()).toBeNull()
  refuses = false
  await tap('重新加载')
  await callsDone()
  await expect.element(page.getByRole('button', { name: '确认' })).toBeVisible()
})
