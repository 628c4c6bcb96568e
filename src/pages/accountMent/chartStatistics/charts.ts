import type { Amount } from '@/api/amount'
import type { ChartItem, ChartQuery, ChartStatistics } from '@/api/bookkeeping'

type Period = Pick<ChartQuery, 'year' | 'month'>

interface Chart {
  title: string
  page: 'chartDetail' | 'chartDetailCar' | 'chartDetailYear' | 'chartDetailMonth' | 'chartDetailpay'
  /** of time that it tells about */
  unit: 'month' | 'year'
  /** how the first period reads, until the user picks one */
  faceOf: (period: Period) => string
  /** what of the books it counts; the user can choose another `catalogTyp` or `body` */
  filter: Omit<ChartQuery, 'iconType' | keyof Period>
  figuresOf: (statistics: ChartStatistics) => { label: string; amount?: Amount; value?: string; color: string }[]
}

const spent = { label: '总支出', color: 'var(--pay)' }
const earned = { label: '总收入', color: 'var(--collect)' }

const shares = (total: typeof spent): Pick<Chart, 'unit' | 'faceOf' | 'figuresOf'> => ({
  unit: 'month',
  faceOf: ({ year, month }) => `${year}-${month}`,
  figuresOf: ({ totalAmt }) => [{ ...total, amount: totalAmt }],
})

const balances: Pick<Chart, 'filter' | 'figuresOf'> = {
  filter: { feeType: '', body: 'ALL' },
  figuresOf: ({ totalAmt, totalPayAmt, totalIncomeAmt }) => [
    { label: '结余', amount: totalAmt, color: 'var(--balance)' },
    { ...spent, amount: totalPayAmt },
    { ...earned, amount: totalIncomeAmt },
  ],
}

/** The charts in the order of their menu, by the codes of the back end. */
export const charts: Record<string, Chart> = {
  '01': { title: '分类支出', page: 'chartDetail', ...shares(spent), filter: { catalogTyp: '' } },
  '02': { title: '分类收入', page: 'chartDetail', ...shares(earned), filter: { catalogTyp: '' } },
  '03': {
    title: '车辆销量及利润',
    page: 'chartDetailCar',
    unit: 'year',
    faceOf: ({ year }) => String(year),
    filter: { feeType: '' },
    figuresOf: ({ saleNum, totalAmt }) => [
      { label: '总销量', value: saleNum === undefined ? '' : String(saleNum), color: 'var(--balance)' },
      { label: '总利润', amount: totalAmt, color: Number(totalAmt) < 0 ? 'var(--pay)' : 'var(--collect)' },
    ],
  },
  '04': {
    title: '月流水统计',
    page: 'chartDetailYear',
    unit: 'year',
    faceOf: ({ year }) => `${year}年`,
    ...balances,
  },
  '05': {
    title: '日流水统计',
    page: 'chartDetailMonth',
    unit: 'month',
    faceOf: ({ year, month }) => `${year}年${month}月`,
    ...balances,
  },
  '06': { title: '付款方式对比', page: 'chartDetailpay', ...shares(spent), filter: { feeType: '' } },
  '07': { title: '收款方式对比', page: 'chartDetailpay', ...shares(earned), filter: { feeType: '' } },
}

/** Code of the chart that a page draws: the one it is opened for, or else its first. */
export function codeOf(route: string, code = '') {
  const drawn = Object.keys(charts).filter((one) => route.endsWith(`/${charts[one]!.page}`))
  return drawn.includes(code) ? code : drawn[0]!
}

/** The present month or year, unless the opener names a month. */
export function firstPeriod(unit: Chart['unit'], { year, month }: Partial<Period>): Period {
  if (year && month) return { year, month }
  const today = new Date()
  return { year: today.getFullYear(), month: unit === 'month' ? today.getMonth() + 1 : '' }
}

/** How the journal finds the entries behind a share. */
export const journalOf = (
  { iconType: type, catalogTyp: feeType }: ChartQuery,
  { startDate, endDate, custFeeId, cateType }: ChartItem,
) => ({
  startDate: startDate?.slice(0, 10),
  endDate: endDate?.slice(0, 10),
  type,
  ...(feeType !== undefined && { custFeeId, cateType, feeType }),
})
