import { page } from './page'

interface FeesStart {
  /** the car that the fees are for; without it the user chooses what they are for */
  carOrderNo?: string
  carBrand?: string
  expenseGroup?: string
  /** the supplementary agreement that they are for, with its task */
  contractId?: string
  contractName?: string
  ordTaskId?: string
}

interface FeeForm {
  /** "Y": it starts from a draft, which is handed over as `draftInfoFee` */
  useDraft?: 'Y'
  draftId?: string
  /** the application that is made once more */
  ordTaskId?: string
  flowInstanceId?: string
  carOrderNo?: string
  carBrand?: string
  expenseGroup?: string
  /** a group purchase, whose cars are handed over as `carGroupList`, or a payout to a partner */
  sceneTyp?: string
  carCtrlOrdNo?: string
  /** the payout: what it is for, its fee, amount and who bears it */
  bizNo?: string
  feeCode?: string
  feeAmount?: string
  traderName?: string
  traderId?: string
  traderTyp?: string
}

interface FeeCars {
  /** name under which the opener waits for the car */
  toPageKey?: string
  /** the first statuses of the listed orders, with commas */
  ordStsList?: string
  /** place of the entry that gets another car */
  index?: number
  /** "coll": a tap answers */
  type?: 'coll'
}

interface FeePicker {
  toPageKey?: string
  /** "CAR_FEE" or "DAILY_FEE" */
  catalogTyp: string
  sceneTyp?: string
  expenseGroup?: string
  expenseGroupId?: string
  groupSubType?: string
}

interface FeePayee {
  id?: string
  /** "part" of a partner, "CTRL_PURC" of the group purchase `bizNo`, "refundAdd" and "refund" of money paid back */
  type?: 'part' | 'CTRL_PURC' | 'refundAdd' | 'refund'
  bizNo?: string
  toPageKey?: string
}

interface Deposit {
  carOrderNo?: string
  carBrand?: string
  /** the pre-purchase order, or the agreement that asks for it */
  prePurcNo?: string
  contractId?: string
  replContractName?: string
  /** the application that is made once more */
  ordTaskId?: string
  flowInstanceId?: string
  expenseGroup?: string
}

/** A stored application, by its task and its approval. */
interface Application {
  ordTaskId?: string
  flowInstanceId?: string
}

/** Fee applications and reconditioning. */
export const fees = {
  'pages/orderDetail/otherFee/index': page<FeesStart>({ title: '发起费用申请' }),
  'pages/orderDetail/otherFee/addFeeApply': page<FeeForm>({ title: '发起费用申请', answers: true }),
  'pages/orderDetail/otherFee/addChargeItem': page<{}>({ title: '发起费用申请', answers: true }),
  'pages/orderDetail/otherFee/multipleCarFee': page<{}>({ title: '多车费用项申请', answers: true }),
  'pages/orderDetail/otherFee/selectFeeItem': page<FeePicker>({ title: '选择费用项' }),
  'pages/orderDetail/otherFee/selectFeeGroup': page<FeePicker>({ title: '选择费用项分组' }),
  'pages/orderDetail/otherFee/PurcReq': page<Deposit>({ title: '预采费用申请' }),
  'pages/orderDetail/otherFee/selectCar': page<FeeCars>({ title: '关联车辆', answers: true }),
  'pages/orderDetail/otherFee/collList': page<{ type?: 'FEE_APPLY' | 'purc' | 'CTRL_PURC' }>({
    title: '收款人信息',
    answers: true,
  }),
  'pages/orderDetail/otherFee/addCollPerson': page<FeePayee>({ title: '添加收款人信息' }),
  'pages/orderDetail/carFeeHost/addChargeItem': page<{ disabled?: 'true' }>({ title: '发起申请', answers: true }),
  'pages/orderDetail/carFeeHost/addFeeApply': page<
    Application & { carOrderNo?: string; carBrand?: string; expenseGroup?: string }
  >({ title: '发起整备申请' }),
  'pages/orderDetail/carFeeHost/index': page<{ mtNo?: string; carOrderNo?: string; pageType?: string }>({
    title: '整备单',
  }),
  'pages/orderDetail/carFeeHost/collList': page<{ index?: number }>({ title: '选择收款人', answers: true }),
  'pages/orderDetail/carFeeHost/carHostDetail': page<Application & { flowTaskId?: string }>({ title: '费用申请管理' }),
  'pages/orderDetail/carFeeHost/collPersonDetail': page<{ id: string }>({ title: '收款人详情' }),
  'pages/orderDetail/otherFee/queryPages': page<{}>({ title: '筛选', answers: true }),
  'pages/orderDetail/otherFee/addInvoice': page<{ type?: string; applyNo?: string }>({
    title: '发票详情',
    answers: true,
  }),
  'pages/feeApplyMent/list': page<{}>({ title: '费用申请管理' }),
  'pages/feeApplyMent/detail': page<Application & { /** its number, in place of its task */ batchNo?: string }>({
    title: '费用申请详情',
  }),
  'pages/feeApplyMent/feeCheck': page<{ activityId: string; flowInstanceId: string }>({ title: '处理意见' }),
  'pages/feeApplyMent/payDetail': page<{ ordNo: string }>({ title: '付款详情' }),
  'pages/feeApplyMent/feeItemDetail': page<{}>({ title: '费用信息详情', answers: true }),
  'pages/feeApplyMent/feeDetail': page<{ ordNo: string; jrnType?: string }>({ title: '费用详情' }),
  'pages/maintainMent/list': page<{ vinNo?: string }>({ title: '整备管理', refresh: true }),
  'pages/maintainMent/queryPages': page<{}>({ title: '整备管理筛选', answers: true }),
  'pages/maintainMent/mainFeeApply': page<{ mtNo: string }>({ title: '费用申请' }),
}
