import { type Component, defineComponent, h, shallowRef } from 'vue'
import { expect, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import { setStorage } from '@/platform/storage'
import CarFormDynamic from './car-form-dynamic.vue'
import type { FormOf } from './form'
import type { AnyField, FormValues } from './formDynamicUtils'

/** What the page gives a form beside its fields. */
interface Props {
  defaultFormData?: FormValues
  disabled?: boolean
  previewMode?: boolean
  onFormDataChange?: (values: FormValues) => unknown
  onChoose?: (name: string, value: unknown) => unknown
}

/** Opens a form; the page's own part is to hold template and record and to listen. */
export async function openForm(formTemplate: AnyField[], props: Props = {}) {
  const form = shallowRef<FormOf<FormValues>>()
  const given = shallowRef<Props & { formTemplate: AnyField[] }>({ ...props, formTemplate })
  const reports: FormValues[] = []
  function onFormDataChange(values: FormValues) {
    reports.push({ ...values })
    props.onFormDataChange?.(values)
  }
  await openView(
    defineComponent(() => {
      setStorage('bankList', ['中国工商银行', '招商银行'])
      return () => h(CarFormDynamic as Component, { ...given.value, ref: form, onFormDataChange })
    }),
  )
  await vi.waitFor(() => expect(form.value).toBeDefined())
  return { form: form.value!, given, reports }
}

export const row = (label: string) => page.getByRole('group', { name: label, exact: true })
export const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
/** Looks in the form alone: a short message may say the same. */
export const says = (text: string) => expect.poll(() => document.forms[0]!.innerText).toContain(text)
