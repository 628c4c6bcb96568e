import { Hono } from 'hono'
import { html } from 'hono/html'
import { documentOf } from '.'
import { wallets } from '../core/wallets'

const button = (name: string, label: string, color = '#0271fd') =>
  html`<button
    name="${name}"
    style="width:100%;margin-top:12px;padding:12px;border:0;border-radius:8px;font:inherit;font-size:16px;color:#fff;background:${color}"
  >
    ${label}
  </button>`

/** Any message tells the app's frame that its user is done. */
const tellFrame = html`<script>
  parent.postMessage('done', '*')
</script>`

/** The bank's page for the holder of an account, who opens it there first. */
export const walletRoutes = new Hono().on(['GET', 'POST'], '/:key', async (c) => {
  const wallet = wallets.get(c.req.param('key'))
  if (!wallet) return c.html(documentOf('链接已失效', '请返回后重新打开。'), 404)
  const answer = c.req.method === 'POST' ? await c.req.parseBody() : {}
  const who = html`<p>账户名称：${wallet.name}</p>`
  if ('done' in answer) return c.html(documentOf('电子账户', html`${who}${tellFrame}`))
  if (wallet.isOpening()) {
    const isOpen = 'open' in answer
    if (isOpen || 'failed' in answer) {
      wallet.onEnd(isOpen)
      return c.html(documentOf(isOpen ? '开户成功' : '开户失败', html`${who}${tellFrame}`))
    }
    const form = html`<form method="post">
      ${button('open', '确认开户')}${button('failed', '开户失败', '#8a9099')}
    </form>`
    return c.html(documentOf('开通电子账户', html`${who}${form}`))
  }
  return c.html(
    documentOf(
      '电子账户',
      html`${who}
        <form method="post">${button('done', '完成')}</form>`,
    ),
  )
})
