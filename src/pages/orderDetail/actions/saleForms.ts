import { navigateTo } from '@/platform/pages'
import { fieldsOf, type OrderState } from './orderAction'

const switchesOf = ({ sellFeeFlg, allowSellTransModeEditFlag }: OrderState['config']) => ({
  sellFeeFlag: Boolean(sellFeeFlg),
  allowSellTransModeEditFlag: Boolean(allowSellTransModeEditFlag),
})

/** Opens the form of a quick sale, for a new one or a change. */
export const openQuickSale = ({ order, config }: OrderState, type?: 'update') =>
  navigateTo('/pages/carSell/fastSell', {
    ...fieldsOf(order, 'carBookOrdNo', 'carOrderNo', 'purcTyp', 'ownerAccProperty', 'brokerId'),
    ...switchesOf(config),
    type,
  })

/** Opens the form of a sale. A car whose purchase has still to be entered has one of its own. */
export function openSale(
  { order, config, intenNo = '' }: Pick<OrderState, 'order' | 'config' | 'intenNo'>,
  type: 'sell' | 'sellEdit' | 'back',
) {
  const isNew = type === 'sell'
  if (!order.ordPurcInfoFlg)
    return navigateTo('/pages/carSellWithPreSell/carSellWithPreSell', {
      ...fieldsOf(order, 'carOrderNo', 'carBookOrdNo'),
      ...(isNew && { intenNo }),
    })
  return navigateTo('/pages/sellEdit/index', {
    type,
    carOrderNo: order.carOrderNo,
    ...switchesOf(config),
    signSellDepositFlg: Boolean(config.signSellDepositFlg),
    ...(type !== 'sellEdit' && fieldsOf(order, 'carBookOrdNo', 'purcTyp')),
    ...(isNew && { ...fieldsOf(order, 'mileage', 'ownerAccProperty', 'brokerId'), intenNo }),
  })
}
