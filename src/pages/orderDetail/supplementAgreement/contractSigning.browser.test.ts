/*
 * Runs the form for supplementary agreements in the browser, from choosing the kind of agreement
 * to what is finally sent. Some tests let the sample backend judge the agreement, others replace
 * the endpoint and inspect the request. They cover templates and their signers, ending a contract,
 * changing the price, and the deposit of a pre-purchase, including answers that fail or come late.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { templateSigners } from '@backend/sample/forms'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, confirmDialog, enter, open, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { applyReplContract, queryCustomSign, queryReplContracrtRecords } from '@/api/agreement'
import { navigateBack } from '@/platform/pages'
import { money } from '@/utils/format'

const list = 'pages/orderDetail/supplementAgreement/index'
const form = 'pages/orderDetail/supplementAgreement/contractSigning'

const sees = (text: string) => expect.element(page.getByText(text, { exact: true }).first()).toBeVisible()
/** name, number and phone of each signer */
const inputs = page.getByPlaceholder('请输入')

/** Opens the form over the agreements of an order in this state. */
async function openForm(state = '09') {
  // The first car of this customer in the wanted state is taken; the sample data must hold one, or
  // the test fails here.
  const { carOrderNo, purcTyp } = carsOf('C1001').find(({ ordSts }) => ordSts === state)!
  await openApp(`/${list}?carOrderNo=${carOrderNo}&purcTyp=${purcTyp}&ordSts=${state}`)
  await tap('新增')
  await opens(form)
  await expect.element(row('合同类型')).toBeVisible()
}

/** What is sent from now on, in place of the stand-in's judgement. */
function watchSent() {
  // The mock returns nothing and stores nothing. The returned function waits until a request has
  // gone out and gives the latest one, so call it after the tap that sends.
  const sent = vi.fn()
  answerInstead(applyReplContract, sent)
  return async () => {
    await expect.poll(() => sent.mock.lastCall?.[0]).toBeDefined()
    return sent.mock.lastCall![0]
  }
}

test('An agreement goes out with the fields and signers of its template', async () => {
  await openForm()
  await choose('合同类型', '采购补充协议')
  await choose('签约方式', '电子签约')
  await choose('电子合同', '二手车收购补充协议（含担保）')
  await sees('担保人')
  // Stops at the template's own fields, which are still empty, and so proves that they are asked
  // for.
  await tap('确定')
  await sees('请输入电子合同补充字段')

  open('电子合同补充字段')
  await opens('pages/fromH5/index')
  await page.getByRole('button', { name: '请选择' }).first().click()
  await tap('确定')
  await tap('提交')
  await opens(form)
  await expect.element(row('电子合同补充字段')).toHaveTextContent('已输入')

  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('车主身份证人像面').element().closest('.van-field')!.querySelector('button')!.click()
  await tap('相册选择')
  // The name was not typed: it is filled in after the photo of the identity card has been chosen.
  await expect.element(inputs.first()).toHaveValue('顾晓雯')
  await inputs.nth(2).fill('13916620418')
  const kind = page.elementLocator(page.getByText('类型', { exact: true }).first().element().closest('.van-field')!)
  open(kind)
  // Confirms the kind of signer without changing it, which must not wipe the name that is already
  // there.
  await kind.getByRole('button', { name: '确定' }).click()
  await expect.element(inputs.first()).toHaveValue('顾晓雯')
  await tap('预览合同')
  await opens('pages/agreement/index')
  await navigateBack()
  await tap('确定')
  await opens(list)
  await sees('采购补充协议')
  await sees('审核中')
})

test('A contract is ended by its own template, whatever was chosen between', async () => {
  await openForm()
  const sent = watchSent()
  await choose('合同类型', '合同解除协议')
  open('需要解除的合同')
  await sees('车辆采购合同')
  await page.getByText('车辆采购合同', { exact: true }).click()
  await opens(form)
  await expect.element(row('电子合同')).toHaveTextContent('合同解除协议')
  await choose('合同类型', '采购补充协议')
  await expect.element(row('电子合同')).toHaveTextContent('请选择')
  // The contract to be ended was not chosen again. Its id is still in the agreement, so the
  // template can be found from it once more.
  await choose('合同类型', '合同解除协议')
  await expect.element(row('电子合同')).toHaveTextContent('合同解除协议')
  await type('解除原因', '车辆退回卖方')
  await tap('确定')
  expect(await sent()).toMatchObject({
    contractBusiType: '14',
    signMethod: 'ONLINE',
    templateCode: 'M1401',
    contractName: '车辆采购合同',
    terminateReason: '车辆退回卖方',
    signerList: [{ signKey: 'witness' }],
  })
})

// The order's state decides what is offered: at '16' the supplementary agreement is missing from
// the list.
test('On a cancelled order contracts can only be ended', async () => {
  await openForm('16')
  open('合同类型')
  await sees('合同解除协议')
  await expect.element(page.getByText('采购补充协议')).not.toBeInTheDocument()
})

test('A new price may be nothing at all', async () => {
  await openForm()
  const sent = watchSent()
  await choose('合同类型', '采购价变更协议')
  await choose('电子合同', '采购价格变更协议')
  await sees('收款人')
  await tap('确定')
  await sees('请输入修改后采购价')
  // Zero is a price that was entered, so it passes the required rule that the empty field failed,
  // and it goes out as the text '0'.
  await enter('修改后采购价(元)', '0')
  // Agreements that can't be read stop no new one.
  answerInstead(queryReplContracrtRecords, () => refuse('系统繁忙'))
  await tap('确定')
  expect(await sent()).toMatchObject({ signMethod: 'ONLINE', uptPurcPrice: '0', uptPurcPayPriceFlg: 'Y' })
  expect(await sent()).not.toHaveProperty('carSellerName')
})

test('A second new price is only agreed on by whoever knows of the first', async () => {
  // On this car a lower price is being signed.
  const { carOrderNo, purcPrice } = orders.get(orderNumber('1029'))!
  // Opens the form directly, with nothing but the order number in the address.
  await openApp(`/${form}?carOrderNo=${carOrderNo}`)
  const sent = watchSent()
  await choose('合同类型', '采购价变更协议')
  await choose('电子合同', '采购价格变更协议')
  await sees('收款人')
  await enter('修改后采购价(元)', '250000')
  await tap('确定')
  // The warning must name the price of the agreement that is already under way, 3000 below the
  // order's purchase price, and not the 250000 just entered.
  const earlier = money(purcPrice - 3000)
  await sees(`已有一份采购价改为${earlier}元的协议在审核或签约中，两份都签署时以后签的为准。确定再发起吗？`)
  await confirmDialog()
  expect(await sent()).toMatchObject({ uptPurcPrice: '250000' })
})

test('A signer without whom the back end refuses comes into sight', async () => {
  await openForm()
  await choose('合同类型', '采购价变更协议')
  await choose('电子合同', '采购价格变更协议')
  await sees('收款人')
  await enter('修改后采购价(元)', '0')
  // Scrolled to the top first, so that the message can only be in view at the end if the form has
  // scrolled to it.
  document.querySelector('.page.shown .scroll')!.scrollTop = 0
  await tap('确定')
  await sees('请完善签约人信息')
  await expect.element(page.getByText('姓名不能为空')).toBeInViewport()
})

// Two templates are chosen in quick succession. The answer for the first is held back, and the
// first request for the second is refused, so at that point no signers are known for the chosen
// template.
test('Nothing goes out before it is known who signs, and only the chosen template tells', async () => {
  await openForm()
  const sent = watchSent()
  // A promise runs its function at once, so the empty function is replaced by the real resolver
  // before anybody calls it.
  let answerLate = () => {}
  const late = new Promise<void>((resolve) => (answerLate = resolve))
  let asked = 0
  answerInstead(queryCustomSign, async ({ templateCode }) => {
    // The counter is 0 at the first request for the other template, which is refused; from 1 on,
    // requests are answered.
    if (templateCode === 'M2102') await late
    else if (!asked++) refuse('系统繁忙')
    // The template code is written into the signer's name, which shows whose answer the page has
    // used.
    return templateSigners.get('M2102')!.signers.map((slot) => ({ ...slot, signName: `${templateCode}担保人` }))
  })
  await choose('合同类型', '采购补充协议')
  await choose('签约方式', '电子签约')
  await choose('电子合同', '二手车收购补充协议（含担保）')
  await choose('电子合同', '二手车收购补充协议')
  await sees('系统繁忙')
  // Now the outdated answer arrives. It must not stand in for the missing one, so the next tap
  // still reports that signers are loading.
  answerLate()
  await tap('确定')
  await sees('签约人加载中，请稍后再试')
  await sees('M2101担保人')
  await tap('确定')
  // What goes out carries the template chosen last and the signer of that same template.
  expect(await sent()).toMatchObject({ templateCode: 'M2101', signerList: [{ signName: 'M2101担保人' }] })
})

test('The deposit of a pre-purchase needs neither method nor template', async () => {
  const { carOrderNo } = carsOf('C1001').find(({ ordSts }) => ordSts === '00')!
  // The type in the address marks the pre-purchase, so the kind of agreement is already filled in
  // when the form opens.
  await openApp(`/${form}?carOrderNo=${carOrderNo}&type=prePurc`)
  const sent = watchSent()
  await expect.element(row('合同类型')).toHaveTextContent('预采定金协议')
  await expect.element(page.getByRole('button', { name: '预览合同' })).not.toBeInTheDocument()
  await tap('确定')
  const agreement = await sent()
  expect(agreement).toMatchObject({ carOrderNo, contractBusiType: '39', templateCode: '', signerList: [] })
  // The signing method must be missing altogether, whereas the template code is sent as an empty
  // text.
  expect(agreement).not.toHaveProperty('signMethod')
})
