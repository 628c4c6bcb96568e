import { inventoryListQuery, inventoryStrictQuery, type InventoryFilter } from '@/api/inventory'
import type { PageRequest } from '@/api/paging'
import type { ShownOrder } from './cars/shown'
import { carsOf } from './cars/store'
import { answer } from './core/answer'
import { pageOf } from './core/records'
import type { Context } from './core/sessions'

/** Whether a list of wanted codes has this one; "ALL" and an empty list want every one. */
const wants = (codes: string[] = [], code: string) => !codes.length || codes.includes('ALL') || codes.includes(code)

function fits(car: ShownOrder, filter: InventoryFilter) {
  const { carBrand = '', hasOrdFlag, carBookSts, carBizStatusList, inventoryStsList } = filter
  return (
    `${car.carBrand} ${car.vinNo.slice(-6)}`.toLowerCase().includes(carBrand.toLowerCase()) &&
    (!hasOrdFlag || car.hasOrdFlag === hasOrdFlag) &&
    (!carBookSts || car.carBookSts === carBookSts) &&
    wants(carBizStatusList, car.carStatus) &&
    wants(inventoryStsList, car.inventorySts)
  )
}

/** Cars that are gone are listed only when their status is asked for. */
const list =
  (gone: string[]) =>
  (input: PageRequest & InventoryFilter, { company }: Context) => {
    const asked = input.carBizStatusList?.length || input.isExistAbolishCarFlg === 'Y'
    const found = carsOf(company.id).filter((car) => (asked || !gone.includes(car.carStatus)) && fits(car, input))
    return pageOf(
      found.toSorted((a, b) => b.ordCrtTm.localeCompare(a.ordCrtTm)),
      input,
    )
  }

answer(inventoryListQuery, list(['ABANDON']))
answer(inventoryStrictQuery, list(['SOLD', 'ABANDON']))
