import { ref } from 'vue'
import type { ResponseEnvelope } from '@/api/endpoint'
import { showModal } from '@/platform/dialog'
import { navigateBack, onBack } from '@/platform/pages'
import { toast } from '@/platform/toast'

export interface Submission<T> {
  /** false stops here; it has told the user why */
  check?: () => boolean | Promise<boolean>
  /** question to which the user must agree first */
  ask?: string
  send: () => Promise<ResponseEnvelope<T>>
  /** said once the back end has taken it */
  done?: string
  /** what follows on success, in place of going back */
  after?: (data: T) => unknown
}

/**
 * Sends what the user entered: check, send, say so, go back. All submissions of a page share one lock,
 * from the first tap until the page has gone or the submission has failed.
 */
export function useSubmit() {
  /** a request is on its way */
  const busy = ref(false)
  let locked = false
  // What follows the reply would happen to the page below.
  onBack(() => !busy.value)

  async function submit<T>(submission: Submission<T>) {
    if (locked) return
    locked = true
    try {
      await run(submission)
    } finally {
      locked = busy.value = false
    }
  }

  async function run<T>({ check, ask, send, done, after = () => navigateBack() }: Submission<T>) {
    if (check && !(await check())) return
    if (ask && !(await showModal({ content: ask })).confirm) return
    busy.value = true
    const reply = await send().catch((error: unknown) => {
      // The client has shown a refusal. A fault of the page itself would go unseen.
      if (error instanceof Error) console.error(error)
    })
    if (!reply) return
    if (done) void toast(done)
    await after(reply.data)
  }

  return { busy, submit }
}
