import { adopt, resigned, startResigning } from '../agreements/resigning'
import { formOf } from '../cars/applications'
import { orders } from '../cars/store'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { flows } from '../core/workflow'
import { endApproval } from './agreements'

/** Starts to sign the purchase contract of an order once more. */
function resign(ending: string) {
  const order = orders.find(({ carOrderNo }) => carOrderNo.endsWith(ending))!
  const { signSaleVo = {} } = formOf(order)
  const form = { kvrsFileDtoList: [], templateCode: 'M0301', contractFormParms: '' as const, signerList: [] }
  return startResigning(order, { ...form, carOrderNo: order.carOrderNo, signSaleVo }, callerOf(order.purcPersonId))
}

// One waits for its signatures, one for its approval, and one is done.
export function signAnew() {
  resign('1057')
  hoursAgo(7, () => resigned(resign('1049')))
  hoursAgo(48, () => {
    const done = resign('1052')
    resigned(done)
    endApproval(flows.get(done.procInsId!)!, 'S')
    adopt(done)
  })
}
