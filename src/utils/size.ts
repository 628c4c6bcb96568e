const screenWidth = 750
const widestApp = 560

/** A size given in rpx, of which 750 are the screen's width, as CSS. Other sizes stay as they are. */
export function cssSize(size: string | number) {
  const rpx = String(size).match(/^(-?[\d.]+)rpx$/)?.[1]
  if (!rpx) return typeof size === 'number' ? `${size}px` : size
  const share = Number(rpx) / screenWidth
  return `min(${share * 100}vw, ${share * widestApp}px)`
}
