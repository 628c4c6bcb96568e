/*
 * Answers the account queries: switchFlag is 'Y' for whoever asks, and the list holds the caller's
 * own sample accounts whose accTyp is among the types asked for.
 */
import { accountAllList, accSwitchQry } from '@/api/receivingAccount'
import { answer } from './core/answer'
import { allOwn } from './core/records'
import { receivingAccounts } from './sample/accounts'

answer(accSwitchQry, () => ({ switchFlag: 'Y' as const }))

answer(accountAllList, ({ accTypList }, caller) =>
  allOwn(receivingAccounts, caller).filter(({ accTyp }) => accTypList.includes(accTyp)),
)
