import { type GroupPurchasePayApplication, otherDetails, payCarList, type PayScene } from '@/api/groupPurchase'
import { wholeList } from '@/api/paging'
import { appliedSoFar } from '@/pages/orderDetail/payments/application'
import { sumOf } from '@/utils/format'
import { payScenes } from './payScenes'

type Payment = Partial<GroupPurchasePayApplication>

/** How much has been applied for on a payment order, and what is still to be paid for the cars of one application. */
export async function readStand({ carCtrlOrdNo = '', payMainOrdNo, carPayMode, payOrdList }: Payment) {
  const scenes = Object.keys(payScenes) as PayScene[]
  const summaries = await Promise.all(scenes.map((bizScene) => otherDetails({ orderNo: carCtrlOrdNo, bizScene })))
  const place = summaries.findIndex(({ ordNo }) => ordNo === payMainOrdNo)
  const bizScene = scenes[place]
  const applied = appliedSoFar(summaries[place] ?? {})
  if (!bizScene || !(carPayMode === 'ALL_CAR' || payOrdList)) return { applied }

  const unpaid = { ...wholeList, carCtrlOrdNo, bizScene, carBrandVinNo: '', filterCompleteFlag: 'Y' } as const
  const { content } = await payCarList(unpaid)
  const cars = content.filter(({ carOrderNo }) => carPayMode === 'ALL_CAR' || payOrdList?.includes(carOrderNo))
  return { applied, left: sumOf(cars.map((car) => car[payScenes[bizScene].ofCar])) }
}
