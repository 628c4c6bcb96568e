import { addEnteredCar } from '@/api/prePurchase'
import { preSellUpdate } from '@/api/preSale'
import { livingPages, navigateBack, redirectTo, sendAnswer } from '@/platform/pages'
import type { QueryOf } from '@/routes'

export type EntryQuery = QueryOf<'pages/carFastEnter/index'>

export interface EnteredCar {
  carId: string
  carOrderNo: string
  vinNo: string
}

/** What a car is entered for decides what happens to it then. */
interface Occasion {
  done: string
  /** ties the car to the record that waits for it */
  link?: (car: EnteredCar) => Promise<unknown>
  leave: (car: EnteredCar) => unknown
}

const added = '新增成功'
const edited = '编辑成功'
const goBack = () => navigateBack()

async function showCar({ carId }: EnteredCar) {
  const opener = livingPages.at(-2)
  const isShown = opener?.route.route === 'pages/carMent/detail' && opener.query.carId === carId
  // Where it can't be opened, the form must not stay to be sent once more.
  const opened = !isShown && (await redirectTo('/pages/carMent/detail', { carId }))
  if (!opened) await navigateBack()
  sendAnswer('queryParams')
}

const occasionsOf = ({ carBookOrdNo = '', phone = '' }: Partial<EntryQuery>): Record<string, Occasion> => ({
  sell: { done: added, leave: goBack },
  prePurc: {
    done: added,
    link: ({ carOrderNo }) => addEnteredCar({ carOrderNo }),
    leave: () => navigateBack(2),
  },
  preSell: {
    done: edited,
    link: ({ vinNo }) => preSellUpdate({ carBookOrdNo, phone, vinNo }),
    leave: goBack,
  },
  replaceCar: {
    done: added,
    leave({ vinNo }) {
      sendAnswer('replaceCar', vinNo)
      return navigateBack()
    },
  },
})

export function occasionOf(query: Partial<EntryQuery>): Occasion {
  const { vinNo, type = '' } = query
  if (vinNo) return { done: edited, leave: type === 'prePurc' ? goBack : showCar }
  return occasionsOf(query)[type] ?? { done: added, leave: showCar }
}
