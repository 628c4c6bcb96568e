import { computed } from 'vue'
import type { GroupPurchaseForm } from '@/api/groupPurchase'
import { useContractFields, useDesignedForm } from '@/components/forms/car-form/useDesignedForm'
import { configuredTemplate, withoutPresets } from '@/components/forms/template/configured'
import { useFormConfig } from '@/composables/useFormConfig'
import { hasPermi } from '@/store/permission'
import { carsForPurchase } from '../carInfo/totals'
import { purchaseFields } from './purchaseFields'

/**
 * The form as the company wants it, with what its own remark and the chosen contract ask for.
 * @param isRead the purchase is only shown
 */
export function usePurchaseTemplate(purchase: () => Partial<GroupPurchaseForm>, isRead?: boolean) {
  const { configs, ready } = useFormConfig('carGroup')
  const remark = useDesignedForm(() => ({ bizSceneCode: 'PURC_REMARK_PARM' }))
  const contract = useContractFields('LOAN_CONTRACT_PARM', () => purchase().templateCode)

  const fields = computed(() =>
    configuredTemplate(
      purchaseFields({
        assigns: hasPermi('allocation:groupPurcPerson'),
        asksForRemark: remark.isRequired.value,
        hasFields: contract.exists.value,
        isSigning: purchase().pageType === 'purcEdit',
        keepCars: (cars) => Object.assign(purchase(), carsForPurchase(cars)),
      }),
      isRead ? withoutPresets(configs.value) : configs.value,
    ),
  )
  /** Tells the user to wait until all is known that the form asks for. */
  const isKnown = () => remark.isKnown() && (purchase().signMod !== '02' || contract.isKnown())

  return { fields, ready, isKnown }
}
