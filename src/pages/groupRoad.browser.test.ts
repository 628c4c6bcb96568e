/*
 * Follows three cars from a group purchase to their profit: bought and paid together, then one
 * reconditioned and sold alone and two sold as a batch. Applications are mostly sent through the
 * API and decided in the backend, while payments and collections go through the pages. The steps
 * build on each other, since a car can be sold only after its purchase is paid, and the amounts
 * are chosen so that the profits at the end can be worked out.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { batchSales } from '@backend/batchSales/store'
import type { Order } from '@backend/cars/record'
import { findSigner, sign } from '@backend/core/signing'
import { groupPurchases, ordersOf } from '@backend/groupPurchases/store'
import { changeUser, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { opens, photograph, tap } from '@tests/form'
import { enterReceipt, payByScan } from '@tests/steps/collection'
import { passPayment, payByHand, payFee, titled } from '@tests/steps/payment'
import { sellCar } from '@tests/steps/sale'
import { type BatchSaleApplication, batchSellCarApply } from '@/api/batchSale'
import { expenseItemsPay } from '@/api/feeApplication'
import { addRecInfo } from '@/api/feePayee'
import { carCtrlPurc, payApplyFlow, recList } from '@/api/groupPurchase'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'

const card = (text: string) => page.getByRole('article').filter({ hasText: text }).first()
/**
 * Signs in the backend, without a page; a signer without an address makes the test fail.
 */
const signAll = (signers: { signSealUrl?: string }[]) =>
  signers.forEach(({ signSealUrl }) => sign(findSigner(signSealUrl!)!))

/** A purchase of one car and two like ones that is approved, signed, and waits for the finance department. */
async function buyThree() {
  const payee = { name: '魏志远', accountNo: '6222021001123456789', bank: '工商银行' }
  // The purchase has no number yet, so the payee is filed under a key that the purchase is then
  // sent with. Later he is found under the number of the purchase.
  await addRecInfo({ ...payee, level: 'SIMPLE', type: 'CTRL_PURC', bizNo: 'key' })
  await carCtrlPurc({
    bizNo: 'key',
    purchaser: 'U2',
    purcPerson: '王一帆',
    ownerAccProperty: 'PUBLIC',
    traderId: 'T101',
    signMod: '02',
    templateCode: 'M1901',
    sellerInfo: { sellerTyp: '01', sellerName: '魏志远' },
    carInfoList: [
      { carInputMethod: 'SG', uuid: '1', vinNo: 'LSVJC000000000001', carBrand: '宝马 3系', purcPrice: '98000.5' },
      { carInputMethod: 'BT', uuid: '2', carNum: '2', carBrand: '大众 迈腾', purcPrice: '50000' },
    ],
  })
  // A map keeps the order of insertion, so the last one is the purchase just made.
  const purchase = [...groupPurchases.values()].at(-1)!
  const { carCtrlOrdNo } = purchase
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  signAll(purchase.signers)
  const [{ id: recId, name: receNm } = { id: '', name: '' }] = await recList({ bizNo: carCtrlOrdNo, type: 'CTRL_PURC' })
  const payMainOrdNo = `FK${carCtrlOrdNo}`
  // The whole purchase at once: 98,000.5 for the single car and twice 50,000 for the like ones.
  const amount = { payAmt: 198_000.5, paymentType: 'CAR_PAY' }
  await payApplyFlow({ carCtrlOrdNo, payMainOrdNo, carPayMode: 'ALL_CAR', recId, receNm, ...amount })
  decideAll(approvals.payment, carCtrlOrdNo, 'S')
  return purchase
}

async function openPayment(carCtrlOrdNo: string, tab: string, state: string) {
  await tap('付款管理')
  await page.getByRole('tab', { name: tab }).click()
  await card(carCtrlOrdNo).click()
  await opens('pages/paymentManagement/basicInfo')
  // Just the beginning is fixed, as more text may follow the state.
  await page.getByText(new RegExp(`^${state}`)).click()
  await opens('pages/paymentManagement/payDispose')
}

/** The manager pays, and a colleague passes the payment. */
async function pay(carCtrlOrdNo: string) {
  await changeUser('manager')
  await openPayment(carCtrlOrdNo, '未付款', '待处理')
  // Who has applied for it.
  await expect.element(page.getByText('王一帆')).toBeVisible()
  // A payment by hand needs a picture as its proof, which is taken when the form asks for it.
  await payByHand('付款提交', () => photograph('付款凭证'))
  await titled('付款待审核')
  await changeUser('buyer')
  await openPayment(carCtrlOrdNo, '付款处理中', '付款待审核')
  await passPayment()
  // The steps that follow are the manager's again.
  await changeUser('manager')
}

/**
 * The fee is applied for, approved and paid, so that it counts among the costs of this one car.
 */
async function recondition({ carOrderNo, carBrand }: Order) {
  const fee = { feeItem: '130', feeName: '漆面修复', feeAmount: 1200.5 }
  const feeApplyInfoList = [{ carOrderNo, carBrand, expFeeItemVos: [fee] }]
  await expenseItemsPay({ feeTyp: 'CAR_EXPENSES', traderName: '安行', recInfoId: 'CY1001', feeApplyInfoList })
  decideAll(approvals.fees, carOrderNo, 'S')
  await payFee({ carOrderNo })
}

/** A code takes no more than a part of the price; the rest is transferred, and confirmed by the next look. */
async function collect(rest: string) {
  await payByScan(50_000)
  await enterReceipt(rest)
  // Leaving the page and coming back is the next look that confirms the transfer.
  await navigateTo('/pages/mine/mine')
  await navigateBack()
}

async function sellAlone({ carOrderNo }: Order) {
  await reLaunch('/pages/index/index')
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await sellCar('128000')
  decideAll(approvals.sale, carOrderNo, 'S')
  // Starts over so that the order is opened afresh, now that the sale is approved.
  await reLaunch('/pages/index/index')
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  // What is left of 128,000 after the 50,000 by code.
  await collect('78000')
}

async function sellTogether(cars: Order[]) {
  const batchSellCarVoList = cars.map(({ carOrderNo, vinNo, carBrand }) => ({
    carOrderNo,
    vinNo,
    carBrand,
    sellAmt: '60000',
  }))
  const form = { sellSignMethod: 'ONLINE', templateCode: 'M3301', sellType: 'C', compName: '恒达商贸' }
  const batchSellBuyerVo = { ...form, kvrsFileDtoList: [] }
  // Holds just what the sale needs here and not the full type, hence the cast.
  const sent = { ...form, batchSellCarVoList, sellOfflineContractFileDtoList: [], batchSellBuyerVo }
  const { carBatchSellNo } = await batchSellCarApply(sent as unknown as BatchSaleApplication)
  decideAll(approvals.batchSale, carBatchSellNo, 'S')
  // Reads the signers from the contract, which must exist by now.
  signAll(batchSales.get(carBatchSellNo)!.contract!.signerUrlList!)
  await reLaunch('/pages/index/index')
  await tap('批量出售')
  await card(carBatchSellNo).click()
  await opens('pages/carBatchSale/orderOfBatchDetail')
  await expect.element(page.getByText('合同已签署，请向购车人收取车款。')).toBeVisible()
  // Two cars at 60,000 make 120,000, less the 50,000 by code.
  await collect('70000')
}

test('three cars are bought together, and sold in two ways', async () => {
  await openApp('/pages/index/index', { as: 'buyer' })
  const purchase = await buyThree()
  const cars = ordersOf(purchase)
  const [alone, ...together] = cars
  // A function, since the orders change in the store and have to be read again each time.
  const states = () => cars.map(({ ordSts }) => ordSts)
  await pay(purchase.carCtrlOrdNo)
  expect(purchase.carCtrlSts).toBe('PURC_COMPLETE')
  // All three must have got this far before the first is sold.
  expect(states()).toEqual(['09', '09', '09'])

  await recondition(alone!)
  await sellAlone(alone!)
  await sellTogether(together)
  await expect.poll(states).toEqual(['14', '14', '14'])

  // Each car has its own part of what was paid and taken for all.
  await reLaunch('/pages/accountMent/profitMode/list')
  // The first car: 128,000 less 98,000.5 for the purchase and 1,200.5 for the paint leaves 28,799.
  // The others: 60,000 less 50,000 each.
  const profits = ['28,799.00', '10,000.00', '10,000.00']
  for (const [nth, { carOrderNo }] of cars.entries())
    await expect.element(card(carOrderNo)).toHaveTextContent(`预估毛利${profits[nth]}`)
})
