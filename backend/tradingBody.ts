/*
 * Connects the API calls for trading bodies and trade persons to the functions that hold their
 * rules. Except for adding, each call first finds the party by its number and kind for the caller,
 * and then shows it, changes it, switches it or opens its account. Bodies and persons share one
 * store and differ by the kind passed on.
 */
import {
  accountPlat,
  accountPrivate,
  addCompTradingBody,
  editOpenAcct,
  qryBodyDetail,
  qryTradePersonDetail,
  tradeBodyStatusUpt,
  tradePersonAdd,
  tradePersonStatusUpt,
  tradePersonUpdate,
  updateCompTradingBody,
  updateOpenAcct,
} from '@/api/tradingBody'
import { answer } from './core/answer'
import type { Caller } from './core/sessions'
import { addParty, changePerson, changeWithLetter, openAccount, switchParty } from './tradeParties/life'
import { shownBody, shownPerson } from './tradeParties/shown'
import { partyOf } from './tradeParties/store'

/**
 * A person's number given here is refused like an unknown one, as partyOf compares the kind too.
 */
const bodyOf = (id: string, caller: Caller) => partyOf(id, 'C', caller)
const personOf = (id: string, caller: Caller) => partyOf(id, 'P', caller)

answer(qryBodyDetail, (id, caller) => shownBody(bodyOf(id, caller)))
answer(addCompTradingBody, (form, caller) => addParty(form, 'C', caller))
answer(updateCompTradingBody, (form, caller) => changeWithLetter(bodyOf(form.tradeBodyId, caller), form, caller))
answer(updateOpenAcct, (form, caller) => changeWithLetter(bodyOf(form.tradeBodyId, caller), form, caller))
answer(tradeBodyStatusUpt, ({ tradeBodyId, status }, caller) => switchParty(bodyOf(tradeBodyId, caller), status))
answer(accountPlat, ({ tradeBodyId }, caller) => openAccount(bodyOf(tradeBodyId, caller)))

answer(qryTradePersonDetail, (id, caller) => shownPerson(personOf(id, caller)))
answer(tradePersonAdd, (form, caller) => addParty(form, 'P', caller))
// This keeps a letter already signed, while editOpenAcct below asks for another once name or
// account differ.
answer(tradePersonUpdate, (form, caller) => changePerson(personOf(form.id, caller), form, caller))
answer(editOpenAcct, (form, caller) => changeWithLetter(personOf(form.id, caller), form, caller))
answer(tradePersonStatusUpt, ({ id, status }, caller) => switchParty(personOf(id, caller), status))
answer(accountPrivate, ({ id }, caller) => openAccount(personOf(id, caller)))
