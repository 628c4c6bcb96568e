/** Opens an address in the phone's own browser. It may have been typed without its scheme. */
export function openOutside(address = '') {
  const text = address.trim()
  if (text) window.open(/^https?:\/\//i.test(text) ? text : `https://${text}`, '_blank', 'noopener')
}
