/*
 * Follows the signing of contracts from the order page, against the sample backend. Electronic
 * signing is imitated by posting to the signing links, and the page is left and entered again so
 * that it shows the new state. The last test covers paper contracts, whose photos must survive
 * everything that happens before they are accepted.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { newContract } from '@backend/cars/contractRecords'
import type { Order } from '@backend/cars/record'
import { orders } from '@backend/cars/store'
import { refuse } from '@backend/core/answer'
import { freshRecords } from '@backend/core/records'
import { opens, tap } from '@tests/form'
import { buyContractPaper } from '@/api/purchase'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

/** A purchase whose contract has still to be drawn up. */
const isUnsent = ({ ordSts, purcSignMethod, contractInfoList }: Order) =>
  ordSts === '061' && !purcSignMethod && !contractInfoList.length

/**
 * Fresh records come before the search, so what an earlier test signed can't decide which order
 * matches. The returned order is the backend's own record, which lets a test change it or read its
 * status.
 */
async function openOrder(matches: (order: Order) => boolean) {
  freshRecords()
  const { carOrderNo } = orders.find(matches)!
  await openApp(`/pages/orderDetail/index?carOrderNo=${carOrderNo}`)
  return orders.get(carOrderNo)!
}
const radio = (name: string) => page.getByRole('radio', { name })

test('a purchase contract is drawn up and signed by both sides', async () => {
  const order = await openOrder(isUnsent)
  await tap('生成合同并发送签约短信')
  await expect.element(page.getByText('分享合同链接或二维码通知售车人签署合同')).toBeVisible()
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await tap('复制链接')
  // Takes the seller's part: the link is read from the replaced clipboard and posted to, as if he
  // had signed.
  await fetch(copied.mock.lastCall![0], { method: 'POST' })
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.element(page.getByText('已签约')).toBeVisible()
  await expect.element(page.getByAltText('签约二维码')).not.toBeInTheDocument()

  await tap('去签约')
  await opens('pages/sign/index')
  // The dealer's side signs through the address that was handed to the signing page.
  await fetch(topPage.value!.query.src!, { method: 'POST' })
  await navigateBack()
  await expect.element(page.getByText('签约成功')).toBeVisible()
  // With both signatures the order has moved on from '061', the status it was picked by.
  expect(order.ordSts).toBe('07')
})

test('a buyer who has signed is not asked for any more', async () => {
  const isSent = ({ ordSts, contractInfoList }: Order) =>
    ordSts === '10' &&
    contractInfoList.some((contract) => contract.contractBusiType === '04' && contract.contractStatus === 'P')
  const order = await openOrder(isSent)
  // Reads the whole card around the title. It gives undefined while the card is not there, so the
  // polls below simply try again.
  const card = () => page.getByText('购车人签约信息-销售全款合同').query()?.closest('section')?.textContent
  await expect.poll(card).toContain('请联系购车人完成电子签约')
  const sale = order.contractInfoList.find(({ contractBusiType }) => contractBusiType === '04')!
  // Signing in the backend does not touch the open page; leaving and returning does.
  await fetch(sale.smsSignUrl!, { method: 'POST' })
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.poll(card).toContain('已签约')
  expect(card()).not.toContain('请联系购车人完成电子签约')
})

test('photos of a paper contract outlast a reload, a look at the links and a refusal', async () => {
  const order = await openOrder(isUnsent)
  const { carOrderNo } = order
  await radio('线下签约').click()
  await tap('确认')
  await expect.element(page.getByText('车辆采购合同(售车人)不能为空').first()).toBeVisible()
  // The files are laid ready before the picker opens, which then takes them.
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加图片').click()
  await tap('相册选择')
  await tap('关闭')

  // A contract record appears in the backend while the photo is still unsent. On return the page
  // shows the link details too, yet must keep the paper method and the photo.
  order.contractInfoList = [newContract(order, '03')]
  await navigateTo('/pages/mine/mine')
  await navigateBack()
  await expect.element(page.getByText('采购签约详情')).toBeVisible()
  await expect.element(radio('线下签约')).toBeChecked()
  await radio('电子签约').click()
  await radio('线下签约').click()

  const received = vi.fn()
  // Records the request before refusing it, so that both what was sent and how the page takes the
  // refusal can be checked.
  answerInstead(buyContractPaper, (sent) => {
    received(sent)
    refuse('系统繁忙')
  })
  await tap('确认')
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  // One photo makes one group with one path, which begins with the upload folder.
  const group = { fileType: '113', filePathList: [expect.stringMatching(/^upload/)] }
  expect(received).toHaveBeenCalledWith({ carOrderNo, kvrsFileDtoList: [group] })
  await expect.element(page.getByText('文件(1)')).toBeVisible()
})
