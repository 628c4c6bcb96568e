const colors = ['#0271fd', '#4ECDC4', '#45B7D1', '#96CEB4', '#FECA57', '#FF9FF3', '#54A0FF', '#5F27CD']

/** The colour behind a name, the same one each time. */
export function avatarColor(name: string) {
  let hash = 0
  // Only the shift is cut to 32 bits; the sum stays exact.
  for (let place = 0; place < name.length; place++) hash = name.charCodeAt(place) + ((hash << 5) - hash)
  return colors[Math.abs(hash) % colors.length]!
}
