import { computed, reactive, watch } from 'vue'
import { payConfigQuery, payProof, qryCompConfigInfo, switchQry, verifyElec } from '@/api/paymentHandling'
import type { PaymentOrder } from '@/api/paymentManagement'
import { getPaymentTypeMap } from '@/api/payType'
import { useDemands } from '@/composables/useDemands'
import { useLoaded } from '@/composables/useLoaded'
import { useSubmit } from '@/composables/useSubmit'
import { paidBy } from '@/dict/payment'
import type { OptionItem } from '@/dict/types'
import { onRefused, onShow } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { pathsOf } from '@/utils/files/fileGroups'
import { openVoucher } from '@/utils/files/openVoucher'
import { parseTime } from '@/utils/format'
import { replaceBy } from '@/utils/lay'
import { type BankQuery, type Channel, followChannel } from './channel'
import { demandsOn, isAsSeen, type PaymentKind, started } from './paymentKinds'
import { type CompanyModes, payModes } from './payModes'
import { isServed, sendPayment } from './sendPayment'
import { usePayers } from './usePayers'

async function modesOfCompany(payment: PaymentOrder, { isOpenToAll }: PaymentKind): Promise<CompanyModes> {
  const { carOrderNo, jrnType, ownerAccProperty } = payment
  const configured = isOpenToAll(payment) ? undefined : await payConfigQuery({ carOrderNo, payforType: jrnType })
  const compPayConfigs = configured && (configured.compPayConfigs ?? [])
  const mayBeClosed = ownerAccProperty === 'CUSTOM_PRIV' && (compPayConfigs?.includes('ELEC_PAY') ?? true)
  const isElectronicClosed = mayBeClosed && (await qryCompConfigInfo({ carOrderNo })).customModeFlag === 'N'
  return { compPayConfigs, isElectronicClosed }
}

/** Moments are sent back as they are shown. */
function withMoments<P extends PaymentOrder>(payment: P) {
  for (const name of ['createDate', 'handleDate', 'updateDate', 'paymentTime'] as const)
    if (payment[name]) payment[name] = parseTime(payment[name])!
  return payment
}

interface Read<P> {
  record: P
  /** it waits to be paid */
  isOpen: boolean
  modes: OptionItem[]
  types: OptionItem[]
  /** the account that pays must be told */
  asksAccount: boolean
}

interface Steps {
  /** comes before the form is checked */
  mayGoOn?: () => Promise<boolean>
  /** a last question to the user, once nothing is missing */
  isAgreed?: () => Promise<boolean>
  after?: () => unknown
  /** opens the page where a channel goes on with the payment: nothing has been paid before that */
  follow?: (url: string) => unknown
}

/**
 * A payment that is made on its page, and what has become of it. The record is read again at each showing and before it
 * is paid; what is being filled in stays as long as it can be sent.
 */
export function usePaymentForm<P extends PaymentOrder>(kind: PaymentKind, read: () => Promise<P>) {
  const payment = reactive({}) as P

  const { loaded, failed, load } = useLoaded(async (): Promise<Read<P>> => {
    const stored = withMoments(await read())
    const isOpen = kind.isOpen(stored)
    if (isOpen && loaded.value?.isOpen && isAsSeen(kind, stored, loaded.value.record)) return loaded.value
    const [company, types, { switchFlag }] = await Promise.all([
      isOpen ? modesOfCompany(stored, kind) : {},
      getPaymentTypeMap('PAY', 'array'),
      switchQry(),
    ])
    const record = isOpen ? started(stored, kind, company) : stored
    return {
      record,
      isOpen,
      modes: payModes(record, company),
      types: types.map(({ text: label, value }) => ({ label, value })),
      asksAccount: switchFlag === 'Y',
    }
  })
  /** Whoever was filling in the form hears why it begins anew. */
  function begin(newest?: Read<P>, before?: Read<P>) {
    if (newest) replaceBy(payment, newest.record)
    if (newest?.isOpen && before?.isOpen) void toast('付款单已有变化，请核对后重新填写')
  }
  watch(loaded, begin, { flush: 'sync' })
  onShow(() => loaded.value && load())

  /** Nothing of what was sent may be there to be sent again. */
  function reload() {
    loaded.value = undefined
    return load()
  }

  const { balance, ...payers } = usePayers(payment, kind)
  const choices = computed(() => ({
    modes: loaded.value?.modes ?? [],
    types: loaded.value?.types ?? [],
    asksAccount: loaded.value?.asksAccount ?? false,
    names: payers.names.value,
    parties: payers.parties.value,
    accounts: payers.accounts.value,
  }))

  const { busy, submit } = useSubmit()

  /** Somebody else may have dealt with it meanwhile, or a payment whose reply was lost. */
  async function isStillOpen(reading = withLoading('加载中', load())) {
    const before = loaded.value
    await reading
    if (failed.value || loaded.value === before) return !failed.value
    if (!loaded.value?.isOpen) void toast('该付款单已处理，请核对')
    return false
  }

  onRefused(() => loaded.value && isStillOpen(load()))

  const { mistakes, areMet } = useDemands(() =>
    demandsOn(payment, kind, { asksAccount: choices.value.asksAccount, balance: balance.value }),
  )

  /** Whether the electronic account can pay, where that is the mode. */
  async function isServing() {
    if (payment.payMode === paidBy.hand || payment.payMode === paidBy.bank) return true
    if (kind.asksForPayee && !(await isServed(payment))) return false
    const { carOrderNo } = payment
    if (kind.isVerified(payment)) await withLoading('加载中', verifyElec({ carOrderNo, type: '01' }))
    return true
  }

  const pay = ({ mayGoOn, isAgreed, after = reload, follow }: Steps = {}) =>
    submit({
      async check() {
        if (!(await isStillOpen()) || (mayGoOn && !(await mayGoOn())) || !areMet()) return false
        return (await isServing()) && (!isAgreed || isAgreed())
      },
      send: () =>
        sendPayment(
          // Proofs go by their paths alone.
          { ...payment, kvrsFileDtoList: loaded.value!.record.kvrsFileDtoList },
          pathsOf(payment.kvrsFileDtoList, kind.proofType),
        ),
      async after(url) {
        const isFollowed = url && follow
        if (!isFollowed) void toast('操作成功')
        await after()
        if (isFollowed) await follow(url)
      },
    })

  /** Goes on with a payment that waits at its channel. */
  const goOn = (send: () => Promise<Channel | undefined>, query: BankQuery) =>
    submit({ reads: true, send, after: (channel = {}) => followChannel(channel, payment, query) || load() })

  const showProof = (ordNo: string, payType: '03' | '06' | '07') =>
    submit({ reads: true, send: () => payProof({ ordNo, payType }), after: openVoucher })

  return { payment, loaded, failed, load, reload, choices, mistakes, busy, submit, pay, goOn, showProof }
}
