/*
 * Runs `useCapture` in a browser, behind a view with one button for each way of taking files.
 * `open` comes first in each test: it empties `stored` and sets `capture` to the instance of the
 * new view. `chooseFiles` then prepares what the pickers return, a tap starts the upload, and
 * `onStored` adds each path to `stored`. Where timing or failures matter, `fetch` is replaced to
 * hold back or reject requests.
 */
import { h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { compressVideo } from '@/platform/media'
import { useCapture } from './useCapture'

// Spied functions keep their real behaviour, so a test can replace a single call and leave the
// rest alone.
vi.mock('@/platform/media', { spy: true })

let capture: ReturnType<typeof useCapture>
/** Local paths of what has been stored, in the order in which it was reported. */
let stored: string[]

async function open({ together = false } = {}) {
  stored = []
  const buttons = {
    连拍: () => capture.take('camera', { count: 3, series: true }),
    相册: () => capture.take('album', { count: 9 }),
    视频: () => capture.film(),
  }
  await openView({
    setup() {
      capture = useCapture({ together, onStored: (_, path) => stored.push(path) })
      return () => Object.entries(buttons).map(([name, onClick]) => h('button', { onClick }, name))
    },
  })
}

const tap = (name: string) => page.getByRole('button', { name }).click()

test('the camera opens again until the user cancels or has enough', async () => {
  await open()
  const photo = await sampleFile('photo.jpg')
  // Each array answers one opening of the camera. Two pictures are fewer than the count of 3, so
  // this series ends by cancelling.
  chooseFiles([photo], [photo])
  await tap('连拍')
  await vi.waitFor(() => expect(stored).toHaveLength(2))
  // One more than the count allows: the series stops after three, which makes 2 + 3 = 5 stored.
  chooseFiles([photo], [photo], [photo], [photo])
  await tap('连拍')
  await vi.waitFor(() => expect(stored).toHaveLength(5))
})

test('a refused picture keeps back those after it, which arrive when all are sent again', async () => {
  await open()
  const photo = await sampleFile('photo.jpg')
  // These go one after the other. The first is stored, the drawing is refused, and the two behind
  // it are marked as failed without being sent: 1 stored, 3 waiting.
  chooseFiles([photo, await sampleFile('drawing.svg'), photo, photo])
  await tap('相册')
  await expect.element(page.getByText('不支持该文件格式')).toBeVisible()
  expect(stored).toHaveLength(1)
  const waiting = capture.failed.value.map(({ path }) => path)
  expect(waiting).toHaveLength(3)

  await capture.retry()
  // `retry` goes on past failures, so the last two arrive although the drawing is refused again
  // and keeps its place.
  expect(stored.slice(1)).toEqual(waiting.slice(1))
  expect(capture.failed.value.map(({ path }) => path)).toEqual(waiting.slice(0, 1))
})

test('pictures sent together are reported in the order taken, past one that failed', async () => {
  await open({ together: true })
  const { fetch } = window
  let letFirstPass = () => {}
  const first = new Promise<void>((resolve) => (letFirstPass = resolve))
  let posts = 0
  // Only uploads are counted. The first is held until `letFirstPass` runs and the second fails, so
  // the third and fourth are stored before the first.
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    if (init?.method !== 'POST') return fetch(input, init)
    const post = ++posts
    if (post === 1) await first
    if (post === 2) throw new TypeError('offline')
    return fetch(input, init)
  })
  const photo = await sampleFile('photo.jpg')
  chooseFiles([photo, photo, photo, photo])
  await tap('相册')
  // The counter shows the settled files plus one: with three of four settled it reads 4/4 while
  // the first is still held.
  await expect.element(page.getByText('图片上传中 4/4')).toBeVisible()
  expect(stored).toEqual([])
  letFirstPass()
  // Read before the released request can go on, as handing over takes stored files out of
  // `uploads`.
  const paths = capture.uploads.value.map(({ path }) => path)
  await expect.element(page.getByText('上传图片失败')).toBeVisible()
  expect(stored).toEqual([paths[0], paths[2], paths[3]])
  expect(capture.failed.value.map(({ path }) => path)).toEqual([paths[1]])
})

test('going back during an upload offers to stop it, and its file can be sent again', async () => {
  await open()
  const { fetch } = window
  let arrive = () => {}
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    // Each upload puts its own release into `arrive`, so calling it lets the latest one go on.
    if (init?.method === 'POST') await new Promise<void>((resolve) => (arrive = resolve))
    return fetch(input, init)
  })
  chooseFiles([await sampleFile('photo.jpg')])
  await tap('相册')
  await expect.element(page.getByText('图片上传中 45%')).toBeVisible()
  await tap('返回')
  await tap('继续上传')
  await expect.element(page.getByText('图片上传中 45%')).toBeVisible()
  await tap('返回')
  await tap('停止上传')
  await expect.poll(() => capture.failed.value).toHaveLength(1)

  // Nothing is being sent now, so going back warns of the waiting file instead of offering to stop
  // an upload.
  await tap('返回')
  await expect.element(page.getByText('还有1个文件未上传，离开后需要重新选择，确定离开吗？')).toBeVisible()
  await tap('取消')
  // Not awaited: the upload hangs until `arrive` is called below.
  void capture.retry()
  await tap('返回')
  await expect.element(page.getByText('停止上传')).toBeVisible()
  arrive()
  await expect.element(page.getByText('停止上传')).not.toBeInTheDocument()
  expect(stored).toHaveLength(1)
})

test('a video is sent smaller where the phone can, and not at all when it is too long', async () => {
  await open()
  const clip = await sampleFile('clip.mp4')
  // A path of its own for the same clip, which lets `stored` show that the compressed file was
  // sent and not the picked one.
  const smaller = URL.createObjectURL(clip)
  vi.mocked(compressVideo).mockResolvedValueOnce(smaller)
  chooseFiles([clip], [clip], [clip])
  await tap('视频')
  await expect.element(page.getByText('上传视频成功')).toBeVisible()
  expect(stored).toEqual([smaller])
  // A phone stops a recording a little after its end.
  const duration = vi.spyOn(HTMLMediaElement.prototype, 'duration', 'get').mockReturnValue(60.04)
  await tap('视频')
  await vi.waitFor(() => expect(stored).toHaveLength(2))
  duration.mockReturnValue(61)
  await tap('视频')
  // 60.04 seconds passed and 61 doesn't. `film` returns before it adds the file, so the count
  // stays at 2.
  await expect.element(page.getByText('视频时长需小于60秒')).toBeVisible()
  expect(stored).toHaveLength(2)
})
