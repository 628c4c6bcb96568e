/*
 * Drives the certification form through its three states: new, refused and under review. The first
 * test goes through the mistakes in the order in which the form reports them, the second catches
 * the record that is sent, and the third changes the stored record while the form is open. What
 * the backend answers decides whether the form can be edited, so the tests replace the answer of
 * detailQuery where they need a certain state.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { choose, open, opens, photograph, row, tap, type } from '@tests/form'
import { detailQuery, registAuth } from '@/api/certification'
import { navigateBack, navigateTo } from '@/platform/pages'

const form = '/pages/pagesStandard/authOpen/dealAuth'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const value = (label: string) => expect.element(row(label).getByRole('textbox'))
const button = () => expect.element(page.getByRole('button', { name: '提交' }))

test('a firm is certified from a photo of its licence and then waits', async () => {
  await openApp('/pages/index/index')
  await navigateTo(form)
  await photograph('营业执照(请使用原件拍照)')
  await value('法人姓名').toHaveValue('顾晓雯')
  await tap('提交')
  await says('请阅读并勾选协议')
  await page.getByText('我已阅读并同意').click()
  await tap('提交')
  await says('请选择经销商类型')
  await choose('经销商类型', '企业')
  // The photo has already ticked the box for an endless term. This click clears it, which leaves
  // no end date and brings up the message below; the second click ticks it again.
  await row('营业期限到期日').getByRole('checkbox').click()
  await tap('提交')
  await says('请选择营业期限到期日')
  await row('营业期限到期日').getByRole('checkbox').click()
  open('所在城市')
  await tap('确定')
  await tap('提交')
  await says(/^提交成功！/)
  await opens('pages/index/index')

  await navigateTo(form)
  await says(/^预计1-3个工作日内完成认证/)
  // The endless term has to survive being stored and read again, not just being entered.
  await expect.element(row('营业期限到期日').getByRole('checkbox')).toBeChecked()
  await value('主体名称').toBeDisabled()
  await button().not.toBeInTheDocument()
  await expect.element(page.getByText('我已阅读并同意')).not.toBeInTheDocument()
})

test('a certified firm keeps its licence and all that the form does not show', async () => {
  // Takes the place of the endpoint, so the record can be compared whole and nothing is stored.
  const sent = vi.fn<(record: unknown) => void>()
  answerInstead(registAuth, (record) => sent(record))
  const file = (fileType: string) => ({ fileType, filePathVoList: [{ filePath: fileType, ossFilePathList: [] }] })
  const stored = {
    id: 'RZ1',
    compFirmTyp: 'C',
    compName: '顺驰二手车',
    socialCreditCode: '91320506MA1K000034',
    compProvince: '江苏省',
    compCity: '苏州市',
    legalBehalf: '沈佳',
    status: 'F',
    auditRemark: '名称不符',
  }
  const dates = { businessTermSt: '20190516', businessTermEd: '20390515' }
  // Read at each call, so that the same answer first fails and then, after the switch, succeeds.
  let isDown = true
  answerInstead(detailQuery, () =>
    isDown ? refuse('系统繁忙') : { ...stored, ...dates, kvrsFileDtoList: [file('1006'), file('1007')] },
  )
  await openApp(`${form}?update=Y`)
  await says('重新加载')
  // Without the stored record there must be nothing to submit, or an empty form could replace it.
  await button().not.toBeInTheDocument()

  isDown = false
  await tap('重新加载')
  await says('认证拒绝原因:名称不符')
  await value('统一社会信用代码').toBeDisabled()
  await type('主体名称', '顺驰二手车经纪')
  await page.getByText('我已阅读并同意').click()
  await tap('提交')
  await vi.waitFor(() => expect(sent).toHaveBeenCalledOnce())
  // The id, the status, the remark and the file of type 1006 or 1007 come back although the user
  // touched none of them. Dates change their form on the way, 20190516 to 2019-05-16, and province
  // and city are joined into proCity.
  expect(sent).toHaveBeenCalledWith(
    expect.objectContaining({
      ...stored,
      compName: '顺驰二手车经纪',
      proCity: '江苏省-苏州市',
      businessTermSt: '2019-05-16',
      businessTermEd: '2039-05-15',
      kvrsFileDtoList: [
        { fileType: '1006', filePathList: ['1006'] },
        { fileType: '1007', filePathList: ['1007'] },
      ],
    }),
  )
  await opens('pages/index/index')
})

test('a firm that somebody else has sent in the meantime is shown as it is reviewed', async () => {
  await openApp(form, { as: 'standard' })
  await says(/^认证拒绝原因/)
  // The stored record stays the same during this first detour, so coming back must keep the typed
  // name.
  await type('主体名称', '顺驰二手车经纪')
  await navigateTo('/pages/openingBank/index')
  await navigateBack()
  await value('主体名称').toHaveValue('顺驰二手车经纪')

  // Now the status differs on return: the stored record wins over the typed name, and the button
  // goes.
  answerInstead(detailQuery, () => ({ compName: '顺驰二手车', status: 'P' }))
  await navigateTo('/pages/openingBank/index')
  await navigateBack()
  await button().not.toBeInTheDocument()
  await value('主体名称').toHaveValue('顺驰二手车')
})
