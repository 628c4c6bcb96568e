/*
 * Plays the bookkeeping entry form through in a browser: new entries, a correction and the
 * deletion of a settlement. Every test opens the app at a route, works the fields by their labels
 * and then checks what the user reads, what was sent or what the back end's own store holds. An
 * answer that must be late, refused or recorded is replaced with answerInstead before the step
 * that asks for it. Expected cars, bodies and entries come from the back end's modules instead of
 * being written out here.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { bodiesOf } from '@backend/books/cars'
import { written } from '@backend/books/entries'
import { entriesOf, entryOf } from '@backend/books/ledger'
import { shownEntry } from '@backend/books/writing'
import type { Order } from '@backend/cars/record'
import { shown } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { catalogued } from '@backend/sample/feeItems'
import { companies } from '@backend/sample/people'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, confirmDialog, enter, open, opens, photographOnPage, row, tap, type } from '@tests/form'
import { accountMakeNote, costAttributionList, feeDownList, noteDetail, type SentEntry } from '@/api/bookkeeping'
import { navigateTo, topPage } from '@/platform/pages'

const form = 'pages/accountMent/remeBrushstroke'
/**
 * The text can stand in several places, and a locator with more than one match fails, so the last
 * in the document is taken.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => row(label).getByRole('button').first()
const shows = (label: string, text: string) => expect.element(value(label)).toHaveTextContent(text)
const isHidden = (label: string) => expect.element(row(label)).not.toBeInTheDocument()

/** A car in stock whose fees so many bodies can bear. */
const carOf = (bodies: number) =>
  orders.find(
    (order) => order.compId === 'C1001' && shown(order).inventorySts === 'STORAGE' && bodiesOf(order).length === bodies,
  )!

async function pickCar({ vinNo }: Order) {
  open('关联车辆')
  await opens('pages/accountMent/carSelect')
  await page.getByRole('searchbox').fill(vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  // The click waits for a single hit, so that it can't land on the list as it was before the
  // search. The last six characters of the VIN must therefore be unique among the cars on offer.
  await says('共找到1个')
  await page.getByText(vinNo).click()
  await opens(form)
}

test('an expense for a car, with all that follows from its choices', async () => {
  await openApp(`/${form}`)
  expect(page.getByRole('button', { name: '删除' }).query()).toBeNull()
  open('费用项目')
  // Without a direction kindOf gives this text instead of a query.
  await says('请选择收入或支出')
  await choose('收/支', '收入')
  await shows('付款/收款方式', '银行转账')
  await choose('费用类型', '车辆费用')
  await choose('费用项目', '保险返佣')

  await choose('收/支', '支出')
  // Items belong to one direction, so turning it empties the item chosen above.
  await shows('费用项目', '请选择')
  await choose('付款/收款方式', '微信')
  await choose('费用项目', '停车费')
  await enter('金额', '12.5')
  // Everything else that is required is filled in by now, so the missing car is what gets named.
  await tap('确定')
  await says('请选择关联车辆')
  await isHidden('费用归属')
  await pickCar(carOf(1))
  // With a single body there is nothing to decide, and it is filled in unasked.
  await shows('费用归属', bodiesOf(carOf(1))[0]!.name)
  const car = carOf(2)
  // Holds the bodies back until give is called, so that "确定" below is pressed while they are still
  // on their way.
  let give!: () => void
  const given = new Promise<void>((resolve) => (give = resolve))
  answerInstead(costAttributionList, async () => {
    await given
    return bodiesOf(car).map(({ id, name }) => ({ bodyId: id, bodyName: name }))
  })
  await pickCar(car)
  await tap('确定')
  await says('加载中')
  give()
  // Two bodies leave the choice to the user, and only once they have come can the form tell that
  // one is missing.
  await says('请选择费用归属')
  const body = bodiesOf(car)[1]!
  await choose('费用归属', body.name)

  open('费用发起人')
  await opens('pages/common/selectPages')
  await page.getByText('陈立', { exact: true }).click()
  await shows('费用发起人', '陈立')
  await type('备注', '地库')
  await photographOnPage('费用项附件凭证')

  // A refused entry must leave the form open with its choices, so that it can be sent again.
  answerInstead(accountMakeNote, () => refuse('账期已关闭'))
  await tap('确定')
  await says('账期已关闭')
  await shows('费用项目', '停车费')
})

test('a daily fee is entered without the car that was chosen before', async () => {
  const car = carOf(1)
  await openApp(`/${form}?carOrderNo=${car.carOrderNo}&carBrand=${encodeURIComponent(car.carBrand)}`)
  await choose('收/支', '支出')
  await choose('费用类型', '日常费用')
  await isHidden('关联车辆')
  await choose('费用项目', '办公用品')
  await enter('金额', '80')
  await choose('费用类型', '车辆费用')
  // The car was hidden, not dropped: with a car fee it is back, and its single body with it.
  await shows('关联车辆', car.carBrand)
  await shows('费用归属', bodiesOf(car)[0]!.name)
  await choose('费用类型', '日常费用')
  await choose('费用项目', '办公用品')
  await choose('费用归属', '安行名车（上海）有限公司')
  const sent: SentEntry[] = []
  answerInstead(accountMakeNote, (entry) => void sent.push(entry))
  await tap('确定')
  await says('提交成功')
  await opens('pages/index/index')
  // sentEntry has emptied both car fields for the daily fee. No way to pay was picked here, so the
  // id is that of the one the form filled in itself.
  expect(sent).toEqual([expect.objectContaining({ carOrderNo: '', carBrand: '', feeAmt: '80', payModId: '601' })])
})

test('who bears a fee isn’t asked for a car whose fees nobody can bear', async () => {
  const { carOrderNo, carBrand } = carOf(1)
  // Without bodies the row is hidden, and its required rule must not hold the entry back.
  answerInstead(costAttributionList, () => [])
  await openApp(`/${form}?carOrderNo=${carOrderNo}&carBrand=${encodeURIComponent(carBrand)}`)
  await choose('收/支', '支出')
  await choose('费用类型', '车辆费用')
  await choose('费用项目', '停车费')
  await enter('金额', '12.5')
  await tap('确定')
  await opens('pages/index/index')
})

test('ways to pay that come after another direction was chosen are not offered', async () => {
  const late: (() => void)[] = []
  answerInstead(feeDownList, async (asked, caller) => {
    // Only the ways to pay for an expense wait. The fee items come through the same call and pass
    // at once.
    if (asked.catalogTyp === 'PAY_FEE') await new Promise<void>((resolve) => late.push(resolve))
    return catalogued(asked, caller)
  })
  await openApp(`/${form}`)
  await choose('收/支', '支出')
  // The expense's request must be under way before the direction turns, or there would be no late
  // answer to test.
  await expect.poll(() => late.length).toBe(1)
  await choose('费用类型', '日常费用')
  await choose('收/支', '收入')
  await shows('付款/收款方式', '银行转账')
  // By now income is chosen. useBroughtOptions compares the direction a list was read for with the
  // present one, so this list must not show.
  late[0]!()
  await callsDone()
  await choose('费用项目', '其他收入')
  await enter('金额', '80')
  await choose('费用归属', '安行名车（上海）有限公司')
  const sent: SentEntry[] = []
  answerInstead(accountMakeNote, (entry) => void sent.push(entry))
  await tap('确定')
  await opens('pages/index/index')
  // The preset of an expense would be 601, as in the daily fee test above.
  expect(sent).toMatchObject([{ payModId: '501' }])
})

test('a way to pay stays chosen when its list comes once more', async () => {
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  let isSlow = false
  answerInstead(feeDownList, async (asked, caller) => {
    if (isSlow) await held
    return catalogued(asked, caller)
  })
  await openApp(`/${form}`)
  await choose('收/支', '支出')
  await shows('付款/收款方式', '银行转账')
  // From here on the lists are held. "微信" can be picked below all the same, from those loaded when
  // the expense was first chosen.
  isSlow = true
  await choose('收/支', '收入')
  await choose('收/支', '支出')
  await choose('付款/收款方式', '微信')
  release()
  await callsDone()
  await shows('付款/收款方式', '微信')
})

test('an expense is corrected, also for a car without a model whose picture has another address at each reading', async () => {
  const entry = [...written.values()].find(({ compId, carOrderNo }) => compId === 'C1001' && carOrderNo)!
  const stored = shownEntry(entry)
  let readings = 0
  // A stored entry's car row has no rule, so the empty brand must not stop the saving. The counter
  // makes each reading differ from the one before.
  answerInstead(noteDetail, () => ({ ...stored, carBrand: '', carPic: `https://example.com/1.jpg?sign=${readings++}` }))
  await openApp(`/${form}?id=${entry.id}&back=update`)
  await type('备注', '地库')
  await tap('确定')
  // Read from the back end's store, since the text on the page would not prove that it was saved.
  await expect.poll(() => written.get(entry.id)!.remarks).toBe('地库')
  await opens('pages/index/index')
})

test('a settlement shows its other side and can only be deleted', async () => {
  await openApp('/pages/accountMent/index')
  const company = companies.get('C1001')!
  const { id, relatedNo = '' } = entriesOf({ company }).find(({ feeCode }) => feeCode === 'BROKER_SE_IN')!
  const { feeNm } = entryOf(relatedNo, { company })
  await navigateTo(`/${form}`, { id, back: 'update' })
  await shows('关联流水', '点击查看')
  expect(page.getByRole('button', { name: '确定' }).query()).toBeNull()
  await value('关联流水').click()
  // Both sides open in the same page, so only the id in the query tells that the other one is on
  // top.
  await expect.poll(() => topPage.value!.query.id).toBe(relatedNo)
  await expect.element(row('费用项目').getByRole('textbox')).toHaveValue(feeNm)
  // The counterpart doesn't lead back, or the two could open each other endlessly.
  await isHidden('关联流水')
  await tap('删除')
  await confirmDialog()
  await says('删除成功')
  await opens('pages/accountMent/index')
  // Deleting one side must remove both.
  expect(entriesOf({ company }).filter((entry) => [id, relatedNo].includes(entry.id))).toEqual([])
})
