/*
 * Looks for the car that is given in exchange, from a purchase and from a sale, and enters one
 * that isn't known yet. Expected cars come from the test back end's own records, so they follow
 * its sample data.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { carsOf } from '@backend/cars/shown'
import { openView } from '@tests/app'
import { opens, row, tap } from '@tests/form'
import { ask } from '@/platform/pages'

const vins = () => [...document.querySelectorAll('.ids > :first-child')].map(({ textContent }) => textContent)
/** A car that isn't part of an exchange yet, nor sold with others. */
const carAt = (status: string) =>
  carsOf('C1001').find(
    ({ ordSts, sellTyp, replaceCarSellDdtAmt }) => ordSts === status && sellTyp === 'SINGLE' && !replaceCarSellDdtAmt,
  )!

async function open(query?: { type: 'sell' }) {
  await openView(() => '表单')
  const chosen = ask('/pages/carProcurement/selectReplaceCar', query)
  await opens('pages/carProcurement/selectReplaceCar')
  // Waits for more than one car, so that the search has something to narrow.
  await expect.poll(() => vins().length).toBeGreaterThan(1)
  return { chosen }
}

// Without a query the price comes from buyerPrice of a car in state '14', with type 'sell' from
// purcPrice of one in state '09'; both arrive as sellAmt.
test.each([
  ['purchase', 'sold', undefined, '14', 'buyerPrice'],
  ['sale', 'bought', { type: 'sell' }, '09', 'purcPrice'],
] as const)('a %s gets the car that was %s, with its price', async (_, __, query, status, price) => {
  const { chosen } = await open(query)
  const { carOrderNo, vinNo, [price]: sellAmt } = carAt(status)
  // Six last characters are enough: '123456' would find LSVAA4187E2123456.
  await page.getByRole('searchbox').fill(vinNo.slice(-6))
  await userEvent.keyboard('{Enter}')
  await page.getByText(vinNo).click()
  expect(await chosen).toMatchObject({ carOrderNo, vinNo, sellAmt })
})

test('a car that is missing is entered, and found then', async () => {
  await open()
  const vinNo = 'LSVAA4187E2123456'
  await tap('录入车辆')
  await opens('pages/carFastEnter/index')
  await row('VIN码').getByRole('textbox').fill(vinNo)
  await tap('提交')
  await opens('pages/carProcurement/selectReplaceCar')
  await expect.element(page.getByRole('searchbox')).toHaveValue(vinNo)
})
