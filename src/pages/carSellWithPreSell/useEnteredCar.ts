import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { type FileRecord, filesOf } from '@/api/files'
import { placeOf } from '@/components/forms/car-form-dynamic/formDynamicUtils'
import { toldBy, withoutCar } from '@/components/forms/cars/enteredCar'
import { joinGroups } from '@/utils/files/fileGroups'
import { type ConsignedSale, newSale } from './record'
import { carRows } from './template/carRows'

const isOfCar = (key: string) => carRows().some((row) => placeOf(row) === key)
const pathsOf = (groups: FileRecord[]) => groups.flatMap(filesOf).map(({ filePath }) => filePath)

/**
 * Takes over what was entered of a car before its sale.
 * @param own what the page knows better
 */
export function useEnteredCar(sale: ConsignedSale, own: Partial<ConsignedSale>) {
  /** what the car in the form has brought, and the paths of its files */
  let found: Record<string, unknown> = {}
  let foundFiles: string[] = []

  /** The form has come with a car: all that it tells of one goes with that. */
  function adopt() {
    found = toldBy(Object.fromEntries(Object.entries(sale).filter(([name]) => isOfCar(name))))
    foundFiles = pathsOf(sale.kvrsFileDtoList.filter(({ fileType }) => isOfCar(fileType)))
  }

  /** Nothing stays of the car before. */
  function dropCar() {
    Object.assign(sale, withoutCar(sale, found, newSale()))
    const others = sale.kvrsFileDtoList.map((group) => ({
      ...group,
      filePathVoList: filesOf(group).filter(({ filePath }) => !foundFiles.includes(filePath)),
    }))
    Object.assign(sale, { kvrsFileDtoList: others })
  }

  /** What the car doesn't tell stays as the user has it. */
  function lay({ kvrsFileDtoList: brought = [], ...entry }: object & { kvrsFileDtoList?: FileRecord[] }) {
    if (sale.vinNo !== found.vinNo) dropCar()
    found = toldBy(entry)
    foundFiles = pathsOf(brought)
    Object.assign(sale, found, own, { kvrsFileDtoList: joinGroups(sale.kvrsFileDtoList, brought) })
  }

  async function take(vinNo: string) {
    // Nobody sees by what else the car found before is known, such as its order.
    const fresh = newSale()
    for (const name of Object.keys(found)) if (!(name in fresh)) delete sale[name as keyof ConsignedSale]
    sale.carOrderNo = own.carOrderNo ?? ''
    const entry = await orNothing(quickEnterDetail({ vinNo }))
    if (entry?.vinNo && sale.vinNo === vinNo) lay(entry)
  }

  return { take, adopt }
}
