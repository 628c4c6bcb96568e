import { computed } from 'vue'
import { revokeFlow } from '@/api/orderAudit'
import { wholeList } from '@/api/paging'
import { orNothing } from '@/api/refusal'
import { type AuditTask, ordAuditTaskList, queryFlowProDefId } from '@/api/workflow'
import { navigateBack, navigateTo, pageAtDepth, topPage, usePage, useTurn } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { useSubmit, type Submission } from './useSubmit'

/** What a record tells of its approval. */
interface Approval {
  /** the workflow instance */
  procInsId?: string | null
  /** the order that it is about, by which its task is found */
  carOrderNo?: string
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

/** The tasks about an order that wait for the user. */
export async function waitingTasks(carOrderNo?: string) {
  const { content } = await ordAuditTaskList({ ordTaskStatus: 'P', carOrderNo, ...wholeList })
  return content
}

/** The one of them that is about this approval. */
async function waitingTask(procInsId: string, carOrderNo: string) {
  const tasks = await waitingTasks(carOrderNo)
  const flows = await Promise.all(
    tasks.map(({ ordTaskType, ordTaskId }) => queryFlowProDefId({ carOrderNo, ordTaskType, ordTaskId })),
  )
  return tasks[flows.findIndex((flow) => flow?.procInsId === procInsId)]
}

/**
 * Opens the record of who decided what in an approval. Where it waits for the very user, and its order is known, he gets
 * his task in its place, unless he has come from that very task.
 * @param open `redirectTo` where either takes the place of the page
 */
export async function openFlowRecord(
  id?: string | null,
  carOrderNo?: string,
  open = { record: navigateTo, task: navigateTo },
) {
  if (!id) return toast('暂无审核信息')
  const opener = topPage.value!
  const task = carOrderNo && (await withLoading('加载中', orNothing(waitingTask(id, carOrderNo))))
  if (opener !== topPage.value) return
  if (!task || opener.below.some((address) => isOpenAt(address, task)))
    return open.record('/pages/orderDetail/examineRecord', { id })
  const { flowTaskId, ordTaskId, ordTaskType } = task
  return open.task('/pages/procurementPayment/index', { flowTaskId, ordTaskId, ordTaskType, type: 'P' })
}

const taskPage = '/pages/procurementPayment/index'

/** Whether the page at an address shows this task. A message names it by its step alone. */
function isOpenAt(address: string, { ordTaskId, flowTaskId }: AuditTask) {
  const [route, query] = address.split('?')
  const opened = new URLSearchParams(query)
  return route === taskPage && (opened.get('ordTaskId') === ordTaskId || opened.get('flowTaskId') === flowTaskId)
}

/**
 * Whether the page may offer to take an application back. To whoever has come from a task that waits for him it doesn't:
 * he would end what he was to decide.
 */
export const useMayWithdraw = () =>
  !usePage().below.some((address, depth) => address.startsWith(taskPage) && !pageAtDepth(depth)?.settled)

/**
 * The approval of the record that a page shows. The page's own submissions, handed over, share its lock.
 * @param openTask `redirectTo` where the page has nothing more to show once the user has decided
 */
export function useFlow(
  approval: () => Approval | null | undefined,
  { submit, busy } = useSubmit(),
  openTask = navigateTo,
) {
  const running = computed(() => approval()?.isEnd === false)

  /** Takes the application back, after a question if one is given, and leaves the page unless told otherwise. */
  const withdraw = (options?: Pick<Submission<unknown>, 'ask' | 'done' | 'after'>) =>
    submit({
      done: '撤销成功',
      ...options,
      send: () => revokeFlow({ instanceId: approval()!.procInsId!, ordTaskId: approval()!.ordTaskId }),
    })

  const openRecord = () =>
    openFlowRecord(approval()?.procInsId, approval()?.carOrderNo, { record: navigateTo, task: openTask })

  return { running, busy, mayWithdraw: useMayWithdraw(), withdraw, openRecord }
}
