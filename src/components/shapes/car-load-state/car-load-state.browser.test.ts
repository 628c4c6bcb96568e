/*
 * Opens two pages with an unknown order number and compares the empty state's whole text, reload
 * label included.
 */
import { expect, test } from 'vitest'
import { openApp } from '@tests/app'

test.each(['carSell', 'orderDetail'])('%s tells why there is no record to show', async (name) => {
  await openApp(`/pages/${name}/index?carOrderNo=none`)
  await expect.poll(() => document.querySelector('.van-empty')?.textContent).toBe('订单不存在重新加载')
})
