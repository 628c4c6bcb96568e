import { type PosterItem, posterSize, type TextItem } from './items'

/** pixels of a unit */
const unit = 8

type Brush = CanvasRenderingContext2D

/** From this size on texts are names, prices and headings. */
const boldFrom = 4.5

const tick = '✅'

/** The mark before a text, since each phone has another picture for it, and some have none. */
function drawTick(brush: Brush, x: number, y: number, side: number) {
  brush.save()
  brush.translate(x, y - side * 0.88)
  brush.scale(side, side)
  brush.lineJoin = 'round'
  brush.strokeStyle = '#21a366'
  brush.lineWidth = 0.5
  brush.strokeRect(0.25, 0.25, 0.5, 0.5)
  brush.strokeStyle = '#fff'
  brush.lineWidth = 0.14
  brush.stroke(new Path2D('M.23 .52 .43 .72 .78 .3'))
  brush.restore()
}

function drawText(brush: Brush, { content, x, y, size, color, align, maxWidth }: TextItem) {
  const hasTick = content.startsWith(tick)
  const words = hasTick ? content.slice(tick.length) : content
  const setSize = (pixels: number) => (brush.font = `${size < boldFrom ? 400 : 700} ${pixels}px sans-serif`)
  setSize(size * unit)
  const width = brush.measureText(words).width + (hasTick ? size * unit : 0)
  const pixels = size * unit * Math.min(1, (maxWidth * unit) / width)
  setSize(pixels)
  if (hasTick) drawTick(brush, x * unit, y * unit, pixels)
  brush.fillStyle = color
  brush.textAlign = align ?? 'left'
  brush.fillText(words, x * unit + (hasTick ? pixels : 0), y * unit)
}

async function drawItem(brush: Brush, item: PosterItem) {
  if (item.type === 'text') return drawText(brush, item)
  const place = [item.x * unit, item.y * unit, item.width * unit, item.height * unit] as const
  if (item.type === 'image') {
    const picture = new Image()
    picture.src = item.content
    await picture.decode()
    return brush.drawImage(picture, ...place)
  }
  const { toCanvas } = await import('qrcode')
  const code = document.createElement('canvas')
  await toCanvas(code, item.content, { width: 300, margin: 1, errorCorrectionLevel: 'L' })
  brush.drawImage(code, ...place)
  free(code)
}

/** Some phones keep the memory of a canvas long after it has gone. */
const free = (canvas: HTMLCanvasElement) => Object.assign(canvas, { width: 0, height: 0 })

async function draw(items: PosterItem[]) {
  const canvas = document.createElement('canvas')
  canvas.width = posterSize.width * unit
  canvas.height = posterSize.height * unit
  try {
    const brush = canvas.getContext('2d')!
    brush.fillStyle = '#fff'
    brush.fillRect(0, 0, canvas.width, canvas.height)
    for (const item of items) await drawItem(brush, item)
    const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9))
    if (!file) throw new Error('the poster could not be drawn')
    return file
  } finally {
    free(canvas)
  }
}

let last: Promise<unknown> = Promise.resolve()

/**
 * Gives a poster as a JPG file. One is drawn after the other, so that the page goes on answering taps; only an urgent
 * one doesn't wait. What nobody wants any more when its turn comes isn't drawn.
 */
export function drawPoster(items: PosterItem[], isUrgent: boolean, isWanted: () => boolean) {
  if (isUrgent) return draw(items)
  const poster = last.then(() => (isWanted() ? draw(items) : undefined))
  last = poster.catch(() => undefined)
  return poster
}
