/*
 * One handler shows the signing page and takes the signature. A GET shows the button or that it is
 * done; the button posts to the same address, and the POST signs before the page is built.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { buttonStyle, documentOf, tellFrame } from '.'
import { findSigner, sign } from '../core/signing'

const button = html`<form method="post"><button style="${buttonStyle}">确认签署</button></form>`

/** The page on which a signer signs, inside the app or in a browser of his own. */
export const signingRoutes = new Hono().on(['GET', 'POST'], '/:link', (c) => {
  // Looked up by the whole path, not by the link parameter alone.
  const found = findSigner(c.req.path)
  if (!found) return c.html(documentOf('链接已失效', '合同已取消，或已重新生成。'), 404)
  const { signing, signer } = found
  const signsNow = c.req.method === 'POST'
  if (signsNow) sign(found)
  // Read after signing, so that the page shows the status which that left.
  const { authName, signerTypeName: role, signStatus } = signer
  const who = html`<p>签署人：${authName ? `${authName}（${role}）` : role}</p>`
  // The frame is told only in answer to the signing itself, not when a signed page is opened
  // again.
  const done = html`<p>您已完成签署，可以关闭本页。</p>
    ${signsNow ? tellFrame : ''}`
  return c.html(documentOf(signing.contractName, html`${who}${signStatus === 'S' ? done : button}`))
})
