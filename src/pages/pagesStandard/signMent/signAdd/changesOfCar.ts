import { queryDetail } from '@/api/carInfo'
import { orNothing } from '@/api/refusal'
import { qurTmplFields, type SigningForm } from '@/api/signing'
import { isEmpty } from '@/components/forms/rules/rules'
import { isSame } from '@/utils/changes'

/** What has been corrected of its car since a contract was drawn up, for when it is signed once more. */
export async function changesOfCar(signing: SigningForm): Promise<Partial<SigningForm>> {
  const { templateCode, carOrderNo, conStdFormParams } = signing
  const answers = conStdFormParams || {}
  const [car, template] = await Promise.all([
    orNothing(queryDetail({ carOrderNo })),
    conStdFormParams && templateCode ? orNothing(qurTmplFields({ templateCode, carOrderNo })) : undefined,
  ])
  const changed = (template?.conStdFormParams ?? []).filter(
    ({ key, value }) => !isEmpty(value) && !isEmpty(answers[key]) && !isSame(value, answers[key]),
  )
  return {
    ...(car?.carBrand && { carBrand: car.carBrand }),
    ...(changed.length && {
      conStdFormParams: { ...answers, ...Object.fromEntries(changed.map(({ key, value }) => [key, value])) },
    }),
  }
}
