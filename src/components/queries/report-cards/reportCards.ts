/** A label with its value. */
export type Fact = [label: string, value?: unknown, hint?: string]

export interface ReportTable {
  title?: string
  /** names of its two columns */
  columns?: Fact
  rows: Fact[]
}

/** A figure with its unit; what is missing stays empty, and words have none. */
export const withUnit = (figure: unknown, unit: string) => String(figure ?? '').replace(/\d$/, `$&${unit}`)

/** One event in the life of a car. */
export interface ReportRecord {
  date: string
  /** what matters most of it, beside the date */
  sum?: string
  /** of its head and frame, which tell kinds of records apart */
  color?: string
  rows?: Fact[]
  tables?: ReportTable[]
}

/** A part of a report. What it holds is shown in this order. */
export interface ReportCard {
  title?: string
  /** the car that the report is about, and what tells the report from others */
  car?: { name?: string; lines: Fact[] }
  /** a grade among all there are, the best one first */
  grade?: { names: string[]; reached: number }
  /** what is best seen side by side; a hint explains the value on a tap */
  cells?: Fact[] | null
  rows?: Fact[]
  notes?: string[]
  records?: ReportRecord[]
}
