import { orNothing, Refusal } from '@/api/refusal'
import { toast } from '@/platform/toast'
import { bankBin } from '@/utils/recognition'

const shortest = 13
const unknownCard = 'CHNL10018'
const onlyDebit = '请使用一类借记卡'

/** Whether a text tells of this bank and perhaps its branch, as "工商银行上海分行" does of "中国工商银行". */
const namesBank = (text = '', bank = '') => text.includes(bank.replace(/^中国(?=..银行)/, ''))

/**
 * Finds the bank of a card by its number, and empties a number that can't be used.
 * @param mustBeDebit whether no other card will do
 */
export function useCardCheck(
  record: object,
  { accountNo, bank }: { accountNo: string; bank: string },
  mustBeDebit = () => false,
) {
  const values = record as Record<string, string>
  let underWay: Promise<void> | undefined

  async function look() {
    const number = values[accountNo]!
    const isSame = () => values[accountNo] === number
    const card = await bankBin(number).catch((error: unknown) => {
      const isCard = !(error instanceof Refusal && error.code === unknownCard)
      if (!isCard && isSame()) values[accountNo] = values[bank] = ''
      throw error
    })
    if (!isSame()) return
    if (mustBeDebit() && card.cardTyp && card.cardTyp !== '借记卡') {
      values[accountNo] = ''
      void toast(onlyDebit)
      throw new Refusal(onlyDebit)
    }
    if (!namesBank(values[bank], card.issuingBankNm)) values[bank] = card.issuingBankNm
  }

  function start() {
    if ((values[accountNo] ?? '').length < shortest) return
    const own = look().finally(() => underWay === own && (underWay = undefined))
    underWay = own
    void orNothing(own)
  }

  return {
    start,
    /** Ends with the look-up under way, and fails when that empties the number or can't be had. */
    finished: async () => underWay,
  }
}
