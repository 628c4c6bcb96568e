/*
 * Checks the payees of orders and purchases: copying them, the limit per order, when their papers
 * are complete, and what may change during a payment. Both payee APIs are used side by side, and
 * what one of them stores is read back through the other. The tests share the records, as nothing
 * resets them in between.
 */
import { expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { deletePayee, detailPayee, editPayee, insertPayee, receListPayee, recipientCopy } from '@/api/payee'
import { insertPayee as insertStandardPayee } from '@/api/standardPayee'
import { orders } from './cars/store'
import { payments, stateOf } from './payments/purchasePayments'

test('a purchase takes over copies of the payees of an order, and never those of another company', async () => {
  callAs('U1')
  // Finds an order of the caller's own company C1001 or of another one, past the state '00'.
  const orderOf = (isOwn: boolean) =>
    orders.find(({ compId, ordSts }) => (compId === 'C1001') === isOwn && ordSts !== '00')!.carOrderNo
  const { orderNo } = await recipientCopy({ carOrderNo: orderOf(true) })
  const [copy] = (await receListPayee({ orderNo })).content
  const [original] = (await receListPayee({ orderNo: orderOf(true) })).content
  // Apart from its own id and the flag that it cannot be edited, the copy equals its source.
  expect(copy).toEqual({ ...original, id: copy!.id, editFlg: 'N' })
  expect(copy!.id).not.toBe(original!.id)

  const payee = await detailPayee(copy!.id)
  // The purchase holds one copied payee, so two more reach the limit of three and the next one is
  // refused.
  await insertPayee(payee)
  await insertPayee(payee)
  await expect(insertPayee(payee)).rejects.toThrow('最多添加3个收款人')
  await expect(receListPayee({ orderNo: orderOf(false) })).rejects.toThrow('订单不存在')
})

test('who is paid for a car has a name, and is complete once both sides of his identity card are there', async () => {
  callAs('U3')
  const photo = (fileType: string, ...filePaths: string[]) => ({
    fileType,
    filePathVoList: filePaths.map((filePath) => ({ filePath, ossFilePathList: [] })),
  })
  const payee = { orderNo: 'K1', kind: '02', name: '马兰', accountNo: '6225', bank: '招商银行' }
  await expect(insertStandardPayee({ ...payee, name: ' ' })).rejects.toThrow('请输入收款人姓名')
  // The group for the back of the card is there but holds no picture, which is not enough: this
  // payee is the 'N' below, the next one the 'Y'.
  await insertStandardPayee({ ...payee, kvrsFileDtoList: [photo('pos', 'a.jpg'), photo('opp')] })
  await insertStandardPayee({ ...payee, kvrsFileDtoList: [photo('pos', 'a.jpg'), photo('opp', 'b.jpg')] })
  expect((await receListPayee({ orderNo: 'K1' })).content.map(({ perfectFlg }) => perfectFlg)).toEqual(['N', 'Y'])
})

test('whoever is being paid stays who he is, and his card can be corrected', async () => {
  callAs('U1')
  // Looks for a payment that is still in progress and does not belong to a main payment.
  const waiting = payments.find((payment) => stateOf(payment) === 'AP' && !payment.payMainOrdNo)!
  const payee = await detailPayee(waiting.recId)
  const other = { ...payee, name: `${payee.name}的哥哥` }
  const refusal = '正在向该收款人付款，不能删除或更换姓名'
  await expect(deletePayee(payee.id)).rejects.toThrow(refusal)
  await expect(editPayee(other)).rejects.toThrow(refusal)
  // The name stays the same, so the new account number is accepted although he is being paid.
  await editPayee({ ...payee, accountNo: '6222021001123456789' })
  expect(await detailPayee(payee.id)).toMatchObject({ name: payee.name, accountNo: '6222021001123456789' })

  // Ends the payment directly in the store; what was refused before, a new name and the deletion,
  // now goes through.
  waiting.paySts = 'PR'
  await editPayee(other)
  await deletePayee(payee.id)
  await expect(detailPayee(payee.id)).rejects.toThrow('收款人不存在')
})
