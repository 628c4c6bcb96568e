import type { FileRecord } from '@/api/files'
import { vehicleRegistration } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { fileTypes } from '@/dict/fileTypes'
import { onHide, onShow } from '@/platform/pages'
import { groupOf } from '@/utils/files/fileGroups'

interface Car {
  vinNo: string
  registrationNo?: string
  kvrsFileDtoList?: FileRecord[]
}

/** Reads the number of the registration certificate from the first pictures only: later it may have been corrected. */
export function useRegistrationNo(record: Car) {
  const found = () => ({
    registrationNo: record.registrationNo,
    pictures: groupOf(record.kvrsFileDtoList, fileTypes.registration).filePathVoList.map(({ filePath }) => filePath),
  })

  let isRead = false
  /** when the user went on to the page for pictures */
  let before: ReturnType<typeof found> | undefined
  onHide(() => (before = found()))

  onShow(() => {
    const { registrationNo, pictures } = found()
    // Pictures that came with a number are those of a draft or of a car that was entered before.
    if (isRead || !before || registrationNo !== before.registrationNo) return
    const { pictures: known } = before
    const added = pictures.filter((path) => !known.includes(path))
    if (!added.length) return
    isRead = true
    return Promise.all(added.map(read))
  })

  async function read(filePath: string) {
    const { vinNo, registrationNo } = record
    const read = await orNothing(vehicleRegistration({ filePath }))
    // Another car's draft may have been opened meanwhile, or the number typed.
    const isSame = record.vinNo === vinNo && record.registrationNo === registrationNo
    if (read?.registrationNo && isSame) record.registrationNo = read.registrationNo
  }
}
