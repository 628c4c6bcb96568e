/*
 * Takes the valuation form through the whole app, from the photos to the finished report. Four
 * ways are covered: a computer valuation that is paid, a car that already has recent reports, a
 * valuation by an appraiser, and one that was sent back and is mended. Replaced API answers serve
 * to hold a call open, to let it fail or to catch what was sent, while the back end's own store
 * shows what was kept.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { refuse } from '@backend/core/answer'
import { queries } from '@backend/queries/store'
import { answerInstead, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, enter, open, opens, photograph, row, tap, type } from '@tests/form'
import { queryOrd, stsQuery } from '@/api/queryOrder'
import { artificialEst, artificialEstDetail } from '@/api/valuation'
import { navigateTo, topPage, userBack } from '@/platform/pages'
import { groupOf, pathsOf, thumbnail } from '@/utils/files/fileGroups'

const form = '/pages/carAssess/index'
const vin = 'LSVCC6A48JN109999'

const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()
const agree = () => page.getByText('已阅读并同意').last().click()
const tab = (name: string) => page.getByRole('tab', { name }).click()
const newest = async () => (await queryOrd({ pageNum: 1, pageSize: 1 })).content[0]!

/**
 * The nameplate is not in this list, because its photo also fills in the VIN. Tests add it when
 * they want that, or leave it out to see the form refuse.
 */
const parts = ['登记证1~2页', '登记证3~4页', '车辆左前照片', '左AB柱照片', '右AB柱照片', '仪表盘照片', '中控台全景照片']
const plate = '铭牌照片'

/**
 * Counts the remove buttons on the shown page to know that the photos have arrived, so it only
 * works on a form that holds no photos yet.
 */
async function photographAll(captions: string[]) {
  for (const caption of captions) await photograph(caption)
  await expect.poll(() => document.querySelectorAll('.page.shown .remove').length).toBe(captions.length)
}

test('a car is valued by computer, with a voucher, and paid at the cashier desk', async () => {
  await openApp(form)
  chooseFiles([await sampleFile('photo.jpg')])
  await tap(/请上传正确的、完整的行驶证/)
  await tap('行驶证')
  await says('2021-06-18')
  await says('非营运')
  await type('VIN码', vin)
  await choose('所在城市', '天津市')
  await enter('表显里程(万公里)', '3')
  await agree()
  await tap('确定')
  await says('￥39')
  await page.getByPlaceholder('请输入代金券码').fill('DJQ20')
  await tap('立即支付')
  await opens('pages/cashierDesk/CashierDesk')
  await says('19.00')
  await userBack()
  await opens('pages/assmainList/index')
  // The price of 39 less the voucher of 20 leaves 19 to pay.
  expect(await newest()).toMatchObject({ qryTyp: '02', vinNo: vin, ordSts: '02', actualPayAmt: 19 })
  // Leaving the cashier desk must not lead back to the form: the records stand alone, with no page
  // below them.
  expect(topPage.value!.below).toEqual([])
})

test('a car that was valued in the last days leads to the records', async () => {
  await openApp(form)
  const report = (cnlTyp: string, rptFlg = true) => ({ cnlTyp, rptFlg, cnlOrdNo: '1' })
  let known = [report('05'), report('05')]
  let search = Promise.resolve()
  // Both variables are read at each call, so the test can change the reports and the waiting time
  // later without replacing the answer again.
  answerInstead(stsQuery, async () => (await search, { carQryOrdStsVos: known }))
  await tab('人工估值(精简版)')
  await photographAll([...parts, plate])
  await type('VIN码', vin)
  await tap('确定')
  await says('请阅读并勾选协议')
  await agree()
  await tap('确定')
  await says('近7天内有查询过相同的车型,请在查询记录中查看')
  await opens('pages/assmainList/index')
  await userBack()
  await opens('pages/carAssess/index')
  // Neither entry may stop the sale now: the first has the product of this tab ('05') but no
  // report, the second has a report but belongs to the full edition ('06').
  known = [report('05', false), report('06')]
  let find!: () => void
  // From here the search stays open until `find` is called, which leaves time to look at the page
  // while it waits.
  search = new Promise((resolve) => (find = resolve))
  await tap('确定')
  // What was checked is what is sold: another tab wants other photos.
  await expect.poll(() => page.getByRole('tab', { name: '完整版' }).element().closest('[inert]')).toBeTruthy()
  expect(document.querySelector('.licence-photo')!.closest('[inert]')).toBeTruthy()
  // Nobody is asked whether to leave with photos that may just go out.
  await userBack()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  find()
  await says('￥99')
})

test('an appraiser gets the photos, and what was told about this car alone', async () => {
  const sent = vi.fn<(order: unknown) => void>()
  answerInstead(artificialEst, (order) => (sent(order), { carQryOrdNo: '1' }))
  // The form is opened on top of another page, so that there is somewhere to go back to.
  await openApp('/pages/index/index')
  await navigateTo(form)
  await tab('人工估值(精简版)')
  open('补充信息')
  await type('车牌号', '沪A11111')
  await userBack()
  await says('已提交1项')
  await userBack()
  await navigateTo(form)
  await tab('人工估值(精简版)')
  // The plate number was entered for the car before; a form that is opened anew must start with
  // nothing told.
  await says('已提交0项')
  await photographAll(parts)
  // Not awaited, since going back waits for the answer to the question that is checked next.
  void userBack()
  await says('照片还未提交，离开后将丢失，确定离开吗？')
  await tap('取消')
  open('补充信息')
  await opens('pages/carAssess/replenishInfo')
  await type('排量', '2.0T')
  await choose('变速箱类型', '自动')
  // An entry that is emptied again still counts as one of the three, and it goes out as an empty
  // text.
  await type('发动机号', 'B48')
  await type('发动机号', '')
  await userBack()
  await says('已提交3项')
  await type('VIN码', vin)
  await agree()
  await tap('确定')
  await says('请完善图片信息')
  await photograph(plate)
  // The photo of the nameplate overwrites the VIN that was typed. Waiting for it keeps the next
  // tap from sending the old one.
  await expect.element(row('VIN码').getByRole('textbox')).not.toHaveValue(vin)
  await tap('确定')
  await tap('立即支付')
  await opens('pages/assmainList/index')
  const { kvrsFileDtoList, ...order } = sent.mock.lastCall![0] as { kvrsFileDtoList: { fileType: string }[] }
  expect(order).toMatchObject({ estTyp: '03', reqType: '01', blowdown: '2.0T', gearboxType: '2', engineNo: '' })
  // The order holds a group for each of the 37 photo types, also for those without a photo.
  expect(kvrsFileDtoList).toHaveLength(37)
  expect(kvrsFileDtoList).toContainEqual({ fileType: '126', filePathList: [expect.any(String)] })
})

test('a valuation that was sent back is mended, sent again and read', async () => {
  await openApp('/pages/assmainList/index')
  const card = page.getByRole('article').filter({ hasText: '人工估值(精简版)' }).filter({ hasText: '驳回' })
  await expect.element(card).toBeVisible()
  // The number is kept because the state of this card changes later, and the store finds the order
  // by it.
  const number = card.element().querySelector('footer span')!.textContent
  await card.click()
  await says('请打开左前门后拍摄，需完整拍到A柱和B柱的密封条')
  const query = queries.get(number)!
  // Back ends may answer each photo in a record of its own.
  query.kvrsFileRespVoList = query.kvrsFileRespVoList!.flatMap(({ fileType, filePathVoList }) =>
    filePathVoList.map((file) => ({ fileType, filePathVoList: [file] })),
  )

  // The first reading fails on purpose: without the order's contents the form may only offer to
  // load again, not to send.
  const restore = answerInstead(artificialEstDetail, () => refuse('系统繁忙'))
  await tap('修改提交')
  await opens('pages/carAssess/index')
  await expect.element(page.getByText('重新加载')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '确定' })).not.toBeInTheDocument()
  restore()
  await tap('重新加载')

  // The other editions have prices of their own.
  await expect.element(page.getByRole('tab')).toHaveTextContent('人工估值(精简版)')
  open('补充信息')
  await expect.element(row('车牌号').getByRole('textbox')).toHaveValue('沪A62518')
  await userBack()
  // Asks the API each time for what the order holds now, so that the photo before and after the
  // change can be compared.
  const photo = async () =>
    groupOf((await artificialEstDetail({ carQryOrdNo: number })).kvrsFileDtoList, '126').filePathVoList
  const before = await photo()
  // The old photo is removed first; the order must end up with one photo of this type, and not the
  // one from before.
  page.getByText('左AB柱照片').element().parentElement!.querySelector<HTMLElement>('.remove')!.click()
  await photograph('左AB柱照片')
  await callsDone()
  await agree()
  // A colleague has sent it, too, and it has come back once more.
  Object.assign(query.told!, { engineNo: 'B48' })
  // The first tap ends in a notice that the order has changed elsewhere, the second goes through.
  // The order must then hold both the colleague's engine number and the photo that was replaced
  // here.
  await tap('确定')
  await says('估值资料已有变化，请在最新内容上修改')
  await tap('确定')
  await says('提交成功')
  await opens('pages/assmainList/index')
  expect(query.told).toMatchObject({ engineNo: 'B48' })
  // The other photos were split into single records above; they must come back joined under their
  // type and in their old sequence.
  expect(pathsOf(query.kvrsFileRespVoList, '136')).toBe('sample/04.jpg,sample/03.jpg')
  const replaced = await photo()
  expect(replaced).toHaveLength(1)
  expect(replaced).not.toEqual(before)

  const own = page.getByRole('article').filter({ hasText: number })
  await expect.element(own.getByText('查询中')).toBeVisible()
  await tap('选项')
  await page.getByRole('radio', { name: '查询成功' }).click()
  await tap('搜索')
  await own.click()
  await opens('pages/artificialAssess/index')
  await says('查看报告')
  const tile = page.getByText('左AB柱照片', { exact: true }).element().parentElement!
  // The report must show the new photo, not the one that the appraiser refused.
  expect(tile.querySelector('img')!.src).toBe(thumbnail(replaced[0]!.ossFilePathList))
})
