/** A poster is 100 units wide and 170 high; all places and sizes are told in them. */
export const posterSize = { width: 100, height: 170 }

interface Box {
  x: number
  y: number
  width: number
  height: number
}

export interface TextItem {
  type: 'text'
  content: string
  /** its left end, or its middle when it is centred */
  x: number
  /** of the line on which it stands */
  y: number
  size: number
  color: string
  align?: 'center'
  /** a longer text is drawn smaller */
  maxWidth: number
}

/** What a poster shows, each over the earlier ones. A QR code holds its content, a picture has it as its address. */
export type PosterItem = TextItem | (Box & { type: 'image' | 'qr'; content: string })

export const image = (content: string): PosterItem => ({ type: 'image', content, x: 0, y: 0, ...posterSize })

export const qrCode = (content: string, x: number, y: number, side: number): PosterItem => ({
  type: 'qr',
  content,
  x,
  y,
  width: side,
  height: side,
})

/** Unless told otherwise it keeps the same distance from both sides of the poster. */
export function text(content: string, x: number, y: number, size: number, color: string, maxWidth = 100 - 2 * x) {
  return { type: 'text', content, x, y, size, color, maxWidth } satisfies TextItem
}

export function centred(
  content: string,
  x: number,
  y: number,
  size: number,
  color: string,
  maxWidth = 2 * Math.min(x, 100 - x) - 12,
) {
  return { ...text(content, x, y, size, color, maxWidth), align: 'center' } satisfies TextItem
}

interface Grid {
  y: number
  perRow: number
  /** from one text to the next, and from one row to the next */
  steps: [number, number]
  size: number
}

/** Texts side by side, row after row. */
export const grid = (texts: string[], { y, perRow, steps: [across, down], size }: Grid) =>
  texts.map((content, place) => {
    const x = 10 + (place % perRow) * across
    return text(content, x, y + Math.floor(place / perRow) * down, size, '#000000', Math.min(across - 1, 93 - x))
  })

interface Block {
  x: number
  y: number
  /** from one line to the next */
  gap: number
  size: number
  /** characters of a line */
  length?: number
  /** the most lines; what is left out shows as dots */
  lines?: number
}

/** A long text in lines of equally many characters. */
export function block(content: string, { x, y, gap, size, length = 26, lines = 6 }: Block) {
  const characters = [...content]
  const all = Array.from({ length: Math.ceil(characters.length / length) }, (_, line) =>
    characters.slice(line * length, (line + 1) * length).join(''),
  )
  const shown = all.slice(0, lines)
  if (all.length > lines) shown.push(`${[...shown.pop()!].slice(0, length - 3).join('')}......`)
  return shown.map((line, place) => text(line, x, y + place * gap, size, '#333', 95 - x))
}
