import { qryReplaceCarInfo, type ReplacementCar } from '@/api/orderForm'
import { orNothing, Refusal } from '@/api/refusal'
import { withLoading } from '@/platform/toast'

/** The back end refuses a sale or its preview so when the car that is traded in has changed meanwhile. */
const outdated = 'ORD30057'

/**
 * The car that a buyer gives in part payment, as his sale form holds it.
 * @param priceKey under which the form keeps for how much it was bought
 */
export function useTradeIn(sale: object, carOrderNo: string, priceKey = 'sellReplacePurcPrice') {
  const link = (car: ReplacementCar) => ({
    carReplaceFlg: 'Y',
    carSellReplaceFlg: 'Y',
    purcReplaceCarOrderNo: car.sellReplaceCarOrderNo,
    purcReplaceVinNo: car.sellReplaceVinNo,
    // Under this name it stands for a link that nothing changes here.
    replaceVinNo: car.sellReplaceAllowUptFlg === 'N' ? car.sellReplaceVinNo : '',
    replaceCarBrand: car.sellReplaceCarBrand,
    replaceCarSellDdtAmt: String(car.replaceCarSellDdtAmt ?? ''),
    [priceKey]: car.sellReplacePurcPrice,
  })

  /** Takes the car that the back end has linked. Without one the form keeps what it has. */
  function take(car?: ReplacementCar) {
    const { carSellReplaceFlg, sellReplaceAllowUptFlg } = car ?? {}
    Object.assign(sale, { carSellReplaceFlg, sellReplaceAllowUptFlg }, car?.carSellReplaceFlg === 'Y' && link(car))
  }

  const refresh = async () => take(await qryReplaceCarInfo({ carOrderNo }))
  /** The same for a form that is shown: what is typed meanwhile would be lost. */
  const refreshCovered = () => withLoading('加载中', refresh())

  /** Shows the user what has changed, after a refusal because of it. */
  const orRefresh = <T>(sending: Promise<T>) =>
    sending.catch((error: unknown) => {
      if (error instanceof Refusal && error.code === outdated) void orNothing(refreshCovered())
      throw error
    })

  return { take, refresh, refreshCovered, orRefresh }
}
