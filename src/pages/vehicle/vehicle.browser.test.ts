/*
 * Browser tests of the two pickers for a car: one leads from brand and series to a model, the
 * other chooses among cars on sale. Each test opens a picker above a plain form, taps through its
 * lists and compares the answer that the form receives. Several hold back or refuse a reply to fix
 * the order in which stored brands, new brands and the user's taps meet.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openView } from '@tests/app'
import { opens } from '@tests/form'
import { carBrand, carModelDetailQuery } from '@/api/carModel'
import { ask, livingPages, openAddress, redirectTo } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

/** Opens a picker above a form; `chosen` is what that gets. */
async function open<R extends 'pages/vehicle/index' | 'pages/vehicle/self'>(
  route: `/${R}`,
  query?: Parameters<typeof ask<R>>[1],
  before = () => {},
) {
  // A plain view stands in for the form, so that the picker has a page below to answer to.
  await openView(() => '车辆录入')
  // Runs when the app is up but the picker is not, the moment to fill the storage that the picker
  // reads on opening.
  before()
  // The promise settles only when something is chosen, so it is not awaited here. It is returned
  // inside an object because an async function would otherwise wait for it, and no test could get
  // to the tapping.
  const chosen = ask(route, query)
  await opens(route.slice(1))
  return { chosen }
}

/**
 * Names match in part and lists can lie above one another, so the last match in the document is
 * taken.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
const model = { id: '10010', name: '宝马 X3 2022款 xDrive25i M运动套装', price: '39.69' }

test('a model is found by brand and series; the way back closes one list after the other', async () => {
  const { chosen } = await open('/pages/vehicle/index')
  // The blank at the end must not spoil the search.
  await page.getByPlaceholder('请输入品牌名称搜索').fill('宝马 ')
  await expect.element(page.getByText('奥迪')).not.toBeInTheDocument()
  await button('宝马').click()
  await button('X3').click()
  await expect.element(page.getByText(`新车指导价 ${model.price}万`)).toBeVisible()
  // The first step back closes the models, the second the series, and the picker itself stays
  // open.
  history.back()
  await expect.element(page.getByText(`新车指导价 ${model.price}万`)).not.toBeVisible()
  history.back()
  await expect.element(page.getByText('华晨宝马')).not.toBeVisible()
  // The form and the picker: neither step back has closed a page.
  expect(livingPages).toHaveLength(2)

  await button('宝马').click()
  await button('X3').click()
  await button(new RegExp(model.name)).click()
  expect(await chosen).toMatchObject({ VehicleId: model.id, name: model.name, modelGuidePrice: model.price })
})

test('the lists open at the model that is chosen already', async () => {
  const { chosen } = await open('/pages/vehicle/index', { carModelId: model.id })
  await expect.element(button(new RegExp(model.name))).toHaveAttribute('aria-current', 'true')
  await button(/xDrive30i/).click()
  expect(await chosen).toMatchObject({ VehicleId: '10011', modelGuidePrice: '44.26' })
})

test('the stored brands show until the newest have come; a series alone is answered at once', async () => {
  // Does nothing until the call is made, which then swaps in the function that releases the reply.
  let arrive = () => {}
  answerInstead(carBrand, async () => {
    await new Promise<void>((resolve) => (arrive = resolve))
    return [{ brandFirstLetter: 'B', carBrandName: '宝马', carBrandId: '2' }]
  })
  const stored = [{ letter: 'B', data: [{ brand: 'B', name: '宝马集团', id: '2', img: '' }] }]
  // With this type the answer is the series itself, so `VehicleId` holds 103, the id of 3系, and no
  // model is asked for.
  const { chosen } = await open('/pages/vehicle/index', { type: 'carSeries' }, () => setStorage('vehicle', stored))
  await expect.element(button('宝马集团')).toBeVisible()
  arrive()
  // The end of the name is pinned because 宝马集团 from the storage would match 宝马 too; the click thus
  // waits for the new list.
  await button(/宝马$/).click()
  await button('3系').click()
  expect(await chosen).toMatchObject({ VehicleId: '103', name: '3系' })
  // The new list has replaced the stored one for the next opening.
  expect(getStorage('vehicle')).toMatchObject([{ data: [{ name: '宝马' }] }])
})

test('a model of a brand that came after the stored ones is shown, too', async () => {
  // Only 奥迪 is stored while the model belongs to 宝马, so it can be marked only after the new brands
  // have come.
  const stored = [{ letter: 'A', data: [{ brand: 'A', name: '奥迪', id: '1' }] }]
  await open('/pages/vehicle/index', { carModelId: model.id }, () => setStorage('vehicle', stored))
  await expect.element(button(new RegExp(model.name))).toHaveAttribute('aria-current', 'true')
})

test('a refused list of brands is asked for again at the next opening', async () => {
  // Kept from before the spy, which passes all other calls on to it.
  const { fetch } = window
  await open('/pages/vehicle/self')
  // Builds a new response for each call, since the body of a response can be read only once.
  const refused = () => Promise.resolve(Response.json({ code: 'APP99999', msg: '系统繁忙' }))
  const calls = vi
    .spyOn(window, 'fetch')
    .mockImplementation((input, init) =>
      String(input).endsWith('/carBrand/listQuery') ? refused() : fetch(input, init),
    )
  await openAddress('/pages/vehicle/index')
  await expect.element(page.getByText('暂无品牌')).toBeVisible()
  // Had the empty list been stored, the next opening could have shown it as if it were known.
  expect(getStorage('vehicle')).toBeUndefined()
  calls.mockRestore()
  await redirectTo('/pages/vehicle/index')
  await expect.element(button('特斯拉')).toBeVisible()
})

test('cars on sale are chosen by brand and series, or all of them', async () => {
  const { chosen } = await open('/pages/vehicle/self')
  await button('宝马').click()
  await button('3系').click()
  // Compared as a whole, so a further field with a value in the answer would fail here.
  expect(await chosen).toEqual({ carBrandName: '宝马', carBrandId: '2', carSeriesId: '103', seriesName: '3系' })
  const all = ask('/pages/vehicle/self')
  await button('全部').click()
  expect(await all).toEqual({ carBrandName: '', carBrandId: '', carSeriesId: '', seriesName: '' })
})

test('whoever picks another brand at once stays with it', async () => {
  // Releases the details of the model only after the user has tapped another brand.
  let found = () => {}
  answerInstead(carModelDetailQuery, async () => {
    await new Promise<void>((resolve) => (found = resolve))
    return {
      carBrandId: '2',
      carSeriesId: '104',
      carModelId: model.id,
      modelName: '',
      modelYear: '',
      modelGuidePrice: '',
    }
  })
  await open('/pages/vehicle/index', { carModelId: model.id })
  await button('奥迪').click()
  // The late reply names brand 2, yet the series of 奥迪 must stay in view.
  found()
  // Once the loading sign is gone the reply has been dealt with, and the checks below do not come
  // too early.
  await expect.poll(() => document.querySelector('.picker > .van-loading')).toBeNull()
  await expect.element(page.getByText('一汽奥迪')).toBeVisible()
  expect(page.getByText('华晨宝马').query()).toBeNull()
})
