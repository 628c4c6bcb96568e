/*
 * Answers questions about regions, banks and their branches from the sample data, and tells the
 * bank and kind of a card from its number. Both calls for bank names share a handler, as do both
 * for cities.
 */
import { bankCityName, bankCityNameListQuery, bankListQuery, bankNameListQuery, brBankListQuery } from '@/api/bank'
import { cardBin } from '@/api/recognition'
import { cityNameListQuery } from '@/api/region'
import { answer, refuse } from './core/answer'
import { banks, branches } from './sample/banks'
import { regions } from './sample/regions'

answer(cityNameListQuery, () => regions)

const bankNames = () => banks.map(({ name }) => name)
answer(bankNameListQuery, bankNames)
answer(bankListQuery, bankNames)

function citiesOf({ bankName }: { bankName: string }) {
  const cities = new Map<string, Set<string>>()
  // Cities are collected by province in sets, so two branches in one city list it once.
  for (const branch of branches.filter((branch) => branch.bankName === bankName))
    cities.set(branch.provinceName, (cities.get(branch.provinceName) ?? new Set()).add(branch.cityName))
  return { proCitys: [...cities].map(([provinceName, names]) => ({ provinceName, cityNms: [...names] })) }
}
answer(bankCityNameListQuery, citiesOf)
answer(bankCityName, citiesOf)

// The presence of unionBankName chooses the search: part of the name as it is written, or else
// exact bank and province with an optional city.
answer(brBankListQuery, (query) =>
  branches.filter((branch) =>
    'unionBankName' in query
      ? branch.unionBankName.includes(query.unionBankName)
      : branch.bankName === query.bankName &&
        branch.provinceName === query.provinceName &&
        (!query.cityName || branch.cityName === query.cityName),
  ),
)

answer(cardBin, ({ bankNo }) => {
  // The first six digits decide the bank, by its debit or its credit prefix. Numbers under 13
  // digits are refused even if the prefix is known.
  const bank = banks.find(({ debit, credit }) => [debit, credit].includes(bankNo.slice(0, 6)))
  if (!bank || bankNo.length < 13) return refuse('银行卡号不正确', 'CHNL10018')
  return { issuingBankNm: bank.name, cardTyp: bankNo.startsWith(bank.debit) ? '借记卡' : '贷记卡' }
})
