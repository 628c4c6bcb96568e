/*
 * Drives the pages for a single fee and for its invoice in a browser. A page is opened with ask,
 * filled in like a user would, and its answer is compared with what the opener should get. Where
 * the sample back end would answer otherwise, answerInstead sets the reply for one call of the
 * API, and it has to be set before the step that makes the request.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { invoices } from '@backend/fees/invoices'
import { invoiceContent } from '@backend/sample/recognition'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, confirmDialog, enter, open, opens, row, tap } from '@tests/form'
import type { OpenedFee } from '@/api/feeApplication'
import { innerFeeListQry } from '@/api/partnerCar'
import { type FeeInvoice, invoiceFeeOcr } from '@/api/recognition'
import { ask, navigateTo } from '@/platform/pages'

const folder = 'pages/orderDetail/otherFee'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * Passes at once if the text hasn't appeared yet, so something on the same page should be awaited
 * first.
 */
const isAbsent = (text: string) => expect.element(page.getByText(text)).not.toBeInTheDocument()

/** Opens the page of a fee and gives its answer, in a function so that it can come later. */
async function openFee(opened: OpenedFee) {
  // An async function that returned the promise itself would make its caller wait for the fee
  // before it could fill in the form. The function around it lets openFee end as soon as the page
  // is open.
  const answer = ask(`/${folder}/addChargeItem`, {}, opened)
  await opens(`${folder}/addChargeItem`)
  return () => answer
}

async function pick(label: string, choice: string) {
  // The row has to be there before it is opened, as the fields can arrive after the page.
  await expect.element(row(label)).toBeVisible()
  open(label)
  await page.getByRole('button', { name: choice, exact: true }).click()
  await opens(`${folder}/addChargeItem`)
}

/**
 * Needs the fee page to be open and ends there again, with the invoice attached or turned down as
 * a duplicate.
 */
async function addInvoice() {
  await tap('添加发票')
  await opens(`${folder}/addInvoice`)
  await addPhoto('上传发票信息')
  await tap('确认')
  await opens(`${folder}/addChargeItem`)
}

const car = { feeTyp: 'CAR_EXPENSES', carOrderNo: 'OD1', carBrand: '宝马3系' } as const

test('a fee goes back with its proof and its invoice, and is opened again with both', async () => {
  await openApp('/pages/index/index')
  // The two indexes mean nothing to the test but must come back unchanged with the fee.
  const answer = await openFee({ data: { ...car, carIndex: 0, feeIndex: 1 }, selectedCarList: ['OD1'] })
  await pick('费用项分组', '车辆整备')
  await pick('费用项', '钣金喷漆')
  // Zero is a number but no valid amount, so the page must stay open with a message.
  await enter('费用项金额', '0')
  await tap('确定')
  await says('费用项金额必须大于0')
  // An amount without a leading digit is completed: .5 goes in and 0.5 comes out.
  await enter('费用项金额', '.5')
  await addPhoto('费用项凭据')
  await says('文件列表(1)')
  await tap('关闭')
  await addInvoice()
  await tap('确定')
  const { fee } = (await answer())!
  const [invoice] = fee.feeApplyInvoiceInfoVoList!
  expect(fee).toEqual({
    ...car,
    catalogTyp: 'CAR_FEE',
    carIndex: 0,
    feeIndex: 1,
    feeName: '钣金喷漆',
    feeItem: '142',
    feeAmount: '0.5',
    groupSubType: null,
    expenseGroup: 'CAR_MAINTENCE',
    expenseGroupId: '2',
    expenseGroupName: '车辆整备',
    feeApplyInvoiceInfoVoList: [expect.objectContaining({ invoiceStatus: 'INIT' })],
    kvrsFileDtoList: [{ fileType: '1041', filePathVoList: [expect.anything()] }],
  })

  // The fee that just came back is handed in again, together with the number of an invoice that
  // isn't its own.
  await openFee({ data: fee, invoices: ['FP1'] })
  await says('文件(1)')
  await says(invoice!.applyNo)
  // Neither number may be added again, be it one from the list that was handed over or that of the
  // invoice the fee already has.
  for (const applyNo of ['FP1', invoice!.applyNo]) {
    answerInstead(invoiceFeeOcr, () => ({ ...invoice!, applyNo }))
    await addInvoice()
    await says('请勿重复提交发票')
  }
  await tap('删除')
  await confirmDialog()
  await says('发票未上传')
})

test('a fee that is settled can be read again, and one of a group purchase is shared', async () => {
  await openApp('/pages/index/index')
  // The fee code makes the page ask for its fee item. While that request fails, it may offer a
  // reload but no button to confirm.
  answerInstead(innerFeeListQry, () => refuse('系统繁忙'))
  await openFee({ data: { ...car, feeCode: 'HC_PAY_33' } })
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
  await isAbsent('确定')
  answerInstead(innerFeeListQry, () => [{ id: '9', feeNm: '合车分润款' }])
  await tap('重新加载')
  await expect.element(row('费用项')).toHaveTextContent('合车分润款')

  // Three cars share one amount here, and the groups are fewer: the one for reconditioning, which
  // the first test could pick, must be missing.
  await openFee({ data: { feeTyp: 'CAR_EXPENSES', sceneTyp: 'CAR_CTRL', carBrand: '共3辆' } })
  await says(/费用项金额将平均分配至每台车/)
  open('费用项分组')
  await says('采购相关')
  await isAbsent('车辆整备')
})

test('a fee that was entered for several cars goes on at once', async () => {
  await openApp('/pages/index/index')
  // Without a car the page asks for one, and the car picker can then be used for several.
  const answer = await openFee({ data: { feeTyp: 'CAR_EXPENSES' } })
  await expect.element(row('关联车辆')).toBeVisible()
  open('关联车辆')
  await opens(`${folder}/selectCar`)
  const cars = page.getByRole('checkbox')
  for (const place of [0, 1]) await cars.nth(place).click()
  await tap('确定')
  await opens(`${folder}/multipleCarFee`)
  await enter('费用项金额', '20')
  open('费用项')
  await page.getByRole('button', { name: '拖车运输费' }).click()
  await opens(`${folder}/multipleCarFee`)
  await tap('确定')
  // The fee page is not confirmed itself; what was entered for both cars settles its answer
  // directly.
  const entered = await answer()
  expect(entered).toMatchObject({ fee: { feeName: '拖车运输费', feeAmount: '20' } })
  expect(entered!.cars).toHaveLength(2)
})

/**
 * An invoice that was read but didn't pass the check, which sets it apart from one that is refused
 * outright.
 */
const doubtful: FeeInvoice = {
  applyNo: 'FP1',
  uploadUserName: '陈立',
  uploadTime: '2024-03-08 10:00:00',
  kvrsFileRespVos: [],
  ocrInvoiceInfoRspVo: invoiceContent,
  invoiceStatus: 'INIT',
  invoiceCheckStatus: 'CHECK_FAIL',
}

test('an invoice is refused, read, doubted, and checked once more', async () => {
  await openApp('/pages/index/index')
  const answer = ask(`/${folder}/addInvoice`)
  await opens(`${folder}/addInvoice`)
  answerInstead(invoiceFeeOcr, () => refuse('发票已作废', 'FEE_ERR_10001'))
  await addPhoto('上传发票信息')
  await says('发票校验失败')
  await says('发票已作废')

  // The reply is also put into the store, under the company of the caller, so that the invoice
  // exists there when it is checked again.
  answerInstead(invoiceFeeOcr, (_, { company }) => invoices.add({ ...doubtful, compId: company.id }))
  // The refused photo has to go before another one can be added.
  await tap('删除')
  await addPhoto('上传发票信息')
  await says(/发票可能为假发票/)
  await tap('展开明细')
  await says('2024-03-08')
  await says('项目1')
  await tap('发票校验')
  await says('校验成功')
  await isAbsent('发票校验失败')
  await tap('确认')
  // The answer must hold the result of the second check, not the CHECK_FAIL that the invoice was
  // read with.
  expect(await answer).toMatchObject({ applyNo: 'FP1', invoiceCheckStatus: 'CHECK_SUCC' })
})

test('an attached invoice is only read', async () => {
  await openApp('/pages/index/index')
  invoices.add({ ...doubtful, compId: 'C1001' })
  // An applyNo in the query opens an invoice that exists. Its content is awaited before the
  // missing button is checked, as a page still loading would have none either.
  await navigateTo(`/${folder}/addInvoice`, { applyNo: 'FP1' })
  await says('展开明细')
  await expect.element(page.getByRole('button', { name: '确认' })).not.toBeInTheDocument()
})
