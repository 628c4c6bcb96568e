import type { Amount } from '@/api/amount'

const longest = 11

/** Text of the keypad after a key: a digit, the point, or "back". It is never empty. */
export function press(text: string, key: string, decimalPlaces: number) {
  if (key === 'back') return text.slice(0, -1) || '0'
  const decimals = text.split('.')[1]
  if (text.length >= longest || (key === '.' && decimals !== undefined)) return text
  if (decimals !== undefined && decimals.length >= decimalPlaces) return text
  return text === '0' && key !== '.' ? key : text + key
}

/** Why the amount can't be taken, or nothing. */
export function complaint(text: string, maxValue: number, canBeZero: boolean) {
  if (maxValue && Number(text) > maxValue) return `输入不能超过${maxValue}`
  return !canBeZero && Number(text) === 0 ? '输入不能为0' : ''
}

/** Keypad text that stands for an amount. */
export const startText = (money?: Amount) => (Number(money) ? String(money) : '0')
