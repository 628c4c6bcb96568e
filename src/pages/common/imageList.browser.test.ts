import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { navigateTo } from '@/platform/pages'
import { readSlots, writeSlots } from '@/utils/files/slotLists'

const types = ['OUT', 'INT', '186']

async function open(query: { type: string; disabled?: string }, lists: (addresses: string[]) => object | void) {
  await openApp('/pages/mine/mine')
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  const handedOver = lists([address, address]) ?? {}
  await navigateTo('/pages/common/imageList', query, { ...handedOver })
}

const photos = () => [...document.querySelectorAll('.photo')].filter((photo) => photo.checkVisibility()).length
const sent = () => readSlots('img_enter')!.map(({ filePathList }) => filePathList)

test('each tab changes its photos in both lists of the purchase', async () => {
  await open({ type: 'INT' }, (addresses) => {
    writeSlots(
      'img_enter',
      types.map((fileType) => ({ fileType, filePathList: fileType === 'OUT' ? ['a', 'b'] : [] })),
    )
    writeSlots(
      'oss_sign',
      types.map((fileType) => ({ fileType, filePathList: fileType === 'OUT' ? [addresses, addresses] : [] })),
    )
  })
  await expect.element(page.getByText('车辆照片')).toBeVisible()
  expect(photos()).toBe(0)
  await expect.element(page.getByText('车辆视频')).not.toBeVisible()
  chooseFiles([await sampleFile('drawing.svg')])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '从相册选择' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()

  await page.getByRole('tab', { name: '对外照片' }).click()
  await vi.waitFor(() => expect(photos()).toBe(2))
  await page.getByRole('button', { name: '删除' }).first().click()
  expect(sent()).toEqual([['b'], [], []])
  expect(readSlots('oss_sign')![0]!.filePathList).toHaveLength(1)

  chooseFiles([await sampleFile('clip.mp4')])
  await page.getByRole('button', { name: '上传视频' }).click()
  await vi.waitFor(() => expect(sent()[2]).toHaveLength(1))

  await page.getByRole('tab', { name: '对内照片' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()
})

test('the photos of a car in stock can only be looked at', async () => {
  await open({ type: 'OUT', disabled: 'true' }, (addresses) => ({
    files: [{ fileType: 'OUT', filePathList: [addresses, addresses] }],
  }))
  await vi.waitFor(() => expect(photos()).toBe(2))
  await expect.element(page.getByText('车辆视频')).toBeVisible()
  await expect.element(page.getByRole('button', { name: /上传视频|添加图片|删除/ })).not.toBeInTheDocument()
  await expect.element(page.getByText('仅支持上传1个视频')).not.toBeInTheDocument()
})
