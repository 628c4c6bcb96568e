/*
 * Makes up the purchase intentions that customers have left with the two sample dealers. A list of
 * states drives it: the place of a state in the list decides the number, owner, dates, prices and
 * customer of its intention. The wished series and the matched cars are taken from the orders in
 * stock, so these must exist before the intentions are made.
 */
import { orders } from '../cars/store'
import { dayIn, inDays } from '../core/time'
import type { Intention } from '../intentions/store'
import { modelOf, series } from './carModels'
import { fullEdition, standardEdition } from './dealers'

/** The state of each intention from YX1001 on, which belong to the manager and the buyer by turns. */
const states = '0102 0100 0102 0103 0101 0102 0103 0100 0102 0102 0100 0102 0101 0103 0102'.split(' ')
/** Which of them has a pre-sale: one without a car, one with one. */
const preSold: Record<number, string> = { 0: 'YS1003', 5: 'YS1002' }

/**
 * The order of the store is kept, so the same place means the same car for the wish and for its
 * match.
 */
const carsAt = (status: string) => orders.filter(({ ordSts, compId }) => ordSts === status && compId === 'C1001')

function seriesOf(modelId: string) {
  const { carSeriesId } = modelOf(modelId)!
  return { carSeriesId, carSeriesName: series.find((one) => one.carSeriesId === carSeriesId)!.seriesName }
}

/**
 * The car is looked up before the state is examined, so a place needs a car in status '09' even
 * where no match results. Since places run from 0 to 7, eight such cars are required.
 */
function matchesOf(bizSts: string, place: number): Intention['matches'] {
  const found = carsAt('09')[place]!.carOrderNo
  const id = `PP${1001 + place}`
  if (bizSts === '0102') return [{ id, carOrderNo: found, status: '01' }]
  const ignored = { id, carOrderNo: found, status: '02', remark: '客户不喜欢车身颜色' } as const
  // Nobody has told yet which car has closed the last one.
  if (bizSts === '0103' && place < 5)
    return [{ id: `${id}0`, carOrderNo: carsAt('14')[place]!.carOrderNo, status: '03' }, ignored]
  // Of the three intentions in '0103', at indexes 3, 6 and 13, the places are 3, 6 and 5. Just the
  // first is below 5 and gets a closing car, with the id PP10040 beside the ignored PP1004.
  return bizSts === '0103' ? [ignored] : []
}

function sampleIntention(bizSts: string, index: number): Intention {
  const place = index % 8
  const { id: createBy, name: createByName } = fullEdition.staff[index % 2]!
  return {
    compId: 'C1001',
    bizNo: `YX${1001 + index}`,
    bizSts: bizSts as Intention['bizSts'],
    createBy,
    createByName,
    createTime: inDays(-index * 3 - 1),
    wish: {
      ...seriesOf(carsAt('09')[place]!.carModelId),
      carColor: index % 3 ? '04' : '',
      startMileage: '0',
      endMileage: '8',
      startVehicleAge: '1',
      endVehicleAge: '5',
      expireDate: dayIn(20 - index * 2),
      startPrice: '100000',
      endPrice: String(180_000 + index * 10_000),
      fuelTyp: '04',
      remark: index ? '' : '需要带全景天窗，可接受外地牌照',
      // One of each user has named no customer yet.
      custNo: [1, 10].includes(index) ? '' : `KH${1001 + (index === 5 ? 1 : index)}`,
      carBookOrdNo: preSold[index],
    },
    matches: matchesOf(bizSts, place),
    readings: bizSts === '0100' ? 0 : 1,
  }
}

/**
 * Starts from index 8, which has no pre-sale, and from state '0100', which yields no matches, so
 * no order of C1001 gets into the other dealer's record.
 */
function foreign(): Intention {
  const { compId, staff } = standardEdition
  const [{ id: createBy, name: createByName }] = staff as [(typeof staff)[number]]
  const intention = sampleIntention('0100', 8)
  return {
    ...intention,
    compId,
    bizNo: 'YX2001',
    createBy,
    createByName,
    wish: { ...intention.wish, custNo: 'KH2001' },
  }
}

export const sampleIntentions = () => [...states.map(sampleIntention), foreign()]
