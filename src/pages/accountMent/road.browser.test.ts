/*
 * Follows one expense through the running app: it is entered for a car, found in the car's profit,
 * the chart and the journal, then changed and finally deleted. The totals read at the start and in
 * the chart are the baseline for the later steps, so the order of the steps matters. Each way back
 * must end on the index page, from which the next step sets out.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { bodiesOf } from '@backend/books/cars'
import { written } from '@backend/books/entries'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { choose, confirmDialog, enter, open, opens, photographOnPage, tap, type } from '@tests/form'
import { navigateBack } from '@/platform/pages'
import { amountOf } from '@/utils/format'

const folder = 'pages/accountMent'
/**
 * Also the name by which the entry is found again, so no other entry in view may carry it.
 */
const remark = '地库停车三天'

/** An amount of the shown page by its label, the first of that name. */
function figure(label: string) {
  // Limited to the shown page, since pages further down the stack may have figures with the same
  // labels.
  const all = [...document.querySelectorAll('.page.shown .car-figures p')]
  const text = all.find(({ textContent }) => textContent.includes(label))?.textContent
  // Keeps only digits, point and minus, so a text with 3,205.00 in it is read as 3205.00.
  return amountOf(text?.replace(/[^\d.-]/g, '') ?? '')
}
const tells = (label: string, amount: number) => expect.poll(() => figure(label)).toBeCloseTo(amount, 2)

const line = () => page.getByRole('button', { name: remark })

async function openLine() {
  await line().click()
  await opens(`${folder}/remeBrushstroke`)
}

test('an expense for a car is entered, found everywhere, changed and deleted', async () => {
  await openApp(`/${folder}/index`)
  await expect.poll(() => figure('支出')).toBeGreaterThan(0)
  const before = figure('支出')
  // The car has exactly one body, so the test can expect that body's id in the entry without
  // choosing one.
  const car = orders.find((order) => order.compId === 'C1001' && order.ordSts !== '00' && bodiesOf(order).length === 1)!

  await tap('记一笔')
  await opens(`${folder}/remeBrushstroke`)
  await choose('收/支', '支出')
  await choose('费用类型', '车辆费用')
  await choose('费用项目', '停车费')
  open('关联车辆')
  await opens(`${folder}/carSelect`)
  await page.getByRole('searchbox').fill(car.vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await page.getByText(car.vinNo).click()
  await opens(`${folder}/remeBrushstroke`)
  await enter('金额', '320')
  await type('备注', remark)
  await photographOnPage('费用项附件凭证')
  await tap('确定')
  await opens(`${folder}/index`)
  await tells('支出', before + 320)
  // A Map keeps the order of insertion, so the last value is the entry just saved.
  const entry = [...written.values()].at(-1)!
  expect(entry).toMatchObject({ carOrderNo: car.carOrderNo, feeAttribute: bodiesOf(car)[0]!.id, payMod: '银行转账' })
  expect(entry.files?.[0]).toMatchObject({ fileType: 'fee01', filePathVoList: [expect.anything()] })

  await tap('单车利润')
  await opens(`${folder}/profitMode/list`)
  await page.getByRole('searchbox').fill(car.vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await page.getByText(car.carOrderNo).click()
  await opens(`${folder}/profitMode/detail`)
  await page.getByText(remark).click()
  await opens(`${folder}/remeBrushstrokeDetail`)
  await expect.element(page.getByText('文件(1)')).toBeVisible()
  // Three pages back, over the entry and the car's profit and the list, to the index.
  await navigateBack(3)

  await tap('图表统计')
  await tap('日流水统计')
  await opens(`${folder}/chartStatistics/chartDetailMonth`)
  await expect.poll(() => figure('总支出')).toBeGreaterThan(0)
  // Read while the entry still counts with 320, which is why the last step expects 320 less.
  const ofMonth = figure('总支出')
  await navigateBack(2)

  await tap('流水')
  await openLine()
  // The keypad goes on with what is there.
  await enter('金额', '5')
  await tap('确定')
  await expect.element(line()).toHaveTextContent('3,205.00')
  await navigateBack()
  // The changed amount replaces the 320 in the total and is not added to it.
  await tells('支出', before + 3205)

  await tap('流水')
  await openLine()
  await tap('删除')
  await confirmDialog()
  await opens(`${folder}/runningWater`)
  await expect.element(line()).not.toBeInTheDocument()
  await navigateBack()
  await tells('支出', before)
  await tap('图表统计')
  await tap('日流水统计')
  await tells('总支出', ofMonth - 320)
})
