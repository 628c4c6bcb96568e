import { page } from 'vitest/browser'
import { chooseFiles, sampleFile } from './files'
import { open, opens, tap } from './form'

/** Fills in what the sample company asks for in its remark of a sale, and goes back to the form below. */
export async function fillSaleRemark(form: string) {
  open('出售备注')
  await opens('pages/fromH5/index')
  await page.getByText('点击选择').click()
  await opens('pages/preSellAdd/operList')
  await tap(/^王一帆/)
  await opens('pages/fromH5/index')
  await page.elementLocator(document.querySelector('[name=accessoryFee]')!).fill('0')
  for (const _ of ['付款方式', '尾款日期']) {
    await page.getByRole('button', { name: '请选择' }).first().click()
    await tap('确定')
  }
  chooseFiles([await sampleFile('photo.jpg')])
  await page.getByText('添加图片').last().click()
  await tap('相册选择')
  await tap('关闭')
  await tap('提交')
  await opens(form)
}
