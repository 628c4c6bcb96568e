/*
 * Walks two signings from the home page to their end in a browser: a sale that is signed through
 * to success, and a purchase that is cancelled and begun again. Both start with startSigning and
 * pickCar, then wait for each page's path before they go on. The number of a new signing is read
 * from the backend's store, and its card in the list is found by that number.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { signings } from '@backend/signings/store'
import { openApp } from '@tests/app'
import { choose, enter, nextTap, open, opens, row, tap } from '@tests/form'
import { enterParty, signAll } from '@tests/steps/signing'
import { navigateBack, topPage } from '@/platform/pages'

const desk = 'pages/pagesStandard/signMent'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const shows = (label: string, text: string) => expect.element(row(label)).toHaveTextContent(text)
const card = (bizNo: string) => page.getByRole('article').filter({ hasText: bizNo })
/**
 * Polls, because the title is read from the page state and not from an element that the browser
 * could wait for.
 */
const titled = (title: string) => expect.poll(() => topPage.value!.title).toBe(title)

/** From home to the form of a new signing. */
async function startSigning(method: string) {
  await openApp('/pages/index/index', { as: 'standard' })
  await tap('签约管理')
  await opens(`${desk}/signList/index`)
  await tap('新增签约')
  await nextTap()
  await page.getByRole('menuitem', { name: method }).click()
  await opens(`${desk}/signAdd/index`)
  await shows('签约发起方', '请选择')
  await choose('签约发起方', '苏州顺驰二手车经纪有限公司（交易主体）')
}

/**
 * Takes a car of the tested company that has no signing at all, so no earlier contract can add
 * questions or answers to the form.
 */
async function pickCar(status: string) {
  const car = orders.find(
    ({ compId, ordSts, carOrderNo }) =>
      compId === 'C1002' && ordSts === status && !signings.find((one) => one.carOrderNo === carOrderNo),
  )!
  open('关联车辆')
  await opens(`${desk}/signAdd/selectCar`)
  await page.getByRole('article').filter({ hasText: car.carOrderNo }).click()
  await shows('关联车辆', car.carBrand)
  return car
}

test('a sale is signed online by both sides', async () => {
  await startSigning('高级电子签约')
  await pickCar('09')
  await choose('合同类型', '车辆销售合同')
  await enter('本次签约收款金额', '126000')
  await choose('电子合同模版', '二手车销售合同')
  open('其他签约所需信息')
  await says('合同补充字段')
  await page.elementLocator(document.querySelector('[name=handoverPlace]')!).fill('吴中店')
  await page.getByRole('radio', { name: '全款' }).click()
  await tap('提交')
  await shows('其他签约所需信息', '已确认')

  open('购车人')
  await opens(`${desk}/collPerson/index`)
  await enterParty('购车人')
  await tap('保存为常用客户并提交')
  await opens(`${desk}/signAdd/index`)
  await shows('购车人', '顾晓雯')

  await tap('提交')
  await opens(`${desk}/signList/index`)
  // The store keeps its entries in the order they were added, so the last one is what has just
  // been submitted. This holds only after the list has opened.
  const { bizNo } = [...signings.values()].at(-1)!
  await card(bizNo).click()
  await opens(`${desk}/signDetail/index`)
  await signAll()
  // The detail page is left and opened anew, so the title that follows comes from freshly loaded
  // data.
  await navigateBack()
  await card(bizNo).click()
  await titled('签约成功')
  await navigateBack()
  await expect.element(card(bizNo).getByText('签约成功')).toBeVisible()
})

test('a purchase is cancelled and signed again', async () => {
  await startSigning('快捷电子签约')
  await pickCar('09')
  await choose('合同类型', '车辆采购合同')
  await enter('本次签约付款金额', '98000')
  open('售车人')
  await opens(`${desk}/sellPerson/index`)
  await tap(/^常用客户$/)
  await opens(`${desk}/oftenClient/list`)
  await page.getByRole('article').filter({ hasText: '钱志远' }).click()
  await expect.element(row('售车人名称').getByRole('textbox')).toHaveValue('钱志远')
  await tap('直接提交')
  await shows('售车人', '钱志远')
  await tap('提交')
  await opens(`${desk}/signList/index`)
  const { bizNo } = [...signings.values()].at(-1)!
  await card(bizNo).click()
  await opens(`${desk}/signDetail/index`)
  await says('钱志远')

  await tap('取消签约')
  await tap('确定')
  await titled('签约取消')
  await tap('重新发起')
  await opens(`${desk}/signAdd/index`)
  await shows('售车人', '钱志远')
  await tap('提交')
  await opens(`${desk}/signList/index`)
  // The card is looked up by the number from before the cancellation: signing again continues the
  // same signing and puts it back in progress.
  await expect.element(card(bizNo).getByText('签约中')).toBeVisible()
})
