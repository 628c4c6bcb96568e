/*
 * Checks the list of a car's reports and the pages behind it: bringing in a report, editing and
 * deleting it, opening one that has no document yet, and ordering an inspection whose reply gets
 * lost. The tests work through the pages and compare the number of cards or records with the count
 * taken at the start, so reports that the car already has don't disturb them.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { reportLogs, reportsOf } from '@backend/queries/reportLogs'
import { loseReply, openApp } from '@tests/app'
import { callsDone } from '@tests/browser'
import { chooseFiles, sampleFile } from '@tests/files'
import { opens, tap } from '@tests/form'
import { orderNumber } from '@tests/orders'
import { offlineDetection } from '@/api/report'
import { userBack } from '@/platform/pages'

const upload = 'pages/pagesStandard/carInfoMent/carDetail/mance/index'
const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const cards = page.getByRole('article')

/**
 * `tile` is what opens the choice of pictures: the add button at first, later the tile with the
 * number of files. Waiting for the calls before closing gives the upload time to finish.
 */
async function addPicture(tile: string | RegExp) {
  chooseFiles([await sampleFile('photo.jpg')])
  await tap(tile)
  await tap('相册选择')
  await callsDone()
  await tap('关闭')
}

test('a report is brought as a link with pictures; the link stays when these are changed', async () => {
  const car = orders.get(orderNumber('1015'))!
  // A function and not a list, so each use reads the records anew.
  const claims = () => reportsOf(car).filter(({ reportType }) => reportType === 'INS')
  const { vinNo, carOrderNo, carId } = car
  await openApp(`/pages/carMent/reportList?${new URLSearchParams({ vinNo, carOrderNo, carId, type: 'ins' })}`)
  const before = claims().length
  await expect.poll(() => cards.all().length).toBe(before)

  await tap('上传报告')
  await opens(upload)
  await says('上传出险记录')
  await addPicture('添加图片')
  await page.getByRole('radio', { name: '链接' }).click()
  await page.getByRole('textbox').fill('reports.example.com/1')
  await tap('保存')
  await opens('pages/carMent/reportList')
  await expect.poll(() => cards.all().length).toBe(before + 1)

  await cards.first().click()
  await opens('pages/carMent/reportDetail')
  await tap('编辑报告')
  await opens(upload)
  // The tile counts the one picture brought in so far.
  await addPicture(/文件\(1\)/)
  // Somebody else adds a page, too.
  const log = reportLogs.find(({ reportUrl }) => Boolean(reportUrl?.includes('reports.example.com/1')))!
  // Changes the stored record behind the open page, so the next save must meet a conflict.
  log.kvrsFileDtoList![0]!.filePathVoList.push({ filePath: 'page.jpg', ossFilePathList: [] })
  await tap('保存')
  await says('出险记录已有变化，请在最新内容上修改')
  // The second save goes through, as the page has taken in the added page by then.
  await tap('保存')
  await opens('pages/carMent/reportDetail')
  expect(log).toMatchObject({ logType: 'URL', kvrsFileDtoList: [{ fileType: '156' }] })
  // The first picture, the one added while editing, and the page from somebody else.
  expect(log.kvrsFileDtoList![0]!.filePathVoList).toHaveLength(3)

  await userBack()
  await opens('pages/carMent/reportList')
  await cards.first().getByRole('button', { name: '删除' }).click()
  await tap('确定')
  await expect.poll(() => cards.all().length).toBe(before)
})

test('a report that was paid for can not be deleted; until it has its document there is nothing to open', async () => {
  const car = orders.get(orderNumber('1015'))!
  await openApp(`/pages/carMent/reportList?vinNo=${car.vinNo}&carOrderNo=${car.carOrderNo}&type=mnt`)
  // Picks a report bought through a channel that still lacks its file; its order number then finds
  // the card in the list.
  const { carQryOrdNo } = reportsOf(car).find(
    (report) => report.reportType === 'MNT' && report.logType === 'CHNL' && !report.reportFileUrl,
  )!
  const paid = cards.filter({ hasText: carQryOrdNo })
  await paid.click()
  await says('暂无生成报告')
  // `query` gives null for a missing button, where an expectation on the element would wait for it
  // to appear.
  expect(paid.getByRole('button', { name: '删除' }).query()).toBeNull()
})

test('no inspector comes twice because a reply was lost', async () => {
  const car = orders.get(orderNumber('1015'))!
  await openApp(`/pages/carMent/reportList?vinNo=${car.vinNo}&carOrderNo=${car.carOrderNo}&type=Offline`)
  const before = reportsOf(car).length
  const launch = async () => {
    await tap('发起检测')
    await says('是否发起车辆检测?')
    await tap('确定')
  }
  // The back end still carries out the order, but the page never hears of it.
  loseReply(offlineDetection)
  await launch()
  await says(/可能已提交，请先核对/)
  // Starting again asks the same question first; the hint about the unanswered order comes after
  // it is confirmed.
  await launch()
  await says(/^上次提交未收到回复/)
  await tap('取消')
  // The one added record is that of the first launch, whose reply was lost; the cancelled second
  // one added nothing.
  expect(reportsOf(car)).toHaveLength(before + 1)
})
