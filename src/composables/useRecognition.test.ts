/*
 * Checks what a record holds after pictures were read into it, with a mocked `send` in place of
 * the back end. The tests steer two things: what each reply says, and in which order replies come
 * when several readings run at once. Most of the expectations turn on who wrote a field last, the
 * user or a picture, and on whether the next picture shows the same document or another one. One
 * `useRecognition` call must serve all readings of a test, as it remembers the earlier pictures.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { sendWith, type ResponseEnvelope } from '@/api/endpoint'
import { Refusal } from '@/api/refusal'
import { useRecognition, type DocumentSlot } from './useRecognition'

// The reply is passed straight through, so reading an invoice needs no loading indicator.
vi.mock('@/platform/toast', () => ({ withLoading: (_text: string, reply: Promise<unknown>) => reply }))

/**
 * `invoiceError` looks for the code and the message in the `data` of a refusal's reason, so they
 * are put there.
 */
const refusal = (reply: object) => new Refusal('', { data: reply as ResponseEnvelope })
const picture = { filePath: 'stored.jpg' }
const send = vi.fn(async (..._call: unknown[]): Promise<unknown> => ({ code: '000000', msg: '', data: {} }))
const answerWith = (data: object) => send.mockResolvedValue({ code: '000000', msg: '', data })

beforeEach(() => sendWith(send))

test.each([
  ['idCardFace', 'identityCard', { picType: '01', cerType: 'TWCARD' }],
  ['idCardBack', 'identityCard', { picType: '02' }],
  ['businessLicense', 'businessLicense', {}],
  ['vehicleLicenseVEH', 'vehicleLicense', { type: 'VEH' }],
  ['vehicleLicenseVIN', 'vehicleLicense', { type: 'VIN' }],
  ['vehicleRegistration', 'vehicleRegistration', {}],
] as const)('%s is read by %s with %o', async (document, call, more) => {
  answerWith({})
  // The record's kind of document reaches the back end only for the front of an identity card. The
  // other calls ignore it, which the expected bodies below show.
  await useRecognition({ cerType: 'TWCARD' })(picture, { reads: { document, kindKey: 'cerType' } })
  // The second and third arguments of `send` are the path and the body; the rest doesn't matter
  // here.
  expect(send.mock.lastCall?.slice(1, 3)).toEqual([`/kvrs/ocr/${call}`, { ...picture, ...more }])
})

// A number of 16 digits is still exact in JavaScript, but one of 19 lies beyond
// Number.MAX_SAFE_INTEGER and has lost its last digits. It is left out, as a wrong account number
// would be worse than none.
test.each([
  ['6222 0210 0112 3456 789', '6222021001123456789'],
  [6222021001123456, '6222021001123456'],
  [Number('6222021001123456789'), ''],
])('the bank card %j is taken as %j', async (bankCardNumber, acctNo) => {
  const record = { acctNo: '' }
  answerWith({ bankCardNumber })
  await useRecognition(record)(picture, { reads: { document: 'bankCard', fills: { bankCardNumber: 'acctNo' } } })
  expect(record.acctNo).toBe(acctNo)
})

const fills = { owner: 'owner', registerDate: 'firstLicDt', engineNo: 'engineNo' }

test('what was read goes where it belongs, and nothing typed is lost', async () => {
  // The same text comes under two keys: only `firstLicDt` is said to be a date and gets its
  // dashes, while the engine number stays as read. The empty owner doesn't replace the typed one,
  // and the colour has no place in `fills`.
  answerWith({ owner: '', registerDate: '20210618', engineNo: '20210618', colour: '黑' })
  const record = { owner: '顾晓雯' }
  await useRecognition(record, (key) => key === 'firstLicDt')(picture, {
    reads: { document: 'vehicleLicenseVEH', fills },
  })
  expect(record).toEqual({ owner: '顾晓雯', firstLicDt: '2021-06-18', engineNo: '20210618' })
})

test('a picture that has given way to another one says nothing any more', async () => {
  const replies: ((reply: object) => void)[] = []
  send.mockImplementation(() => new Promise((resolve) => replies.push(resolve)))
  const record = { owner: '' }
  const recognise = useRecognition(record)
  const slot: DocumentSlot = { reads: { document: 'idCardFace', fills: { name: 'owner' } } }
  const read = [recognise({ filePath: 'wrong.jpg' }, slot), recognise(picture, slot)]
  // `pop` answers the later picture first. It gets 顾晓雯, and the reply with 李建国 then belongs to
  // wrong.jpg, which no longer holds the place and is dropped.
  for (const name of ['顾晓雯', '李建国']) replies.pop()!({ code: '000000', msg: '', data: { name } })
  await Promise.all(read)
  expect(record.owner).toBe('顾晓雯')
})

test('a picture that was taken away while it was read says nothing any more', async () => {
  const files = [{ fileType: '143', filePathVoList: [{ ...picture, ossFilePathList: [] }] }]
  const record = { owner: '' }
  const read = useRecognition(record, undefined, () => files)
  // With room for five pictures a newer one doesn't displace this one, so only its absence from
  // `files` can end the reading.
  const slot: DocumentSlot = { reads: { document: 'idCardFace', fills: { name: 'owner' } }, max: 5 }
  answerWith({ name: '顾晓雯' })
  const reading = read(picture, slot)
  // The picture was among the files when its reading began, so its removal counts. In the second
  // reading below it is missing from the start, which says nothing about it.
  files[0]!.filePathVoList = []
  expect(await reading).toBeUndefined()
  expect(record.owner).toBe('')
  // A scanned document is kept nowhere.
  await read(picture, slot)
  expect(record.owner).toBe('顾晓雯')
})

test('what was typed while a picture was read stays, but pictures replace each other', async () => {
  const replies: ((reply: object) => void)[] = []
  send.mockImplementation(() => new Promise((resolve) => replies.push(resolve)))
  const record = { owner: '李建国', engineNo: '' }
  const recognise = useRecognition(record)
  // Both readings have the same path and equal `reads`, so they share a place and neither counts
  // as displaced. `fills` is copied for each call, as a place is told by its content and not by
  // the object.
  const read = [1, 2].map(() => recognise(picture, { reads: { document: 'vehicleLicenseVEH', fills: { ...fills } } }))
  // This differs from the record as it was when the readings began, so 张三 can't replace it. The
  // engine number B48A came from a picture and gives way to B48B.
  record.owner = '顾晓雯'
  for (const engineNo of ['B48A', 'B48B'])
    replies.shift()!({ code: '000000', msg: '', data: { owner: '张三', engineNo } })
  await Promise.all(read)
  expect(record).toEqual({ owner: '顾晓雯', engineNo: 'B48B' })
})

const card = {
  reads: { document: 'idCardFace', fills: { address: 'address' }, fillsEmpty: { name: 'owner', idCardNo: 'idCard' } },
} satisfies DocumentSlot
const licence = { reads: { document: 'businessLicense', fills: { unitName: 'owner' } } } satisfies DocumentSlot
/**
 * The number has a space that the form's value lacks. A comparison of the exact texts would take
 * the form's value for a typed one and keep it when another card follows.
 */
const first = { name: '顾晓雯', idCardNo: 'CUF 012345', address: '西湖路1号' }
/** as the form writes it */
const written = { owner: '顾晓雯', idCard: 'CUF012345', address: '西湖路1号' }

// Each row gives what the user typed after the first card, what the second picture shows, and what
// is left. An equal number marks the same card, whose unread fields stay; another name without a
// number empties what the first card had filled in.
test.each([
  ['another card takes the place of the first', {}, { name: '李建国' }, { owner: '李建国', idCard: '', address: '' }],
  [
    'a worse picture of the same card empties nothing',
    {},
    { idCardNo: first.idCardNo },
    { ...written, idCard: first.idCardNo },
  ],
  [
    'the same card empties nothing either where its address is read otherwise',
    {},
    { idCardNo: first.idCardNo, address: '西湖路7号' },
    { ...written, idCard: first.idCardNo, address: '西湖路7号' },
  ],
  [
    'what was typed since stays',
    { owner: '李建', address: '西湖路2号' },
    { name: '李建国' },
    { owner: '李建', idCard: '', address: '西湖路2号' },
  ],
])('%s', async (_what, typed, second, left) => {
  const record = { owner: '', idCard: '', address: '' }
  const recognise = useRecognition(record)
  answerWith(first)
  await recognise(picture, card)
  // `typed` comes last, so it wins over the values as the form writes them.
  Object.assign(record, written, typed)
  answerWith(second)
  await recognise(picture, card)
  expect(record).toEqual(left)
})

test('what a later picture has told stays, whichever is read first', async () => {
  const record = { owner: '', idCard: '', address: '' }
  const recognise = useRecognition(record)
  let answerCard = (_reply: object) => {}
  // Only the card's call gets this pending reply; the licence that follows is answered at once. So
  // the card is the earlier picture but the later reply.
  send.mockReturnValueOnce(new Promise((resolve) => (answerCard = resolve)))
  const reading = recognise(picture, { reads: { ...card.reads, fills: { name: 'owner', address: 'address' } } })
  answerWith({ unitName: '杭州车行' })
  await recognise(picture, licence)
  answerCard({ code: '000000', msg: '', data: first })
  await reading
  // The owner stays with the licence, the later picture, although the card may overwrite that
  // field. The licence says nothing about number and address, so the card still fills these.
  expect(record).toEqual({ owner: '杭州车行', idCard: first.idCardNo, address: first.address })
})

test('what a picture merely confirms stays, even if that of another document follows', async () => {
  // The number was there before any picture. The first card shows the same one but for a space,
  // which doesn't make it the picture's own, so the second card empties the address and leaves the
  // number.
  const record = { owner: '', idCard: 'CUF012345', address: '' }
  const recognise = useRecognition(record)
  for (const read of [first, { name: '李建国' }]) {
    answerWith(read)
    await recognise(picture, card)
  }
  expect(record).toEqual({ owner: '李建国', idCard: 'CUF012345', address: '' })
})

test('a scan lies in its tile, whose next picture takes its place', async () => {
  // Both slots have the same file type and thus share a place, although their `reads` differ. So
  // the second scan also empties `carNo`, which only the first slot fills.
  const slots: DocumentSlot[] = [{ carNo: 'carNo' }, { carNo: 'carNo', owner: 'owner' }].map((fills) => ({
    fileType: '142',
    reads: { document: 'vehicleLicenseVEH', fills: { vinNo: 'vinNo', ...fills } },
  }))
  const record = {}
  const recognise = useRecognition(record)
  answerWith({ vinNo: 'LBV1', carNo: '沪A1' })
  await recognise(picture, slots[0]!)
  answerWith({ vinNo: 'LBV2', owner: '李建国' })
  await recognise(picture, slots[1]!)
  expect(record).toEqual({ vinNo: 'LBV2', carNo: '', owner: '李建国' })
})

// The card fills the owner only where it is empty, so 李建国 can't replace the company. Number and
// address of the first card are gone all the same, as they belong to somebody else.
test("a person's card leaves alone what a company's licence has told", async () => {
  const record = { owner: '', idCard: '', address: '' }
  const recognise = useRecognition(record)
  for (const [slot, read] of [
    [card, first],
    [licence, { unitName: '杭州车行' }],
    [card, { name: '李建国' }],
  ] as const) {
    answerWith(read)
    await recognise(picture, slot)
  }
  expect(record).toEqual({ owner: '杭州车行', idCard: '', address: '' })
})

test('an invoice describes itself anew, and an unusable one says why', async () => {
  const slot: DocumentSlot = { reads: { document: 'invoiceOcr', fills: { applyNo: 'applyNo' } } }
  const record: Record<string, unknown> = { applyNo: 'FP1' }
  const useOCR = useRecognition(record)
  // The refusal holds for one call only.
  const refuse = (code: string) => send.mockRejectedValueOnce(refusal({ code, errorMsg: '发票已使用' }))
  refuse('FEE_ERR_10001')
  await useOCR(picture, slot)
  expect(record).toEqual({ applyNo: 'FP1', errCode: 'FEE_ERR_10001', errMsg: '发票已使用' })
  // This code isn't one of those that make an invoice unusable, so the earlier error is cleared. A
  // failed reading leaves `applyNo` alone.
  refuse('APP99999')
  await useOCR(picture, slot)
  expect(record).toEqual({ applyNo: 'FP1', errCode: '', errMsg: '' })
  // A reading that succeeds takes over even an empty number, so FP1 doesn't outlive its invoice.
  answerWith({ applyNo: '' })
  await useOCR(picture, slot)
  expect(record).toEqual({ applyNo: '', errCode: '', errMsg: '' })
})
