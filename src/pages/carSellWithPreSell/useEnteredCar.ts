import { quickEnterDetail } from '@/api/quickEnter'
import { orNothing } from '@/api/refusal'
import { toldBy, withoutCar } from '@/pages/carFastEnter/enteredCar'
import { type FileRecord, filesOf, joinGroups } from '@/utils/files/fileGroups'
import { type ConsignedSale, newSale } from './record'

/**
 * Takes over what was entered of a car before its sale.
 * @param own what the page knows better
 */
export function useEnteredCar(sale: ConsignedSale, own: Partial<ConsignedSale>) {
  /** what the car that was found last has brought, and the paths of its files */
  let found: Record<string, unknown> = {}
  let foundFiles: string[] = []

  /** What the car doesn't tell stays as the user has it, but nothing stays of the car before. */
  function lay({ kvrsFileDtoList: files = [], ...entry }: object & { kvrsFileDtoList?: FileRecord[] }) {
    Object.assign(sale, withoutCar(sale, found, newSale()))
    found = toldBy(entry)
    const others = (sale.kvrsFileDtoList as unknown as FileRecord[]).map((group) => ({
      ...group,
      filePathVoList: filesOf(group).filter(({ filePath }) => !foundFiles.includes(filePath)),
    }))
    foundFiles = files.flatMap(filesOf).map(({ filePath }) => filePath)
    Object.assign(sale, found, own, { kvrsFileDtoList: joinGroups(others, files) })
  }

  return async function take(vinNo: string) {
    // The car found before has an order of its own.
    sale.carOrderNo = own.carOrderNo ?? ''
    const entry = await orNothing(quickEnterDetail({ vinNo }))
    if (entry?.vinNo && sale.vinNo === vinNo) lay(entry)
  }
}
