/*
 * Drives the group purchase pages in a browser, against a back end whose stores the tests can read
 * and alter directly. Most steps go through the page as a user would take them, while a
 * colleague's work is played by writing to the store, starting a flow or calling the API. The
 * results are checked on the page and in `groupPurchases` or `drafts`. Each test opens the app
 * before it calls the API, and `returned` names the sent-back purchase that several of them share.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { groupPurchases, ordersOf } from '@backend/groupPurchases/store'
import { startFlow } from '@backend/core/workflow'
import { callerOf } from '@backend/core/sessions'
import { drafts } from '@backend/sample/drafts'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { decideAll } from '@tests/approvals'
import { choose, open, opens, row, tap, type } from '@tests/form'
import { saveDraft } from '@/api/draft'
import { carCtrlPurc, carCtrlPurcDetail, editCarCtrl, editVin } from '@/api/groupPurchase'
import { updatePurc } from '@/api/staff'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo, reLaunch } from '@/platform/pages'

const returned = 'JC1010'
const remark = () => row('车辆来源备注').getByRole('textbox')

test('a change begins with what others have submitted since, not with an older copy from the phone', async () => {
  await openApp(`/pages/carGroupBuying/index?carCtrlOrdNo=${returned}`)
  const { form, compId } = groupPurchases.get(returned)!
  // This goes straight into the store while the page is open, so the form can show it only if
  // tapping 修改提交 reads the purchase again.
  form.purcCarSourceRemark = '同事改过'
  await tap('修改提交')
  await expect.element(remark()).toHaveValue('同事改过')
  await type('车辆来源备注', '我的旧稿')

  // Leaves for the start page first, so that the purchase page is built anew and what was typed
  // can come only from the phone's copy.
  const reopen = async () => {
    await reLaunch('/pages/index/index')
    await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: returned })
    await tap('修改提交')
  }
  await reopen()
  await expect.element(remark()).toHaveValue('我的旧稿')

  // The stored remark stays as it was. The new flow alone tells that somebody has submitted the
  // purchase, and that is enough for the typed text to give way.
  startFlow('220', callerOf('U2', compId), { carOrderNo: returned, taskSummarize: '总价80,000.00元' })
  await reopen()
  await expect.element(remark()).toHaveValue('同事改过')
})

test('a draft of a change goes on, unless others have submitted the purchase since', async () => {
  await openApp('/pages/index/index')
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: returned })
  const { form, compId } = groupPurchases.get(returned)!
  await tap('修改提交')
  await type('车辆来源备注', '我的草稿')
  await tap('保存并返回')
  await opens('pages/index/index')
  // Counted once the draft is saved, to be compared at the end.
  const count = drafts.size

  const useDraft = async () => {
    await navigateTo('/pages/carProcurement/draftList', { draftTyp: '10' })
    await page.getByRole('button', { name: '使用' }).first().click()
  }
  await useDraft()
  await expect.element(remark()).toHaveValue('我的草稿')

  form.purcCarSourceRemark = '同事改过'
  // Unlike the reopening above, the draft now meets a purchase with a newer flow, so the stored
  // content has to win over it.
  startFlow('220', callerOf('U2', compId), { carOrderNo: returned, taskSummarize: '总价80,000.00元' })
  await reLaunch('/pages/index/index')
  await useDraft()
  await expect.element(page.getByText('集采单已有变化，请在最新内容上修改')).toBeVisible()
  await tap('修改提交')
  await expect.element(remark()).toHaveValue('同事改过')
  // The draft that could not be used is neither removed nor saved a second time.
  expect(drafts.size).toBe(count)
})

test('an older draft of a returned purchase is submitted, too', async () => {
  await openApp('/pages/index/index')
  // The draft is the reply of the back end with another remark put in, not something that the form
  // itself has saved.
  const draft = { ...(await carCtrlPurcDetail(returned)), purcCarSourceRemark: '旧版草稿' }
  await saveDraft({ draftTyp: '10', jsonStr: JSON.stringify(draft) })
  await navigateTo('/pages/carProcurement/draftList', { draftTyp: '10' })
  await page.getByRole('button', { name: '使用' }).first().click()
  await expect.element(remark()).toHaveValue('旧版草稿')
  await tap('提交')
  // Polled, since the tap doesn't wait for the back end. Once the state has changed the submission
  // has arrived, and the form can be read at once.
  await expect.poll(() => groupPurchases.get(returned)!.carCtrlSts).toBe('PURC_AUDIT')
  expect(groupPurchases.get(returned)!.form.purcCarSourceRemark).toBe('旧版草稿')
})

/** A purchase whose cars have their orders, and whose contract nobody has signed yet. */
const inSigning = () =>
  groupPurchases.find(
    ({ carCtrlOrdNo, carCtrlSts, form, isSigned }) =>
      carCtrlSts === 'PURC_SIGN' && form.signMod === '02' && !isSigned && ordersOf({ carCtrlOrdNo }).length > 0,
  )!

/**
 * Starts from the start page each time, so it can be called again while a change is open. It waits
 * for the remark field, so that callers can type or compare right away.
 */
async function openChange(carCtrlOrdNo: string) {
  await reLaunch('/pages/index/index')
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo })
  await tap('集采修改')
  await tap('确定')
  await expect.element(remark()).toBeVisible()
}

const says = () => expect.element(page.getByText('集采单已有变化，请在最新内容上修改')).toBeVisible()

// Both changes reach the stored purchase without its form being submitted, and still have to
// displace the copy on the phone.
test.each([
  [
    'a corrected VIN',
    async (carCtrlOrdNo: string) => {
      const { carOrderNo } = ordersOf({ carCtrlOrdNo }).find(({ vinNo }) => vinNo)!
      await editVin({ carCtrlOrdNo, carInfoList: [{ carOrderNo, newVinNo: 'LSVJC000000000009' } as never] })
    },
  ],
  ['another purchaser', (carCtrlOrdNo: string) => updatePurc({ carCtrlOrdNo, purcUserId: 'U2' })],
])('the phone’s copy of a change gives way to %s', async (_, change) => {
  await openApp('/pages/index/index')
  const { carCtrlOrdNo } = inSigning()
  await openChange(carCtrlOrdNo)
  await type('车辆来源备注', '我的旧稿')
  // Opened once more before anything changes: this proves that the copy is kept, without which its
  // absence at the end would mean nothing.
  await openChange(carCtrlOrdNo)
  await expect.element(remark()).toHaveValue('我的旧稿')
  await change(carCtrlOrdNo)
  await openChange(carCtrlOrdNo)
  await says()
  await expect.element(remark()).not.toHaveValue('我的旧稿')
})

test('a change keeps what a colleague has changed while its form was open', async () => {
  await openApp('/pages/index/index')
  const { carCtrlOrdNo } = inSigning()
  await openChange(carCtrlOrdNo)
  await type('车辆来源备注', '我的备注')

  // Read after the form was opened. The colleague's change starts from the same content and alters
  // just the price of the first car and the answer about the contract.
  const stored = await carCtrlPurcDetail(carCtrlOrdNo)
  const [first, ...others] = stored.carInfoList!
  await editCarCtrl({ ...stored, carInfoList: [{ ...first!, purcPrice: '80000' }, ...others], reSignContractFlg: 'Y' })
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')

  // The first attempt is held back with a message and keeps the typed remark. The second one sends
  // it together with the colleague's price, so the stored form ends up with 我的备注 and 80000.
  await tap('提交')
  await says()
  await expect.element(remark()).toHaveValue('我的备注')
  await tap('提交')
  await opens('pages/index/index')
  expect(groupPurchases.get(carCtrlOrdNo)!.form).toMatchObject({
    purcCarSourceRemark: '我的备注',
    carInfoList: [{ purcPrice: '80000' }, ...others.map(({ purcPrice }) => ({ purcPrice }))],
  })
})

test('a returned change asks once more what becomes of the signed contract', async () => {
  await openApp('/pages/index/index')
  const purchase = groupPurchases.find(({ carCtrlSts, isSigned }) => carCtrlSts === 'PURC_SIGN' && isSigned)!
  // `signers` is taken before the change, so the comparison at the end shows that the same
  // signatures still count.
  const { carCtrlOrdNo, signers } = purchase
  await editCarCtrl({ ...(await carCtrlPurcDetail(carCtrlOrdNo)), reSignContractFlg: 'N' })
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'BACK')
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo })
  await tap('修改提交')
  await expect.element(remark()).toBeVisible()
  // The answer 'N' was sent with the change that came back, yet the form doesn't take it over:
  // submitting stops until 否 is chosen again.
  await tap('提交')
  await expect.element(page.getByText('是否重签合同不能为空').last()).toBeVisible()
  await choose('是否重签合同', '否')
  await tap('提交')
  await tap('确认')
  await opens('pages/index/index')
  decideAll(approvals.groupPurchase, carCtrlOrdNo, 'S')
  // With the contract kept, approval leads on to payment instead of back to signing.
  expect(purchase).toMatchObject({ carCtrlSts: 'PURC_PAY', signers })
})

test('a new purchase whose reply was lost isn’t sent again from its draft without a question', async () => {
  await openApp('/pages/index/index')
  const { form } = groupPurchases.get(returned)!
  // Three cars at 50000 each make the 150000 of `sumPurcPrice`, which `send` waits to see before
  // it submits.
  const carInfoList = [{ carInputMethod: 'BT', carNum: '3', purcPrice: '50000', carBrand: '大众 迈腾' }]
  const entered = { ...form, task: 'new', carCtrlOrdNo: undefined, bizNo: 'NEW1', carInfoList, sumPurcPrice: '150000' }
  await saveDraft({ draftTyp: '10', jsonStr: JSON.stringify(entered) })
  const { size } = groupPurchases
  await navigateTo('/pages/carProcurement/draftList', { draftTyp: '10' })
  const send = async () => {
    await page.getByRole('button', { name: '使用' }).first().click()
    await opens('pages/carGroupBuying/index')
    await expect.element(row('集采总价')).toHaveTextContent('150,000')
    await tap('提交')
  }
  // The purchase is stored although the page gets no reply, which is why the store has grown by
  // one below.
  loseReply(carCtrlPurc)
  await send()
  await expect.element(page.getByText(/可能已提交，请先核对/)).toBeVisible()
  expect(groupPurchases.size).toBe(size + 1)
  await tap('保存并返回')
  await opens('pages/carProcurement/draftList')

  // Going back saved the draft and returned to the list, where `send` begins. The draft has to
  // remember the doubtful attempt: nothing more is stored until the question is answered with 确定.
  await send()
  await expect.element(page.getByText('上次提交未收到回复，可能已成功。核对后仍要再次提交？')).toBeVisible()
  expect(groupPurchases.size).toBe(size + 1)
  await tap('确定')
  await expect.poll(() => groupPurchases.size).toBe(size + 2)
  // The newest purchase is the last one in the store. The mark of a doubtful attempt belongs to
  // the draft and must not be sent along.
  expect([...groupPurchases.values()].at(-1)!.form).not.toHaveProperty('isUnsure')
})

test('a purchase that doesn’t name the key of its payees names them all the same', async () => {
  await openApp('/pages/index/index')
  const stored = await carCtrlPurcDetail(returned)
  // With an empty `bizNo`, `readPurchase` falls back to the number of the purchase as the key of
  // its payees. The form, the page of payees and the submission all have to work with that key.
  answerInstead(carCtrlPurcDetail, () => ({ ...stored, bizNo: '' }))
  await navigateTo('/pages/carGroupBuying/index', { carCtrlOrdNo: returned })
  await tap('修改提交')
  await expect.element(row('收款人信息')).toHaveTextContent('收款人信息 上海捷运汽车租赁有限公司')
  open('收款人信息')
  await opens('pages/carGroupBuying/payApply/selectCollPer')
  await expect.element(page.getByRole('button', { name: '查看' }).first()).toBeVisible()
  await navigateBack()
  await tap('提交')
  await expect.poll(() => groupPurchases.get(returned)!.carCtrlSts).toBe('PURC_AUDIT')
  expect(groupPurchases.get(returned)!.form.recInfoIdList).toEqual([expect.any(String)])
})

test('an approved purchase whose cars still have no orders gets them here', async () => {
  // Approved but without orders, this purchase meets `lacksOrders`, so the button is offered. One
  // tap makes an order for each of its three cars.
  await openApp('/pages/carGroupBuying/index?carCtrlOrdNo=JC1006')
  await expect.element(row('车辆订单列表')).toHaveTextContent('未生成')
  await tap('生成车辆订单')
  await expect.element(row('车辆订单列表')).toHaveTextContent('点击查看')
  expect(ordersOf({ carCtrlOrdNo: 'JC1006' })).toHaveLength(3)
})
