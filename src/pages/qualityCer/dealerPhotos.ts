/*
 * Decides which photos a dealer is asked for and which of them he must hand in. Each slot carries
 * its own condition on the dealer's data; photosOf picks the list by the kind of dealer, and
 * photoDemands turns the needed slots into demands with a message. Their order follows the
 * dealer's file groups, not the slots.
 */
import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import type { Demand } from '@/composables/useDemands'
import { fileTypes } from '@/dict/fileTypes'
import type { Dealer } from './dealerRecord'

/** In the order in which they are checked and sent. Some are no longer asked for, but go back as they came. */
export const photoTypes = [
  fileTypes.dealerBusinessLicence,
  fileTypes.dealerIdFront,
  fileTypes.dealerIdBack,
  fileTypes.dealerBankProof,
  fileTypes.dealerBankCard,
  '206',
  '207',
  '208',
  fileTypes.dealerSettlementLetter,
  fileTypes.storeFront,
  fileTypes.storeInside,
  fileTypes.storeOtherPhotos,
  fileTypes.dealerMandate,
]

type DealerPhoto = PhotoSlot<Dealer>

/**
 * Required holds only while showWhen lets the slot appear; without a condition it always applies.
 */
const marked = (fileType: string, label: string, showWhen?: DealerPhoto['showWhen']): DealerPhoto => ({
  fileType,
  label,
  required: true,
  showWhen,
})

const bankCard: DealerPhoto = {
  fileType: fileTypes.dealerBankCard,
  label: '银行卡正面',
  // Asked for unless the account type is '00', but not marked as required, so a missing card
  // raises no demand.
  showWhen: ({ settleAccountType }) => settleAccountType !== '00',
}

const store: DealerPhoto[] = [
  marked(fileTypes.storeFront, '门头照片'),
  marked(fileTypes.storeInside, '内景照片'),
  { fileType: fileTypes.storeOtherPhotos, label: '其他照片', type: 'list' },
]

const ofPerson = [
  marked(fileTypes.dealerIdFront, '身份证正面'),
  marked(fileTypes.dealerIdBack, '身份证反面'),
  bankCard,
  ...store,
]

/**
 * Ignores case, as the last character may be x or X. Two undefined numbers count as the same,
 * whereas undefined and an empty text differ.
 */
const isSame = (idNo: unknown, other: unknown) => String(idNo).toUpperCase() === String(other).toUpperCase()

const ofFirm = [
  marked(fileTypes.dealerBusinessLicence, '营业执照'),
  marked(fileTypes.dealerIdFront, '法人身份证正面'),
  marked(fileTypes.dealerIdBack, '法人身份证反面'),
  marked(
    fileTypes.dealerBankProof,
    '开户证明材料',
    (dealer) => dealer.carMercType === 'C' && dealer.settleAccountType === '00',
  ),
  bankCard,
  marked(fileTypes.dealerMandate, '业务操作员授权委托书', ({ idNo, legalIdCard }) => !isSame(idNo, legalIdCard)),
  marked(fileTypes.dealerSettlementLetter, '结算授权函', ({ settleAccountType }) => settleAccountType === '11'),
  ...store,
]

/**
 * Any code but 'P' gets the list for firms, sole traders ('I') included.
 */
export const photosOf = (carMercType: string) => (carMercType === 'P' ? ofPerson : ofFirm)

const messages: Record<string, string> = {
  [fileTypes.dealerBankProof]: '请上传开户证明材料',
  [fileTypes.dealerSettlementLetter]: '请上传结算授权函',
  [fileTypes.dealerMandate]: '请上传业务操作员授权委托书',
}

/** Which photos must be there. A person needn't show a store, though he is asked for it. */
export function photoDemands(dealer: Dealer) {
  // The store slots are recognised by identity, which works because ofPerson spreads the very
  // objects of `store`. Copies would make them compulsory for a person.
  const isNeeded = (photo: DealerPhoto) =>
    photo.required && (photo.showWhen?.(dealer) ?? true) && !(dealer.carMercType === 'P' && store.includes(photo))
  const needed = photosOf(dealer.carMercType).filter(isNeeded)
  // Goes through the groups, so a needed type without a group yields no demand. Groups must
  // therefore exist for empty types too; their length 0 then counts as unmet.
  return dealer.mercFiles
    .filter(({ fileType }) => needed.some((photo) => photo.fileType === fileType))
    .map(({ fileType, filePathVoList }): Demand => [
      fileType,
      filePathVoList.length,
      messages[fileType] ?? '请完善图片信息',
    ])
}
