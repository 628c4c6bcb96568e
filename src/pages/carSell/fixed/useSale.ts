import { reactive, ref } from 'vue'
import { selectSellOtherFeeList } from '@/api/fee'
import { sellerInfo } from '@/api/sale'
import { useFormConfig } from '@/composables/useFormConfig'
import { useLoaded } from '@/composables/useLoaded'
import { depositLeft } from '@/pages/carSell/sale/application'
import { filesOfDraft, incomeOf, tradeOf } from '@/pages/carSell/sale/record'
import { useTradeIn } from '@/pages/carSell/sale/useTradeIn'
import { usePage } from '@/platform/pages'
import { joinGroups } from '@/utils/files/fileGroups'
import { replaceBy } from '@/utils/lay'
import { emptyForm, layKnown, type Query, type FixedSale } from './record'

/** The sale that a form holds: a new one, one that was returned, or a draft in the place of either. */
export function useSale(query: Query) {
  const { carOrderNo = '', back } = query
  const isReturned = back === '1'
  const tradeIn = usePage<'pages/carSell/index'>().handedOver.tradeIn

  const sale = reactive(emptyForm(query))
  const { refresh, orRefresh } = useTradeIn(sale, carOrderNo, 'replaceCarSellAmt')
  const { configs, loaded: configured } = useFormConfig('carSell', sale)

  const { loaded, failed, load, arrived } = useLoaded(async () => {
    const [info, items] = await Promise.all([
      sellerInfo({ carOrderNo }),
      selectSellOtherFeeList({ carOrderNo }),
      configured,
    ])
    layKnown(sale, { info, tradeIn, isReturned })
    // Openers that know the order hand its other car over.
    if (!tradeIn) await refresh()
    if (isReturned)
      sale.kvrsFileDtoList = joinGroups(info.buyerInfoVo?.kvrsFileDtoList, info.sellOfflineContractFileRspVo)
    Object.assign(sale, incomeOf(items))
    return { trade: tradeOf(info) }
  })

  /** counts the sales so far: another one begins with a form that nobody has touched */
  const round = ref(0)

  function openDraft(draft: FixedSale) {
    const empty = { ...emptyForm(query), ...loaded.value?.trade }
    // What a sale may have can change while a draft lies there.
    const { sellFeeFlag, signSellDepositFlg } = empty
    const { carBookOrdNo } = sale
    const own = { carOrderNo, carBookOrdNo, sellFeeFlag, signSellDepositFlg, kvrsFileDtoList: filesOfDraft(draft) }
    replaceBy(sale, { ...empty, ...draft, ...depositLeft(empty), ...own })
    round.value++
  }

  return { sale, isReturned, configs, loaded, failed, load, arrived, round, openDraft, orRefresh }
}
