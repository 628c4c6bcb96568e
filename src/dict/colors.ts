import type { Codes } from './types'

export interface ColorItem {
  val: string
  label: string
  /** of the dot before the label; some have none */
  color?: string
}

/** The colours of a car in the order in which they are offered. */
export const colorClass: ColorItem[] = [
  { val: '01', label: '银灰色', color: '#C0C0C0' },
  { val: '02', label: '深灰色', color: '#868688' },
  { val: '03', label: '黑色', color: '#000000' },
  { val: '04', label: '白色', color: '#FFFFFF' },
  { val: '05', label: '红色', color: '#BF3134' },
  { val: '06', label: '蓝色', color: '#4368B2' },
  { val: '07', label: '咖啡色', color: '#6B482A' },
  { val: '08', label: '香槟色', color: '#E4D4B3' },
  { val: '09', label: '黄色', color: '#FBDF45' },
  { val: '10', label: '紫色', color: '#703B65' },
  { val: '11', label: '绿色', color: '#A2C875' },
  { val: '12', label: '橙色', color: '#E47F3B' },
  { val: '13', label: '粉红色', color: '#F5C0D0' },
  { val: '14', label: '棕色', color: '#6C4828' },
  { val: '15', label: '冰川白', color: '#98A2AA' },
  { val: '16', label: '银色', color: '#ECECEA' },
  { val: '17', label: '金色', color: '#E4B045' },
  { val: '19', label: '灰色', color: '#A7A7A7' },
  { val: '20', label: '多色' },
  { val: '18', label: '其他颜色' },
]

/** The same as options, for white chips. */
export const colorOptions = colorClass.map(({ val: value, label, color }) => ({ value, label, color }))

/** Names of the colours as cards show them. */
export const carColorClass: Codes = {
  ...Object.fromEntries(colorClass.map(({ val, label }) => [val, label])),
  '18': '其他',
}

export { carColorClass as modelClass }

/** The colours for white grounds, on which pure white can't be seen. */
export const pickerColorClass = colorClass.map((color) => (color.val === '04' ? { ...color, color: '#f1f1f1' } : color))
