import {
  launchDetail,
  refundDetail,
  standardRefund,
  type StdRefundLaunch,
  subRefundDetail,
  verifyPassword,
} from '@/api/standardRefund'
import { stdCollectionAt } from '@/dict/standardMoney'
import { orders } from './cars/store'
import { sumOf } from './core/amounts'
import { answer, refuse } from './core/answer'
import { hasPassword } from './core/credentials'
import { readGroups } from './core/files'
import { findOwn, newNumber, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { type Collection, collectionOf } from './standard/collections'
import { readRefunds, refunded, refunds } from './standard/refunds'

const refundableOf = ({ id, sts, amount }: Collection) =>
  sts === stdCollectionAt.received ? sumOf([amount, -refunded(id, 'RS', 'RP', 'N')]) : 0

function launchOf(collection: Collection): StdRefundLaunch {
  const { id, payType, amount, sts, carOrderNo = '' } = collection
  const { carPic: leftFrontPic, carBrand, vinNo } = orders.get(carOrderNo) ?? {}
  return {
    id,
    leftFrontPic,
    carBrand,
    vinNo,
    payType,
    receAmount: amount,
    totalAmount: sts === stdCollectionAt.received ? amount : 0,
    refundAmount: refunded(id, 'RS'),
    refundableAmount: refundableOf(collection),
  }
}

/** What nobody has asked back yet is listed under the number of the collection. */
function restOf(collection: Collection) {
  const { id, bizNo } = collection
  return { id, refundNo: bizNo.replace('SK', 'ZF'), refundStatus: 'Y', refundAmt: refundableOf(collection) }
}

answer(launchDetail, ({ id }, caller) => launchOf(collectionOf(id, caller)))

answer(refundDetail, ({ id }, caller) => {
  const collection = collectionOf(id, caller)
  const made = readRefunds(id).map((refund) => ({
    id: refund.id,
    refundNo: refund.refundNo,
    refundStatus: refund.refundStatus,
    refundAmt: refund.amount,
  }))
  const rest = restOf(collection)
  return { ...launchOf(collection), refundDetails: rest.refundAmt ? [...made, rest] : made }
})

answer(subRefundDetail, ({ id }, caller) => {
  const refund = findOwn(refunds, id, caller)
  const collection = collectionOf(refund?.collectionId ?? id, caller)
  const launch = () => without(launchOf(collection), 'id')
  if (!refund) return { ...launch(), refundStatus: 'Y', currentRefundAmount: refundableOf(collection) }
  readRefunds(collection.id)
  const { refundStatus, amount, createTime, refundSuccTime, refundRemark, files } = refund
  return {
    ...launch(),
    currentRefundAmount: amount,
    refundStatus,
    createTime,
    refundSuccTime,
    refundRemark,
    kvrsFileRespVos: files,
  }
})

/** Whose password has just been checked, for one refund. */
const checked = new Records<{ userId: string; until: number }>('userId')

answer(verifyPassword, async ({ password }, { user }) => {
  if (!(await hasPassword(user, password))) refuse('密码错误')
  checked.add({ userId: user.id, until: Date.now() + 60_000 })
})

function useCheck({ user }: Caller) {
  const { until = 0 } = checked.get(user.id) ?? {}
  checked.delete(user.id)
  if (until < Date.now()) refuse('请先验证登录密码')
}

answer(standardRefund, ({ id, refundAmt, refundTime, refundRemark, kvrsFileDtoList }, caller) => {
  useCheck(caller)
  const collection = collectionOf(id, caller)
  const amount = Number(refundAmt)
  if (!(amount >= 0.01)) refuse('请输入退款金额')
  if (amount > refundableOf(collection)) refuse('退款金额不能大于可退款金额')
  const isByHand = collection.payType === '01'
  const refundNo = newNumber('TK')
  refunds.add({
    id: refundNo.slice(2),
    compId: caller.company.id,
    collectionId: id,
    refundNo,
    refundStatus: isByHand ? 'RS' : 'RP',
    amount,
    createTime: now(),
    refundSuccTime: isByHand ? refundTime : undefined,
    refundRemark,
    files: readGroups(kvrsFileDtoList, 'REFUND'),
  })
})
