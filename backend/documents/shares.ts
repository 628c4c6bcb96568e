import { Hono } from 'hono'
import { html } from 'hono/html'
import { documentOf } from '.'
import { stockOf } from '../cars/stock'
import { carsOfShare, type Share, shares, storeName, visit } from '../shares/links'

/** Shares are addressed like pages of an app, whose server sees nothing of that. */
const start = html`<script>
  const shareId = new URLSearchParams(location.hash.split('?')[1]).get('shareId')
  location.replace('/documents/share/' + encodeURIComponent(shareId))
</script>`

const carsIn = (share: Share) =>
  carsOfShare(share).map((car) => {
    const { sharedReports = [] } = stockOf(car)
    return html`<p>
      ${car.carBrand}<br />
      ${car.networkPrice ? `${car.networkPrice}万元` : '价格面议'}
      ${sharedReports.length ? html`<br />附${sharedReports.length}份车况报告` : ''}
    </p>`
  })

/** What visitors of a share see; the service's own pages are part of its website and of the mini program. */
export const shareRoutes = new Hono()
  .get('/:shareId', (c) => {
    const share = shares.get(c.req.param('shareId'))
    if (!share) return c.html(documentOf('分享', '分享内容不存在'), 404)
    visit(share)
    return c.html(documentOf(storeName(share), html`${carsIn(share)}`))
  })
  .get('/*', (c) => c.html(start))
