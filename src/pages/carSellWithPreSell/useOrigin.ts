import { preSellDetail, sellApplyDetail } from '@/api/preSale'
import { useLoaded } from '@/composables/useLoaded'
import { layStored } from '@/pages/carSell/sale/record'
import { useTradeIn } from '@/pages/carSell/sale/useTradeIn'
import { joinGroups } from '@/utils/files/fileGroups'
import { lay } from '@/utils/lay'
import type { ConsignedSale } from './record'
import type { useEnteredCar } from './useEnteredCar'

interface Origin {
  /** VIN of the car that the buyer has booked, or its end */
  bookedVin?: string
  /** order of that car, or of the sale that is opened again */
  carOrderNo?: string
  ordSts?: string
}

interface Sources {
  sale: ConsignedSale
  /** what the page knows better */
  own: Partial<ConsignedSale>
  entered: ReturnType<typeof useEnteredCar>
}

/** Fills a new form with what it starts from: the order's stored sale, or the pre-sale that is fulfilled. */
export function useOrigin({ sale, own, entered }: Sources) {
  async function readSale(carOrderNo: string): Promise<Origin> {
    const info = await sellApplyDetail({ carOrderNo })
    layStored(sale, info)
    Object.assign(sale, own, { kvrsFileDtoList: joinGroups(sale.kvrsFileDtoList, info.ordCarFiles) })
    entered.adopt()
    // Its order is that of one car.
    return { carOrderNo, ordSts: info.ordSts, bookedVin: info.vinNo }
  }

  async function readPreSale(carBookOrdNo: string): Promise<Origin> {
    const { vinNo, carOrderNo, ...booking } = await preSellDetail({ carBookOrdNo })
    const buyer = { perName: booking.name, perPhone: booking.phone, perIdCard: booking.idCardNo }
    const { sellCustomerSourceId, cusSource, depositAmt: sellCarDeposit } = booking
    lay({ vinNo, ...buyer, sellCustomerSourceId, cusSource, sellCarDeposit }, sale)
    if (vinNo) await entered.take(vinNo)
    return { carOrderNo, bookedVin: vinNo }
  }

  async function read(): Promise<Origin> {
    if (own.carOrderNo) return readSale(own.carOrderNo)
    return own.carBookOrdNo ? readPreSale(own.carBookOrdNo) : {}
  }

  const tradeInOf = (carOrderNo: string) => useTradeIn(sale, carOrderNo, 'replaceCarSellAmt')

  const { loaded: origin, ...state } = useLoaded(async () => {
    const found = await read()
    if (found.carOrderNo) {
      await tradeInOf(found.carOrderNo).refresh()
      sale.carReplaceFlg = sale.carSellReplaceFlg ?? ''
    }
    return found
  })

  return {
    ...state,
    origin,
    /** the car that the buyer gives in part payment */
    tradeIn: () => tradeInOf(origin.value?.carOrderNo || sale.carOrderNo),
  }
}
