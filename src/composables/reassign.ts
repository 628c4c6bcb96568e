import type { StaffMember } from '@/api/staff'
import { ask } from '@/platform/pages'
import { withLoading } from '@/platform/toast'
import type { Submit } from './useSubmit'

interface Reassignment {
  /** what the person does for the record */
  role: string
  /** title of the question to which the user must agree */
  title?: string
  question?: (person: StaffMember) => string
  send: (person: StaffMember) => Promise<unknown>
  done?: string
  /** shows the record as it is now */
  after: () => unknown
}

/** Gives a role to the member of the staff whom the user chooses. */
export async function reassign(submit: Submit, reassignment: Reassignment) {
  const { role, title = `修改${role}`, send, done = '修改成功', after } = reassignment
  const usual = ({ name }: StaffMember) => `修改${role}可能影响您的数据权限，确定要将${role}修改为【${name}】吗？`
  const { question = usual } = reassignment
  const person = await ask('/pages/preSellAdd/operList', { title: role })
  if (!person) return
  await submit({
    ask: { title, content: question(person) },
    send: () => withLoading('修改中', send(person)),
    done,
    after,
  })
}
