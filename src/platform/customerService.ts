import { registerPlugin } from '@capacitor/core'

interface CustomerService {
  /** Names the app to the service, as it is registered there. */
  initSdk(app: { appKey: string; appName: string; pkCerName: string }): Promise<void>
}

const service = registerPlugin<CustomerService>('Netease-QiyuModule', { web: { initSdk: async () => undefined } })

/** Makes the talk with the customer service ready. A phone without the module does without it. */
export function prepareCustomerService() {
  const app = {
    appKey: import.meta.env.VITE_QIYU_APP_KEY,
    appName: import.meta.env.VITE_QIYU_APP_NAME,
    pkCerName: import.meta.env.VITE_QIYU_CERTIFICATE,
  }
  return service.initSdk(app).catch(() => undefined)
}
