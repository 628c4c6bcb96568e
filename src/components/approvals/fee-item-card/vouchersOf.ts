import type { FeeItem } from '@/api/feeApplication'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'

/** The vouchers of a fee, of file type "1041", from whichever of its two lists holds them. */
export const vouchersOf = ({ kvrsFileRespVo, kvrsFileRespVos }: Pick<FeeItem, 'kvrsFileRespVo' | 'kvrsFileRespVos'>) =>
  isFileTypeWithPath(kvrsFileRespVo, '1041') ? kvrsFileRespVo : kvrsFileRespVos
