/*
 * Changes submitted purchases on their edit page and checks what becomes of the order in the
 * sample back end. openFor returns the stored order itself, so its status and price can be
 * compared before a submission, after it and once decideAll has approved it. Answers are replaced
 * where a test needs a refusal, a warning, a company's form settings or a lost reply.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, confirmDialog, enter, enterAnew, opens, row, tap, type } from '@tests/form'
import { type FieldConfig, formConfigQuery } from '@/api/appForm'
import { applyUpdate, isBlackAccQur } from '@/api/orderForm'
import { carDetailQuery } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { at } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'

/** Opens the change of a purchase from the page of its order. */
async function openFor(isWanted: (order: Order) => boolean) {
  await openApp('/pages/index/index')
  // Takes the first order of the company that fits; a test can rely on getting the same one for
  // the same condition.
  const order = orders.find((car) => car.compId === 'C1001' && isWanted(car))!
  const { carId, carOrderNo } = order
  // The order's page goes beneath the form, and a successful submission ends there.
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await navigateTo('/pages/purcEdit/index', { carId, carOrderNo })
  await expect.element(row('采购合同价(元)')).toBeVisible()
  return order
}

test('a price changes with an approval, and stays entered when it is refused', async () => {
  const order = await openFor(({ ordSts, purcSignMethod }) => ordSts === '07' && !purcSignMethod)
  // Kept from before the change, since the order itself is altered by it.
  const { purcPrice, contractInfoList } = order
  // Adds to the price that stands there, so 80000 would become 80000.5. enterAnew replaces it
  // instead.
  await enter('采购合同价(元)', '.5')
  await tap('提交')
  await expect.element(page.getByText('请选择是否重新签订电子合同').last()).toBeVisible()
  await choose('是否重新签订电子合同', '否')

  const restore = answerInstead(applyUpdate, () => refuse('系统繁忙'))
  await tap('提交')
  await tap('确认')
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  // The refusal left the order as it was. The next submission types nothing again and still sends
  // the new price.
  expect(order).toMatchObject({ ordSts: '07', purcPrice })
  restore()

  await tap('提交')
  await tap('确认')
  await opens('pages/orderDetail/index')
  expect(order).toMatchObject({ ordSts: '041', purcPrice: purcPrice + 0.5 })
  // Approval brings the order back to its former status, with the contracts untouched because no
  // new signing was chosen.
  decideAll(approvals.purchase, order.carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: '07', contractInfoList })
})

test('a contract on paper stays, and the bank warns of a payee first and once', async () => {
  const order = await openFor(({ ordSts, purcSignMethod }) => ordSts === '09' && purcSignMethod === 'OFFLINE')
  const { contractOfflineFiles } = order
  answerInstead(isBlackAccQur, () => ({ blackFlag: 'Y', recName: '赵文博' }))
  expect(row('是否重新签订电子合同').query()).toBeNull()
  expect(page.getByText('合同预览').query()).toBeNull()

  // Leaves a required field empty on purpose: the warning about the payee still comes first, and
  // only the second submission reaches the missing plate.
  await type('车牌号码', '')
  await tap('提交')
  await expect.element(page.getByText('赵文博该电子账户已被加入苏商银行黑名单')).toBeVisible()
  await tap('提交')
  await expect.element(page.getByText('请输入车牌号码').last()).toBeVisible()
  await type('车牌号码', '沪A6K518')
  await enterAnew('采购合同价(元)', '150000')
  await tap('提交')
  // The entered 150000 is repeated as an amount to confirm, here with separators and two decimals.
  await expect.element(page.getByText('请确认售车人已按150,000.00元签署')).toBeVisible()
  await confirmDialog()
  await opens('pages/orderDetail/index')
  decideAll(approvals.purchase, order.carOrderNo, 'S')
  expect(order).toMatchObject({ ordSts: '09', contractOfflineFiles })
})

test('a change asks for no more than the purchase itself, and hides nothing', async () => {
  // A company's settings that would hide the engine number and the number of keys and demand the
  // registration number.
  const configs: FieldConfig[] = [
    { name: 'engineNo', isShow: false, isRequired: false },
    { name: 'fuelTyp', isRequired: false },
    { name: 'carKeyNum', isShow: false, isRequired: false },
    { name: 'registrationNo', isShow: true, isRequired: true },
  ]
  answerInstead(formConfigQuery, () => ({ formJson: JSON.stringify(configs) }))
  const isOnPaper = ({ ordSts, purcSignMethod }: Order) => ordSts === at.toSell && purcSignMethod === 'OFFLINE'
  // Some cars of a group purchase are known by the end of their VIN.
  orders.find((car) => isOnPaper(car) && car.compId === 'C1001')!.vinNo = '047371'
  // Finds the order whose VIN was just shortened, because the condition and the company are the
  // same.
  const order = await openFor(isOnPaper)
  // Both are emptied and the submission still goes through: the settings free the engine number,
  // and their demand for the registration number doesn't count here.
  for (const label of ['发动机号', '机动车登记证编号']) await type(label, '')
  await expect.element(row('钥匙数量(把)')).toBeVisible()
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(order.ordSts).toBe(at.purchaseInApproval)
})

test('what a colleague has changed meanwhile is shown, and sent unless the user changes it too', async () => {
  const order = await openFor(({ ordSts, purcSignMethod }) => ordSts === at.toSell && purcSignMethod === 'OFFLINE')
  const { carId, carOrderNo } = order
  // These two entries are the user's own and have to survive the colleague's change below.
  await type('售车人联系电话', '13800001111')
  await type('发动机号', 'bj2020S-军123457')

  const stored = await carDetailQuery({ carId })
  // The files are sent under other names than those they are read by, so they have to be renamed
  // before the record goes back.
  const files = {
    kvrsFileDtoList: stored.carFiles,
    purcOfflineContractFileDtoList: stored.purcOfflineContractFileRspVo,
  }
  const signSaleVo = { ...stored.signSaleVo, sellerName: '马俊' }
  // Plays the colleague, who changes the price and the seller's name. The approval after it
  // returns the order to a status in which it can be changed again.
  await applyUpdate({ ...stored, ...files, carId, carOrderNo, purcPrice: 80_000, signSaleVo })
  decideAll(approvals.purchase, carOrderNo, 'S')

  await tap('提交')
  await expect.element(page.getByText('采购已有变化，请在最新内容上修改')).toBeVisible()
  // The first submission sent nothing; it only brought in the new price and name and kept the
  // engine number, now in capitals.
  expect(order.ordSts).toBe(at.toSell)
  await expect.element(row('采购合同价(元)')).toHaveTextContent('80,000')
  await expect.element(row('售车人名称').getByRole('textbox')).toHaveValue('马俊')
  await expect.element(row('发动机号').getByRole('textbox')).toHaveValue('BJ2020S-军123457')

  // The request still arrives and changes the order; only its reply is lost, so the status is
  // polled in the back end.
  loseReply(applyUpdate)
  await tap('提交')
  await expect.poll(() => order.ordSts).toBe(at.purchaseInApproval)
  // Both changes are merged field by field, even within signSaleVo: the name is the colleague's,
  // the telephone number the user's.
  expect(await carDetailQuery({ carId })).toMatchObject({
    purcPrice: 80_000,
    engineNo: 'BJ2020S-军123457',
    signSaleVo: { sellerName: '马俊', sellerTel: '13800001111' },
  })
  // His own change isn't taken for that of somebody else.
  await tap('提交')
  await expect.element(page.getByText('上次提交未收到回复')).toBeVisible()
})
