import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { readSlots } from '@/utils/files/slotLists'

/** What the purchase page keeps beside its form. */
export interface PurchaseExtras {
  signSaleVo?: object | null
  /** names the record under which the payees are stored */
  acctConfig?: { uuid?: string } | null
}

const purchaseKey = 'procurement-form'

/** The purchase page's payees, and the pictures that its upload tiles keep in storage. */
const purchaseExtras = ({ signSaleVo, acctConfig }: PurchaseExtras) => ({
  signSaleVo,
  recInfo: [acctConfig?.uuid ?? null],
  oss_sign: readSlots('oss_sign'),
  img_enter: readSlots('img_enter'),
})

export function writeCopy(storageKey: `${string}-form`, formData: object, extras: PurchaseExtras) {
  const data = storageKey === purchaseKey ? { ...formData, ...purchaseExtras(extras) } : formData
  setStorage(storageKey, { data: { ...data }, timestamp: Date.now() })
}

/** The stored form, unless it is older than `expireTime`; then it goes. */
export function readCopy(storageKey: `${string}-form`, expireTime: number) {
  const copy = getStorage(storageKey)
  if (!copy) return undefined
  if (Date.now() - copy.timestamp <= expireTime) return copy.data
  removeStorage(storageKey)
}
