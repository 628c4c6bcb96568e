/** What is paid for: "01" cars, "02" fees. */
export type Kind = '01' | '02'

export const kinds: { name: string; value: Kind }[] = [
  { name: '购车付款', value: '01' },
  { name: '费用付款', value: '02' },
]

const states = { U: '未付款', P: '付款处理中', S: '已付款', N: '已取消' }
type State = keyof typeof states

/** What is paid for, then how far that has come. */
export type PaymentTab = `${Kind}${State}`

/** Fees begin with a payment that waits to be handled. */
export const tabsOf = (kind: Kind) =>
  Object.entries(states)
    .map(([status, name]) => ({ name, value: (kind + status) as PaymentTab }))
    .filter(({ value }) => value !== '02U')

export const partsOf = (tab: PaymentTab) => ({ jrnBigType: tab.slice(0, 2) as Kind, status: tab.slice(2) as State })
