import { ref } from 'vue'
import { ordSellBelongsDeptUpdate } from '@/api/orderChange'
import type { Submit } from '@/composables/useSubmit'
import { onAnswer, useTurn } from '@/platform/pages'
import { message } from '@/platform/toast'
import type { DepartmentName } from '../../preSellAdd/departments'

interface Picked extends DepartmentName {
  /** the departments above it, unless it was chosen from the recent ones */
  parent?: DepartmentName[]
}

/** Makes the department that the user picks responsible for selling the car. Gives the last one. */
export function useSellingDepartment(carOrderNo: string, submit: Submit, reload: () => Promise<unknown>) {
  const deptId = ref('')
  const turn = useTurn()

  onAnswer<Picked>('selectDeptId', ({ id, label, parent = [] }) => {
    if (id === deptId.value) return
    const path = [...parent.map((above) => above.label), label].join('')
    return submit({
      async check() {
        // The question lies on this page, not on the one that has answered, and not under what that one has said.
        const isShown = await turn()
        message.show = false
        return isShown
      },
      ask: { title: '分配销售部门', content: `确定要将该车辆的销售负责部门设置为【${path}】吗？` },
      send: () => ordSellBelongsDeptUpdate({ carOrderNo, sellBelongsDeptId: id }),
      done: '分配成功',
      after() {
        deptId.value = id
        return reload()
      },
    })
  })

  return deptId
}
