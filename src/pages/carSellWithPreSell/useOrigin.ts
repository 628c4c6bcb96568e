import { preSellDetail, sellApplyDetail } from '@/api/preSale'
import { comparedSale } from '@/components/forms/sale/compared'
import { layStored } from '@/components/forms/sale/record'
import { useTradeIn } from '@/components/forms/sale/useTradeIn'
import { useLoaded } from '@/composables/useLoaded'
import { useNewest } from '@/composables/useNewest'
import { wanted } from '@/composables/usePageRecord'
import { joinGroups } from '@/utils/files/fileGroups'
import { lay } from '@/utils/lay'
import { type ConsignedSale, newSale } from './record'
import { buyerRows } from './template/buyerRows'
import { carRows } from './template/carRows'
import { contractRows } from './template/contractRows'
import { tradeRows } from './template/tradeRows'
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

const tradeInOf = (sale: ConsignedSale, carOrderNo: string) => useTradeIn(sale, carOrderNo, 'replaceCarSellAmt')

async function takeTradeIn(sale: ConsignedSale, carOrderNo: string) {
  await tradeInOf(sale, carOrderNo).refresh()
  sale.carReplaceFlg = sale.carSellReplaceFlg ?? ''
}

/** Fills a new form with what it starts from: the order's stored sale, or the pre-sale that is fulfilled. */
export function useOrigin({ sale, own, entered }: Sources) {
  /** What the form of a stored sale begins with, and what is known of its car. */
  async function readSale(carOrderNo: string) {
    const { ordCarFiles, ...info } = await wanted(sellApplyDetail({ carOrderNo }))
    const stored: ConsignedSale = { ...newSale(), ...own }
    layStored(stored, info)
    Object.assign(stored, own, { kvrsFileDtoList: joinGroups(stored.kvrsFileDtoList, ordCarFiles) })
    await takeTradeIn(stored, carOrderNo)
    // Its order is that of one car.
    return { stored, origin: { carOrderNo, ordSts: info.ordSts, bookedVin: info.vinNo } }
  }

  const newest = useNewest<ConsignedSale>({
    record: sale,
    read: async () => (await readSale(own.carOrderNo!)).stored,
    ...comparedSale(() => [...tradeRows, ...buyerRows, ...carRows(), ...contractRows]),
  })

  async function readPreSale(carBookOrdNo: string): Promise<Origin> {
    const { vinNo, carOrderNo, ...booking } = await preSellDetail({ carBookOrdNo })
    const { perCerType, sellCustomerSourceId, cusSource, depositAmt: sellCarDeposit } = booking
    const buyer = { perName: booking.name, perPhone: booking.phone, perCerType, perIdCard: booking.idCardNo }
    lay({ vinNo, ...buyer, sellCustomerSourceId, cusSource, sellCarDeposit }, sale)
    if (vinNo) await entered.take(vinNo)
    return { carOrderNo, bookedVin: vinNo }
  }

  async function read(): Promise<Origin> {
    if (own.carOrderNo) {
      const { stored, origin } = await readSale(own.carOrderNo)
      void newest.begin(stored)
      entered.adopt()
      return origin
    }
    const origin = own.carBookOrdNo ? await readPreSale(own.carBookOrdNo) : {}
    if (origin.carOrderNo) await takeTradeIn(sale, origin.carOrderNo)
    return origin
  }

  const { loaded: origin, ...state } = useLoaded(read)

  return {
    ...state,
    origin,
    /** the car that the buyer gives in part payment */
    tradeIn: () => tradeInOf(sale, origin.value?.carOrderNo || sale.carOrderNo),
    newest,
  }
}
