/*
 * Drives the batch sale form in a browser against the sample back end, starting from a stored
 * sale, a sale with a paper contract and a pre-sale. The tests prepare records in the stores or
 * replace an API answer before the step that uses them. They then check the page, the application
 * that was sent or the stored record.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { batchSales, totalOf } from '@backend/batchSales/store'
import { refuse } from '@backend/core/answer'
import { storedGroups } from '@backend/core/files'
import { preSales } from '@backend/preSales/store'
import { answerInstead, openApp } from '@tests/app'
import { addPhoto, choose, confirmDialog, open, opens, row, tap, type } from '@tests/form'
import { type BatchSaleApplication, batchSellCarApplyAgain, qryBatchSellCarDetail } from '@/api/batchSale'
import { navigateTo } from '@/platform/pages'
import { money } from '@/utils/format'

const route = 'pages/carBatchSale/index'
/**
 * Takes the last match, because the same text may stand on the page more than once.
 */
const says = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

test('a stored sale goes again with another contract, its papers apart from those of the buyer', async () => {
  await openApp(`/${route}?carBatchSellNo=BS1032`)
  const { batchSellCarVoList } = await qryBatchSellCarDetail({ carBatchSellNo: 'BS1032' })
  const sent: BatchSaleApplication[] = []
  // Keeps each application and refuses the first, so the form stays open and the same sale can be
  // sent again with other terms.
  answerInstead(batchSellCarApplyAgain, (application) => {
    sent.push(application)
    return sent.length === 1 ? refuse('系统繁忙') : { carBatchSellNo: 'BS1032' }
  })

  await choose('电子合同', '二手车批量销售合同（分批交车）')
  open('电子合同补充字段')
  await opens('pages/fromH5/index')
  await tap('请选择')
  await tap('确定')
  await tap('提交')
  await opens(route)
  await expect.element(row('电子合同补充字段')).toHaveTextContent('已输入')
  // Another template must drop the supplement entered for the former one, which is why the row
  // loses 已输入 and the application carries null.
  await choose('电子合同', '二手车批量销售合同')
  await expect.element(row('电子合同补充字段')).not.toHaveTextContent('已输入')
  await tap('提交')
  await says('系统繁忙')
  expect(sent[0]).toMatchObject({ templateCode: 'M3301', contractFormParms: null, sellOfflineContractFileDtoList: [] })

  await choose('签约方式', '线下签约')
  // Signing on paper turns the signature of the legal representative to 否, and the preview of the
  // electronic contract goes away.
  await expect.element(row('是否使用法人签约')).toHaveTextContent('否')
  expect(page.getByRole('button', { name: '预览合同' }).query()).toBeNull()
  await addPhoto('批量销售合同(购车人)')
  await tap('关闭')
  await tap('提交')
  await opens('pages/carBatchSale/orderOfBatchDetail')
  // The second application is the paper one. Its contract photo '171' lies beside the buyer, while
  // the buyer's own list must hold just the other three kinds.
  const { batchSellBuyerVo: buyer, ...sale } = sent[1]!
  expect(sale).toMatchObject({
    carBatchSellNo: 'BS1032',
    templateCode: '',
    batchSellCarVoList,
    sellOfflineContractFileDtoList: [{ fileType: '171', filePathList: [expect.any(String)] }],
  })
  expect(buyer).toMatchObject({ compName: '苏州工业园区恒达商贸有限公司', legalSignFlg: 'N' })
  expect(buyer.kvrsFileDtoList.map(({ fileType }) => fileType)).toEqual(['153', '224', '225'])
})

test('the photo of a contract that names another buyer is only sent after a question', async () => {
  await openApp('/pages/index/index')
  const carBatchSellNo = 'BS1033'
  const sale = batchSales.get(carBatchSellNo)!
  // The contract photo is stored before the form opens, so it counts as one made for the former
  // buyer. Changing the name while the photo stays is what raises the question.
  sale.papers = storedGroups({ 171: 'sample/04.jpg' })
  await navigateTo(`/${route}`, { carBatchSellNo })
  await type('姓名', '顾晓雯')
  await tap('提交')
  await says(`合同照片是修改前的合同，请确认购车人已按${money(totalOf(sale))}元签署。确定提交吗？`)
  await confirmDialog()
  await opens('pages/carBatchSale/orderOfBatchDetail')
  // The variable still points at the record in the store, so it shows what the submission changed.
  expect(sale.buyer.perName).toBe('顾晓雯')
})

test('a pre-sale brings its buyer, and what he has paid', async () => {
  await openApp('/pages/index/index')
  // Object.assign changes the stored pre-sale itself and returns it, so the form is served a
  // passport as the buyer's kind of paper.
  const { name } = Object.assign(preSales.get('YS1004')!, { perCerType: 'PASSPORT' })
  await navigateTo(`/${route}`, { carBookOrdNo: 'YS1004' })
  await expect.element(row('姓名').getByRole('textbox')).toHaveValue(name)
  await expect.element(row('证件类型')).toHaveTextContent('护照')
  await says('预售抵扣信息')
})
