/*
 * Checks the functions that fill a signer's place in a contract: from earlier entries, for another
 * type, for a partner of the car or for a picked party. They return new objects, so one sample
 * person serves all tests. He is of type P and yet has a legalName, which shows whether the
 * details of a company's representative are kept or emptied.
 */
import { expect, test } from 'vitest'
import type { ContractSigner } from '@/api/agreement'
import { signersOf, withPartner, withPicked, withType } from './signer'

const guarantor: ContractSigner = {
  signKey: 'guarantor',
  signName: '担保人',
  signatoryType: 'P',
  cerType: 'IDCARD',
  name: '李建国',
  idCard: '310101198001011234',
  phone: '13912340001',
  legalName: '周敏',
}

test('A signer keeps what was entered when the template asks for him again', () => {
  // The first slot has a blank name and idCard, so these can only come from the earlier entry with
  // the same signKey. The second has no entry and gets the defaults P and IDCARD. The entry "gone"
  // matches no slot and is dropped.
  const slots = [{ ...guarantor, name: '', idCard: '' }, { signKey: 'new', signName: '共有人' } as ContractSigner]
  expect(
    signersOf(slots, [
      { ...guarantor, cerType: 'PASSPORT' },
      { ...guarantor, signKey: 'gone' },
    ]),
  ).toEqual([
    { ...guarantor, cerType: 'PASSPORT' },
    { signKey: 'new', signName: '共有人', signatoryType: 'P', cerType: 'IDCARD' },
  ])
})

test('Another type begins with empty fields', () => {
  // Without a traderFlg the sample counts as entered by hand, so a change to C keeps legalName,
  // while a change to P empties it.
  expect(withType(guarantor, 'C')).toMatchObject({ signatoryType: 'C', name: '', idCard: '', legalName: '周敏' })
  expect(withType(guarantor, 'P')).toMatchObject({ signatoryType: 'P', name: '', phone: '', legalName: '' })
})

test('A partner of the car keeps his own document, not that of whom he takes the place of', () => {
  const { idCard } = guarantor
  const partner = { name: '李建国', phone: '13800000001' }
  expect(withPartner(guarantor, partner)).toMatchObject({ ...partner, idCard })
  // An empty name counts as a match, so a document that was typed before the partner was chosen
  // survives. Only a different name empties it.
  expect(withPartner({ ...guarantor, name: '' }, partner)).toMatchObject({ ...partner, idCard })
  expect(withPartner({ ...guarantor, name: '周海涛' }, partner)).toMatchObject({ ...partner, idCard: '' })
})

const picked = { name: '安行名车', phone: '13800000001', behalfCardNo: '3101' }

// A traderTyp leads to the flag Y, and its absence to N. The source of a value changes with it:
// legalIdCard is 3101 from behalfCardNo for a trading party, but 3202 from legalCardNo for a
// frequent signer.
test.each([
  [
    { ...picked, traderTyp: 'C', socialCreditCode: '9131', legalBehalf: '陈立', behalfPhone: '13800000009' },
    { signatoryType: 'C', idCard: '9131', legalName: '陈立', legalIdCard: '3101', legalPhone: '13800000009' },
    'Y',
  ],
  [
    { ...picked, traderTyp: 'P', idCard: '3205' },
    {
      signatoryType: 'P',
      cerType: 'IDCARD',
      idCard: '3205',
      legalName: '',
      legalIdCard: '3101',
      legalPhone: '13800000001',
    },
    'Y',
  ],
  [
    { ...picked, type: 'C' as const, certNo: '9132', legalCardNo: '3202' },
    { signatoryType: 'C', idCard: '9132', legalIdCard: '3202', legalPhone: '13800000001' },
    'N',
  ],
])('A picked party becomes a signer %#', (party, signer, traderFlg) =>
  expect(withPicked({ ...guarantor, cerType: 'PASSPORT' }, party)).toMatchObject({
    signKey: 'guarantor',
    name: '安行名车',
    ...signer,
    traderFlg,
  }),
)

test('Nothing of a company that was picked stays with the person in its place, but what the template gave', () => {
  const company = { ...picked, id: 'T1', traderTyp: 'C', socialCreditCode: '9131', legalBehalf: '陈立' }
  const slot = { ...guarantor, orderBy: 2 }
  const person = { name: '周海涛', type: 'P' as const, certNo: '3205', phone: '13912340002' }
  const { signKey, signName } = guarantor
  const place = { signKey, signName, orderBy: 2, signatoryType: 'P', cerType: 'IDCARD' }
  // The withdrawn keys of a picked record are set to undefined, and JSON.stringify leaves such
  // keys out, so this gives what would really be sent.
  const sent = (signer: ContractSigner) => JSON.parse(JSON.stringify(signer))
  expect(sent(withPicked(withPicked(slot, company), person))).toEqual({
    ...place,
    ...person,
    idCard: '3205',
    legalName: '',
    legalPhone: '13912340002',
    traderFlg: 'N',
  })
  // The traderFlg goes too, so after this change the signer counts as entered by hand again.
  const empty = { name: '', idCard: '', phone: '', legalName: '', legalIdCard: '', legalPhone: '' }
  expect(sent(withType(withPicked(slot, company), 'P'))).toEqual({ ...place, ...empty })
})
