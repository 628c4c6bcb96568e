/*
 * Claims one fee for several cars of a purchase, from the purchase page through the car picker and
 * the application form to the back end's store. The test first checks that choices survive a
 * search, then that a fee already claimed for one of the cars brings up a warning, and last how
 * the amount was divided. The order in which cars are chosen matters, as the final check expects
 * the shares in that order.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { callerOf } from '@backend/core/sessions'
import { applications } from '@backend/fees/applications'
import { applyForFees } from '@backend/fees/submission'
import { ordersOf } from '@backend/groupPurchases/store'
import { openApp } from '@tests/app'
import { enter, open, opens, row, tap } from '@tests/form'
import { userBack } from '@/platform/pages'

const carCtrlOrdNo = 'JC1002'
const picker = 'pages/carGroupBuying/feeApplySelectCar/index'
const application = 'pages/orderDetail/otherFee/addFeeApply'

test('the chosen cars of a purchase share a fee to the cent, and nobody applies for one twice unasked', async () => {
  await openApp(`/pages/carGroupBuying/index?carCtrlOrdNo=${carCtrlOrdNo}`)
  const cars = ordersOf({ carCtrlOrdNo })
  const [first, second, third] = cars
  const card = ({ vinNo }: { vinNo: string }) => page.getByRole('checkbox').filter({ hasText: vinNo })
  const isChosen = (count: number) => expect.element(page.getByText(`共选中${count}个`)).toBeVisible()
  async function search(text: string) {
    await page.getByRole('searchbox').fill(text)
    await userEvent.keyboard('{Enter}')
  }

  await tap('费用报销')
  await opens(picker)
  await card(third!).click()
  await search(first!.vinNo)
  await expect.element(card(third!)).not.toBeInTheDocument()
  await tap('全部选中')
  // The third car stays chosen while the search hides it: one found car and the hidden one make 2.
  await isChosen(2)
  await search('')
  await expect.element(card(third!)).toBeChecked()
  await card(second!).click()
  await isChosen(3)
  await tap('确定')

  await opens(application)
  await expect.element(row('费用归属方')).toBeVisible()
  await page.getByText('共3辆').click()
  await opens(picker)
  await expect.element(page.getByText(second!.vinNo).last()).toBeVisible()
  // The page behind the count lists the three chosen cars, not all cars of the purchase.
  expect(page.getByRole('article').elements()).toHaveLength(3)
  await userBack()
  await opens(application)

  open('费用归属方')
  await opens('pages/carProcurement/selectDeal')
  await page.getByText('安行名车（上海）有限公司').last().click()
  await opens(application)
  await tap('添加费用项')
  await opens('pages/orderDetail/otherFee/addChargeItem')
  await expect.element(row('费用项')).toBeVisible()
  open('费用项')
  await page.getByRole('button', { name: '停车费', exact: true }).click()
  await opens('pages/orderDetail/otherFee/addChargeItem')
  await enter('费用项金额', '100')
  await tap('确定')
  await opens(application)
  const expFeeItemVos = [{ feeItem: '130', feeName: '停车费', feeAmount: '5' }]
  const before = { recInfoId: 'CY1001', feeApplyInfoList: [{ carOrderNo: first!.carOrderNo, expFeeItemVos }] }
  // Goes straight to the back end while the form is open, so the first car already has a parking
  // fee when the form is submitted.
  applyForFees(before, callerOf('U1'))
  await tap('提交')
  await expect.element(page.getByText(`${first!.vinNo}：停车费已提交过费用申请`)).toBeVisible()
  // The warning doesn't end the matter: the user may still submit on purpose.
  await tap('继续提交')
  await opens('pages/carGroupBuying/index')
  const { bizNo, feeApplyInfoList } = [...applications.values()].at(-1)!
  expect(bizNo).toBe(carCtrlOrdNo)
  // 100 / 3 is 33.33 to the cent, and the last car takes what is left: 100 − 2 × 33.33 = 33.34.
  // The cars come in the order of choosing: third, first, second.
  expect(feeApplyInfoList.map(({ carOrderNo, expFeeItemVos }) => [carOrderNo, expFeeItemVos[0]!.feeAmount])).toEqual([
    [third!.carOrderNo, 33.33],
    [first!.carOrderNo, 33.33],
    [second!.carOrderNo, 33.34],
  ])
})
