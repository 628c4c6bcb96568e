/*
 * Checks the page that changes a car's stock status, above all what becomes of remark, photos,
 * place and the company's own form when the status changes. Colleagues are played by calling the
 * API directly while the page is open. Some tests let the change reach the back end and read the
 * car afterwards; others replace `inventoryStsUpt` and inspect what the page would have sent. In
 * those, any status the test needs beforehand must be stored before the replacement.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { stockOf } from '@backend/cars/stock'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { opens, tap } from '@tests/form'
import { getFormId } from '@/api/appForm'
import { inventoryDetailQuery, inventoryStsUpt, type StatusChange } from '@/api/inventory'
import { positionUpdate } from '@/api/storePosition'
import { at } from '@/dict/orderStatus'
import { navigateBack, navigateTo } from '@/platform/pages'

test('a remark on a car that was lent out and moved meanwhile changes nothing else', async () => {
  await openApp('/pages/index/index')
  const order = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  const { carId, carOrderNo } = order
  // Gives the car a known place, remark and status before the page reads them; the later steps
  // differ from these values one by one.
  await positionUpdate({ carId, positionId: '601' })
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'STORAGE', inventoryStsRemark: '钥匙2把' })
  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo })
  const remark = page.getByPlaceholder('请输入', { exact: true })
  await remark.fill('钥匙1把')

  // From here on the page is outdated: the car has another status, photos and another place, while
  // the user's remark is still unsent.
  const photos = [{ fileType: '159', filePathVoList: [{ filePath: 'lent', ossFilePathList: [] }] }]
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'LENDOUT', kvrsFileDtoList: photos })
  await positionUpdate({ carId, positionId: '602' })
  await tap('确定')
  await tap('仍要提交')
  await expect.element(page.getByText('库存状态已有变化，请在最新内容上修改')).toBeVisible()
  // The conflict brings in the newer status but must not cost the user the text already typed.
  await expect.element(remark).toHaveValue('钥匙1把')
  // A move on its own, after the page has caught up. It raises no second conflict, yet the new
  // place must not be overwritten by the one the page knew.
  await positionUpdate({ carId, positionId: '603' })
  await tap('确定')
  await expect.element(page.getByText(/当前车辆已经是【车辆借出】状态/)).toBeVisible()
  await tap('仍要提交')
  await opens('pages/index/index')

  // Four sources meet here: status and photos from the colleague, the remark from the user, and
  // the place from the last move, 603 and not 601 or 602.
  const { carInfoVo: car } = await inventoryDetailQuery({ carId })
  expect(car).toMatchObject({
    inventorySts: 'LENDOUT',
    inventoryStsRemark: '钥匙1把',
    carPositionId: '603',
    inventoryStsFileDtoList: photos,
  })
  // Its track tells where it stood.
  expect(stockOf(order).track[0]!.status).toMatchObject({ inventoryLocation: car.inventoryLocation })
})

/**
 * `status` is the one now shown, as its text is what opens the choice. The same words can occur
 * more than once on the page, so the last match is taken for the option and the first 确定 to
 * confirm it.
 */
async function change(status: string, next: string) {
  await tap(status)
  await page.getByText(next, { exact: true }).last().click()
  await page.getByRole('button', { name: '确定' }).first().click()
}

test('another status starts without remark and photos of the stored one, but with what the user enters', async () => {
  const sent: StatusChange[] = []
  await openApp('/pages/index/index')
  const { carId, carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  const photos = [{ fileType: '159', filePathVoList: [{ filePath: 'lent', ossFilePathList: [] }] }]
  const inventoryStsRemark = '借给李先生试驾'
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'LENDOUT', inventoryStsRemark, kvrsFileDtoList: photos })
  // Placed after the real call above, which has to store the loan. Later changes end up in `sent`
  // and don't alter the car.
  answerInstead(inventoryStsUpt, (change) => void sent.push(change))
  const remark = page.getByPlaceholder('请输入', { exact: true })
  // Limited to the page being shown, as others may remain in the document.
  const shownPhotos = () => document.querySelector('.page.shown .car-files-preview')!.textContent

  // Opened with the status of the order, the page starts without the remark of the loan; opened
  // without it, further down, it shows that remark.
  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo, ordSts: at.toSell })
  await expect.element(remark).toHaveValue('')
  await navigateBack()

  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo })
  await expect.element(remark).toHaveValue(inventoryStsRemark)
  const before = shownPhotos()
  await change('车辆借出', '车辆入库')
  await expect.element(remark).toHaveValue('')
  expect(shownPhotos()).not.toBe(before)
  // Going back to the stored status brings its remark and photos back, so trying out another one
  // loses nothing.
  await change('车辆入库', '车辆借出')
  await expect.element(remark).toHaveValue(inventoryStsRemark)
  expect(shownPhotos()).toBe(before)
  // Typed by the user, so it goes along to the next status, unlike the stored remark that was
  // dropped above.
  await remark.fill('已还')
  await change('车辆借出', '车辆入库')
  await tap('确定')
  await opens('pages/index/index')
  // The empty list matters: the photos of the loan must not be sent with the new status.
  expect(sent).toMatchObject([{ inventorySts: 'STORAGE', inventoryStsRemark: '已还', kvrsFileDtoList: [] }])
})

test('whoever chooses a status that a colleague has just stored sees what he has noted with it', async () => {
  await openApp('/pages/index/index')
  const { carId, carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  const store = (inventorySts: string, inventoryStsRemark: string) =>
    inventoryStsUpt({ carId, carOrderNo, inventorySts, inventoryStsRemark })
  await store('LENDOUT', '借给李先生试驾')
  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo })
  await change('车辆借出', '车辆入库')
  // The colleague stores the very status the user has chosen but not yet sent.
  await store('STORAGE', '右后门有新划痕')
  await tap('确定')
  await expect.element(page.getByText('库存状态已有变化，请在最新内容上修改')).toBeVisible()
  // The user has typed nothing, so there is no text to keep and the colleague's remark takes the
  // field.
  await expect.element(page.getByPlaceholder('请输入', { exact: true })).toHaveValue('右后门有新划痕')
})

test('a car goes out with its place, and with a remark that is empty where it has none', async () => {
  const sent: StatusChange[] = []
  await openApp('/pages/index/index')
  const { carId, carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  await inventoryStsUpt({ carId, carOrderNo, inventorySts: 'STORAGE' })
  answerInstead(inventoryStsUpt, (change) => void sent.push(change))
  const { carInfoVo: car } = await inventoryDetailQuery({ carId })
  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo })
  await tap('确定')
  await tap('仍要提交')
  await opens('pages/index/index')
  const { carPositionId, inventoryLocation } = car
  // The remark has to be present as an empty string; `toMatchObject` would not accept a missing
  // one.
  expect(sent).toMatchObject([{ carPositionId, inventoryLocation, inventoryStsRemark: '' }])
})

test('each time a car leaves, the company’s own form is asked for once, even if nothing is entered there', async () => {
  const sent: StatusChange[] = []
  await openApp('/pages/index/index')
  const order = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  const { carId, carOrderNo } = order
  // Written straight into the store: the car is in stock but still carries the answers of an
  // earlier departure, which must not pass for new ones.
  order.inventorySts = 'STORAGE'
  stockOf(order).status = { inventorySts: 'STORAGE', inventoryRemarkFormParms: { taker: '上次提车的人' } }
  const field = { __vModel__: 'taker', __config__: { tag: 'el-input', label: '提车人', showLabel: true } }
  let isDown = true
  // The flag is read at each call, so the same replacement first refuses and later delivers a form
  // with a single field.
  answerInstead(getFormId, () => (isDown ? refuse('系统繁忙') : { formContent: JSON.stringify({ fields: [field] }) }))
  answerInstead(inventoryStsUpt, (change) => void sent.push(change))

  await navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo })
  await expect.element(page.getByText('重新加载')).toBeVisible()
  isDown = false
  await tap('重新加载')
  await expect.element(page.getByText('备注内容')).toBeVisible()
  await page.getByText('库存状态', { exact: true }).last().click()
  await page.getByText('车辆出库', { exact: true }).click()
  await page.getByRole('button', { name: '确定' }).first().click()
  // Submitting is held back although the old answers are stored; they don't count for this
  // departure.
  await tap('确定')
  await expect.element(page.getByText('请填写出库信息后提交')).toBeVisible()
  await page.getByText('出库信息', { exact: true }).click()
  await opens('pages/fromH5/index')
  // Nothing was entered, but handing the form in sets `isAnswered` in `useOutboundForm`, and that
  // is enough.
  await tap('提交')
  await opens('pages/carMent/footer/inventSts')
  await expect.element(page.getByText('已输入')).toBeVisible()
  await tap('确定')
  await expect.poll(() => sent).toHaveLength(1)
  // Missing or empty are both fine; the name from the earlier departure is not.
  expect(sent[0]!.inventoryRemarkFormParms?.taker).toBeFalsy()
})
