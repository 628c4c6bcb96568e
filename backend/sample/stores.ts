import type { Store } from '../shares/stores'
import { papersAs } from './photos'

/** The store of the full edition is described, that of the standard edition isn't yet. */
export const sampleStores = (): Store[] => [
  {
    compId: 'C1001',
    applyNm: '陈立',
    mobileNo: '13800000001',
    mercShortName: '安行名车',
    carMercProvince: '上海市',
    carMercCity: '上海市',
    carMercDistrict: '闵行区',
    carMercAddress: '吴中路1366号二手车市场A区12号',
    showAccidentReport: 'Y',
    showMaintenReport: 'Y',
    showDetectionReport: 'N',
    kvrsFileDtoList: papersAs({ 215: 'store', 210: 'store', 211: 'store' }),
  },
  {
    compId: 'C1002',
    applyNm: '沈佳',
    mobileNo: '13800000003',
    mercShortName: '顺驰二手车',
    carMercProvince: '江苏省',
    carMercCity: '苏州市',
    carMercDistrict: '吴中区',
    kvrsFileDtoList: [],
  },
]
