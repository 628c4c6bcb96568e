import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { type FileRecord, filesOf } from '@/api/files'
import { placeOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { ownValues } from '@/components/forms/ownValues'
import { joinGroups } from '@/utils/files/fileGroups'
import { type ConsignedSale, newSale } from './record'
import { carRows } from './template/carRows'

const isOfCar = (key: string) => carRows().some((row) => placeOf(row) === key)
const pathsOf = (groups: FileRecord[]) => groups.flatMap(filesOf).map(({ filePath }) => filePath)

/** Another mode has other parties. */
const trade: (keyof ConsignedSale)[] = ['ownerAccProperty', 'traderId', 'traderName', 'traderTyp', 'brokerId']

/**
 * Takes over what was entered of a car before its sale.
 * @param own what the page knows better
 */
export function useEnteredCar(sale: ConsignedSale, own: Partial<ConsignedSale>) {
  const values = ownValues(() => sale, { fresh: () => ({ ...newSale(), ...own }), together: [trade] })
  /** the paths of the files that the car in the form has brought, and by what else it is known than the form shows */
  let foundFiles: string[] = []
  let unseen: string[] = []

  /** The form has come with a car: all that it tells of one goes with that. */
  function adopt() {
    values.startAnew(Object.fromEntries(Object.entries(sale).filter(([name]) => isOfCar(name))))
    foundFiles = pathsOf(sale.kvrsFileDtoList.filter(({ fileType }) => isOfCar(fileType)))
  }

  /** The photos of the car before go. */
  function takeFiles(brought: FileRecord[]) {
    const others = sale.kvrsFileDtoList.map((group) => ({
      ...group,
      filePathVoList: filesOf(group).filter(({ filePath }) => !foundFiles.includes(filePath)),
    }))
    foundFiles = pathsOf(brought)
    sale.kvrsFileDtoList = joinGroups(others, brought)
  }

  async function take(vinNo: string) {
    // Nobody sees them, such as its order.
    for (const name of unseen) delete sale[name as keyof ConsignedSale]
    sale.carOrderNo = own.carOrderNo ?? ''
    // The car that its owner buys, or has got for it, isn't the one that the buyer gives in exchange.
    const {
      kvrsFileDtoList,
      carReplaceFlg: _flag,
      purcReplaceCarOrderNo: _order,
      purcReplaceVinNo: _vin,
      ...entry
    } = (await orNothing(quickEnterDetail({ vinNo }))) ?? {}
    if (!entry.vinNo || sale.vinNo !== vinNo) return
    values.chose('ownerAccProperty')
    Object.assign(sale, values.admit(entry), own)
    unseen = Object.keys(entry).filter((name) => !(name in newSale()))
    takeFiles(kvrsFileDtoList ?? [])
  }

  return { take, adopt }
}
