import type { DocumentDecision, DocumentRequest } from '@/api/document'
import type { FileRecord } from '@/api/files'
import { refuse } from '../core/answer'
import { readGroups } from '../core/files'
import { findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { now } from '../core/time'
import { users } from '../sample/people'
import { staff } from '../sample/staff'
import { type Item, itemOf } from './items'

type Asked = 'materialTypeList' | 'operType' | 'materialLocation' | 'targetResponUserId' | 'applyRemark'

/** An application for papers and keys, of one car or of all cars of a batch sale. */
export interface Application extends Owned, Pick<DocumentRequest, Asked> {
  /** "batch_" begins the number of one for a batch sale */
  applyRecordId: string
  carOrderNos: string[]
  status: 'PENDING' | 'CONFIRMED' | 'REJECTED' | 'REVOKED'
  applyUserId: string
  applyTime: string
  applyFiles: FileRecord[]
  /** who is to answer, or has */
  confirmUserId: string
  confirmTime?: string
  confirmDesc?: string
  confirmFiles?: FileRecord[]
}

export const applications = new Records<Application>('applyRecordId')

export const applicationOf = (applyRecordId: string, caller: Caller) =>
  findOwn(applications, applyRecordId, caller) ?? refuse('申请记录不存在')

export const isBatch = ({ applyRecordId }: Application) => applyRecordId.startsWith('batch_')

/** Every application that has named an item, newest first. */
export const applicationsFor = ({ carOrderNo, materialType }: Item) =>
  applications
    .filter(({ carOrderNos, materialTypeList }) => {
      return carOrderNos.includes(carOrderNo) && materialTypeList.includes(materialType)
    })
    .toReversed()

/** The items go somewhere in these operations; in the others their place is left open. */
const toPlace = ['RETURN', 'TRANSFER', 'PUT_IN', 'DELIVER']
const operations = [...toPlace, 'LOST', 'CHECKED_OUT', 'RETRIEVE']

/** What the operation asks for. Whatever else was sent doesn't count. */
function asked(request: DocumentRequest, caller: Caller): Pick<Application, Asked> {
  const { materialTypeList, operType, materialLocation, targetResponUserId, applyRemark } = request
  if (!materialTypeList.length) refuse('请选择至少一项资料')
  if (!operations.includes(operType)) refuse('请选择操作类型')
  const isDelivered = operType === 'DELIVER'
  if (!isDelivered && !findOwn(staff, targetResponUserId, caller)) refuse('请选择责任人')
  const hasPlace = toPlace.includes(operType)
  if (hasPlace && !materialLocation) refuse('请选择位置')
  return {
    materialTypeList,
    operType,
    applyRemark,
    ...(!isDelivered && { targetResponUserId }),
    ...(hasPlace && { materialLocation }),
  }
}

/** The present holder answers, else the new one, else a colleague: the first who can sign in and hasn't applied. */
function answererOf(holders: (string | undefined)[], { user, company }: Caller) {
  const colleagues = users.filter(({ compIds }) => compIds.includes(company.id)).map(({ id }) => id)
  return [...holders, ...colleagues].find((id) => id && id !== user.id && colleagues.includes(id))!
}

const itemsIn = ({ carOrderNos, materialTypeList }: Pick<Application, 'carOrderNos' | 'materialTypeList'>) =>
  carOrderNos.flatMap((carOrderNo) => materialTypeList.map((type) => itemOf(carOrderNo, type)))

const isWaiting = (item: Item) => applicationsFor(item).some(({ status }) => status === 'PENDING')

/** Hands an application in, for one car or for those of a batch sale. */
export function apply(request: DocumentRequest, carOrderNos: string[], caller: Caller, forBatch = false) {
  const what = asked(request, caller)
  const wanted = itemsIn({ ...what, carOrderNos })
  const [holder, ...others] = new Set(wanted.map(({ responUserId }) => responUserId))
  if (others.length && !forBatch) refuse('选中资料的责任人不一致，请重新选择')
  if (wanted.some(isWaiting)) refuse('所选资料有待确认的申请，请勿重复提交')
  return applications.add({
    ...what,
    applyRecordId: forBatch ? newNumber('batch_PZ') : newNumber('ZL'),
    compId: caller.company.id,
    carOrderNos,
    status: 'PENDING',
    applyUserId: caller.user.id,
    applyTime: now(),
    applyFiles: readGroups(request.applyFileDtoList),
    confirmUserId: answererOf([holder, what.targetResponUserId], caller),
  })
}

function checkWaiting({ status }: Application) {
  if (status !== 'PENDING') refuse('该申请已处理')
}

function checkApplicant({ applyUserId }: Application, { user }: Caller) {
  if (applyUserId !== user.id) refuse('仅申请人可操作')
}

/** Confirmed, the items go to their new holder and place. */
export function decide(application: Application, decision: DocumentDecision, { user }: Caller) {
  const { confirmType: status, confirmDesc, confirmFileDtoList } = decision
  checkWaiting(application)
  if (application.confirmUserId !== user.id) refuse('您不是当前确认人')
  if (status !== 'CONFIRMED' && status !== 'REJECTED') refuse('请选择处理结果')
  if (status === 'REJECTED' && !confirmDesc) refuse('请输入拒绝原因')
  const confirmFiles = readGroups(confirmFileDtoList)
  Object.assign(application, { status, confirmDesc, confirmFiles, confirmTime: now() })
  if (status === 'REJECTED') return
  const { targetResponUserId: responUserId, materialLocation } = application
  for (const item of itemsIn(application)) Object.assign(item, { responUserId, materialLocation })
}

export function revoke(application: Application, caller: Caller) {
  checkApplicant(application, caller)
  checkWaiting(application)
  application.status = 'REVOKED'
}

export function remove(application: Application, caller: Caller) {
  checkApplicant(application, caller)
  if (application.status !== 'REJECTED') refuse('仅可删除已拒绝的申请')
  applications.delete(application.applyRecordId)
}
