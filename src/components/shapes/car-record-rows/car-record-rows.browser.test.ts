/*
 * Draws one record through rows that each show a value in another way, then copies, taps and opens
 * a picture. Clipboard and tap handler are mocks, so the test can tell which of them a click has
 * reached.
 */
import { type Component, h } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarRecordRows from './car-record-rows.vue'
import type { RecordRow } from './recordRows'

/**
 * The picture is its own address, so no request is needed. The colour goes in unescaped: a name
 * works, but a # would cut the address short.
 */
const picture = (colour: string) =>
  `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="80" height="60"><rect width="80" height="60" fill="${colour}"/></svg>`
const files = ['teal', 'navy'].map((colour) => ({ filePath: colour, ossFilePathList: [picture(colour)] }))
const car = {
  seller: '李建国',
  vinNo: 'LSVAA4187E 2123456',
  price: 158000,
  mode: 'PUBLIC',
  sts: 'S',
  transfers: 0,
  remark: '左前门补漆，轮毂有划痕，随车工具齐全，两把钥匙，保养记录完整',
  tags: [{ tagName: '准新车' }, { tagName: '一手车' }],
  files: [{ fileType: '142', filePathVoList: files }],
}

test('a record shows its rows, and they can be tapped, copied and looked at', async () => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const open = vi.fn()
  const rows: RecordRow<typeof car>[] = [
    { label: '卖方', value: 'seller' },
    { label: 'VIN码', value: 'vinNo', copy: true, tap: open },
    { label: '采购价(元)', value: 'price', money: true, bold: true, icon: 'arrow-right' },
    { label: '交易模式', value: 'mode', codes: { PUBLIC: '经销模式' } },
    { label: '审核状态', value: 'sts', statuses: { S: ['审核通过', 'success-border'] } },
    { label: '过户次数(次)', value: 'transfers' },
    { label: '车况说明', value: 'remark' },
    { label: '车辆标签', value: 'tags', tags: 'tagName' },
    { label: '行驶证', value: 'files', files: '142' },
    { label: '采购合同', link: true, icon: 'arrow-right', tap: open },
  ]
  // A slot named after the row's value field takes the place of its text.
  const slots = { seller: () => '李建国（老客户）' }
  await openView(() => h(CarRecordRows as Component, { title: '交易信息', rows, record: car }, slots))
  await expect.element(page.getByText('李建国（老客户）')).toBeVisible()

  await page.getByText('复制', { exact: true }).click()
  // The space in the record's vinNo is gone from what is copied.
  expect(copied).toHaveBeenCalledWith('LSVAA4187E2123456')
  // The copy button lies in a row that can be tapped itself; its click must not count as a tap.
  expect(open).not.toHaveBeenCalled()
  await page.getByText('点击查看').click()
  expect(open).toHaveBeenCalledWith(car)

  // The last button belongs to the second picture, so the viewer must open at 2 of 2, not at the
  // first.
  await page.getByRole('button', { name: '查看', exact: true }).last().click()
  await expect.element(page.getByText('2 / 2')).toBeVisible()
})
