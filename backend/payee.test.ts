import { expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { detailPayee, insertPayee, receListPayee, recipientCopy } from '@/api/payee'
import { orders } from './cars/store'

test('a purchase takes over copies of the payees of an order, and never those of another company', async () => {
  callAs('U1')
  const orderOf = (isOwn: boolean) =>
    orders.find(({ compId, ordSts }) => (compId === 'C1001') === isOwn && ordSts !== '00')!.carOrderNo
  const { orderNo } = await recipientCopy({ carOrderNo: orderOf(true) })
  const [copy] = (await receListPayee({ orderNo })).content
  const [original] = (await receListPayee({ orderNo: orderOf(true) })).content
  expect(copy).toEqual({ ...original, id: copy!.id })
  expect(copy!.id).not.toBe(original!.id)

  const payee = await detailPayee(copy!.id)
  await insertPayee(payee)
  await insertPayee(payee)
  await expect(insertPayee(payee)).rejects.toThrow('最多添加3个收款人')
  await expect(receListPayee({ orderNo: orderOf(false) })).rejects.toThrow('订单不存在')
})
