import { computed } from 'vue'
import { revokeFlow } from '@/api/orderAudit'
import { queryFlowProDefId } from '@/api/workflow'
import { navigateBack, navigateTo, pageAtDepth, usePage, useTurn } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useSubmit, type Submission } from './useSubmit'

/** What a record tells of its approval. */
interface Approval {
  /** the workflow instance */
  procInsId?: string | null
  ordTaskId?: string
  /** false while it is under way; back ends also send null or the text "null" for one that has ended or never began */
  isEnd?: boolean | string | null
}

/** The approval that is under way for an order and a kind of task, or nothing. */
export async function runningFlow(carOrderNo: string, ordTaskType: string) {
  const flow = await queryFlowProDefId({ carOrderNo, ordTaskType })
  return flow?.isEnd === false ? flow : undefined
}

/** An approval that is still running. */
export type RunningFlow = NonNullable<Awaited<ReturnType<typeof runningFlow>>>

/**
 * Leaves the page from which a change was submitted, for its approval if it needs one. Where that isn't known, it has
 * been taken all the same.
 */
export async function leaveSubmitted(
  carOrderNo: string,
  ordTaskType: string,
  openApproval: (flow: RunningFlow) => unknown,
) {
  const done = '提交成功'
  const turn = useTurn()
  const flow = await runningFlow(carOrderNo, ordTaskType).catch((refusal: Error) => void (refusal.message = done))
  // The user may have gone back by himself.
  if (!(await turn())) return void toast(done)
  if (flow) return openApproval(flow)
  await navigateBack()
  void toast(done)
}

/**
 * Opens the record of who decided what in an approval.
 * @param open `redirectTo` where it takes the place of the page
 */
export const openFlowRecord = (id?: string | null, open = navigateTo) =>
  id ? open('/pages/orderDetail/examineRecord', { id }) : toast('暂无审核信息')

/**
 * Whether the page may offer to take an application back. To whoever has come from a task that waits for him it doesn't:
 * he would end what he was to decide.
 */
export const useMayWithdraw = () =>
  !usePage().below.some(
    (address, depth) => address.startsWith('/pages/procurementPayment/index') && !pageAtDepth(depth)?.settled,
  )

/** The approval of the record that a page shows. The page's own submissions, handed over, share its lock. */
export function useFlow(approval: () => Approval | null | undefined, { submit, busy } = useSubmit()) {
  const running = computed(() => approval()?.isEnd === false)

  /** Takes the application back, after a question if one is given, and leaves the page unless told otherwise. */
  const withdraw = (options?: Pick<Submission<unknown>, 'ask' | 'done' | 'after'>) =>
    submit({
      done: '撤销成功',
      ...options,
      send: () => revokeFlow({ instanceId: approval()!.procInsId!, ordTaskId: approval()!.ordTaskId }),
    })

  const openRecord = () => openFlowRecord(approval()?.procInsId)

  return { running, busy, mayWithdraw: useMayWithdraw(), withdraw, openRecord }
}
