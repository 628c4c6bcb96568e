import { leftAtOf, paidAtCashier, type Partner } from '../cars/partnership'
import { orders } from '../cars/store'
import { allOwn } from '../core/records'
import type { OfCompany } from '../core/sessions'
import type { Application } from '../fees/applications'
import type { Entry } from './entries'

/** Who gets the money of a fee that one part of the company pays another for a car that they share. */
function receiverOf({ sceneTyp, bizNo }: Application, carOrderNo = '') {
  const order = orders.get(carOrderNo)
  if (sceneTyp === 'INNER_COP') return order?.traderId
  const isFor = ({ settleNo }: { settleNo: string }) => settleNo === bizNo
  const partner = order?.partnership?.partners.find(({ settlements }) => settlements.some(isFor))
  return partner?.copartnerTyp === 'INNER' ? partner.traderId : undefined
}

/** A fee that has been paid. What passes between the company and its own people stands in the books of both. */
export function bothSides(entry: Entry, application: Application): Entry[] {
  const feeAttribute = receiverOf(application, entry.carOrderNo)
  if (!feeAttribute) return [entry]
  const id = `${entry.id}E`
  return [
    { ...entry, relatedNo: id },
    { ...entry, id, relatedNo: entry.id, feeTyp: 'INCOME', payMod: '内部结算', feeAttribute },
  ]
}

/** What others had put in goes back to them when they leave, or when the purchase is cancelled. */
export const partnersPaidBack = (company: OfCompany) =>
  allOwn(orders, company).flatMap(({ compId, carOrderNo, traderId, partnership }) => {
    const timeOf = (partner: Partner) => leftAtOf(partnership!, partner)
    const gone = paidAtCashier(partnership).filter((partner) => timeOf(partner) && partner.recvDoneAmt)
    return gone.map((partner): Entry => ({
      id: `${partner.ordCopartnerNo}T`,
      compId,
      feeTyp: 'PAY',
      catalogId: 'CAR_FEE',
      feeNm: '合伙人退资',
      feeAmt: partner.recvDoneAmt,
      dealTime: timeOf(partner)!,
      carOrderNo,
      feeAttribute: traderId,
      remarks: `${partner.name}退出合车`,
      notInProfit: 'Y',
      isBack: true,
    }))
  })
