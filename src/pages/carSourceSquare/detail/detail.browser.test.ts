/*
 * Runs the detail page of a car source in a browser against the sample backend. The tests cover a
 * call to another company's seller, changes to an own source, and the opening of reports. They
 * compare what the page shows with the backend's own stores, or replace single answers where the
 * sample data wouldn't give the case.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { roomAbout } from '@backend/market/rooms'
import { type Source, sources } from '@backend/market/sources'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { getReport, sourceDetailQuery } from '@/api/carMarket'
import { navigateBack, topPage } from '@/platform/pages'

const detail = 'pages/carSourceSquare/carDetail'
const says = (text: string | RegExp) => expect.element(page.getByText(text, { exact: true }).first()).toBeVisible()
/**
 * Takes only a source that has a price; the test of an own source first waits for an amount in 万元.
 */
const sourceOf = (compId: string) => sources.find((source) => source.compId === compId && Boolean(source.price))!

async function openSource({ carSourceNo, carOrderNo }: Source, type = '') {
  await openApp(`/${detail}?${new URLSearchParams({ carSourceNo, type })}`)
  await says(orders.get(carOrderNo)!.carBrand)
}

test('the seller is called, and reads so in the room about his car', async () => {
  // Keeps the browser from really opening the phone link, and lets the test count the attempts.
  const call = vi.spyOn(window, 'open').mockReturnValue(null)
  const source = sourceOf('C1002')
  await openSource(source)
  expect(page.getByRole('button', { name: '修改' }).query()).toBeNull()
  const caller = { company: { id: 'C1001' } } as Parameters<typeof roomAbout>[1]
  const messages = () => roomAbout(source, caller).messages
  // Counted beforehand, as the room may already hold messages; one call must add exactly one, and
  // it is expected at the front.
  const before = messages().length
  await tap('电话咨询')
  await expect.poll(() => messages().length).toBe(before + 1)
  expect(messages()[0]).toMatchObject({ messageType: '1', content: '发起电话联系' })
  expect(call).toHaveBeenCalledOnce()
})

test('an own source is changed, and shows it on the way back', async () => {
  const source = sourceOf('C1001')
  await openSource(source, '2')
  await says(/万元/)
  await tap('车辆资料修改')
  await opens('pages/pagesStandard/carInfoMent/carAdd/index')
  expect(topPage.value!.query).toMatchObject({ carOrderNo: source.carOrderNo })
  await navigateBack()
  await tap('车源信息修改')
  await opens('pages/carSourceSquare/upCarSource')
  expect(topPage.value!.query).toMatchObject({ carSourceNo: source.carSourceNo, type: 'update' })
  // Changed behind the page's back, so the new text can only appear if the page reads the source
  // again on return. A price of '0' reads as negotiable, without an amount.
  sources.get(source.carSourceNo)!.price = '0'
  await navigateBack()
  await says('价格面议')
  expect(page.getByText('万元').query()).toBeNull()
})

test('a report opens where it is, as it was made for visitors or else as the original', async () => {
  const report = { carReport: { dangerReport: 'Y', maintenanceReport: 'N' }, carId: '1' }
  answerInstead(sourceDetailQuery, () => report)
  await openApp(`/${detail}?carSourceNo=CY1`)
  await says('车辆出险报告')
  expect(page.getByText('车辆维保报告').query()).toBeNull()

  let found = {}
  // The function looks at found on each request, so assigning a new object below changes the next
  // answer without replacing the handler.
  answerInstead(getReport, () => found)
  await tap('车辆出险报告')
  await says('暂无生成报告')
  // The first address is empty and must be passed over, which leaves the original's address to be
  // opened.
  found = { dangerReportUrl: '', dangerReportOrigUrl: 'https://reports.example.com/1.pdf' }
  await tap('车辆出险报告')
  await opens('pages/agreement/index')
  expect(topPage.value!.query).toMatchObject({ url: 'https://reports.example.com/1.pdf' })
})
