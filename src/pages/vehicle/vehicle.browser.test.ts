import { defineComponent, reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openView } from '@tests/app'
import { carModelDetailQuery } from '@/api/carModel'
import { livingPages, openAddress, offer, onAnswer, redirectTo } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

const answers: unknown[] = []
const params = reactive<Record<string, unknown>>({})

const Form = defineComponent(() => {
  offer({ params })
  for (const name of ['carBrand', 'carModelParams']) onAnswer(name, (answer) => answers.push(answer))
  return () => '车辆录入'
})

async function open(route: string, query = {}, before = () => {}) {
  answers.length = 0
  await openView(Form)
  before()
  await openAddress(route, query)
}

const button = (name: string | RegExp) => page.getByRole('button', { name }).last()
const model = { id: '10010', name: '宝马 X3 2022款 xDrive25i M运动套装', price: '39.69' }

test('a model is found by brand and series; the way back closes one list after the other', async () => {
  await open('/pages/vehicle/index', { toPageKey: 'carBrand' })
  await page.getByPlaceholder('请输入品牌名称搜索').fill('宝')
  await expect.element(page.getByText('奥迪')).not.toBeInTheDocument()
  await button('宝马').click()
  await button('X3').click()
  await expect.element(page.getByText(`新车指导价 ${model.price}万`)).toBeVisible()
  history.back()
  await expect.element(page.getByText(`新车指导价 ${model.price}万`)).not.toBeVisible()
  history.back()
  await expect.element(page.getByText('华晨宝马')).not.toBeVisible()
  expect(livingPages).toHaveLength(2)

  await button('宝马').click()
  await button('X3').click()
  await button(new RegExp(model.name)).click()
  const value = { carBrand: model.name, carModelId: model.id, carGuidePrice: model.price }
  expect(answers).toEqual([{ toPageKey: 'carBrand', value, showValue: model.name }])
  await expect.poll(() => livingPages.length).toBe(1)
})

test('the lists open at the model that is chosen already; a page without a key gets it in its record', async () => {
  await open('/pages/vehicle/index', { carModelId: model.id })
  await expect.element(button(new RegExp(model.name))).toHaveAttribute('aria-current', 'true')
  await button(/xDrive30i/).click()
  await expect.poll(() => params).toMatchObject({ VehicleId: '10011', modelGuidePrice: '44.26' })
  expect(answers).toEqual([])
})

test('a series alone is answered at once; the brands come from storage', async () => {
  const stored = [{ letter: 'B', data: [{ brand: 'B', name: '宝马集团', id: '2', img: '' }] }]
  await open('/pages/vehicle/index', { toPageKey: 'carBrand', type: 'carSeries' }, () => setStorage('vehicle', stored))
  await button('宝马集团').click()
  await button('3系').click()
  const value = { carSeriesName: '3系', carSeriesId: '103' }
  expect(answers).toEqual([{ toPageKey: 'carBrand', value, showValue: '3系' }])
})

test('a refused list of brands is asked for again at the next opening', async () => {
  const { fetch } = window
  await open('/pages/vehicle/self')
  const refused = () => Promise.resolve(Response.json({ code: 'APP99999', msg: '系统繁忙' }))
  const calls = vi
    .spyOn(window, 'fetch')
    .mockImplementation((input, init) =>
      String(input).endsWith('/carBrand/listQuery') ? refused() : fetch(input, init),
    )
  await openAddress('/pages/vehicle/index')
  await expect.element(page.getByText('暂无品牌')).toBeVisible()
  expect(getStorage('vehicle')).toBeUndefined()
  calls.mockRestore()
  await redirectTo('/pages/vehicle/index')
  await expect.element(button('特斯拉')).toBeVisible()
})

test('cars on sale are chosen by brand and series, or all of them', async () => {
  await open('/pages/vehicle/self')
  await button('宝马').click()
  await button('3系').click()
  expect(answers).toEqual([{ carBrandName: '宝马', carBrandId: '2', carSeriesId: '103', seriesName: '3系' }])
  await expect.poll(() => livingPages.length).toBe(1)
  await openAddress('/pages/vehicle/self')
  await button('全部').click()
  expect(answers[1]).toEqual({ carBrandName: '', carBrandId: '', carSeriesId: '', seriesName: '' })
})

test('whoever picks another brand at once stays with it', async () => {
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
  found()
  await expect.poll(() => document.querySelector('.picker > .van-loading')).toBeNull()
  await expect.element(page.getByText('一汽奥迪')).toBeVisible()
  expect(page.getByText('华晨宝马').query()).toBeNull()
})
