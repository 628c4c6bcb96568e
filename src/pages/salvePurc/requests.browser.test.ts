/*
 * Plays the life of a purchase request in the browser: a salesperson creates and changes it, a
 * purchaser claims it. The pages are worked as a user would, while direct calls of the API find
 * sample requests and check what has been stored. The last test also uses such a call to change a
 * request behind an open page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '@tests/app'
import { choose, enter, open, opens, photograph, row, tap, type } from '@tests/form'
import { completeSalesApply, salesApplyDetail, salesApplyList } from '@/api/salesRequest'

const says = (text: string | RegExp) => expect.element(page.getByText(text).last()).toBeVisible()
const lists = (ordStatus: string) => salesApplyList({ pageNum: 1, pageSize: 10, ordStatus })
/**
 * The number counts from 1, so car(2) is the form that 添加 has appended.
 */
const car = (number: number) => page.getByRole('form', { name: `车辆信息${number}` })

test('a salesperson asks for two cars, and changes the request', async () => {
  await openApp('/pages/salvePurc/salveList', { as: 'buyer' })
  await tap('新增')
  await opens('pages/salvePurc/salveForm')
  await tap('提交')
  await says('请输入采购定金')
  await enter('采购定金(元)', '5000.5')
  await type(row('意向车型'), '奥迪A4L')
  open('车辆颜色')
  await page.getByText('蓝色', { exact: true }).last().click()
  await tap('添加')
  // The first car is complete by now; the message comes from the second, which is still empty.
  await tap('提交')
  await says('请输入意向车型')
  await type(row('意向车型', car(2)), '宝马3系')
  await choose(row('燃料类型', car(2)), '汽油')
  await photograph('身份证人像面')
  await expect.element(row('姓名').getByRole('textbox')).toHaveValue('顾晓雯')
  await type('联系电话', '13917820034')
  await tap('提交')
  await opens('pages/salvePurc/salveList')

  // Relies on the new request being the first of those in state 01.
  const { ordNo } = (await lists('01')).content[0]!
  // Nobody typed colorIndex: wantedCar looks it up by carColor before the request is sent.
  expect(await salesApplyDetail({ ordNo })).toMatchObject({
    purcPrice: '5000.5',
    name: '顾晓雯',
    carList: [
      { carBrand: '奥迪A4L', carColor: '06', colorIndex: '#4368B2' },
      { carBrand: '宝马3系', fuelTyp: '04' },
    ],
    kvrsFileDtoList: [{ fileType: '1010' }],
  })

  await page.getByText(ordNo).click()
  await opens('pages/salvePurc/salveForm')
  await expect.element(row('意向车型', car(2))).toBeVisible()
  await tap('删除车辆信息2')
  await tap('修改')
  await opens('pages/salvePurc/salveList')
  expect((await salesApplyDetail({ ordNo })).carList).toHaveLength(1)
})

test('a purchaser claims the request of another, and learns nothing of the customer', async () => {
  await openApp('/pages/salvePurc/salveList')
  const { ordNo, sellerName } = (await lists('01')).content.find(({ sellerUsrId }) => sellerUsrId !== 'U1')!
  await page.getByText(ordNo).click()
  await opens('pages/salvePurc/salveForm')
  await expect.element(row('意向车型').getByRole('textbox')).toBeDisabled()
  // query() looks once and doesn't wait, so the form has to be on the page already; the line above
  // sees to that.
  for (const hidden of ['采购定金(元)', '姓名']) expect(row(hidden).query()).toBeNull()
  expect(page.getByRole('button', { name: /^(修改|取消订单|添加)$/ }).query()).toBeNull()
  await tap('认领完成')
  await tap('确定')
  await opens('pages/salvePurc/salveList')
  await page.getByRole('tab', { name: '已完成/已取消' }).click()
  await says(`销售员：${sellerName}｜采购员：陈立`)
})

test('a request that has been claimed meanwhile isn’t offered any more after a refusal', async () => {
  await openApp('/pages/salvePurc/salveList')
  const { ordNo } = (await lists('01')).content.find(({ sellerUsrId }) => sellerUsrId !== 'U1')!
  await page.getByText(ordNo).click()
  await expect.element(row('意向车型')).toBeVisible()
  // Claims the request behind the open page, which still offers 认领完成 and so runs into the refusal.
  await completeSalesApply({ ordNo })
  await tap('认领完成')
  await tap('确定')
  await expect.element(page.getByRole('button', { name: '认领完成' })).not.toBeInTheDocument()
  await opens('pages/salvePurc/salveForm')
})
