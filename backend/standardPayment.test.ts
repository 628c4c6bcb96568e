import { beforeEach, expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { receListPayee } from '@/api/payee'
import { querySigningDetails } from '@/api/signing'
import {
  contractPayInfo,
  download,
  payApply,
  payCancel,
  type PaymentApplication,
  payOrdDetail,
  payOrdList,
} from '@/api/standardPayment'
import { dues, pay } from './core/paying'
import { freshRecords } from './core/records'
import { type Signing, signings } from './signings/store'
import { openAmountOf } from './standard/agreements'

beforeEach(() => {
  freshRecords()
  callAs('U3')
})

/** A payment for a purchase of which something is still open, with the payees that it can go to. */
async function application(isIt: (signing: Signing) => boolean = ({ sts }) => sts === 'S') {
  const signing = signings.find(
    (one) => one.typ === '03' && one.modTyp === 'C01' && isIt(one) && openAmountOf(one) > 0,
  )!
  const { carOrderNo, carBrand, bizNo } = signing
  const { content: payees } = await receListPayee({ orderNo: carOrderNo, bizNo })
  const recId = payees.find(({ perfectFlg }) => perfectFlg === 'Y')!.id
  const form = { carOrderNo, carBrand, bizNo, payAmt: '5000', recId } as PaymentApplication
  return { signing, payees, form, key: { carOrderNo, bizNo } }
}

test('a payment is continued at its address until it is paid, and pays no more than is open', async () => {
  const { signing, form, key, payees } = await application()
  const open = openAmountOf(signing)
  await expect(payApply({ ...form, payAmt: open + 0.01 })).rejects.toMatchObject({ code: 'PAYDT1045' })
  for (const { id, kind, perfectFlg } of payees)
    if (kind === '05' || perfectFlg === 'N') await expect(payApply({ ...form, recId: id })).rejects.toThrow()

  const whole = { ...form, payAmt: open }
  const [{ ordNo, url }, second] = [await payApply(whole), await payApply(whole)]
  expect(await payOrdDetail(ordNo)).toMatchObject({ paySts: 'OC', payUrl: url, payAmount: open })
  expect([pay(dues.get(ordNo)!, open), pay(dues.get(second.ordNo)!, open)]).toEqual([true, false])
  expect(await contractPayInfo(key)).toMatchObject({ paySts: 'S', unpaidAmt: 0 })
  expect(await download({ ordNo, payType: '03' })).toHaveProperty('fileUrl')

  signing.signInitiatorId = 'T202'
  signing.contractAmt = open * 2 + 1e6
  await expect(payApply(form)).rejects.toMatchObject({ code: 'STD_PAY001' })
  callAs('U1')
  await expect(payOrdDetail(ordNo)).rejects.toThrow('付款单不存在')
})

test('a payment waits for its agreement, and can be cancelled with it', async () => {
  const { signing, form, key } = await application(({ sts }) => sts === 'P')
  const { ordNo, url, contractFlg } = await payApply(form)
  expect([contractFlg, url, pay(dues.get(ordNo)!, 5000)]).toEqual(['N', undefined, false])
  expect(await querySigningDetails({ id: signing.id })).toMatchObject({ coFlg: 'Y', payFlag: 'PAY' })
  await payCancel({ ordNo, cancelContractFlg: 'Y' })
  expect(signing.sts).toBe('C')
  const { content } = await payOrdList({ carOrderNo: key.carOrderNo, relatedContractNo: key.bizNo })
  expect(new Set(content.map(({ paySts }) => paySts))).toEqual(new Set(['N']))
})
