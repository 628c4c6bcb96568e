import { colorClass as colors } from './colors'

export { carColorClass as modelClass } from './colors'

/** The colours for white grounds, on which pure white can't be seen. */
export const colorClass = colors.map((color) => (color.val === '04' ? { ...color, color: '#f1f1f1' } : color))
