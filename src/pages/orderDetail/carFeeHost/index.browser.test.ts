/*
 * Takes work orders on cars through the page that enters, shows and changes them, from the first
 * entry to approval, withdrawal and cancellation. Tests find a work order by its states, open it
 * by its number and then compare the stored record with what was entered. The backend's data is
 * live: tests change it directly to play another user, a refused approval or a car that is already
 * settled. The last two tests share editLines and cover what happens when the stored lines and the
 * form drift apart.
 */
import { expect, test } from 'vitest'
import { type Locator, page } from 'vitest/browser'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import type { WorkOrder } from '@backend/cars/workOrders'
import { recordOf } from '@backend/fees/workRecords'
import { refuse } from '@backend/core/answer'
import { maintainers, workItems } from '@backend/sample/workshops'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { chooseFiles, sampleFile } from '@tests/files'
import { addPhoto, choose, confirmDialog, enter, enterAnew, open, opens, row, tap } from '@tests/form'
import { maintainDetail, maintainModify } from '@/api/recondition'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, userBack } from '@/platform/pages'
import { dateTime } from '@/utils/format'

/**
 * A text may stand in several places at once. Taking the last match avoids the error that a
 * locator with several matches would raise.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const line = (number: number, label: string) => row(label, page.getByRole('form', { name: `整备明细${number}` }))

/**
 * The file count is awaited before going back, so that the photo has arrived in the list.
 */
async function photograph(place: Locator) {
  await addPhoto(place)
  await expect.element(place.getByText('文件(1)')).toBeVisible()
  await userBack()
}

type Shown = ReturnType<typeof recordOf>

/** A work order of the user's company, with the car's order. */
function find(matches: (work: Shown) => boolean) {
  // The condition is tried on the record that the backend would answer with, which also has
  // derived states such as feeStsCategory. What find returns is the stored work order, so tests
  // can change it or check it later.
  const worksOf = (order: Order) => (order.workOrders ?? []).filter((work) => matches(recordOf(order, work)))
  const order = orders.find((one) => one.compId === 'C1001' && worksOf(one).length > 0)!
  return { order, work: worksOf(order)[0]! }
}

/**
 * A pageType makes the page offer the actions of the managing side. Without it the page offers
 * those for an ordinary visit, as the table of cases below shows.
 */
const openWork = ({ mtNo }: WorkOrder, pageType?: string) =>
  navigateTo('/pages/orderDetail/carFeeHost/index', { mtNo, pageType })

test('work on a car is entered line by line and waits for approval', async () => {
  await openApp('/pages/index/index')
  const order = orders.find(({ ordSts, workOrders = [] }) => ordSts === '09' && workOrders.length > 1)!
  await navigateTo('/pages/orderDetail/index', { carOrderNo: order.carOrderNo })
  await page.getByRole('tab', { name: '整备', exact: true }).click()
  await tap('新增整备单')
  await opens('pages/orderDetail/carFeeHost/index')
  await tap('提交')
  await says('整备单位不能为空')

  await choose('整备单位', '安行整备中心')
  await choose('整备状态', '整备完成')
  await expect.element(row('实际结束时间').getByText(dateTime('yyyyMMdd'))).toBeVisible()
  // Choosing the finished state has just filled in today as the actual end. Going back has to
  // clear it again, which the null in the stored record proves.
  await choose('整备状态', '整备中')
  open('整备开始时间')
  await row('整备开始时间').getByRole('button', { name: '确定' }).click()
  await photograph(row('整备照片'))

  // With a single line left, the removal is refused, so the form keeps its first line for the
  // steps below.
  await tap('删除整备明细1')
  await says('至少保留一条明细')
  await enter('金额', '1250.5')
  await tap('添加明细')
  await expect.element(line(2, '整备项')).toBeVisible()
  await choose(line(2, '整备项'), '机油保养')
  await enter(line(2, '金额'), '300.1')
  await photograph(line(2, '明细照片'))
  await tap('添加明细')
  await expect.element(line(3, '金额')).toBeVisible()
  await enter(line(3, '金额'), '80.2')
  await expect.element(page.getByText('总计:')).toHaveTextContent('总计:1,630.80')
  await tap('删除整备明细1')
  await tap('确定')
  await expect.element(page.getByText('总计:')).toHaveTextContent('总计:380.30')
  await tap('提交')
  await says('整备项不能为空')
  // This is the line entered third, with 80.2 and still without a job. It moved up when the first
  // one was removed.
  await choose(line(2, '整备项'), '内饰清洗')
  await tap('提交')

  await opens('pages/orderDetail/index')
  await says('机油保养、内饰清洗')
  const photos = (fileType: string) => [{ fileType, filePathVoList: [{ filePath: expect.any(String) }] }]
  expect(order.workOrders!.at(-1)).toMatchObject({
    auditStatus: 'P',
    mtPersonId: 'U1',
    status: 'MT_PROCESSING',
    actualEndTime: null,
    kvrsFileRespVoList: photos('183'),
    extMaintainDetailVos: [
      { itemId: 'I4', itemAmt: 300.1, kvrsFileRespVoList: photos('184') },
      { itemId: 'I2', itemAmt: 80.2 },
    ],
  })
})

test('approved work is changed after a question, and the change can be withdrawn', async () => {
  await openApp('/pages/index/index')
  const { work } = find(({ status, auditStatus }) => status === 'MT_PROCESSING' && auditStatus === 'S')
  await openWork(work, 'pageType')
  await says('整备明细2')
  // It is read again then, and its lines get new forms.
  await navigateTo('/pages/preSellAdd/operList')
  await navigateBack()
  await tap('编辑整备单')
  await says('您的整备单已经通过审核，修改需要重新审核')
  await tap('确定')
  await expect.element(line(1, '金额')).toBeVisible()
  // What is typed is put at the end of the amount.
  await enter(line(1, '金额'), '6')
  open('整备专员')
  await opens('pages/preSellAdd/operList')
  await page.getByText('周敏').click()
  await expect.element(row('整备专员').getByText('周敏')).toBeVisible()
  await tap('提交')
  await opens('pages/index/index')
  // The 6 typed behind the stored 1234.5 gives 1234.56. The empty object accepts any content, but
  // the array still has to have two lines.
  expect(work).toMatchObject({ auditStatus: 'P', mtPersonId: 'U11', extMaintainDetailVos: [{ itemAmt: 1234.56 }, {}] })

  await openWork(work, 'pageType')
  await expect.element(page.getByRole('button', { name: '陈立' })).toBeVisible()
  // Withdrawing ends the running approval, and the work order is then left in state C.
  await tap('撤销审核')
  await tap('确定')
  await opens('pages/index/index')
  expect(work.auditStatus).toBe('C')
})

test('what can be done with a work order follows its states and where it was opened', async () => {
  await openApp('/pages/index/index')
  const isPlain = ({ status, auditStatus, feeStsCategory }: Shown) =>
    status === 'MT_PROCESSING' && auditStatus === 'S' && !feeStsCategory
  const isRefused = ({ feeStsCategory }: Shown) => feeStsCategory === 'REFUSE'
  const isCancelled = ({ status, auditStatus }: Shown) => status === 'MT_CANCEL' && auditStatus === 'S'
  // Each case names a condition and two button lists: first for an ordinary visit, then for one
  // with a pageType. Plain work, for example, can be cancelled only in the first and have its fees
  // applied for only in the second.
  const cases: [matches: (work: Shown) => boolean, actions: string, managed: string][] = [
    [isPlain, '取消整备单 编辑整备单', '编辑整备单 发起费用申请'],
    [isRefused, '编辑整备单', '编辑整备单 发起费用申请'],
    [isCancelled, '', ''],
    [({ feeStsCategory }) => feeStsCategory === 'TO_PAY', '编辑整备单', '编辑整备单'],
    [({ auditStatus }) => auditStatus === 'P', '查看审核', '查看审核'],
  ]
  const shown = () =>
    [...document.querySelectorAll('.car-bottom-view .bar-button')]
      .map(({ textContent }) => textContent.trim())
      .join(' ')
  for (const [matches, ...expected] of cases)
    for (const [place, actions] of expected.entries()) {
      await openWork(find(matches).work, place ? 'pageType' : undefined)
      // Cancelled work is expected to have no buttons at all. Without waiting for the page's
      // content, an empty bar could match before anything is shown.
      await says('整备信息')
      await expect.poll(shown).toBe(actions)
      await navigateBack()
    }

  const { order, work } = find(isPlain)
  // The car is settled in the store before the page opens. The button is still there, and the
  // refusal comes at the tap.
  order.sale = { ...order.sale!, checkoutStatus: 'Y' }
  await openWork(work, 'pageType')
  await tap('发起费用申请')
  await says('已结账车辆不能发起车辆费用')
  await navigateBack()

  await openWork(work)
  await tap('取消整备单')
  await tap('确定')
  await opens('pages/index/index')
  expect(work.status).toBe('MT_CANCEL')
})

test('nothing can be done before the work order has been read', async () => {
  await openApp('/pages/index/index')
  const { order, work } = find(({ auditStatus }) => auditStatus === 'F')
  let isDown = true
  const car = { ...order, mtPersonNm: '魏强', mtCompNm: '' }
  // The flag is looked at on each call, so clearing it is enough for the retry to succeed. The
  // fields of the work order win over those of the car where both have them.
  answerInstead(maintainDetail, () => (isDown ? refuse('系统繁忙') : { ...car, ...work }))
  await openWork(work)
  await says('重新加载')
  // The query looks at once and doesn't wait. That is enough here, as the retry button is already
  // visible.
  for (const name of ['提交', '编辑整备单']) expect(page.getByRole('button', { name }).query()).toBeNull()
  isDown = false
  await tap('重新加载')
  // Only its number has come.
  await says(maintainers.get(work.mtCompId)!.text)
  await tap('编辑整备单')
  await expect.element(row('整备专员').getByText('魏强')).toBeVisible()
})

test('a new work order finds its car again after a reload', async () => {
  const { order } = find(() => true)
  // Nothing was opened before this page, so it can learn of the car only from the number in the
  // address.
  await openApp(`/pages/orderDetail/carFeeHost/index?carOrderNo=${order.carOrderNo}`)
  await says(order.vinNo)
})

/** Begins to edit a work order with three lines. */
async function editLines() {
  await openApp('/pages/index/index')
  const { order, work } = find(({ status }) => status === 'MT_PROCESSING')
  const amounts = { I2: 100, I1: 800, I3: 1200 }
  // The lines keep the order in which the amounts are written: I2 with 100, I1 with 800, I3 with
  // 1200.
  work.extMaintainDetailVos = Object.entries(amounts).map(([itemId, itemAmt]) => ({
    itemId,
    itemNm: workItems.get(itemId)!.itemNm,
    itemAmt,
  }))
  // In state F the edit button leads straight to the form, without the question that approved work
  // gets.
  work.auditStatus = 'F'
  await openWork(work)
  await tap('编辑整备单')
  // This is a function because the stored lines change later: each call reads them anew.
  const stored = () => work.extMaintainDetailVos.map(({ itemNm, itemAmt }) => `${itemNm} ${itemAmt}`)
  return { order, work, stored }
}

test('an amount stays with its job when somebody else removes another, and so do photos', async () => {
  const { work, stored } = await editLines()
  await enterAnew(line(1, '金额'), '120')
  chooseFiles([await sampleFile('drawing.svg')])
  await line(2, '明细照片').getByText('添加图片').click()
  await tap('相册选择')
  await says('1个文件未上传，重试')
  await tap('关闭')

  // Somebody else removes the first job while the form is open, the one whose amount was just
  // changed to 120. The job with 800 takes its place.
  work.extMaintainDetailVos.shift()
  await tap('提交')
  await confirmDialog()
  await says('整备单已有变化，请在最新内容上修改')
  await expect.element(line(1, '整备项')).toHaveTextContent('漆面修复')
  // An amount matched by position would show 120 here. The job's own 800 must stay, and the photo
  // that wasn't uploaded must have moved along with its job.
  await expect.element(line(1, '金额')).toHaveTextContent('800')
  await expect.element(line(1, '明细照片')).toHaveTextContent('1个未上传')
  await expect.element(page.getByText('总计:')).toHaveTextContent('总计:2,000.00')
  await tap('提交')
  await confirmDialog()
  await opens('pages/index/index')
  expect(stored()).toEqual(['漆面修复 800', '轮胎更换 1200'])
})

test('lines are stored as they are seen, also after a reply was lost', async () => {
  const { order, stored } = await editLines()
  await tap('删除整备明细1')
  await confirmDialog()
  await tap('添加明细')
  // Three lines less one and plus one are three again, so the new line has number 3.
  await choose(line(3, '整备项'), '机油保养')
  await enter(line(3, '金额'), '300')
  // Only the answer gets lost: the backend has stored the change, and the user can't know that.
  loseReply(maintainModify)
  await tap('提交')
  await says(/可能已提交，请先核对/)
  // The lost request has started an approval, which is decided before the user submits again.
  decideAll(approvals.workOrder, order.carOrderNo, 'S')

  await tap('提交')
  await confirmDialog()
  await opens('pages/index/index')
  // The added line must be there once, although it was sent twice.
  expect(stored()).toEqual(['漆面修复 800', '轮胎更换 1200', '机油保养 300'])
})
