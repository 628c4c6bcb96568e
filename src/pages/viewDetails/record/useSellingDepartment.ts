import { ordSellBelongsDeptUpdate } from '@/api/orderChange'
import type { Submit } from '@/composables/useSubmit'
import { ask } from '@/platform/pages'
import { message } from '@/platform/toast'

/** Gives what makes the department that the user picks responsible for selling the car. */
export function useSellingDepartment(carOrderNo: string, submit: Submit, reload: () => Promise<unknown>) {
  /** the last one */
  let selectedDeptId = ''

  return async function chooseDepartment() {
    const department = await ask('/pages/preSellAdd/selectDepartment', { selectedDeptId })
    if (!department || department.id === selectedDeptId) return
    const { id, label, parent = [] } = department
    const path = [...parent.map((above) => above.label), label].join('')
    // The question doesn't lie under what the picker has said.
    message.show = false
    await submit({
      ask: { title: '分配销售部门', content: `确定要将该车辆的销售负责部门设置为【${path}】吗？` },
      send: () => ordSellBelongsDeptUpdate({ carOrderNo, sellBelongsDeptId: id }),
      done: '分配成功',
      after() {
        selectedDeptId = id
        return reload()
      },
    })
  }
}
