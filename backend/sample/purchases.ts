/*
 * Fills in the purchase form of a sample car from its order, with fixed details where the order
 * has none. The seller's name steers most of it: without one only the bare entry is returned, a
 * name ending in 公司 brings in the company's details, and sellsForOthers adds a separate owner.
 */
import type { StoredPurchase } from '@/api/purchase'
import type { Order } from '../cars/record'
import { only } from '../core/records'
import { dayIn } from '../core/time'
import { modelOf } from './carModels'
import { fullEdition, standardEdition } from './dealers'
import { purchaseRemark } from './remarks'

const person = { sellerTyp: '01', sellerIdCrad: '310104198203160027' }
/** Who sells the car of somebody else. */
export const sellsForOthers = '张伟民'
/**
 * Spread last into signSaleVo, since it has to replace the ownerFlg of Y and the IDCARD that are
 * set there for a seller who owns the car.
 */
const owner = {
  ownerFlg: 'N',
  ownerCerType: 'KMCARD',
  ownerNm: '周丽萍',
  ownerIdCard: 'H0231176501',
  ownerAddr: '上海市徐汇区天钥桥路333号1702室',
}
/**
 * Takes the place of person, so a company has a legal representative and no sellerIdCrad.
 */
const company = {
  sellerTyp: '02',
  sellerCompCode: '91310115MA1K30017X',
  legalNm: '韩志平',
  legalIdCard: '310115197508230019',
  legalPhone: '13601885520',
}

/**
 * The order of the tests matters: an engine text with both 增程 and 混动 gives 07. An unknown model or
 * one without an engine falls through to 04.
 */
function fuelOf({ carModelId }: Order) {
  const engine = modelOf(carModelId)?.engine ?? ''
  if (engine === '纯电动') return '03'
  if (engine.includes('增程')) return '07'
  return engine.includes('混动') ? '02' : '04'
}

/** The purchase form of a sample car, or of one that was only entered: what its record tells. */
export function sampleApplication(order: Order): StoredPurchase {
  // An order without a signing method counts as ONLINE, which also sets the template and
  // legalSignFlg.
  const { carSellerName: sellerName, purcSignMethod = 'ONLINE' } = order
  const isOnline = purcSignMethod === 'ONLINE'
  // The broker belongs to the edition of the order's company, and is only used below when the
  // account is PRIVATE.
  const { brokerId } = order.compId === fullEdition.compId ? fullEdition : standardEdition
  const entry = {
    carCatetory: 'SECOND_HAND_CAR',
    ...only(order, 'carId', 'carOrderNo'),
    purcSignMethod,
  } as StoredPurchase
  // An empty name ends here as well as a missing one, so the code below can rely on having a name.
  if (!sellerName) return entry
  return {
    carBrandModel: order.carBrand.split(' ').slice(0, 2).join(''),
    carVehicleType: '小型轿车',
    carProp: '非营运',
    vehicleLicAddr: '上海市长宁区仙霞路88弄6号502室',
    owner: sellerName,
    fuelTyp: fuelOf(order),
    trimColor: '04',
    registrationNo: `3100${order.carOrderNo.slice(-8)}`,
    carTransNum: '1',
    carKeyNum: '2',
    carCompulsoryInsureFlg: 'Y',
    carCompulsoryInsureDueDt: dayIn(160),
    carBusinessInsureFlg: 'N',
    carAnnualInspectDueDt: dayIn(190),
    engineNo: `B${order.carOrderNo.slice(-8)}`,
    carGuidePrice: modelOf(order.carModelId)?.modelGuidePrice,
    carDescription: '左前翼子板有补漆，其余原漆。',
    carDescriptionOut: '全程4S店保养，无重大事故。',
    carOpention: '全景天窗，360全景影像，座椅通风加热。',
    otherPurcFee: '',
    postPurcPayFlag: 'PS',
    purcRemarkFormParms: purchaseRemark.oldOrdRemarkFormParms,
    templateCode: isOnline ? 'M0301' : '',
    brokerId: order.ownerAccProperty === 'PRIVATE' ? brokerId : '',
    signSaleVo: {
      ...(sellerName.endsWith('公司') ? company : person),
      sellerCerType: 'IDCARD',
      ownerCerType: 'IDCARD',
      ownerFlg: 'Y',
      legalSignFlg: isOnline ? 'Y' : 'N',
      sellerName,
      sellerTel: '13916620418',
      sellerAddress: '上海市长宁区仙霞路88弄6号502室',
      ...(sellerName === sellsForOthers && owner),
    },
    ...entry,
  } as StoredPurchase
}
