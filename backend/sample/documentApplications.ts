import type { DocumentRequest } from '@/api/document'
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { reached } from '../cars/status'
import { orders } from '../cars/store'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { type Application, apply, decide, revoke } from '../documentCustody/applications'
import { itemOf } from '../documentCustody/items'
import { managedTypes } from './documents'
import { formConfigs } from './forms'
import { photos } from './photos'

/** What is known of the cars that the company has: where an item lies, and which of the two users holds it, if any. */
const kept: [materialType: string, materialLocation: string, responUserId?: string][] = [
  ['KEY_1', 'KEY_CABINET', 'U2'],
  ['KEY_2', 'KEY_CABINET'],
  ['REG_BOOK', 'FINANCE_ROOM', 'U1'],
  ['DRIVE_LIC', 'CAR_OFFICE', 'U2'],
  ['PURCH_INV', 'FINANCE_ROOM', 'U1'],
]

interface Sample extends Pick<DocumentRequest, 'operType' | 'materialLocation' | 'applyRemark'> {
  /** takes what the other user holds, or gives him what the applicant holds */
  takes?: boolean
  status: Application['status']
  confirmDesc?: string
}

/** What both users have applied for, the oldest first, for a car and for a batch sale. */
const samples: Sample[] = [
  { takes: true, operType: 'RETRIEVE', status: 'REVOKED', applyRemark: '办理过户用，客户改期后撤销' },
  {
    operType: 'RETURN',
    materialLocation: 'KEY_CABINET',
    status: 'REJECTED',
    applyRemark: '试驾结束，归还',
    confirmDesc: '资料不齐，请核对后重新提交',
  },
  {
    operType: 'TRANSFER',
    materialLocation: 'CAR_OFFICE',
    status: 'CONFIRMED',
    applyRemark: '出差期间请代为保管',
    confirmDesc: '已当面清点，资料齐全',
  },
  { takes: true, operType: 'CHECKED_OUT', status: 'PENDING', applyRemark: '陪同客户试驾，当天归还' },
]

/** Hands an application in for a car and one for a batch sale. The other user answers both some hours later. */
function play(sample: Sample, place: number, { carOrderNo }: Order, batch: string[]) {
  const { takes, status, confirmDesc, ...request } = sample
  const [applicant, other] = place % 2 ? ['U1', 'U2'] : ['U2', 'U1']
  const caller = callerOf(applicant!)
  const held = kept.filter(([, , holder]) => holder === (takes ? other : applicant)).map(([type]) => type)
  const applied: Application[] = []
  const hours = 100 - place * 12
  hoursAgo(hours, () => {
    const asked = {
      ...request,
      targetResponUserId: takes ? applicant : other,
      applyFileDtoList: [photos('1060', '04', '19')],
    }
    applied.push(
      apply({ ...asked, materialTypeList: held }, [carOrderNo], caller),
      apply({ ...asked, materialTypeList: [managedTypes[place]!] }, batch, caller, true),
    )
  })
  hoursAgo(hours - 3, () => {
    for (const application of applied) {
      if (status === 'REVOKED') revoke(application, caller)
      if (status !== 'CONFIRMED' && status !== 'REJECTED') continue
      const confirmFileDtoList = status === 'CONFIRMED' ? [photos('1061', '03')] : []
      decide(application, { confirmType: status, confirmDesc, confirmFileDtoList }, callerOf(other!))
    }
  })
}

export function lendDocuments() {
  formConfigs.add({ formTyp: 'docMentForm', fields: [{ name: 'applyRemark', isRequired: true }] })
  const cars = orders.filter((car) => car.compId === 'C1001' && reached(car, at.paying) && car.ordSts !== at.done)
  for (const { carOrderNo } of cars)
    for (const [type, materialLocation, responUserId] of kept)
      Object.assign(itemOf(carOrderNo, type), { materialLocation, responUserId })
  const batch = orders.filter(({ sale }) => sale?.carBatchSellNo === 'BS1024').map(({ carOrderNo }) => carOrderNo)
  samples.flatMap((sample) => [sample, sample]).forEach((sample, place) => play(sample, place, cars[place]!, batch))
}
