let loaded: Promise<typeof import('./toast-kit')> | undefined

/**
 * The kit's toast loads with the first message; the first screen needs none.
 * All wait for one promise: else a loading indicator may open after it was to close, and block the screen for good.
 */
const kit = () => (loaded ??= import('./toast-kit'))

interface ToastOptions {
  /** milliseconds until it goes */
  duration?: number
  icon?: 'success'
}

/** A short message that asks for nothing. A refusal may come without one. */
export async function toast(message: string | undefined, { duration = 2000, icon }: ToastOptions = {}) {
  if (!message) return
  const { showToast } = await kit()
  showToast({ message, duration, type: icon ?? 'text', wordBreak: 'break-word' })
}

/** Blocks the screen until `hideLoading`. */
export async function showLoading(message: string) {
  const { showLoadingToast } = await kit()
  showLoadingToast({ message, duration: 0, forbidClick: true })
}

export const hideLoading = async () => (await kit()).closeToast()
