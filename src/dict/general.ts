import { optionsOfCodes } from '@/utils/options'
import type { Codes } from './types'

/** Trade mode of a car order (`ownerAccProperty`). */
export const ownerAccPropertyClass: Codes = {
  PUBLIC: '经销模式',
  PRIVATE: '经纪模式',
  PERSONAL: '个人模式',
  DELETGATE_SELL: '寄售模式',
  CUSTOM_PRIV: '自定义模式',
}

/** Who brokers a car. These trade modes know no broker, though one may be stored all the same. */
export const brokerOf = ({ ownerAccProperty = '', brokerId }: { ownerAccProperty?: string; brokerId?: string }) =>
  ['PUBLIC', 'PERSONAL', 'DELETGATE_SELL'].includes(ownerAccProperty) ? '' : brokerId

/** Whether a car is bought used or new (`carCatetory`). */
export const carCategories: Codes = { SECOND_HAND_CAR: '二手车', NEW_CAR: '新车' }

export const yesNo: Codes = { Y: '是', N: '否' }
export const personOrCompany: Codes = { P: '个人', C: '公司' }

/** Trade mode in short, for cards. */
export const ownerClass: Codes = {
  PUBLIC: '经销',
  PRIVATE: '经纪',
  PERSONAL: '个人',
  DELETGATE_SELL: '寄售',
  CUSTOM_PRIV: '自定义',
}

/** How a contract is signed, for purchases and sales alike. */
export const purcSignMethodClass: Codes = { ONLINE: '电子签约', OFFLINE: '线下签约' }

/** When a purchase is paid. */
export const postPurcPayFlagClass: Codes = { PS: '签署采购合同后付款', PP: '经纪结算完成后付款' }

export const carBodyTypeListClass: Codes = {
  1: '两厢车',
  2: '三厢车',
  3: '旅行车',
  4: '轿跑车',
  5: '掀背车',
  6: '跨界车',
  7: 'SUV',
  8: '跨界 SUV',
  9: '敞篷 SUV',
  10: 'MPV',
  11: '跨界 MPV',
  12: '硬顶跑车',
  13: '敞篷跑车',
  14: '常规皮卡',
  15: '豪华皮卡',
  16: '小型载客车',
  17: '中型载客车',
  18: '大型载客车',
  19: '房车',
  20: '开放式载货车',
  21: '厢式载货车',
  22: '挂车',
  23: '工程车',
  24: '其他',
  25: '敞篷车',
  27: '载货',
  29: '载客',
  30: '客车',
  31: '封闭式载货车',
  32: '栏板式载货车',
  33: '房仓栅式载货车',
  34: '平板式载货车',
  35: '自卸车',
  36: '牵引车',
  37: '专用车',
  38: '微面',
}
export const carBodyTypeList = optionsOfCodes(carBodyTypeListClass)

export const fuelTypClass: Codes = {
  '04': '汽油',
  '03': '纯电',
  '02': '油电混动',
  '05': '柴油',
  '06': '插电式混动',
  '07': '增程式混动',
}

/** What a car is used for, as its driving licence names it, by the codes of queries. */
export const carUses: Codes = { '01': '营运', '02': '非营运', '03': '营转非' }

/** Identity documents of persons. */
export const idTypeClass: Codes = {
  IDCARD: '身份证',
  TWCARD: '台湾来往大陆通行证',
  KMCARD: '港澳居民来往大陆通行证',
  PASSPORT: '护照',
}
export const idTypeOptions = optionsOfCodes(idTypeClass)

/** Identity documents where the party may be a company. */
export const idTypesClass: Codes = { ...idTypeClass, BUS_LICE: '营业执照' }
export const idTypesOptions = optionsOfCodes(idTypesClass)

/** How the money of a partner car is paid out. */
export const isSplitPayClass: Codes = {
  MERC_PAY: '交易方统一打款',
  SPLIT_PAY: '分开打款',
  COP_PAY: '合伙人统一打款',
}

export const copartnerTypClass: Codes = { INNER: '内部合伙人', OUTER: '外部合伙人' }

export const recheckStsClass: Codes = { NOT_INIT: '未提交', RECHECK_SUC: '复检通过', RECHECK_FAILED: '复检不通过' }
