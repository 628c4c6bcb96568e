const steps = [1, 2, 2.5, 5, 10]

/** Round figures at equal distances, from 0 to the highest value or a little above it. */
export function scaleUpTo(highest: number) {
  if (highest <= 0) return [0, 1]
  const least = highest / 4
  const unit = 10 ** Math.floor(Math.log10(least))
  const step = steps.find((factor) => factor * unit >= least)! * unit
  const count = Math.ceil(highest / step)
  return Array.from({ length: count + 1 }, (_, index) => Number((index * step).toPrecision(6)))
}
