/*
 * Drives the qualification page in a browser against the sample backend, from entering the data to
 * signing, rejection and correction. Where a case needs a state that the sample doesn't offer,
 * `answerInstead` replaces the answer of one endpoint. The cases also cover when the page locks,
 * and when a new reading may replace what has been entered.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, open, opens, photograph, row, tap, type } from '@tests/form'
import type { Endpoint } from '@/api/endpoint'
import { carInfQuery, certCarInfModifi, type QualificationForm, UsrInfoQry } from '@/api/qualification'
import { navigateBack, navigateTo, topPage } from '@/platform/pages'

const form = 'pages/qualityCer/index'

/**
 * Takes the last match, because the same text may stand on the page more than once.
 */
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const submit = page.getByRole('button', { name: '提交' })

/** Takes what the wheel of a row shows first. */
async function chooseFirst(label: string) {
  open(row(label))
  await row(label).getByRole('button', { name: '确定' }).click()
}

test('a person qualifies, and is told why he was sent back', async () => {
  await openApp(`/${form}`, { as: 'standard' })
  await choose('车商类型', '个人')
  await chooseFirst('门店所在地区')
  await type('门店详细地址(不含省市区)', '长安街1号（退回）')
  await type('账户号', '6222021001123456789')
  await type('银行卡预留手机号', '13916620418')
  // Tried too early on purpose: a branch can only be looked up once bank and city are known.
  open(row('开户银行支行'))
  await says('请先选择开户银行和开户行城市')
  await choose('开户银行', '中国工商银行')
  await chooseFirst('开户行城市')
  open(row('开户银行支行'))
  await opens('pages/openingBank/index')
  await page
    .getByText(/^中国工商银行股份有限公司北京/)
    .first()
    .click()
  await opens(form)
  await photograph('身份证正面')
  await tap('提交')
  await says('请完善图片信息')
  // With only the front of the identity card the form is held back; the second photo lets it
  // through to signing.
  await photograph('身份证反面')
  await tap('提交')
  await opens('pages/sign/index')
  // Posting to the address that the signing page was given takes the place of signing by hand.
  await fetch(topPage.value!.query.src!, { method: 'POST' })
  await navigateBack()
  // Back from signing, the platform has the data, so the page is locked: no button, and fields
  // that can't be edited.
  await expect.element(submit).not.toBeInTheDocument()
  await expect.element(row('账户号').getByRole('textbox')).toBeDisabled()

  // Leaves the form altogether, so that it is opened afresh and has to read the outcome from the
  // platform.
  await navigateBack()
  await navigateTo(`/${form}`)
  await says('您的资质认证被审核回退，原因是：营业执照照片不清晰，请重新上传')
  // No store name was entered; the applicant's name was put in its place on submission and comes
  // back from the record.
  await expect.element(row('车商名称').getByRole('textbox')).toHaveValue('沈佳')
  await expect.element(submit).toBeVisible()
})

test('a company corrects the account that could not be opened', async () => {
  // '2' alone would lock the page; together with '03' it counts as reopened and can be edited.
  answerInstead(UsrInfoQry, () => ({ authStatus: '2', incomeStatus: '03' }))
  const sent = vi.fn<(form: QualificationForm) => void>()
  // Lets the first submission fail and the second pass without replacing the answer again.
  let isDown = true
  answerInstead(certCarInfModifi, (form) => {
    sent(form)
    return isDown ? refuse('系统繁忙') : undefined
  })
  await openApp(`/${form}`)
  await says('开通电子账户')
  // A wheel whose options are still coming in drops the tap on one.
  await callsDone()
  await choose('开户银行', '招商银行')
  await tap('提交')
  // Once another bank is chosen the city is missing, and the form must ask for it before it sends
  // anything.
  await says('请选择开户行城市')
  await chooseFirst('开户行城市')
  open(row('开户银行支行'))
  await opens('pages/openingBank/index')
  await page
    .getByText(/^招商银行股份有限公司北京/)
    .first()
    .click()
  await opens(form)

  await tap('提交')
  await says('系统繁忙')
  // The date still stands with dashes after the refusal, so the failed attempt hasn't touched the
  // entered values.
  await says('2019-05-16')
  isDown = false
  await tap('提交')
  await opens('pages/index/index')
  await says('提交成功')
  const photo: unknown = expect.stringMatching(/./)
  // Both attempts reached the endpoint, the refused one and the accepted one; the invalid form
  // before them did not.
  expect(sent).toHaveBeenCalledTimes(2)
  // Dates go out in digits again, and groups without a photo are sent as well, with an empty list.
  expect(sent).toHaveBeenLastCalledWith(
    expect.objectContaining({
      mercInfoDto: expect.objectContaining({ businessTermSt: '20190516', businessTermEd: '长期' }) as unknown,
      accountInfoDto: expect.objectContaining({
        settleAccountNm: '安行名车（上海）有限公司',
        settleAccountHeadNm: '招商银行',
        settleAccountCity: '北京市',
        settleAccountSubbranchLbnkNo: expect.stringMatching(/^308/) as unknown,
      }) as unknown,
      mercFiles: ['201', '202', '203', '204', '205', '206', '207', '208', '209', '210', '211', '213', '214'].map(
        (fileType) => ({
          fileType,
          filePathList: ['201', '202', '203', '204', '210', '211'].includes(fileType) ? [photo] : [],
        }),
      ),
    }),
  )
})

test.each<[string, Endpoint<void, unknown>]>([
  ['what he is for the platform', UsrInfoQry],
  ['his data', carInfQuery],
])("nothing is sent while the dealer can't see %s, and nothing is lost", async (_, endpoint) => {
  const name = row('车商名称').getByRole('textbox')
  // Returns what `answerInstead` gives back, a function that restores the usual answer.
  const breakDown = () => answerInstead(endpoint, () => refuse('系统繁忙'))
  async function recover(repair: () => void) {
    await says('重新加载')
    await expect.element(submit).not.toBeInTheDocument()
    repair()
    await tap('重新加载')
    await expect.element(submit).toBeVisible()
  }

  // Broken before the page opens, so that the very first reading fails.
  const repair = breakDown()
  await openApp(`/${form}`, { as: 'standard' })
  await recover(repair)
  await name.fill('沈佳二手车')
  await navigateTo('/pages/openingBank/index')
  // This time the page is already filled. Coming back reads again and fails, and the reading after
  // the repair must not overwrite the name that was entered.
  const repairAgain = breakDown()
  await navigateBack()
  await recover(repairAgain)
  await expect.element(name).toHaveValue('沈佳二手车')
})

test('what somebody else has sent in the meantime takes the place of what was entered', async () => {
  await openApp(`/${form}`, { as: 'standard' })
  const name = row('车商名称').getByRole('textbox')
  await name.fill('沈佳二手车')
  // '1' means the data are taken and the page locks, so keeping the entry would be pointless: it
  // could no longer be sent. The stored name has to win.
  answerInstead(UsrInfoQry, () => ({ authStatus: '1', incomeStatus: '' }))
  answerInstead(carInfQuery, () => ({ status: '1', mercInfoDto: { carMercNm: '顺驰二手车' } }))
  await navigateTo('/pages/openingBank/index')
  await navigateBack()
  await expect.element(submit).not.toBeInTheDocument()
  await expect.element(name).toHaveValue('顺驰二手车')
})
