/*
 * Drives the form for partner contracts in a browser, from the choice of a template to the
 * finished signature. The tests share one order and open the form for it anew. The first goes
 * through to the sample backend and reads the contract back; the other two put a mock in place of
 * bizContractApply and look at what the form sends, or holds back.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { refuse } from '@backend/core/answer'
import { decideAll } from '@tests/approvals'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, opens, tap } from '@tests/form'
import { queryCustomSign } from '@/api/agreement'
import { bizContractApply, qryBizContractList, replContractQryDetail } from '@/api/partnerContract'
import { approvals } from '@/dict/approval'
import { navigateBack, navigateTo } from '@/platform/pages'

/**
 * The sample data must hold an order with a running partnership, or the destructuring fails before
 * a test starts.
 */
const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'IN_COPARTNER')!
const button = (name: string) => page.getByRole('button', { name, exact: true })
const sees = (text: string) => expect.element(page.getByText(text, { exact: true }).first()).toBeVisible()

/**
 * The form is opened on top of the mine page, which is why a successful 确定 is expected to end at
 * pages/mine/mine.
 */
async function openForm() {
  await openApp('/pages/mine/mine')
  await navigateTo('/pages/orderDetail/partSignInfo/add', { carOrderNo })
}

test('a partner and a guarantor sign what was approved', async () => {
  await openForm()
  await choose('电子合同', '合伙购车协议（含担保）')
  await button('选择合伙人').first().click()
  await page.getByText('周海涛').click()
  const fields = page.getByPlaceholder('请输入')
  await expect.element(fields.first()).toHaveValue('周海涛')
  // Keys are places among the inputs, counted from 0. Place 0 was filled by the choice of the
  // partner, and place 2 is left as it is.
  const typed = { 1: '310101198001011234', 3: '李建国', 4: '310101197001011234', 5: '13900000000' }
  for (const [place, text] of Object.entries(typed)) await fields.nth(Number(place)).fill(text)
  await tap('合同预览')
  await opens('pages/agreement/index')
  await navigateBack()
  await tap('确定')
  await opens('pages/mine/mine')

  const [contract] = await qryBizContractList({ carOrderNo, contractBusiType: '35' })
  expect(contract).toMatchObject({ carBookContSignStatus: 'SIGN_TO_AUDIT', signerNameList: ['周海涛', '李建国'] })
  // The new contract stands at SIGN_TO_AUDIT. It has to be approved before the detail page is
  // opened, which is then expected to show 签约中.
  decideAll(approvals.partnerContract, carOrderNo, 'S')
  await navigateTo('/pages/orderDetail/partSignInfo/detail', contract!)
  await sees('签约中')
  const { signerUrlList } = await replContractQryDetail(contract!)
  // A POST to a signer's own address takes the place of his signature, one signer after the other.
  for (const { signSealUrl } of signerUrlList!) await fetch(signSealUrl!, { method: 'POST' })
  // The signatures were made outside the page, so the test leaves it for the viewer and comes back
  // before it looks for 签约完成.
  await page.getByText('电子查看').click()
  await opens('pages/fromH5/index')
  await navigateBack()
  await sees('签约完成')
  await expect.element(button('取消签约')).not.toBeInTheDocument()
})

test('a contract on paper leaves behind what was chosen for an electronic one', async () => {
  const received = vi.fn()
  // The mock keeps its arguments and answers nothing, so the payload can be compared field by
  // field.
  answerInstead(bizContractApply, received)
  await openForm()
  await choose('电子合同', '合伙购车协议（含担保）')
  await expect.element(button('选择合伙人').first()).toBeVisible()
  await choose('签约方式', '线下签约')
  await expect.element(button('选择合伙人').first()).not.toBeInTheDocument()
  await expect.element(button('合同预览')).not.toBeInTheDocument()
  // Without a file this 确定 is turned down; the one after the photo goes through.
  await tap('确定')
  await sees('合同文件上传不能为空')
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')
  await tap('确定')
  await opens('pages/mine/mine')
  // Template and signers must go out as null although a template had been chosen before the switch
  // to 线下签约.
  expect(received.mock.lastCall![0]).toMatchObject({
    carOrderNo,
    contractBusiType: '35',
    signMethod: 'OFFLINE',
    templateCode: null,
    signerList: null,
    contractSignFileDtoList: [{ fileType: '174', filePathList: [expect.stringMatching(/^upload/)] }],
  })
})

test('no contract goes out before it is known who signs', async () => {
  const received = vi.fn()
  answerInstead(bizContractApply, received)
  const slot = { signKey: 'guarantor', signName: '担保人', signatoryType: 'P', name: '', idCard: '' } as const
  let asked = 0
  // asked++ gives 0 at the first query, which is refused, and a higher number later, which brings
  // the slot.
  answerInstead(queryCustomSign, () => (asked++ ? [slot] : refuse('系统繁忙')))
  await openForm()
  await choose('电子合同', '合伙购车协议（含担保）')
  await sees('系统繁忙')
  // The signers are still unknown here, so nothing may be sent. The slot that appears afterwards
  // shows that they were asked for a second time.
  await tap('确定')
  await sees('请完善签约人信息')
  await sees('担保人')
  expect(received).not.toHaveBeenCalled()
  await tap('确定')
  await expect.poll(() => received.mock.calls.length).toBe(1)
})
