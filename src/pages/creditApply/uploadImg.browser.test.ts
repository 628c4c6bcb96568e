/*
 * Checks how the upload page changes the pictures of the form that opened it. The form's files are
 * a ref handed over on navigation, and the tests read that ref to see what the form would keep.
 * Pictures that failed to upload show on the page but do not enter the form, and they hold the
 * user back when he leaves. Files come from prepared choices instead of a camera or an album.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ref } from 'vue'
import { openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { nextTap } from '@tests/form'
import { navigateTo, topPage, userBack } from '@/platform/pages'

const fileType = '178'

/** Opens the pictures of a form that holds some, and gives those that it has now. */
async function open(names: string) {
  // Another page is opened first, so that there is one to go back to.
  await openApp('/pages/mine/mine')
  const address = URL.createObjectURL(await sampleFile('photo.jpg'))
  // Each letter becomes one picture: "abc" gives three with the paths a, b and c, and an empty
  // string gives none.
  const filePathVoList = [...names].map((filePath) => ({
    filePath,
    ossFilePathList: [address, `${address}#${filePath}`],
  }))
  const files = ref([{ fileType, filePathVoList }])
  await navigateTo('/pages/creditApply/uploadImg', { fileType }, { files })
  // A function, not the list, because the page may put a new array into the ref, and a list taken
  // now would then be out of date.
  return () => files.value[0]!.filePathVoList
}

async function tap(name: string, place = 0) {
  await nextTap()
  await page.getByRole('button', { name, exact: true }).nth(place).click()
}

async function add(from: string) {
  await tap('添加图片')
  await tap(from)
}

test('pictures are added to those of the form and removed', async () => {
  const pictures = await open('abc')
  await tap('删除', 1)
  expect(pictures()).toMatchObject([{ filePath: 'a' }, { filePath: 'c' }])
  const photo = await sampleFile('photo.jpg')
  chooseFiles([photo, photo], [photo])
  await add('拍摄多张')
  await expect.poll(pictures).toHaveLength(4)
  // Places count from 0: two pictures were left and two came in, so 3 is the last of four.
  await tap('删除', 3)
  expect(pictures()).toHaveLength(3)
  const { filePath, ossFilePathList } = pictures()[2]!
  expect(ossFilePathList[0]).toContain(filePath)
})

test('pictures that did not arrive stay, however many are added, and can be sent again', async () => {
  const pictures = await open('a')
  const [photo, drawing] = [await sampleFile('photo.jpg'), await sampleFile('drawing.svg')]
  // Each argument answers one choosing: first the drawing, which is refused, then nine photos.
  chooseFiles([drawing], Array(9).fill(photo))
  await add('从相册选择')
  await expect.element(page.getByText('点击重试')).toBeVisible()
  await add('从相册选择')
  // One from the form and nine new ones make 10. The drawing that failed is not counted and must
  // still be there to be tried again.
  await expect.poll(pictures).toHaveLength(10)
  await page.getByText('点击重试').click()
  await expect.element(page.getByText('不支持该文件格式')).toBeVisible()
  expect(pictures()).toHaveLength(10)
})

test('the page is not left without its pictures unless the user says so', async () => {
  const pictures = await open('')
  const photo = await sampleFile('photo.jpg')
  // Taken before the spy is set, since the mock passes the calls on to it. Calling window.fetch
  // there would call the mock itself again.
  const { fetch } = window
  // The executor of a promise runs at once, so this placeholder is replaced before anybody calls
  // it. Until arrive is called, the upload hangs.
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  const sending = vi.spyOn(window, 'fetch').mockImplementation((...call) => arrival.then(() => fetch(...call)))
  chooseFiles([photo])
  await add('拍摄')
  await vi.waitFor(() => expect(sending).toHaveBeenCalled())
  // Not awaited, as leaving is held up by a question that the next line answers.
  void userBack()
  await tap('继续上传')
  arrive()
  await expect.poll(pictures).toHaveLength(1)

  chooseFiles([await sampleFile('drawing.svg')])
  await add('拍摄')
  await expect.element(page.getByText('点击重试')).toBeVisible()
  const left = userBack()
  await page.getByRole('button', { name: '取消' }).last().click()
  await left
  expect(topPage.value!.route.route).toBe('pages/creditApply/uploadImg')
  // The photo that arrived has place 0 and the failed drawing place 1. Once that is gone, going
  // back needs no confirmation.
  await tap('删除', 1)
  await userBack()
  expect(topPage.value!.route.route).toBe('pages/mine/mine')
})
