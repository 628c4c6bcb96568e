/*
 * Drives the photo grid with real pointer input sent through the browser's debugging protocol,
 * since sorting depends on how long a finger rests and where it goes. `open` mounts a grid on
 * `stored`, `drag` presses, waits and moves, and `changed` writes the grid's answer back to
 * `stored`, from which `order` reads the names as one word, such as "cabde". The viewer is mocked,
 * so that a tap or a long press can be told from a move.
 */
import { defineComponent, h, ref } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import type { StoredFile } from '@/api/files'
import { useChanges } from '@/composables/useChanges'
import { viewImages } from '@/platform/imageViewer'
import DragImg from './drag-img.vue'

vi.mock('@/platform/imageViewer', () => ({ viewImages: vi.fn() }))

/** the record's photos */
const stored = ref<StoredFile[]>([])
const changed = vi.fn((photos: StoredFile[]) => void (stored.value = photos))
const selected = vi.fn<(addresses: string[][]) => void>()
const grid = ref<InstanceType<typeof DragImg>>()

/** Photos that are stored as "a", "b", … */
async function photosOf(names: string): Promise<StoredFile[]> {
  const picture = URL.createObjectURL(await sampleFile('photo.jpg'))
  // All photos share one picture; the part after # tells them apart, so the last character of an
  // address is the photo's name.
  return [...names].map((filePath) => ({ filePath, ossFilePathList: Array(2).fill(`${picture}#${filePath}`) }))
}

/** A grid of these photos. */
async function open(names: string, props: Partial<InstanceType<typeof DragImg>['$props']> = {}) {
  stored.value = await photosOf(names)
  await openView(() =>
    h(DragImg, {
      ref: grid,
      value: stored.value,
      'onUpdate:value': changed,
      onSelectionChanged: selected,
      ...props,
    }),
  )
  await vi.waitFor(() => expect(document.querySelectorAll('.photo')).toHaveLength(names.length))
}

const order = () => stored.value.map(({ filePath }) => filePath).join('')
const photo = (place: number) => document.querySelectorAll<HTMLElement>('.photo')[place]!
const viewed = () => vi.mocked(viewImages).mock.lastCall

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** Where a real finger or mouse finds an element: the runner shows the page in a frame, perhaps smaller. */
function placeOf(element: Element) {
  const frame = window.frameElement!.getBoundingClientRect()
  // Shown 400 wide with 800 inside, the frame has a scale of 0.5: an element's middle at 100 lies
  // at 50 from the frame's edge.
  const scale = frame.width / window.innerWidth
  const { x, y, width, height } = element.getBoundingClientRect()
  return { x: frame.x + (x + width / 2) * scale, y: frame.y + (y + height / 2) * scale }
}

type Place = ReturnType<typeof placeOf>

const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', place?: Place) =>
  cdp().send('Input.dispatchTouchEvent', { type, touchPoints: place ? [place] : [] })
const press = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', place: Place) =>
  cdp().send('Input.dispatchMouseEvent', { type, ...place, button: 'left', buttons: 1, clickCount: 1 })

/** Rests on a photo, with a finger or the mouse, and then moves it to another place. */
async function drag(from: Element, to: Element, { byMouse = false, rest = 500 } = {}) {
  const [start, end] = [placeOf(from), placeOf(to)]
  // Not awaited yet: without a rest the moves follow at once, before the press is answered, so
  // that no hold can build up.
  const pressed = byMouse ? press('mousePressed', start) : touch('touchStart', start)
  // On a busy machine even a short rest may become a long one.
  if (rest) await pressed.then(() => wait(rest))
  // Several steps make a real path, from 100 to 200 the points 130, 160, 190 and 200. For a rest
  // on the spot nothing moves.
  for (const part of from === to ? [] : [0.3, 0.6, 0.9, 1]) {
    const place = { x: start.x + (end.x - start.x) * part, y: start.y + (end.y - start.y) * part }
    await (byMouse ? press('mouseMoved', place) : touch('touchMove', place))
    await wait(60)
  }
  await (byMouse ? press('mouseReleased', end) : touch('touchEnd'))
  // The photos glide to their places.
  await wait(200)
}

beforeEach(() => vi.clearAllMocks())

test('photos are put in order by mouse and by touch', async () => {
  await open('abcde')
  // c goes from place 2 to place 0. A mouse needs no rest, because the hold applies to touch
  // alone.
  await drag(photo(2), photo(0), { byMouse: true, rest: 0 })
  expect(order()).toBe('cabde')
  // c goes from place 0 to 4, after the default rest of 500 ms, which is longer than the 350 ms
  // hold.
  await drag(photo(0), photo(4))
  expect(order()).toBe('abdec')

  // What is drawn follows, also after a change at the end.
  await drag(photo(3), photo(4))
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '从相册选择' }).click()
  await vi.waitFor(() => expect(stored.value).toHaveLength(6))
  // The addresses are read from the page, as the order in `stored` alone would not show that Vue
  // still draws the right elements after the library has moved them.
  const drawn = () => [...document.querySelectorAll<HTMLImageElement>('.photo img')].map(({ src }) => src)
  await vi.waitFor(() =>
    expect(drawn()).toEqual(stored.value.map(({ ossFilePathList }) => new URL(ossFilePathList[0]!, origin).href)),
  )
  expect(viewImages).not.toHaveBeenCalled()
})

test.each([{ byMouse: true }, { byMouse: false }])('a form knows of a new order alone: %o', async (how) => {
  let changes!: ReturnType<typeof useChanges>
  stored.value = await photosOf('abc')
  await openView(
    defineComponent(() => {
      changes = useChanges(() => stored.value)
      return () => h(DragImg, { value: stored.value, 'onUpdate:value': changed })
    }),
  )
  await vi.waitFor(() => expect(document.querySelectorAll('.photo')).toHaveLength(3))
  await drag(photo(2), photo(0), how)
  // The photos are the same three as before, so only their order can make the difference.
  expect(changes.isChanged()).toBe(true)
})

test('a finger that moves at once, or to a place without a photo, changes nothing', async () => {
  await open('abcde')
  await drag(photo(0), photo(2), { rest: 0 })
  // This hold is long enough, but the tile for adding is no place in the order. Such a move counts
  // as no long press either, so the viewer stays closed.
  await drag(photo(1), document.querySelector('.photo-add')!)
  expect(changed).not.toHaveBeenCalled()
  expect(viewImages).not.toHaveBeenCalled()
})

test('a tap and a long press show the photo among the others', async () => {
  await open('abc')
  photo(1).querySelector<HTMLElement>('.face')!.click()
  expect(viewed()![1]).toBe(1)
  expect(
    viewed()![0]
      .map((address) => address.at(-1))
      .join(''),
  ).toBe('abc')
  // 700 ms on the spot, without a move, must open the viewer at place 2.
  await drag(photo(2), photo(2), { rest: 700 })
  expect(viewed()![1]).toBe(2)
})

test('new photos come last, up to the most that there may be', async () => {
  await open('ab', { number: 4 })
  const picture = await sampleFile('photo.jpg')
  // The drawing in the middle is refused: it shows a retry tile and stays out of the stored order.
  chooseFiles([picture, await sampleFile('drawing.svg'), picture])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '从相册选择' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()
  expect(order()).toMatch(/^ab.+jpeg$/)
  await page.getByRole('button', { name: '删除' }).last().click()

  chooseFiles([picture], [picture])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '拍摄多张' }).click()
  await expect.element(page.getByRole('button', { name: '添加图片' })).not.toBeInTheDocument()
  await vi.waitFor(() => expect(stored.value).toHaveLength(5))
})

test('photos that come later take nothing away that is still to be uploaded', async () => {
  await open('ab')
  chooseFiles([await sampleFile('drawing.svg')])
  await page.getByRole('button', { name: '添加图片' }).click()
  await page.getByRole('button', { name: '从相册选择' }).click()
  await expect.element(page.getByText('点击重试')).toBeVisible()
  stored.value = await photosOf('cab')
  await vi.waitFor(() => expect(document.querySelectorAll('.photo')).toHaveLength(3))
  await expect.element(page.getByText('点击重试')).toBeVisible()
  // c moves from place 0 to 2. The refused drawing is not counted among the photos, so cab becomes
  // abc.
  await drag(photo(0), photo(2))
  expect(order()).toBe('abc')
})

test('locked photos can be selected', async () => {
  await open('abc', { disabled: 'true', check: true })
  expect(document.querySelectorAll('.remove, .photo-add')).toHaveLength(0)
  const names = () => selected.mock.lastCall![0].map(([, full]) => full!.at(-1)).join('')
  await page.getByRole('checkbox').nth(2).click()
  await page.getByRole('checkbox').nth(0).click()
  // c was ticked first, yet the selection follows the order of the grid.
  expect(names()).toBe('ac')
  grid.value!.toggleSelectionAll()
  expect(names()).toBe('abc')
  grid.value!.cancelSelection()
  expect(names()).toBe('')
  // Rest and path would move a photo in an open grid.
  await drag(photo(0), photo(2))
  expect(changed).not.toHaveBeenCalled()
})
