import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { payApplyDetail, payApplyFlow, payDetails, payInfoList } from '@/api/orderPayment'
import { orders } from './cars/store'
import { storedGroups } from './core/files'
import { freshRecords } from './core/records'
import { runningFlow } from './core/workflow'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

const waiting = () => orders.find(({ carOrderNo }) => Boolean(runningFlow('100', { carOrderNo })))!

test.each([
  ['S', { applyAmt: 0, refuseAmt: 0, ordSts: 'P' }],
  ['F', { applyAmt: 0, amtInPayment: 0, payFlg: 'Y' }],
] as const)('an application that was decided with %s is listed anew', async (result, figures) => {
  const { carOrderNo, purcPrice } = waiting()
  const before = await payDetails({ carOrderNo })
  expect(before).toMatchObject({ applyAmt: purcPrice - 60_000, receivedAmt: 60_000, ordSts: 'AUDIT_P' })
  decideAll('100', carOrderNo, result)
  const after = await payDetails({ carOrderNo })
  expect(after).toMatchObject({ payAmount: purcPrice, receivedAmt: 60_000, ...figures })
  expect(Number(after.amtInPayment) + Number(after.refuseAmt)).toBe(purcPrice - 60_000)
})

test('a refused application is sent again in its own place, and never for more than is left', async () => {
  const { carOrderNo } = waiting()
  const { ordNo } = await payDetails({ carOrderNo })
  decideAll('100', carOrderNo, 'BACK')
  const [refused] = await payInfoList({ ordNo, searchSts: 'RF' })
  const {
    receNm,
    carId: _,
    compTyp: _type,
    carOrderNo: _order,
    ...form
  } = await payApplyDetail({
    ordTaskId: refused!.ordTaskId!,
  })
  const again = { ...form, recName: receNm, kvrsFileDtoList: storedGroups({ mercApply: 'a.jpg' }) }
  await expect(payApplyFlow({ ...again, payAmt: Number(form.payAmt) + 0.01 })).rejects.toThrow('超过剩余应付金额')
  await payApplyFlow(again)
  expect(await payInfoList({ ordNo, searchSts: 'RF' })).toEqual([])
  expect(await payInfoList({ ordNo, searchSts: 'AP' })).toMatchObject([
    { carOrderNo, auditSts: 'TO_AUDIT', payApplyKvrsFileDtoList: [{ fileType: '0101' }] },
  ])
  await expect(payApplyFlow(again)).rejects.toThrow('该申请已重新提交')
})
