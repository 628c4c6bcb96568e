/*
 * Runs the self-inspection of a car through its pages, from the list of categories down to a
 * single part, and compares the outcome with the report text that the test back end holds in
 * reportLogs. Two means shape the tests: updateSelfDetectReport can be refused for a while, and
 * the stored text can be rewritten behind an open page, as a colleague's work would do.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { reportLogs } from '@backend/queries/reportLogs'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { nextTap, opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { type SelfInspectionCategory, updateSelfDetectReport } from '@/api/report'
import { topPage, userBack } from '@/platform/pages'

const folder = 'pages/carMent/selfDetect'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
/**
 * The name has to match exactly, or a part whose name is contained in that of another would find
 * both.
 */
const part = (name: string) => page.getByRole('radiogroup', { name, exact: true })
/**
 * A report without content counts as '{}' and gives undefined instead of an error. The first test
 * relies on this to show that nothing has been stored yet.
 */
const storedIn = (reportLogNo: string): SelfInspectionCategory[] =>
  JSON.parse(reportLogs.get(reportLogNo)!.detectReportContent ?? '{}').checkItems

/** The back end can't be reached until the returned function is called. */
const loseConnection = () => answerInstead(updateSelfDetectReport, () => refuse('网络异常'))

test('a car is inspected, also where its results can not be stored at once', async () => {
  const carOrderNo = orderNumber('1015')
  await openApp(`/pages/carMent/reportList?type=Offline&carOrderNo=${carOrderNo}`)
  await tap('车况自检')
  await tap('确定')
  await opens(`${folder}/index`)
  const { reportLogNo } = topPage.value!.query as { reportLogNo: string }
  await tap('生成自检报告')
  await says('检测未完成')

  await page.getByText('一、外观覆盖件').click()
  await opens(`${folder}/detail`)
  await part('车顶').getByRole('radio', { name: '严重' }).click()
  // From here on updateSelfDetectReport is refused, so none of the saves in the loop gets stored
  // and the findings have to live on in the app until reconnect is called.
  const reconnect = loseConnection()
  const titles = ['外观覆盖件', '事故检测', '泡水检测', '火烧检测', '重要部位', '内饰检测', '电气设备', '启动路试']
  for (const title of titles) {
    // Waits until the next category is shown, since a tap that comes too early would hit the
    // button while the one before is still open.
    await expect.poll(() => topPage.value!.title).toBe(title)
    await tap('保存并下一步')
  }
  await opens(`${folder}/index`)
  await tap('生成自检报告')
  await says('网络异常')
  expect(storedIn(reportLogNo)).toBeUndefined()

  reconnect()
  await tap('生成自检报告')
  await says('报告生成中，请稍后查询')
  const stored = storedIn(reportLogNo)
  // A category left at checked: false would give false here. So undefined means that it was looked
  // at but has no overall verdict, as only three categories have one.
  expect(stored.map(({ checked, overallJudgment }) => checked && overallJudgment)).toEqual([
    undefined,
    'nonAccident',
    'nonWater',
    'nonFire',
    undefined,
    undefined,
    undefined,
    undefined,
  ])
  const found = stored.flatMap(({ items }) => items).filter(({ status }) => status !== 'normal')
  // Ids are made of category and place, both counted from 1, so 1-8 is the eighth part of the
  // first category. The untouched parts were stored as normal and are filtered out.
  expect(found).toEqual([{ id: '1-8', name: '车顶', status: 'severe' }])

  await tap('查看报告文件')
  await says('报告暂未生成')
  await tap('查看报告文件')
  await opens('pages/agreement/index')
})

test('what was found of a part outlasts a category that was left without saving it', async () => {
  const reportLogNo = 'ZJ10152'
  await openApp(`/${folder}/index?reportLogNo=${reportLogNo}`)
  await page.getByText('八、启动路试').click()
  await opens(`${folder}/detail`)
  await part('行驶中有无跑偏').getByRole('button', { name: '详情' }).click()
  await opens(`${folder}/itemDetail`)
  await page.getByRole('radio', { name: '异常' }).last().click()

  // One list for each of the two taps on 相册选择 below: the drawing stays behind as not uploaded and
  // is deleted, then the photo takes its place.
  chooseFiles([await sampleFile('drawing.svg')], [await sampleFile('photo.jpg')])
  await tap('添加图片')
  await tap('相册选择')
  await callsDone()
  await tap('关闭')
  await tap('确认')
  await says(/还有1个文件未上传/)
  await tap('取消')
  await tap(/1个未上传/)
  await tap('删除')
  await tap('相册选择')
  await callsDone()
  await tap('关闭')
  await tap('确认')
  await opens(`${folder}/detail`)
  await expect.element(part('行驶中有无跑偏').getByRole('radio', { name: '异常' })).toBeChecked()
  // Leaves the category without saving it. The finding must still be there when the category is
  // opened again.
  await tap('跳过')
  await opens(`${folder}/index`)
  await page.getByText('八、启动路试').click()
  await opens(`${folder}/detail`)
  await expect.element(part('行驶中有无跑偏').getByRole('radio', { name: '异常' })).toBeChecked()
  await userBack()

  const reconnect = loseConnection()
  // Not awaited, because a question comes up first and the test has to answer it before the way
  // back is decided.
  void userBack()
  await says(/检测内容未能保存/)
  await tap('取消')
  reconnect()
  await nextTap()
  await userBack()
  const photographed = storedIn(reportLogNo)
    .flatMap(({ items }) => items)
    .filter(({ images }) => images?.[0]?.filePathList?.length)
  expect(photographed.map(({ name, status }) => [name, status])).toEqual([['行驶中有无跑偏', 'abnormal']])
})

test('what a colleague inspects meanwhile stays', async () => {
  const reportLogNo = 'ZJ10152'
  await openApp(`/${folder}/index?reportLogNo=${reportLogNo}`)
  await page.getByText('五、重要部位').click()
  await opens(`${folder}/detail`)

  // The detail page is open already, so it knows nothing of the changes that are now made to the
  // stored report.
  const checkItems = storedIn(reportLogNo)
  const categoryIn = (categories: SelfInspectionCategory[], name: string) =>
    categories.find(({ title }) => title === name)!
  const other = categoryIn(checkItems, '内饰检测')
  other.checked = true
  for (const item of other.items) item.status = 'minor'
  const same = categoryIn(checkItems, '重要部位')
  same.checked = true
  // The colleague marks 水箱, the user 水泵 further down. In takeOver the user's 水箱 still equals the
  // known status and gets the colleague's 'abnormal', while his 水泵 differs from it and stays.
  for (const item of same.items) item.status = item.name === '水箱' ? 'abnormal' : 'normal'
  reportLogs.get(reportLogNo)!.detectReportContent = JSON.stringify({ reportLogNo, checkItems })

  await part('水泵').getByRole('radio', { name: '异常' }).click()
  await tap(/^保存$/)
  await opens(`${folder}/index`)
  await expect.element(page.getByRole('button', { name: '六、内饰检测' })).toHaveTextContent('已检测')
  const stored = storedIn(reportLogNo)
  // The user never opened this category, so it must be stored just as the colleague left it, with
  // nothing of the page's older copy.
  expect(categoryIn(stored, '内饰检测')).toEqual(other)
  const found = categoryIn(stored, '重要部位').items.filter(({ status }) => status === 'abnormal')
  expect(found.map(({ name }) => name)).toEqual(['水箱', '水泵'])
})
