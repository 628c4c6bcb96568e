/*
 * Offers what can be done with a car up to its sale: releasing it for sale before it is fully
 * paid, pre-selling it and selling it. For a car to be sold, its pre-sale number and who made the
 * pre-sale decide between viewing it, a mere notice and making a new one, so at most one of these
 * three appears. Both sale actions go through withPrice, which reads the config anew before a form
 * of saleForms opens.
 */
import { toSale } from '@/api/orderChange'
import { getMercConfig, type OrderConfig } from '@/api/orderConfig'
import { at, isAt } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { hasPermi } from '@/store/permission'
import { useUserStore } from '@/store/user'
import { buys } from '@/store/orderRights'
import { sellsPreSold } from '@/utils/dealWarnings'
import { type OrderAction, type OrderState, red } from './orderAction'
import { openQuickSale, openSale } from './saleForms'

/** Nobody else keeps the car for a buyer of his. */
const isFree = ({ records: { preSellInfo } }: OrderState) => !preSellInfo || preSellInfo.preSellCreateBySelf

/**
 * A preSellInfo that hasn't been read looks the same as none and counts as free. Each action that
 * uses this check must list preSellInfo under needs, or a car pre-sold by somebody else could be
 * offered.
 */
const maySell = (state: OrderState) =>
  isAt(state.order, at.toSell) && isFree(state) && hasPermi('carPurcInfo:car') && hasPermi('quick:sellcar')

/** Goes on once the car may be sold. Its price may have been marked since the order was read. */
const withPrice = (carOrderNo: string, goOn: () => unknown) => ({
  send: () => getMercConfig({ carOrderNo }),
  reads: true,
  // The fresh reply serves for the price check alone. The form that goOn opens still gets the
  // config held in the page's state.
  after: ({ allowNoMarkPriceSellFlag }: OrderConfig) =>
    allowNoMarkPriceSellFlag ? goOn() : toast('当前车辆没有销售标价，不允许销售，请联系相关人员进行销售标价'),
})

/** A car on its way to its buyer. */
export const stockActions: OrderAction[] = [
  {
    id: 'conversion',
    name: '转为待出售',
    icon: 'shopping-cart',
    // The flag mercTransToSellCarFlag holds a letter, so it has to be compared: any other text
    // would count as true as well.
    shown: ({ order, config }) =>
      order.purcTyp === boughtAs.own &&
      isAt(order, at.paying) &&
      config.compPayFlg &&
      config.mercTransToSellCarFlag === 'Y' &&
      buys(config, 'deal:pay:card'),
    run: ({ order: { carOrderNo }, submit, reload }) =>
      submit({
        ask: '该订单尚未完成对售车人的打款，点击确认后订单状态将变更为【车辆待出售】，后续可在APP和PC后管中继续付款，请根据业务实际情况操作',
        send: () => toSale({ carOrderNo }),
        done: '操作成功',
        after: reload,
      }),
  },
  {
    id: 'toPreSell',
    name: '查看预售单',
    icon: 'order',
    needs: ['preSellInfo'],
    goesOn: true,
    shown: (state) => maySell(state) && state.order.carBookOrdNo,
    run: ({ order: { carBookOrdNo } }) => navigateTo('/pages/preSellAdd/preSellAdd', { carBookOrdNo }),
  },
  {
    name: '车辆已预售',
    icon: 'shopping-cart-fill',
    color: red,
    needs: ['preSellInfo'],
    goesOn: true,
    // This entry has no run and only informs. It takes the place of the pre-sale and sale actions,
    // which isFree holds back here.
    shown: (state) => isAt(state.order, at.toSell) && !isFree(state) && state.order.carBookOrdNo,
  },
  {
    id: 'toAddPreSell',
    name: '预售车辆',
    icon: 'shopping-cart',
    needs: ['preSellInfo'],
    shown: (state) => maySell(state) && !state.order.carBookOrdNo && useUserStore().productCode !== 'CKA',
    run: ({ order: { vinNo, carBrand, carOrderNo } }) =>
      navigateTo('/pages/preSellAdd/preSellAdd', { vinNo, carBrandModel: carBrand, carOrderNo }),
  },
  {
    id: 'fastSellCar',
    name: '快速售车',
    icon: 'shopping-cart',
    needs: ['preSellInfo', 'orderConfig'],
    shown: (state) => maySell(state) && state.config.fastSellFlg,
    // With submit split off, the rest is the state that the form is opened with. A car with a
    // pre-sale number gets the fixed question first, others go straight to the price check.
    run({ submit, ...state }) {
      const { carOrderNo, carBookOrdNo } = state.order
      return submit({
        ask: carBookOrdNo ? sellsPreSold : undefined,
        ...withPrice(carOrderNo, () => openQuickSale(state)),
      })
    },
  },
  {
    id: 'sellCar',
    name: '售车',
    icon: 'shopping-cart',
    tinted: true,
    needs: ['preSellInfo', 'orderConfig'],
    shown: maySell,
    // Here the order's own hint is the question, unlike in the quick sale. An order without a hint
    // is sold without being asked about.
    run({ submit, ...state }) {
      const { carOrderNo, carBookHintMsg: content } = state.order
      return submit({
        ask: content ? { title: '提示', content } : undefined,
        ...withPrice(carOrderNo, () => openSale(state, 'sell')),
      })
    },
  },
]
