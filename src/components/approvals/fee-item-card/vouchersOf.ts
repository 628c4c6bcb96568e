import type { FeeItem } from '@/api/feeApplication'
import { fileTypes } from '@/dict/fileTypes'
import { isFileTypeWithPath } from '@/utils/files/fileGroups'

/** The vouchers of a fee, from whichever of its two lists holds them. */
export const vouchersOf = ({ kvrsFileRespVo, kvrsFileRespVos }: Pick<FeeItem, 'kvrsFileRespVo' | 'kvrsFileRespVos'>) =>
  isFileTypeWithPath(kvrsFileRespVo, fileTypes.feeProof) ? kvrsFileRespVo : kvrsFileRespVos
