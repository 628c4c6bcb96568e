import { Hono } from 'hono'
import { findContract } from '../core/signing'
import { textPdf } from './pdf'

export const contractAddress = (contractId: string) =>
  `/merchant/test-api/kvrs/car/contract/preview?contractId=${contractId}`

/** A contract tells its name and who signs it; the rest is written by the signing service. */
function textOf(contractId: string) {
  const { contractName = '合同', signers = [] } = findContract(contractAddress(contractId)) ?? {}
  return [
    [
      contractName,
      `合同编号：${contractId}`,
      ...signers.map(({ signerTypeName, authName }) => `${signerTypeName}：${authName}`),
      '',
      '本文件由示例后端提供。正式合同的条款由签约服务生成。',
    ],
    ['签署', ...signers.map((signer) => `${signer.authName}：${signer.signStatus === 'S' ? '已签署' : '待签署'}`)],
  ]
}

/** Contracts as documents, which are opened by their address, without a token. */
export const contractRoutes = new Hono().get('/preview', (c) => {
  const contractId = c.req.query('contractId')
  if (!contractId) return c.notFound()
  return c.body(textPdf(textOf(contractId)), 200, { 'Content-Type': 'application/pdf' })
})
