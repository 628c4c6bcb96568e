import type { ReadLicence } from '@/api/recognition'
import { emptyTexts } from '@/utils/emptyTexts'

const numbers = ['vinNo', 'carNo', 'engineNo'] as const

/** One VIN is one car, whatever else was read otherwise. */
const isOther = (one: ReadLicence, other: ReadLicence) =>
  !(one.vinNo && one.vinNo === other.vinNo) &&
  numbers.some((name) => one[name] && other[name] && one[name] !== other[name])

/**
 * Brings what photos tell of a car into its record. With the licence of another car all that they have told before goes,
 * also what can't be read on the new one. A VIN plate belongs to the car of the licence before it.
 * @param takes gives what the record takes of a photo
 */
export function photographedCar<R extends object>(record: R, takes: (licence: ReadLicence) => Partial<R>) {
  const nothing: ReadLicence = { vinNo: '' }
  let told = nothing

  function forget() {
    const former = takes(told)
    const isUntouched = (key: keyof R) => former[key] && former[key] === record[key]
    Object.assign(record, emptyTexts((Object.keys(former) as (keyof R & string)[]).filter(isUntouched)))
    told = nothing
  }

  return function take(licence: ReadLicence, isPlate = false) {
    if (!isPlate && isOther(licence, told)) forget()
    told = { ...told, ...Object.fromEntries(Object.entries(licence).filter(([, value]) => value)) }
    Object.assign(record, takes(licence))
  }
}
