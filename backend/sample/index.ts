/*
 * Builds up the sample company's history by running a fixed series of steps, one after the other.
 * Each import supplies one step, the list of them sets the order, and a single call at the end
 * hands the whole run to the record store. The module exports nothing: importing it is enough to
 * start the run.
 */
import { addMissingReceipts } from '../collections/claims'
import { layOutWith } from '../core/records'
import { addApprovedFees } from '../fees/submission'
import { moveAgreedMoney } from './agreementMoney'
import { agreeOnOrders } from './agreements'
import { applyForDeposit, applyForSampleFees } from './appliedFees'
import { addAppliedPayments } from './appliedPayments'
import { sellTogether } from './batchSales'
import { keepBooks } from './books'
import { payBrokers } from './commissions'
import { lendDocuments } from './documentApplications'
import { playApprovals } from './flows'
import { agreeOnGroupPurchase } from './groupPurchaseAgreements'
import { buyTogether } from './groupPurchases'
import { payPartners } from './partnerFees'
import { askForInvoices } from './platformInvoices'
import { signPreSales } from './preSaleContracts'
import { signAnew } from './resignings'
import { signAtDesk } from './signings'
import { claimWork } from './workClaims'

/** What the sample company has done, each after that on which it builds. */
const past = [
  playApprovals,
  addApprovedFees,
  addAppliedPayments,
  agreeOnOrders,
  buyTogether,
  sellTogether,
  keepBooks,
  lendDocuments,
  applyForSampleFees,
  applyForDeposit,
  agreeOnGroupPurchase,
  askForInvoices,
  signAnew,
  payPartners,
  payBrokers,
  signPreSales,
  claimWork,
  signAtDesk,
  moveAgreedMoney,
  addMissingReceipts,
]

// The steps are wrapped in a function, so none runs before layOutWith calls it. Each is called
// without arguments; given to forEach directly, it would receive the index and the list too.
layOutWith(() => past.forEach((happen) => happen()))
