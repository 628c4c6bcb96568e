/**
 * Uploads tell how far they are, which `fetch` can't. In tests they end there all the same: the stand-in back end
 * answers, and a test can step in. Each stays at 45% until it has its reply.
 */
window.XMLHttpRequest = class extends XMLHttpRequest {
  private address = ''

  override open(_method: string, address: string | URL) {
    this.address = String(address)
  }

  override async send(body: FormData) {
    this.upload.dispatchEvent(new ProgressEvent('progress', { loaded: 45, total: 100 }))
    const reply = await window.fetch(this.address, { method: 'POST', body }).catch(() => undefined)
    if (reply) Object.defineProperty(this, 'responseText', { value: await reply.text() })
    this.dispatchEvent(new Event(reply ? 'load' : 'error'))
  }

  override abort() {
    this.dispatchEvent(new Event('abort'))
  }
}
