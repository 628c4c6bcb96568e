/*
 * Works the page on which a store is described for sharing. The tests cover a first description,
 * the untouched passing back of what was stored, and a change that meets a colleague's. Replaced
 * answers make loading or saving fail at a chosen moment, and the stored or sent description is
 * compared at the end.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { answerInstead, loseReply, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { choose, open, photograph, photographOnPage, row, tap, type } from '@tests/form'
import { qryShare, updateShare } from '@/api/share'
import { topPage } from '@/platform/pages'

const route = 'pages/shareSet/index'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()

test('a store that nobody has described yet can be shared afterwards', async () => {
  await openApp(`/${route}`, { as: 'standard' })
  // Kept from before the first save, to see that saving the description doesn't lose them.
  const { applyNm, mobileNo } = await qryShare()
  await tap('保存')
  await says('请输入门店详细地址')
  // A wheel whose options are still coming in drops the tap on one.
  await callsDone()
  open('门店所在地区')
  for (const name of ['广东省', '东莞市', '确定']) await row('门店所在地区').getByRole('button', { name }).click()
  await expect.element(page.getByText('广东省-东莞市', { exact: true })).toBeVisible()
  await type('门店详细地址', '东城大道8号')
  for (const report of ['车辆出险报告', '车辆维保报告', '线下检测报告']) await choose(`分享页面是否展示${report}`, '是')
  await photographOnPage('门头照片')
  // The page can't tell whether the first save has worked, so it asks the user to check; saving
  // again must go through.
  loseReply(updateShare)
  await tap('保存')
  await says(/请先核对/)
  await tap('保存')
  await says('保存成功')
  expect(topPage.value!.route.route).toBe(route)
  const store = await qryShare()
  // Two steps were chosen for the region, so the district is stored empty.
  expect(store).toMatchObject({ shareInfoFlag: true, applyNm, mobileNo, carMercCity: '东莞市', carMercDistrict: '' })
  expect(store.kvrsFileDtoList).toMatchObject([{ fileType: '210', filePathVoList: [{}] }])
})

// The stored photos come as groups of paths, one type with two of them. Only the cover is
// replaced; the other photos and the description must be sent as they came.
test('nothing can be saved before the store has come, and what was not touched goes back as it was', async () => {
  const photosOf = (fileType: string, ...paths: string[]) => ({
    fileType,
    filePathVoList: paths.map((filePath) => ({ filePath, ossFilePathList: [] })),
  })
  const store = {
    shareInfoFlag: true,
    applyNm: '陈立',
    mercShortName: '安行名车',
    carMercProvince: '江苏省',
    carMercCity: '苏州市',
    carMercDistrict: '昆山市',
    carMercAddress: '人民路1号',
    showAccidentReport: 'Y' as const,
    showMaintenReport: 'N' as const,
    showDetectionReport: 'N' as const,
  }
  let isDown = true
  answerInstead(qryShare, () =>
    isDown
      ? refuse('系统繁忙')
      : { ...store, kvrsFileDtoList: [photosOf('215', 'old'), photosOf('210', 'a', 'b'), photosOf('211', 'inside')] },
  )
  const sent = vi.fn()
  answerInstead(updateShare, sent)
  await openApp(`/${route}`)
  await says('重新加载')
  await expect.element(page.getByRole('button', { name: '保存' })).not.toBeInTheDocument()
  isDown = false
  await tap('重新加载')
  await expect.element(row('门店所在地区')).toHaveTextContent('江苏省-苏州市-昆山市')
  page.getByText('店铺缩略图').element().parentElement!.querySelector<HTMLElement>('.remove')!.click()
  await photograph('店铺缩略图')
  // The new photo has to be uploaded before saving, or its path would be missing.
  await callsDone()
  await tap('保存')
  await says('保存成功')
  const [{ kvrsFileDtoList, ...description }] = sent.mock.lastCall!
  expect(description).toMatchObject(store)
  // The groups come back in the order of photoTypes, not in that of the answer, which began with
  // 215.
  expect(kvrsFileDtoList).toEqual([
    { fileType: '210', filePathList: ['a', 'b'] },
    { fileType: '211', filePathList: ['inside'] },
    { fileType: '215', filePathList: [expect.not.stringMatching(/^old$/)] },
  ])
})

// Province, city and district count as one value. Merged singly, they could pair a province of one
// side with a district of the other.
test('of two places that a store is moved to at once one is stored whole', async () => {
  await openApp(`/${route}`)
  await choose('门店所在地区', '静安区')
  const other = { carMercProvince: '江苏省', carMercCity: '苏州市', carMercDistrict: '虎丘区' }
  await updateShare({ ...(await qryShare()), ...other, kvrsFileDtoList: [] })
  await tap('保存')
  await says('门店信息已有变化，请在最新内容上修改')
  await expect.element(row('门店所在地区')).toHaveTextContent('上海市-上海市-静安区')
  await tap('保存')
  await says('保存成功')
  const own = { carMercProvince: '上海市', carMercCity: '上海市', carMercDistrict: '静安区' }
  expect(await qryShare()).toMatchObject(own)
})
