import type { ProductCode } from '@/api/company'
import { paperSections } from '@/components/cars/stock-car/photoSections'
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { fileTypes } from '@/dict/fileTypes'

/** The papers of a car that each edition keeps, by their heading. */
export const papersOf: Partial<Record<ProductCode | '', Record<string, PhotoSlot[]>>> = {
  STD: {
    '': [
      { fileType: fileTypes.registration, label: '机动车登记证', type: 'list' },
      { fileType: fileTypes.drivingLicence, label: '行驶证', required: true },
      { fileType: fileTypes.ownerConsentVideo, label: '车主意愿视频', type: 'video' },
    ],
  },
  PRO: Object.fromEntries(
    // Here the licence can be changed.
    Object.entries(paperSections).map(([title, slots]) => [title, slots.map((slot) => ({ ...slot, disabled: false }))]),
  ),
}
