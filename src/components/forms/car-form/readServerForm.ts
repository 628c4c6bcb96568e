import { getFormId } from '@/api/appForm'
import type { ServerForm } from './serverForm'

/** The form that the company designed for a scene or a contract template; one without fields where it has none. */
export async function readServerForm(wanted: Parameters<typeof getFormId>[0]): Promise<ServerForm> {
  const { formContent } = await getFormId(wanted)
  return JSON.parse(formContent || '{}')
}
