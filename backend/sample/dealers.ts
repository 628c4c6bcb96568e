interface Trader {
  traderId: string
  traderName: string
}

/** What tells the sample companies' cars apart. */
export interface Dealer {
  compId: string
  /** first of the running numbers */
  first: number
  vin: string
  plate: string
  /** who buys and sells: a body, or the person for private cars */
  body: Trader
  person: Trader
  /** who brokers its cars */
  brokerId: string
  staff: { id: string; name: string }[]
  /** who recondition the cars */
  mechanics: string[]
  places: string[]
  /** its stores, by department */
  stores: string[]
  carSources: string[]
  customerSources: string[]
}

export const fullEdition: Dealer = {
  compId: 'C1001',
  first: 1001,
  vin: 'AB',
  plate: '沪',
  body: { traderId: 'T101', traderName: '安行名车（上海）有限公司' },
  person: { traderId: 'T111', traderName: '陈立' },
  brokerId: 'T102',
  staff: [
    { id: 'U1', name: '陈立' },
    { id: 'U2', name: '王一帆' },
  ],
  mechanics: ['U19', 'U20'],
  places: ['A区12', 'A区03', 'B区07', 'C区01', '整备车间2号位', ''],
  stores: ['D15', 'D16', 'D15'],
  carSources: ['101', '102', '103', '104'],
  customerSources: ['111', '112', '113', '114'],
}

export const standardEdition: Dealer = {
  compId: 'C1002',
  first: 2001,
  vin: 'CB',
  plate: '苏',
  body: { traderId: 'T201', traderName: '苏州顺驰二手车经纪有限公司' },
  person: { traderId: 'T211', traderName: '沈佳' },
  brokerId: 'T202',
  staff: [{ id: 'U3', name: '沈佳' }],
  mechanics: ['U31'],
  places: ['', '吴中店'],
  stores: ['D21'],
  carSources: ['201'],
  customerSources: ['211'],
}
