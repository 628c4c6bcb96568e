/*
 * Checks what a sale looks like when it is sent, and how its ratio and its other income are
 * reckoned. `applicationOf` gets one full online form with single fields changed, and each row
 * names just the fields that must differ from it. The last tests cover an empty list of other
 * income, which means nothing for a stored sale but a total of zero where lists are brought
 * together.
 */
import { expect, test } from 'vitest'
import type { SaleApplication } from '@/api/sale'
import { applicationOf } from './application'
import { comparedSale } from './compared'
import { incomeOf } from './record'

const paper = { fileType: '115', filePathVoList: [{ filePath: 'a.jpg', ossFilePathList: [] }] }
/**
 * Two files of different types: only `paper`, the contract's photo, may reach the offline list.
 */
const form = {
  sellSignMethod: 'ONLINE',
  templateCode: 'M0401',
  contractFormParms: { loanBank: '招商银行' },
  sellCarDeposit: '20000',
  sellDepositTemplateCode: 'M0411',
  sellDepositContractFormParams: { refundDays: 7 },
  resignSellDepositFlg: 'Y',
  sellSignerList: [{ name: '周海涛' }],
  sellDepositSignerList: [{ name: '周海涛' }],
  kvrsFileDtoList: [{ ...paper, fileType: '147' }, paper],
} as unknown as SaleApplication

// A sale on paper keeps its `resignSellDepositFlg`, since `noContracts` doesn't name that field.
// Without a deposit the flag goes too, and '0.00' counts as none just like an empty text.
test.each<[string, Partial<SaleApplication>, Partial<SaleApplication>]>([
  ['a broker whom its mode doesn’t know', { ownerAccProperty: 'PUBLIC', brokerId: 'T102' }, { brokerId: '' }],
  ['an electronic contract', {}, { templateCode: 'M0401', sellDepositTemplateCode: 'M0411' }],
  [
    'paper',
    { sellSignMethod: 'OFFLINE' },
    {
      templateCode: '',
      contractFormParms: '',
      sellDepositTemplateCode: '',
      sellDepositContractFormParams: '',
      sellOfflineContractFileDtoList: [paper],
      sellSignerList: [],
      sellDepositSignerList: [],
    },
  ],
  ...['', '0', '0.00'].map((sellCarDeposit): [string, object, object] => [
    `a deposit of "${sellCarDeposit}"`,
    { sellCarDeposit },
    {
      templateCode: 'M0401',
      sellDepositTemplateCode: '',
      sellDepositContractFormParams: '',
      resignSellDepositFlg: '',
      sellDepositSignerList: [],
    },
  ]),
])('a sale with %s', (_, changes, sent) => {
  // The expected value is built from a deep copy, so a change that `applicationOf` made to a
  // nested object couldn't slip into both sides.
  const before = structuredClone({ ...form, ...changes })
  const application = applicationOf({ ...form, ...changes })
  expect(application).toEqual({ ...before, sellOfflineContractFileDtoList: [], ...sent })
})

test.each<[string, Partial<SaleApplication>, string]>([
  ['a new contract', {}, '1%'],
  ['one that is signed anew', { sellContractSignFlg: 'Y', resignSellContractFlg: 'Y' }, '1%'],
  ['a signed one that holds', { sellContractSignFlg: 'Y', resignSellContractFlg: 'N' }, '2.5%'],
])('the ratio in %s is that of its price', (_, changes, sellPriceRatio) => {
  // The stored 2.5% doesn't fit a price of 158000, which lies between 100000 and 200000 and so
  // gives 1%. It survives only where the contract is signed and isn't signed anew.
  const contractFormParms = { loanBank: '招商银行', sellPriceRatio: '2.5%' }
  expect(applicationOf({ ...form, sellAmt: '158000', contractFormParms, ...changes })).toMatchObject({
    contractFormParms: { loanBank: '招商银行', sellPriceRatio },
  })
})

test('a sale without other income begins with none', () => expect(incomeOf([])).toEqual({}))

test('nothing is left to pay of other income that two people have removed between them', () => {
  const sale: Partial<SaleApplication> = { sellOtherFeeList: [], sellCarOtherFee: '300.00' }
  // An empty list is still a list, so `settle` sums it to '0.00' and replaces the old 300.00.
  comparedSale(() => []).settle(sale, {}, {})
  expect(sale.sellCarOtherFee).toBe('0.00')
})
