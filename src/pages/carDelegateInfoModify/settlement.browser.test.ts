/*
 * Tests the settlement form of a consigned car where it departs from the plain course: a change
 * from electronic to paper signing, a paper contract whose terms have changed, a second electronic
 * signing, and drafts. Orders come from the back end's store and can be altered before the form is
 * opened, while replaced API answers catch what is sent. The shared helper opens the form for an
 * order and waits until its rows are there.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { describe } from '@backend/cars/applications'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { runningFlow } from '@backend/core/workflow'
import { drafts } from '@backend/sample/drafts'
import { paper } from '@backend/sample/photos'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, choose, confirmDialog, enter, enterAnew, open, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { type ConsignmentSettlement, deleContractSignApply } from '@/api/consignment'
import { queryDelegateContractInfo } from '@/api/orderContract'
import { isBlackAccQur } from '@/api/orderForm'
import { updateOrdPurcUser } from '@/api/staff'
import { approvals } from '@/dict/approval'
import { fileTypes } from '@/dict/fileTypes'
import { navigateTo, userBack } from '@/platform/pages'

const route = 'pages/carDelegateInfoModify/carDelegateInfoModify'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

/**
 * The extra query values choose the variant of the form. Waiting for the price row keeps the next
 * step from typing into a form that hasn't loaded.
 */
async function openFor(order: Order, more: { replenishType?: 'replenish'; requestSource?: 'REPL_PURC' }) {
  const { carId, carOrderNo } = order
  await navigateTo(`/${route}`, { carId, carOrderNo, ...more })
  await expect.element(row('采购合同价(元)')).toBeVisible()
}

/**
 * The search runs at each call, after the app has been opened, and takes the first order that
 * fits. The exclamation mark only satisfies the types: without a match, openFor would fail on
 * undefined.
 */
const consigned = () => orders.find(({ ordSts, compId }) => ordSts === '101' && compId === 'C1001')!

test('a seller entered for an electronic contract is settled with on paper', async () => {
  const sent: ConsignmentSettlement[] = []
  await openApp('/pages/index/index')
  // The void makes the replaced call answer undefined rather than the new length that push
  // returns.
  answerInstead(deleContractSignApply, (settlement) => void sent.push(settlement))
  // Every check of the account reports it as listed, so the first submission must stop with the
  // warning.
  answerInstead(isBlackAccQur, () => ({ blackFlag: 'Y', recName: '赵文博' }))
  const order = consigned()
  await openFor(order, { replenishType: 'replenish' })
  await expect.element(row('采购员').getByText('陈立')).toBeVisible()

  open('售车人信息')
  await opens('pages/carDelegateInfoModify/sellPerson/index')
  await choose('售车人类型', '公司')
  // The seller is entered while signing is still electronic, with 是 for the legal representative.
  // The later change to paper has to turn this into the 'N' checked in what is sent.
  await expect.element(row('是否使用法人签约').getByText('是', { exact: true })).toBeVisible()
  await tap('提交')
  await says('请输入正确的售车人名称')
  await addPhoto('售车人营业执照')
  await expect.element(row('统一社会信用代码').getByRole('textbox')).not.toHaveValue('')
  await type('法人姓名', '顾晓雯')
  await type('法人证件号码', '310104198203160027')
  await type('法人联系电话', '13916620418')
  await tap('提交')
  await opens(route)

  await choose('签约方式', '线下签约')
  expect(page.getByText('预览合同').query()).toBeNull()
  await addPhoto('车辆采购合同(售车人)')
  await tap('关闭')
  await tap('提交')
  await says('赵文博该电子账户已被加入苏商银行黑名单')
  // Nothing has been sent when the warning appears. Submitting once more with the same data goes
  // through, so the warning holds the seller back once but doesn't bar him.
  expect(sent).toEqual([])
  await tap('提交')
  await opens('pages/orderDetail/index')

  expect(sent).toHaveLength(1)
  expect(sent[0]).toMatchObject({
    carOrderNo: order.carOrderNo,
    requestSource: 'REPL_CONSIGNMENT_SETTLEMENT',
    sellerTyp: '02',
    signSaleVo: { sellerTyp: '02', legalSignFlg: 'N' },
    purcOfflineContractFileDtoList: [{ fileType: '113', filePathList: [expect.any(String)] }],
  })
  // The contract photo '113' is sent both in its own list and among all files. arrayContaining
  // allows further kinds, so '143' is ruled out separately.
  const types = sent[0]!.kvrsFileDtoList.map(({ fileType }) => fileType)
  expect(types).toEqual(expect.arrayContaining(['113', '152']))
  expect(types).not.toContain('143')
})

test('who has signed on paper must have signed what he gets now', async () => {
  await openApp('/pages/index/index')
  // An order with an approval still running is passed over, so the new settlement doesn't meet one
  // under way.
  const isFree = ({ carOrderNo }: Order) => !runningFlow(approvals.consignment, { carOrderNo })
  const order = orders.find((car) => car.ordSts === '101' && car.ordPurcInfoFlg !== false && isFree(car))!
  // The order is made to look signed on paper, photo included, before the form loads it. The new
  // price with the unchanged photo then raises the question, which names the new amount of
  // 150,000.00.
  describe(order, { purcSignMethod: 'OFFLINE' })
  order.contractOfflineFiles = [paper(fileTypes.purchaseContract)]
  await openFor(order, {})
  await enterAnew('采购合同价(元)', '150000')
  await tap('提交')
  await says('合同照片是修改前的合同，请确认售车人已按150,000.00元签署。确定提交吗？')
  await confirmDialog()
  await opens('pages/orderDetail/index')
})

test('a contract is signed once more electronically, whatever a draft says', async () => {
  await openApp('/pages/index/index')
  const order = orders.get(orderNumber('1032'))!
  const { carOrderNo } = order
  await openFor(order, {})
  // One value is entered so that leaving has something to save. The draft also takes along the
  // paper signing that the form shows.
  await enter('其他采购费用(元)', '300')
  await expect.element(row('签约方式').getByText('线下签约').first()).toBeVisible()
  // Going back isn't awaited, because the question it raises is answered by the next steps.
  void userBack()
  await says('离开寄售结算')
  await tap('保存草稿')
  await opens('pages/index/index')
  // No row of this form names the purchaser.
  await updateOrdPurcUser({ carOrderNo, purcUserId: 'U1' })

  // The same order is opened for another purpose, which shows in the heading, and the draft saved
  // from the plain form is then used in it.
  await openFor(order, { requestSource: 'REPL_PURC' })
  await expect.element(page.getByRole('heading', { name: '补签采购电子合同' })).toBeVisible()
  await tap('草稿箱')
  await opens('pages/carProcurement/draftList')
  await tap('使用')
  await opens(route)
  await expect.element(row('其他采购费用(元)').getByText('300')).toBeVisible()
  // The draft brings back the 300 but not its paper signing: this variant keeps to the electronic
  // one.
  await expect.element(row('签约方式').getByText('电子签约')).toBeVisible()
  await choose('电子合同', '二手车收购合同')
  await tap('提交')
  await opens('pages/orderDetail/replenPurcSign/signDetail')
  expect(await queryDelegateContractInfo({ carOrderNo })).toMatchObject({ replSignState: 'P' })
  // Submitting also removes the draft of this order.
  expect(drafts.find(({ relationBizNo }) => relationBizNo === carOrderNo)).toBeUndefined()
})

test('a draft leaves nothing of what was entered before it', async () => {
  await openApp('/pages/index/index')
  const order = consigned()
  await openFor(order, { replenishType: 'replenish' })
  await enter('其他采购费用(元)', '300')
  void userBack()
  await tap('保存草稿')
  await opens('pages/index/index')

  await openFor(order, { replenishType: 'replenish' })
  // This price is entered after the draft was saved, so it isn't part of the draft.
  await enter('采购合同价(元)', '88000')
  await tap('草稿箱')
  await tap('使用')
  await tap('确定')
  await expect.element(row('其他采购费用(元)')).toHaveTextContent('300')
  // Using the draft replaces the whole entry instead of merging into it: the 300 returns and the
  // 88,000 is gone.
  await expect.element(row('采购合同价(元)')).not.toHaveTextContent('88,000')
})
