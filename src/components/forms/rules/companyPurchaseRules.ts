import type { FieldConfig } from '@/api/appForm'
import { configuredRules } from '../template/formConfig'
import { noRule, rules } from './purchaseRules'
import { type RuleTable, withRequired } from './rules'

/** No company can do without them in a purchase that is signed online. */
const always = ['deptId', 'sellerName', 'sellerTel']

/**
 * The tables of the purchase page as the company wants them.
 * @param needsRemark the company's own form for the remark has fields that must be filled in
 */
export function purchaseRulesOf(configs: FieldConfig[] = [], needsRemark = false) {
  const company = configuredRules(
    rules,
    configs.filter(({ name }) => !always.includes(name)),
  )
  const { purcRemark } = needsRemark ? withRequired(company, { purcRemark: true }) : company
  return {
    rules: { ...company, purcRemarkFormParms: purcRemark },
    noRule: configuredRules(
      noRule,
      configs.filter(({ name, isRequired }) => isRequired && ['sellerName', 'sellerTel'].includes(name)),
    ),
  }
}

/** What a car gets with its registration. */
const registration = ['carBrandModel', 'carNo', 'carVehicleType', 'carProp', 'engineNo', 'vehicleLicAddr']

/** The table for a car of this category: a new one isn't registered yet. */
export const rulesOfCategory = <T extends RuleTable>(table: T, carCatetory: string) =>
  carCatetory === 'NEW_CAR' ? withRequired(table, Object.fromEntries(registration.map((name) => [name, false]))) : table
