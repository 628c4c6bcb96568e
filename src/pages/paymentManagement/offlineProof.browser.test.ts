/*
 * Plays through replacing the stored proofs of a payment or a batch, which share a page and differ
 * in the `type` of the query and the endpoint. The reading of proofs fails first, then works, and
 * then returns a file more than the user has seen.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens, tap } from '@tests/form'
import { reUploadOfflineProof } from '@/api/batchPayment'
import { payProof, proofReUpload } from '@/api/paymentHandling'

const seen = (words: string) => expect.element(page.getByText(words, { exact: true }).last()).toBeVisible()

test.each([
  ['a payment', '', proofReUpload],
  ['a batch', '&type=batch', reUploadOfflineProof],
])('the proofs of %s are changed once they have been read', async (_, query, endpoint) => {
  const replace = vi.fn()
  answerInstead(endpoint, replace)
  let isDown = true
  const stored = ['a', 'b']
  // `join` without an argument puts commas between the names: "a.jpg,b.jpg".
  const listed = (address: (name: string) => string) => stored.map(address).join()
  answerInstead(payProof, () =>
    isDown
      ? refuse('系统繁忙')
      : { filePath: listed((name) => `${name}.jpg`), fileUrl: listed((name) => `https://example.com/${name}`) },
  )
  await openApp(`/pages/paymentManagement/offlineProof?ordNo=ZF1${query}`)
  await seen('重新加载')
  // As long as the stored proofs are unknown, nothing may be uploaded or confirmed, or they could
  // be overwritten unseen.
  expect(page.getByRole('button', { name: /上传|确定/ }).elements()).toEqual([])
  isDown = false
  await tap('重新加载')
  await seen('文件(2)')

  await tap('重新上传付款凭证')
  await seen('请点击图片上传')
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('文件(2)').click()
  await seen('微信文件')
  await tap('相册选择')
  await seen('文件(3)')
  await tap('关闭')
  // Somebody else has added one meanwhile.
  stored.push('c')
  // Confirming reads the proofs again; since "c" is new, nothing is sent and it is merged in for a
  // second look.
  await tap('确定')
  await seen('付款凭证已有变化，请在最新内容上修改')
  await seen('文件(4)')
  expect(replace).not.toHaveBeenCalled()
  await tap('确定')
  await seen('上传成功')
  await opens('pages/index/index')
  // The user's own photo keeps its place, and what others added comes after it.
  expect(replace.mock.lastCall![0]).toMatchObject({
    ordNo: 'ZF1',
    proof: expect.stringMatching(/^a\.jpg,b\.jpg,[^,]+jpeg,c\.jpg$/),
  })
})
