/**
 * Draws a small contract page as SVG and exports it as a data address, ready to be used as an
 * image source.
 */
const line = (y: number, width = 84) => `<path stroke="#c3cad3" stroke-width="3" d="M18 ${y}h${width}"/>`

/**
 * Five full lines and a shorter last one stand for the text. All start at x = 18, and the full
 * ones end at 102.
 */
const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 160"><path fill="#fff" d="M0 0h120v160H0z"/><text x="60" y="30" text-anchor="middle" font-size="12" font-family="sans-serif">买卖合同</text>${[44, 56, 68, 80, 92].map((y) => line(y)).join('')}${line(104, 50)}<circle cx="86" cy="130" r="14" fill="none" stroke="#d23c3c" stroke-width="2"/><path fill="none" stroke="#2b4a8b" stroke-width="2" d="M20 134c8-14 10 8 16-4s8 8 18-4"/></svg>`

/** A photo of a contract with its signatures. */
export const paperPicture = `data:image/svg+xml,${encodeURIComponent(svg)}`
