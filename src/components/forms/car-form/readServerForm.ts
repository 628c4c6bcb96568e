import { getFormId } from '@/api/appForm'
import { designedForm, type ServerForm } from './serverForm'

/** The form that the company designed for a scene or a contract template. */
export const readServerForm = async (wanted: Parameters<typeof getFormId>[0]): Promise<ServerForm> =>
  designedForm(await getFormId(wanted))
