/*
 * Follows payments to sellers through the app, from the application to its approval or refusal and
 * on to a second try. The pages are worked as a user would, decideAll takes the part of the
 * approvers, and the backend's stores tell what was kept. Steps within a test build on one
 * another: what is left to apply for depends on what went out before.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { payees } from '@backend/payments/payees'
import { leftForSeller, payableNumberOf, payments, paymentsFor, stateOf } from '@backend/payments/purchasePayments'
import { orders } from '@backend/cars/store'
import { runningFlow } from '@backend/core/workflow'
import { openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { approvals } from '@/dict/approval'
import { navigateTo } from '@/platform/pages'
import { money } from '@/utils/format'
import { addPhoto, choose, enter, enterAnew, open, opens, photograph, row, tap, type } from '@tests/form'

const text = (words: string) => page.getByText(words, { exact: true }).last()
const seen = (words: string) => expect.element(text(words)).toBeVisible()

test('a seller is paid what was applied for, once more after a refusal', async () => {
  // The order needs a flow that is still running, so that the refusal below has an application to
  // turn down. The second half of the test sends that one again.
  const { carOrderNo } = orders.find(({ carOrderNo }) => Boolean(runningFlow('100', { carOrderNo })))!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  const order = orders.get(carOrderNo)!
  const seller = order.carSellerName!
  decideAll(approvals.payment, carOrderNo, 'F')

  await tap('申请打款')
  await opens('pages/orderDetail/payApply')
  await expect.element(row('收款人:')).toBeVisible()
  open('收款人:')
  await opens('pages/orderDetail/paySelectCollPreson')
  // The payee is added from within the choice, so his form lies on top of the list, which lies on
  // top of the application. Sending him leads back to the list, and choosing him to the
  // application.
  await tap('新增')
  await opens('pages/orderDetail/payCollPerson')
  await tap('售车人本人收款-简易信息')
  await tap('委托他人收款')
  await tap('完整信息')
  await tap('确定')
  await photograph('收款人身份证人像面')
  await expect.element(row('收款人姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await photograph('收款人身份证国徽面')
  await expect.element(page.getByText('2036-05-12')).toBeVisible()
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('拍照识别')
  await expect.element(row('银行卡开户行').getByRole('textbox')).toHaveValue('中国工商银行')
  await type('银行卡绑定手机号', '13916620418')
  await tap('提交')
  await opens('pages/orderDetail/paySelectCollPreson')
  // A pattern, as the entry goes on after the name.
  await tap(/^顾晓雯/)
  await expect.element(row('收款人:').getByText('顾晓雯')).toBeVisible()
  await choose('款项类型:', '购车尾款')
  // Nobody typed this remark: the name of the chosen type was copied into it.
  await expect.element(row('申请备注:').getByRole('textbox')).toHaveValue('购车尾款')
  await addPhoto('申请凭证')
  await tap('关闭')
  // The form proposes the whole sum that is left for the seller; the next step replaces it by a
  // smaller one.
  await expect.element(row('打款金额:')).toHaveTextContent(leftForSeller(order).toLocaleString('en'))
  await enterAnew('打款金额:', '20000.5')
  await tap('确定')
  await opens('pages/orderDetail/index')

  await seen('￥ 20,000.50')
  await text('申请中').click()
  await seen('待审核')
  // The approval moves the sum from 申请中 to 打款中, which the order page shows after the return.
  decideAll(approvals.payment, carOrderNo, 'S')
  await tap('返回')
  await seen('财务处理中')
  await text('打款中').click()
  await seen('20,000.50')
  expect(paymentsFor(payableNumberOf(order), 'P')).toMatchObject([
    { paymentType: 'BALANCE', payApplyKvrsFileDtoList: [{ fileType: '0101', filePathVoList: [{}] }] },
  ])

  await tap('返回')
  await text('已拒绝').click()
  await tap('重新发起')
  await opens('pages/orderDetail/payApply')
  await expect.element(row('收款人:').getByText(seller)).toBeVisible()
  // A digit more than what was refused.
  await enter('打款金额:', '0')
  // The added 0 lifts the sum above what is left, and the message names the limit.
  await tap('确定')
  await seen(`最多可申请${money(leftForSeller(order))}元`)
  await enterAnew('打款金额:', '30000')
  await tap('确定')
  await opens('pages/orderDetail/payMentInfo')
  // The refused application was the only one in this list; sent again, it stands under AP.
  await seen('暂无数据')
  expect(paymentsFor(payableNumberOf(order), 'AP')).toMatchObject([{ payAmount: 30_000, paymentType: 'CAR_PAY' }])
})

// The payee is replaced twice: before the form opens, and again while it is open with him chosen.
test('who was to be paid is chosen anew once the purchase names somebody else', async () => {
  const refused = payments.find((one) => stateOf(one) === 'RF' && !one.payMainOrdNo)!
  const { carOrderNo, ordTaskId = '', recId } = refused
  // Puts a new payee in the place of an old one. The copy has to be made first, because it takes
  // over the orderNo; after that the old payee is pointed at his own id and no longer belongs to
  // the order.
  const replace = (id: string, by: { id: string; sellerRecName: string }) => {
    const payee = payees.get(id)!
    payees.add({ ...payee, ...by })
    payee.orderNo = payee.id
  }
  await openApp('/pages/index/index')
  replace(recId, { id: 'SK1', sellerRecName: '沈国强' })
  await navigateTo('/pages/orderDetail/payApply', { ordTaskId })
  // The refused application still names the old payee, who is gone from the order, so the row
  // starts without a choice.
  await expect.element(row('收款人:')).toHaveTextContent('请选择')
  await tap('确定')
  await seen('请选择收款人')
  open('收款人:')
  await tap(/^沈国强/)
  await expect.element(row('收款人:')).toHaveTextContent('沈国强')

  replace('SK1', { id: 'SK2', sellerRecName: '顾晓雯' })
  // Here the chosen payee has vanished behind the form's back. Sending brings this to light: the
  // form stays open and drops the choice.
  await tap('确定')
  await expect.element(row('收款人:')).toHaveTextContent('请选择')
  open('收款人:')
  await tap(/^顾晓雯/)
  await enterAnew('打款金额:', '100')
  await tap('确定')
  await opens('pages/index/index')
  // The application must carry the payee chosen last, neither the refused one nor SK1.
  expect(payments.find((one) => one.carOrderNo === carOrderNo && stateOf(one) === 'AP')).toMatchObject({ recId: 'SK2' })
})
