/*
 * Runs rules from a table in a real vant form, to show that fieldRules gives them the shape its
 * fields understand and that their messages reach the page.
 */
import { Field, Form, type FormInstance } from 'vant'
import { defineComponent, h, nextTick, reactive, ref } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { fieldRules, mobile, optional, required, vinLength } from './rules'

test('a form checks its fields by the rules of a table', async () => {
  const values = reactive({ vinNo: '', sellerTel: '' })
  const form = ref<FormInstance>()
  const fields = { vinNo: required('请输入VIN码', vinLength), sellerTel: optional('请输入联系电话', mobile) }
  const field = (name: keyof typeof fields) =>
    h(Field, { name, modelValue: values[name], rules: fieldRules(fields[name]) })
  await openView(defineComponent(() => () => h(Form, { ref: form }, () => [field('vinNo'), field('sellerTel')])))

  const validate = async (vinNo: string) => {
    values.vinNo = vinNo
    // The field gets its value as a prop, so it must render again first; otherwise the form would
    // check the value before.
    await nextTick()
    return form.value!.validate()
  }
  // sellerTel stays empty throughout and is not reported: its mobile check applies only to a
  // number that was entered.
  await expect(validate('')).rejects.toEqual([{ name: 'vinNo', message: '请输入VIN码' }])
  await expect(validate('LSVAA49J')).rejects.toEqual([{ name: 'vinNo', message: '请输入正确的VIN码' }])
  await expect.element(page.getByText('请输入正确的VIN码')).toBeVisible()
  await validate('LSVAA49J132047371')
})
