/*
 * Lists the signed papers of a sale in three cards: contract, deposit and handover. Each card
 * begins with an electronic document, shown once its address is a string; files or photos follow
 * where there are some.
 */
import type { FullOrderRecord, RecordedSale } from '@/api/fullRecord'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { filesOf } from '@/api/files'
import { fileTypes } from '@/dict/fileTypes'
import { fileKind, groupOf } from '@/utils/files/fileGroups'
import { viewFile } from '@/utils/files/viewFile'
import { documentRow } from '../commonRows'

/**
 * The handover lies beside the sale in the full record, so both have to be merged for these rows.
 */
type Signed = RecordedSale & Pick<FullOrderRecord, 'carHandConfInfoVo'>
type Row = RecordRow<Signed>

/**
 * Contract and deposit share label and field; only the file type tells them apart.
 */
const paper = (files: string): Row => ({ label: '售车合同文件', value: 'ordFiles', files, optional: true })

/**
 * Its length also decides whether the row of photos is shown, which is why `viewConImg` may count
 * on a first photo.
 */
const photosOf = ({ carHandConfInfoVo }: Signed) => filesOf(groupOf(carHandConfInfoVo?.ordFiles, fileTypes.handover))

/** A document among the photos comes before them. */
function viewConImg(record: Signed) {
  // Of a picture, a document and a picture, the document opens first; without one, the first photo
  // does.
  const photos = photosOf(record)
  return viewFile(photos.find(({ filePath }) => fileKind(filePath) === 'document') ?? photos[0]!, photos)
}

/** What has been signed for a sale, by the titles of its cards. */
export const contracts: Record<string, Row[]> = {
  销售合同信息: [
    documentRow('售车电子协议', ({ ordSellContractInfoVo }) => ordSellContractInfoVo?.sellerContractPath),
    paper(fileTypes.saleContract),
  ],
  销售定金信息: [
    documentRow('售车电子协议', ({ ordSellCarDepositContractInfoVo: deposit }) => deposit?.sellerContractPath),
    paper(fileTypes.depositContract),
  ],
  车辆交接确认单: [
    documentRow(
      '电子协议',
      ({ carHandConfInfoVo }) => carHandConfInfoVo?.carHandConfContractInfoVo?.carHandConfContractPath,
    ),
    { label: '合同照片', link: true, icon: '', shown: (record) => photosOf(record).length, tap: viewConImg },
  ],
}
