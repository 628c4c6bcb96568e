/*
 * Keeps requests for cars that a company is to buy because a customer wants them. A request starts
 * as '01' and ends as '02' when completed or '03' when cancelled; neither end can be left again.
 * The lookups build on each other: requestOf finds it, openRequest also demands '01', and
 * ownRequest also demands its creator.
 */
import {
  cancelSalesApply,
  completeSalesApply,
  insertSalesApply,
  salesApplyDetail,
  salesApplyList,
  updateSalesApply,
} from '@/api/salesRequest'
import { answer, answerFor, refuse } from './core/answer'
import { holders } from './core/credentials'
import { readGroups } from './core/files'
import { newestFirst, pageOf } from './core/lists'
import { allOwn, findOwn, newNumber, Records, without } from './core/records'
import type { Caller } from './core/sessions'
import { now } from './core/time'
import { sampleSalesRequests } from './sample/salesRequests'

const requests = new Records('ordNo', sampleSalesRequests)

const requestOf = (ordNo: string, caller: Caller) => findOwn(requests, ordNo, caller) ?? refuse('以销定采订单不存在')

/** One that waits for a car. */
function openRequest(ordNo: string, caller: Caller) {
  const request = requestOf(ordNo, caller)
  return request.ordStatus === '01' ? request : refuse('订单已完成或已取消')
}

/** Only who has entered a request changes it. */
function ownRequest(ordNo: string, caller: Caller) {
  const request = openRequest(ordNo, caller)
  return request.sellerUsrId === caller.user.id ? request : refuse('只有创建人可以操作该订单')
}

/** "S" asks for those that are over, whatever has become of them. */
answer(salesApplyList, ({ ordStatus, ...page }, caller) => {
  // Both sides are reduced to "is it open", so asking for '01' gives the open ones and any other
  // value gives '02' and '03' together.
  const found = allOwn(requests, caller).filter((one) => (one.ordStatus === '01') === (ordStatus === '01'))
  return pageOf(newestFirst(found, 'createTime'), page)
})

answer(salesApplyDetail, ({ ordNo }, caller) => without(requestOf(ordNo, caller), 'compId'))

type Sent = Parameters<typeof insertSalesApply>[0]

/**
 * Picks the fields by name, so number, status, company and creator can't be changed through a sent
 * form. Refusals come before anything is returned.
 */
function entered({ kvrsFileDtoList, purcPrice, carList, type, name, phone, idCard, purcRemark }: Sent) {
  if (!purcPrice) refuse('请输入采购定金')
  if (!carList.length || carList.some(({ carBrand }) => !carBrand)) refuse('请输入意向车型')
  if (!name || !phone) refuse('请完善买方信息')
  const kvrsFiles = readGroups(kvrsFileDtoList)
  return { purcPrice, purcRemark, carList, type, name, phone, idCard, kvrsFileDtoList: kvrsFiles }
}

answer(insertSalesApply, (form, caller) => {
  const { id: sellerUsrId, name: sellerName, phone: sellerPhone } = caller.user
  requests.add({
    ...entered(form),
    ordNo: newNumber('XC'),
    compId: caller.company.id,
    ordStatus: '01',
    sellerUsrId,
    sellerName,
    sellerPhone,
    createTime: now(),
  })
})

// Both arguments are worked out before Object.assign writes, so a refused form leaves the request
// as it was.
answer(updateSalesApply, (form, caller) => void Object.assign(ownRequest(form.ordNo, caller), entered(form)))

answer(cancelSalesApply, ({ ordNo }, caller) => {
  Object.assign(ownRequest(ordNo, caller), { ordStatus: '03', updateTime: now() })
})

answerFor(holders('claim:done'))(completeSalesApply, ({ ordNo }, caller) => {
  const { name: buyerName, phone: buyerPhone } = caller.user
  // Uses openRequest, not ownRequest: whoever holds the credential may complete another's request
  // and is recorded as its buyer.
  Object.assign(openRequest(ordNo, caller), { ordStatus: '02', buyerName, buyerPhone, updateTime: now() })
})
