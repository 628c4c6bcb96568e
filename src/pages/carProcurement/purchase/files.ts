import type { FileRecord } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { groupsFor, joinGroups } from '@/utils/files/fileGroups'

/** The back end knows these groups by their mark, though they hold no file. */
const marked = ['138', '139']
const mark = { filePath: '1', ossFilePathList: [] }

/** All types that a purchase is sent with, in their order. For some the form has no place. */
const photoTypes = [
  fileTypes.registration,
  '110',
  '111',
  '112',
  ...marked,
  fileTypes.drivingLicence,
  fileTypes.newCarCertificate,
  fileTypes.sellerIdFront,
  fileTypes.sellerIdBack,
  fileTypes.ownerIdFront,
  fileTypes.ownerIdBack,
  fileTypes.ownerConsentVideo,
  fileTypes.transferMandate,
  fileTypes.sellerBusinessLicence,
  fileTypes.legalIdFront,
  fileTypes.legalIdBack,
  fileTypes.ownerBusinessLicence,
  fileTypes.photosForStaff,
  fileTypes.photosForCustomers,
  fileTypes.vinPhoto,
  fileTypes.drivingLicenceBack,
  fileTypes.trafficScreenshots,
  fileTypes.carVideo,
  fileTypes.sellerInHand,
  fileTypes.ownerInHand,
  fileTypes.courtScreenshots,
  fileTypes.insurancePolicies,
]

const withoutMark = (group: FileRecord) => ({
  ...group,
  filePathVoList: group.filePathVoList.filter(({ filePath }) => filePath !== mark.filePath),
})

type Groups = FileRecord[] | null | undefined

/** The files of a purchase as its form holds them: photos, and the contract on paper, which is stored by itself. */
export const filesInForm = (photos?: Groups, papers?: Groups) =>
  joinGroups(groupsFor(photoTypes, photos).map(withoutMark), papers)

/** The same files as the back end takes them. */
export const sentFiles = (files: FileRecord[]) => ({
  kvrsFileDtoList: groupsFor(photoTypes, files).map((group) =>
    marked.includes(group.fileType) && !group.filePathVoList.length ? { ...group, filePathVoList: [mark] } : group,
  ),
  purcOfflineContractFileDtoList: files.filter(({ fileType }) => fileType === fileTypes.purchaseContract),
})
