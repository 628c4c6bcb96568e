import type { Party, Step } from './dealModes'

type Point = [x: number, y: number]

/** Boxes of the parties. A trade has one party at most below the others. */
export const boxes: Record<Party, { x: number; y: number; height: number }> = {
  售车人: { x: 32, y: 37, height: 72 },
  交易方: { x: 170, y: 37, height: 72 },
  购车人: { x: 308, y: 37, height: 72 },
  经纪方: { x: 170, y: 145, height: 34 },
  经销商: { x: 170, y: 145, height: 34 },
}

const down: Point[] = [
  [170, 77],
  [170, 124],
]
/** Where arrows run between two parties, in either direction. */
const ways: Record<string, Point[]> = {
  售车人交易方: [
    [68, 37],
    [134, 37],
  ],
  交易方购车人: [
    [206, 37],
    [272, 37],
  ],
  交易方经纪方: down,
  交易方经销商: down,
  购车人经纪方: [
    [308, 77],
    [308, 145],
    [206, 145],
  ],
  售车人购车人: [
    [32, 77],
    [32, 145],
    [308, 145],
    [308, 77],
  ],
}

const wayOf = ({ from, to }: Step) => ways[from + to] ?? ways[to + from]!

/** The arrows of a trade, those between the same two parties one below the other. */
export const linesOf = (steps: Step[]) =>
  steps.map((step) => {
    const way = wayOf(step)
    const beside = steps.filter((other) => wayOf(other) === way)
    const shift = (beside.indexOf(step) - (beside.length - 1) / 2) * 22
    const points = way.map(([x, y]): Point => [x, y + shift])
    if (!ways[step.from + step.to]) points.reverse()

    const [before, tip] = points.slice(-2) as [Point, Point]
    const angle = (Math.atan2(tip[1] - before[1], tip[0] - before[0]) * 180) / Math.PI
    const middle = Math.floor((points.length - 1) / 2)
    const [start, end] = points.slice(middle, middle + 2) as [Point, Point]
    return {
      points: points.join(' '),
      tip: `translate(${tip.join()}) rotate(${angle})`,
      number: { x: (start[0] + end[0]) / 2, y: (start[1] + end[1]) / 2 },
    }
  })
