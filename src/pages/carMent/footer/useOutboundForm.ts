import { computed, ref } from 'vue'
import type { StatusChange } from '@/api/inventory'
import { orderDetailInfo, type RemarkValues } from '@/api/order'
import { orNothing } from '@/api/refusal'
import { readServerForm } from '@/components/forms/car-form/readServerForm'
import { ask } from '@/platform/pages'

/**
 * What the company wants to know when a car leaves its stock, in a form of its own.
 * @param change holds what was entered there
 */
export function useOutboundForm(change: StatusChange, readOnly: boolean) {
  const exists = ref(true)
  /** what the car's order already tells of it */
  let known: RemarkValues = {}
  /** the company may require nothing, and whoever was asked may have nothing to tell */
  const isAnswered = ref(false)
  const isFilled = computed(() => isAnswered.value || Object.keys(change.inventoryRemarkFormParms ?? {}).length > 0)

  async function prepare() {
    const form = await readServerForm({ bizSceneCode: 'INVENTORY_REMARK_PARM' })
    exists.value = Boolean(form.fields?.length)
    if (!exists.value || readOnly) return
    const order = (await orNothing(orderDetailInfo(change.carOrderNo ?? ''))) ?? {}
    const names = form.fields!.map(({ __vModel__ }) => __vModel__)
    known = Object.fromEntries(names.filter((name) => name in order).map((name) => [name, order[name]]))
  }

  async function open() {
    const values = await ask(
      '/pages/fromH5/index',
      { val: 'INVENTORY_REMARK_PARM', dis: readOnly },
      { formData: isFilled.value ? change.inventoryRemarkFormParms : known },
    )
    if (!values) return
    change.inventoryRemarkFormParms = values
    isAnswered.value = true
  }

  const isNeeded = computed(() => change.inventorySts === 'OUTBOUND' && exists.value)
  return { isNeeded, isFilled, prepare, open }
}
