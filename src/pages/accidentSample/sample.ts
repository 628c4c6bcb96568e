/*
 * One filled-in claims report as constant data, in the shape that the API gives.
 */
import type { ClaimsReport } from '@/api/historyReport'

/**
 * The summary fields are written by hand and have to agree with `claimTimeline`, which runs from
 * the newest loss to the oldest. Its four entries make `dangTimeSummary` '4', the parts they name
 * make up `lossPartSummary`, and `largeAmount` is the greatest single claim, the 4860.00 of
 * 2023-02-27. Whoever changes an entry has to change these too.
 */
export const sample: ClaimsReport = {
  brandName: '大众',
  bodyColor: '白色',
  firstRegisterDate: '2021-05-12',
  vinNo: 'LSVCE6A40MN012345',
  vehicleEngineNo: 'DKV 216408',
  reportTime: '2024-06-03 10:31:08',
  flooded: '0',
  burned: '0',
  stolen: '0',
  largeAmount: '4860.00',
  cpiIsEffective: '1',
  cmiIsEffective: '1',
  dangTimeSummary: '4',
  lossPartSummary: '前部、右前部、左侧、后部',
  claimTimeline: [
    {
      lossOccurDate: '2024-02-18',
      ciClaimDetails: [{ optionCause: '追尾', lossPartSummary: '后部', vehicleLossAmount: '1950.00' }],
      changedFittings: [{ name: '后保险杠皮', num: 1 }],
    },
    {
      lossOccurDate: '2023-09-05',
      ciClaimDetails: [{ optionCause: '碰撞', lossPartSummary: '左侧', vehicleLossAmount: '800.00' }],
      caClaimDetails: [{ optionCause: '碰撞', lossPartSummary: '左侧', vehicleLossAmount: '2275.50' }],
      repairFittings: [
        { name: '左前门', num: 1 },
        { name: '左后门', num: 1 },
      ],
    },
    {
      lossOccurDate: '2023-02-27',
      caClaimDetails: [{ optionCause: '碰撞', lossPartSummary: '前部、右前部', vehicleLossAmount: '4860.00' }],
      changedFittings: [
        { name: '前保险杠皮', num: 1 },
        { name: '右前大灯总成', num: 1 },
      ],
      repairFittings: [{ name: '右前翼子板', num: 1 }],
    },
    {
      lossOccurDate: '2022-07-30',
      caClaimDetails: [{ optionCause: '玻璃单独破碎', lossPartSummary: '前部', vehicleLossAmount: '1680.00' }],
      changedFittings: [{ name: '前挡风玻璃', num: 1 }],
    },
  ],
}
