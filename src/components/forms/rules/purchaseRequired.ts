import type { FieldConfig } from '@/api/appForm'
import { configuredRules } from '../template/formConfig'
import { noRule, rules } from './purchaseRules'
import { type RuleTable, withRequired } from './rules'

/** No company can do without them in a purchase that is signed online. */
const always = ['deptId', 'sellerName', 'sellerTel']

/** The tables of the purchase page as the company wants them. */
export const purchaseRulesOf = (configs: FieldConfig[] = []) => ({
  rules: configuredRules(
    rules,
    configs.filter(({ name }) => !always.includes(name)),
  ),
  noRule: configuredRules(
    noRule,
    configs.filter(({ name, isRequired }) => isRequired && ['sellerName', 'sellerTel'].includes(name)),
  ),
})

/** What a car gets with its registration. */
const registration = ['carBrandModel', 'carNo', 'carVehicleType', 'carProp', 'engineNo']

/** The table after a change of the car's category: a new car isn't registered yet. */
export function rulesOfCategory<T extends RuleTable>(table: T, carCatetory: string, more: string[] = []) {
  if (!['NEW_CAR', 'SECOND_HAND_CAR'].includes(carCatetory)) return table
  const registered = carCatetory === 'SECOND_HAND_CAR'
  return withRequired(table, Object.fromEntries([...registration, ...more].map((name) => [name, registered])))
}
