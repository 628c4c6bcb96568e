import type { Statuses } from './statuses'

/** How far the electronic account of a trading body or person has come. */
export const accountStates: Statuses = {
  '01': ['开户成功', 'success-border'],
  '02': ['处理中', 'warning-border'],
  '03': ['开户失败', 'error-border'],
  '04': ['未开户', 'primary-border'],
  '-1': ['不开户', 'canceled-border'],
}
