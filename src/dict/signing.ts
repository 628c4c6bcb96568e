import { fileTypes } from './fileTypes'
import type { Statuses } from './statuses'
import type { Codes } from './types'

/** How a contract of the signing desk is signed (`modTyp`). */
export const signingMethods: Codes = {
  'C01-1': '快捷电子签约',
  C01: '高级电子签约',
  C02: '合同照片上传',
}

/** What it is about (`typ`). */
export const contractTypes: Codes = { '03': '车辆采购合同', '04': '车辆销售合同' }

/** The file type of its photo, by what it is about. */
export const contractPhotos: Codes = { '03': fileTypes.purchaseContract, '04': fileTypes.saleContract }

export const signingStatuses: Statuses = {
  P: ['签约中', 'warning'],
  S: ['签约成功', 'success'],
  C: ['签约取消', 'canceled'],
}

/** Whether its party can still be entered (`supplyStatus`). */
export const supplyStatuses: Codes = { '01': '可补录', '02': '已补录', '03': '无需补录' }
