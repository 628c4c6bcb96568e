import { closeToast, showLoadingToast, showToast } from 'vant'
import 'vant/es/toast/style'

interface ToastOptions {
  /** milliseconds until it goes */
  duration?: number
  icon?: 'success'
}

/** A short message that asks for nothing. */
export function toast(message: string, { duration = 2000, icon }: ToastOptions = {}) {
  showToast({ message: message || '', duration, type: icon ?? 'text', wordBreak: 'break-word' })
}

/** Blocks the screen until `hideLoading`. */
export const showLoading = (message: string) => void showLoadingToast({ message, duration: 0, forbidClick: true })

export const hideLoading = () => closeToast()
