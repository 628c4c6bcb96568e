import { defineComponent, h, shallowRef } from 'vue'
import { expect, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import { setStorage } from '@/platform/storage'
import CarFormDynamic from './car-form-dynamic.vue'

type Props = Omit<InstanceType<typeof CarFormDynamic>['$props'], 'formTemplate'>

/** Opens a form; the page's own part is to hold template and record and to listen. */
export async function openForm(formTemplate: FormTemplateField[], props: Props = {}) {
  const form = shallowRef<InstanceType<typeof CarFormDynamic>>()
  const given = shallowRef<InstanceType<typeof CarFormDynamic>['$props']>({ ...props, formTemplate })
  const reports: Record<string, unknown>[] = []
  function onFormDataChange(values: Record<string, unknown>) {
    reports.push({ ...values })
    props.onFormDataChange?.(values)
  }
  await openView(
    defineComponent(() => {
      setStorage('bankList', ['中国工商银行', '招商银行'])
      return () => h(CarFormDynamic, { ...given.value, ref: form, onFormDataChange })
    }),
  )
  await vi.waitFor(() => expect(form.value).toBeDefined())
  return { form: form.value!, given, reports }
}

export const row = (label: string) => page.getByRole('group', { name: label, exact: true })
export const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
export const says = (message: string) => expect.element(page.getByText(message, { exact: true })).toBeVisible()
