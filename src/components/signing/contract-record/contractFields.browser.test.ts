/*
 * Takes two contract pages through a failed and then a successful load of the fields that a
 * template asks for. The answer to getFormId depends on a flag that the test flips midway, so one
 * open form passes from an error, through a request to wait, to a required field that is filled in
 * on a page of its own and comes back as entered.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { refuse } from '@backend/core/answer'
import { answerInstead, openApp } from '@tests/app'
import { choose, open, opens, row, tap } from '@tests/form'
import { getFormId } from '@/api/appForm'
import { navigateTo } from '@/platform/pages'

const { carOrderNo } = carsOf('C1001').find(({ copartnerSts }) => copartnerSts === 'IN_COPARTNER')!
const place = {
  __vModel__: 'place',
  __config__: { tag: 'el-input', label: '交车地点', showLabel: true, required: true },
}

test.each([
  ['pages/orderDetail/partSignInfo/add', { carOrderNo }, '合伙购车协议'],
  ['pages/preSellAdd/replContract/add', { carBookOrdNo: 'YS1002' }, '车辆预售合同'],
] as const)('no contract leaves %s without the fields that it asks for', async (route, query, template) => {
  let isDown = true
  // The flag is read at each request, so flipping it later changes the next answer.
  answerInstead(getFormId, () => (isDown ? refuse('系统繁忙') : { formContent: JSON.stringify({ fields: [place] }) }))
  await openApp('/pages/mine/mine')
  await navigateTo(`/${route}`, query)
  await choose('电子合同', template)
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  isDown = false
  // Nothing is chosen again between the two taps: the form has to recover from the failed load
  // without the user picking the template a second time.
  await tap('确定')
  await expect.element(page.getByText('补充字段加载中，请稍后再试')).toBeVisible()
  await tap('确定')
  const fields = row('电子合同补充字段')
  await expect.element(fields).toHaveTextContent('请输入电子合同补充字段')

  open(fields)
  await opens('pages/fromH5/index')
  await page.getByPlaceholder('请输入').last().fill('上海市黄浦区中山南路1号')
  await tap('提交')
  await opens(route)
  await expect.element(fields).toHaveTextContent('已输入')
  await expect.element(fields).not.toHaveTextContent('请输入')
})
