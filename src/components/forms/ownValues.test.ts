/*
 * Checks which values of a form give way when a car brings its own. `take` writes the answer of
 * `admit` into the form, as `admit` itself leaves the form alone; calling it again stands for the
 * next car.
 */
import { expect, test } from 'vitest'
import { ownValues } from './ownValues'

const empty = { mode: 'PUBLIC', party: '', price: '', plate: '', brand: '' }

/** A form that has taken a first car, and what the user has done before. */
function open(typed: Partial<typeof empty> = {}, chosen: (keyof typeof empty)[] = []) {
  // A copy, so that `empty` stays untouched and can serve as the fresh form.
  const form = { ...empty, ...typed }
  const own = ownValues(() => form, { fresh: () => empty, together: [['mode', 'party']] })
  chosen.forEach(own.chose)
  const take = (values: Partial<typeof empty>) => Object.assign(form, own.admit(values))
  return { form, own, take }
}

// The typed 200000 holds against 150000. The second car tells no mode, party or plate, so these go
// back to their defaults.
test('what comes by itself fills what is empty or a default, and goes with the next car', () => {
  const { form, take } = open({ price: '200000' })
  take({ mode: 'PRIVATE', party: '安行名车', price: '150000', plate: '沪A6K518', brand: '' })
  expect(form).toEqual({ mode: 'PRIVATE', party: '安行名车', price: '200000', plate: '沪A6K518', brand: '' })
  form.brand = '宝马'
  take({ price: '90000', brand: '本田' })
  expect(form).toEqual({ ...empty, price: '200000', brand: '宝马' })
})

test('a list that goes with its car leaves an empty list', () => {
  const form: { tags?: string[] } = {}
  const own = ownValues(() => form, { fresh: () => ({}) })
  Object.assign(form, own.admit({ tags: ['401'] }))
  expect(own.admit({})).toEqual({ tags: [] })
})

test('what was changed since is the user’s own, until he empties it', () => {
  const { form, take } = open()
  take({ price: '150000', plate: '沪A6K518' })
  Object.assign(form, { price: '160000', plate: '' })
  take({ price: '90000', plate: '沪B11111' })
  expect(form).toMatchObject({ price: '160000', plate: '沪B11111' })
})

// The chosen "PUBLIC" differs from the car's "PRIVATE", which keeps the party out as well. Once
// the car tells "PUBLIC" too, nothing conflicts and the party comes in.
test('a default that was chosen stays, with all that holds together with it', () => {
  const { form, take } = open({}, ['mode'])
  take({ mode: 'PRIVATE', party: '安行名车', plate: '沪A6K518' })
  expect(form).toEqual({ ...empty, plate: '沪A6K518' })
  take({ mode: 'PUBLIC', party: '安行名车' })
  expect(form.party).toBe('安行名车')
})

// Only the price is declared as brought, so it is replaced while the plate counts as the user's.
test('a form that was kept knows what its car has brought', () => {
  const { form, own, take } = open({ price: '150000', plate: '沪A6K518' })
  own.startAnew({ price: '150000' })
  take({ price: '90000', plate: '沪B11111' })
  expect(form).toMatchObject({ price: '90000', plate: '沪A6K518' })
})
