import { queryDetail } from '@/api/carInfo'
import type { RemarkValues } from '@/api/order'
import { orUnknown } from '@/api/refusal'
import { qurTmplFields, type SigningForm, type TemplateFields } from '@/api/signing'
import { isEmpty } from '@/components/forms/rules/rules'
import { isSame } from '@/utils/changes'

/** The fields for which a template proposes another answer now than the one that was given. */
export const correctedFields = (answers: RemarkValues, template: TemplateFields | null | undefined) =>
  (template?.conStdFormParams ?? []).filter(
    ({ key, value }) => !isEmpty(value) && !isEmpty(answers[key]) && !isSame(value, answers[key]),
  )

/**
 * What has been corrected of its car since a contract was drawn up, for when it is signed once more. Answers to its
 * template are among it, as they were given, where they have to be confirmed.
 */
export async function changesOfCar(signing: SigningForm): Promise<Partial<SigningForm>> {
  const { templateCode, carOrderNo, conStdFormParams } = signing
  const [{ carBrand }, template] = await Promise.all([
    queryDetail({ carOrderNo }),
    conStdFormParams && templateCode ? orUnknown(qurTmplFields({ templateCode, carOrderNo })) : null,
  ])
  // What couldn't be compared has to be looked at, too.
  const isUnconfirmed = template === undefined || correctedFields(conStdFormParams || {}, template).length
  return { ...(carBrand && { carBrand }), ...(isUnconfirmed && { conStdFormParams }) }
}
