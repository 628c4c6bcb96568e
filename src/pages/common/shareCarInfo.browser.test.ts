/*
 * Drives the share page of one car against a mocked WeChat and a backend that fails on demand.
 * Nothing may be sent while the share ID or the saving of the reports is refused, and each later
 * tap has to try again. After that the channels are gone through in turn: friends, Moments, WeChat
 * for companies and finally a price tag as a picture. The steps build on each other, as the ticked
 * reports and entered texts stay on the page from one channel to the next.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { stockOf } from '@backend/cars/stock'
import { refuse } from '@backend/core/answer'
import { reportsOf } from '@backend/queries/reportLogs'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { gainShareId, saveShareReport } from '@/api/share'
import { runHooks, topPage } from '@/platform/pages/stack'
import { weixin } from '@/platform/weixin'

test('a car is sent once it can be, with the texts and reports of the user', async () => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  vi.spyOn(weixin, 'isSetUp').mockReturnValue(true)
  const share = vi.spyOn(weixin, 'share').mockResolvedValue(undefined)
  const sent = () => share.mock.lastCall?.[0]
  const car = orders.get(orderNumber('1015'))!
  let isDown = true
  // The blank in the ID shows whether the path is encoded: "S 1" has to arrive as "S%201".
  answerInstead(gainShareId, () => (isDown ? refuse('系统繁忙') : { shareId: 'S 1' }))
  await openApp(`/pages/common/shareCarInfo?carOrderNo=${car.carOrderNo}`)
  const texts = page.getByPlaceholder('车辆文案...')
  await texts.first().fill('好车一辆')
  await texts.last().fill('今日推荐')
  await tap('微信好友')
  await callsDone()
  expect(sent()).toBeUndefined()

  isDown = false
  // A report of another type, or one without a number, yields an empty array, which flatMap drops.
  const numbersOf = (type: string) =>
    reportsOf(car).flatMap(({ reportType, carQryOrdNo }) => (reportType === type && carQryOrdNo) || [])
  // The car needs two reports of the type MNT. Ticking the second takes the place of the first,
  // while the INS report is ticked and unticked again, so four clicks leave just the chosen one to
  // be saved.
  const [replaced, chosen] = numbersOf('MNT')
  const [cleared] = numbersOf('INS')
  for (const number of [replaced, chosen, cleared, cleared])
    await page.getByRole('article').filter({ hasText: number }).getByRole('checkbox').click()
  const answerAgain = answerInstead(saveShareReport, () => refuse('保存失败'))
  await tap('微信好友')
  await expect.element(page.getByText('保存失败')).toBeVisible()
  expect(sent()).toBeUndefined()
  answerAgain()
  // A promise that never settles stands for a user who does not come back from WeChat. Only the
  // show hook run below tells the page that he has returned, so that the next tap works.
  share.mockReturnValueOnce(new Promise(() => {}))
  await tap('微信好友')
  const path = 'pages/applet/carShare?shareId=S%201'
  await expect.poll(sent).toMatchObject({ scene: 'WXSceneSession', title: '好车一辆', miniProgram: { path } })
  await callsDone()
  expect(stockOf(car).sharedReports).toEqual([chosen])

  // He has stayed in WeChat, which says nothing then, and returns later.
  await runHooks(topPage.value!.hooks.show)
  await tap('朋友圈')
  await expect.poll(sent).toMatchObject({ scene: 'WXSceneTimeline', title: '今日推荐' })
  expect(sent()!.href).toContain(`/#/${path}`)
  expect(copied).toHaveBeenLastCalledWith('今日推荐')

  // Unticking the last report must save an empty list, not leave the former one in place.
  await page.getByRole('article').filter({ hasText: chosen }).getByRole('checkbox').click()
  await tap('企业微信')
  await expect.poll(() => copied.mock.lastCall![0]).toContain(path)
  expect(stockOf(car).sharedReports).toEqual([])

  // With price tags the text alone is not enough, so a tap without a chosen picture only brings a
  // message.
  await page.getByText('车辆价签').click()
  await tap('企业微信')
  await expect.element(page.getByText('请选择一张分享图')).toBeVisible()
  await page.getByRole('button', { name: '价签1' }).click()
  await tap('朋友圈')
  await expect.poll(sent).toMatchObject({ scene: 'WXSceneTimeline', type: 2 })
})
