/** An occasion on which a company has a form of its own filled in. */
interface Scene {
  title: string
  /** under which the opener's form takes the values */
  field: string
  /** by which an opener without a field of its own waits for the values */
  answer: string
}

const contractFields: Scene = { title: '电子合同补充字段', field: 'contractFormParms', answer: 'replenish' }

const scenes: Record<string, Scene> = {
  PURC_REMARK_PARM: { title: '采购备注', field: 'purcRemarkFormParms', answer: 'purcRemark' },
  INVENTORY_REMARK_PARM: { title: '出库信息', field: 'inventoryRemarkFormParms', answer: 'inventoryRemark' },
  SELL_REMARK_PARM: { title: '销售备注', field: 'sellRemarkFormParms', answer: 'sellRemark' },
  BATCH_SELL_REMARK_PARM: { title: '批量销售备注', field: 'sellRemarkFormParms', answer: 'replenish' },
  earnest: { ...contractFields, field: 'sellDepositContractFormParams', answer: 'replenishEarnest' },
}

/** Whatever is no occasion of its own asks for the fields of a contract template. */
export const sceneOf = (code = '') => scenes[code] ?? contractFields

/** The standard edition keeps the purchase remark of its cars under another name. */
const standardPurchaseRemark = 'carCtrlPurcRemarkFormParms'

export const fieldOf = (code: string | undefined, toPageKey: string) =>
  code === 'PURC_REMARK_PARM' && toPageKey === standardPurchaseRemark ? standardPurchaseRemark : sceneOf(code).field
