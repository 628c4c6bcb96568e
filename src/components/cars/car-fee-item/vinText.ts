/** The first of several VINs, with how many cars there are. */
export function vinText(vins = '', carNum?: number) {
  const all = vins.split(',')
  return all.length > 1 ? `${all[0]} 等${carNum || all.length}辆车` : vins
}
