import { addEnteredCar } from '@/api/prePurchase'
import { preSellDetail, preSellUpdate } from '@/api/preSale'
import type { EnteredCar } from '@/api/quickEnter'
import { wanted } from '@/composables/usePageRecord'
import { livingPages, navigateBack, redirectTo } from '@/platform/pages'
import type { QueryOf } from '@/routes'

export type EntryQuery = QueryOf<'pages/carFastEnter/index'>

/** What a car is entered for decides what happens to it then. */
interface Occasion {
  done: string
  /** ties the car to the record that waits for it */
  link?: (car: EnteredCar) => Promise<unknown>
  /** goes back and gives the car to the opener when absent */
  leave?: (car: EnteredCar) => unknown
}

const added = '新增成功'
const edited = '编辑成功'

async function showCar({ carId }: EnteredCar) {
  const opener = livingPages.at(-2)
  const isShown = opener?.route.route === 'pages/carMent/detail' && opener.query.carId === carId
  // Where it can't be opened, the form must not stay to be sent once more.
  const opened = !isShown && (await redirectTo('/pages/carMent/detail', { carId }))
  if (!opened) await navigateBack()
}

const occasionsOf = ({ carBookOrdNo = '' }: Partial<EntryQuery>): Record<string, Occasion> => ({
  sell: { done: added },
  prePurc: {
    done: added,
    link: ({ carOrderNo }) => addEnteredCar({ carOrderNo }),
    leave: () => navigateBack(2),
  },
  preSell: {
    done: edited,
    async link({ vinNo }) {
      // The back end asks for it, although the buyer stays as he is.
      const { phone } = await wanted(preSellDetail({ carBookOrdNo }))
      return preSellUpdate({ carBookOrdNo, phone, vinNo })
    },
  },
  replaceCar: { done: added },
})

export function occasionOf(query: Partial<EntryQuery>): Occasion {
  const { vinNo, type = '' } = query
  if (vinNo) return { done: edited, leave: type === 'prePurc' ? undefined : showCar }
  return occasionsOf(query)[type] ?? { done: added, leave: showCar }
}
