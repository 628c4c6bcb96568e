/*
 * Drives the pages for buying intentions in a browser, against back-end stores that the tests read
 * and change directly. A test opens the app at a page, taps and types by visible label, waits for
 * the page that has to open, and then checks the text shown or the stored record. Where a reply
 * has to fail or a query has to be seen, `answerInstead` takes over the answer of one API call,
 * often with a flag that the test flips between steps. Store changes made behind an open page show
 * whether it reads again before it acts.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { orders } from '@backend/cars/store'
import { customerBook } from '@backend/intentions/customers'
import { intentions } from '@backend/intentions/store'
import { preSales } from '@backend/preSales/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { open, opens, row, tap, type } from '@tests/form'
import { customerDetail } from '@/api/customer'
import { intentList, matchList } from '@/api/intention'
import { preSellDetail } from '@/api/preSale'
import { navigateTo, userBack } from '@/platform/pages'

const intentionPage = '/pages/purcSellMatch/add/index'
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('cancelled intentions are listed once the user wants to see them', async () => {
  await openApp('/pages/purcSellMatch/index')
  const asked = vi.fn()
  const cancelled = page.getByText('已取消', { exact: true })
  await expect.element(page.getByText('GL8').first()).toBeVisible()
  await expect.element(cancelled).not.toBeInTheDocument()

  // Set up after the first list has appeared, so `asked` sees the queries of the steps below. An
  // empty answer will do, because the query is what gets checked.
  answerInstead(intentList, (query) => {
    asked(query)
    return { content: [], totalElements: 0 }
  })
  const hides = page.getByRole('switch')
  await hides.click()
  // Switching off sends an empty list, which means all states, cancelled ones included. Switching
  // on again must bring back the three codes without '0101'.
  await expect.poll(() => asked.mock.lastCall?.[0]).toMatchObject({ intentStatusList: [], intentTyp: '01', pageNum: 1 })
  await hides.click()
  await expect.poll(() => asked.mock.lastCall?.[0]).toMatchObject({ intentStatusList: ['0100', '0102', '0103'] })

  await tap('全部状态')
  await page.getByRole('menuitem', { name: '已取消' }).click()
  await expect.poll(() => asked.mock.lastCall?.[0]).toMatchObject({ intentStatusList: ['0101'] })
  // One chosen state is neither "all" nor "all but cancelled", so hidesCancelled gives undefined
  // and there is nothing left to switch.
  await expect.element(hides).not.toBeInTheDocument()
})

test('a customer named for an intention that is only shown is stored with it at once', async () => {
  await openApp(`${intentionPage}?id=YX1002`, { as: 'buyer' })
  // A function, so that each poll reads the store anew.
  const wish = () => intentions.get('YX1002')!.wish
  const before = wish()
  await button('新增意向收款').click()
  await expect.element(page.getByText('请先完善客户名称与手机号码')).toBeVisible()

  await tap('选择客户信息')
  await page.getByText('郭子豪').click()
  await opens('pages/purcSellMatch/add/index')
  // Nothing was submitted, yet the store must hold the customer, with the rest of the wish as it
  // was. The edit button checked below shows that the page still isn't in edit mode.
  await expect.poll(wish).toMatchObject({ ...before, custNo: 'KH1005' })
  await expect.element(page.getByText('郭子豪')).toBeVisible()
  await expect.element(button('编辑意向信息')).toBeVisible()
})

test("nobody changes or closes a colleague's intention", async () => {
  // The same intention as in the test above, but without `as: 'buyer'`.
  await openApp(`${intentionPage}?id=YX1002`)
  await expect.element(page.getByText('意向状态')).toBeVisible()
  // A missing button proves something only when all calls are through; before that it might still
  // appear.
  await callsDone()
  for (const name of ['选择客户信息', '新增客户信息', '编辑意向信息', '编辑为已成单'])
    await expect.element(button(name)).not.toBeInTheDocument()
  await expect.element(page.getByText('加载失败')).not.toBeInTheDocument()
})

test('what was entered stays while the customer gets his phone and a pre-sale', async () => {
  await openApp(`${intentionPage}?id=YX1003`)
  // The intention has a customer already, but without a phone number the payment must be held back
  // all the same.
  customerBook.get('KH1003')!.custPhone = ''
  await tap('编辑意向信息')
  await type('备注', '不要白色')
  await button('新增意向收款').click()
  await expect.element(page.getByText('请先完善客户名称与手机号码')).toBeVisible()
  await tap('黄志强')
  await tap('编辑客户信息')
  await type('联系电话', '13812345678')
  await tap('确定')
  await opens('pages/purcSellMatch/customer/detail/index')
  await userBack()
  await expect.element(page.getByText('13812345678')).toBeVisible()

  await button('新增意向收款').click()
  await tap('确定')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  // The number of the pre-sale is in the stored wish before the form has been submitted.
  const { carBookOrdNo } = intentions.get('YX1003')!.wish
  expect(preSales.get(carBookOrdNo!)).toMatchObject({ name: '黄志强', crtType: 'INTENT_CRT' })
  await userBack()

  await expect.element(row('备注').getByRole('textbox')).toHaveValue('不要白色')
  await tap('提交')
  await expect.element(button('编辑意向信息')).toBeVisible()
  // The submit comes last and must not undo what was stored meanwhile: the remark is new, while
  // customer and pre-sale number stay. A form that sent back its old copy would lose carBookOrdNo.
  expect(intentions.get('YX1003')!.wish).toMatchObject({ remark: '不要白色', custNo: 'KH1003', carBookOrdNo })
  expect(intentions.get('YX1003')!.wish).not.toHaveProperty('editMode')
})

test('a new intention whose reply was lost may have been stored, and the page says so', async () => {
  await openApp(intentionPage)
  open('意向车型')
  await page.getByRole('button', { name: '别克' }).click()
  await page.getByRole('button', { name: 'GL8' }).click()
  await opens('pages/purcSellMatch/add/index')
  // Kept before the spy replaces it, as the mock hands the other requests on to it.
  const send = window.fetch
  // Rejects as fetch does when the network fails. The page can't tell whether the request arrived,
  // hence "may have been stored" and not "failed".
  vi.spyOn(window, 'fetch').mockImplementation((...request) =>
    String(request[0]).endsWith('/intent/add') ? Promise.reject(new TypeError('Failed to fetch')) : send(...request),
  )
  await tap('提交')
  await expect.element(page.getByText(/可能已提交/)).toBeVisible()
  // The notice must outlast the calls that follow, so it is checked a second time after them.
  await callsDone()
  await expect.element(page.getByText(/可能已提交/)).toBeVisible()
})

// The rows hold functions, so that a car is looked up and changed when its test runs and not while
// the table is built.
test.each([
  ['another car', () => orders.find((car) => car.ordSts === '09' && car.compId === 'C1001' && !car.carBookOrdNo)!],
  [
    'the car that he had given up',
    () => {
      // The pre-sale is cancelled and its car set free, so that the same car can be chosen again.
      // Object.assign changes the stored car itself and returns it.
      preSales.get('YS1002')!.status = 'CANCELED'
      return Object.assign(
        orders.find((car) => car.carBookOrdNo === 'YS1002')!,
        { carBookOrdNo: undefined },
      )
    },
  ],
])('%s means another pre-sale, and the page goes on with that one', async (_, choose) => {
  const { vinNo } = choose()
  await openApp(`${intentionPage}?id=YX1006`, { as: 'buyer' })
  await expect.element(page.getByText('YS1002')).toBeVisible()
  await button('更换意向车辆').click()
  await tap('确定')
  await opens('pages/orderDetail/otherFee/selectCar')
  await page.getByText(vinNo, { exact: true }).click()
  await opens('pages/purcSellMatch/add/index')
  await tap('确定')
  // The old pre-sale names the one that follows it, which is the link latestPreSale goes along.
  // The page must show the number at the end of that chain.
  const next = () => preSales.get('YS1002')!.newCarBookOrdNo
  await expect.poll(next).toBeTruthy()
  await expect.element(page.getByText(next()!)).toBeVisible()
  await expect.element(page.getByText(`VIN ${vinNo}`)).toBeVisible()
})

test('a car can be sold although nobody knows what has been paid for the intention', async () => {
  // The payments can't be read from the start. That must not keep the order page from opening,
  // where the reason is shown instead.
  answerInstead(preSellDetail, () => refuse('系统繁忙'))
  await openApp(`${intentionPage}?id=YX1006`, { as: 'buyer' })
  await button('去售车').first().click()
  await opens('pages/orderDetail/index')
  await expect.element(page.getByText('款项读取失败：系统繁忙')).toBeVisible()
})

test('whoever goes on looking after a cancelled pre-sale pays for a new one', async () => {
  const preSale = preSales.get('YS1002')!
  await openApp(`${intentionPage}?id=YX1006`, { as: 'buyer' })
  await expect.element(button('更换意向车辆')).toBeVisible()
  // Changed behind the open page, which still offers the payment. The tap has to find out the
  // present state and then take both buttons away.
  preSale.status = 'COMPLETED'
  await button('新增意向收款').click()
  await tap('确定')
  await expect.element(button('新增意向收款')).not.toBeInTheDocument()
  await expect.element(button('更换意向车辆')).not.toBeInTheDocument()

  // Changed before the page is left, so that coming back shows the new state: the old pre-sale
  // with its deposit, and a new payment on offer.
  preSale.status = 'CANCELED'
  await navigateTo('/pages/mine/mine')
  await userBack()
  await expect.element(button('更换意向车辆')).toBeVisible()
  await expect.element(page.getByRole('button', { name: /^定金/ })).toBeVisible()
  await button('新增意向收款').click()
  await tap('确定')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  const { carBookOrdNo = '' } = intentions.get('YX1006')!.wish
  // The wish now points to a fresh pre-sale without receipts, and the button checked below speaks
  // of choosing a car again, not of changing it.
  expect(preSales.get(carBookOrdNo)).toMatchObject({ status: 'BOOKED', recInfoRspVoList: [] })
  await userBack()
  await expect.element(page.getByText(carBookOrdNo)).toBeVisible()
  await expect.element(button('选择意向车辆')).toBeVisible()
})

test('a car is ignored with a reason, and the intention closed without a car gets one later', async () => {
  await openApp(`${intentionPage}?id=YX1001`)
  await button('忽略该车辆').first().click()
  await page.getByRole('textbox').fill('里程太长')
  await tap('确认忽略')
  await opens('pages/purcSellMatch/add/index')
  // A locator is looked up at each use, so this one stands for whichever tab is selected at that
  // moment.
  const current = page.getByRole('tab', { selected: true })
  await page.getByRole('tab', { name: '已忽略车辆' }).click()
  await expect.element(page.getByText('忽略原因：里程太长')).toBeVisible()
  await navigateTo('/pages/mine/mine')
  await userBack()
  // The tab must survive the reading that a return sets off, so the check waits for it. A submit,
  // further down, leads back to the first tab.
  await callsDone()
  await expect.element(current).toHaveTextContent('已忽略车辆')
  await tap('编辑意向信息')
  await tap('提交')
  await expect.element(current).toHaveTextContent('已匹配车辆')

  await tap('编辑为已成单')
  await tap('确认成单车辆')
  await expect.element(page.getByText('请选择成单车辆', { exact: true })).toBeVisible()
  let isDown = true
  // The flag is read at each call. Closing must succeed though the cars can't be read, but a
  // failed search doesn't prove that no car closed the intention: useMatches reports lacksCar only
  // at state 'end' without rows.
  answerInstead(matchList, () => (isDown ? refuse('系统繁忙') : { content: [], totalElements: 0 }))
  await tap('不选车辆直接成单')
  await expect.element(page.getByText('已成单', { exact: true })).toBeVisible()
  await expect.element(page.getByText('重新加载')).toBeVisible()
  await expect.element(button('绑定成单车辆')).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await expect.element(button('绑定成单车辆')).toBeVisible()
})

test('a customer is edited only once he has been read, and keeps what the form leaves alone', async () => {
  const customer = () => customerBook.get('KH1001')!
  let isDown = true
  answerInstead(customerDetail, () => (isDown ? refuse('系统繁忙') : customer()))
  await openApp('/pages/purcSellMatch/customer/detail/index?custNo=KH1001')
  // updateTime is left out because saving may change it; all other values are compared at the end.
  const { updateTime: _, ...before } = customer()
  await expect.element(button('重新加载')).toBeVisible()
  await expect.element(button('编辑客户信息')).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await expect.element(page.getByText('自然到店')).toBeVisible()

  // The form reads the customer for itself. While that fails there must be no button to save, or
  // unread values could be overwritten.
  isDown = true
  await tap('编辑客户信息')
  await expect.element(button('重新加载')).toBeVisible()
  await expect.element(button('确定')).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  // Ten digits, one too few: the form must refuse them and stay open for the correction.
  await type('联系电话', '1381234567')
  await tap('确定')
  await expect.element(page.getByText('请输入正确的联系电话').first()).toBeVisible()
  await type('联系电话', '13812345678')
  await tap('确定')
  await opens('pages/purcSellMatch/customer/detail/index')
  expect(customer()).toMatchObject({ ...before, custPhone: '13812345678' })
})
