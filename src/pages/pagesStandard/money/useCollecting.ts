/*
 * Joins what a form needs to take in money: the lists of receivers and merchant numbers, a warning
 * when a channel is of no use, and the sending through useMoneyForm. A collection that succeeds
 * leads to its detail; three refusals open a dialog with two ways on. The caller hands in its
 * checks and the call that sends, and gets back start to set it going.
 */
import { watch } from 'vue'
import { queryConflictingPay, type StdCollectionApplication } from '@/api/standardCollection'
import type { Submission } from '@/composables/useSubmit'
import { navigateTo, redirectTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useMerchants, useReceivers } from './useListedChoice'
import { useMoneyForm } from './useMoneyForm'
import { noAccount, tooMuch, type Ways } from './ways'

type Application = StdCollectionApplication & { relatedContractNo?: string }

interface Collecting<Sent> extends Pick<Submission<unknown>, 'check' | 'ask'> {
  send: (sent: Sent) => Promise<{ id: string }>
  /** channels that are of no use to a company without merchant number */
  needMerchant: string[]
  /** sets the amount to what is still to come in */
  correct?: () => unknown
  /** the dialog about another open collection has its buttons the other way round */
  reversed?: boolean
}

const detail = '/pages/pagesStandard/collMent/collDetail/index'

/** Starts a collection and shows it. */
export function useCollecting<Sent extends Application>(
  collection: StdCollectionApplication,
  { check, ask, send, needMerchant, correct, reversed }: Collecting<Sent>,
) {
  const receivers = useReceivers(collection)
  const merchants = useMerchants(collection)

  watch([() => collection.payMode, merchants.codes], ([channel, codes]) => {
    // No codes yet means that the list hasn't come, which mustn't pass for an empty one. The
    // message returns whenever the user changes to such a channel.
    if (codes && !Object.keys(codes).length && needMerchant.includes(channel))
      void toast('暂未开通POS账户，无法使用该方案进行收款，请更换支付方式或联系Trelvo工作人员协助处理', {
        duration: 5000,
      })
  })

  const { busy, submit, start } = useMoneyForm({
    check,
    ask,
    send,
    after({ id }) {
      return redirectTo(detail, { id })
    },
    // The search goes by what was sent and refused, not by what the form holds now. navigateTo
    // keeps the form, so the user can come back and send again.
    ways({ carOrderNo, relatedContractNo }: Sent) {
      const look = () =>
        submit({
          reads: true,
          send: () => queryConflictingPay({ carOrderNo, relatedContractNo }),
          after: ({ id }) => navigateTo(detail, { id }),
        })
      const conflict: Ways = [{ name: '查看冲突收款信息', take: look }, { name: '确定' }]
      return {
        STD_REC001: noAccount,
        PAYDT1046: tooMuch(correct),
        STD_REC002: reversed ? [conflict[1], conflict[0]] : conflict,
      }
    },
  })

  return { receivers: receivers.choice, merchants, busy, start }
}
