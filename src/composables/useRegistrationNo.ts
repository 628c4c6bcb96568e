import { vehicleRegistration } from '@/api/recognition'
import { orNothing } from '@/api/refusal'
import { onAnswer, onShow } from '@/platform/pages'

/** Reads the number of the registration certificate from the first pictures only: later it may have been corrected. */
export function useRegistrationNo(record: { vinNo: string; registrationNo?: string }) {
  let begun = false
  let over = false
  onShow(() => (over = begun))
  onAnswer('stored 108', async (filePath: string) => {
    if (over) return
    begun = true
    const { vinNo, registrationNo } = record
    const read = await orNothing(vehicleRegistration({ filePath }))
    // Another car's draft may have been opened meanwhile, or the number typed.
    const isSame = record.vinNo === vinNo && record.registrationNo === registrationNo
    if (read?.registrationNo && isSame) record.registrationNo = read.registrationNo
  })
}
