/*
 * Checks the record's row tables without a browser. `read` keeps the rows that a record shows,
 * filters them by a part of their label and joins label and text, so one table of cases covers
 * purchase, seller, buyer, sale and contracts. A second table checks the line that describes a
 * payee.
 */
import { expect, test } from 'vitest'
import type { PayeeRow } from '@/api/payee'
import { type RecordRow, shownRows, textOf } from '@/components/shapes/car-record-rows/recordRows'
import { payeeLine } from './purchase/contract'
import { moneyRows as purchaseMoney } from './purchase/money'
import { sellerRows } from './purchase/seller'
import { buyerRows } from './sale/buyer'
import { contracts } from './sale/contracts'
import { moneyRows as saleMoney } from './sale/money'

/** A shown row by its label, or those whose labels hold a text. */
const read = (rows: RecordRow<never>[], record: object, wanted: string) =>
  shownRows(rows, record as never)
    .filter(({ label }) => label.includes(wanted))
    .map((row) => `${row.label} ${textOf(row, record as never)}`.trim())

// Each case gives a title, the rows, a record, the wanted part of a label and the expected lines.
// An empty part matches every label, so an empty result then means that nothing is shown at all. A
// row without text reads as its label alone, because `read` trims the line. `never` lets rows for
// different kinds of record share one column.
test.each<[string, RecordRow<never>[], object, string, string[]]>([
  ['a price that is missing', purchaseMoney, {}, '采购价', ['采购价(元) 0.00']],
  ['a price that is hidden', purchaseMoney, { purcPrice: '-1' }, '采购价', []],
  ['a rate that is hidden', purchaseMoney, { feeRatio: -1 }, '费率', []],
  ['a remark', purchaseMoney, { purcRemark: '急售' }, '采购备注', ['采购备注 急售', '采购备注 点击查看']],
  ['no broker', purchaseMoney, { delegateSettleAmt: 1, ownerAccProperty: 'PUBLIC' }, '经纪', []],
  ['a seller abroad', sellerRows, { sellerTyp: 'P', sellerCerType: 'PASSPORT' }, '手持', ['手持证件照']],
  [
    'a company that sells on paper',
    sellerRows,
    { sellerTyp: 'C', purcSignMethod: 'OFFLINE', legalNm: '周敏' },
    '法人',
    ['是否使用法人签约', '法人名称 周敏', '法人证件号', '法人联系电话'],
  ],
  ['a company that buys on paper', buyerRows, { buyerTyp: 'C', legalNm: '周敏' }, '法人', ['是否使用法人签约']],
  ['a buyer who isn’t known', buyerRows, { transOwnerFlg: 'N' }, '', []],
  ['nothing to deduct', saleMoney, { deductionAmt: '0.00' }, '抵扣', []],
  [
    'a date for the seller',
    saleMoney,
    { sellDt: '20260818103000', sellPersonFlg: true },
    '日期',
    ['出售日期 2026-08-18'],
  ],
  [
    'a date that has its dashes',
    saleMoney,
    { sellDt: '2026-12-03', sellPersonFlg: true },
    '日期',
    ['出售日期 2026-12-03'],
  ],
  ['a date for others', saleMoney, { sellDt: '20260818' }, '日期', []],
  ['a hidden date', saleMoney, { sellDt: '-1', sellPersonFlg: true }, '日期', []],
  ['a sale that isn’t signed', contracts.销售合同信息!, { ordFiles: [] }, '', []],
])('%s', (_, rows, record, wanted, shown) => expect(read(rows, record, wanted)).toEqual(shown))

// The level gives "完整信息-" and type "05" gives "企业收款-"; of the number, the last four digits remain,
// 3456. A number as short as "123" stays whole. Without level and type the line keeps its leading
// space.
test.each<[Partial<PayeeRow>, string]>([
  [
    { recAcctInfoType: 'COMPLETE', recAcctType: '05', acctNo: '6222021001123456' },
    '完整信息-企业收款- 周敏(招商银行 3456)',
  ],
  [{ acctNo: '123' }, ' 周敏(招商银行 123)'],
])('a payee reads as it should', (payee, line) => {
  // The case is spread last, so its fields replace the defaults.
  expect(payeeLine({ id: '1', recName: '周敏', acctBnk: '招商银行', acctNo: '', ...payee })).toBe(line)
})
