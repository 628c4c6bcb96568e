/*
 * Holds the signers' form in a view whose `props` follow its input events, so that typed values
 * come back as props, as with a page that binds both ways. One test fills it by typing, from
 * outside and from picker pages; the other changes the template and checks when the entered
 * signers are kept or dropped.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, reactive, ref } from 'vue'
import { refuse } from '@backend/core/answer'
import { answerInstead, openView } from '@tests/app'
import { nextTap } from '@tests/form'
import { type ContractSigner, queryCustomSign } from '@/api/agreement'
import { useAnswer } from '@/platform/pages'
import { setView } from '@/platform/pages/views'
import CarCustomSign from './car-custom-sign.vue'

async function open(start: { templateCode?: string; value?: ContractSigner[]; isPart?: boolean; carOrderNo?: string }) {
  const props = reactive({ value: [] as ContractSigner[], ...start })
  const sign = ref<InstanceType<typeof CarCustomSign>>()
  await openView(() => h(CarCustomSign, { ...props, ref: sign, onInput: (signers) => (props.value = signers) }))
  return { props, sign }
}

/** name, number and phone of each person */
const inputs = page.getByPlaceholder('请输入')

test('Signers are typed or picked, and bound both ways', async () => {
  const { props, sign } = await open({ templateCode: 'M0402', isPart: true, carOrderNo: 'CG1' })
  await inputs.first().fill('李建国')
  await expect.poll(() => props.value[0]?.name).toBe('李建国')
  // Written from outside the form; the number is the second of three inputs, hence nth(1) below.
  props.value = props.value.map((signer) => ({ ...signer, idCard: '3101' }))
  await expect.element(inputs.nth(1)).toHaveValue('3101')

  // A picker page that gives its answer as soon as it is set up, without a tap.
  const answering = (answer: object) => defineComponent(() => (void useAnswer()(answer as never), () => h('p')))
  setView('pages/orderDetail/partSignInfo/selectPart', answering({ name: '周敏', phone: '139' }))
  setView(
    'pages/orderDetail/supplementAgreement/selectSginPreson',
    answering({ type: 'C', name: '顺驰二手车', certNo: '9132' }),
  )
  await page.getByRole('button', { name: '选择合伙人' }).last().click()
  await expect.poll(() => props.value[1]?.name).toBe('周敏')
  await nextTap()
  await page.getByRole('button', { name: '选择签约人' }).first().click()
  await expect.element(inputs.nth(1)).toHaveValue('9132')
  expect(await sign.value!.getSignList()).toMatchObject([{ signatoryType: 'C', traderFlg: 'N' }, { phone: '139' }])
})

test('Typed signers stay until it is known that the template doesn’t ask for them', async () => {
  const { props } = await open({ templateCode: 'M0402' })
  // With three inputs to a person, index 3 is the name of the second.
  await inputs.nth(3).fill('李建国')
  await expect.poll(() => props.value[1]?.name).toBe('李建国')

  const restore = answerInstead(queryCustomSign, () => refuse('系统繁忙'))
  props.templateCode = 'M0302'
  await expect.element(page.getByText('系统繁忙')).toBeVisible()
  expect(inputs.query()).toBeNull()
  // The inputs are gone while the template's signers are unknown, but the value has to survive for
  // the next template that asks for them.
  expect(props.value[1]!.name).toBe('李建国')
  restore()

  props.templateCode = 'M0402'
  await expect.element(inputs.nth(3)).toHaveValue('李建国')
  props.templateCode = 'M0401'
  // The answer for M0401 is known and asks for nobody, so now the signers go.
  await expect.poll(() => props.value).toEqual([])
})
