/** What a company's own form is called, by the code of the occasion on which it is filled in. */
const titles: Record<string, string> = {
  PURC_REMARK_PARM: '采购备注',
  INVENTORY_REMARK_PARM: '出库信息',
  SELL_REMARK_PARM: '销售备注',
  BATCH_SELL_REMARK_PARM: '批量销售备注',
}

/** Whatever is no occasion of its own asks for the fields of a contract template. */
export const titleOf = (code = '') => titles[code] ?? '电子合同补充字段'
