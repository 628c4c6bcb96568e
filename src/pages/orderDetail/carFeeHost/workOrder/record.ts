import type { OrderRecord } from '@/api/orderRecord'
import type { ReconditioningOrder, WorkOrderLine } from '@/api/recondition'
import { isSame } from '@/utils/changes'
import { replaceBy } from '@/utils/lay'

/** What is done to the car. The form of a line stays with it by its `formId`. */
export type Line = Partial<WorkOrderLine> & { formId: number }

/** A work order on its page; a new one knows its car, and who is to do the work. */
export interface WorkOrder
  extends
    Partial<Omit<ReconditioningOrder, 'extMaintainDetailVos'>>,
    Partial<Pick<OrderRecord, 'carId' | 'carPic' | 'carPicUrl'>> {
  /** of a stored one, which has a number */
  type?: 'update'
  extMaintainDetailVos: Line[]
}

/** Of the car's order a work order takes no more than the car: the two have fields of the same name. */
export const carOf = ({ carOrderNo, carId, vinNo, carBrand, carPic, carPicUrl }: Partial<OrderRecord>) => ({
  carOrderNo,
  carId,
  vinNo,
  carBrand,
  carPic,
  carPicUrl,
})

export const newWorkOrder = (
  user: { carUserId: string; name: string },
  order: Partial<OrderRecord> = {},
): WorkOrder => ({
  mtPersonId: user.carUserId,
  mtPersonNm: user.name,
  ...carOf(order),
  actualEndTime: null,
  extMaintainDetailVos: [{ formId: Date.now() }],
})

/** Photos are sent by another key than they are read. */
const withPhotos = <Work extends Partial<WorkOrderLine>>({ kvrsFileRespVoList, ...work }: Work) => ({
  ...work,
  kvrsFileDtoList: kvrsFileRespVoList,
})

export const storedWorkOrder = (order: ReconditioningOrder): WorkOrder => ({
  ...withPhotos(order),
  type: 'update',
  extMaintainDetailVos: order.extMaintainDetailVos.map((line, place) => ({
    ...withPhotos(line),
    formId: place,
  })),
})

/** An item that was just chosen gets its name from the back end. */
const saidIn = ({ formId: _id, itemNm: _name, ...line }: Line) => line

/** What the lines say. */
export const workIn = ({ extMaintainDetailVos }: WorkOrder) => extMaintainDetailVos.map(saidIn)

/**
 * Puts another record in the place of the page's. A line that says the same keeps its form, and with it what is still
 * to be uploaded there; others get new ones.
 */
export function putWorkOrder(work: WorkOrder, order: WorkOrder) {
  const own = [...work.extMaintainDetailVos]
  const taken = own.map(({ formId }) => formId)
  const extMaintainDetailVos = order.extMaintainDetailVos.map((line, place) => {
    const same = own.findIndex((other) => isSame(saidIn(other), saidIn(line)))
    if (same >= 0) return own.splice(same, 1)[0]!
    return taken.includes(line.formId) ? { ...line, formId: Date.now() + place } : line
  })
  replaceBy(work, { ...order, extMaintainDetailVos })
}
