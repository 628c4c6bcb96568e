import { queryDetail } from '@/api/carInfo'
import type { RemarkValues } from '@/api/order'
import { orUnknown } from '@/api/refusal'
import { qurTmplFields, type SigningForm, type TemplateFields } from '@/api/signing'
import { isEmpty } from '@/components/forms/rules/rules'
import { isSame } from '@/utils/changes'

/** The answers that a template proposes now in place of those that were given. */
export function correctedAnswers(answers: RemarkValues, template: TemplateFields | null | undefined): RemarkValues {
  const changed = (template?.conStdFormParams ?? []).filter(
    ({ key, value }) => !isEmpty(value) && !isEmpty(answers[key]) && !isSame(value, answers[key]),
  )
  return Object.fromEntries(changed.map(({ key, value }) => [key, value]))
}

/** What has been corrected of its car since a contract was drawn up, for when it is signed once more. */
export async function changesOfCar(signing: SigningForm): Promise<Partial<SigningForm>> {
  const { templateCode, carOrderNo, conStdFormParams } = signing
  const answers = conStdFormParams || {}
  const [{ carBrand }, template] = await Promise.all([
    queryDetail({ carOrderNo }),
    conStdFormParams && templateCode ? orUnknown(qurTmplFields({ templateCode, carOrderNo })) : null,
  ])
  const corrected = correctedAnswers(answers, template)
  // What couldn't be compared has to be looked at, too.
  const isUnconfirmed = template === undefined || Object.keys(corrected).length
  return {
    ...(carBrand && { carBrand }),
    ...(isUnconfirmed && { conStdFormParams: { ...answers, ...corrected } }),
  }
}
