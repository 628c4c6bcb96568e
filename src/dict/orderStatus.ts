import { classesOf, labelsOf, type Statuses } from './statuses'

/** Status of a car order (`ordSts`). */
export const orderStatuses: Statuses = {
  '00': ['已录入'],
  '01': ['订单已提交', 'primary'],
  '02': ['车辆评估中', 'primary'],
  '03': ['评估回退', 'error'],
  '04': ['采购待确认', 'warning'],
  '041': ['采购审核中', 'warning'],
  '042': ['采购审核回退', 'error'],
  '05': ['车商待签约', 'primary'],
  '06': ['车商待付款', 'primary'],
  '061': ['采购签约中', 'primary'],
  '07': ['经销商打款中', 'primary'],
  '071': ['买入过户信息待提交', 'primary'],
  '072': ['买入过户信息审核中', 'warning'],
  '073': ['买入过户信息审核回退', 'error'],
  '09': ['车辆待出售', 'primary'],
  '091': ['销售审核中', 'warning'],
  '092': ['销售审核回退', 'error'],
  '10': ['车辆销售中', 'primary'],
  '11': ['卖出过户信息待提交', 'primary'],
  '12': ['卖出过户信息审核中', 'warning'],
  '13': ['售车款结算中', 'primary'],
  '14': ['订单完成', 'success'],
  '15': ['卖出过户信息审核回退', 'error'],
  '16': ['订单取消', 'canceled'],
  '17': ['评估拒绝', 'error'],
  '18': ['已超期', 'canceled'],
  '19': ['已处置', 'primary'],
  '101': ['寄售结算中', 'primary'],
}

export const ordStsClass = labelsOf(orderStatuses)
export const ordStsColor = classesOf(orderStatuses)

/** Those that are worth looking for, in the order in which an order passes them. */
export const searchedStatuses = '01 041 042 061 07 09 091 092 10 101 14 16'
  .split(' ')
  .map((value) => ({ value, label: ordStsClass[value]! }))

export default ordStsClass
