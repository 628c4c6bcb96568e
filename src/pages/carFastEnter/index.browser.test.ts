import { defineComponent } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { preSales } from '@backend/preSales/store'
import { vinOfSeveral } from '@backend/sample/carModels'
import { openView } from '@tests/app'
import { opens, photograph, row, tap } from '@tests/form'
import { quickEnterDetail, quickEnterSubmit } from '@/api/quickEnter'
import { at } from '@/dict/orderStatus'
import { ask, livingPages, navigateTo, topPage, usePage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import type { EntryQuery } from './occasions'

const vinNo = 'LSVAA4187E2123456'
const vin = row('VIN码').getByRole('textbox')
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

/** Opens the entry on two other pages. An edited car has been entered before. */
async function open(query: Partial<EntryQuery> = {}, stored = {}) {
  setView('pages/uiDemo/uiDemo2', () => '中间页')
  await openView(() => '录入前')
  // Has to come before the entry opens, because the entry reads an edited car by its VIN while
  // loading.
  if (query.vinNo) await quickEnterSubmit({ vinNo, ...stored })
  await navigateTo('/pages/uiDemo/uiDemo2')
  const entered = ask('/pages/carFastEnter/index', query)
  await opens('pages/carFastEnter/index')
  await expect.element(vin).toBeVisible()
  // Wrapped in an object, because an async function that returned the promise itself would wait
  // for it, and it settles only when the entry is left.
  return { entered }
}

// The columns are the query, the message, the living pages and the VIN the opener gets. Of three
// pages, going back with the answer leaves 2 and `navigateBack(2)` leaves 1, while showing the car
// keeps 3, as its page replaces the entry. A VIN in the query changes the outcome for `prePurc`:
// the last row is an edit and answers its opener, where a new car goes back two pages.
test.each([
  [{}, '新增成功', 3, undefined],
  [{ type: 'sell' }, '新增成功', 2, vinNo],
  [{ type: 'replaceCar' }, '新增成功', 2, vinNo],
  [{ type: 'prePurc' }, '新增成功', 1, undefined],
  [{ type: 'preSell', carBookOrdNo: 'YS1003', phone: 'corrected since' }, '编辑成功', 2, vinNo],
  [{ type: 'prePurc', vinNo }, '编辑成功', 2, vinNo],
])('a car entered for %o: %s, %i pages stay', async (query, message, pages, answered) => {
  const { entered } = await open(query)
  if (!('vinNo' in query)) await vin.fill(vinNo)
  await expect.element(vin).toHaveValue(vinNo)
  await tap('提交')
  await says(message)
  await expect.poll(() => livingPages.length).toBe(pages)
  expect((await entered)?.vinNo).toBe(answered)
  // The VIN gets into the pre-sale through the `link` step of `preSell`, which follows the
  // entering of the car.
  if ('carBookOrdNo' in query) expect(preSales.get('YS1003')).toMatchObject({ vinNo })
})

test('when only the second step is refused, it alone is tried again', async () => {
  await open({ type: 'prePurc' })
  // Kept before the spy takes its place, or the mock would call itself for the paths it lets
  // through.
  const { fetch } = window
  const paths: string[] = []
  let refuses = true
  vi.spyOn(window, 'fetch').mockImplementation((input, init) => {
    const path = String(input).split('/').at(-1)!
    paths.push(path)
    const refused = refuses && path === 'addEnteredCar'
    return refused ? Promise.resolve(Response.json({ code: 'APP99999', msg: '系统繁忙' })) : fetch(input, init)
  })
  await vin.fill(vinNo)
  await tap('提交')
  await says('系统繁忙')
  // The car itself has been entered by now, so the form stays locked, while the button can still
  // repeat the second step.
  await expect.element(vin).toBeDisabled()
  refuses = false
  await tap('提交')
  await expect.poll(() => livingPages.length).toBe(1)
  // There is one `submit` for two taps: the second try finds the car already entered and goes
  // straight on to the link.
  expect(paths.filter((path) => /submit|addEnteredCar/.test(path))).toEqual([
    'submit',
    'addEnteredCar',
    'addEnteredCar',
  ])
})

test('an edited car keeps its VIN and its own body type, until another model is chosen', async () => {
  await open({ vinNo }, { carBrand: '宝马 3系', carModelId: '10007', carBodyType: '9', engineNo: 'B12345' })
  await expect.element(row('车身类型').getByText('敞篷 SUV').first()).toBeVisible()
  await expect.element(vin).toBeDisabled()

  await row('表显里程(万公里)').getByRole('textbox').fill('3.2')
  await photograph('行驶证')
  await says('您当前录入的行驶证VIN码与之前录入的VIN码不一致，请重新上传')
  // The stored data returns only once the dialog is confirmed. Until then the VIN from the photo
  // stands in the form.
  await expect.element(vin).toHaveValue(vinOfSeveral)
  await tap('确定')
  await expect.element(vin).toHaveValue(vinNo)
  // The stored engine number holds after the restoring, and the mileage typed before the photo
  // survives it, as `renew` keeps what was changed in the form.
  await expect.element(row('发动机号').getByRole('textbox')).toHaveValue('B12345')
  await expect.element(row('表显里程(万公里)').getByRole('textbox')).toHaveValue('3.2')
  // The stored entry has none, and the other car's isn't to stay.
  await expect.element(row('车牌号码').getByRole('textbox')).toHaveValue('')
  // The photo goes as well: restoring swaps the groups of licence and VIN photos for the stored
  // ones, and this car has none.
  await expect.element(page.getByRole('button', { name: '删除' })).not.toBeInTheDocument()
  await expect.element(row('车身类型').getByText('敞篷 SUV').first()).toBeVisible()

  await row('品牌车型').getByRole('button').click()
  await tap(/330Li/)
  await expect.element(row('车身类型').getByText('三厢车').first()).toBeVisible()
})

test.each([
  ['it is sent', () => tap('提交')],
  [
    'the licence of another one has been photographed',
    async () => {
      await photograph('行驶证')
      await tap('确定')
    },
  ],
])('an edited car is compared with what others have stored once %s', async (_, act) => {
  const files = (...paths: string[]) => [
    { fileType: 'OUT', filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })) },
  ]
  const stored = { purcPrice: 270_000, kvrsFileDtoList: files('front') }
  await open({ vinNo, type: 'prePurc' }, stored)
  await row('表显里程(万公里)').getByRole('textbox').fill('3.2')
  const change = { purcPrice: 75_000, kvrsFileDtoList: files('front', 'back') }
  // Goes past the open form, as the save of another user would. The stored entry is spread first,
  // so that only the price (270,000 to 75,000) and the files (one to two) differ from what the
  // form has loaded.
  await quickEnterSubmit({ ...(await quickEnterDetail({ vinNo })), vinNo, ...change })
  await act()
  await says('车辆资料已有变化，请在最新内容上修改')
  // The act before has only brought the newest content into the form; this tap sends it.
  await tap('提交')
  await says('编辑成功')
  const { mileage, purcPrice, kvrsFileDtoList } = await quickEnterDetail({ vinNo })
  expect({ mileage, purcPrice, kvrsFileDtoList }).toEqual({ mileage: '3.2', ...change })
})

test('an edited car that has been bought meanwhile is not sent', async () => {
  await open({ vinNo })
  // Changed in the store while the form is open. The reading before the sending then gets no VIN
  // back, so `readEntry` shows the message and refuses, and nothing closes the form.
  orders.find((order) => order.vinNo === vinNo)!.ordSts = at.purchaseInApproval
  await tap('提交')
  await says('该车辆已不在录入状态，无法编辑')
  await expect.element(vin).toBeVisible()
})

test('a new car has no licence: its photo stays behind', async () => {
  await open({ type: 'sell' })
  await photograph('行驶证')
  await tap(/330Li/)
  await expect.element(vin).toHaveValue(vinOfSeveral)
  await photograph('对内照片')
  await tap('关闭')
  await row('车辆类别').getByRole('button').click()
  await page.getByText('新车', { exact: true }).last().click()
  await tap('确定')
  await expect.element(page.getByText('行驶证', { exact: true })).not.toBeInTheDocument()
  await tap('提交')
  await expect.poll(() => livingPages.length).toBe(2)
  const data = await quickEnterDetail({ vinNo: vinOfSeveral })
  // An array given to `toMatchObject` has to match in length too, so a licence group sent along
  // would fail here. The plate read from that licence is kept all the same.
  expect(data.kvrsFileDtoList).toMatchObject([{ fileType: 'INT' }])
  expect(data.carNo).toBe('沪A6K518')
})

test('the valuation starts with the car as far as it is known', async () => {
  let handed: unknown
  const valuation = defineComponent(() => {
    handed = usePage().handedOver
    return () => '估值'
  })
  setView('pages/artificialAssessNew/index', valuation)
  await open()
  await row('表显里程(万公里)').getByRole('textbox').fill('3.2')
  await tap('AI估值')
  await says('估值')
  // The mileage is the one value entered so far. `toEqual` would pass over further keys that are
  // undefined, but not over empty strings.
  expect(handed).toEqual({ car: { mileage: '3.2' } })
})

test('a chosen car goes with the entry, unless it is taken out again', async () => {
  await open({ type: 'sell' })
  await vin.fill(vinNo)
  const { vinNo: other, carOrderNo } = orders.find(({ ordSts }) => ordSts === '00')!
  const exchanged = row('已选择置换车')
  const chooseOther = async () => {
    await tap('选择车辆')
    await page.getByText(other).click()
    await expect.element(exchanged).toHaveTextContent(other)
  }
  await chooseOther()
  await exchanged.getByRole('button', { name: '清除' }).click()
  await expect.element(exchanged).not.toBeInTheDocument()
  await chooseOther()
  await tap('提交')
  await expect.poll(() => livingPages.length).toBe(2)
  const data = await quickEnterDetail({ vinNo })
  expect(data).toMatchObject({ purcReplaceVinNo: other, purcReplaceCarOrderNo: carOrderNo })
})

test('the page of the car takes the place of its entry', async () => {
  setView('pages/carMent/detail', () => '车辆详情页')
  await open()
  await vin.fill(vinNo)
  await tap('提交')
  await says('车辆详情页')
  // The car's page stands where the entry stood, above the same two pages, so going back from it
  // can't lead to a form that has been sent.
  expect(livingPages).toHaveLength(3)
  expect(topPage.value!.query.carId).toMatch(/^CAR/)
})
