import type { CopartnerInfo } from '@/api/orderPartner'
import { navigateTo } from '@/platform/pages'

type Payer = Pick<CopartnerInfo, 'ordCopartnerNo' | 'name' | 'traderId' | 'tradeTyp'>

/** A partner of the company pays his share by a fee application. */
export const openPartnerFee = (
  { ordCopartnerNo, name, traderId, tradeTyp }: Payer,
  car: { carOrderNo?: string; carBrand?: string },
) =>
  navigateTo('/pages/orderDetail/otherFee/addFeeApply', {
    carOrderNo: car.carOrderNo,
    carBrand: car.carBrand,
    bizNo: ordCopartnerNo,
    sceneTyp: 'INNER_COP',
    feeCode: 'HC_PAY_33',
    traderName: name,
    traderId,
    traderTyp: tradeTyp,
  })
