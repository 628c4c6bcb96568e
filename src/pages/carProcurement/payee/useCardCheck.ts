import { orNothing, Refusal } from '@/api/refusal'
import { toast } from '@/platform/toast'
import { bankBin } from '@/utils/recognition'
import { isOfLevel, type PayeeForm } from './payeeRecord'

const shortest = 13
const unknownCard = 'CHNL10018'
const onlyDebit = '请使用一类借记卡'

/** Finds the bank of a payee's card, and empties a number that can't be used. */
export function useCardCheck(payee: PayeeForm) {
  let underWay: Promise<void> | undefined

  async function look() {
    const number = payee.sellerRecAcct
    const card = await bankBin(number).catch((error: unknown) => {
      const isCard = !(error instanceof Refusal && error.code === unknownCard)
      if (!isCard && payee.sellerRecAcct === number) Object.assign(payee, { sellerRecAcct: '', sellerRecBank: '' })
      throw error
    })
    if (payee.sellerRecAcct !== number) return
    if (isOfLevel(payee, 'COMPLETE') && card.cardTyp && card.cardTyp !== '借记卡') {
      payee.sellerRecAcct = ''
      void toast(onlyDebit)
      throw new Refusal(onlyDebit)
    }
    payee.sellerRecBank = card.issuingBankNm
  }

  function start() {
    if (payee.sellerRecAcct.length < shortest) return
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
