import type { AuditTaskFilter } from '@/api/workflow'

/** Narrows nothing. */
export const emptyFilter = (): AuditTaskFilter => ({
  ordTaskTypeList: [],
  ordTaskId: '',
  carBrand: '',
  carOrderNo: '',
  vinNo: '',
  initiatorNickname: '',
  mtCompNm: '',
  createTimeBegin: '',
  createTimeEnd: '',
  traderId: '',
  personId: '',
  tradePersonIdList: [],
  tradeIdList: [],
  feeTypList: [],
})
