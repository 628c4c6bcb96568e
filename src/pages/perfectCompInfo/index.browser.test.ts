/*
 * Fills in the company form from three photos and submits it three times: with a field missing,
 * with the service down, and with success. The answer of `finance` is replaced by one that notes
 * what it is sent and refuses while `isDown` holds, so clearing that flag is enough for the last
 * attempt to pass.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { opens, photograph, row, tap, type } from '@tests/form'
import { finance } from '@/api/loan'
import { navigateBack, navigateTo } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))

test('the papers of a company lead to the finance service, which takes the place of the form', async () => {
  const sent = vi.fn<(company: unknown) => void>()
  let isDown = true
  answerInstead(finance, (company) => {
    // Noted before the refusal is decided, so failed attempts count as calls too.
    sent(company)
    return isDown ? refuse('系统繁忙') : `${location.origin}/documents/service.html`
  })
  await openApp('/pages/index/index')
  await navigateTo('/pages/perfectCompInfo/index')
  await photograph('三合一营业执照')
  await value('注册地址').toHaveValue('上海市松江区新桥镇莘砖公路518号')
  await photograph('法人身份证人像面')
  await value('法人证件号').toHaveValue('310105198503162412')
  await photograph('法人身份证国徽面')
  await says('2036-05-12')
  // Replaces the date read from the card, 2036-05-12, by the 长期 expected in what is sent.
  await row('身份证有效期到期日').getByRole('checkbox').click()
  await tap('提交')
  await says('请输入法人联系方式')
  // Means something only after the message has appeared, when the check has run.
  expect(sent).not.toHaveBeenCalled()

  await type('法人联系方式', '13916620418')
  await tap('提交')
  await says('系统繁忙')
  await value('法人联系方式').toHaveValue('13916620418')
  isDown = false
  await tap('提交')
  await opens('pages/pay/index')
  const photo: unknown = expect.stringMatching(/./)
  // Looks at the last call, as the refused attempt was noted as well.
  expect(sent).toHaveBeenLastCalledWith(
    expect.objectContaining({
      compName: '上海恒驰汽车贸易有限公司',
      busLicNo: '91310117MA1J20008M',
      legalNm: '顾晓雯',
      legalIdCardValiDateSt: '2016-05-12',
      legalIdCardValiDateEd: '长期',
      kvrsFileDtoList: ['201', '202', '203'].map((fileType) => ({ fileType, filePathList: [photo] })),
    }),
  )
  // One step back reaches the index page, so the form is no longer in between.
  await navigateBack()
  await opens('pages/index/index')
})
