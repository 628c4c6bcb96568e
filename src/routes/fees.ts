import type { DraftForm } from '@/api/draft'
import type { FeeGroup, FeeItem as CompanyFee } from '@/api/fee'
import type {
  ChosenCars,
  EnteredFee,
  EnteredFees,
  FeeCar,
  FeeCarFilter,
  FeeItem,
  OpenedFee,
} from '@/api/feeApplication'
import type { FeePayee, RefundPayee } from '@/api/feePayee'
import type { Stored } from '@/api/payee'
import type { OrderKey } from '@/api/order'
import type { OrderRecord } from '@/api/orderRecord'
import type { FeeInvoice } from '@/api/recognition'
import type { ReconditioningFilter } from '@/api/recondition'
import type { FeeScene } from '@/dict/feeKinds'
import { filterPage, page } from './page'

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
  /** "Y": it starts from a draft, which is handed over */
  useDraft?: 'Y'
  draftId?: string
  /** the application that is made once more */
  ordTaskId?: string
  flowInstanceId?: string
  carOrderNo?: string
  carBrand?: string
  expenseGroup?: string
  /** a group purchase, whose cars are handed over, or a payout to a partner */
  sceneTyp?: FeeScene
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
  /** the first statuses of the listed orders, with commas */
  ordStsList?: string
  /** "coll": one car is chosen, by a tap */
  type?: 'coll'
}

interface FeePicker {
  /** "CAR_FEE" or "DAILY_FEE" */
  catalogTyp: string
  sceneTyp?: FeeScene
  expenseGroup?: string
  expenseGroupId?: string
  groupSubType?: string
}

interface PayeeForm {
  id?: string
  /** "part" of a partner, "CTRL_PURC" of the group purchase `bizNo`, "refundAdd" and "refund" of money paid back */
  type?: 'part' | 'CTRL_PURC' | 'refundAdd' | 'refund'
  bizNo?: string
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
  'pages/orderDetail/otherFee/addFeeApply': page<
    FeeForm,
    never,
    { begun?: Partial<EnteredFees>; groupCars?: OrderKey[]; draft?: DraftForm }
  >({ title: '发起费用申请', answers: true }),
  'pages/orderDetail/otherFee/addChargeItem': page<{}, EnteredFee, OpenedFee>({ title: '发起费用申请' }),
  'pages/orderDetail/otherFee/multipleCarFee': page<{}, FeeItem, { cars: FeeCar[] }>({ title: '多车费用项申请' }),
  'pages/orderDetail/otherFee/selectFeeItem': page<FeePicker, CompanyFee>({ title: '选择费用项' }),
  'pages/orderDetail/otherFee/selectFeeGroup': page<FeePicker, FeeGroup>({ title: '选择费用项分组' }),
  'pages/orderDetail/otherFee/PurcReq': page<Deposit>({ title: '预采费用申请' }),
  'pages/orderDetail/otherFee/selectCar': page<
    FeeCars,
    ChosenCars,
    { /** order numbers */ selectedCarList?: string[] }
  >({
    title: '关联车辆',
  }),
  'pages/orderDetail/otherFee/collList': page<
    { /** "purc": the usual payee can't be changed */ type?: 'purc' },
    Stored<FeePayee>
  >({ title: '收款人信息' }),
  'pages/orderDetail/otherFee/addCollPerson': page<PayeeForm, RefundPayee, { refunded?: RefundPayee }>({
    title: '添加收款人信息',
  }),
  'pages/orderDetail/carFeeHost/addChargeItem': page<{ disabled?: 'true' }, FeeItem, OpenedFee>({ title: '发起申请' }),
  /** Nothing in the app opens it. */
  'pages/orderDetail/carFeeHost/addFeeApply': page<
    Application & { carOrderNo?: string; carBrand?: string; expenseGroup?: string }
  >({ title: '发起整备申请' }),
  'pages/orderDetail/carFeeHost/index': page<
    { mtNo?: string; carOrderNo?: string; pageType?: string },
    never,
    { order?: OrderRecord }
  >({ title: '整备单' }),
  'pages/orderDetail/carFeeHost/collList': page<{}, Stored<FeePayee>>({ title: '选择收款人' }),
  /** Nothing in the app opens it. */
  'pages/orderDetail/carFeeHost/carHostDetail': page<Application & { flowTaskId?: string }>({ title: '费用申请管理' }),
  'pages/orderDetail/carFeeHost/collPersonDetail': page<{ id: string }>({ title: '收款人详情' }),
  'pages/orderDetail/otherFee/queryPages': filterPage<FeeCarFilter>({
    title: '筛选',
  }),
  'pages/orderDetail/otherFee/addInvoice': page<{ /** a stored one */ applyNo?: string }, FeeInvoice>({
    title: '发票详情',
  }),
  'pages/feeApplyMent/list': page<{ /** what is looked for */ search?: string }>({ title: '费用申请管理' }),
  'pages/feeApplyMent/detail': page<Application & { /** its number, in place of its task */ batchNo?: string }>({
    title: '费用申请详情',
  }),
  'pages/feeApplyMent/feeCheck': page<{ activityId: string; flowInstanceId: string }>({ title: '处理意见' }),
  'pages/feeApplyMent/payDetail': page<{ ordNo: string }>({ title: '付款详情' }),
  'pages/feeApplyMent/feeItemDetail': page<{}, never, { fee: FeeItem }>({ title: '费用信息详情', answers: true }),
  'pages/feeApplyMent/feeDetail': page<{ ordNo: string; jrnType?: string }>({ title: '费用详情' }),
  'pages/maintainMent/list': page<{ vinNo?: string }>({ title: '整备管理', refresh: true }),
  'pages/maintainMent/queryPages': filterPage<ReconditioningFilter>({
    title: '整备管理筛选',
  }),
  'pages/maintainMent/mainFeeApply': page<{ mtNo: string }>({ title: '费用申请' }),
}
