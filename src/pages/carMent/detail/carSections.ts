import type { StockCarInfo } from '@/api/inventory'
import { type CarOrder, detailQueryNew } from '@/api/order'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import type { Submit } from '@/composables/useSubmit'
import { modelClass } from '@/dict/colors'
import { carBodyTypeListClass, carCategories, fuelTypClass, ownerAccPropertyClass } from '@/dict/general'
import { inventoryStsClass } from '@/dict/stock'
import { navigateTo } from '@/platform/pages'
import { useUserStore } from '@/store/user'

type Row = RecordRow<StockCarInfo>

const lastCheck = ({ inventoryUsrNm, inventoryTime }: StockCarInfo) =>
  inventoryUsrNm ? [inventoryUsrNm, inventoryTime].filter(Boolean).join('｜') : '去盘库'

const stock: Row[] = [
  {
    label: '库位',
    value: ({ inventoryLocation }) => inventoryLocation || '修改',
    link: true,
    tap: ({ carId }) => navigateTo('/pages/carMent/storeLocation', { carId }),
  },
  { label: '库位操作人', value: 'carPositionOperator' },
  {
    label: '最近盘库记录',
    value: lastCheck,
    link: true,
    shown: () => useUserStore().productCode !== 'CKA',
    tap: ({ carOrderNo }) => navigateTo('/pages/carMent/carCheckList/list', { carOrderNo }),
  },
  { label: '库存状态', value: 'inventorySts', codes: inventoryStsClass },
  { label: '库存开始时间', value: 'enterTime' },
  { label: '首次标记车辆入库时间', value: 'firstMarkEnterTime' },
  { label: '首次标记车辆出库时间', value: 'firstMarkOutTime' },
]

const basics: Row[] = [
  { label: '车辆编码', value: 'carCustomCode', copy: true, optional: true },
  { label: 'VIN码', value: 'vinNo', copy: true },
  { label: '车辆标签', value: 'tagList', tags: 'tagName' },
  { label: '行驶证品牌型号', value: 'carBrandModel' },
  { label: '车牌号码', value: 'carNo' },
  { label: '行驶证车辆类型', value: 'carVehicleType' },
  { label: '行驶证所有人', value: 'vehicleLicenseOwner' },
  { label: '行驶证住址', value: 'vehicleLicAddr' },
  { label: '机动车登记证编号', value: 'registrationNo' },
  { label: '首次上牌日期', value: 'firstLicDt' },
  { label: '表显里程(万公里)', value: 'mileage' },
  { label: '新车指导价(万元)', value: 'carGuidePrice' },
  { label: '车辆颜色', value: 'appeColor', codes: modelClass },
  { label: '行驶证使用性质', value: 'carProp' },
  { label: '燃料类型', value: 'fuelTyp', codes: fuelTypClass },
  { label: '车身类型', value: 'carBodyType', codes: carBodyTypeListClass },
  { label: '发动机号', value: 'engineNo' },
  { label: '车辆类别', value: 'carCatetory', codes: carCategories },
  { label: '车辆配置', link: true, tap: ({ carId }) => navigateTo('/pages/viewDetails/carConfig', { carId }) },
  { label: '车况说明(对内)', value: 'carDescription', copy: true },
  { label: '车况说明(对外)', value: 'carDescriptionOut', copy: true },
  { label: '车辆选配(对内)', value: 'carOpention', copy: true },
]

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
  const row = (label: string, val: string, read: (order: CarOrder) => object | undefined): Row => ({
    label,
    link: true,
    tap: ({ carOrderNo }) =>
      submit({
        reads: true,
        send: () => detailQueryNew({ carOrderNo }),
        after(order) {
          const handOver = read(order)
          return handOver && navigateTo('/pages/fromH5/index', { val, dis: true }, { ...handOver })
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

const papers: Row[] = [
  { label: '车辆登记证', value: 'ordCarFiles', files: '108' },
  {
    label: '行驶证',
    value: 'ordCarFiles',
    files: '142',
    shown: ({ carCatetory }) => carCatetory === 'SECOND_HAND_CAR',
  },
  { label: '新车合格证', value: 'ordCarFiles', files: '170', shown: ({ carCatetory }) => carCatetory === 'NEW_CAR' },
  { label: '行驶证副页', value: 'ordCarFiles', files: '178' },
]

/** What the full edition tells of a car. */
export const carSections = (submit: Submit) => ({
  库存信息: stock,
  基本信息: basics,
  归属信息: belonging,
  备注信息: remarks(submit),
  来源信息: sources,
  车辆证件信息: papers,
})
