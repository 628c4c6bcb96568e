/** Body colours by colour code, for drawing a car. */
const paints: Record<string, string> = {
  '01': '#b9bec5',
  '02': '#6d7278',
  '03': '#2b2e33',
  '04': '#eef1f4',
  '05': '#b8323a',
  '06': '#3b62ad',
  '14': '#6c4828',
  '19': '#9a9fa6',
}

export const paintCodes = Object.keys(paints)

const sedan = 'M14 66c0-10 5-14 16-16l18-3 17-15c4-3 8-5 14-5h26c7 0 11 2 15 6l14 14 15 3c8 2 11 6 11 14v6H14z'
const suv = 'M14 66c0-10 4-15 14-17l16-3 14-18c3-4 7-6 13-6h34c6 0 10 2 13 7l11 17 18 3c9 2 12 7 12 15v6H14z'

/** A picture of a car, as a stand-in for the photos that a real back end keeps. */
export function carPicture(color: string, isSuv: boolean) {
  const paint = paints[color] ?? paints['19']!
  const glass = isSuv
    ? 'M52 45l12-15c2-2 4-3 7-3h14v18zM90 27h14c4 0 7 1 9 5l7 13H90z'
    : 'M56 46l14-12c2-1 5-2 8-2h10v14zM93 32h12c4 0 7 1 10 4l9 10H93z'
  const wheel = (x: number) =>
    `<circle cx="${x}" cy="72" r="12" fill="#23262b"/><circle cx="${x}" cy="72" r="6.5" fill="#c9ced6"/>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 120"><defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="#dfe7f0"/><stop offset=".68" stop-color="#f3f6f9"/><stop offset=".68" stop-color="#c3cbd5"/><stop offset="1" stop-color="#aeb8c4"/></linearGradient></defs><path fill="url(#s)" d="M0 0h180v120H0z"/><ellipse cx="92" cy="97" rx="76" ry="6" opacity=".22"/><g transform="translate(10 14)"><path fill="${paint}" stroke="#0002" d="${isSuv ? suv : sedan}"/><path fill="#3d4854" d="${glass}"/><path fill="#fff8" d="M16 60h12v4H15zM148 58h7v5h-7z"/>${wheel(42)}${wheel(126)}</g></svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}
