import type { Statuses } from './statuses'
import type { Codes } from './types'

// Invoices that the platform writes for what a company has paid it.

/** What was paid for (`ordTyp`). */
export const chargeTypes: Codes = { value_add_cost: '增值服务' }

/** Which service it was (`subType`). */
export const chargedServices: Codes = {
  '01': '基础评估',
  '02': '精确估值',
  '03': '维保查询',
  '04': '出险查询',
  '05': '人工估值（精简版）',
  '06': '人工估值（完整版）',
  contract_work_ord: '合同定制工单',
}

/** Kinds of invoices (`invoiceCategory`). */
export const invoiceKinds: Codes = { '01': '专用发票', '00': '普通发票' }

/** Whom an invoice names (`headType`). */
export const titleTypes: Codes = { C: '企业', P: '个人' }

/** How far an invoice has come (`invoiceStatus`). */
export const invoiceStates: Statuses = {
  '01': ['未开票', 'warning'],
  '02': ['开票中', 'processing'],
  '03': ['开票失败', 'error'],
  '04': ['已开票', 'success'],
  '05': ['已作废', 'canceled'],
  '06': ['已撤销', 'canceled'],
  '07': ['已驳回', 'error'],
}

/** As lists name it. */
export const listedInvoiceStates: Statuses = {
  ...invoiceStates,
  '03': ['失败', 'error'],
  '05': ['作废', 'canceled'],
}
