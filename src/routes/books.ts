import type { CarProfitFilter, JournalExport, JournalView } from '@/api/bookkeeping'
import type { StockCar } from '@/api/inventory'
import { filterPage, page } from './page'

/** A fee item or a way to pay: one that is stored, or a new one of a catalogue. */
interface BookItem {
  id?: string
  back?: 'update'
  catalogTyp?: string
  feeFlag?: 'pay'
}

/** An entry of the books, or a new one, for a car if one is given. */
interface BookEntry {
  id?: string
  back?: 'update'
  /** "none": its counterpart isn't led to */
  type?: 'none'
  carOrderNo?: string
  carBrand?: string
}

/** A month, or days, or today, this month or this year; and which kind of entries. */
interface JournalPeriod {
  typ?: string
  startDate?: string
  endDate?: string
  year?: string
  month?: string
  /** code of the chart that leads here */
  type?: string
  feeType?: string
  /** the trading body that bears or gets the money */
  body?: string
  custFeeId?: string
  cateType?: string
}

interface Chart {
  val: string
}

/** Bookkeeping. */
export const books = {
  'pages/accountMent/index': page<{}>({ title: '记账管理', button: { icon: 'settings' } }),
  'pages/accountMent/accSet/index': page<{}>({ title: '记账设置' }),
  /** Nothing in the app opens it. */
  'pages/accountMent/accSet/feeItem': page<{}>({ title: '费用项设置' }),
  'pages/accountMent/accSet/carFeeAdd/feeMent': page<{ catalogTyp: string }>({
    title: '费用项管理',
    button: { text: '新增' },
  }),
  'pages/accountMent/accSet/carFeeAdd/feeAdd': page<BookItem>({ title: '新增/编辑费用项', button: { text: '删除' } }),
  /** Nothing in the app opens it. */
  'pages/accountMent/accSet/newlyAdded': page<{}>({ title: '新增编辑付款项' }),
  'pages/accountMent/accSet/payMode': page<{ catalogTyp: string; feeNm: string }>({ button: { text: '新增' } }),
  'pages/accountMent/remeBrushstroke': page<BookEntry>({ title: '记一笔', button: { text: '删除' } }),
  'pages/accountMent/runningWater': page<JournalPeriod>({ title: '流水', button: { icon: 'more' } }),
  'pages/accountMent/queryPages': filterPage<JournalView>({ title: '流水筛选' }),
  'pages/accountMent/carSelect': page<{ carSts?: string; carAge?: string }, StockCar>({ title: '选择关联车辆' }),
  'pages/accountMent/profitMode/list': page<{ startDate?: string; endDate?: string }>({ title: '单车利润' }),
  'pages/accountMent/profitMode/queryPages': filterPage<CarProfitFilter>({
    title: '筛选',
  }),
  'pages/accountMent/profitMode/detail': page<{ carOrderNo: string }>({ title: '单车利润详情' }),
  'pages/accountMent/downWater': page<{}, never, { record: JournalExport }>({ title: '下载流水', answers: true }),
  'pages/accountMent/chartStatistics/index': page<{}>({ title: '图表统计' }),
  'pages/accountMent/chartStatistics/chartDetail': page<Chart>({}),
  'pages/accountMent/chartStatistics/chartDetailCar': page<Chart>({}),
  'pages/accountMent/chartStatistics/chartDetailYear': page<Chart>({}),
  'pages/accountMent/chartStatistics/chartDetailMonth': page<Chart & { year?: string; month?: string; body?: string }>(
    {},
  ),
  'pages/accountMent/chartStatistics/chartDetailpay': page<Chart>({}),
  'pages/accountMent/remeBrushstrokeDetail': page<BookEntry>({ title: '记一笔' }),
}
