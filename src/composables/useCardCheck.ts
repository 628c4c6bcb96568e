import { orNothing, Refusal } from '@/api/refusal'
import { toast } from '@/platform/toast'
import { bankBin } from '@/utils/recognition'

const shortest = 13
const unknownCard = 'CHNL10018'
const onlyDebit = '请使用一类借记卡'

/** Whether a text tells of this bank and perhaps its branch, as "工商银行上海分行" does of "中国工商银行". */
const namesBank = (text = '', bank = '') => text.includes(bank.replace(/^中国(?=..银行)/, ''))

interface Options {
  /** whether the account has a card: that of a company has none */
  isCard?: () => boolean
  /** whether no other card will do */
  mustBeDebit?: () => boolean
}

/** Finds the bank of a card by its number, and empties a number that can't be used. */
export function useCardCheck(
  record: object,
  { accountNo, bank }: { accountNo: string; bank: string },
  { isCard = () => true, mustBeDebit = () => false }: Options = {},
) {
  const values = record as Record<string, string>
  let underWay: Promise<void> | undefined
  /** the number was entered for another kind of account, to which the user may return: it stays even if it won't do */
  let isOfOtherKind = false

  async function look() {
    const number = values[accountNo]!
    const isSame = () => values[accountNo] === number && isCard()
    const card = await bankBin(number).catch((error: unknown) => {
      const isUnknown = error instanceof Refusal && error.code === unknownCard
      if (isUnknown && isSame() && !isOfOtherKind) values[accountNo] = values[bank] = ''
      throw error
    })
    if (!isSame()) return
    if (mustBeDebit() && card.cardTyp && card.cardTyp !== '借记卡') {
      if (!isOfOtherKind) values[accountNo] = ''
      void toast(onlyDebit)
      throw new Refusal(onlyDebit)
    }
    isOfOtherKind = false
    if (!namesBank(values[bank], card.issuingBankNm)) values[bank] = card.issuingBankNm
  }

  function check() {
    if (!isCard() || (values[accountNo] ?? '').length < shortest) return
    const own = look().finally(() => underWay === own && (underWay = undefined))
    underWay = own
    void orNothing(own)
  }

  return {
    /** Looks up the number that has been entered. */
    start() {
      isOfOtherKind = false
      check()
    },
    /** The account is of another kind now: `finished` looks its number up. */
    checkLater: () => void (isOfOtherKind = true),
    /** Ends with the look-up under way, and fails when the number can't be used or the look-up can't be had. */
    async finished() {
      if (isOfOtherKind) check()
      return underWay
    },
  }
}
