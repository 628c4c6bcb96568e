/*
 * Mounts two QR codes side by side and checks that each is drawn from its own link, is redrawn
 * when that link changes, and goes away when there is nothing that can be drawn.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import SignQrcode from './sign-qrcode.vue'

test('each signer has a code of his own, which follows his link', async () => {
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  const links = ref(['https://sign.example/seller', 'https://sign.example/buyer'])
  await openView(() => links.value.map((signUrl) => h(SignQrcode, { signUrl })))
  const codes = () => page.getByAltText('签约二维码').elements() as HTMLImageElement[]
  await expect.poll(() => codes().length).toBe(2)
  const [seller, buyer] = codes().map(({ src }) => src)
  expect(seller).not.toBe(buyer)
  // Browsers can't reach WeChat.
  await page.getByRole('button', { name: '微信分享' }).last().click()
  await expect.element(page.getByText('链接已复制')).toBeVisible()
  expect(copied).toHaveBeenLastCalledWith('https://sign.example/buyer')

  // Both links are now the buyer's, so the first image must turn into the one that the second had
  // before.
  links.value = ['https://sign.example/buyer', 'https://sign.example/buyer']
  await expect.poll(() => codes()[0]!.src).toBe(buyer)
  // An empty link has no code, and 3000 characters are more than the 2953 bytes that the largest
  // QR code holds.
  links.value = ['', 'x'.repeat(3000)]
  await expect.poll(codes).toHaveLength(0)
})
