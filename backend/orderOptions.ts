/*
 * Supplies the choices that order forms offer: departments, customer sources, trade modes, trade
 * parties and contract templates. Departments, sources and parties depend on the caller, while
 * modes and templates are the same for everyone. It only reads and filters.
 */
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
import { hasValues } from './core/lists'
import { allOwn } from './core/records'
import { contractTemplates, departments, sources, tradeModes } from './sample/dictionaries'
import { asTrader, tradersOf } from './tradeParties/store'

answer(getDepList, ({ deptBizType }, caller) => allOwn(departments, caller).filter(hasValues({ deptBizType })))

answer(custSourceConfig, ({ sourceType, status }, caller) =>
  allOwn(sources, caller).filter(hasValues({ sourceType, status })),
)

answer(selectOwnerAccPropertyList, () => tradeModes)

/** Trade modes in which only bodies, or only persons, trade. */
const partyOfMode: Record<string, 'C' | 'P'> = { PUBLIC: 'C', DELETGATE_SELL: 'C', PERSONAL: 'P' }

answer(traderListQuery, ({ ownerAccProperty = '', eliminateTradeBodyId, bodyStatus, stdModTyp }, caller) => {
  // PERSONAL asks for persons and PUBLIC for bodies. A mode without an entry leaves the type
  // undefined.
  const wanted = { traderTyp: partyOfMode[ownerAccProperty], status: bodyStatus as '1' | undefined }
  const allList = tradersOf(caller)
    .filter((party) => party.id !== eliminateTradeBodyId && hasValues(wanted)(party))
    .map(asTrader)
  /** The signing desk tells the user from the other persons. */
  const isSelf = ({ phone }: TradeParty) => stdModTyp && phone === caller.user.phone
  // Only allList marks the caller with S. The other two lists are cut from the unmarked parties,
  // so a caller who is a person still appears in traderPersonList.
  return {
    allList: allList.map((party) => (isSelf(party) ? { ...party, traderTyp: 'S' as const } : party)),
    traderBodyList: allList.filter(({ traderTyp }) => traderTyp === 'C'),
    traderPersonList: allList.filter(({ traderTyp }) => traderTyp === 'P'),
  }
})

answer(compTradingBody, ({ eliminateTradeBodyId }, caller) =>
  tradersOf(caller)
    .filter((party) => party.id !== eliminateTradeBodyId && hasValues({ traderTyp: 'C', status: '1' })(party))
    .map(({ id, name }) => ({ tradeBodyId: id, compName: name })),
)

answer(tradePersonList, (_, caller) =>
  tradersOf(caller)
    .filter(({ traderTyp }) => traderTyp === 'P')
    .map(({ id, name }) => ({ id, name })),
)

/** Those made for the trade mode come first. */
answer(contractTmpl, ({ contractBusiType, ownerAccProperty }) => {
  // Templates made for a different trade mode are left out altogether. The test that a template
  // has a mode at all matters when the request has none: otherwise a general template would match
  // in both halves and be listed twice.
  const templates = contractTemplates.filter((template) => template.contractBusiType === contractBusiType)
  return [
    ...templates.filter((template) => template.ownerAccProperty && template.ownerAccProperty === ownerAccProperty),
    ...templates.filter((template) => !template.ownerAccProperty),
  ]
})
