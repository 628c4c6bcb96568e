import { acctBal, openWalletStd, walletPay } from '@/api/electronicAccount'
import { answer } from './core/answer'
import { wholeLink } from './core/links'
import { serviceAddress } from './core/paying'

answer(acctBal, () => ({ allSettledAmount: 86_420.5 }))

const service = () => ({ url: wholeLink(serviceAddress) })
answer(walletPay, service)
answer(openWalletStd, service)
