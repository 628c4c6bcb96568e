/*
 * Builds the catalogue of fees from short rows and answers what a given catalogue holds. Expenses
 * copy their group's data out of feeGroups, so the groups have to be defined before the items. A
 * query goes to the table of ways to pay by hand first: COLLECTION_FEE and PAY_FEE are answered
 * from there whatever the feeTyp, and other catalogues by filtering feeItems.
 */
import type { FeeItemQuery } from '@/api/bookkeeping'
import type { FeeGroup, FeeItem } from '@/api/fee'
import { hasValues } from '../core/lists'
import { Records } from '../core/records'

interface Catalogued {
  /** "CAR_FEE" or "DAILY_FEE" */
  catalogTyp: string
}

/**
 * NOT_GROUP stands in two rows, 1 for cars and 6 for the day's fees, so a group is found by its id
 * and not by expenseGroup.
 */
export const feeGroups = new Records<FeeGroup & Catalogued>('id', () => [
  { id: '1', catalogTyp: 'CAR_FEE', expenseGroup: 'NOT_GROUP', groupName: '未分组' },
  { id: '2', catalogTyp: 'CAR_FEE', expenseGroup: 'CAR_MAINTENCE', groupName: '车辆整备' },
  { id: '3', catalogTyp: 'CAR_FEE', expenseGroup: 'PURC_RELATE', groupName: '采购相关' },
  { id: '4', catalogTyp: 'CAR_FEE', expenseGroup: 'SELL_RELATE', groupName: '销售相关' },
  { id: '5', catalogTyp: 'CAR_FEE', expenseGroup: 'AFTER_SALE_RELATE', groupName: '售后相关' },
  { id: '6', catalogTyp: 'DAILY_FEE', expenseGroup: 'NOT_GROUP', groupName: '日常费用' },
])

interface Item extends FeeItem, Catalogued {
  /** kind of reconditioning */
  groupSubType?: string
}

/**
 * The id is made from the code: PAY_41 becomes 141. With group 2 that item lands in CAR_FEE under
 * CAR_MAINTENCE.
 */
const expense = (feeCode: string, feeNm: string, groupId: string, groupSubType?: string): Item => {
  // The group decides the catalogue too, so an expense cannot disagree with its group. An unknown
  // groupId fails here, at the destructuring.
  const { catalogTyp, expenseGroup, groupName } = feeGroups.get(groupId)!
  const group = { expenseGroupId: groupId, expenseGroup, expenseGroupName: groupName }
  return { id: feeCode.replace('PAY_', '1'), feeCode, feeNm, feeTyp: 'PAY', catalogTyp, ...group, groupSubType }
}

/**
 * Income has no group, so its catalogue is passed in. INCOME_11 becomes 211: the leading 2 keeps
 * it apart from expenses, whose ids begin with 1.
 */
const income = (feeCode: string, feeNm: string, catalogTyp = 'CAR_FEE'): Item => ({
  id: feeCode.replace('INCOME_', '2'),
  feeCode,
  feeNm,
  feeTyp: 'INCOME',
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
  income('INCOME_11', '金融服务费'),
  income('INCOME_12', '保险返佣'),
  income('INCOME_13', '上牌服务费'),
  income('INCOME_14', '延保服务费'),
  income('INCOME_21', '其他收入', 'DAILY_FEE'),
])

/** Ways to collect and to pay by hand. */
const byHand: Record<string, Record<string, string>> = {
  COLLECTION_FEE: { 501: '银行转账', 502: '现金', 503: '支付宝', 504: '微信' },
  PAY_FEE: { 601: '银行转账', 602: '现金', 603: '微信', 604: '支付宝' },
}

/** All that a catalogue holds: fees, or ways to collect or to pay. */
export const catalogued = ({ catalogTyp, feeTyp }: FeeItemQuery) =>
  byHand[catalogTyp]
    ? Object.entries(byHand[catalogTyp]).map(([id, feeNm]) => ({ id, feeNm }))
    : feeItems.filter(hasValues({ catalogTyp, feeTyp }))

/** Companies that recondition the cars. */
export const maintainers = new Records<{ id: string; text: string }>('id', () => [
  { id: '1', text: '安行整备中心' },
  { id: '2', text: '上海申捷汽车维修厂' },
  { id: '3', text: '嘉定靓车钣喷' },
])

/** What they can do to a car. */
export const workItems = new Records<{ id: string; itemNm: string }>('id', () => [
  { id: 'I1', itemNm: '漆面修复' },
  { id: 'I2', itemNm: '内饰清洗' },
  { id: 'I3', itemNm: '轮胎更换' },
  { id: 'I4', itemNm: '机油保养' },
  { id: 'I5', itemNm: '大灯翻新' },
])
