import type { SigningForm, SigningRecord } from '@/api/signing'
import type { SignerLink } from '@/api/orderRecord'
import { type FileRecord, filesOf } from '@/api/files'
import { agreePrice, forgetEntered } from '../cars/prices'
import type { Order } from '../cars/record'
import { lastLeft } from '../cars/stock'
import { orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { hasValues, newestFirst } from '../core/lists'
import { findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { newSigner } from '../core/signing'
import { now } from '../core/time'
import { contractAddress } from '../documents/contracts'
import { contractTemplates } from '../sample/dictionaries'
import { tradeParties } from '../tradeParties/store'
import { nameOf, parties, partyOf } from './parties'

type Made = 'contractInfo' | 'kvrsFileRespVos' | 'signInitiatorName' | 'name' | 'coFlg' | 'payFlag'

/** One contract of the signing desk. */
export interface Signing extends Owned, Omit<SigningRecord, Made> {
  /** "01" its party is still to be entered, "02" was entered later, "03" was there from the start */
  supplyStatus: '01' | '02' | '03'
  signers: SignerLink[]
  /** photos of the paper */
  files: FileRecord[]
  /** the signed contract that it is to replace, with those who are paid for it */
  before?: Signing & { recipientIds: string[] }
}

export const signings = new Records<Signing>('id')

/** The contract that counts: one that is signed anew holds until the new one is signed. */
export const inForce = (signing: Signing) => signing.before ?? signing

export const signingOf = (id: string, caller: Caller) => findOwn(signings, id, caller) ?? refuse('签约记录不存在')

const isPurchase = ({ typ }: Pick<SigningForm, 'typ'>) => typ !== '04'

/** The dealer signs in the app, the other party by a link of his own. */
const signersOf = (form: SigningForm, company: Caller['company']) => [
  newSigner({ signerType: 'COMP_SIGN', signerTypeName: '经销商', authName: company.name }),
  newSigner({
    signerType: isPurchase(form) ? 'SELLER_SIGN' : 'BUYER_SIGN',
    signerTypeName: isPurchase(form) ? '售车人' : '购车人',
    authName: partyNameOf(form) ?? '',
    smsFlag: true,
  }),
]

export function partyNameOf({ traderPersonId }: Pick<SigningForm, 'traderPersonId'>) {
  const party = parties.get(traderPersonId)
  return party && nameOf(party)
}

const photoTypes: Record<string, string> = { '03': '113', '04': '115' }

const isOnPaper = ({ modTyp }: Pick<SigningForm, 'modTyp'>) => modTyp === 'C02'

function check(form: SigningForm, caller: Caller) {
  const { signInitiatorId, contractAmt, typ, traderPersonId } = form
  orderOf(form.carOrderNo, caller)
  if (!findOwn(tradeParties, signInitiatorId, caller)) refuse('签约发起方不存在')
  if (!(Number(contractAmt) > 0)) refuse('请输入金额')
  if (traderPersonId && partyOf(traderPersonId, caller).carOrderNo !== form.carOrderNo) refuse('签约人不属于该车辆')
  const photo = form.kvrsFileDtoList?.find(({ fileType }) => fileType === photoTypes[typ])
  if (isOnPaper(form) && !filesOf(photo).length) refuse('请上传合同照片')
}

const priceIn = ({ typ }: Pick<SigningForm, 'typ'>) => (typ === '04' ? 'sellPrice' : 'purcPrice')

/** Makes a signing, or starts one anew that has ended. `recipientIds` are those who are paid for that one. */
export function startSigning(form: SigningForm, caller: Caller, recipientIds: string[] = []): Signing {
  const before = form.id ? signingOf(form.id, caller) : undefined
  if (before?.sts === 'P') refuse('合同签约中，不能重新发起')
  // Its money counts by its number, whatever it is for.
  if (before && (before.carOrderNo !== form.carOrderNo || before.typ !== form.typ))
    refuse('重新签约不能更换车辆或合同类型')
  check(form, caller)
  const id = before?.id ?? newNumber('QY')
  const onPaper = isOnPaper(form)
  forgetEntered(orderOf(form.carOrderNo, caller), priceIn(form))
  const signing = signings.add({
    ...form,
    id,
    compId: caller.company.id,
    bizNo: before?.bizNo ?? id.replace('QY', 'XY'),
    sts: 'P',
    supplyStatus: form.traderPersonId ? '03' : '01',
    createTime: now(),
    finTime: undefined,
    contractName: onPaper ? undefined : (contractTemplates.get(form.templateCode)?.templatename ?? '车辆交易合同'),
    contractPath: onPaper ? undefined : contractAddress(id),
    signers: onPaper ? [] : signersOf(form, caller.company),
    files: readGroups(form.kvrsFileDtoList),
    before: before?.sts === 'S' ? { ...before, recipientIds } : undefined,
  })
  if (onPaper) endSigning(signing, 'S')
  return signing
}

/** Ends a signing: with the last signature, or before. */
export function endSigning(signing: Signing, sts: 'S' | 'C') {
  Object.assign(signing, { sts, finTime: now(), before: undefined })
  if (sts === 'S') agreePrice(orders.get(signing.carOrderNo)!, priceIn(signing), signing.contractAmt)
}

/** Gives a signing whose party wasn't known the one that has been entered for it. */
export function supplyParty(id: string, traderPersonId: string, caller: Caller) {
  const signing = signingOf(id, caller)
  const supplyStatus = signing.supplyStatus === '01' ? '02' : signing.supplyStatus
  Object.assign(signing, { traderPersonId, supplyStatus })
  for (const signer of signing.signers) if (signer.smsFlag) signer.authName = partyNameOf(signing) ?? ''
}

/** The signings of an order, newest first. */
export const signingsOf = (order: string) =>
  newestFirst(signings.filter(hasValues({ carOrderNo: order })), 'createTime')

/** The contracts by which a car is being sold. Those from before it last left the stock are over. */
export const saleContractsOf = (order: Order) =>
  signingsOf(order.carOrderNo)
    .flatMap((signing) => (signing.before ? [signing, signing.before] : signing))
    .filter((signing) => !isPurchase(signing) && signing.sts !== 'C' && (signing.finTime ?? now()) >= lastLeft(order))

/** Whether the contract by which a car was sold has ended since it left. */
export function isSaleUndone(order: Order) {
  const contract = signingsOf(order.carOrderNo).find((signing) => !isPurchase(signing))
  if (contract?.sts !== 'C' || contract.finTime! < lastLeft(order)) return false
  // One that was never signed has sold nothing.
  return contract.signers.every(({ signStatus }) => signStatus === 'S')
}

export const signingState = (order: string) => signingsOf(order)[0]?.sts ?? 'U'
