import { Capacitor, registerPlugin } from '@capacitor/core'

interface CustomerService {
  /** Names the app to the service, as it is registered there. */
  initSdk(app: { appKey: string; appName: string; pkCerName: string }): Promise<void>
}

const name = 'Netease-QiyuModule'
const service = registerPlugin<CustomerService>(name)

/** Makes the talk with the customer service ready. A phone without the module does without it, as browsers do. */
export async function prepareCustomerService() {
  if (!Capacitor.isPluginAvailable(name)) return
  const app = {
    appKey: import.meta.env.VITE_QIYU_APP_KEY,
    appName: import.meta.env.VITE_QIYU_APP_NAME,
    pkCerName: import.meta.env.VITE_QIYU_CERTIFICATE,
  }
  await service.initSdk(app).catch(() => undefined)
}
