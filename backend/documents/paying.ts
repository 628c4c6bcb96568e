import { Hono } from 'hono'
import { html } from 'hono/html'
import { buttonStyle, documentOf, doneButton, tellFrame } from '.'
import { dues, leftOf, pay } from '../core/paying'

const field = 'box-sizing:border-box;width:100%;padding:10px;border:1px solid #dcdfe6;border-radius:8px;font:inherit'

/** The bank's own pages, of which the app knows only that they send a message in the end. */
const service = html`<p>本页由示例后端提供。</p>
  ${doneButton}`

/** What a buyer does in his bank's app or at a terminal: he enters the number that he was given, and pays. */
export const payingRoutes = new Hono()
  .get('/', (c) => {
    const payNo = c.req.query('payNo')?.replaceAll(' ', '')
    if (payNo) return c.redirect(`/documents/pay/${payNo}`)
    const form = html`<form>
      <input name="payNo" placeholder="收款账号或订单号" style="${field}" />
      <button style="${buttonStyle}">查询</button>
    </form>`
    return c.html(documentOf('付款', form))
  })
  .get('/service', (c) => c.html(documentOf('银行服务', service)))
  .on(['GET', 'POST'], '/:payNo', async (c) => {
    const due = dues.get(c.req.param('payNo'))
    if (!due) return c.html(documentOf('付款', '没有找到该订单，请核对号码。'), 404)
    const answer = c.req.method === 'POST' ? await c.req.parseBody() : {}
    const amount = Number(answer.amount) || 0
    if ('failed' in answer) {
      dues.delete(due.payNo)
      due.onFailed?.()
      return c.html(
        documentOf(
          due.title,
          html`<p>支付失败，可以关闭本页。</p>
            ${tellFrame}`,
        ),
      )
    }
    const isPaid = amount && pay(due, amount)
    const done = html`<p>已支付 ${amount.toFixed(2)} 元，可以关闭本页。</p>
      ${tellFrame}`
    const giveUp = due.onFailed
      ? html`<button name="failed" style="${buttonStyle};background:#8a9099">支付失败</button>`
      : ''
    const form = html`<form method="post">
      <input
        name="amount"
        inputmode="decimal"
        value="${leftOf(due).toFixed(2)}"
        ${due.isWhole ? 'readonly' : ''}
        style="${field}"
      />
      <button style="${buttonStyle}">确认支付</button>
      ${giveUp}
    </form>`
    const rest = html`${amount && !isPaid ? html`<p>金额有误，请重新输入。</p>` : ''}${form}`
    // Whoever waits for a payment that can't be made any more must get rid of it.
    const reason = due.amount ? due.closed?.() : undefined
    const over = reason
      ? html`<p>${reason}</p>
          <form method="post">${giveUp}</form>`
      : '已付清。'
    return c.html(documentOf(due.title, isPaid ? done : leftOf(due) ? rest : over))
  })
