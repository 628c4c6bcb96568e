/*
 * Opens the keypad from a small form and checks what it writes back. The form object holds both
 * the price and the open flag, which the popup gets as props and changes through its events. A
 * confirmed amount therefore shows up as a new price with the flag off.
 */
import { defineComponent, h, reactive } from 'vue'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openView } from '@tests/app'
import CarMoneyPopup from './car-money-popup.vue'

/** A form whose amount is entered on the keypad. */
async function openForm(price: string) {
  // It has to be reactive: the view reads it while rendering, so a change made by an event reaches
  // the popup again as a prop.
  const form = reactive({ price, open: false })
  const View = defineComponent(() => () => [
    h('button', { onClick: () => (form.open = true) }, '修改'),
    h(CarMoneyPopup, {
      value: form.open,
      'onUpdate:value': (open: boolean) => (form.open = open),
      money: form.price,
      maxValue: 2000,
      onChangeMoney: (text: string) => (form.price = text),
    }),
  ])
  await openView(View)
  return form
}

const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * Returns a fresh assertion for each call, which waits until the figure has the expected text.
 */
const figure = () => expect.element(page.getByRole('status'))

test('the keypad starts from the amount each time it opens', async () => {
  const form = await openForm('120')
  await tap('修改')
  await figure().toHaveTextContent('120')
  // The digit is put behind the amount already there: 120 becomes 1205, which is within the limit
  // of 2000.
  await tap('5')
  await tap('确认')
  expect(form).toEqual({ price: '1205', open: false })
  await expect.element(page.getByRole('button', { name: '确认' })).not.toBeInTheDocument()
  await tap('修改')
  await figure().toHaveTextContent('1205')
})

test('the keypad stays open for an amount that it refuses', async () => {
  const form = await openForm('120')
  await tap('修改')
  // The amount grows to 1200 and then to 12000, so it is the second zero that passes the limit.
  await tap('0')
  await tap('0')
  await expect.element(page.getByRole('alert')).toHaveTextContent('输入不能超过2000')
  await tap('确认')
  await expect.element(page.getByRole('alert')).toHaveTextContent('输入不能为0')
  expect(form).toEqual({ price: '120', open: true })
})
