/*
 * Lays out the photo slots for a car's papers, grouped under headings, and fixes the order of the
 * file types that are kept. Each type used in paperSections also stands in photoTypes, which adds
 * the photos for staff and customers and the car's video. A slot with a new type therefore needs
 * an entry in both.
 */
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import { fileTypes } from '@/dict/fileTypes'

/**
 * Without a third argument type is undefined. A tile can't be disabled, which is why the driving
 * licence's slot is written out in full.
 */
const tile = (fileType: string, label: string, type?: PhotoSlot['type']): PhotoSlot => ({ fileType, label, type })

/** The papers of a car, by what they belong to. */
export const paperSections: Record<string, PhotoSlot[]> = {
  车辆行驶证照片: [
    { fileType: fileTypes.drivingLicence, label: '行驶证照片', disabled: true },
    tile(fileTypes.drivingLicenceBack, '行驶证副页', 'list'),
    tile(fileTypes.trafficScreenshots, '12123截图', 'list'),
    tile(fileTypes.newCarCertificate, '新车合格证'),
    tile(fileTypes.courtScreenshots, '人法网图片', 'list'),
    tile(fileTypes.insurancePolicies, '保险单图片', 'list'),
  ],
  车辆登记证照片: [tile(fileTypes.registration, '', 'list')],
  车主身份证照片: [tile(fileTypes.ownerIdFront, '车主身份证人像面'), tile(fileTypes.ownerIdBack, '车主身份证国徽面')],
  车主意愿视频: [tile(fileTypes.ownerConsentVideo, '', 'video'), tile(fileTypes.transferMandate, '委托过户照片')],
}

/** The types that are kept, in their order; the video of the car comes last. */
export const photoTypes = [
  fileTypes.registration,
  fileTypes.drivingLicence,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.newCarCertificate,
  fileTypes.ownerIdFront,
  fileTypes.ownerIdBack,
  fileTypes.ownerConsentVideo,
  fileTypes.transferMandate,
  fileTypes.photosForStaff,
  fileTypes.photosForCustomers,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
  fileTypes.carVideo,
]
