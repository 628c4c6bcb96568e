/*
 * Leads the holder through opening an account on one address. The wallet found by its key decides
 * what is shown: a closing page if it isn't opening, else the form, and after a POST the outcome,
 * which goes to the wallet's onEnd first.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { buttonStyle, documentOf, doneButton, tellFrame } from '.'
import { wallets } from '../core/wallets'

/**
 * A browser sends only the name of the button that was pressed.
 */
const form = html`<form method="post">
  <button name="open" style="${buttonStyle}">确认开户</button>
  <button name="failed" style="${buttonStyle};background:#8a9099">开户失败</button>
</form>`

/** The bank's page for the holder of an account, who opens it there first. */
export const walletRoutes = new Hono().on(['GET', 'POST'], '/:key', async (c) => {
  const wallet = wallets.get(c.req.param('key'))
  if (!wallet) return c.html(documentOf('链接已失效', '请返回后重新打开。'), 404)
  const page = (title: string, rest: typeof form) =>
    c.html(
      documentOf(
        title,
        html`<p>账户名称：${wallet.name}</p>
          ${rest}`,
      ),
    )
  // Comes before the body is read, so a late POST can't reach onEnd once the wallet is no longer
  // opening.
  if (!wallet.isOpening()) return page('电子账户', doneButton)
  const answer = c.req.method === 'POST' ? await c.req.parseBody() : {}
  // The buttons have no value, so the presence of the name counts, not its content.
  const isOpen = 'open' in answer
  if (!isOpen && !('failed' in answer)) return page('开通电子账户', form)
  wallet.onEnd(isOpen)
  return page(isOpen ? '开户成功' : '开户失败', tellFrame)
})
