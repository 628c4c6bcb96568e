/*
 * Checks how the contract of a group purchase is signed and shown. The first two tests use the
 * signing page with sample purchases, one signed by link and then on paper, the other on paper
 * from the start. The last one mounts the contract card alone and goes through the states that
 * decide which contract it offers.
 */
import { h } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { groupPurchases } from '@backend/groupPurchases/store'
import { openApp, openView } from '@tests/app'
import { addPhoto, opens, tap } from '@tests/form'
import type { GroupPurchaseOrder } from '@/api/groupPurchase'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'
import ContractCard from './contract-card.vue'

const signing = 'pages/carGroupBuying/sellPersonSign'
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('Who has signed on his own phone is gone; paper may still take the place of the rest', async () => {
  await openApp('/pages/carGroupBuying/list')
  const purchase = groupPurchases.get('JC1009')!
  await navigateTo(`/${signing}`, { carCtrlOrdNo: 'JC1009' })
  await expect.element(page.getByAltText('签约二维码')).toBeVisible()
  await tap(/^签约$/)
  await opens('pages/sign/index')
  // Signs in the name of the signer with smsFlag by calling his link directly, as if on his own
  // phone. The app isn't told, so the page must find out when the user comes back to it.
  await fetch(purchase.signers.find(({ smsFlag }) => smsFlag)!.signSealUrl!, { method: 'POST' })
  await navigateBack()
  await expect.element(page.getByAltText('签约二维码')).not.toBeInTheDocument()
  // Somebody else still has to sign, which is why paper can take over below.
  await expect.element(page.getByRole('button', { name: /^签约$/ })).toBeVisible()

  await page.getByText('线下签约', { exact: true }).click()
  await tap('确认')
  await says('请上传合同照片')
  await addPhoto('纸质合同')
  await tap('关闭')
  await tap('确认')
  await says('提交成功')
  await opens('pages/carGroupBuying/list')
  expect(purchase.carCtrlSts).toBe('PURC_PAY')
  expect(purchase.form.kvrsFileRespVos).toMatchObject([{ fileType: '400' }])
})

test('A contract on paper is signed on paper only', async () => {
  await openApp(`/${signing}?carCtrlOrdNo=JC1007`)
  await says('纸质合同')
  await expect.element(page.getByText('电子签约')).not.toBeInTheDocument()
})

const preview = { 19: 'https://files.example/preview.pdf' }
const contractPath = 'https://files.example/signed.pdf'
const paper = [{ fileType: '400', filePathVoList: [{ filePath: 'a', ossFilePathList: ['a.jpg'] }] }]

// Each row holds the expected label, the record and the address that opens. While signing goes on
// the preview wins over contractPath; during the audit contractPath alone opens nothing;
// afterwards contractPath wins, unless there is a paper, which is shown in its place. An empty
// address means that no electronic contract opens.
test.each<[string, Partial<GroupPurchaseOrder>, string]>([
  ['电子合同预览', { carCtrlSts: 'PURC_SIGN', previewContractOssUrlMap: preview, contractPath }, preview[19]],
  ['电子合同预览', { carCtrlSts: 'PURC_AUDIT', contractPath }, ''],
  ['电子合同', { carCtrlSts: 'PURC_PAY', previewContractOssUrlMap: preview, contractPath }, contractPath],
  ['线下合同', { carCtrlSts: 'PURC_PAY', kvrsFileDtoList: paper, contractPath }, ''],
])('%s with %o', async (label, record, opened) => {
  const formData = { signMod: '02', ...record } as GroupPurchaseOrder
  await openView(() => h(ContractCard, { formData }))
  await says(label)
  // Exactly one row: a paper and an electronic contract are never offered side by side.
  expect(document.querySelectorAll('.car-info-item')).toHaveLength(1)
  if (label === '线下合同') return
  await page.getByText('点击查看').click()
  if (opened) await expect.poll(() => topPage.value!.query.url).toBe(opened)
  else await says('暂无合同')
})
