/*
 * Answers the requests that fill the choices of the app's forms, from sample lists. Departments,
 * sources and trade parties belong to a company and pass through `own` first; trade modes,
 * contract templates, fees and maintainers are the same for every caller. `fits` then narrows
 * several of these lists by what the query names.
 */
import { feeList, getMaintainCompList, qryCompFeeGroupList } from '@/api/fee'
import {
  compTradingBody,
  contractTmpl,
  custSourceConfig,
  getDepList,
  selectOwnerAccPropertyList,
  traderListQuery,
  tradePersonList,
} from '@/api/orderOptions'
import { answer } from './core/answer'
import type { Records } from './core/records'
import { contractTemplates, departments, sources, tradeModes, tradeParties, type Owned } from './sample/dictionaries'
import { feeGroups, feeItems, maintainers } from './sample/dictionariesFee'
import type { Company } from './sample/people'

/**
 * `fits` and the other filters don't look at the company, so lists that belong to one have to come
 * through here.
 */
const own = <T extends Owned>(records: Records<T>, company: Company) =>
  records.filter(({ compId }) => compId === company.id)

/** Whether a record has every value that the query names. */
const fits = <T extends object>(record: T, query: Partial<T>) =>
  Object.entries(query).every(([key, value]) => !value || record[key as keyof T] === value)

// A query without deptBizType gets all departments of the company, because `fits` passes over
// empty values.
answer(getDepList, ({ deptBizType }, { company }) =>
  own(departments, company).filter((department) => fits(department, { deptBizType })),
)

answer(custSourceConfig, ({ sourceType, status }, { company }) =>
  own(sources, company).filter((source) => fits(source, { sourceType, status })),
)

answer(selectOwnerAccPropertyList, () => tradeModes)

/** Trade modes in which only bodies, or only persons, trade. */
const partyOfMode: Record<string, 'C' | 'P'> = { PUBLIC: 'C', DELETGATE_SELL: 'C', PERSONAL: 'P' }

// The two shorter lists are parts of `allList`, so the trade mode limits them too: PERSONAL asks
// for P, which leaves `traderBodyList` empty.
answer(traderListQuery, ({ ownerAccProperty = '', eliminateTradeBodyId, bodyStatus }, { company }) => {
  // A mode that `partyOfMode` doesn't name gives undefined here, which `fits` passes over, so both
  // kinds of party stay.
  const wanted = { traderTyp: partyOfMode[ownerAccProperty], bodyStatus: bodyStatus as '1' | undefined }
  const allList = own(tradeParties, company).filter((party) => party.id !== eliminateTradeBodyId && fits(party, wanted))
  return {
    allList,
    traderBodyList: allList.filter(({ traderTyp }) => traderTyp === 'C'),
    traderPersonList: allList.filter(({ traderTyp }) => traderTyp === 'P'),
  }
})

// Only bodies with status '1' are offered, whatever the query says, and the one to be eliminated
// is left out.
answer(compTradingBody, ({ eliminateTradeBodyId }, { company }) =>
  own(tradeParties, company)
    .filter((party) => party.id !== eliminateTradeBodyId && fits(party, { traderTyp: 'C', bodyStatus: '1' }))
    .map(({ id, name }) => ({ tradeBodyId: id, compName: name })),
)

answer(tradePersonList, (_, { company }) => own(tradeParties, company).filter(({ traderTyp }) => traderTyp === 'P'))

// The business type must be equal even when the query leaves it out, unlike in `fits`. A template
// without a trade mode suits them all.
answer(contractTmpl, ({ contractBusiType, ownerAccProperty }) =>
  contractTemplates.filter(
    (template) =>
      template.contractBusiType === contractBusiType &&
      (!template.ownerAccProperty || template.ownerAccProperty === ownerAccProperty),
  ),
)

answer(qryCompFeeGroupList, ({ catalogTyp }) => ({
  feeGroupRspVoList: feeGroups.filter((group) => group.catalogTyp === catalogTyp),
}))

// Each filter that is filled narrows the list further; with none of them, all items are answered.
answer(feeList, ({ feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType }) =>
  feeItems.filter((item) => fits(item, { feeTyp, catalogTyp, feeCode, expenseGroup, expenseGroupId, groupSubType })),
)

answer(getMaintainCompList, () => [...maintainers.values()])
