import { reactive } from 'vue'
import { type ContractSigner, queryCustomSign } from '@/api/agreement'
import { useContractFields } from '@/components/forms/car-form/useDesignedForm'
import { signersOf } from '@/components/signing/signer-rows/signer'
import { useDemands } from '@/composables/useDemands'
import { useLoadedFor } from '@/composables/useLoadedFor'

interface Contract {
  templateCode?: string
  /** what was filled in for the fields of its own */
  contractFormParms?: object | ''
}

interface Options {
  /** scene in which its fields are filled in, if they have one */
  scene?: string
  /** reads the signers that are recorded already */
  recorded?: (template: { templateCode: string }) => Promise<{ signList?: ContractSigner[] } | undefined>
  /** signers as they were entered before */
  entered?: () => ContractSigner[] | undefined
}

/** What the chosen template of a contract asks for: fields of its own, and who signs beside the parties. */
export function useContractTemplate(contract: Contract, { scene, recorded, entered }: Options = {}) {
  const fields = useContractFields(scene, () => contract.templateCode)

  async function readSigners(templateCode?: string) {
    if (!templateCode) return { signerList: [], replSignerList: [] }
    const [slots, known] = await Promise.all([queryCustomSign({ templateCode }), recorded?.({ templateCode })])
    return reactive({
      signerList: signersOf(slots, entered?.() ?? []),
      replSignerList: (known?.signList ?? []).map((signer) => ({
        ...signer,
        signatoryType: signer.signatoryType || 'P',
      })),
    })
  }
  const { found: signers, isKnown } = useLoadedFor('签约人', () => contract.templateCode, readSigners)

  const { mistakes, areMet } = useDemands(() => [
    ['contractFormParms', !fields.isRequired.value || contract.contractFormParms, '请输入电子合同补充字段'],
  ])

  return {
    hasFields: fields.exists,
    /** edited in place and sent with the contract; nothing until they are known */
    signers,
    /** Tells the user to wait until all is known that the template asks for. */
    isKnown: () => fields.isKnown() && isKnown(),
    /** Tells the user to fill in the fields, if some of them must be. */
    isFilledIn: areMet,
    /** for the form, which marks them */
    mistakes,
  }
}
