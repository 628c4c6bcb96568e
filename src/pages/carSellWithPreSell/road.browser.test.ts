/*
 * Walks one booked car through its whole sale: choosing the car, filling in the form, previewing
 * the contract, submitting, being sent back and submitting again. Steps build on each other, so a
 * failure early on stops the rest. The second half holds back the pre-sale's answer, to show that
 * a sale can't be sent before its deductions are known, and that correcting it changes neither the
 * sale nor its files.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { preSales } from '@backend/preSales/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, enter, open, opens, row, tap, type } from '@tests/form'
import { fillSaleRemark } from '@tests/saleRemark'
import { preSellDetail, sellApplyDetail } from '@/api/preSale'
import { approvals } from '@/dict/approval'
import { navigateTo } from '@/platform/pages'

const route = 'pages/carSellWithPreSell/carSellWithPreSell'
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

/**
 * Ends only when the form is open again, so callers can check its rows at once.
 */
async function pickCar(vinNo: string) {
  await tap('选择车辆')
  await opens('pages/carFastEnter/list')
  await page.getByText(vinNo).click()
  await opens(route)
}

test('a car that was only entered is sold to the buyer who has booked it', async () => {
  await openApp(`/${route}?carBookOrdNo=YS1004`)
  const entered = orders.filter(({ ordSts, compId }) => ordSts === '00' && compId === 'C1001')
  // The booking holds just the end of a VIN, hence `endsWith` below. The form takes it over but
  // refuses to submit it, until a car with a full VIN is chosen.
  const booked = preSales.get('YS1004')!.vinNo
  const car = entered.find(({ vinNo }) => vinNo.endsWith(booked))!

  await value('VIN码').toHaveValue(booked)
  await tap('提交')
  await expect.element(row('VIN码')).toHaveTextContent('请输入正确的VIN码')
  // A car whose VIN doesn't fit the booking is refused, and the booked ending comes back.
  await pickCar(entered.find((other) => other !== car)!.vinNo)
  await expect.element(page.getByText(/^预售车辆VIN码与当前销售VIN码不一致/)).toBeVisible()
  await tap('确定')
  await value('VIN码').toHaveValue(booked)

  await pickCar(car.vinNo)
  await value('VIN码').toHaveValue(car.vinNo)
  await value('车牌号码').toHaveValue(car.carNo!)

  open('交易方')
  await opens('pages/carProcurement/selectDeal')
  await tap(/^安行名车（上海）有限公司/)
  await opens(route)
  await addPhoto('购车人身份证正面')
  await value('联系地址').not.toHaveValue('')
  await addPhoto('行驶证')
  // The stand-in reads the same licence from every picture.
  await tap('确定')
  await value('车牌号码').toHaveValue(car.carNo!)
  await type('行驶证品牌型号', '宝马牌BMW7201')
  await type('行驶证车辆类型', '小型轿车')
  await type('表显里程(万公里)', '4.6')
  await type('行驶证使用性质', '非营运')
  await choose('燃料类型', '汽油')
  await type('发动机号', 'B48A2088')
  await enter('售价(含定金)', '158000')
  await choose('电子合同', '二手车销售合同')
  await fillSaleRemark(route)

  await tap('预览合同')
  await opens('pages/agreement/index')
  await tap('返回')
  await opens(route)
  await tap('提交')
  await opens('pages/orderDetail/index')
  // Used after both submissions: the corrected sale must leave the order with the same values.
  const sold = { ordSts: '091', carBookOrdNo: 'YS1004', sale: { carBuyerName: '顾晓雯', totalCarAmt: 10_000 } }
  expect(car).toMatchObject(sold)

  const { carOrderNo } = car
  const files = async () => (await sellApplyDetail({ carOrderNo })).buyerInfoVo!.kvrsFileDtoList!
  // Kept to compare with the files after the second submission, where a doubled, lost or reordered
  // one would show.
  const sent = await files()
  expect(sent.map(({ fileType }) => fileType)).toEqual(['OUT', 'INT', '147', '142'])
  // Sending the sale back is what lets it be changed and submitted again below.
  decideAll(approvals.sale, carOrderNo, 'BACK')
  // Has to be read before the answer is replaced, or this call would wait for `give` as well.
  const preSale = await preSellDetail({ carBookOrdNo: 'YS1004' })
  // The executor of a promise runs at once, so `give` is set before anything calls it, which the
  // `!` tells the compiler.
  let give!: () => void
  const given = new Promise<void>((resolve) => (give = resolve))
  // Holds one refusal. The first call to go on after `give` takes it; for later ones `shift`
  // yields undefined and `preSale` is answered.
  const replies = [() => refuse('系统繁忙')]
  answerInstead(preSellDetail, () => given.then(() => replies.shift()?.() ?? preSale))
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await tap('修改提交')
  await opens(route)
  await tap('提交')
  await expect.element(page.getByText('预售抵扣信息加载中，请稍后再试')).toBeVisible()
  // Releases the waiting calls, one of which is refused. The next submission must succeed all the
  // same, so the deductions have to be read again after a failure.
  give()
  await callsDone()
  await tap('提交')
  await opens('pages/orderDetail/index')
  expect(car).toMatchObject(sold)
  expect(await files()).toEqual(sent)
})
