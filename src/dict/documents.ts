import { codeEntry, optionsOfCodes } from '@/utils/options'
import { labelsOf, type Statuses } from './statuses'
import type { Codes } from './types'

/** Papers and keys of a car (`materialType`). */
export const DOC_TYPE: Codes = {
  KEY_1: '钥匙1',
  KEY_2: '钥匙2',
  CAR_CARD_KEY: '卡片钥匙',
  CONSIST_CERT: '一致性证书',
  VEH_LIST: '随车清单',
  USER_MAN: '用户手册',
  REG_BOOK: '机动车登记证',
  DRIVE_LIC: '行驶证',
  PURCH_INV: '采购发票',
  SALES_INV: '销售发票',
  ELEC_INS_POL: '电子保单',
  POWER_ATTY: '委托书',
  BUS_LIC: '营业执照',
  LIC_PLATE: '铁牌',
  MAINT_INFO: '保养信息',
  MAINT_MAN: '维修保养手册',
  CD: '光盘',
  WARRANTY_CERT: '三包凭证',
  TAX_CERT: '购置税完税凭证',
  COMPULSORY_INS: '交强险',
  TAX_CERT_CAR: '车船税完税凭证',
  BUS_INS: '商业险保单',
  OLD_CAR_OWNER_IDCARD: '原车主身份证原件或复印件',
  TEMP_LICENSE_PLATE: '临时牌照',
  NEW_CAR_CERT: '新车合格证',
  ENV_INFO_SIGN_LIST: '机动车环保信息随车单',
  SALE_CONTRACT: '销售合同(上游提供)',
  DOC_MANUAL: '使用手册',
  CAR_PICTURE: '车辆图片',
  VIN_NO_RUBBING: '车辆识别代号拓印贴纸',
  CAR_SAFE_CHECK_PROOF: '车辆出厂安全检验单',
  CAR_IMPORT_PROOF: '货物进口证明',
}
export const docTypeList = optionsOfCodes(DOC_TYPE)

/** Where they lie (`materialLocation`). A company may have places of its own. */
export const DOC_LOCATION: Codes = {
  KEY_CABINET: '钥匙柜',
  FINANCE_ROOM: '财务室',
  CUSTOMER: '客户',
  ARCHIVE_ROOM: '档案室',
  CAR_OFFICE: '车务办公室',
  INTERNAL_OFFICE: '内勤办公室',
}
export const docLocationList = optionsOfCodes(DOC_LOCATION)

/** How they change hands (`operType`). */
export const OPERATION_TYPE: Codes = {
  RETURN: '归还',
  TRANSFER: '移交',
  PUT_IN: '入档',
  LOST: '遗失',
  CHECKED_OUT: '借出',
  RETRIEVE: '提档',
  DELIVER: '交付客户',
}
export const operationTypeList = optionsOfCodes(OPERATION_TYPE)

/** What has become of an application for that, with the colours of its tag. */
export const docStatuses: Statuses = {
  PENDING: ['待确认', 'warning-border'],
  CONFIRMED: ['已确认', 'success-border'],
  REJECTED: ['已拒绝', 'canceled-border'],
  REVOKED: ['已撤销', 'canceled-border'],
}
export const DOC_STATUS = labelsOf(docStatuses)

/** The label of a code in one of these tables. A code that isn't listed stands for itself. */
export const getNameByCode = (table: Codes, code?: string | null) => codeEntry(table, code) || code || ''

/** The names of some papers and keys. */
export const docNames = (types: string[] = [], separator = '、') =>
  types.map((type) => getNameByCode(DOC_TYPE, type)).join(separator)
