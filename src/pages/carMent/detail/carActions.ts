/*
 * Builds the buttons for one car in stock: for each it settles what a tap does and, where needed,
 * under which condition it shows. Some taps just open a page. Others go through the caller's
 * `submit`, which sends a request and hands the answer to `after`, where the next page or a toast
 * is chosen. The conditions come from the `car` passed in, whereas entry date, tags and deletion
 * read the car again when tapped. `reload` follows a deletion and is handed on for a change of
 * tags.
 */
import { preHandPushCarSource } from '@/api/carMarket'
import { inventoryDetailQuery, type StockCarInfo } from '@/api/inventory'
import { quickEnterDelete } from '@/api/orderChange'
import { orNothing } from '@/api/refusal'
import { canBeOffered, type Means, red, storeListing } from '@/components/cars/stock-car/storeListing'
import { changeTags } from '@/composables/changeTags'
import { type RunningFlow, runningFlow } from '@/composables/useFlow'
import { wanted } from '@/composables/usePageRecord'
import { approvals } from '@/dict/approval'
import { navigateTo } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import type { BottomAction } from '@/utils/bottomActions'
import { preSoldCar } from '@/utils/dealWarnings'

/** All that can be done with a car in stock. */
export function carActions(car: StockCarInfo, means: Means): BottomAction[] {
  const { submit, reload } = means
  const { carId, carOrderNo, vinNo } = car
  // Any flag but 'Y', a missing one included, counts as no order: the car then gets 编辑车辆 and 删除车辆
  // in place of 查看订单 and 资料修改.
  const hasOrder = car.hasOrdFlag === 'Y'
  const isScrapped = car.inventorySts === 'ABOLISH'
  // `car` is what the caller held when the buttons were built; this asks for the record as it is
  // at the moment of the tap.
  const newest = async () => (await wanted(inventoryDetailQuery({ carId }))).carInfoVo

  /** Opens the page for a change, or that of the change which waits for its approval. */
  const change = (ordTaskType: string, open: () => unknown, review: (flow: RunningFlow) => unknown) =>
    submit({
      reads: true,
      send: () => runningFlow(carOrderNo, ordTaskType),
      // A flow that is already running leads to its review, so that no second change is entered
      // beside it.
      after: (flow) => (flow ? review(flow) : open()),
    })
  const changeStatus = () =>
    change(
      approvals.stockStatus,
      () => navigateTo('/pages/carMent/footer/inventSts', { carId, carOrderNo }),
      ({ procInsId, ordTaskId }) => navigateTo('/pages/carMent/footer/inventStsReview', { procInsId, ordTaskId }),
    )
  const markPrice = () =>
    change(
      approvals.priceMarks,
      () => navigateTo('/pages/pagesStandard/carInfoMent/carDetail/priceSign', { carId, carOrderNo, type: 'PRO' }),
      ({ procInsId, ordTaskId }) => navigateTo('/pages/common/auditDetail/index', { procInsId, ordTaskId, carId }),
    )
  const changeEnterTime = () =>
    submit({
      reads: true,
      send: newest,
      // `Number` lets '20' and 20 pass alike; a missing stage becomes NaN and ends in the toast.
      // Stage and entry time both come from the fresh record, not from `car`.
      after: ({ ordStage, enterTime }) =>
        Number(ordStage) === 20
          ? navigateTo('/pages/carMent/enterTimeUpt', { carId, carOrderNo, enterTime })
          : toast('当前节点不允许进行入库日期修改'),
    })
  const remove = () => {
    // Handed to `submit` while still empty and filled by `check` before it is shown. The text must
    // be written into this same object, as `submit` holds a reference to it.
    const question = { content: '', confirmColor: red }
    return submit({
      async check() {
        // If the car can't be read again, the copy at hand decides about the warning, so a refused
        // read doesn't block the deletion.
        const { carBookSts, carStatus } = (await withLoading('加载中', orNothing(newest()))) ?? car
        const isPreSold = [carBookSts, carStatus].includes('RESERVED')
        // `false` is filtered out, so a car without advance sale gets the plain question with no
        // blank line above it; a reserved one gets two lines.
        question.content = [isPreSold && preSoldCar('删除'), '车辆删除后不可恢复，是否删除？']
          .filter(Boolean)
          .join('\n')
        return true
      },
      ask: question,
      send: () => quickEnterDelete({ carOrderNo }),
      done: '删除成功',
      async after() {
        await reload()
      },
    })
  }
  const offer = () =>
    submit({
      reads: true,
      send: () => preHandPushCarSource(carOrderNo),
      after: () => navigateTo('/pages/carSourceSquare/upCarSource', { carOrderNo }),
    })

  return [
    {
      name: '查看订单',
      icon: 'order',
      show: hasOrder,
      handleClick: () => navigateTo('/pages/orderDetail/index', { carOrderNo }),
    },
    {
      name: '编辑车辆',
      icon: 'car',
      show: !hasOrder,
      handleClick: () => navigateTo('/pages/carFastEnter/index', { vinNo }),
    },
    { name: '库存状态', id: 'inventoryStatus', icon: 'grid', handleClick: changeStatus },
    {
      name: '价格标记',
      id: 'priceMark',
      icon: 'bookmark',
      pCode: 'car:price:mark',
      show: !isScrapped,
      handleClick: markPrice,
    },
    storeListing(car, means),
    {
      name: '采购定金申请',
      icon: 'order',
      show: car.carStatus === 'ENTER',
      // An empty brand counts as missing too, hence `||`: the VIN then stands in for it.
      handleClick: () =>
        navigateTo('/pages/orderDetail/otherFee/PurcReq', { carOrderNo, carBrand: car.carBrand || vinNo }),
    },
    {
      name: '录入备注',
      icon: 'edit-pen',
      handleClick: () => navigateTo('/pages/carMent/footer/enterRemark', { carId }),
    },
    {
      name: '资料修改',
      icon: 'list-dot',
      pCode: 'car:info:edit',
      show: hasOrder,
      handleClick: () => navigateTo('/pages/pagesStandard/carInfoMent/carAdd/index', { carOrderNo }),
    },
    {
      name: '照片管理',
      icon: 'photo',
      show: car.carStatus !== 'SOLD',
      handleClick: () => navigateTo('/pages/carMent/footer/replenishData', { carOrderNo }),
    },
    {
      name: '修改车辆标签',
      icon: 'edit-pen',
      handleClick: () => changeTags(submit, { carOrderNo, read: async () => (await newest()).tagList, after: reload }),
    },
    {
      name: '修改入库日期',
      id: 'toEnterTimeUptPage',
      icon: 'calendar',
      pCode: 'car:invent:date',
      show: !isScrapped,
      handleClick: changeEnterTime,
    },
    {
      name: '删除车辆',
      id: 'delCar',
      icon: 'trash',
      color: red,
      pCode: 'carInfo:delete:ment',
      show: !hasOrder,
      handleClick: remove,
    },
    {
      name: '上架车源广场',
      id: 'upCarSource',
      icon: 'shopping-cart',
      pCode: 'carInfo:up:carSource',
      show: canBeOffered(car),
      handleClick: offer,
    },
  ]
}
