/*
 * Opens the fee application with a partner as the one who trades, and his share's number as the
 * business number.
 */
import type { CopartnerInfo } from '@/api/orderPartner'
import { feesFor, kindOf } from '@/dict/feeKinds'
import { navigateTo } from '@/platform/pages'

/**
 * Sent along and also used to look up the fee code, so that the two always belong together.
 */
const sceneTyp = feesFor.partnerShare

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
    sceneTyp,
    feeCode: kindOf({ sceneTyp }).feeCode,
    traderName: name,
    traderId,
    traderTyp: tradeTyp,
  })
