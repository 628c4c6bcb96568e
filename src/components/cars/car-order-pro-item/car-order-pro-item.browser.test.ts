/*
 * Mounts the order card with one basic order and small changes to it, and compares what the card
 * tells with what it holds back. Later cases follow its tick through taps, props and the exposed
 * method, and check which events reach the parent.
 */
import { h, reactive, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarOrderProItem from './car-order-pro-item.vue'

const order = {
  carOrderNo: 'CO1',
  vinNo: 'LSVAA4187E2123456',
  ordSts: '10' as const,
  carBookSts: 'RESERVED',
  maintainSts: 'MT_END',
  notPayAmount: '98000',
  collectedAmt: 205000.5,
}
const card = () => page.getByRole('article')

// When both cancellations are under way, the purchase one wins, and the ban on 销售 and 车辆 rules out
// the sale's cancellation as well as the order's own status. A price of '0' reads as unpriced.
// Zero mileage and zero days are left out, and no separator may trail after the colour.
test.each<[string, object, string[], string[]]>([
  ['an order on sale', {}, ['车辆销售中', '已预售', '整备完成', '¥未标价'], ['待付金额', '待收金额']],
  ['a cancelled order', { ordSts: '16' }, ['订单取消'], ['已预售', '整备完成']],
  ['two cancellations', { purcCancelStatus: 'P', sellCancelStatus: 'P' }, ['采购取消中'], ['销售', '车辆']],
  ['an unknown stock status', { inventorySts: 'NOT_MARK', networkPrice: '0' }, ['¥未标价'], ['未标记']],
  [
    'facts without gaps',
    { firstLicDt: '2022-04-18', mileage: 0, inventoryDays: 0, carColor: '18', networkPrice: 16.8 },
    ['2022-04-18｜其他', '¥16.8万元'],
    ['公里', '天', '其他｜'],
  ],
])('%s', async (_, row, told, untold) => {
  await openView(() => h(CarOrderProItem, { carObj: { ...order, ...row } }))
  for (const text of told) await expect.element(card()).toHaveTextContent(text)
  for (const text of untold) await expect.element(card()).not.toHaveTextContent(text)
})

test('amounts are for those who hold the permission, and for the order’s own people', async () => {
  // The first row has no flag and shows no amount. selfFlag opens the amount to pay but not the
  // one to collect; sellPersonFlg opens the latter.
  const rows = [order, { ...order, selfFlag: true }, { ...order, sellPersonFlg: true, notPayAmount: 0 }]
  const View = () => rows.map((carObj) => h(CarOrderProItem, { carObj, isNotPayAmountShow: true }))
  await openView(View, { as: 'buyer' })
  await expect.element(card().nth(0)).not.toHaveTextContent('金额')
  await expect.element(card().nth(1)).toHaveTextContent('待付金额:¥98,000.00')
  await expect.element(card().nth(1)).not.toHaveTextContent('待收金额')
  await expect.element(card().nth(2)).toHaveTextContent('待收金额:¥205,000.50')
})

test('a card is chosen by taps, by its list and by the choice of all', async () => {
  const click = vi.fn()
  const checkChange = vi.fn()
  const row = reactive({ ...order, value: true })
  const isDetaultCheck = ref(false)
  const item = ref<{ handleSelectAll: (mode?: string) => void }>()
  await openView(() =>
    h(CarOrderProItem, {
      ref: item,
      carObj: row,
      selectMode: true,
      isDetaultCheck: isDetaultCheck.value,
      onClick: click,
      onCheckChange: checkChange,
    }),
  )
  const flag = page.getByRole('checkbox')
  await expect.element(flag).toBeChecked()
  await flag.click()
  await expect.element(flag).not.toBeChecked()
  isDetaultCheck.value = true
  await expect.element(flag).toBeChecked()
  row.value = false
  await expect.element(flag).not.toBeChecked()
  // The second call shows that 'all' sets the tick and doesn't toggle it: both report true.
  item.value!.handleSelectAll('all')
  item.value!.handleSelectAll('all')
  // The changes made through props report nothing, so only the tap and the two calls are listed.
  expect(checkChange.mock.calls).toEqual([false, true, true].map((value) => [{ name: 'CO1', value }]))
  expect(click).not.toHaveBeenCalled()
})

test('a card to be removed shows no status, and its button is no tap on the card', async () => {
  const log: unknown[] = []
  await openView(() =>
    h('div', { onClick: () => log.push('page') }, [
      h(CarOrderProItem, {
        carObj: order,
        delFlag: true,
        onDel: () => log.push('del'),
        onClick: (row: object) => log.push(row),
      }),
    ]),
  )
  await expect.element(card()).not.toHaveTextContent('车辆销售中')
  await page.getByRole('button', { name: '移除' }).click()
  await page.getByText(order.vinNo).click()
  // There is no 'page' in the log: neither the button nor the card lets its tap rise to the
  // surrounding element.
  expect(log).toEqual(['del', order])
})
