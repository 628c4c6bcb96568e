/*
 * Follows applications for papers and keys through their whole life: asked for, confirmed,
 * refused, deleted or withdrawn. Applicant and decider are two users, so some tests switch the
 * user halfway and go on with the same record. Several tests first bend the mocked store to the
 * state they need and later read the outcome from it or from the page. The rest check the rules
 * for choosing items together and the lists of applications and cars.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { type Application, applications } from '@backend/documentCustody/applications'
import { pageOf } from '@backend/core/lists'
import { itemOf } from '@backend/documentCustody/items'
import { answerInstead, changeUser, openApp } from '@tests/app'
import { choose, opens, row, tap, type } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { materialListQryPage } from '@/api/document'
import { navigateBack, navigateTo, topPage, userBack } from '@/platform/pages'

const home = '/pages/docManagement/index'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const tapText = (text: string) => page.getByText(text, { exact: true }).last().click()
const tick = (paper: string) => page.getByRole('heading', { name: paper }).click()
const tab = (name: string) => page.getByRole('tab', { name }).click()

test('a key is borrowed from whoever has it', async () => {
  await openApp(home)
  const { carOrderNo, vinNo } = orders.get(orderNumber('1020'))!
  const key = itemOf(carOrderNo, 'KEY_1')
  // The key has to be with another user, since only then is borrowing offered and a confirmation
  // needed.
  Object.assign(key, { responUserId: 'U2', materialLocation: 'KEY_CABINET' })

  const search = page.getByPlaceholder('VIN/车牌/车辆编码/车型')
  await search.fill(vinNo!)
  await userEvent.keyboard('{Enter}')
  await says('共找到1个')
  await tapText(vinNo!)
  await opens('pages/docManagement/detail')
  await tap('操作')
  await tapText('钥匙1')
  await tap('确定')

  await opens('pages/docManagement/operate')
  await choose('操作类型', '借出')
  // Nobody was chosen here: the one who borrows is filled in as the responsible person.
  await expect.element(row('责任人')).toHaveTextContent('陈立')
  await tap('提交')
  await says('请输入申请说明')
  await type('申请说明', '陪同试驾')
  await tap('提交')
  await opens('pages/docManagement/detail')
  await says('待确认')
  await expect.element(page.getByRole('button', { name: '操作' })).toBeVisible()

  // The application now waits for the buyer, so the test goes on as that user.
  await changeUser('buyer')
  await navigateTo(home)
  await tab('待处理')
  await tapText(vinNo!)
  // The title follows the status of the record, which is loaded after the page has opened. Hence
  // the polling, and another title once the key is confirmed.
  await expect.poll(() => topPage.value!.title).toBe('待处理')
  await tap('确认操作')
  await opens('pages/docManagement/confirmOrReject')
  await tap('确认')
  await opens('pages/docManagement/pending')
  await says('已确认')
  expect(topPage.value!.title).toBe('资料详情')
  // The key changes hands with the confirmation, not with the application.
  expect(key.responUserId).toBe('U1')

  await navigateTo('/pages/docManagement/detail', { carOrderNo })
  await tap('流转记录')
  await opens('pages/docManagement/flowRecord')
  await says('查看详情')
})

test('a refusal needs a reason, and what was refused can be deleted', async () => {
  await openApp('/pages/index/index')
  // Confirmed by U1, so the current user may decide, and about a single car, because a refused
  // batch offers no deletion, as the end of this test shows.
  const { applyRecordId } = applications.find(
    ({ status, confirmUserId, carOrderNos }) =>
      status === 'PENDING' && confirmUserId === 'U1' && carOrderNos.length === 1,
  )!
  await navigateTo('/pages/docManagement/pending', { type: 'TO_CONFIRM_ME', applyRecordId })
  await says('责任人')
  await tap('拒绝操作')
  await opens('pages/docManagement/confirmOrReject')
  // The first attempt leaves the reason empty and must stay on the page.
  await tap('确认')
  await says('请输入拒绝原因')
  await type('拒绝原因', '客户今天提车')
  await tap('确认')
  await opens('pages/docManagement/pending')
  await says('客户今天提车')

  // Deleting is up to the applicant, so the user changes again.
  await changeUser('buyer')
  await navigateTo('/pages/docManagement/pending', { type: 'APPLY_ME', applyRecordId })
  await tap('删除申请记录')
  await tap('确定')
  await opens('pages/index/index')
  expect(applications.get(applyRecordId)).toBeUndefined()

  const batch = applications.find(({ status, carOrderNos }) => status === 'REJECTED' && carOrderNos.length > 1)!
  await navigateTo('/pages/docManagement/pending', { type: 'APPLY_ME', applyRecordId: batch.applyRecordId })
  await says('车辆列表（2）')
  await says('已拒绝')
  await expect.element(page.getByText('删除申请记录')).not.toBeInTheDocument()
})

test('only what one person has and nobody waits for can be asked for together', async () => {
  await openApp('/pages/index/index')
  const waiting = applications.find(
    ({ status, carOrderNos, materialTypeList }) =>
      status === 'PENDING' && carOrderNos.length === 1 && materialTypeList.includes('KEY_1'),
  )!
  const [carOrderNo = ''] = waiting.carOrderNos
  // Now the three items differ: KEY_1 is waited for, REG_BOOK is with U2 and KEY_2 is with nobody.
  itemOf(carOrderNo, 'REG_BOOK').responUserId = 'U2'
  itemOf(carOrderNo, 'KEY_2').responUserId = undefined

  await navigateTo('/pages/docManagement/detail', { carOrderNo })
  await tap('操作')
  // An item with a pending application can't be ticked, so the choice is still empty.
  await tick('钥匙1')
  await tap('确定')
  await says('请选择至少一项资料')
  await tick('钥匙2')
  await tick('机动车登记证')
  await tap('确定')
  // One item with U2 and one with nobody count as two holders.
  await says('选中资料的责任人不一致，请重新选择')
  // A second click takes the tick away, which leaves only KEY_2.
  await tick('机动车登记证')
  await tap('确定')
  await opens('pages/docManagement/operate')
  await expect.element(row('操作类型')).toBeVisible()
  // Somebody else is faster.
  waiting.materialTypeList.push('KEY_2')
  // The choice made before is still on the page but is compared with the items as they are now.
  // KEY_2 has become pending, so nothing is left of it.
  await userBack()
  await tap('确定')
  await says('请选择至少一项资料')
})

test('papers of a batch sale are asked for at once, and that can be withdrawn', async () => {
  await openApp(home)
  await tab('申请记录')
  await tapText('批量记录')
  const isListed = ({ applyUserId, carOrderNos }: Application) => applyUserId === 'U1' && carOrderNos.length > 1
  // Counted before the new application, so that the list can be expected to grow by exactly one.
  const total = applications.filter(isListed).length
  await says(`共找到${total}个`)

  await navigateTo('/pages/docManagement/detail', { carBatchSellNo: 'BS1024' })
  // Ticked in this order on purpose, as the form and the record name the items in the order of
  // choosing, not of the list.
  await tapText('钥匙2')
  await tapText('钥匙1')
  await tap('确定')
  await opens('pages/docManagement/operate')
  await says('钥匙2、钥匙1')
  await choose('操作类型', '交付客户')
  await expect.element(row('责任人')).not.toBeInTheDocument()
  await choose('位置', '客户')
  await type('申请说明', '随车交付')
  await tap('提交')

  await opens('pages/docManagement/index')
  await says(`共找到${total + 1}个`)
  // Leaving the tab and coming back must keep the filter on batch records, or the total would
  // differ.
  await tab('全部')
  await tab('申请记录')
  await says(`共找到${total + 1}个`)
  await tapText('操作资料:钥匙2,钥匙1')
  await tap('撤销操作')
  await tap('确定')
  await says('已撤销')
  // The list behind the record has to show the withdrawal too, without being opened anew.
  await navigateBack()
  await says('状态:已撤销')
})

test('an application that was answered meanwhile can’t be withdrawn, and reads so', async () => {
  await openApp('/pages/index/index')
  const isMine = ({ status, applyUserId }: Application) => status === 'PENDING' && applyUserId === 'U1'
  const waiting = applications.find(isMine)!
  await navigateTo('/pages/docManagement/pending', { type: 'APPLY_ME', applyRecordId: waiting.applyRecordId })
  await says('待确认')
  // Changed in the store after the page has read it, as if somebody had just decided. The page
  // still offers the withdrawal, the backend refuses it, and the page then has to show the new
  // status.
  waiting.status = 'CONFIRMED'
  await tap('撤销操作')
  await tap('确定')
  await says('该申请已处理')
  await says('已确认')
  await expect.element(page.getByRole('button', { name: '撤销操作' })).not.toBeInTheDocument()
})

test('cars that one application was about are all listed', async () => {
  // All 15 share one batch number but differ in their own, so they must not be merged into one
  // card.
  const cars = Array.from({ length: 15 }, (_, place) => ({ carOrderNo: `C${place}`, batchMaterialApplyId: 'B1' }))
  answerInstead(materialListQryPage, (asked) => pageOf(cars, asked))
  await openApp(home)
  const cards = page.getByRole('article')
  // A card has to be there before its element can be taken. Scrolling to the last one brings in
  // the rest of the list.
  await expect.element(cards.last()).toBeVisible()
  cards.last().element().scrollIntoView()
  await expect.poll(() => cards.elements()).toHaveLength(15)
})
