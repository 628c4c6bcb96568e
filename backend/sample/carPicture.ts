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

/**
 * Not in the order written above: JavaScript puts keys that are plain integers first, so '14' and
 * '19' come before '01'.
 */
export const paintCodes = Object.keys(paints)

/**
 * Both outlines share their ground line and the places of the wheels, so that one pair of wheels
 * fits either body.
 */
const sedan = 'M14 66c0-10 5-14 16-16l18-3 17-15c4-3 8-5 14-5h26c7 0 11 2 15 6l14 14 15 3c8 2 11 6 11 14v6H14z'
const suv = 'M14 66c0-10 4-15 14-17l16-3 14-18c3-4 7-6 13-6h34c6 0 10 2 13 7l11 17 18 3c9 2 12 7 12 15v6H14z'

/** A picture of a car, from either side, as a stand-in for the photos that a real back end keeps. */
export function carPicture(color: string, isSuv: boolean, isOtherSide = false) {
  // An unknown colour code is painted like '19'.
  const paint = paints[color] ?? paints['19']!
  const glass = isSuv
    ? 'M52 45l12-15c2-2 4-3 7-3h14v18zM90 27h14c4 0 7 1 9 5l7 13H90z'
    : 'M56 46l14-12c2-1 5-2 8-2h10v14zM93 32h12c4 0 7 1 10 4l9 10H93z'
  // Two circles, tyre and rim, around the same centre.
  const wheel = (x: number) =>
    `<circle cx="${x}" cy="72" r="12" fill="#23262b"/><circle cx="${x}" cy="72" r="6.5" fill="#c9ced6"/>`
  // The other side is the same drawing mirrored: x becomes 170 - x instead of x + 10. The front
  // wheel or rear wheel at 42 thus lands at 128 rather than 52. Wheels and glass lie inside the
  // group and turn with the body.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 120"><defs><linearGradient id="s" x2="0" y2="1"><stop stop-color="#dfe7f0"/><stop offset=".68" stop-color="#f3f6f9"/><stop offset=".68" stop-color="#c3cbd5"/><stop offset="1" stop-color="#aeb8c4"/></linearGradient></defs><path fill="url(#s)" d="M0 0h180v120H0z"/><ellipse cx="92" cy="97" rx="76" ry="6" opacity=".22"/><g transform="${isOtherSide ? 'translate(170 14) scale(-1 1)' : 'translate(10 14)'}"><path fill="${paint}" stroke="#0002" d="${isSuv ? suv : sedan}"/><path fill="#3d4854" d="${glass}"/><path fill="#fff8" d="M16 60h12v4H15zM148 58h7v5h-7z"/>${wheel(42)}${wheel(126)}</g></svg>`
  // The encoding is needed because a bare # of a colour would end the data and begin a fragment.
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}

/**
 * Has the same view box as carPicture, so both fill a frame of the same shape.
 */
const cockpit = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 180 120"><path fill="#dfe7f0" d="M0 0h180v52H0z"/><path fill="#2b2e33" d="M0 46q90-18 180 0v74H0z"/><path fill="#3d4148" d="M0 60q90-16 180 0v18H0z"/><rect x="74" y="50" width="42" height="22" rx="3" fill="#7fa8d6"/><path fill="#1d2025" d="M84 78h22v42H84z"/><circle cx="95" cy="96" r="5" fill="#9aa0a8"/><circle cx="42" cy="78" r="25" fill="none" stroke="#14161a" stroke-width="6"/><circle cx="42" cy="78" r="8" fill="#565c65"/><path stroke="#565c65" stroke-width="5" d="M18 78h48M42 78v23"/><path fill="#6b4a33" d="M120 92h52v28h-58z"/></svg>`

/** The inside of any car. */
export const insidePicture = `data:image/svg+xml,${encodeURIComponent(cockpit)}`
