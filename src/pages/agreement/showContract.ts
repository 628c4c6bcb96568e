import type { ContractPreview } from '@/api/orderForm'
import { navigateTo } from '@/platform/pages'

/** Shows the contract that a form would make. */
export const showContract = ({ eqbFileDownloadUrl: url }: ContractPreview) =>
  navigateTo('/pages/agreement/index', { url })
