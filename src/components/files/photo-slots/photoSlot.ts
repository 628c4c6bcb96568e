import type { DocumentSlot } from '@/composables/useRecognition'

/** A place for photos of one kind. */
export interface PhotoSlot extends DocumentSlot {
  fileType: string
  label: string
  /** can be looked at only */
  disabled?: boolean
  /** one picture when absent */
  type?: 'list' | 'video'
  /** field of the record that keeps the stored path too */
  pathKey?: string
  /** fields that are emptied with the picture */
  describes?: string[]
  /** marked as required */
  required?: boolean
  /** its name in the company's configuration */
  name?: string
  /** false hides it unless the company shows it */
  defaultShow?: boolean
  /** tells by the values of the form whether it is shown */
  showWhen?: (values: Record<string, unknown>) => boolean
}
