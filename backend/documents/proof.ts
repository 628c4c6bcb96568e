/*
 * Offers the same few lines as an SVG picture and as a PDF, both fixed when requested. The routes
 * serve them, while proof and receipt give other code the addresses under which they are found.
 */
import { Hono } from 'hono'
import { wholeLink } from '../core/links'
import { textPdf } from './pdf'

const lines = ['交易成功', '付款方：安行名车（上海）有限公司', '金额与收款人见付款单据', '江苏苏商银行股份有限公司']
/**
 * Baselines lie 38 apart: 56, 94, 132 and 170, which fits the picture's height of 230.
 */
const text = lines.map((line, index) => `<text x="24" y="${56 + index * 38}">${line}</text>`).join('')
const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 230" font-family="sans-serif" font-size="17" fill="#2c3a4b"><path fill="#fff" d="M0 0h360v230H0z"/>${text}<circle cx="296" cy="168" r="38" fill="none" stroke="#d23c3c" stroke-width="3"/></svg>`

/**
 * Has to agree with the file names in the routes below and with where these are mounted, or the
 * links lead nowhere.
 */
const path = '/documents/proof/electronic-receipt'

/** What a bank writes about money that has moved, as a picture and as a document. */
export const proofRoutes = new Hono()
  .get('/electronic-receipt.svg', (c) => c.body(picture, 200, { 'Content-Type': 'image/svg+xml' }))
  .get('/electronic-receipt.pdf', (c) =>
    c.body(textPdf([['电子回单', ...lines]]), 200, { 'Content-Type': 'application/pdf' }),
  )

/**
 * Gives the bare path as well as the whole link; receipt has the link only.
 */
export const proof = () => ({ filePath: `${path}.svg`, fileUrl: wholeLink(`${path}.svg`) })
export const receipt = () => ({ fileUrl: wholeLink(`${path}.pdf`) })
