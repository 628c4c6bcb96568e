/*
 * Follows fees for work on a car from entry to payment: fees are grouped by company, each company
 * gets its own payee, and the application runs through approval, refusal, a new application and
 * withdrawal. The helpers lead through the form's pages, addFee and choosePayee each ending where
 * the next step begins. Results are read from the application behind the car's running approval.
 * Pages outside this folder are replaced by stubs from queryOf, which only report the query they
 * were opened with.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent } from 'vue'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { runningFlow } from '@backend/core/workflow'
import { payees } from '@backend/fees/payees'
import { applicationOf } from '@backend/fees/submission'
import { answerInstead, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { addPhoto, choose, enter, open, opens, row, tap } from '@tests/form'
import { carMaintenceApply, detailNew } from '@/api/reconditioningFee'
import { navigateTo, usePage } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import { filesOf } from '@/api/files'
import { approvals } from '@/dict/approval'

const folder = 'pages/orderDetail/carFeeHost'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const isAbsent = (name: string) => expect.element(page.getByRole('button', { name })).not.toBeInTheDocument()

/** Gives what a page that isn't there yet is asked for. */
function queryOf(route: string) {
  // The stub reports its query when it is set up, so queryOf has to be called before the page is
  // opened.
  const asked = vi.fn()
  setView(
    route,
    defineComponent(() => (asked(usePage().query), () => '')),
  )
  return asked
}

/** Opens the app with a car whose order's fees can be applied for. */
async function openCar() {
  await openApp('/pages/index/index')
  const { carOrderNo, carBrand } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === '09')!
  return { carOrderNo, carBrand }
}

const flowOf = (carOrderNo: string) => runningFlow('90', { carOrderNo })!
const openDetail = ({ ordTaskId, procInsId }: ReturnType<typeof flowOf>) =>
  navigateTo(`/${folder}/carHostDetail`, { ordTaskId, flowInstanceId: procInsId, flowTaskId: 'FT1' })

async function addFee(button: string, company: string, name: string, amount: string) {
  await tap(button)
  await opens(`${folder}/addChargeItem`)
  // Only a new company is chosen by hand. A fee added to an existing group comes with its company
  // filled in, which the next line checks in both cases.
  if (button === '添加整备单位') await choose('整备单位', company)
  await expect.element(row('整备单位').getByText(company).first()).toBeVisible()
  open('费用项')
  await tap(name)
  await opens(`${folder}/addChargeItem`)
  await enter('费用项金额', amount)
}

async function confirmFee() {
  await tap('确定')
  await opens(`${folder}/addFeeApply`)
}

async function choosePayee(name: string) {
  await tap('选择收款人')
  await page.getByRole('article').filter({ hasText: name }).getByRole('button', { name: '选择' }).click()
  await opens(`${folder}/addFeeApply`)
}

test('each company that worked on a car is paid for its own fees', async () => {
  const { carOrderNo, carBrand } = await openCar()
  // This cuts the application down to what the test compares. A fee without files counts as 0, and
  // the files of a company's fees are added up.
  const sent = () =>
    applicationOf(flowOf(carOrderNo))!.feeApplyInfoList.map(({ mtCompNm, recInfoId, expFeeItemVos }) => ({
      mtCompNm,
      recInfoId,
      fees: expFeeItemVos.map(({ feeName, feeAmount }) => `${feeName} ${feeAmount}`),
      files: expFeeItemVos.flatMap((fee) => fee.kvrsFileRespVos ?? []).flatMap(filesOf).length,
    }))
  await navigateTo('/pages/orderDetail/index', { carOrderNo })
  await navigateTo(`/${folder}/addFeeApply`, { carOrderNo, carBrand })

  await addFee('添加整备单位', '安行整备中心', '钣金喷漆', '1200')
  await addPhoto('费用项凭据')
  await tap('关闭')
  await confirmFee()
  await addFee('添加整备单位', '嘉定靓车钣喷', '精洗美容', '300')
  await confirmFee()
  await addFee('添加费用项', '嘉定靓车钣喷', '机电维修', '80')
  await confirmFee()
  // A company offers this button until it has a payee. Two companies take two taps, after which
  // the button must be gone.
  await choosePayee('沈国强')
  await choosePayee('顾晓雯')
  await isAbsent('选择收款人')
  // The second company's fees are 300 + 80. Removing the 300 afterwards leaves it with the 80 that
  // is sent.
  await says('380.00')
  await tap('删除精洗美容')
  await page.getByText('钣金喷漆').click()
  await opens(`${folder}/addChargeItem`)
  await expect.element(row('关联车辆')).toBeVisible()
  open('关联车辆')
  await page.getByRole('article').first().click()
  await opens(`${folder}/addChargeItem`)
  // The text goes behind the amount already there, so 1200 becomes 1200.5. This also shows that
  // choosing a car didn't lose what was entered.
  await enter('费用项金额', '.5')
  await confirmFee()
  await tap('提交')
  await opens('pages/index/index')
  const groups = [
    { mtCompNm: '安行整备中心', recInfoId: 'CY1002', fees: ['钣金喷漆 1200.5'], files: 1 },
    { mtCompNm: '嘉定靓车钣喷', recInfoId: 'CY1003', fees: ['机电维修 80'], files: 0 },
  ]
  expect(sent()).toEqual(groups)

  const { ordTaskId, procInsId: flowInstanceId } = flowOf(carOrderNo)
  // The application still tells his name as it was.
  payees.get('CY1003')!.recName = '沈国栋'
  // Only the ids of the task and its flow are passed on, so the form has to fill itself from the
  // stored application.
  await navigateTo(`/${folder}/addFeeApply`, { ordTaskId, flowInstanceId })
  await says('沈国栋')
  await tap('提交')
  await says(/机电维修已提交过费用申请/)
  await tap('我再看看')
  // While the first application is pending, its fees count as already applied for. Once it is
  // refused, the same ones can be sent again.
  decideAll(approvals.fees, carOrderNo, 'F')
  await tap('提交')
  await opens('pages/index/index')
  expect(sent()).toEqual(groups)

  // The flow is fetched before the approval is decided, because flowOf looks for a running one.
  const flow = flowOf(carOrderNo)
  decideAll(approvals.fees, carOrderNo, 'S')
  const payment = queryOf('pages/feeApplyMent/payDetail')
  await openDetail(flow)
  await tap('查看付款状态')
  await opens('pages/feeApplyMent/payDetail')
  // Each company's share is paid under a number of its own. The one opened here belongs to the
  // second company.
  expect(payment).toHaveBeenCalledWith({ ordNo: applicationOf(flow)!.feeApplyInfoList[1]!.paySubOrdNo })
})

test('an application is withdrawn once, and can then be made again', async () => {
  const again = queryOf('pages/orderDetail/otherFee/addFeeApply')
  const { carOrderNo, carBrand } = await openCar()
  const item = { feeName: '钣金喷漆', feeAmount: 100, carOrderNo, carBrand }
  const group = { carOrderNo, mtCompNm: '安行整备中心', recInfoId: 'CY1002', expFeeItemVos: [item] }
  // The application is sent straight through the API, as this test is about what follows after it.
  await carMaintenceApply({ feeTyp: 'CAR_EXPENSES', feeApplyInfoList: [group] })
  const flow = flowOf(carOrderNo)
  await openDetail(flow)
  await says('审批中')
  await isAbsent('重新提交')
  // From here on reading the application fails, while withdrawing it still works. The page has to
  // cope with a withdrawal whose result it can't read.
  const answerAgain = answerInstead(detailNew, () => refuse('系统繁忙'))
  // The real answer is restored further down, but a failed expectation could end the test before
  // that. This restores it in that case too.
  onTestFinished(answerAgain)
  await tap('撤销申请')
  await tap('确定')
  await says('系统繁忙')
  // The withdrawal has gone through, so its button must be gone even though the page couldn't be
  // read again.
  await isAbsent('撤销申请')
  answerAgain()
  await tap('重新加载')
  await says('撤销')
  await tap('重新提交')
  await opens('pages/orderDetail/otherFee/addFeeApply')
  expect(again).toHaveBeenCalledWith({ ordTaskId: flow.ordTaskId, flowInstanceId: flow.procInsId })
})
