import {
  compTradingBody,
  contractTmpl,
  custSourceConfig,
  getDepList,
  selectOwnerAccPropertyList,
  traderListQuery,
  type TradeParty,
  tradePersonList,
} from '@/api/orderOptions'
import { answer } from './core/answer'
import { hasValues, type Records } from './core/records'
import { contractTemplates, departments, sources, tradeModes, tradeParties, type Owned } from './sample/dictionaries'
import type { Company } from './sample/people'

const own = <T extends Owned>(records: Records<T>, company: Company) =>
  records.filter(({ compId }) => compId === company.id)

answer(getDepList, ({ deptBizType }, { company }) => own(departments, company).filter(hasValues({ deptBizType })))

answer(custSourceConfig, ({ sourceType, status }, { company }) =>
  own(sources, company).filter(hasValues({ sourceType, status })),
)

answer(selectOwnerAccPropertyList, () => tradeModes)

/** Trade modes in which only bodies, or only persons, trade. */
const partyOfMode: Record<string, 'C' | 'P'> = { PUBLIC: 'C', DELETGATE_SELL: 'C', PERSONAL: 'P' }

answer(traderListQuery, ({ ownerAccProperty = '', eliminateTradeBodyId, bodyStatus, stdModTyp }, caller) => {
  const { company, user } = caller
  const wanted = { traderTyp: partyOfMode[ownerAccProperty], bodyStatus: bodyStatus as '1' | undefined }
  const allList = own(tradeParties, company).filter(
    (party) => party.id !== eliminateTradeBodyId && hasValues(wanted)(party),
  )
  /** The signing desk tells the user from the other persons. */
  const isSelf = ({ phone }: TradeParty) => stdModTyp && phone === user.phone
  return {
    allList: allList.map((party) => (isSelf(party) ? { ...party, traderTyp: 'S' as const } : party)),
    traderBodyList: allList.filter(({ traderTyp }) => traderTyp === 'C'),
    traderPersonList: allList.filter(({ traderTyp }) => traderTyp === 'P'),
  }
})

answer(compTradingBody, ({ eliminateTradeBodyId }, { company }) =>
  own(tradeParties, company)
    .filter((party) => party.id !== eliminateTradeBodyId && hasValues({ traderTyp: 'C', bodyStatus: '1' })(party))
    .map(({ id, name }) => ({ tradeBodyId: id, compName: name })),
)

answer(tradePersonList, (_, { company }) => own(tradeParties, company).filter(({ traderTyp }) => traderTyp === 'P'))

answer(contractTmpl, ({ contractBusiType, ownerAccProperty }) =>
  contractTemplates.filter(
    (template) =>
      template.contractBusiType === contractBusiType &&
      (!template.ownerAccProperty || template.ownerAccProperty === ownerAccProperty),
  ),
)
