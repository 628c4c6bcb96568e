/*
 * Answers small questions of the home page with fixed values and lists the standard cars for a
 * company whose product is STD; another company gets an empty page.
 */
import { UsrInfoQry } from '@/api/company'
import { inventoryListQuery } from '@/api/inventory'
import { queryLoanCusFlag } from '@/api/loan'
import { userNum } from '@/api/share'
import { answer } from './core/answer'
import { pageOf } from './core/records'
import { standardCars } from './homeCars'

answer(UsrInfoQry, () => ({ authStatus: '2', incomeStatus: '01' }))
answer(queryLoanCusFlag, () => ({ loanCusFlag: false }))
answer(userNum, () => ({ userNum: 2 }))
answer(inventoryListQuery, (page, { company }) => pageOf(company.productCode === 'STD' ? standardCars : [], page))
