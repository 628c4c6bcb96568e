import type { Amount } from '@/api/amount'
import { type FileRecord, filesOf } from '@/api/files'
import { isSame } from '@/utils/changes'
import { money } from '@/utils/format'

/** What a contract on paper says, and the photos of it. */
interface PaperContract {
  price?: Amount
  /** what else may change in it, such as who signs it and the cars, each by what tells it apart */
  names?: unknown
  photos: FileRecord
}

/**
 * Asked before a changed deal is sent with the photos of its former contract: nobody may have signed what it says now.
 * Nothing if the terms are still the same, or the photos new.
 */
export function formerContractQuestion(signer: '售车人' | '购车人', before: PaperContract, now: PaperContract) {
  const termsOf = ({ price, names }: PaperContract) => ({ price, names })
  const isFormer =
    filesOf(now.photos).length > 0 && isSame(before.photos, now.photos) && !isSame(termsOf(before), termsOf(now))
  return isFormer ? `合同照片是修改前的合同，请确认${signer}已按${money(now.price)}元签署。确定提交吗？` : ''
}
