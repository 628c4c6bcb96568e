/*
 * Answers questions about banks from the sample data: their names, the cities where a bank has
 * branches, and the branches themselves. The calls for names share one handler, and so do the two
 * for cities.
 */
import { bankCityName, bankCityNameListQuery, bankListQuery, bankNameListQuery, brBankListQuery } from '@/api/bank'
import { answer } from './core/answer'
import { banks, branches } from './sample/banks'

const bankNames = () => banks.map(({ name }) => name)
answer(bankNameListQuery, bankNames)
answer(bankListQuery, bankNames)

function citiesOf({ bankName }: { bankName: string }) {
  // The set keeps a city once however many branches it has there, and provinces stay in the order
  // of their first branch.
  const cities = new Map<string, Set<string>>()
  for (const branch of branches.filter((branch) => branch.bankName === bankName))
    cities.set(branch.provinceName, (cities.get(branch.provinceName) ?? new Set()).add(branch.cityName))
  return { proCitys: [...cities].map(([provinceName, names]) => ({ provinceName, cityNms: [...names] })) }
}
answer(bankCityNameListQuery, citiesOf)
answer(bankCityName, citiesOf)

/** A branch as people write it. */
const short = (name: string) => name.replace('股份有限公司', '')

// A search by name ignores the company suffix on both sides. Otherwise bank and province must
// match exactly, and the city only if one is given.
answer(brBankListQuery, (query) =>
  branches.filter((branch) =>
    'unionBankName' in query
      ? short(branch.unionBankName).includes(short(query.unionBankName))
      : branch.bankName === query.bankName &&
        branch.provinceName === query.provinceName &&
        (!query.cityName || branch.cityName === query.cityName),
  ),
)
