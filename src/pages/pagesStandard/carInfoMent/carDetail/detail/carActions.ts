/*
 * Builds the buttons at the foot of a car's page from its stock record. Each action carries its
 * label, the permission it needs and whether the state of the car allows it; the caller shows the
 * list and lends the means to submit and reload. Most actions open a page, and only scrapping
 * sends its call from here.
 */
import { carAbolish } from '@/api/carInfo'
import type { StockDetail } from '@/api/inventory'
import { type Means, red, storeListing } from '@/components/cars/stock-car/storeListing'
import { navigateTo } from '@/platform/pages'
import type { BottomAction } from '@/utils/bottomActions'

/** All that can be done with a car of the standard edition; nothing with one that has no order. */
export function carActions(
  { carInfoVo: car, innerPriceVo, sellCompleteTime }: StockDetail,
  means: Means,
): BottomAction[] {
  const { carId, carOrderNo, carBrand, inventorySts, enterTime } = car
  // The fee and edit pages are opened with the order number.
  if (!carOrderNo) return []
  // A scrapped car keeps its remarks and the editing of its data, which therefore have no show
  // condition.
  const isScrapped = inventorySts === 'ABOLISH'

  // Hands over the present status, price and time of sale along with the id.
  const changeStatus = () =>
    navigateTo('/pages/pagesStandard/carInfoMent/carDetail/inventSts', {
      carId,
      inventorySts,
      sellPrice: innerPriceVo?.sellPrice,
      sellCompleteTime,
    })
  // Asks first, since scrapping is final. The reload afterwards fetches the new status, from which
  // this function then builds the shorter list.
  const scrap = () =>
    means.submit({
      ask: '状态变更为废弃后将无法编辑数据和发起交易，请再次确认',
      send: () => carAbolish({ carId, inventorySts: 'ABOLISH' }),
      done: '废弃成功',
      after: means.reload,
    })

  // The order here is the order on the page, where the later actions move behind a button for
  // more.
  return [
    { name: '库存状态', icon: 'grid', pCode: 'car:ment:insts', show: !isScrapped, handleClick: changeStatus },
    {
      name: '价格标记',
      icon: 'bookmark',
      pCode: 'car:price:sgin',
      show: !isScrapped,
      handleClick: () => navigateTo('/pages/pagesStandard/carInfoMent/carDetail/priceSign', { carId }),
    },
    {
      name: '费用登记',
      icon: 'red-packet',
      pCode: 'car:fee:register',
      show: !isScrapped,
      handleClick: () => navigateTo('/pages/accountMent/remeBrushstroke', { carOrderNo, carBrand }),
    },
    { ...storeListing(car, means), pCode: 'car:watch:up' },
    {
      name: '录入备注',
      icon: 'edit-pen',
      pCode: 'car:enter:remark',
      handleClick: () => navigateTo('/pages/carMent/footer/enterRemark', { carId }),
    },
    {
      name: '资料修改',
      icon: 'list-dot',
      pCode: 'car:data:update',
      handleClick: () => navigateTo('/pages/pagesStandard/carInfoMent/carAdd/index', { carOrderNo }),
    },
    {
      name: '标注废弃',
      icon: 'error-circle',
      color: red,
      pCode: 'car:abandon',
      show: !isScrapped,
      handleClick: scrap,
    },
    {
      name: '修改入库日期',
      icon: 'calendar',
      show: !isScrapped,
      // Has no pCode, so it stays for a user who holds none of the permissions above.
      handleClick: () => navigateTo('/pages/carMent/enterTimeUpt', { carId, carOrderNo, enterTime }),
    },
  ]
}
