import { Hono } from 'hono'
import { html } from 'hono/html'

const titles: Record<string, string> = {
  service: '服务协议',
  privacy: '隐私协议',
  relevance: '关联方服务共享说明',
  'sdk-catalogue': '第三方API接口及SDK目录',
  'consent-car-condition': '个人信息处理同意书（车况报告）',
  'consent-insurance-claims': '个人信息处理同意书（出险查询）',
  'consent-maintenance': '个人信息处理同意书（维保查询）',
}

export const documentOf = (title: string, text: string | ReturnType<typeof html>) =>
  html`<!doctype html>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <body style="margin:24px 20px;font:15px/1.7 sans-serif;color:#1f2329">
      <h1 style="font-size:20px">${title}</h1>
      <div>${text}</div>
    </body>`

/** What buttons look like, where nothing but the document itself brings a style. */
export const buttonStyle =
  'width:100%;margin-top:12px;padding:12px;border:0;border-radius:8px;font:inherit;font-size:16px;color:#fff;background:#0271fd'

/** Any message tells the app's frame that its user is done. */
export const tellFrame = html`<script>
  parent.postMessage('done', '*')
</script>`
export const doneButton = html`<button style="${buttonStyle}" onclick="parent.postMessage('done', '*')">完成</button>`

/** Where the service publishes its legal documents; their texts are its own. */
export const documentRoutes = new Hono()

const invoice = `<?xml version="1.0" encoding="UTF-8"?>
<invoice>
  <number>25312000000012345678</number>
  <seller>上海安行二手车经纪有限公司</seller>
  <amount currency="CNY">158000.00</amount>
</invoice>`

documentRoutes.get('/sample.xml', (c) => c.body(invoice, 200, { 'Content-Type': 'text/xml' }))

documentRoutes.get('/:file', (c) => {
  const title = titles[c.req.param('file').replace('.html', '')]
  if (!title) return c.notFound()
  return c.html(documentOf(title, '本页由示例后端提供。正式版本的协议内容由 Trelvo 服务方发布。'))
})
