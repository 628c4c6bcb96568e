import { reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { openView } from '@tests/app'
import { livingPages, navigateTo, offer, onAnswer, sendAnswer } from '@/platform/pages'

const route = '/pages/carProcurement/selectReplaceCar'
const vins = () => [...document.querySelectorAll('.ids > :first-child')].map(({ textContent }) => textContent)

async function openPicker(query: Record<string, string>) {
  const formData = reactive({ purcPrice: 98_000 })
  const answered = vi.fn()
  await openView({
    setup() {
      offer({ formData })
      onAnswer('purcReplaceCarOrderNo', answered)
      return () => '表单'
    },
  })
  await navigateTo(route, query)
  return { formData, answered }
}

/** A car that isn't part of an exchange yet, nor sold with others. */
const carAt = (status: string) =>
  carsOf('C1001').find(
    ({ ordSts, sellTyp, replaceCarSellDdtAmt }) => ordSts === status && sellTyp === 'SINGLE' && !replaceCarSellDdtAmt,
  )!

async function pick(vinNo: string) {
  await page.getByRole('searchbox').fill(vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await page.getByText(vinNo).click()
  await expect.poll(() => livingPages.length).toBe(1)
}

test('a purchase gets the car that was sold, with its price', async () => {
  const { formData } = await openPicker({})
  const { carOrderNo, vinNo, carNo, carBrand, buyerPrice } = carAt('14')
  await pick(vinNo)
  expect(formData).toEqual({
    purcPrice: 98_000,
    replaceCarOrderNo: carOrderNo,
    replaceVinNo: vinNo,
    replaceCarNo: carNo,
    replaceCarBrand: carBrand,
    replaceCarSellAmt: buyerPrice,
  })
})

test('a sale gets the car that was bought, its field the price as well', async () => {
  const { carOrderNo, vinNo, purcPrice } = carAt('09')
  const bought = { purcReplaceCarOrderNo: carOrderNo, purcReplaceVinNo: vinNo }
  const { formData, answered } = await openPicker({ type: 'sell' })
  await pick(vinNo)
  expect(formData).toEqual({ purcPrice: 98_000, ...bought })

  await navigateTo(route, { type: 'sell', toPageKey: 'purcReplaceCarOrderNo' })
  await pick(vinNo)
  expect(answered).toHaveBeenCalledExactlyOnceWith({
    toPageKey: 'purcReplaceCarOrderNo',
    value: { ...bought, replaceCarSellAmt: purcPrice, sellReplacePurcPrice: purcPrice },
    showValue: vinNo,
  })
})

test('a car that was just entered is found', async () => {
  await openPicker({})
  await expect.poll(() => vins().length).toBeGreaterThan(1)
  const { vinNo } = carAt('00')
  sendAnswer('replaceCar', vinNo)
  await expect.poll(vins).toEqual([vinNo])
  await expect.element(page.getByRole('searchbox')).toHaveValue(vinNo)
})
