import type { PhotoSlot } from '@/components/files/photo-slots/photoSlot'
import type { FileRecord } from '@/api/files'
import type { Dealer } from './dealerRecord'

/** In the order in which they are checked and sent. Some are no longer asked for, but go back as they came. */
export const photoTypes = ['201', '202', '203', '204', '205', '206', '207', '208', '209', '210', '211', '213', '214']

const marked = (fileType: string, label: string, showWhen?: PhotoSlot['showWhen']): PhotoSlot => ({
  fileType,
  label,
  required: true,
  showWhen,
})

const bankCard: PhotoSlot = {
  fileType: '205',
  label: '银行卡正面',
  showWhen: ({ settleAccountType }) => settleAccountType !== '00',
}

const store: PhotoSlot[] = [
  marked('210', '门头照片'),
  marked('211', '内景照片'),
  { fileType: '213', label: '其他照片', type: 'list' },
]

const ofPerson = [marked('202', '身份证正面'), marked('203', '身份证反面'), bankCard, ...store]

const isSame = (idNo: unknown, other: unknown) => String(idNo).toUpperCase() === String(other).toUpperCase()

const ofFirm = [
  marked('201', '营业执照'),
  marked('202', '法人身份证正面'),
  marked('203', '法人身份证反面'),
  marked('204', '开户证明材料', (dealer) => dealer.carMercType === 'C' && dealer.settleAccountType === '00'),
  bankCard,
  marked('214', '业务操作员授权委托书', ({ idNo, legalIdCard }) => !isSame(idNo, legalIdCard)),
  marked('209', '结算授权函', ({ settleAccountType }) => settleAccountType === '11'),
  ...store,
]

export const photosOf = (carMercType: string) => (carMercType === 'P' ? ofPerson : ofFirm)

const messages: Record<string, string> = {
  204: '请上传开户证明材料',
  209: '请上传结算授权函',
  214: '请上传业务操作员授权委托书',
}

/** What to say about the first photo that is missing. A person needn't show a store, though he is asked for it. */
export function missingPhoto(dealer: Dealer, slots: FileRecord[]) {
  const isNeeded = (photo: PhotoSlot) =>
    photo.required && (photo.showWhen?.(dealer) ?? true) && !(dealer.carMercType === 'P' && store.includes(photo))
  const needed = photosOf(dealer.carMercType).filter(isNeeded)
  const missing = slots.find(
    ({ fileType, filePathList }) => !filePathList.length && needed.some((photo) => photo.fileType === fileType),
  )
  return missing && (messages[missing.fileType] ?? '请完善图片信息')
}
