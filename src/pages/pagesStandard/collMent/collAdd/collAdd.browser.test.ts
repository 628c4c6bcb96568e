/*
 * Starts a collection for an agreement as a user whose question about the total already paid is
 * refused. The refusal must not stop the form: amount, way of payment and merchant are still
 * enough to get to the page of the new collection.
 */
import { test } from 'vitest'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { collections } from '@backend/standard/collections'
import { answerInstead, openApp } from '@tests/app'
import { choose, enter, opens, tap } from '@tests/form'
import { qryPayTotalAmt } from '@/api/standardCollection'
import { navigateTo } from '@/platform/pages'

const folder = 'pages/pagesStandard/collMent'

test('money is collected without a question by those who may not see what else has come in for the car', async () => {
  answerInstead(qryPayTotalAmt, () => refuse('没有权限'))
  await openApp('/pages/index/index', { as: 'standard' })
  const waiting = collections.get('3015')!
  // The earlier collection for the agreement is set to a cancelled state before another one is
  // started.
  waiting.sts = 'PR'
  const { carOrderNo = '', agreementNo: bizNo } = waiting
  const { carBrand } = orders.get(carOrderNo)!
  await navigateTo(`/${folder}/collAdd/index`, { carOrderNo, carBrand, qryType: '004', bizNo })
  await enter('本次收款金额(元)', '500')
  await choose('收款方式', 'POS收款')
  await choose('收款商户号', '顺驰二手车吴中店')
  await tap('去收款')
  await opens(`${folder}/collDetail/index`)
})
