import { getStorage, removeStorage, setStorage } from '@/platform/storage'
import { get } from '@/utils/store/cookie'

/** A form as it stood a moment ago. */
interface FormCopy {
  data: Record<string, unknown>
  /** when it was written, in milliseconds */
  timestamp: number
}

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
  oss_sign: get('oss_sign'),
  img_enter: get('img_enter'),
})

export function writeCopy(storageKey: string, formData: object, extras: PurchaseExtras) {
  const data = storageKey === purchaseKey ? { ...formData, ...purchaseExtras(extras) } : formData
  setStorage(storageKey, { data, timestamp: Date.now() })
}

/** The stored form, unless it is older than `expireTime`; then it goes. */
export function readCopy(storageKey: string, expireTime: number) {
  const copy = getStorage<FormCopy>(storageKey)
  if (!copy) return undefined
  if (Date.now() - copy.timestamp <= expireTime) return copy.data
  removeStorage(storageKey)
}
