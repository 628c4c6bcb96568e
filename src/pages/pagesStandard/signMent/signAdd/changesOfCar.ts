import { queryDetail } from '@/api/carInfo'
import { orNothing } from '@/api/refusal'
import { qurTmplFields, type SigningForm } from '@/api/signing'
import { isEmpty } from '@/components/forms/rules/rules'
import { isSame } from '@/utils/changes'

/** What a contract has to say of its car in another way when it is signed once more: that may have been corrected since. */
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
