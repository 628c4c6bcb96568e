import { answerModal, modal, showModal } from '@/platform/dialog'
import { sendFile } from '@/platform/fileTransfer'
import { usePage } from '@/platform/pages'
import { hideLoading, showLoading } from '@/platform/toast'

export interface Transfer {
  /** ends it early */
  signal: AbortSignal
  /** gets how much has gone, for example "45%" */
  onProgress?: (progress: string) => unknown
}

const uploadTimeout = 2_000_000
const stopQuestion = { content: '文件正在上传，确定停止吗？', cancelText: '继续上传', confirmText: '停止上传' }

/** Sends a form and gives the text of the reply. Unlike `fetch` it tells how much has gone. */
export const postForm = (address: string, body: FormData, { signal, onProgress }: Transfer) =>
  new Promise<string>((resolve, reject) => {
    const fail = () => reject(new Error('no reply'))
    if (signal.aborted) return fail()
    const request = new XMLHttpRequest()
    request.open('POST', address)
    request.timeout = uploadTimeout
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(`${Math.round((100 * loaded) / total)}%`)
    request.onload = () => resolve(request.responseText)
    request.onerror = request.ontimeout = request.onabort = fail
    signal.addEventListener('abort', () => request.abort())
    request.send(body)
  })

/** Sends a file of the phone as `postForm` does a form. The phone can't be stopped; then the reply goes nowhere. */
export const postFile = (address: string, path: string, { signal, onProgress }: Transfer) =>
  new Promise<string>((resolve, reject) => {
    const fail = () => reject(new Error('no reply'))
    if (signal.aborted) return fail()
    signal.addEventListener('abort', fail)
    sendFile(address, path, (share) => onProgress?.(`${Math.round(100 * share)}%`)).then(resolve, fail)
  })

/** Blocks the page while files are on their way. Who wants to go back meanwhile is asked whether to stop them. */
export async function whileSending<T>(
  busy: string,
  sending: AbortController,
  send: (tell: (progress: string) => void) => Promise<T>,
) {
  const { back } = usePage().hooks
  const loading = showLoading(busy)
  async function stop() {
    if ((await showModal(stopQuestion)).confirm) sending.abort()
    return false
  }
  back.push(stop)
  try {
    return await send((progress) => (loading.text = `${busy}\n${progress}`))
  } finally {
    back.splice(back.indexOf(stop), 1)
    hideLoading(loading)
    if (modal.options === stopQuestion) answerModal('cancel')
  }
}
