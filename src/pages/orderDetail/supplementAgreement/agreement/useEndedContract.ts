import { computed, watch } from 'vue'
import { contractTmpl } from '@/api/orderOptions'
import { useLoadedFor } from '@/composables/useLoadedFor'
import { type Agreement, endsContract } from './agreement'

/** A contract is ended by the template that the back end has for it. */
export function useEndedContract(agreement: Agreement) {
  const { found, isKnown } = useLoadedFor(
    '电子合同',
    () => (endsContract(agreement) ? agreement.toTerminateContractId : ''),
    async (toTerminateContractId) => {
      if (!toTerminateContractId) return undefined
      const [template] = await contractTmpl({ toTerminateContractId, contractBusiType: agreement.contractBusiType })
      return template
    },
  )
  watch(found, (template) => {
    if (endsContract(agreement)) agreement.templateCode = template?.templateCode ?? ''
  })

  return {
    /** its name by its code */
    template: computed(() => found.value && { [found.value.templateCode]: found.value.templatename }),
    isKnown,
  }
}
