const drawn = (width: number, content: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 60" font-family="sans-serif" font-weight="600">${content}</svg>`,
  )}`

const seal = (letters: string, color: string) =>
  `<circle cx="30" cy="30" r="28" fill="${color}"/><text x="30" y="37" font-size="20" fill="#fff" text-anchor="middle">${letters}</text>`

/** The badge of a brand: its first two characters. */
export const badge = (name: string) => drawn(60, seal(name.slice(0, 2), '#3d4854'))

/** A badge with the whole name beside it. */
export const wordmark = (name: string, color: string) =>
  drawn(
    76 + name.length * 28,
    `${seal(name.slice(0, 1), color)}<text x="70" y="40" font-size="28" fill="#2c3a4b">${name}</text>`,
  )
