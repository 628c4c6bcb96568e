/*
 * Decides from an agreement's type, approval and signing state which next steps to offer. The
 * three actions are always returned, each with its own show flag, and the caller filters them. The
 * two applications exclude each other, because one is for deposits and the other for the rest.
 */
import type { SupplementaryContract } from '@/api/agreement'
import { signingOf, signingResults } from '@/dict/agreements'
import { contractFor } from '@/dict/contractTypes'
import { navigateTo } from '@/platform/pages'
import type { BottomAction } from '@/utils/bottomActions'

/** What may follow an agreement: the application for its fees, and a look at its signing. */
export function followUps(agreement: SupplementaryContract): BottomAction[] {
  const { carOrderNo, carBrand, vinNo, ordTaskId, contractId, contractName } = agreement
  const { contractBusiType, carAssessResult, signMethod, feeTaskId } = agreement
  // An unknown state becomes an empty string, which finds no label below, so the button reads
  // 查看签约().
  const signing = signingOf(agreement) ?? ''
  const isApproved = carAssessResult === 'S'
  // An agreement that has a fee task already can't get a second application from here.
  const mayApply = !feeTaskId && signing === 'S'
  const isDeposit = contractBusiType === contractFor.purchaseDeposit
  return [
    {
      name: '发起费用申请',
      icon: 'rmb-circle',
      show: mayApply && !isDeposit,
      handleClick: () =>
        navigateTo('/pages/orderDetail/otherFee/index', {
          carOrderNo,
          carBrand: carBrand || vinNo,
          contractId,
          contractName,
          ordTaskId,
        }),
    },
    {
      name: '预采定金申请',
      icon: 'rmb-circle',
      show: mayApply && isDeposit && isApproved,
      // This page expects the contract's name under another key, replContractName.
      handleClick: () =>
        navigateTo('/pages/orderDetail/otherFee/PurcReq', {
          carOrderNo,
          carBrand: vinNo,
          contractId,
          replContractName: contractName,
        }),
    },
    {
      name: `查看签约(${signingResults[signing]?.[0] ?? ''})`,
      icon: 'eye',
      show: isApproved && signMethod === 'ONLINE',
      handleClick: () => navigateTo('/pages/orderDetail/supplementAgreement/signDetail', { ordTaskId, contractId }),
    },
  ]
}
