/*
 * Holds fixed readings of documents, one constant for each kind, in the shapes that the
 * recognition API declares. The identity card, car licence and company licence belong together:
 * they name the same person, and the two personal ones share an address. These are shared objects,
 * so whoever needs a variation should copy them first.
 */
import type {
  BusinessLicense,
  IdentityCard,
  InvoiceContent,
  VehicleCertificate,
  VehicleLicense,
} from '@/api/recognition'
import { vinOfSeveral } from './carModels'

/**
 * Partial because one side of a card shows just some of the fields: the portrait side has name,
 * number and address, the emblem side the dates.
 */
type Side = Partial<IdentityCard>

export const portraitSide: Side = {
  name: '顾晓雯',
  idCardNo: '310105198503162412',
  address: '上海市长宁区仙霞路88弄6号502室',
}

export const emblemSide: Side = { issueDate: '20160512', expirationDate: '20360512' }

/** Travel permits, by the kind of document. */
export const permits: Record<string, Side> = {
  TWCARD: { name: '林志远', idCardNo: '08526317', address: '' },
  KMCARD: { name: '何嘉欣', idCardNo: 'H03817265', address: '' },
}

/**
 * The end of validity can be a word for an unlimited term instead of a date in digits, so it can't
 * be parsed blindly.
 */
export const licenseOfCompany: BusinessLicense = {
  unitName: '上海恒驰汽车贸易有限公司',
  socialCreditCode: '91310117MA1J20008M',
  address: '上海市松江区新桥镇莘砖公路518号',
  legalNm: '顾晓雯',
  validityStartDate: '20180620',
  validity: '长期',
}

export const bankCardNumber = '6222021001123456789'

export const licenseOfCar: VehicleLicense = {
  vinNo: vinOfSeveral,
  carNo: '沪A6K518',
  carBrand: '宝马牌BMW7200PM',
  vehicleType: '小型轿车',
  engineNo: 'B48B20C1026',
  carProp: '非营运',
  owner: '顾晓雯',
  address: '上海市长宁区仙霞路88弄6号502室',
  registerDate: '20210618',
}

export const registrationNo = '310021847206'

export const certificate: VehicleCertificate = {
  vinNo: 'LE4ZG4CB2JL012345',
  engineNo: '26492031048275',
  cnlCarBrand: '梅赛德斯-奔驰',
  cnlCarModel: 'BJ7154AEL',
}

/**
 * The buyer has the name, tax number and account of company C1001 in the sample qualifications.
 * The sums agree: 1000.00 at 13% gives 130.00 tax and 1130.00 in total.
 */
export const invoiceContent: InvoiceContent = {
  invoiceBcompany: '安行名车（上海）有限公司',
  invoiceBcode: '91310115MA1K000016',
  invoiceBaddress: '上海市浦东新区 021-52340001',
  invoiceBaccount: '中国工商银行上海浦东新区支行 1001210009300012345',
  invoiceScompany: '上海申捷汽车维修厂',
  invoiceScode: '91310114MA1J50017U',
  invoiceSaddress: '上海市嘉定区曹安公路1926号 021-59160027',
  invoiceSaccount: '中国建设银行上海嘉定区支行 31050161360000001827',
  invoiceVcode: '71620483915520368147',
  invoiceId: '031002200111',
  invoiceNumber: '48207163',
  invoiceDate: '20240308',
  invoiceTotalamountlower: '1130.00',
  invoiceTotaltax: '130.00',
  invoiceDetailInfoRspVos: [
    {
      detailName: '*劳务*钣金喷漆',
      detailType: '',
      detailCount: '1',
      detailAmount: '1000.00',
      detailRate: '13%',
      detailtax: '130.00',
    },
  ],
}
