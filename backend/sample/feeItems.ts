import type { FeeItemQuery } from '@/api/bookkeeping'
import type { FeeGroup, FeeItem } from '@/api/fee'
import { hasValues } from '../core/lists'
import { Records } from '../core/records'
import type { Caller } from '../core/sessions'

interface Catalogued {
  /** "CAR_FEE" or "DAILY_FEE" */
  catalogTyp: string
}

export const feeGroups = new Records<FeeGroup & Catalogued>('id', () => [
  { id: '1', catalogTyp: 'CAR_FEE', expenseGroup: 'NOT_GROUP', groupName: '未分组' },
  { id: '2', catalogTyp: 'CAR_FEE', expenseGroup: 'CAR_MAINTENCE', groupName: '车辆整备' },
  { id: '3', catalogTyp: 'CAR_FEE', expenseGroup: 'PURC_RELATE', groupName: '采购相关' },
  { id: '4', catalogTyp: 'CAR_FEE', expenseGroup: 'SELL_RELATE', groupName: '销售相关' },
  { id: '5', catalogTyp: 'CAR_FEE', expenseGroup: 'AFTER_SALE_RELATE', groupName: '售后相关' },
  { id: '6', catalogTyp: 'DAILY_FEE', expenseGroup: 'NOT_GROUP', groupName: '日常费用' },
])

export interface Item extends FeeItem, Catalogued {
  /** whose own it is; all others are there for everybody */
  compId?: string
  /** kind of reconditioning */
  groupSubType?: string
}

const expense = (feeCode: string, feeNm: string, groupId: string, groupSubType?: string): Item => {
  const { catalogTyp, expenseGroup, groupName } = feeGroups.get(groupId)!
  const group = { expenseGroupId: groupId, expenseGroup, expenseGroupName: groupName }
  return { id: feeCode.replace('PAY_', '1'), feeCode, feeNm, feeTyp: 'PAY', catalogTyp, ...group, groupSubType }
}

const income = (feeCode: string, feeNm: string, catalogTyp = 'CAR_FEE'): Item => ({
  id: feeCode.replace('INCOME_', '2'),
  feeCode,
  feeNm,
  feeTyp: 'INCOME',
  catalogTyp,
})

/** A way to collect or to pay by hand. */
const way = (id: string, feeNm: string, catalogTyp: 'COLLECTION_FEE' | 'PAY_FEE'): Item => ({
  id,
  feeNm,
  feeCode: '',
  feeTyp: catalogTyp === 'PAY_FEE' ? 'PAY' : 'INCOME',
  catalogTyp,
})

const own = (id: string, feeNm: string, feeTyp: Item['feeTyp'], catalogTyp = 'CAR_FEE'): Item => ({
  id,
  compId: 'C1002',
  feeNm,
  feeCode: '',
  feeTyp,
  catalogTyp,
})

export const feeItems = new Records<Item>('id', () => [
  expense('PAY_29', '预采定金', '1'),
  expense('PAY_30', '停车费', '1'),
  expense('PAY_32', '加油充电费', '1'),
  expense('PAY_41', '机电维修', '2', 'REPAIR'),
  expense('PAY_42', '钣金喷漆', '2', 'TECH'),
  expense('PAY_43', '轮胎更换', '2', 'PART'),
  expense('PAY_44', '精洗美容', '2', 'BEAUTY'),
  expense('PAY_51', '车辆检测费', '3'),
  expense('PAY_52', '拖车运输费', '3'),
  expense('PAY_53', '采购过户费', '3'),
  expense('PAY_61', '销售过户费', '4'),
  expense('PAY_62', '居间服务费', '4'),
  expense('PAY_71', '质保维修费', '5'),
  expense('PAY_81', '场地租金', '6'),
  expense('PAY_82', '办公用品', '6'),
  expense('PAY_83', '差旅费', '6'),
  expense('PAY_84', '往期支出', '6'),
  income('INCOME_11', '金融服务费'),
  income('INCOME_12', '保险返佣'),
  income('INCOME_13', '上牌服务费'),
  income('INCOME_14', '延保服务费'),
  income('INCOME_15', '付款退回'),
  income('INCOME_21', '其他收入', 'DAILY_FEE'),
  income('INCOME_22', '往期收入', 'DAILY_FEE'),
  way('501', '银行转账', 'COLLECTION_FEE'),
  way('502', '现金', 'COLLECTION_FEE'),
  way('503', '支付宝', 'COLLECTION_FEE'),
  way('504', '微信', 'COLLECTION_FEE'),
  way('601', '银行转账', 'PAY_FEE'),
  way('602', '现金', 'PAY_FEE'),
  way('603', '微信', 'PAY_FEE'),
  way('604', '支付宝', 'PAY_FEE'),
  own('901', '代办上牌费', 'INCOME'),
  own('902', '展位出租', 'INCOME', 'DAILY_FEE'),
  own('903', '临时牌照费', 'PAY'),
])

/** What sellers pay back is nothing that a buyer is asked for. */
export const isOfPayment = ({ feeCode }: Item) => feeCode === 'INCOME_15'

export const isFor = ({ compId }: Item, { company }: Caller) => !compId || compId === company.id

/** All that a catalogue holds for a company: fees, or ways to collect or to pay. */
export const catalogued = ({ catalogTyp, feeTyp }: FeeItemQuery, caller: Caller) =>
  feeItems.filter(hasValues({ catalogTyp, feeTyp })).filter((item) => isFor(item, caller))

/** What a company can set up for its books. */
export const bookCatalogues = [
  { id: '1', feeNm: '车辆费用项', catalogTyp: 'CAR_FEE' },
  { id: '2', feeNm: '日常费用项', catalogTyp: 'DAILY_FEE' },
  { id: '3', feeNm: '收款方式', catalogTyp: 'COLLECTION_FEE' },
  { id: '4', feeNm: '付款方式', catalogTyp: 'PAY_FEE' },
]

/** What goes between a company and the partners of its cars: their shares, and what is settled with them. */
export const partnerFeeItems = {
  INNER_COP: { id: '133', feeCode: 'HC_PAY_33', feeNm: '合车分润款' },
  COP_SETTLE: { id: '131', feeCode: 'HC_PAY_31', feeNm: '合车结算款' },
}
