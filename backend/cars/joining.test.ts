/*
 * Takes one purchase through applying, paying and two rounds of sending back, and checks what each
 * partner has paid and gets back. The steps build on each other's records, so their order matters.
 * Reading and paying go through the same API calls throughout; only the car's id is taken straight
 * from the store.
 */
import { beforeEach, expect, test } from 'vitest'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import { insertRecieve } from '@/api/orderCollection'
import { type CarPartner, qryOrdCopartnerDetail } from '@/api/orderPartner'
import { applyAgain, carDetailQuery, loanApply, type PurchaseApplication } from '@/api/purchase'
import { approvals } from '@/dict/approval'
import { freshRecords } from '../core/records'
import { orders } from './store'

beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Three partners at 20 percent make 60, within the limit of 100 that joined sets.
 */
const partner = (name: string, amt: number): CarPartner => ({
  name,
  phone: '',
  copartnerTyp: 'OUTER',
  stockPropotion: 20,
  amt,
})

const form = {
  vinNo: 'LSVAA49J132047371',
  carBrand: '宝马3系',
  purcTyp: '03',
  ownerAccProperty: 'PUBLIC',
  traderName: '安行名车',
  purchaser: 'U1',
  purcPrice: '158000',
  purcSignMethod: 'OFFLINE',
  signSaleVo: { sellerTyp: '01', sellerName: '顾晓雯' },
  kvrsFileDtoList: [],
  partnershipCarFlg: 'Y',
} as unknown as PurchaseApplication

test('what partners have paid stays with them when their purchase is sent again', async () => {
  const carPartnerVoList = [partner('周海涛', 58_000), partner('林婉清', 47_000), partner('马骏', 10_000)]
  const { carOrderNo } = await loanApply({ ...form, carPartnerVoList })
  const read = async () =>
    (await qryOrdCopartnerDetail({ carOrderNo })).copartnerInfoVoList!.map(
      ({ name, copStatus, amt, recvDoneAmt, refundedAmt }) => [name, copStatus, amt, recvDoneAmt, refundedAmt],
    )
  // The place counts from 0 in the list as it stands at that moment.
  const pay = async (place: number, receAmount: string) => {
    const { copartnerInfoVoList: partners } = await qryOrdCopartnerDetail({ carOrderNo })
    await insertRecieve({ bizNo: partners![place]!.recieveOrdNo!, receAmount } as Parameters<typeof insertRecieve>[0])
  }
  // The purchase has to be sent back before it is applied for again. The changes come last, so
  // they override what was stored.
  const sendAgain = async (changes: Partial<PurchaseApplication>) => {
    decideAll(approvals.purchase, carOrderNo, 'BACK')
    const { carId } = orders.get(carOrderNo)!
    const stored = (await carDetailQuery({ carId })) as PurchaseApplication
    await applyAgain({ ...stored, kvrsFileDtoList: [], carId, carOrderNo, ...changes })
  }
  await pay(0, '58000')
  await pay(1, '7000')
  await read()

  // Whoever paid 58,000 is named again and keeps it under a new amount of 60,000. The one who paid
  // 7000 isn't named, so he follows the others as cancelled, with 7000 refunded. The third had
  // paid nothing and disappears.
  await sendAgain({ carPartnerVoList: [partner('宋嘉禾', 47_000), partner('周海涛', 60_000)] })
  expect(await read()).toEqual([
    ['宋嘉禾', 'IN_PARTNER', 47_000, 0, 0],
    ['周海涛', 'IN_PARTNER', 60_000, 58_000, 0],
    ['林婉清', 'PARTNER_CANCEL', 47_000, 7000, 7000],
  ])
  // With nobody named, the partnership still lasts for those who have paid: now the 58,000 goes
  // back too.
  await sendAgain({ partnershipCarFlg: 'N', carPartnerVoList: [] })
  expect(await read()).toEqual([
    ['周海涛', 'PARTNER_CANCEL', 60_000, 58_000, 58_000],
    ['林婉清', 'PARTNER_CANCEL', 47_000, 7000, 7000],
  ])
  // Payers who have left still count, so the way of paying stays fixed.
  await expect(
    sendAgain({ partnershipCarFlg: 'Y', copartnerPayType: 'COP_PAY', carPartnerVoList: [partner('周海涛', 1)] }),
  ).rejects.toThrow('不能更改打款方式')
})
