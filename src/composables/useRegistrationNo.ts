import { vehicleRegistration } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { onHide, onShow } from '@/platform/pages'
import { storedPaths } from '@/utils/files/slotLists'

const pictures = () => storedPaths('108')

/** Reads the number of the registration certificate from the first pictures only: later it may have been corrected. */
export function useRegistrationNo(record: { vinNo: string; registrationNo?: string }) {
  let isRead = false
  /** when the user went on to the page for pictures */
  let before: string[] | undefined
  onHide(() => (before = pictures()))

  onShow(() => {
    const added = pictures().filter((path) => before && !before.includes(path))
    if (isRead || !added.length) return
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
