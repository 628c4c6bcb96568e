import type { StoredPurchase } from '@/api/purchase'
import type { Order } from '../cars/record'
import { without } from '../core/records'

const person = { sellerTyp: '01', sellerIdCrad: '310104198203160027' }
const company = {
  sellerTyp: '02',
  sellerCompCode: '91310115MA1K30017X',
  legalNm: '韩志平',
  legalIdCard: '310115197508230019',
}

/** The purchase form of a sample car, or of one that was only entered: what its record tells. */
export function sampleApplication(order: Order): StoredPurchase {
  const { carSellerName: sellerName = '', ordSts, purcSignMethod = 'ONLINE' } = order
  const isOnline = purcSignMethod === 'ONLINE'
  const record = without(order, 'compId', 'ordSts', 'ordCrtTm', 'ordCarFiles', 'contractInfoList', 'sale', 'workOrders')
  const entry = { carCatetory: 'SECOND_HAND_CAR', ...record, purcSignMethod } as StoredPurchase
  if (ordSts === '00') return entry
  return {
    carBrandModel: order.carBrand.split(' ').slice(0, 2).join(''),
    carVehicleType: '小型轿车',
    carProp: '非营运',
    owner: sellerName,
    fuelTyp: '04',
    trimColor: '04',
    registrationNo: `3100${order.carOrderNo.slice(-8)}`,
    carTransNum: '1',
    carKeyNum: '2',
    carCompulsoryInsureFlg: 'Y',
    carCompulsoryInsureDueDt: '2027-05-31',
    carBusinessInsureFlg: 'N',
    carAnnualInspectDueDt: '2027-06-30',
    engineNo: `B${order.carOrderNo.slice(-8)}`,
    carGuidePrice: order.networkPrice,
    otherPurcFee: '',
    templateCode: isOnline ? 'M0301' : '',
    brokerId: order.ownerAccProperty === 'PRIVATE' ? 'T102' : '',
    signSaleVo: {
      ...(sellerName.endsWith('公司') ? company : person),
      sellerCerType: 'IDCARD',
      ownerCerType: 'IDCARD',
      ownerFlg: 'Y',
      legalSignFlg: isOnline ? 'Y' : 'N',
      sellerName,
      sellerTel: '13916620418',
      sellerAddress: '上海市长宁区仙霞路88弄6号502室',
    },
    ...entry,
  } as StoredPurchase
}
