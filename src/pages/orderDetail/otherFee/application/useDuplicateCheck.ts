import { shallowRef } from 'vue'
import { type FeeApplication, feeItemApplyWarn } from '@/api/feeApplication'
import { feesByCar } from './record'

interface Warning {
  feeList: string[]
  /** whether the user applies for these fees all the same */
  answer: (goesOn: boolean) => void
}

/** Asks the back end whether fees have been applied for before, and the user whether he goes on then. */
export function useDuplicateCheck() {
  const warning = shallowRef<Warning>()

  async function mayApply(application: FeeApplication) {
    const asking = feeItemApplyWarn({ feeApplyInfoList: feesByCar(application) })
    const { warnFlag, warnMsgList: feeList = [] } = await asking
    if (!warnFlag) return true
    const goesOn = await new Promise<boolean>((answer) => (warning.value = { feeList, answer }))
    warning.value = undefined
    return goesOn
  }

  return { warning, mayApply }
}
