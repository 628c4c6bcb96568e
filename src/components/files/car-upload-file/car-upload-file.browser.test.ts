/*
 * Puts three upload slots side by side that all edit one shared record, and checks what each
 * change hands back. Chosen files go through the slot's menu, files from WeChat through the
 * exposed `addWxFile` or the mini program. The groups in `kvrsFileRespVos` are what is loaded,
 * those in `kvrsFileDtoList` what is to be sent.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { weixin } from '@/platform/weixin'
import type { FileRecord, SentFileRecord } from '@/utils/files/fileGroups'
import CarUploadFile from './car-upload-file.vue'

interface Payee {
  name?: string
  kvrsFileRespVos?: FileRecord[]
  kvrsFileDtoList?: SentFileRecord[]
}

const record = ref<Payee>({})
/**
 * It just records calls. The tests read the result from `record`, which the slots write to
 * themselves.
 */
const changed = vi.fn<(record: Payee, key: string) => void>()
const slots = ref<{ addWxFile: (file: object) => void }[]>([])

/** Three slots of one record. */
async function open(payee: Payee) {
  record.value = payee
  changed.mockClear()
  await openView(() =>
    ['147', '148', '181'].map((fileType, index) =>
      h(CarUploadFile<Payee>, {
        // The slots are drawn in a loop, so each puts itself in its place by index.
        ref: (slot) => void (slots.value[index] = slot as never),
        value: record.value,
        item: { fileType },
        defaultLable: `添加${fileType}`,
        onChange: changed,
      }),
    ),
  )
}

const licence = { fileType: '147', filePathVoList: [{ filePath: 'a', ossFilePathList: ['a1'] }] }
const sent = () => record.value.kvrsFileDtoList

test('a file joins the group of its slot, and all groups are sent', async () => {
  await open({ name: '李建国', kvrsFileRespVos: [licence] })
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加148').click()
  await page.getByRole('button', { name: '相册选择' }).click()
  await vi.waitFor(() => expect(sent()).toHaveLength(2))
  expect(sent()).toEqual([
    { fileType: '147', filePathList: ['a'] },
    { fileType: '148', filePathList: [expect.stringMatching(/jpeg$/)] },
  ])
  expect(changed.mock.lastCall).toEqual([
    expect.objectContaining({ name: '李建国', ...record.value }),
    'kvrsFileDtoList',
  ])

  // The file says 999, yet it must land under 181, the type of the slot that it is given to.
  slots.value[2]!.addWxFile({ fileType: '999', filePath: 'w', fileUrl: 'w1' })
  expect(sent()![2]).toEqual({ fileType: '181', filePathList: ['w'] })
})

test('the page learns at once which files a loaded record must be sent with', async () => {
  await open({})
  // Nothing can be awaited for a call that must not come, so the test gives it a tenth of a
  // second.
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(changed).not.toHaveBeenCalled()
  record.value = { kvrsFileRespVos: [licence] }
  await vi.waitFor(() => expect(changed).toHaveBeenCalled())
  expect(changed.mock.lastCall![0].kvrsFileDtoList).toEqual([{ fileType: '147', filePathList: ['a'] }])
})

test('WeChat is asked for a file of the slot, also while it is empty', async () => {
  await open({})
  vi.spyOn(weixin, 'isInstalled').mockResolvedValue(true)
  const opened = vi.spyOn(weixin, 'openMiniProgram').mockResolvedValue('')
  await page.getByText('添加181').click()
  await page.getByRole('button', { name: '微信文件' }).click()
  await vi.waitFor(() => expect(opened.mock.lastCall![0].path).toMatch(/fileType=181$/))
})
