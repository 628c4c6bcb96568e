/*
 * Runs the same story in a browser for both kinds of transfer, bought and sold, which differ only
 * in the data of two descriptions and one branch. Further tests cover a returned transfer, a
 * colleague's correction made while the form is open, and a record that fails to load. The tests
 * replace single answers of the back end and decide approvals directly, then look at the fields
 * and at what was sent. Their steps build on each other, since a later state exists only after the
 * earlier submission.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { open as pick, opens, photograph, photographOnPage, row, tap, type } from '@tests/form'
import { formConfigQuery } from '@/api/appForm'
import {
  commitTransferOwner,
  endorseApply,
  endorseDetail,
  type Endorsement,
  queryTransferOwner,
} from '@/api/titleTransfer'
import { approvals } from '@/dict/approval'
import { navigateTo } from '@/platform/pages'

const told = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
/**
 * Finds the input by its row, so it works for disabled fields as well.
 */
const field = (label: string) => row(label).getByRole('textbox')

const bought = {
  label: '买入过户信息',
  page: 'pages/carEnter/index',
  flow: approvals.buyTitle,
  // Without a state it picks an order that has no transfer yet. A bought car keeps the state on
  // the order itself, a sold one under `sale`.
  sampleWith: (state?: string) =>
    orders.find(({ ordSts, carEndorseSts }) => ordSts === '07' && carEndorseSts === state)!,
  licence: '行驶证(买入过户)',
  certificate: '机动车登记证(买入过户)',
} as const
const sold = {
  label: '卖出过户信息',
  page: 'pages/carSale/index',
  flow: approvals.saleTitle,
  sampleWith: (state?: string) => orders.find(({ ordSts, sale }) => ordSts === '10' && sale!.carTransSts === state)!,
  licence: '行驶证(卖出过户)',
  certificate: '机动车登记证(卖出过户)',
} as const

/** Opens the transfer from a new look at its order. */
async function openFromOrder(transfer: typeof bought | typeof sold, carOrderNo: string, state: string) {
  // Approvals are decided behind the page's back, so the order is opened anew to get the current
  // state into the button's name.
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await page.getByRole('tab', { name: '过户' }).click()
  await open(transfer, state)
}

/**
 * Expects to be on the order's page already. The state is part of the button's name, so a wrong
 * state fails here.
 */
async function open({ label, page: route }: typeof bought | typeof sold, state: string) {
  await page.getByRole('button', { name: `${label} ${state}` }).click()
  await opens(route)
}

test.each([bought, sold])(
  '$label: read from the licence, submitted, taken back, passed and sent anew',
  async (transfer) => {
    await openApp('/pages/index/index')
    const { carOrderNo } = transfer.sampleWith()
    await openFromOrder(transfer, carOrderNo, '待提交')
    await type('情况说明', '已过户')
    await photograph(transfer.licence)
    await expect.element(field('车牌号码')).toHaveValue('沪A6K518')
    // The certificate is missing, so the message is about photos, although other fields are still
    // empty too.
    await tap('确定')
    await told('请完善图片信息')

    await photographOnPage(transfer.certificate)
    // Each kind has one more thing to ask for: a sold car its place of transfer, a bought one its
    // date.
    if (transfer === sold) {
      await tap('确定')
      await told('请输入过户地')
      await type('过户地', '苏州市')
    } else {
      // The licence tells the car's first registration.
      await told('请选择买入过户时间')
      pick('买入过户日期')
      // The picker has a 确定 of its own, so the search stays within the row and doesn't hit the one
      // in the bar.
      await row('买入过户日期').getByRole('button', { name: '确定' }).click()
    }
    await tap('确定')

    await open(transfer, '待审核')
    // A transfer that awaits approval can't be edited until it is withdrawn; the 确定 below answers
    // the question whether to do so.
    await expect.element(field('车牌号码')).toBeDisabled()
    await tap('撤销申请')
    await tap('确定')
    await open(transfer, '待提交')
    await expect.element(field('车牌号码')).toHaveValue('沪A6K518')
    await tap('确定')
    await told('待审核')

    decideAll(transfer.flow, carOrderNo, 'S')
    await openFromOrder(transfer, carOrderNo, '审核通过')
    // Even a passed transfer can be sent anew, which puts it back to 待审核 with the new plate.
    await tap('重新提交')
    await type('车牌号码', '苏E12345')
    await tap('确定')
    await open(transfer, '待审核')
    await expect.element(field('车牌号码')).toHaveValue('苏E12345')
  },
)

test('a returned transfer shows why and what was sent; a refusal keeps what was entered', async () => {
  // Both fields get a configured default, but only the number is blanked in the store below. That
  // shows the default filling an empty field and leaving a stored value alone.
  const defaults = ['registrationNo', 'transOwnerAddr'].map((name) => ({ name, isShow: true, defaultValue: '默认' }))
  await openApp('/pages/index/index')
  answerInstead(formConfigQuery, () => ({ formJson: JSON.stringify(defaults) }))
  const order = sold.sampleWith('BACK')
  order.sale!.transfer!.registrationNo = ''
  await navigateTo('/pages/carSale/index', { carOrderNo: order.carOrderNo, carTransSts: 'F', vinNo: 'L1' })
  await expect.element(field('卖出过户审核回退处理意见')).toHaveValue('资料不完整，请补充后重新提交')
  // As long as the record is only looked at, the default must not pass for something that was
  // stored.
  await expect.element(field('机动车登记证编号')).toHaveValue('')

  await tap('重新提交')
  await expect.element(field('机动车登记证编号')).toHaveValue('默认')
  // The stored place stays, though a default is configured for it too.
  await expect.element(field('过户地')).toHaveValue('上海市')
  await type('车牌号码', '沪B12345')
  let sent: Parameters<typeof commitTransferOwner>[0] | undefined
  answerInstead(commitTransferOwner, (form) => {
    sent = form
    return refuse('系统繁忙')
  })
  await tap('确定')
  await told('系统繁忙')
  await expect.element(field('车牌号码')).toHaveValue('沪B12345')
  expect(sent).toMatchObject({ carOrderNo: order.carOrderNo, carNo: '沪B12345' })
  // The VIN came with the page's parameters and is shown in the form, but it is no part of the
  // record.
  expect(sent).not.toHaveProperty('vinNo')
  // Types without photos are sent as well, with an empty list.
  expect(sent!.kvrsFileDtoList!.map(({ fileType, filePathList }) => [fileType, filePathList!.length])).toEqual([
    ['116', 1],
    ['117', 2],
    ['120', 0],
    ['141', 0],
    ['192', 0],
    ['193', 1],
    ['194', 1],
  ])
})

test('a transfer that is sent anew keeps what a colleague has corrected meanwhile', async () => {
  await openApp('/pages/index/index')
  answerInstead(formConfigQuery, () => ({
    formJson: JSON.stringify([{ name: 'registrationNo', isShow: true, defaultValue: '待补' }]),
  }))
  const { carOrderNo } = bought.sampleWith('BACK')
  const stored = async () => (await endorseDetail({ carOrderNo })) as Endorsement
  // Plays the colleague: sends the stored record with one change and has it approved at once,
  // while the form under test stays open.
  async function correct(change: Partial<Endorsement>) {
    await endorseApply({ ...(await stored()), ...change })
    decideAll(bought.flow, carOrderNo, 'S')
  }
  const isOld = () => told('过户信息已有变化，请在最新内容上修改')
  // Leaves the number empty in the store, so that the form fills in the default 待补.
  await correct({ registrationNo: '' })

  await navigateTo('/pages/carEnter/index', { carOrderNo, carEndorseSts: 'PASS' })
  await tap('重新提交')
  await type('情况说明', '证件已补办')
  await correct({ carNo: '沪A22222' })
  // The record has changed since the form was opened, so nothing is sent; the newest content is
  // loaded and the typed description laid over it.
  await tap('确定')
  await isOld()
  await expect.element(field('车牌号码')).toHaveValue('沪A22222')
  // The store still has no number, so the default stays for now.
  await expect.element(field('机动车登记证编号')).toHaveValue('待补')
  await correct({ registrationNo: '310012345678' })
  await tap('确定')
  // A default is no edit of the user: the colleague's number replaces 待补, where a typed value
  // would have been kept.
  await expect.element(field('机动车登记证编号')).toHaveValue('310012345678')
  // Nothing has changed since the last attempt, so this third one goes through.
  await tap('确定')
  await opens('pages/index/index')
  expect(await stored()).toMatchObject({
    carNo: '沪A22222',
    registrationNo: '310012345678',
    endorseCdtDesc: '证件已补办',
  })
})

test('nothing can be sent before the record has come', async () => {
  await openApp('/pages/index/index')
  let isDown = true
  const { carOrderNo } = sold.sampleWith()
  // `isDown` is read at each call, so one replaced answer first fails and later gives a record
  // without any transfer.
  answerInstead(queryTransferOwner, () => (isDown ? refuse('系统繁忙') : { carOrderNo }))
  await navigateTo('/pages/carSale/index', { carOrderNo })
  await told('重新加载')
  // The message to reload stands in place of the form's bar, so an empty form can't overwrite a
  // record that merely failed to load.
  await expect.element(page.getByRole('button', { name: '确定' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await expect.element(field('车牌号码')).toBeEnabled()
})
