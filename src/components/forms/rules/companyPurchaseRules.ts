import type { FieldConfig } from '@/api/appForm'
import type { PurchaseApplication, Seller } from '@/api/purchase'
import { isRequired } from '@/store/permission'
import { ruledTemplate } from '../template/configured'
import type { Field } from '../template/fieldTypes'
import { ruledByLabel } from './byLabel'
import { type FieldRules, requiredIf } from './rules'

/** No company can do without them in a purchase that is signed online. */
const always = ['deptId', 'sellerName', 'sellerTel']

/** What the company decides, under the names that the fields have here. */
const decided = (configs?: FieldConfig[]) =>
  configs?.map((config): FieldConfig => {
    if (always.includes(config.name)) return { ...config, isRequired: undefined }
    return config.name === 'purcRemark' ? { ...config, name: 'purcRemarkFormParms' } : config
  })

/** @param isNeeded tells whether a field must be filled in, by its name and by what its rule says */
const needing = <R>(rows: Field<R>[], isNeeded: (name: string, byRule: boolean) => boolean) =>
  rows.map((row) => {
    const { name = '', rule } = row as { name?: string; rule?: FieldRules }
    return rule
      ? ({ ...row, rule: requiredIf(isNeeded(name, Boolean(rule.rules[0].required)), rule) } as Field<R>)
      : row
  })

/** What a car gets with its registration. */
const registration = [
  'carBrandModel',
  'carNo',
  'carVehicleType',
  'carProp',
  'engineNo',
  'vehicleLicAddr',
  'vehicleLicenseOwner',
  'registrationNo',
  'firstLicDt',
  'carAnnualInspectDueDt',
]

interface Purchase {
  configs?: FieldConfig[]
  carCatetory: string
  /** the company's own form for the remark has fields that must be filled in */
  needsRemark?: boolean
}

/** The rows of a purchase as the company wants them. A new car isn't registered yet. */
export const purchaseTemplate = <R extends PurchaseApplication>(
  rows: Field<R>[],
  { configs, carCatetory, needsRemark }: Purchase,
) =>
  needing(ruledTemplate(ruledByLabel(rows), decided(configs)), (name, byRule) =>
    name === 'purcRemarkFormParms'
      ? byRule || Boolean(needsRemark)
      : byRule && !(carCatetory === 'NEW_CAR' && registration.includes(name)),
  )

/** The rows of the seller as the company wants them. A contract on paper needs little of him. */
export function sellerTemplate(rows: Field<Seller>[], isOnline: boolean, configs?: FieldConfig[]) {
  const company = ruledTemplate(rows, decided(configs))
  const isNeededOnPaper = (name: string) =>
    name === 'sellerCerType' || (always.includes(name) && isRequired(configs, name, false))
  return isOnline ? company : needing(company, isNeededOnPaper)
}
