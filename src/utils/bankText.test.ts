/*
 * Reads accounts out of pasted chat texts with `parse`, then checks the helpers for bank names,
 * validation and grouped numbers. Much of the large table is about where an account number ends
 * and what may stand behind it, so a change to one pattern of the parser can shift cases that look
 * unrelated. Near the end the output of `format` goes back through `parse`, which ties the two
 * together.
 */
import { expect, test } from 'vitest'
import { bankNamedIn, format, formatAccountNumber, parse, validate } from './bankText'

/**
 * Each case names only the parts it expects. The rest must stay empty, so a part found by mistake
 * fails too.
 */
const empty = { accountName: '', accountNumber: '', bankName: '', branchName: '' }

// Behind a card of 16 digits in groups, one to three more digits count as its last group unless
// they look like the start of an amount or a phone number. In '6222 0210 0112 3456 5000元' the 500
// is tried and dropped because another digit follows, which leaves 16 digits. '789 万小明' keeps its
// 789, since 万 speaks for an amount only right behind the digits. A card written in one piece ends
// with that piece, so the 500 after '6225880212345678' isn't even tried.
test.each([
  [
    'a message with labels',
    '户名：张伟民\r\n账号: 6222 0210 0112 3456 789\n开户行　中国工商银行\n',
    { accountName: '张伟民', accountNumber: '6222021001123456789', bankName: '中国工商银行' },
  ],
  [
    'the first name and branch, the last number',
    '收款人 甲\n姓名 乙\n卡号 1234567890123\n银行卡 6222021001123456\n支行 一\n分行 二',
    { accountName: '甲', accountNumber: '6222021001123456', branchName: '一' },
  ],
  [
    'a message on one line',
    '户名：张伟民 账号：6222 0210 0112 3456 789，开户行：中国工商银行',
    { accountName: '张伟民', accountNumber: '6222021001123456789', bankName: '中国工商银行' },
  ],
  [
    'a message on one line without colons',
    '户名 张伟民 账号 6222 0210 0112 3456 789 开户行 中国工商银行 支行 静安支行',
    {
      accountName: '张伟民',
      accountNumber: '6222021001123456789',
      bankName: '中国工商银行',
      branchName: '静安支行',
    },
  ],
  ['wide blanks between groups', '账号：6222　0210　0112　3456　789', { accountNumber: '6222021001123456789' }],
  ['no-break blanks', '账号：6222\u00a00210\u00a00112\u00a03456\u00a0789', { accountNumber: '6222021001123456789' }],
  ['a number after the name of its bank', '中国工商银行 6222021001123456789', { accountNumber: '6222021001123456789' }],
  [
    'a number after a name',
    '姓名 张伟民 6222 0210 0112 3456',
    { accountName: '张伟民', accountNumber: '6222021001123456' },
  ],
  ['a branch that is labelled as one of a bank', '开户行支行：静安支行', { bankName: '静安支行' }],
  ['a labelled number without digits', '账号：见附件\n6222021001123456', {}],
  ['a card in groups', '6222 0210 0112 3456', { accountNumber: '6222021001123456' }],
  ['a long number in one', '转到6222021001123456789，谢谢', { accountNumber: '6222021001123456789' }],
  ['a long number in groups', '6222-0210-0112-3456-789', { accountNumber: '6222021001123456789' }],
  ['a phone number after it', '6222021001123456 13800000001', { accountNumber: '6222021001123456' }],
  ['a phone number in groups after it', '6222 0210 0112 3456\n138 0000 0001', { accountNumber: '6222021001123456' }],
  ['a company account in groups', '帐号：3105 0174 5151 0000 0123', { accountNumber: '31050174515100000123' }],
  ['a label without a colon', '账号1001 2345 6789 0123 456', { accountNumber: '1001234567890123456' }],
  [
    'such a label on one line',
    '户名 捷运公司 对公账户3100 6601 2345 6789 0123 4 开户行 交通银行',
    { accountName: '捷运公司', accountNumber: '310066012345678901234', bankName: '交通银行' },
  ],
  ['the holder of an account', '对公账户：捷运公司\n310066012345678901234', { accountNumber: '310066012345678901234' }],
  ['a company account without a label', '建设银行 3105 0174 5151 0000 0123', { accountNumber: '31050174515100000123' }],
  ['an amount after a card', '6222 0210 0112 3456 5000元', { accountNumber: '6222021001123456' }],
  [
    'a phone number behind an account',
    '账号：6222 0210 0112 3456 789 电话13800000001',
    { accountNumber: '6222021001123456789' },
  ],
  [
    'an amount in words behind a card',
    '顾晓雯 招商银行 6225 8802 1234 5678 2000块定金',
    { accountNumber: '6225880212345678' },
  ],
  [
    'an amount on one line with labels',
    '户名：顾晓雯 卡号：6225 8802 1234 5678 2000元 开户行：招商银行',
    { accountName: '顾晓雯', accountNumber: '6225880212345678', bankName: '招商银行' },
  ],
  ['an amount with a comma', '卡号 6225880212345678 2,000', { accountNumber: '6225880212345678' }],
  ['a small amount behind a card in one', '6225880212345678 500 定金', { accountNumber: '6225880212345678' }],
  [
    'a phone number in groups behind a card',
    '6225 8802 1234 5678 138 0000 0001',
    { accountNumber: '6225880212345678' },
  ],
  [
    'a phone number without a word behind a long card',
    '卡号：6222 0210 0112 3456 789 13800000001',
    { accountNumber: '6222021001123456789' },
  ],
  ['a name that reads like an amount', '6222 0210 0112 3456 789 万小明', { accountNumber: '6222021001123456789' }],
  [
    'a comma and a phone number behind a company account',
    '建设银行 3105 0174 5151 0000 0123, 13800000001',
    { accountNumber: '31050174515100000123' },
  ],
  ['no card at all', '13800000001\n张伟民', {}],
])('a pasted text: %s', (_, text, found) => {
  // The number is first searched in the whole text, then a labelled one replaces it, even by
  // nothing: '账号：见附件' has no digits, so the card on the next line is lost again.
  expect(parse(text)).toEqual({ ...empty, ...found })
})

/**
 * Without colons a label is known only by consisting wholly of the words in `wholeLabel`, as 开户行支行
 * does of 开户, 行 and 支行. One that doesn't would stay part of the name.
 */
const otherLabels =
  '账号 卡号 银行账号 银行卡号 银行卡 银行账户 账户号码 账号编号 开户行 银行 银行名称 开户银行 所属银行 发卡行 银行机构 支行 开户支行 支行名称 分行 开户行支行 网点名称 分行名称'
test('a name ends where any other label begins', () => {
  for (const label of otherLabels.split(' ')) expect(parse(`户名 张伟民 ${label} 甲`).accountName, label).toBe('张伟民')
})

test.each([
  ['中国建设银行上海徐汇支行', '中国建设银行'],
  ['建行卡，建设银行徐汇支行', '中国建设银行'],
  ['中国银行苏州分行', '中国银行'],
  ['苏州银行园区支行', ''],
])('%s is a branch of %s', (text, bank) => {
  // 中国 is left out of the search only where three or more characters follow. 中国建设银行 is thus found
  // by 建设银行, but 中国银行 must stand there in full, or 苏州银行 would match it by 银行.
  expect(bankNamedIn(text, ['中国银行', '中国建设银行', '招商银行'])).toBe(bank)
})

test('an account is checked and written as a text that can be read again', () => {
  // An empty number gives one message, not the one about its format as well, and an empty branch
  // gives none.
  expect(validate(empty).errors).toEqual(['户名不能为空', '账号不能为空', '开户行不能为空'])
  // Name and bank are each one character over their limits of 30 and 50.
  const wrong = { accountName: '名'.repeat(31), accountNumber: '12345', bankName: '行'.repeat(51), branchName: '' }
  expect(validate({ ...wrong, branchName: wrong.bankName }).errors).toEqual([
    '户名长度超过限制（最大30字符）',
    '账号格式不正确 (应为12-19位数字)',
    '开户行名称过长',
    '支行名称过长',
  ])
  const account = { ...empty, accountName: '张伟民', accountNumber: '6222021001123456789', bankName: '中国工商银行' }
  expect(validate(account)).toEqual({ isValid: true, errors: [] })
  expect(format(account)).toBe(
    '银行账户信息:\n户名：张伟民\n账号：6222 0210 0112 3456 789\n开户行：中国工商银行\n支行：无',
  )
  // The heading line has no value behind its colon and is skipped. An empty branch doesn't survive
  // the round trip: it is written as 无 and read back as that text.
  expect(parse(format(account))).toEqual({ ...account, branchName: '无' })
})

// The size 5 holds for 17 digits, which give 5, 5, 5 and 2, but 16 digits fall into fours whatever
// size is asked for. A text without digits gives an empty one.
test.each([
  ['', ' ', 4, ''],
  ['无', ' ', 4, ''],
  ['6222-0210-0112-3456', '-', 5, '6222-0210-0112-3456'],
  ['12345678901234567', '-', 5, '12345-67890-12345-67'],
])('the number %j in groups', (number, separator, size, text) => {
  expect(formatAccountNumber(number, separator, size)).toBe(text)
})
