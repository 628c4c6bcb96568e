import { defineComponent, reactive } from 'vue'
import { beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { modelsOfVin, vinOfSeveral } from '@backend/sample/carModels'
import { openView } from '@tests/app'
import { livingPages, navigateTo, offer, onAnswer } from '@/platform/pages'

const vinNo = vinOfSeveral
const modelIdList = modelsOfVin[vinNo]!.map(({ carModelId }) => carModelId).join()

const answers: unknown[] = []
const formData = reactive<Record<string, unknown>>({})
const Form = defineComponent(() => {
  offer({ formData })
  onAnswer('vinNo', (answer) => answers.push(answer))
  return () => '车辆录入'
})

const open = (query = {}) => navigateTo('/pages/carProcurement/vinOnCar', { vinNo, modelIdList: '', ...query })
const group = (name: string) => page.getByRole('radiogroup', { name })
const count = (models: number) => expect.element(page.getByText('筛选出')).toHaveTextContent(`筛选出${models}款车型`)
const card = (name: string) => page.getByRole('button', { name })

beforeEach(async () => {
  answers.length = 0
  await openView(Form)
})

test('models are narrowed by their differences, and the form’s field is answered by its name', async () => {
  await open({ modelIdList, toPageKey: 'vinNo' })
  await count(4)
  await group('年款').getByRole('radio', { name: '2021' }).click()
  await count(3)
  await expect.element(group('年款')).not.toBeInTheDocument()
  await group('发动机').getByRole('radio', { name: '高功率' }).click()
  await count(1)
  await expect.element(group('发动机').getByRole('radio', { name: '高功率' })).toBeChecked()
  await group('配置版本').getByRole('radio', { name: '不限' }).click()
  await count(4)
  await expect.element(group('年款').getByRole('radio', { name: '不限' })).toBeChecked()

  await card('320i').click()
  const value = { carBrand: '宝马 3系 2021款 320i M运动套装', carModelId: '10007', carGuidePrice: '30.39' }
  expect(answers).toMatchObject([{ toPageKey: 'vinNo', value }])
  expect(formData).toEqual({})
})

test('without a name the model goes into the record of the page below', async () => {
  await open()
  await count(4)
  await expect.element(page.getByRole('radiogroup')).not.toBeInTheDocument()
  await card('330Li').click()
  await expect.poll(() => livingPages.length).toBe(1)
  expect(formData).toMatchObject({ carModelId: '10009', carGuidePrice: '40.99' })
})
