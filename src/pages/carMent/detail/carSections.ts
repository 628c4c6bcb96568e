/*
 * Describes the rows that show a stock car, grouped under their section titles. A row names a
 * field of the car or computes its text, and may have a tap that opens a page. Nearly everything
 * is fixed data shared by all callers; the remarks are built per call, because their taps need the
 * caller's `submit` to fetch the order first.
 */
import { detailQueryNew, type FullOrderRecord } from '@/api/fullRecord'
import type { StockCarInfo } from '@/api/inventory'
import { carRows, paperRows } from '@/components/cars/stock-car/carRows'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import type { Submit } from '@/composables/useSubmit'
import { ownerAccPropertyClass } from '@/dict/general'
import { inventoryStsClass } from '@/dict/stock'
import { navigateTo } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useUserStore } from '@/store/user'
import { formatMoment } from '@/utils/format'

type Row = RecordRow<StockCarInfo>

/**
 * The name decides: without a checker the row invites to a check, even if a time is there. With a
 * name but an empty formatted time, the name stands alone, without the separator.
 */
const lastCheck = ({ inventoryUsrNm, inventoryTime }: StockCarInfo) =>
  inventoryUsrNm ? [inventoryUsrNm, formatMoment(inventoryTime)].filter(Boolean).join('｜') : '去盘库'

const stock: Row[] = [
  {
    label: '库位',
    // A car without a place shows 修改, so the link still has a text to tap.
    value: ({ inventoryLocation }) => inventoryLocation || '修改',
    link: true,
    tap: ({ carId }) => navigateTo('/pages/carMent/storeLocation', { carId }),
  },
  { label: '库位操作人', value: 'carPositionOperator' },
  {
    label: '最近盘库记录',
    value: lastCheck,
    link: true,
    // A function, so that the store is looked up when the row is asked for and not while this
    // module loads.
    shown: () => useUserStore().productCode !== 'CKA',
    tap: ({ carOrderNo }) => navigateTo('/pages/carMent/carCheckList/list', { carOrderNo }),
  },
  { label: '库存状态', value: 'inventorySts', codes: inventoryStsClass },
  { label: '库存开始时间', value: 'enterTime' },
  { label: '首次标记车辆入库时间', value: 'firstMarkEnterTime' },
  { label: '首次标记车辆出库时间', value: 'firstMarkOutTime' },
]

const basics: Row[] = [{ label: '车辆编码', value: 'carCustomCode', copy: true, optional: true }, ...carRows]

const belonging: Row[] = [
  { label: '交易模式', value: 'ownerAccProperty', codes: ownerAccPropertyClass },
  { label: '经纪方', value: 'brokerName' },
  { label: '交易方', value: 'traderName' },
  { label: '采购员', value: 'purcerNickNm' },
  { label: '销售员', value: 'sellerNickNm' },
  { label: '采购部门', value: 'deptName', optional: true },
  { label: '销售部门', value: 'sellDeptName', optional: true },
]

/** What was entered in the remark form of the purchase or of the sale, to be read. */
function remarks(submit: Submit): Row[] {
  // `label` serves twice, as the row's title and in the toast: '出售备注' gives '暂无出售备注'. `val` tells
  // the form page which form to show.
  const row = (label: string, val: string, read: (order: FullOrderRecord) => object | undefined): Row => ({
    label,
    link: true,
    tap: ({ carOrderNo }) =>
      submit({
        reads: true,
        send: () => detailQueryNew({ carOrderNo }),
        after(order) {
          const handOver = read(order)
          // What counts is whether the order has that part at all. A purchase without entered
          // values still gives an object, `{ formData: undefined }`, and opens the form; a missing
          // sale gives undefined and ends in the toast.
          return handOver
            ? navigateTo('/pages/fromH5/index', { val, dis: true }, { ...handOver })
            : toast(`暂无${label}`)
        },
      }),
  })
  return [
    row(
      '采购备注',
      'PURC_REMARK_PARM',
      ({ ordPurcInfoVo: bought }) => bought && { formData: bought.ossPurcRemarkFormParms },
    ),
    row('出售备注', 'SELL_REMARK_PARM', ({ ordSellInfoVo: sold }) => sold && { formData: sold.ossSellRemarkFormParms }),
  ]
}

const sources: Row[] = [
  { label: '车辆来源', value: 'purcCarSourceName' },
  { label: '车辆来源备注', value: 'purcCarSourceRemark' },
  { label: '客户来源', value: 'sellCustomerSourceName' },
  { label: '客户来源备注', value: 'sellCustomerSourceRemark' },
]

/** What the full edition tells of a car. */
export const carSections = (submit: Submit) => ({
  库存信息: stock,
  基本信息: basics,
  归属信息: belonging,
  备注信息: remarks(submit),
  来源信息: sources,
  车辆证件信息: paperRows,
})
