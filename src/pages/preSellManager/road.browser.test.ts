/*
 * Walks through the life of pre-sales in the running app, against a backend kept in memory:
 * entering, paying, changing the car, cancelling and refunding. Some tests prepare the stores
 * directly or replace the answer of one call, in order to reach states that would take long to
 * reach by hand. Results are read from the screen and, where the screen doesn't show enough, from
 * the stores.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { preSales } from '@backend/preSales/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, confirmDialog, enter, opens, row, tap, tapMore, type } from '@tests/form'
import { payByScan } from '@tests/steps/collection'
import { formConfigQuery } from '@/api/appForm'
import { selectOwnerAccPropertyList } from '@/api/orderOptions'
import { preSellDetail } from '@/api/preSale'
import { navigateBack, navigateTo, topPage, userBack } from '@/platform/pages'
import { useUserStore } from '@/store/user'

/**
 * Matches parts of a text too, and takes the last match, as the same words may occur more than
 * once.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const gone = (name: string) => expect.element(page.getByRole('button', { name, exact: true })).not.toBeInTheDocument()
/**
 * The pre-sale added last stands at the end of the store, so this has to be read after the message
 * of success.
 */
const newest = () => preSales.filter(() => true).at(-1)!

test('a buyer commits himself, pays in advance and gets another car', async () => {
  await openApp('/pages/preSellManager/preSellManager')
  await tap('新增预售')
  await opens('pages/preSellAdd/preSellAdd')
  await says('购车人信息')
  await tap('提交')
  await says('请输入正确的购车人手机号')
  // Two cars in stock without a pre-sale: the first is sold in advance, the second replaces it
  // later.
  const [car, other] = orders.filter(
    ({ ordSts, compId, carBookOrdNo }) => ordSts === '09' && compId === 'C1001' && !carBookOrdNo,
  )
  // Typed in small letters on purpose; the stored pre-sale is expected to hold the VIN as the car
  // has it.
  await type('VIN', car!.vinNo.toLowerCase())
  await type('购车人手机号', '13912345678')
  await tap('提交')
  await says('新增成功')
  const { carBookOrdNo } = newest()
  expect(newest()).toMatchObject({ vinNo: car!.vinNo, crtType: 'NEW_CRT', perCerType: 'IDCARD' })

  // What is entered stays while the user looks elsewhere, and goes when he doesn't want it.
  await tap('编辑预售')
  await type('购车人姓名', '写错了')
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  // Only after the calls of the page are over does the kept value prove that none of them has
  // overwritten it.
  await callsDone()
  await expect.element(row('购车人姓名').getByRole('textbox')).toHaveValue('写错了')
  await tap('退出编辑')
  await gone('退出编辑')
  await expect.element(page.getByText('写错了')).not.toBeInTheDocument()
  // No money has come in yet, so there is nothing to take along to another car.
  await gone('换车预售')

  await tap('新增收款')
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  await choose('类型', '定金')
  await enter('金额', '5000')
  await tap('提交')
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  // Pays 2,000 of the 5,000 asked for. Marking this as received lowers the amount to what came in,
  // which the question has to say before the user agrees.
  await payByScan(2000)
  await says('部分收款成功')
  await tap('标记为已收款')
  await says(/改成2,000.00元/)
  await tap('确定')
  await opens('pages/preSellAdd/preSellAdd')
  await says('已收款')

  await tap('换车预售')
  await opens('pages/preSellChange/preSellChange')
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  await page.getByText(other!.vinNo).click()
  // Waits until the chosen car has arrived in the form; submitting earlier could miss it.
  await expect.element(row('VIN').getByText(other!.vinNo)).toBeVisible()
  await tap('提交')
  await opens('pages/preSellAdd/preSellAdd')
  await says('已换车')
  await tap('查看新预售')
  await says(other!.vinNo)
  await says('2,000')
  // The link has to hold from both sides: the number on the second car is the one that the
  // replaced pre-sale names as its successor.
  expect(orders.get(other!.carOrderNo)!.carBookOrdNo).toBe(preSales.get(carBookOrdNo)!.newCarBookOrdNo)
  // The new pre-sale was opened in place of the old one, so a single step back leads to the list.
  await userBack()
  await opens('pages/preSellManager/preSellManager')
  await says(carBookOrdNo)
})

/**
 * The results are sorted by this list and not by the screen, so the expected names must follow its
 * order. Where a button stands isn't tested.
 */
const everyAction = [
  '查看审核详情 撤回申请 新增收款 编辑预售 去售车 分配销售员 换车预售 查看车辆订单 标为已完成 取消预售',
  '查看原预售 查看新预售 单车利润 预售签约 完善车辆信息',
]
  .join(' ')
  .split(' ')

test.each([
  ['YS1001', '新增收款 编辑预售 分配销售员 换车预售 查看车辆订单 取消预售 单车利润 预售签约'],
  ['YS1003', '新增收款 编辑预售 去售车 分配销售员 标为已完成 取消预售 预售签约 完善车辆信息'],
  ['YS1006', '查看审核详情 撤回申请 查看车辆订单 单车利润 预售签约'],
  ['YS1007', '查看车辆订单 单车利润 预售签约'],
])('what can be done with %s', async (carBookOrdNo, expected) => {
  await openApp(`/pages/preSellAdd/preSellAdd?carBookOrdNo=${carBookOrdNo}`)
  await says('购车人信息')
  // What doesn't fit at the bottom is behind 更多, which exists only when needed. query() looks once
  // without waiting, so the page must have loaded before.
  if (page.getByRole('button', { name: '更多' }).query()) await tap('更多')
  const offered = everyAction.filter((name) => page.getByText(name, { exact: true }).query())
  expect(offered.join(' ')).toBe(expected)
})

test('a pre-sale is cancelled with a reason, unless the application is taken back', async () => {
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS1003')
  await says('购车人信息')
  await tapMore('取消预售')
  await opens('pages/preSellAdd/cancel')
  // Without a reason the application must not leave the page.
  await tap('提交')
  await says('请输入取消原因')
  await type('取消原因', '客户改为明年购车')
  await tap('提交')
  await opens('pages/preSellAdd/preSellAdd')
  await says('客户改为明年购车')
  await tap('撤回申请')
  await says('撤销成功')
  // Once taken back, the pre-sale is no longer under audit, so its usual actions such as a new
  // collection return.
  await gone('撤回申请')
  await says('新增收款')
})

test('who enters the first money of a pre-sale learns that a colleague has just done so', async () => {
  const carBookOrdNo = 'YS1002'
  await openApp('/pages/index/index')
  // A real answer serves as the base, so that just the list of collections differs from what the
  // backend would say.
  const stored = await preSellDetail({ carBookOrdNo })
  let recInfoRspVoList: typeof stored.recInfoRspVoList
  // The variable is read at every call. The page thus opens with no collections, and the reading
  // at submission finds the 5,000 that were entered meanwhile.
  answerInstead(preSellDetail, () => ({ ...stored, recInfoRspVoList }))
  await navigateTo('/pages/preSellManager/preSellPayee/preSellPayee', { carBookOrdNo, traderId: stored.traderId })
  await choose('类型', '定金')
  await enter('金额', '5000')
  // Set after the form is filled and before it is submitted, which is the moment in which a
  // colleague could get ahead.
  recInfoRspVoList = [{ recAmount: '5000' } as never]
  await tap('提交')
  await says('该预售单已登记的收款金额由0.00元增至5,000.00元，请核对后再提交')
})

test('money without an order at the cashier is changed, given up and given back', async () => {
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS1005')
  await tap(/^定金/)
  await opens('pages/preSellManager/preSellPayee/preSellPayee')
  await tap('编辑收款信息')
  await type('备注', '现金')
  await tap('提交')
  await says('操作成功')
  await says('现金')
  await tap('取消收款信息')
  // The button in the dialog bears the same name as the one that opened it, so it needs its own
  // helper.
  await confirmDialog('取消收款信息')
  await says('已取消')
  await tap('标为已退款')
  await tap('我已退款')
  // REFUNDED is the end of the road, with no further step on offer.
  await expect.element(page.getByRole('button', { name: '标为已退款' })).not.toBeInTheDocument()
  await userBack()
  await opens('pages/preSellAdd/preSellAdd')
  await says('购车人信息')
  await expect.element(page.getByText('已退款')).toHaveLength(2)
})

test('a deposit that came in at the cashier is given back once its pre-sale is cancelled', async () => {
  const preSale = preSales.get('YS1004')!
  // Set in the store before the page loads, which spares the test the application and its
  // approval.
  preSale.status = 'CANCELED'
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS1004')
  await tap(/^定金/)
  await opens('pages/preSellManager/preSellPayee/preSellPayDetail')
  await tap('取消收款信息')
  await confirmDialog('取消收款信息')
  await tap('标为已退款')
  await tap('我已退款')
  // Waits for the page to show the refund, since the comparison with the store below is made once
  // and at once.
  await expect.poll(() => topPage.value!.title).toBe('已退款')
  expect(preSale).toMatchObject({ status: 'REFUNDED', recInfoRspVoList: [{ status: 'REFUNDED', refundAmt: 10_000 }] })
})

test('the switch and the filter set the same pre-seller', async () => {
  await openApp('/pages/preSellManager/preSellManager')
  const own = page.getByRole('switch')
  await says('预售单号: YS1002')
  // The switch narrows the list to the user's own pre-sales, which drops YS1002.
  await own.click()
  await expect.element(page.getByText('预售单号: YS1002')).not.toBeInTheDocument()
  await tap('筛选')
  await opens('pages/preSellManager/queryPages')
  await page.getByRole('region', { name: '预售人' }).getByText('陈立').click()
  await opens('pages/preSellAdd/operList')
  await page.getByText(/^王一帆/).click()
  await opens('pages/preSellManager/queryPages')
  await tap('确定')
  await says('预售单号: YS1002')
  // With another person as the pre-seller the switch must turn itself off, as both stand for the
  // same field of the filter.
  await expect.element(own).not.toBeChecked()
  await expect.element(page.getByText('预售单号: YS1001')).not.toBeInTheDocument()
})

test('a car that was not bought is sold by companies that sell on consignment', async () => {
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS1004')
  // First a company without consignment, which has to end in the message and stay on the page.
  answerInstead(selectOwnerAccPropertyList, () => [{ code: 'PUBLIC', desc: '经销模式' }])
  await tap('去售车')
  await says('经销商未配置寄售模式，请联系相关采购员完成自营采购')
  await tap('确定')
  // The same button is tapped again without loading the page anew, so the modes must be asked for
  // on each tap.
  answerInstead(selectOwnerAccPropertyList, () => [{ code: 'DELETGATE_SELL', desc: '寄售模式' }])
  await tap('去售车')
  await opens('pages/carSellWithPreSell/carSellWithPreSell')
})

test('of the profit of a car everybody sees what he may', async () => {
  const { carOrderNo } = orders.find(({ carBookOrdNo }) => carBookOrdNo === 'YS1007')!
  await openApp(`/pages/preSellAdd/singleProfitDetail?carOrderNo=${carOrderNo}`)
  await says('结余')
  // Changed while the page is open: the parts on view have to follow the permissions without a new
  // visit.
  useUserStore().permissions = ['single:car:income', 'single:car:EstimatedGrossProfit']
  await says('预估毛利')
  await expect.element(page.getByRole('tab')).toHaveTextContent(/^收入/)
  // Neither of the two permissions covers the balance, so it has to go although it was visible
  // before.
  await expect.element(page.getByText('结余')).not.toBeInTheDocument()
})

test('a company prefills new pre-sales alone', async () => {
  const configs = [
    { name: 'remark', defaultValue: '到店' },
    { name: 'idCardNo', isShow: false },
  ]
  // The configuration comes as JSON in a string, and it can both prefill a field and hide one.
  answerInstead(formConfigQuery, () => ({ formJson: JSON.stringify(configs) }))
  const { vinNo, carOrderNo, carBrand } = orders.find(({ ordSts }) => ordSts === '09')!
  await openApp(`/pages/preSellAdd/preSellAdd?${new URLSearchParams({ vinNo, carOrderNo, carBrandModel: carBrand })}`)
  await expect.element(row('备注').getByRole('textbox')).toHaveValue('到店')
  // The car came with the address of the page, so its VIN can't be edited.
  await expect.element(row('VIN').getByRole('textbox')).toBeDisabled()
  await expect.element(row('购车人身份证号')).not.toBeInTheDocument()

  // An existing pre-sale without a remark must stay without one; a default filled in here would be
  // saved as if somebody had entered it.
  await navigateTo('/pages/preSellAdd/preSellAdd', { carBookOrdNo: 'YS1014' })
  await tap('编辑预售')
  // The form opened before is still beneath this page, hence the last of the two rows.
  await expect.element(row('备注').last().getByRole('textbox')).toHaveValue('')
})

test('a pre-sale that can not be read says why', async () => {
  await openApp('/pages/preSellAdd/preSellAdd?carBookOrdNo=YS2001')
  await says('预售单不存在')
  // Without a pre-sale there is nothing to submit. The app was opened right here, so going back
  // has no earlier page and leads to the start page.
  await gone('提交')
  await tap('返回')
  await opens('pages/index/index')
})
