/*
 * Describes the form for ordering an inspection as a list of rows. The way of inspection decides
 * between two groups: an outlet with its code, or an address for the visit.
 */
import type { DetectionOrder } from '@/api/historyReport'
import { required, vinLength } from '@/components/forms/rules/rules'
import type { Field } from '@/components/forms/template/fieldTypes'
import { opens, select, text } from '@/components/forms/template/fields'

/** A car to be inspected, as its form holds it. */
export type Inspection = Omit<DetectionOrder, 'couponCode'>

/**
 * Shared by the outlet's name and code so that both come and go together. If the user picks an
 * outlet and then changes from '20' to '10', isClear empties both, and the order does not name an
 * outlet for a visit.
 */
const atOutlet = { showWhen: ({ detectWay }: Inspection) => detectWay === '20', isClear: true }

/** Which car is to be inspected, and where. */
export const orderRows: Field<Inspection>[] = [
  select('detectWay', '检测方式', { options: { '10': '上门检测', '20': '到店检测' }, required: true, clear: false }),
  opens('providerShop', '检测网点', '/pages/detection/networdPage', {
    ...atOutlet,
    required: true,
    takes: ({ name, shopCode }) => ({ providerShop: name, providerShopCode: shopCode }),
  }),
  { type: 'own', name: 'providerShopCode', ...atOutlet },
  text('visitAddress', '上门地址', { inputType: 'textarea', required: ({ detectWay }) => detectWay === '10' }),
  { type: 'own', name: 'licence' },
  text('vinNo', 'VIN码', { inputType: 'vinNo', rule: required('请输入VIN码', vinLength) }),
  text('carBrandModel', '车型车系'),
  text('contactName', '联系人'),
  text('contactPhone', '联系电话', { inputType: 'phone' }),
]
