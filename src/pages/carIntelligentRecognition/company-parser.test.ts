/*
 * Checks what the parser finds in pasted company details, one text per case. The cases cover
 * labels that resemble each other, two particulars in one line, and the lengths an account number
 * may have. Each case lists only what must be found, and the test works out the rest of the
 * result.
 */
import { expect, test } from 'vitest'
import type { CompanyInfo } from '@/api/recognition'
import { parseDetailedCompanyInfo } from './company-parser'

const company = '苏州恒达商贸有限公司'
const address = '苏州工业园区电子产业园5幢'

/**
 * Spaces are removed before a line is read, so `1001 010-88888888` becomes `1001010-88888888`; the
 * known area code 010 still leaves 1001 to the address. An account of 14 digits is ignored and
 * doesn't replace the 15 digits found a line earlier.
 */
const cases: [text: string, found: Partial<CompanyInfo>][] = [
  [
    `公司名称:${company}\n纳税人识别号: 9132 0594MA1P400332\n\n地址、电话:${address} 13862100456\n开户行及行号:工商银行园区支行102305002019`,
    {
      companyName: company,
      taxNumber: '91320594MA1P400332',
      address,
      phone: '13862100456',
      bankName: '工商银行园区支行',
      bankNumber: '102305002019',
      bankInfo: '工商银行园区支行102305002019',
    },
  ],
  [
    `名称：${company}\r\n税号：91320594MA1P400332\r\n单位地址：${address}\r\n开户银行：工商银行\r\n银行账户：6222-0202-0000-1234567\r\n银行行号：102305002019`,
    {
      companyName: company,
      taxNumber: '91320594MA1P400332',
      address,
      bankName: '工商银行',
      bankAccount: '6222-0202-0000-1234567',
      bankNumber: '102305002019',
    },
  ],
  // Only the label tells what a line is, and the most general one counts last.
  ['公司：上海行号网站建设有限公司', { companyName: '上海行号网站建设有限公司' }],
  [`公司电话：021-58881234\n公司税号：91320594MA1P400332`, { phone: '021-58881234', taxNumber: '91320594MA1P400332' }],
  [
    `单位：${company}\n公司法人：沈国栋\n地址：恒达公司大楼\n${company}`,
    { companyName: company, address: '恒达公司大楼' },
  ],
  [`发票抬头：${company}\n抬头类型：企业单位`, { companyName: company }],
  // Two things in one line
  [`地址:${address} 联系电话:021-58881234`, { address, phone: '021-58881234' }],
  [`电话：021-58881234 地址：${address}`, { address, phone: '021-58881234' }],
  [`地址电话：${address}`, { address }],
  ['地址、电话：建国路88号1001 010-88888888', { address: '建国路88号1001', phone: '010-88888888' }],
  ['地址、电话：星湖街328号 051262880016', { address: '星湖街328号', phone: '051262880016' }],
  [`电话、地址：13800138000 ${address}`, { address: `13800138000${address}` }],
  [
    '开户行及账号：工商银行园区支行 1102020409000123456',
    { bankName: '工商银行园区支行', bankAccount: '1102020409000123456' },
  ],
  // Banks number their accounts with 12 or with 15 to 21 digits
  ['账号：110202040900012\n银行账号：11020204090001', { bankAccount: '110202040900012' }],
  ['账号：4563 5820 1234', { bankAccount: '456358201234' }],
  [
    '开户行及账号：建设银行园区支行 32250198823600001234',
    { bankName: '建设银行园区支行', bankAccount: '32250198823600001234' },
  ],
  ['银行账号：325605000018010123456', { bankAccount: '325605000018010123456' }],
  [company, {}],
  ['', {}],
]

test.each(cases)('%s', (text, found) => {
  // Fields that weren't found are null and are dropped here, so anything found beyond the listed
  // fields makes the case fail. `parsed` must be true exactly when a company name is expected.
  const all = Object.entries(parseDetailedCompanyInfo(text)).filter(([, value]) => value !== null)
  expect(Object.fromEntries(all)).toEqual({ ...found, raw: text, parsed: 'companyName' in found })
})
