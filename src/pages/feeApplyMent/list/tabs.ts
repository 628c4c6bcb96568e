/** How far applications have come, and what their sum is called. */
export const tabs = [
  { name: '全部', value: '', sum: '总金额:' },
  { name: '审核中', value: 'P', sum: '审核中总额:' },
  { name: '待打款', value: 'TO_PAY', sum: '待打款总额:' },
  { name: '打款成功', value: 'S', sum: '已打款总额:' },
  { name: '已拒绝/取消', value: 'REFUSE', sum: '拒绝/取消总额:' },
]
