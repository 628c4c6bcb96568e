/** A value as a text. An amount reads the same whether it came as a number or with its cents. */
export function plainText(value: unknown) {
  const text = String(value ?? '')
  return /^-?\d+\.\d+$/.test(text) ? text.replace(/\.?0+$/, '') : text
}
