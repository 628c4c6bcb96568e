/*
 * Derives the invoices of a car from its order: one for the purchase once the car is ready to
 * sell, one for the sale once selling has begun. Candidates are filtered by how far the order has
 * come, then given a number, a state and a drawn picture. The index of the order alone varies the
 * states and the missing files, so the same order and index give the same invoices.
 */
import type { OrderInvoice } from '@/api/orderInvoice'
import type { FileRecord } from '@/api/files'
import { at } from '@/dict/orderStatus'
import type { Order } from '../cars/record'
import { reached } from '../cars/status'

interface KeptInvoice extends OrderInvoice {
  carOrderNo: string
  files: FileRecord[]
}

const titles = { PURC: '二手车采购发票', SELL: '二手车销售统一发票' }

function invoicePicture({ id, invoiceSource, invoiceAmt }: OrderInvoice, { carBrand, vinNo }: Order) {
  // The four rows are 28 apart from y = 76 on, which puts each between the ruled lines at 52, 84,
  // 112, 140 and 182. A fifth row would fall below the frame.
  const rows = [`发票号码 ${id}`, carBrand, `车架号 ${vinNo}`, `价税合计 ¥${Number(invoiceAmt).toFixed(2)}`]
  const text = rows.map((row, place) => `<text x="24" y="${76 + place * 28}">${row}</text>`).join('')
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 200" font-family="sans-serif" font-size="12" fill="#7a4a21"><path fill="#fffdf6" d="M0 0h360v200H0z"/><text x="180" y="34" text-anchor="middle" font-size="18">${titles[invoiceSource]}</text><path fill="none" stroke="#b98a5a" d="M14 52h332v130H14zM14 84h332M14 112h332M14 140h332"/><ellipse cx="290" cy="150" rx="40" ry="24" fill="none" stroke="#d23c3c" stroke-width="2"/><text x="290" y="154" text-anchor="middle" fill="#d23c3c">发票专用章</text>${text}</svg>`
  // Encoding is needed because the colours contain "#", which would otherwise end the data address
  // and start a fragment.
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}

const issued = '04'
/** Most invoices are issued; of two others each state occurs too. */
const states = '04 01 04 02 04 03 05 04 06 07 08'.split(' ')

/** The invoices of a car's purchase and sale. Some issued ones have come without their file. */
export const sampleInvoices = (order: Order, index: number) =>
  [
    { invoiceSource: 'PURC' as const, invoiceAmt: order.purcPrice, isThere: reached(order, at.toSell) },
    { invoiceSource: 'SELL' as const, invoiceAmt: order.sale?.buyerPrice ?? 0, isThere: reached(order, at.selling) },
  ]
    .filter(({ isThere }) => isThere)
    .map(({ invoiceSource, invoiceAmt }, place): KeptInvoice => {
      // The place counts the invoices left after filtering. For a car CAR1001 the purchase gets
      // FP10010 and the sale FP10011.
      const id = `FP${order.carId.slice(3)}${place}`
      // The sale is four states further on than the purchase: at index 1 they get '01' and '03'.
      // The remainder wraps round after eleven.
      const invoice = { id, invoiceSource, invoiceAmt, invoiceStatus: states[(index + place * 4) % states.length]! }
      const address = invoicePicture(invoice, order)
      // An issued invoice lacks its file at each fifth index: at index 0 both are '04' and neither
      // has one, while at index 7 the purchase is '04' and has it.
      const hasFile = invoice.invoiceStatus === issued && index % 5 !== 0
      const files = [
        { fileType: '1042', filePathVoList: [{ filePath: `sample/${id}.jpg`, ossFilePathList: [address, address] }] },
      ]
      return { ...invoice, carOrderNo: order.carOrderNo, files: hasFile ? files : [] }
    })
