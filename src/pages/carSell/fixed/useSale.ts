import { reactive, ref } from 'vue'
import { selectSellOtherFeeList } from '@/api/fee'
import { sellerInfo } from '@/api/sale'
import { depositLeft } from '@/components/forms/sale/application'
import { comparedSale } from '@/components/forms/sale/compared'
import { filesOfDraft, incomeOf, tradeOf } from '@/components/forms/sale/record'
import { useTradeIn } from '@/components/forms/sale/useTradeIn'
import type { Field } from '@/components/forms/template/fieldTypes'
import { presetsIn, useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { useNewest } from '@/composables/useNewest'
import { wanted } from '@/composables/usePageRecord'
import { usePage } from '@/platform/pages'
import { joinGroups } from '@/utils/files/fileGroups'
import { replaceBy } from '@/utils/lay'
import { emptyForm, layKnown, type Query, type FixedSale } from './record'

/** The sale that a form of these rows holds: a new one, one that was returned, or a draft in the place of either. */
export function useSale(query: Query, rows: () => Field<FixedSale>[]) {
  const { carOrderNo = '', back } = query
  const isReturned = back === '1'
  const tradeIn = usePage<'pages/carSell/index'>().handedOver.tradeIn

  const sale = reactive(emptyForm(query))
  const linkOf = (form: FixedSale) => useTradeIn(form, carOrderNo, 'replaceCarSellAmt')
  const { configs, loaded: configured } = useFormConfig('carSell')

  async function readSale() {
    const [info, items] = await Promise.all([
      wanted(sellerInfo({ carOrderNo })),
      selectSellOtherFeeList({ carOrderNo }),
      configured,
    ])
    const form: FixedSale = { ...emptyForm(query), ...presetsIn(configs.value) }
    layKnown(form, { info, tradeIn, isReturned })
    // Openers that know the order hand its other car over.
    if (!tradeIn) await linkOf(form).refresh()
    if (isReturned)
      form.kvrsFileDtoList = joinGroups(info.buyerInfoVo?.kvrsFileDtoList, info.sellOfflineContractFileRspVo)
    return { form: Object.assign(form, incomeOf(items)), trade: tradeOf(info) }
  }
  const newest = useNewest<FixedSale>({
    record: sale,
    read: async () => (await readSale()).form,
    ...comparedSale(rows),
  })

  const { loaded, failed, load, arrived } = useLoaded(async () => {
    const { form, trade } = await readSale()
    void newest.begin(form)
    return { trade }
  })

  /** counts the sales so far: another one begins with a form that nobody has touched */
  const round = ref(0)

  function openDraft({ stored: base, ...kept }: FixedSale & { stored?: FixedSale }) {
    const draft = newest.reopened(kept, isReturned ? base : undefined)
    round.value++
    if (!draft) return
    const empty = { ...emptyForm(query), ...loaded.value?.trade }
    // What a sale may have can change while a draft lies there.
    const { sellFeeFlag, signSellDepositFlg } = empty
    const { carBookOrdNo } = sale
    const own = { carOrderNo, carBookOrdNo, sellFeeFlag, signSellDepositFlg, kvrsFileDtoList: filesOfDraft(draft) }
    replaceBy(sale, { ...empty, ...draft, ...depositLeft(empty), ...own })
  }

  const { orRefresh } = linkOf(sale)
  return { sale, isReturned, newest, configs, loaded, failed, load, arrived, round, openDraft, orRefresh }
}
