import type { StoredPurchase } from '@/api/purchase'
import type { Order } from '../cars/record'
import { without } from '../core/records'

/** The purchase form of a sample car, or of one that was only entered: what its record tells. */
export function sampleApplication(order: Order): StoredPurchase {
  const { carSellerName = '', ordSts } = order
  const record = without(order, 'compId', 'ordSts', 'ordCrtTm', 'ordCarFiles', 'contractInfoList', 'sale', 'workOrders')
  const isCompany = carSellerName.endsWith('公司')
  const seller = isCompany
    ? { sellerTyp: '02', sellerCompCode: '91310115MA1K30017X', legalNm: '韩志平', legalIdCard: '310115197508230019' }
    : { sellerTyp: '01', sellerIdCrad: '310104198203160027' }
  return {
    carCatetory: 'SECOND_HAND_CAR',
    ...(ordSts !== '00' && {
      carBrandModel: order.carBrand.split(' ').slice(0, 2).join(''),
      carVehicleType: '小型轿车',
      carProp: '非营运',
      fuelTyp: '04',
      engineNo: `B${order.carOrderNo.slice(-8)}`,
      carGuidePrice: order.networkPrice,
      purcPerson: order.purcerNickNm,
      purchaser: order.purcPersonId,
      otherPurcFee: '',
      templateCode: order.purcSignMethod === 'OFFLINE' ? '' : 'M0301',
      signSaleVo: {
        ...seller,
        sellerName: carSellerName,
        sellerTel: '13916620418',
        sellerAddress: '上海市长宁区仙霞路88弄6号502室',
      },
    }),
    ...record,
    appeColor: order.carColor,
    purcSignMethod: order.purcSignMethod ?? 'ONLINE',
  } as StoredPurchase
}
