import { orNothing, Refusal, reportFault } from '@/api/refusal'
import { toast } from '@/platform/toast'
import { bankBin } from '@/utils/recognition'

const shortest = 13
const unknownCard = 'CHNL10018'
const onlyDebit = '请使用一类借记卡'

/** Whether a text tells of this bank and perhaps its branch, as "工商银行上海分行" does of "中国工商银行股份有限公司". */
const namesBank = (text = '', bank = '') => text.includes(bank.replace(/^中国(?=..银行)/, '').replace(/银行.*/, '银行'))

interface Keys {
  accountNo: string
  bank: string
  /** city and branch, in forms that ask for them */
  place?: string[]
}

interface Options {
  /** whether the account has a card: a company is believed to have one only once it was photographed */
  isCard?: () => boolean
  /** whether no other card will do */
  mustBeDebit?: () => boolean
}

/** Finds the bank of a card by its number, and empties a number that can't be used. */
export function useCardCheck(
  record: object,
  { accountNo, bank, place = [] }: Keys,
  { isCard = () => true, mustBeDebit = () => false }: Options = {},
) {
  const values = record as Record<string, string>
  let underWay: Promise<void> | undefined
  /** a number whose bank isn't known yet, and which brings that along */
  let entered: { number?: string; isRead?: boolean; bankThen?: string; hasFailed?: boolean } | undefined
  /** the number was entered for another kind of account, to which the user may return: it stays even if it won't do */
  let isOfOtherKind = false

  /** Some forms don't tell what is typed after it. */
  const justEntered = () => (entered?.number === values[accountNo] ? entered : undefined)
  const hasCard = () => isCard() || justEntered()?.isRead
  const bankNow = () => [bank, ...place].map((name) => values[name]).join()
  /** Whoever got no answer has chosen the bank himself, or a city or branch of the one that stood there. */
  const hasChosen = () => entered?.hasFailed && values[bank] && bankNow() !== entered.bankThen

  async function look() {
    const number = values[accountNo]!
    const isSame = () => values[accountNo] === number && hasCard()
    const card = await bankBin(number).catch((error: unknown) => {
      if (!(error instanceof Refusal) || error.code !== unknownCard) return reportFault(error)
      if (!isSame()) return
      if (!isOfOtherKind) values[accountNo] = values[bank] = ''
      throw error
    })
    if (!isSame()) return
    if (!card) {
      if (entered) entered.hasFailed = true
      return
    }
    if (mustBeDebit() && card.cardTyp && card.cardTyp !== '借记卡') {
      if (!isOfOtherKind) values[accountNo] = ''
      void toast(onlyDebit)
      throw new Refusal(onlyDebit)
    }
    const isWrong = justEntered() ? !hasChosen() && !namesBank(values[bank], card.issuingBankNm) : !values[bank]
    if (isWrong) values[bank] = card.issuingBankNm
    entered = undefined
    isOfOtherKind = false
  }

  function check() {
    if (!hasCard() || (values[accountNo] ?? '').length < shortest) return
    const own = look().finally(() => underWay === own && (underWay = undefined))
    underWay = own
    void orNothing(own)
  }

  return {
    /**
     * Looks up the number that has been entered.
     * @param isRead a photo of the card has told it
     */
    start(isRead?: boolean) {
      isOfOtherKind = false
      entered = isRead || isCard() ? { number: values[accountNo], isRead, bankThen: bankNow() } : undefined
      check()
    },
    /** The account is of another kind now: `finished` looks its number up. */
    checkLater: () => void (isOfOtherKind = true),
    /** Fails when the number can't be used. As long as nobody can tell, each call asks again. */
    async finished() {
      if (!underWay && (justEntered() || isOfOtherKind)) check()
      return underWay
    },
  }
}
