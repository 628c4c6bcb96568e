import { expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { detailPayee, insertPayee, receListPayee, recipientCopy } from '@/api/payee'
import { insertPayee as insertStandardPayee } from '@/api/standardPayee'
import { orders } from './cars/store'

test('a purchase takes over copies of the payees of an order, and never those of another company', async () => {
  callAs('U1')
  const orderOf = (isOwn: boolean) =>
    orders.find(({ compId, ordSts }) => (compId === 'C1001') === isOwn && ordSts !== '00')!.carOrderNo
  const { orderNo } = await recipientCopy({ carOrderNo: orderOf(true) })
  const [copy] = (await receListPayee({ orderNo })).content
  const [original] = (await receListPayee({ orderNo: orderOf(true) })).content
  expect(copy).toEqual({ ...original, id: copy!.id, editFlg: 'N' })
  expect(copy!.id).not.toBe(original!.id)

  const payee = await detailPayee(copy!.id)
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
  await insertStandardPayee({ ...payee, kvrsFileDtoList: [photo('pos', 'a.jpg'), photo('opp')] })
  await insertStandardPayee({ ...payee, kvrsFileDtoList: [photo('pos', 'a.jpg'), photo('opp', 'b.jpg')] })
  expect((await receListPayee({ orderNo: 'K1' })).content.map(({ perfectFlg }) => perfectFlg)).toEqual(['N', 'Y'])
})
