/** A bank account as people send it to one another: a line for each of its parts, with a label. */
export interface BankText {
  accountName: string
  accountNumber: string
  bankName: string
  branchName: string
}

/** Words by which a label is known. The first row that fits decides: "开户行支行" is a bank. */
const labels: [keyof BankText, RegExp][] = [
  ['accountName', /户名|姓名|收款人/],
  ['accountNumber', /账号|卡号|银行卡|银行账户|账户号码/],
  ['bankName', /开户行|银行|发卡行/],
  ['branchName', /支行|分行|网点名称/],
]

/** Behind the last group of an account. An amount or a phone number that follows the account could look like that group. */
const groupEnd = /(?!\d|\.\d|,\d{3}(?!\d)| ?[元块]|万|[ -]\d{4}[ -]?\d{4}(?!\d))/.source

/** A bank card has 16 to 19 digits, in one or in groups, so a fifth group of four is never its own. */
const card = `62[1-9]\\d(?:\\d{12,15}|(?:[\\s-]*\\d{4}){3}(?:[ -]*\\d{1,3}${groupEnd})?)(?!\\d)`

/** Other accounts have 12 to 21, in one or in groups of four. Only what stands in groups has a fifth one or a short last one. */
const numberForms = [
  card,
  /\d{20,21}/.source,
  `\\d{4}(?:[ -]+\\d{4}){4}(?:[ -]+\\d)?${groupEnd}`,
  `\\d{4}(?:[\\s-]+\\d{4}){2,3}[ -]+\\d{1,3}${groupEnd}`,
  /\d{4}(?:[\s-]*\d{4}){2,3}\d{0,3}/.source,
]
const accountNumber = new RegExp(`(?:^|\\D)(?:${numberForms.join('|')})(?!\\d)`)

/** Of these words a label consists as a whole, by which it is known among others. */
const wholeLabel =
  '(?:用户|对公|收款人|开户|户名|姓名|名称?|[账帐][户号]|卡号?|号码|编号|所属|银行|机构|发卡行|[支分]行|行|网点)+'

/** People also write all parts on one line. */
const partEnd = new RegExp(`\\n|[\\s,，;；]+(?=[^\\s:：\\d]+[:：]|${wholeLabel}(?:\\s|\\d{4}))`)

/** What follows a name or a bank on the same line. */
const numberBehind = /\s*\d[\d\s-]{10,}.*/

/** A label and its value. Between them a colon or a blank may be missing where a number begins. */
const labelled = /^([\s:：]*[^\s:：]+?)(?:[\s:：]+|(?=\d{4}))([^\s:：].*)$/

/** People write a phone number or an amount behind an account, with a word before it where that isn't a card. */
const upToNextWord = new RegExp(`^\\D*(?:${card}|[^\\p{L}]*)`, 'u')

const digitsOf = (text = '') => text.replace(/\D/g, '')

/** An account may be called by its number or by its holder. */
const namesNumber = (label: string, value: string) => label.endsWith('账户') && /^\d{4}/.test(value)

function fieldOf(text: string, value: string) {
  const label = text.replaceAll('帐', '账')
  return namesNumber(label, value) ? 'accountNumber' : labels.find(([, words]) => words.test(label))?.[0]
}

/** Of several names the first counts, of several numbers the last. A number without a label counts where none has one. */
export function parse(pasted: string): BankText {
  // Chat apps send wide blanks and no-break ones.
  const text = pasted.replace(/[\u3000\u00a0]/g, ' ')
  const found = {
    accountName: '',
    accountNumber: digitsOf(accountNumber.exec(text)?.[0]),
    bankName: '',
    branchName: '',
  }
  for (const line of text.split(partEnd)) {
    const [, label = '', value = ''] = labelled.exec(line.trim()) ?? []
    const field = fieldOf(label, value)
    if (field === 'accountNumber') found.accountNumber = digitsOf(upToNextWord.exec(value)?.[0])
    else if (field) found[field] ||= value.replace(numberBehind, '')
  }
  return found
}

/** The bank whose name stands in a text, or in front of its branch's. People leave out "中国", though not of "中国银行". */
export const bankNamedIn = (text: string, banks: string[]) =>
  banks
    .filter((bank) => text.includes(bank.replace(/^中国(?=.{3})/, '')))
    .reduce((longest, bank) => (bank.length > longest.length ? bank : longest), '')

export function validate({ accountName, accountNumber, bankName, branchName }: BankText) {
  const checks: [boolean, string][] = [
    [!accountName, '户名不能为空'],
    [accountName.length > 30, '户名长度超过限制（最大30字符）'],
    [!accountNumber, '账号不能为空'],
    [Boolean(accountNumber) && !/^\d{12,19}$/.test(accountNumber), '账号格式不正确 (应为12-19位数字)'],
    [!bankName, '开户行不能为空'],
    [bankName.length > 50, '开户行名称过长'],
    [branchName.length > 50, '支行名称过长'],
  ]
  const errors = checks.flatMap(([isWrong, message]) => (isWrong ? message : []))
  return { isValid: !errors.length, errors }
}

/** Card numbers of 16 digits are always written in groups of four. */
export function formatAccountNumber(number: string, separator = ' ', groupSize = 4) {
  const digits = digitsOf(number)
  const size = digits.length === 16 ? 4 : groupSize
  return Array.from({ length: Math.ceil(digits.length / size) }, (_, group) =>
    digits.slice(group * size, (group + 1) * size),
  ).join(separator)
}

export const format = ({ accountName, accountNumber, bankName, branchName }: BankText) =>
  [
    '银行账户信息:',
    `户名：${accountName}`,
    `账号：${formatAccountNumber(accountNumber)}`,
    `开户行：${bankName}`,
    `支行：${branchName || '无'}`,
  ].join('\n')
