import type { Amount } from '@/api/amount'
import { money } from '@/utils/format'

const numerals = [...'零壹贰叁肆伍陆柒捌玖']
const places = ['', '拾', '佰', '仟']
const groups = ['元', '万', '亿']

/** Up to four digits, without the zeros at their end. */
function groupInWords(digits: string) {
  const words = [...digits].map((digit, index) => numerals[Number(digit)]! + places[digits.length - 1 - index]!)
  return words.join('').replace(/(零.?)+$/, '') || '零'
}

const decimalInWords = (digit: string, unit: string) => (digit === '0' ? '' : numerals[Number(digit)] + unit)

/** An amount in capital numerals, which name the digits that `money` shows. There are none for a trillion or more. */
export function dealBigMoney(amount?: Amount) {
  const digits = money(amount).replaceAll(',', '')
  const [, sign, yuan = '', jiao = '', fen = ''] = digits.match(/^(-?)0*(\d*)\.(\d)(\d)$/)!
  if (yuan.length > 12) return ''
  const whole = (yuan.match(/\d{1,4}(?=(\d{4})*$)/g) ?? [])
    .map((group, index, all) => groupInWords(group) + groups[all.length - 1 - index])
    .join('')
  const decimals = decimalInWords(jiao, '角') + decimalInWords(fen, '分') || '整'
  const words = `${whole}${decimals}`.replace(/(零.)*零元/, '元').replace(/(零.)+/g, '零')
  return (sign && '欠') + (words === '整' ? '零元整' : words)
}
