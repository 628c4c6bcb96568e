/*
 * Opens real pages of the app with long lists whose API calls are answered from local rows, and
 * checks that changes reach the rows on screen without moving the reader or leaving rows out. The
 * answers close over variables, so a test changes the data by assigning to them between requests.
 * An answer has to be in place before openApp, since the page may ask as it opens.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pageOf } from '@backend/core/lists'
import { answerInstead, openApp } from '@tests/app'
import { confirmDialog } from '@tests/form'
import { bookJrnList, type JournalLine } from '@/api/bookkeeping'
import { materialListQryPage } from '@/api/document'
import { draftDelete, queryDraftList } from '@/api/draft'
import { deleteRecInfo, recListQuery } from '@/api/feePayee'
import { deleteFrqtCust, frqtCustList } from '@/api/frequentCustomer'
import { inventoryListQuery, type StockCar } from '@/api/inventory'
import { type PageRequest, pageWith } from '@/api/paging'
import { deletePartner, list as partners } from '@/api/partner'
import { type AuditTask, ordAuditTaskList } from '@/api/workflow'
import { navigateBack, navigateTo } from '@/platform/pages'

/**
 * The ids are strings from '1' on, as the tests put them into the names they look for.
 */
const rowsTo = (last: number) => Array.from({ length: last }, (_, index) => ({ id: `${index + 1}` }))

const scroller = () => document.querySelector('.page.shown .scroll')!
const text = (name: string) => page.getByText(name, { exact: true })

/** Scrolls until this row has come. */
const scrollTo = (name: string) =>
  expect
    .poll(() => (scroller().scrollTo(0, scroller().scrollHeight), text(name).query()), { interval: 20 })
    .toBeTruthy()

test.each(['accountMent/runningWater', 'carMent/carMentList/index', 'accountMent/carSelect'])(
  'far down, %s shows what was changed, though it draws its rows together',
  async (route) => {
    // Read anew in each answer, so assigning it later changes all rows of the requests that
    // follow.
    let state = '在库'
    const line = { dealTime: '2026-02-03 10:00:00', feeTyp: 'PAY' }
    const lines = rowsTo(300).map(({ id }) => ({ ...line, id }) as JournalLine)
    answerInstead(bookJrnList, (request) =>
      pageOf(
        lines.map((line) => ({ ...line, feeNm: line.id + state })),
        request,
      ),
    )
    const carOf = ({ id }: { id: string }) => ({ carId: id, carOrderNo: id, carBrand: id + state }) as StockCar
    answerInstead(inventoryListQuery, (request) => pageOf(rowsTo(300).map(carOf), request))
    await openApp(`/pages/${route}`)
    await scrollTo('150在库')
    // Scrolling to the end may have left this row out of sight; it has to be in view as the place
    // that is returned to.
    text('150在库').element().scrollIntoView()
    await navigateTo('/pages/user/set/set')
    state = '已售'
    await navigateBack()
    await expect.element(text('150已售')).toBeVisible()
  },
)

// The last column tells whether the page asks for confirmation before it deletes; an empty string
// skips that step.
test.each([
  ['pagesStandard/signMent/oftenClient/list', frqtCustList, deleteFrqtCust, 'asks'],
  ['orderDetail/otherFee/collList', recListQuery, deleteRecInfo, ''],
  ['carProcurement/draftList', queryDraftList, draftDelete, 'asks'],
  ['carProcurement/partInfo/partCommonList', partners, deletePartner, 'asks'],
] as [string, typeof frqtCustList, typeof deleteFrqtCust, string][])(
  'whoever deletes a row of %s keeps his place',
  async (route, asked, remove, asks) => {
    // The same text stands in both fields, so one search by text serves each of the four pages.
    let rows = rowsTo(60).map(({ id }) => ({ id, name: `客户${id}`, draftTitle: `客户${id}` }))
    answerInstead(asked, (request) => pageOf(rows, request))
    // Later pages come from the shortened rows; void makes the call answer nothing.
    answerInstead(remove, ({ id }) => void (rows = rows.filter((row) => row.id !== id)))
    await openApp(`/pages/${route}`)
    await scrollTo('客户51')
    const card = page.getByRole('article').filter({ has: text('客户50') })
    await card.getByText('删除').click()
    if (asks) await confirmDialog()
    await expect.element(card).not.toBeInTheDocument()
    // 客户51 moves up into the place of the deleted row, so it must be in view without further
    // scrolling.
    await expect.element(text('客户51')).toBeInViewport()
  },
)

test.each(['docManagement/index', 'procurementPayment/list'])(
  'what somebody else deals with leaves no row of %s out',
  async (route) => {
    let rows = rowsTo(25)
    const answerOf = (request: PageRequest) => {
      const answer = pageOf(rows, request)
      // The first answer still has all 25 rows, later ones lack the first. With ten to a page,
      // page 2 would then start at 12 and skip 11.
      rows = rowsTo(25).slice(1)
      return answer
    }
    const carOf = ({ id }: { id: string }) => ({ carOrderNo: id, carBrand: `车${id}` })
    const taskOf = ({ id }: { id: string }) => ({ flowTaskId: id, carModel: `车${id}` }) as AuditTask
    answerInstead(materialListQryPage, (request) => pageWith(answerOf(request), carOf))
    answerInstead(ordAuditTaskList, (request) => pageWith(answerOf(request), taskOf))
    await openApp(`/pages/${route}`)
    await scrollTo('车25')
    const listed = page.getByRole('heading', { name: /^车/ }).elements()
    // Row 1 is expected too, although it has gone, and the order must hold.
    expect(listed.map(({ textContent }) => textContent)).toEqual(rowsTo(25).map(({ id }) => `车${id}`))
  },
)
