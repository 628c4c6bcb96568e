/**
 * Sample figures for a monthly chart of income and expense, built by a helper that derives each
 * balance so that the three amounts of a month agree.
 */
interface MonthRecord {
  month: string
  totalAmt: number
  totalPay: number
  totalIncome: number
}

/**
 * The balance may be negative: February has 41,200 − 68,900 = −27,700.
 */
const record = (month: string, totalIncome: number, totalPay: number): MonthRecord => ({
  month,
  totalAmt: totalIncome - totalPay,
  totalPay,
  totalIncome,
})

/** A year's income and expense, month by month. */
export const feeList = [
  record('01', 86_400, 52_300),
  record('02', 41_200, 68_900),
  record('03', 152_000, 97_450.5),
  record('04', 303_001, 188_000),
  record('05', 120_800, 76_000),
  record('06', 98_000, 0),
  record('07', 0, 0),
  record('08', 175_600, 143_210),
  record('09', 214_000, 166_500),
  record('10', 88_000, 91_300),
  record('11', 132_500, 64_000),
  record('12', 56_700, 23_800),
]
