import { accountAllList, accSwitchQry } from '@/api/receivingAccount'
import { answer } from './core/answer'
import { receivingAccounts } from './sample/accounts'

answer(accSwitchQry, () => ({ switchFlag: 'Y' as const }))

answer(accountAllList, ({ accTypList }, { company }) =>
  receivingAccounts.filter(({ compId, accTyp }) => compId === company.id && accTypList.includes(accTyp)),
)
