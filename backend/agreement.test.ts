/*
 * Takes agreements on an order from the application through approval and signing to their effect
 * on the order. The helpers follow that path: electronic fills in a form, apply sends it, and
 * signAll posts to the signing links, while conclude does the last two with the approval between
 * them. The tests hold on to order objects and look at them again afterwards, since the effects
 * change these in place.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ContractType } from '@/dict/contractTypes'
import { decideAll } from '@tests/approvals'
import { callAs } from '@tests/backend'
import {
  type AgreementForm,
  type AgreementRow,
  applyReplContract,
  cancelSign,
  inspectContractSignInfo,
  queryCanTerminateContracrtList,
  queryCustomSign,
  queryReplContracrtRecords,
  queryReplContractDetail,
} from '@/api/agreement'
import { expenseItemsPay, ordFeeApplyDetail } from '@/api/feeApplication'
import { revokeFlow } from '@/api/orderAudit'
import { payDetails } from '@/api/orderPayment'
import type { SignerLink } from '@/api/orderRecord'
import { replContractFielUpload } from '@/api/partnerContract'
import { approvals } from '@/dict/approval'
import { backend } from '.'
import type { Order } from './cars/record'
import { orders } from './cars/store'
import { freshRecords } from './core/records'

// The tests change orders and one of them switches to another user, so records and caller are set
// anew before each.
beforeEach(() => {
  freshRecords()
  callAs('U1')
})

/**
 * Gives the first order of company C1001 in this status that has a contract. Without such an order
 * the result is undefined despite its type, and the test fails where it is first used.
 */
const orderAt = (status: string) =>
  orders.find(
    ({ ordSts, compId, contractInfoList }) => ordSts === status && compId === 'C1001' && contractInfoList.length > 0,
  )!

const guarantor = { name: '周海涛', idCard: '310104197906180035', phone: '13916620418' }

/**
 * Makes a form that drawUp accepts. The guarantor's details are spread last, so they fill every
 * place that the template leaves open, while those whom the order already records go into
 * replSignerList.
 */
async function electronic({ carOrderNo }: Order, contractBusiType: ContractType, templateCode: string) {
  const signers = await queryCustomSign({ templateCode })
  const { signList = [] } = await inspectContractSignInfo({ templateCode, carOrderNo })
  const signerList = signers.map((signer) => ({ ...signer, ...guarantor }))
  const form = { carOrderNo, contractBusiType, templateCode, signMethod: 'ONLINE' as const }
  return { ...form, signerList, replSignerList: signList }
}

/**
 * The records come newest first, so the first is the one just applied for.
 */
async function apply(form: AgreementForm) {
  await applyReplContract(form)
  const { contractInfoList = [] } = await queryReplContracrtRecords(form)
  return contractInfoList[0]!
}

const sign = ({ signSealUrl }: SignerLink) => backend.request(signSealUrl!, { method: 'POST' })

/**
 * The links are used one after another, and the details are read again because signing changes the
 * status that they show.
 */
async function signAll(key: AgreementRow) {
  const { signerUrlList = [] } = await queryReplContractDetail(key)
  for (const signer of signerUrlList) await sign(signer)
  return queryReplContractDetail(key)
}

/** Has an agreement approved and signed by everybody. */
async function conclude(form: AgreementForm) {
  // The order matters: there is nothing to decide before the application, and nothing to sign
  // before the approval. A deposit, type 39, has an approval code of its own.
  const key = await apply(form)
  decideAll(form.contractBusiType === '39' ? approvals.purchaseDeposit : approvals.agreement, form.carOrderNo, 'S')
  return signAll(key)
}

test('another price counts once it has been approved and signed by both sides', async () => {
  const order = orderAt('07')
  const { carOrderNo, purcPrice } = order
  const form = {
    ...(await electronic(order, '31', 'M3101')),
    uptPurcPrice: '90000.5',
    uptPurcPayPriceFlg: 'N' as const,
  }
  const key = await apply(form)
  // Until the approval the row shows neither a contract number nor a signing status.
  expect([key.carAssessResult, key.contractId, key.contractStatus]).toEqual(['TO_AUDIT', undefined, undefined])
  decideAll(approvals.agreement, carOrderNo, 'S')

  const { signerUrlList, contractId, contractStatus } = await queryReplContractDetail(key)
  expect(contractStatus).toBe('P')
  // The named signer comes before the company. He signs by a link sent to his phone, the company
  // in the app, so smsFlag is set on the first alone.
  const [byLink, inApp] = signerUrlList!
  expect([byLink!.smsFlag, inApp!.smsFlag, byLink!.authName]).toEqual([true, undefined, guarantor.name])
  // A new price can't be agreed on paper, so uploading a signed copy is refused as well.
  await expect(replContractFielUpload({ ordTaskId: key.ordTaskId, kvrsFileDtoList: [] })).rejects.toThrow('仅支持电子')
  await sign(byLink!)
  // One signature of two changes nothing yet; the price moves with the second.
  expect(order.purcPrice).toBe(purcPrice)
  await sign(inApp!)
  expect(order.purcPrice).toBe(90_000.5)
  // With the flag N the amount to pay stays at the old price, although the order now says 90000.5.
  expect((await payDetails({ carOrderNo })).payAmount).toBe(purcPrice)
  // The agreement keeps the price from before the change, since drawUp copied it when the
  // agreement was applied for.
  expect(await queryReplContractDetail(key)).toMatchObject({ contractStatus: 'S', purcPrice, uptPurcPrice: '90000.5' })
  await expect(cancelSign({ contractId: contractId! })).rejects.toThrow('合同当前状态不支持该操作')

  // With the flag Y the payment follows the price. Zero is a valid price, and with nothing left to
  // pay the order moves on to 09.
  await conclude({ ...form, uptPurcPrice: '0', uptPurcPayPriceFlg: 'Y' })
  expect(order).toMatchObject({ purcPrice: 0, ordSts: '09' })
  expect((await payDetails({ carOrderNo })).payAmount).toBe(0)
})

/**
 * Joins name and flag, so that one string tells whether a contract can be ended: 1 at the end if
 * it can, 0 if not.
 */
const endable = async (order: Order) =>
  (await queryCanTerminateContracrtList(order)).map(({ contractName, validFlg }) => contractName + validFlg)

/** Ends the first contract that can be ended. */
async function endFirst(order: Order) {
  // The form for type 14 gets its signer list emptied, because the other party of the ended
  // contract signs instead.
  const [contract] = await queryCanTerminateContracrtList(order)
  const ending = { toTerminateContractId: contract!.contractId, terminateReason: '信息有误', signerList: [] }
  return { ...(await electronic(order, '14', 'M1401')), ...ending }
}

test('an order goes back to sign what has been ended, but a cancelled one stays', async () => {
  const [bought, cancelled] = [orderAt('09'), orderAt('16')]
  const sold = orders.find(({ ordSts, sale }) => ordSts === '14' && !sale!.carBatchSellNo)!
  const form = await endFirst(bought)
  const key = await apply(form)
  decideAll(approvals.agreement, bought.carOrderNo, 'S')
  // Applied for after the decision above, so this second ending of the same contract still waits
  // for approval while the first is signed.
  const twice = await apply(form)
  expect(await signAll(key)).toMatchObject({ terminateContractRspVo: { contractName: '车辆采购合同' } })
  expect(bought.ordSts).toBe('061')
  expect(await endable(bought)).toEqual(['车辆采购合同0'])
  // The first ending took away what the second was to end, so approving it throws. Revoking it
  // still works, as the next lines show.
  expect(() => decideAll(approvals.agreement, bought.carOrderNo, 'S')).toThrow('已失效')
  await revokeFlow({ instanceId: (await queryReplContractDetail(twice)).procInsId! })
  expect((await queryReplContractDetail(twice)).carAssessResult).toBe('CANCEL')

  await conclude(await endFirst(cancelled))
  // Here the contract is gone from the list and the status stays at 16, where the bought order
  // went back to 061.
  expect(cancelled).toMatchObject({ ordSts: '16', contractInfoList: [] })

  // Once the car is sold its purchase contract can't be ended, so endFirst takes another one.
  // Ending that puts the order back to 10 and clears the time at which the sale was completed.
  expect(await endable(sold)).not.toContain('车辆采购合同1')
  await conclude(await endFirst(sold))
  expect([sold.ordSts, sold.sale!.sellCompleteTime]).toEqual(['10', undefined])
})

test('what lacks its method, its template or its signers is refused, but for a deposit', async () => {
  const order = orderAt('09')
  const whole = await electronic(order, '21', 'M2102')
  // Each case spoils a form that is otherwise whole, so the message can be put down to that
  // change. M3101, for example, is a template of type 31 and doesn't fit type 21.
  const refused: [Partial<AgreementForm>, string][] = [
    [{ signMethod: undefined }, '请选择签约方式'],
    [{ templateCode: 'M3101' }, '请选择电子合同'],
    [{ signerList: [] }, '请完善签约人信息'],
    [{ replSignerList: whole.replSignerList.map((signer) => ({ ...signer, phone: '' })) }, '请完善签约人信息'],
    [{ contractBusiType: '31', signMethod: 'OFFLINE' }, '该合同仅支持电子签约'],
    [{ contractBusiType: '14', templateCode: 'M1401', toTerminateContractId: 'HT1' }, '该合同不能解除'],
  ]
  for (const [change, message] of refused)
    await expect(applyReplContract({ ...whole, ...change })).rejects.toThrow(message)

  // On paper neither template nor signers are looked at. There are no links to sign, and the
  // agreement counts as signed once it is approved.
  const onPaper = { ...whole, signMethod: 'OFFLINE' as const, templateCode: '', signerList: [], replSignerList: [] }
  expect(await conclude(onPaper)).toMatchObject({ contractStatus: 'S', signerUrlList: [] })
  const { carOrderNo } = orders.find(({ ordSts }) => ordSts === '00')!
  // No method is sent, yet the deposit comes out as ONLINE. With nobody named, the other party and
  // the company sign.
  const deposit = await conclude({ carOrderNo, contractBusiType: '39', signerList: [], replSignerList: [] })
  expect(deposit).toMatchObject({ signMethod: 'ONLINE', contractName: '预采定金协议', contractStatus: 'S' })
})

test('everybody whom a template names signs, and so does the company', async () => {
  const { signerUrlList } = await conclude(await electronic(orderAt('09'), '21', 'M2102'))
  // The order is that of signersFor: those from signerList, then those from replSignerList, and
  // the company last.
  expect(signerUrlList!.map(({ signerTypeName }) => signerTypeName)).toEqual(['担保人', '原车主', '经销商'])
})

test('an agreement knows the application for its fees, and stays within its company', async () => {
  const order = orderAt('09')
  const { carOrderNo, traderName } = order
  const { contractId, ordTaskId, feeTaskId } = await conclude(await electronic(order, '21', 'M2101'))
  expect(feeTaskId).toBeUndefined()
  const entry = { carOrderNo, expFeeItemVos: [{ feeName: '停车费', feeAmount: 300, carOrderNo }] }
  // The contract number ties the fees to the agreement, which had no feeTaskId before this.
  await expenseItemsPay({ traderName, recInfoId: 'CY1002', feeApplyInfoList: [entry], replContractId: contractId })
  const applied = await queryReplContractDetail({ ordTaskId })
  expect(applied.feeStatus).toBe('P')
  decideAll(approvals.fees, carOrderNo, 'S')
  const { feeStatus, contractPath } = await queryReplContractDetail({ ordTaskId })
  // Approved fees are still to be paid, so the status goes from P to TO_PAY and not to an end.
  expect(feeStatus).toBe('TO_PAY')
  expect(await ordFeeApplyDetail({ ordTaskId: applied.feeTaskId! })).toMatchObject({ replContractPath: contractPath })

  // To a user of another company the agreement and the order don't exist, so the messages say not
  // found.
  callAs('U3')
  await expect(queryReplContractDetail({ ordTaskId })).rejects.toThrow('合同不存在')
  await expect(cancelSign({ contractId: contractId! })).rejects.toThrow('合同不存在')
  await expect(queryReplContracrtRecords({ carOrderNo })).rejects.toThrow('订单不存在')
})
