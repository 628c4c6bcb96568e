/*
 * Checks that the page for a car's photos loses nothing when somebody else stores photos at the
 * same time. The test adds a photo on the page, stores others through the API, meets the conflict,
 * adds one more and submits again, then compares what the back end holds.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens, tap } from '@tests/form'
import { carPicVerify, picCompletion } from '@/api/share'
import { fileTypes } from '@/dict/fileTypes'
import { at } from '@/dict/orderStatus'
import { navigateTo } from '@/platform/pages'
import { groupOf } from '@/utils/files/fileGroups'

const shown = () => document.querySelectorAll('.photo').length

async function addPhoto() {
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('添加图片')
  // Counted right before choosing, so the poll waits for exactly one more photo and works however
  // many were there.
  const before = shown()
  await tap('相册选择')
  await expect.poll(shown).toBe(before + 1)
}

test('photos that two people add to a car are all stored, and the cover is the one that was chosen last', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.toSell)!
  const filesOf = async (fileType: string) =>
    groupOf((await carPicVerify({ carOrderNo })).kvrsFileDtoList, fileType).filePathVoList
  const before = await filesOf(fileTypes.photosForCustomers)
  await navigateTo('/pages/carMent/footer/replenishData', { carOrderNo })
  await addPhoto()

  // The colleague puts a new cover in front of the old photos and adds a certificate, a group the
  // user never touches.
  const [cover, certificate] = ['cover', 'certificate'].map((filePath) => ({ filePath, ossFilePathList: [] }))
  await picCompletion({
    carOrderNo,
    kvrsFileDtoList: [
      { fileType: fileTypes.photosForCustomers, filePathVoList: [cover!, ...before] },
      { fileType: fileTypes.newCarCertificate, filePathVoList: [certificate!] },
    ],
  })
  await tap('提交')
  await expect.element(page.getByText('照片已有变化，请在最新内容上修改')).toBeVisible()
  await addPhoto()
  await tap('提交')
  await opens('pages/index/index')
  expect(await filesOf(fileTypes.newCarCertificate)).toMatchObject([certificate!])
  const after = await filesOf(fileTypes.photosForCustomers)
  expect(after[0]).toMatchObject(cover!)
  // Three more than at first: the colleague's cover and the user's two photos, of which the first
  // was added before the conflict and had to outlive it.
  expect(after).toHaveLength(before.length + 3)
})
