/*
 * Checks how two versions of a record are compared and how a user's edits are merged with what was
 * stored meanwhile. `isSame` decides equality by meaning, and `withOwnChanges` builds on it: it
 * takes a base, the user's version and the latest one, and settles each field, list entry or
 * linked choice. Several merge results are compared through `isSame` too, since the photo helper
 * gives each file a random address.
 */
import { expect, test } from 'vitest'
import { isSame, withOwnChanges } from './changes'

const photos = (fileType: string, ...paths: string[]) => ({
  fileType,
  filePathVoList: paths.map((filePath) => ({
    filePath,
    ossFilePathList: [`https://oss/${filePath}?${Math.random()}`],
  })),
})

// Order counts for the paths within one file group, but not for groups in a list or for plain
// texts. Zero is a value and differs from an empty text, while null and an empty list both count
// as nothing.
test.each([
  [98_000, '98000.00', true],
  ['0.50', 0.5, true],
  [0, '', false],
  ['6222021234567890123', '6222021234567890124', false],
  [undefined, { name: '', files: [photos('108')] }, true],
  [{ a: '1', b: null }, { b: [], a: 1 }, true],
  [['2', '1'], ['1', '2'], true],
  [[photos('108', 'a'), photos('OUT', 'b', 'c')], [photos('OUT', 'b', 'c'), photos('108', 'a')], true],
  [[photos('OUT', 'b', 'c')], [photos('OUT', 'c', 'b')], false],
  [[photos('108', 'a')], [{ fileType: '108', filePathList: ['a'] }], true],
])('%j and %j say the same: %s', (one, other, same) => {
  expect(isSame(one, other)).toBe(same)
})

test('what the user has changed lies on what others have stored meanwhile', () => {
  const base = { price: 90_000, remark: '', state: '10', seller: { name: '马骏', phone: '1' }, tags: ['1'] }
  const own = { ...base, price: '90000.00', remark: '急', seller: { name: '马骏', phone: '2' }, tags: ['1', '3'] }
  const latest = { price: 80_000, state: '12', seller: { name: '马俊', phone: '1' }, tags: ['2', '1'] }
  // The price "90000.00" means the same as the base's 90,000, so it is no edit and the stored
  // 80,000 wins. The stored tags 2, 1 are out of the base's order while the user merely added 3 at
  // the end, so the stored order leads: 2, 1, 3.
  expect(withOwnChanges<object>(base, own, latest)).toEqual({
    price: 80_000,
    remark: '急',
    state: '12',
    seller: { name: '马俊', phone: '2' },
    tags: ['2', '1', '3'],
  })
})

test('files and cars are compared one by one', () => {
  const car = (uuid: string, vinNo: string, purcPrice: string) => ({ uuid, vinNo, purcPrice })
  const base = { cars: [car('a', 'A1', '1'), car('b', 'B1', '1')], files: [photos('OUT', 'x', 'y')] }
  const own = {
    cars: [car('a', 'A1', '2'), car('b', 'B1', '1'), car('c', 'C1', '1')],
    files: [photos('OUT', 'x'), photos('108')],
  }
  const latest = { cars: [car('a', 'A2', '1')], files: [photos('OUT', 'x', 'y', 'z'), photos('108', 'paper')] }
  // Without `uuid` as their number the two base cars couldn't be told apart, and the stored list
  // would stand whole. Car b, unchanged by the user and gone from the stored list, drops out. The
  // user's empty group 108 equals a missing one, so it doesn't erase the stored paper.
  const result = withOwnChanges<typeof base>(base, own, latest, { numbered: { cars: 'uuid' } })
  expect(result.cars).toEqual([car('a', 'A2', '2'), car('c', 'C1', '1')])
  expect(isSame(result.files, [photos('OUT', 'x', 'z'), photos('108', 'paper')])).toBe(true)
})

// The stored order leads if it was rearranged and the user's was not; otherwise the user's order
// leads. In the third row both have rearranged xyz, so the user's zxy stands.
test.each([
  ['xy', 'xyn', 'yx', 'yxn'],
  ['xy', 'xyn', 'cxy', 'cxyn'],
  ['xyz', 'zxy', 'yxz', 'zxy'],
  ['xyz', 'yxz', 'xyzn', 'yxzn'],
])('photos %s, of which one person has made %s and the other %s, become %s', (base, own, latest, result) => {
  const of = (paths: string) => ({ files: [photos('OUT', ...paths)] })
  expect(isSame(withOwnChanges(of(base), of(own), of(latest)), of(result))).toBe(true)
})

test('the first photos of a kind stay, whoever has added them', () => {
  const of = (...paths: string[]) => ({ files: [photos('108', ...paths)] })
  // The base has no group 108, so an empty one stands in for it. The merge then reaches the single
  // paths and keeps both, instead of taking the user's group whole.
  expect(isSame(withOwnChanges<object>({ files: [] }, of('a'), of('b')), of('a', 'b'))).toBe(true)
})

test('a photo that a colleague has deleted stays away, and his own comes whatever its type is written as', () => {
  const [a, b, c] = photos('159', 'a', 'b', 'c').filePathVoList
  const of = (...filePathVoList: unknown[]) => ({ fileType: '159', filePathVoList })
  const both = (latest: object[]) => withOwnChanges({ files: [of(a)] }, { files: [of(a, b)] }, { files: latest })
  expect(isSame(both([]), { files: [of(b)] })).toBe(true)
  expect(isSame(both([{ ...of(a, c), fileType: 159 }]), { files: [of(a, b, c)] })).toBe(true)
})

test('of two people who replace the only photo one gets his', () => {
  const of = (path: string) => ({ files: [photos('143', path)] })
  // Base, own and latest each hold one path, and all three differ, so the user's b replaces the
  // list instead of joining c.
  expect(isSame(withOwnChanges(of('a'), of('b'), of('c')), of('b'))).toBe(true)
})

const account = ([accountNo, bank, branch]: readonly string[]) => ({ accountNo, bank, branch })
const ofAccount = { names: ['bank', 'branch'], account: { number: 'accountNo', bank: 'bank' } }

// While nobody changes the bank, the number merges apart from bank and branch. Once either side
// changes it, all three fields come from one side: the user's if he changed bank or number, else
// the stored one.
test.each([
  ['another branch stays with a corrected number', ['1', 'ICBC', 'B'], ['2', 'ICBC', 'A'], ['2', 'ICBC', 'B']],
  ['a corrected number stays with another branch', ['2', 'ICBC', 'A'], ['1', 'ICBC', 'B'], ['2', 'ICBC', 'B']],
  ['a branch is none of another bank', ['1', 'ICBC', 'B'], ['3', 'CMB', 'C'], ['3', 'CMB', 'C']],
  ['another bank has the number that was entered for it', ['1', 'CMB', 'C'], ['2', 'ICBC', 'A'], ['1', 'CMB', 'C']],
  ['a number is none of another bank', ['2', 'ICBC', 'A'], ['3', 'CMB', 'C'], ['2', 'ICBC', 'A']],
] as const)('of an account %s', (_, own, latest, result) => {
  const choices = [ofAccount]
  expect(withOwnChanges(account(['1', 'ICBC', 'A']), account(own), account(latest), { choices })).toEqual(
    account(result),
  )
})

test('records without a number of their own are one value: those that are stored stand', () => {
  const of = (...amounts: number[]) => ({ incomes: amounts.map((amount) => ({ feeId: '7', amount })) })
  expect(withOwnChanges(of(500, 50), of(500, 60), of(500, 50, 900))).toEqual(of(500, 50, 900))
  expect(withOwnChanges(of(500, 50), of(500, 60), of(500, 50))).toEqual(of(500, 60))
  // Even a single record has no key here, so it can't be merged with another and the stored 50
  // stands.
  expect(withOwnChanges<object>({}, of(500), of(50))).toEqual(of(50))
})
