import { orUnknown } from '@/api/refusal'
import type { SigningRecord } from '@/api/signing'
import { contractCollInfo } from '@/api/standardCollection'
import { contractPayInfo } from '@/api/standardPayment'
import { moneyMoved } from '@/utils/dealWarnings'

/** Money that has moved on the strength of a contract goes with it. */
export function cancelQuestion({ coFlg, payFlag }: Pick<SigningRecord, 'coFlg' | 'payFlag'>) {
  if (coFlg === 'N') return '是否取消此次电子签约'
  const money = payFlag === 'PAY' ? '付款' : '收款'
  return `已使用该协议创建了一笔电子账户${money}，取消该协议将一并取消基于该协议的${money}，请再次确认`
}

const voidQuestion =
  '点击确认后，原协议与收/付款将作废，请再次确认!协议作废后可重新签署并收/付款。作废的协议和收/付款可前往车辆详情的采购信息或销售信息查看'

type Agreement = Pick<SigningRecord, 'typ' | 'carOrderNo' | 'bizNo'>

/** What has been paid for a contract doesn't come back by itself. */
async function readMoney({ typ, ...agreement }: Agreement) {
  if (typ === '04') return moneyMoved({ 已收: (await contractCollInfo(agreement)).receivedAmount }, '作废后需退还')
  return moneyMoved({ 已付: (await contractPayInfo(agreement)).paidAmount }, '作废后需追回')
}

export async function readVoidQuestion({ typ, carOrderNo, bizNo }: Agreement) {
  const money = await orUnknown(readMoney({ typ, carOrderNo, bizNo }))
  const first = money === undefined ? '款项未能读取，作废前请核对。' : money
  return [first, voidQuestion].filter(Boolean).join('\n')
}
