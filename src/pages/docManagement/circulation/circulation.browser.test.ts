/*
 * Covers three pages around the custody of car papers: the history of one paper, the cars of a
 * batch application and the entry of a new paper. The tests take suitable records from the mocked
 * store and read or change them directly, so they depend on its sample data holding, for example,
 * a refused single application and a batch.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { applications, isBatch } from '@backend/documentCustody/applications'
import { itemOf } from '@backend/documentCustody/items'
import { answerInstead, openApp } from '@tests/app'
import { chooseFiles, sampleFile } from '@tests/files'
import { choose, confirmDialog, opens, tap, type } from '@tests/form'
import { circulaRecordQuery } from '@/api/document'
import { navigateTo, userBack } from '@/platform/pages'

const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()

test('the history of a paper tells who had it, and leads to each record', async () => {
  await openApp('/pages/docManagement/index')
  const { carOrderNos, materialTypeList } = applications.find(
    (application) => application.status === 'REJECTED' && !isBatch(application),
  )!
  // Object.assign changes the stored item itself and returns it. The emptied location has to be
  // shown as 无.
  const { materialDetailId } = Object.assign(itemOf(carOrderNos[0]!, materialTypeList[0]!), { materialLocation: '' })
  await navigateTo('/pages/docManagement/flowRecord', { materialDetailId })
  await says('位置:无')
  await says('已拒绝')
  await tap('查看详情')
  await says('资料不齐，请核对后重新提交')
  expect(page.getByRole('button', { name: '查看' }).elements()).toHaveLength(2)

  // An answer that holds nothing takes nothing away.
  answerInstead(circulaRecordQuery, () => undefined as never)
  // Going back makes the history load again, this time with an empty answer. The page reports the
  // failure but has to keep what it showed before.
  await userBack()
  await says('加载失败')
  await says('位置:无')
})

test('every car of a batch application is listed', async () => {
  await openApp('/pages/docManagement/index')
  const { applyRecordId, carOrderNos } = applications.find(isBatch)!
  // The page expects the bare number: "batch_B1" would be passed as "B1".
  await navigateTo('/pages/docManagement/carList', { batchMaterialApplyId: applyRecordId.replace('batch_', '') })
  await says(`共找到${carOrderNos.length}个`)
  await tap('查看资料状态')
  await opens('pages/docManagement/detail')
})

test('a paper is entered by the VIN of its car, with documents', async () => {
  await openApp('/pages/docManagement/index')
  await navigateTo('/pages/docManagement/add')
  await tap('保存')
  await says('请输入车架号')
  await type('车架号', 'LSV00000000000000')
  await choose('资料类型', '光盘')
  await choose('资料位置', '档案室')

  // The first upload takes two files at once, the second one of a format that is refused.
  chooseFiles([await sampleFile('contract.pdf'), await sampleFile('photo.jpg')], [await sampleFile('drawing.svg')])
  await tap('上传附件')
  await says('photo.jpg')
  await says('上传成功')
  await tap('上传附件')
  await says('不支持该文件格式')
  await tap('删除')
  await confirmDialog()
  await expect.element(page.getByText('photo.jpg')).not.toBeInTheDocument()
  await says('contract.pdf')

  // The VIN entered above belongs to no car, which only the backend can tell. The form keeps its
  // other entries, so correcting the VIN is enough for the second attempt.
  await tap('保存')
  await says('未找到该车架号对应的车辆')
  const { vinNo, carOrderNo } = orders.find(({ ordSts }) => ordSts === '09')!
  await type('车架号', vinNo)
  await tap('保存')
  await opens('pages/docManagement/index')
  // The chosen labels 光盘 and 档案室 have to be stored as the codes CD and ARCHIVE_ROOM.
  expect(itemOf(carOrderNo, 'CD').materialLocation).toBe('ARCHIVE_ROOM')
})
