/*
 * Generates requests from customers for cars that still have to be found. The position in the list
 * of statuses determines number, age, seller, customer and wanted cars, so moving a status changes
 * the whole request. All belong to C1001 except a last one, which reuses the first pattern with
 * the company and seller replaced.
 */
import type { SaleDrivenPurchaseRequest, WantedCar } from '@/api/salesRequest'
import type { Owned } from '../core/records'
import { stamp } from '../core/time'
import { models } from './carModels'
import { paper } from './photos'

const day = 86_400_000

const anyCar: WantedCar = { carBrand: '七座商务车，国产合资都行' }

/**
 * Reads models at positions 3 and 8 on loading, so at least nine models have to exist.
 */
const wishes: WantedCar[] = [
  {
    carBrand: models[3]!.modelName,
    carColor: '04',
    colorIndex: '#FFFFFF',
    mileage: '1',
    mileageEnd: '5',
    firstLicDt: '2021-01-01',
    firstLicDtEnd: '2024-12-31',
    price: '12',
    priceEnd: '16.5',
    fuelTyp: '04',
    remarks: '不要出过事故的，内饰要干净。',
  },
  {
    carBrand: models[8]!.modelName,
    carColor: '03',
    colorIndex: '#000000',
    mileage: '5',
    priceEnd: '30',
    fuelTyp: '06',
  },
  anyCar,
]

const customers = [
  { type: 'P', name: '黄志强', idCard: '310104198203160027', phone: '13916620418' },
  { type: 'C', name: '苏州工业园区恒达商贸有限公司', phone: '13817740926' },
  { type: 'P', name: '林婉清', phone: '13601830557' },
]

const manager = { sellerUsrId: 'U1', sellerName: '陈立', sellerPhone: '13800000001' }
const colleague = { sellerUsrId: 'U2', sellerName: '王一帆', sellerPhone: '13800000002' }

/** More open ones than a page holds, three that are done and two that were cancelled. */
const statuses = ['02', '03', '01', '02', '03', '02', ...Array<string>(11).fill('01')]

function request(ordStatus: string, index: number): SaleDrivenPurchaseRequest & Owned {
  // With 17 statuses the first request is 34 days old and the last 2. Closed ones were updated a
  // day after their creation, which therefore stays in the past.
  const age = (statuses.length - index) * 2 * day
  const isOver = ordStatus !== '01'
  // Indexes divisible by 3 get two wished cars, a remark and photos; the others get one car, the
  // second wish or anyCar, and no photos.
  return {
    ordNo: `XC${1001 + index}`,
    compId: 'C1001',
    ordStatus,
    ...(index % 2 ? manager : colleague),
    ...(ordStatus === '02' && { buyerName: '陈立', buyerPhone: '13800000001' }),
    createTime: stamp(Date.now() - age),
    updateTime: isOver ? stamp(Date.now() - age + day) : undefined,
    purcPrice: 2000 + (index % 4) * 1500,
    purcRemark: index % 3 ? '' : '客户月底前要用车，找到后先联系我。',
    carList: index % 3 ? [wishes[index % 3]!] : wishes.slice(0, 2),
    ...customers[index % 3]!,
    kvrsFileDtoList: index % 3 ? [] : ['1010', '1011', '1012'].map(photoOf),
  }
}

/**
 * Names the existing picture to show for a type: 1010 looks like 143. photoOf then puts the
 * requested type back over the borrowed one.
 */
const looks: Record<string, string> = { 1010: '143', 1011: '144', 1012: '1041' }
const photoOf = (fileType: string) => ({ ...paper(looks[fileType]!), fileType })

export const sampleSalesRequests = () => [
  ...statuses.map(request),
  {
    ...request('01', 0),
    ordNo: 'XC2001',
    compId: 'C1002',
    sellerUsrId: 'U3',
    sellerName: '沈佳',
    sellerPhone: '13800000003',
  },
]
