/*
 * Fills the signing desk with sample contracts by running them through the same store that starts
 * and ends signings. signAtDesk pairs the plans with the company's cars by position; for a planned
 * contract, sign enters the party unless it is lacking, builds the form, starts the signing and
 * then ends it if the plan says so. The orders must exist beforehand, and those planned for an
 * '04' contract must have a sale.
 */
import type { SigningForm, SigningMethod } from '@/api/signing'
import type { SigningBuyer, SigningSeller } from '@/api/signingParty'
import type { Order } from '../cars/record'
import { orders } from '../cars/store'
import { callerOf } from '../core/sessions'
import { hoursAgo } from '../core/time'
import { parties } from '../signings/parties'
import { endSigning, startSigning } from '../signings/store'
import { paper, papersAs } from './photos'

type Plan = [typ: '03' | '04', method: SigningMethod, sts: 'P' | 'S' | 'C', lacksParty?: true]

/** What has been signed of each car of the standard edition, by its place. The last ones have no contract yet. */
const plans: Plan[][] = [
  [['03', 'C01', 'P']],
  [['03', 'C01-1', 'P', true]],
  [
    ['03', 'C02', 'S', true],
    ['04', 'C01', 'P'],
  ],
  [['03', 'C01', 'C']],
  [['03', 'C01', 'S']],
  [
    ['03', 'C01', 'S'],
    ['04', 'C02', 'S'],
  ],
  [
    ['03', 'C02', 'S'],
    ['04', 'C01', 'S', true],
  ],
]

/**
 * The ending of the name decides between a company and a private seller; a missing name counts as
 * a private seller with an empty name.
 */
const sellerOf = ({ carSellerName = '' }: Order): SigningSeller =>
  carSellerName.endsWith('公司')
    ? {
        sellerTyp: '02',
        sellerName: carSellerName,
        sellerCompCode: '91310115MA1K30017X',
        sellerTel: '02152347788',
        legalSignFlg: 'Y',
        legalNm: '顾晓雯',
        ownerFlg: 'Y',
      }
    : {
        sellerTyp: '01',
        sellerName: carSellerName,
        sellerIdCrad: '310104198203160027',
        sellerTel: '13916620418',
        ownerFlg: 'Y',
      }

/**
 * Needs an order with a sale, since the buyer's name is read from there.
 */
const buyerOf = ({ sale }: Order): SigningBuyer => ({
  sellType: 'P',
  perName: sale!.carBuyerName!,
  perIdCard: '320506199004120018',
  perPhone: '13862107733',
  ownerFlg: 'Y',
  address: '苏州市吴中区东吴北路66号',
})

/**
 * The id joins the last four characters of the order number with the contract type, so a car's
 * '03' and '04' parties stay apart. Returns that id for the form to refer to.
 */
function enterParty(order: Order, typ: Plan[0]) {
  const { compId, carOrderNo } = order
  const id = `QYR${carOrderNo.slice(-4)}${typ}`
  const files = (typ === '03' ? ['143', '144'] : ['147', '148']).map(paper)
  return parties.add({ id, compId, carOrderNo, typ, record: typ === '03' ? sellerOf(order) : buyerOf(order), files }).id
}

function sign(order: Order, [typ, modTyp, sts, lacksParty]: Plan) {
  // A contract on paper gets no template but a file list, while the form parameters go to 'C01'
  // alone: 'C01-1' has a template and no parameters.
  const isOnPaper = modTyp === 'C02'
  const form: SigningForm = {
    carOrderNo: order.carOrderNo,
    carBrand: order.carBrand,
    typ,
    modTyp,
    signInitiatorId: 'T201',
    ownerAccProperty: order.ownerAccProperty,
    traderId: order.traderId!,
    traderName: order.traderName!,
    brokerId: '',
    traderTyp: '',
    tradeBodyId: '',
    traderPersonId: lacksParty ? '' : enterParty(order, typ),
    templateCode: isOnPaper ? '' : typ === '03' ? 'M0301' : 'M0401',
    conStdFormParams: modTyp === 'C01' ? { carNo: order.carNo, vinNo: order.vinNo, handoverPlace: '吴中店' } : '',
    contractFormParms: '',
    remarkFormParms: {},
    contractAmt: String(typ === '03' ? order.purcPrice : order.sale!.buyerPrice),
    remarks: lacksParty ? '身份证件待补' : '',
    ...(isOnPaper && {
      kvrsFileDtoList: papersAs({ [typ === '03' ? '113' : '115']: '113' }),
    }),
  }
  const signing = startSigning(form, callerOf('U3', 'C1002'))
  // Paper contracts stay as startSigning left them, whatever status their plan names.
  if (sts === 'P' || isOnPaper) return
  endSigning(signing, sts)
  // Ending as 'S' also marks the signers as having signed; after 'C' they keep the status they
  // had.
  if (sts === 'S') for (const signer of signing.signers) signer.signStatus = 'S'
}

/** The signing desk belongs to the standard edition. */
export function signAtDesk() {
  // Must be the company that sign passes to callerOf, and must have at least as many cars as there
  // are plans.
  const cars = orders.filter(({ compId }) => compId === 'C1002')
  plans.forEach((plan, place) =>
    plan.forEach((each, turn) => hoursAgo((place * 3 + 2 - turn) * 20 + 1, () => sign(cars[place]!, each))),
  )
}
