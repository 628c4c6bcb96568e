import type { DocumentSlot } from '@/composables/useRecognition'
import type { AnyRecord, KeyOf } from '@/utils/keys'

/** A place for photos of one kind, in a form that fills in a record `R`. */
export interface PhotoSlot<R = AnyRecord> extends DocumentSlot<R> {
  fileType: string
  label: string
  /** can be looked at only */
  disabled?: boolean
  /** one picture when absent */
  type?: 'list' | 'video'
  /** field of the record that keeps the stored path too */
  pathKey?: KeyOf<R>
  /** fields that are emptied with the picture */
  describes?: KeyOf<R>[]
  /** marked as required */
  required?: boolean
  /** its name in the company's configuration */
  name?: string
  /** false hides it unless the company shows it */
  defaultShow?: boolean
  /** tells by the values of the form whether it is shown */
  showWhen?: (values: R) => boolean
}
