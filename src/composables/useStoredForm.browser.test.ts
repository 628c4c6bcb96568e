/*
 * Checks that a form does not undo what somebody else stored while it was open. For each entry of
 * `forms`, `find` picks or creates a record and gives its page along with functions that read and
 * store it without that page. One test types a change, stores another behind the page's back and
 * submits twice: the first submission is held back with a notice, the second must leave both
 * changes stored. Another lets the reading before the submission come back empty. The last three
 * tests cover choices made with checkboxes and a form in which nothing was typed.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { orders } from '@backend/cars/store'
import { preSales } from '@backend/preSales/store'
import { parties } from '@backend/signings/parties'
import { roles } from '@backend/sample/roles'
import { staff } from '@backend/sample/staff'
import { openApp } from '@tests/app'
import { opens, row, tap, type } from '@tests/form'
import { carInfoUpdate, queryDetail } from '@/api/carInfo'
import { customerDetail, customerEdit, customerList } from '@/api/customer'
import { compFeeDetail, compFeeList, compFeeUpdate } from '@/api/fee'
import { addRecInfo, feeRecDetailQuery, modifyRecInfo, recListQuery } from '@/api/feePayee'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { detailQueryNew, qryOrdInstallmentInfo } from '@/api/fullRecord'
import { getOperDetail, modifyOper } from '@/api/operator'
import { checkConfigQuery, checkConfigSet } from '@/api/inventory'
import { editCarCustomerSource, installmentInfoUpdate } from '@/api/orderChange'
import { copartnerRecInfoAdd, copartnerRecInfoDetailQuery, copartnerRecInfoModify, edit, list } from '@/api/partner'
import { detailPayee, editPayee, insertPayee, receListPayee } from '@/api/payee'
import { carBookRecInfoUpt, preSellDetail, preSellUpdate, qryBookRecInfoDetail } from '@/api/preSale'
import { editRemark, selectRemarkList } from '@/api/property'
import { maintainDetail } from '@/api/recondition'
import { editAppUserRole, roleQueryDetail } from '@/api/role'
import { priceTagInfo, qryShare, saveCarDispList, updateShare } from '@/api/share'
import { queryBuyerOne, querySellerOne, saveBuyer, saveSeller } from '@/api/signingParty'
import { at } from '@/dict/orderStatus'
import { ask, navigateTo } from '@/platform/pages'

/** A record that two people change at once, one of them on its page. */
interface Stored<R extends object = object> {
  route: string
  /** begins to edit it */
  edit?: string
  /**
   * Goes to `navigateTo` as its third argument, for a page that is handed its record instead of
   * finding it by an id in the route.
   */
  handOver?: object
  /**
   * Asks anew on every call, so it tells what is stored now and not what the page shows.
   */
  read: () => Promise<R>
  /**
   * Takes the whole record, which is why the test spreads a fresh reading before it adds the other
   * person's fields.
   */
  save: (record: R) => Promise<unknown>
}
/**
 * A `save` for one kind of record does not fit a type whose `save` takes any object. Each entry is
 * therefore checked against its own record type here, and widened afterwards to fit the table.
 */
const stored = <R extends object>(record: Stored<R>) => record as unknown as Stored

interface Form {
  /** begins with what its record is called */
  name: string
  /**
   * The user that `openApp` starts with. Entries that pick a record by company look in C1002 where
   * this is set, and in C1001 otherwise.
   */
  as?: 'standard'
  find: () => Promise<Stored> | Stored
  /** what the user types into which row, and what somebody else stores meanwhile */
  label: string
  /**
   * Holds a single field: its value is typed into the row `label`, and the same object is compared
   * with the stored record.
   */
  own: Record<string, string>
  /**
   * Must not name the field of `own`, as the two changes could not both be stored then.
   */
  other: Record<string, unknown>
  /**
   * Text of the button that submits, "提交" if left out.
   */
  send?: string
  /** the page is not left once all is stored */
  stays?: true
}

const firstPage = { pageNum: 1, pageSize: 10 }

const payee = { name: '宋嘉禾', accountNo: '6222021001123456789', bank: '中国工商银行', level: 'SIMPLE' } as const
/** Another person's correction of his card, which this one's of his name must not undo. */
const ofPayee = { own: { name: '宋佳禾' }, other: { accountNo: '6222021001123456780' } }

/** The payee of a purchase, in one of the forms that change him. */
async function payeeIn(form: string, kind = '01') {
  // The payee is created first and his id is then taken from the list of the same order.
  await insertPayee({ ...payee, orderNo: 'K1', kind, phone: '13916620418', idCardNo: '310105198503162412' })
  const { id } = (await receListPayee({ orderNo: 'K1' })).content[0]!
  return stored({ route: `/pages/${form}?id=${id}&type=01`, read: () => detailPayee(id), save: editPayee })
}

const forms: Form[] = [
  {
    name: '角色',
    as: 'standard',
    find() {
      const { roleId } = roles.find(({ compId, roleType }) => compId === 'C1002' && roleType === '04')!
      const route = `/pages/pagesStandard/personCenter/roleMent/addrole?roleId=${roleId}`
      return stored({ route, read: () => roleQueryDetail(roleId), save: editAppUserRole })
    },
    label: '角色名称',
    own: { roleName: '夜班店员' },
    other: { status: '1' },
  },
  {
    name: '账号',
    as: 'standard',
    find() {
      // The account already has role 202, so storing 202 and 203 below adds a role to it.
      const { carUsrId } = staff.find(({ compId, roleIds }) => compId === 'C1002' && roleIds.includes('202'))!
      const route = `/pages/pagesStandard/personCenter/operatorMng/operatorEdit?back=edit&carUsrId=${carUsrId}`
      return stored({ route, read: () => getOperDetail({ carUsrId }), save: modifyOper })
    },
    label: '备注',
    own: { remark: '周末值班' },
    other: { roleIds: ['202', '203'] },
    send: '确 定',
  },
  {
    name: '客户',
    async find() {
      const { custNo } = (await customerList(firstPage)).content[0]!
      const route = `/pages/purcSellMatch/customer/index?type=edit&custNo=${custNo}`
      return stored({ route, read: () => customerDetail(custNo), save: customerEdit })
    },
    label: '客户姓名',
    own: { custNm: '顾晓雯' },
    other: { custAddr: '虹桥路 8 号' },
    send: '确定',
  },
  {
    name: '分期信息',
    async find() {
      const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.done)!
      const route = `/pages/viewDetails/installmentInfo?carOrderNo=${carOrderNo}`
      // The order number is put next to what was read, because `save` gets this object back and
      // has to know the order.
      const read = async () => ({ ...(await qryOrdInstallmentInfo({ carOrderNo })), carOrderNo })
      // Instalments are switched on before the page opens, since an order need not have any.
      await installmentInfoUpdate({ carOrderNo, installmentFlg: 'Y' })
      return stored({ route, read, save: installmentInfoUpdate })
    },
    label: '分期期数',
    own: { installmentPeriods: '24' },
    other: { downPayment: '20000' },
  },
  {
    name: '车辆来源',
    find() {
      const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.done)!
      const route = `/pages/viewDetails/updateSource?type=purc&carOrderNo=${carOrderNo}`
      // Only the purchase part of the full record is compared and changed; the order number is
      // added for `save`.
      const read = async () => ({ ...(await detailQueryNew({ carOrderNo })).ordPurcInfoVo, carOrderNo })
      return stored({ route, read, save: editCarCustomerSource })
    },
    label: '车辆来源备注',
    own: { purcCarSourceRemark: '年底批量退役' },
    other: { purcCarSourceId: '102' },
    send: '确认',
  },
  {
    name: '预售单',
    find() {
      const { carBookOrdNo } = preSales.find(({ compId, status }) => compId === 'C1001' && status === 'BOOKED')!
      const route = `/pages/preSellAdd/preSellAdd?carBookOrdNo=${carBookOrdNo}`
      return stored({ route, edit: '编辑预售', read: () => preSellDetail({ carBookOrdNo }), save: preSellUpdate })
    },
    label: '购车人姓名',
    own: { name: '顾晓雯' },
    other: { remark: '周末提车' },
  },
  {
    name: '收款',
    find() {
      // Receipts are kept inside their pre-sales, so the company is filtered there before the
      // receipts are gathered into one list.
      const all = preSales
        .filter(({ compId }) => compId === 'C1001')
        .flatMap(({ recInfoRspVoList }) => recInfoRspVoList)
      const { ordNo } = all.find(({ status, cnlOrdNo }) => status === 'REC_DONE' && !cnlOrdNo)!
      const route = `/pages/preSellManager/preSellPayee/preSellPayee?ordNo=${ordNo}`
      return stored({
        route,
        edit: '编辑收款信息',
        read: () => qryBookRecInfoDetail({ ordNo }),
        save: carBookRecInfoUpt,
      })
    },
    label: '备注',
    own: { remark: '现金' },
    other: { recTyp: 'SERVICE' },
  },
  {
    name: '常用客户',
    as: 'standard',
    async find() {
      const { id } = (await frqtCustList(firstPage)).content[0]!
      return stored({
        route: `/pages/pagesStandard/signMent/oftenClient/addOften?id=${id}`,
        // The client is taken out of the reply around him, so that `own` and `other` can be
        // compared with his fields directly.
        read: async () => (await qryFrqtCust({ id, perTyp: '04' })).pubFrqtCustRspVo!,
        // Files are read as part of the client but stored beside him under another name. A client
        // without files is sent with an empty list.
        save: ({ kvrsFileRespVos = [], ...client }) =>
          saveTraPubFrqtCust({ perTyp: '04', frqtCustSaveReqVo: client, kvrsFileDtoList: kvrsFileRespVos }),
      })
    },
    label: '联系电话',
    own: { phone: '13916620418' },
    other: { name: '顾晓雯' },
  },
  {
    name: '售车人信息',
    as: 'standard',
    find() {
      const { carOrderNo, id } = [...parties.values()].find(({ typ }) => typ === '03')!
      return stored({
        route: `/pages/pagesStandard/signMent/sellPerson/index?carOrderNo=${carOrderNo}&traderPersonId=${id}`,
        read: async () => (await querySellerOne({ carOrderNo }))!,
        // The files go beside the seller here too, and the order number travels in an object of
        // its own.
        save: ({ kvrsFileRespVos: kvrsFileDtoList = [], ...signSaleVo }) =>
          saveSeller({ ordBizStandardReqVo: { carOrderNo }, signSaleVo, kvrsFileDtoList }),
      })
    },
    label: '售车人名称',
    own: { sellerName: '顾晓雯' },
    other: { sellerTel: '13862107733' },
    send: '直接提交',
  },
  {
    name: '购车人信息',
    as: 'standard',
    find() {
      const { carOrderNo, id } = [...parties.values()].find(({ typ }) => typ === '04')!
      return stored({
        route: `/pages/pagesStandard/signMent/collPerson/index?carOrderNo=${carOrderNo}&traderPersonId=${id}`,
        read: async () => (await queryBuyerOne({ carOrderNo }))!,
        // Same split as for the seller, with the buyer's fields under `carSellApplyReqDto`.
        save: ({ kvrsFileRespVos: kvrsFileDtoList = [], ...carSellApplyReqDto }) =>
          saveBuyer({ ordBizStandardReqVo: { carOrderNo }, carSellApplyReqDto, kvrsFileDtoList }),
      })
    },
    label: '联系地址',
    own: { address: '虹桥路 8 号' },
    other: { perPhone: '13916620418' },
    send: '直接提交',
  },
  {
    name: '车辆资料',
    as: 'standard',
    find() {
      const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1002' && ordSts === at.toSell)!
      return stored({
        route: `/pages/pagesStandard/carInfoMent/carAdd/index?carOrderNo=${carOrderNo}`,
        read: () => queryDetail({ carOrderNo }),
        save: (car) => carInfoUpdate({ ...car, carBizScene: 'CAR_UPT' }),
      })
    },
    label: '车辆编码',
    own: { carCustomCode: 'B12' },
    other: { engineNo: 'B48-9021' },
  },
  {
    name: '整备单',
    find() {
      // Orders without work orders count as having an empty list, so that the flattening does not
      // fail on them.
      const works = orders.filter(({ compId }) => compId === 'C1001').flatMap(({ workOrders = [] }) => workOrders)
      const work = works.find(({ status }) => status === 'MT_PROCESSING')!
      work.auditStatus = 'F'
      const { mtNo } = work
      const route = `/pages/orderDetail/carFeeHost/index?mtNo=${mtNo}`
      // Writes into the sample store's own object instead of calling the API, so the next
      // `maintainDetail` finds the change.
      const save = async (changed: object) => void Object.assign(work, changed)
      return stored({ route, edit: '编辑整备单', read: () => maintainDetail({ mtNo }), save })
    },
    label: '整备备注',
    own: { remark: '周末提车' },
    other: { exceptEndTime: '20270101' },
  },
  {
    name: '门店信息',
    find: () =>
      stored({
        route: '/pages/shareSet/index',
        read: qryShare,
        // The files get an empty list if the record that was read has none.
        save: ({ kvrsFileDtoList = [], ...store }) => updateShare({ ...store, kvrsFileDtoList }),
      }),
    label: '门店简称',
    own: { mercShortName: '安行虹桥' },
    other: { carMercAddress: '虹桥路 8 号' },
    send: '保存',
    stays: true,
  },
  {
    ...ofPayee,
    name: '收款人 of a purchase',
    find: () => payeeIn('carProcurement/morePayee'),
    label: '收款人户名',
  },
  {
    ...ofPayee,
    name: '收款人 of an order',
    find: () => payeeIn('orderDetail/payCollPerson'),
    label: '收款人户名',
    send: '提交修改',
  },
  {
    ...ofPayee,
    name: '收款人 of a small dealer',
    as: 'standard',
    find: () => payeeIn('pagesStandard/payMent/payAdd/feeList/morePayee', '02'),
    label: '收款人姓名',
  },
  {
    ...ofPayee,
    name: '收款人 of fees',
    async find() {
      await addRecInfo(payee)
      // The id is looked up by name in a long page of the list, as the new payee need not be among
      // the first ten.
      const { id } = (await recListQuery({ pageNum: 1, pageSize: 100 })).content.find(
        ({ name }) => name === payee.name,
      )!
      const route = `/pages/orderDetail/otherFee/addCollPerson?id=${id}`
      return stored({ route, read: () => feeRecDetailQuery({ id }), save: modifyRecInfo })
    },
    label: '收款人姓名',
    send: '确定',
  },
  {
    ...ofPayee,
    name: '收款人 of a partner',
    async find() {
      // Adding a payee gives his id at once here, so no list has to be searched.
      const { id } = await copartnerRecInfoAdd(payee)
      const route = `/pages/carProcurement/partInfo/addCollPerson?id=${id}`
      return stored({ route, read: () => copartnerRecInfoDetailQuery({ id }), save: copartnerRecInfoModify })
    },
    label: '收款人姓名',
    send: '确定',
  },
  {
    name: '合伙人',
    async find() {
      // Serves both to pick the partner and to read him again. Reading takes the first OUTER
      // partner of the list, so this relies on the order staying the same after a change.
      const partners = async () =>
        (await list(firstPage)).content.filter(({ copartnerTyp }) => copartnerTyp === 'OUTER')
      const [partner] = await partners()
      const route = '/pages/carProcurement/partInfo/editPartner'
      return stored({ route, handOver: { partner }, read: async () => (await partners())[0]!, save: edit })
    },
    label: '联系电话',
    own: { phone: '13916620418' },
    other: { name: '顾晓雯' },
    send: '确定',
  },
  {
    name: '费用项',
    as: 'standard',
    async find() {
      // Picked among the items of type INCOME, so that PAY is a real change.
      const { id } = (await compFeeList({ ...firstPage, feeTyp: 'INCOME' })).content[0]!
      const route = `/pages/pagesStandard/carInfoMent/carDetail/carFeeAdd/feeAdd?id=${id}`
      return stored({ route, read: () => compFeeDetail(id), save: compFeeUpdate })
    },
    label: '费用项名称',
    own: { feeNm: '代驾费' },
    other: { feeTyp: 'PAY' },
    send: '确 定',
    stays: true,
  },
]

// For the role, "夜班店员" is typed while status 1 is stored elsewhere. The first tap stores nothing
// and brings the notice; the second must leave both the new name and status 1.
test.each(forms)('$name: what two people change at once is both stored', async (form) => {
  const { as, find, label, own, other, send = '提交', stays } = form
  await openApp('/pages/index/index', { as })
  const { route, handOver, edit, read, save } = await find()
  await navigateTo(route as '/pages/index/index', {}, handOver as never)
  if (edit) await tap(edit)
  await type(label, Object.values(own)[0]!)
  // Comes after the typing, when the page has already loaded the older record. Done before the
  // page opens, it would leave nothing newer to notice.
  await save({ ...(await read()), ...other })
  await tap(send)
  // The notice begins with the first word of the name; what follows the space, as in "收款人 of
  // fees", only tells the entries apart.
  await expect.element(page.getByText(`${form.name.split(' ')[0]}已有变化，请在最新内容上修改`)).toBeVisible()
  // The submission that met a newer record must not have stored the typed value.
  expect(await read()).not.toMatchObject(own)
  // The typed text has to survive the new reading, or the second tap would send the other person's
  // version alone.
  await expect.element(row(label).getByRole('textbox')).toHaveValue(Object.values(own)[0]!)
  await tap(send)
  // Polled, because the tap does not wait until the record is stored.
  await expect.poll(read).toMatchObject({ ...other, ...own })
  // An entry with `edit` starts from a page that shows the record, so a return to the index page
  // is not expected there.
  if (!edit && !stays) await opens('pages/index/index')
})

/** From now on the back end has nothing to say to what this asks for. */
async function answerNothing(read: () => Promise<unknown>) {
  // Kept before the spy takes its place; the replacement below would call itself if it used
  // `window.fetch`.
  const send = window.fetch
  const calls = vi.spyOn(window, 'fetch')
  // A trial run that shows which address `read` asks. If it makes several requests, the last one
  // counts.
  await read()
  // Some addresses end with the time.
  const pathOf = (address: unknown) => String(address).split('?')[0]
  const path = pathOf(calls.mock.lastCall![0])
  // Replies from that address keep all their fields except `data`, which becomes null. Other
  // requests pass through unchanged.
  calls.mockImplementation(async (...request) => {
    const reply = await send(...request)
    return pathOf(request[0]) === path ? Response.json({ ...(await reply.json()), data: null }) : reply
  })
}

/** There need not be any instalments. Partners come as a list. */
const alwaysThere = forms.filter(({ name }) => !['分期信息', '合伙人'].includes(name))

// The submission reads the record again and gets null. That must end in a failure notice, not in
// emptied fields.
test.each(alwaysThere)('$name: a record that comes as nothing leaves the form as it is', async (form) => {
  const { as, find, label, own, send = '提交' } = form
  await openApp('/pages/index/index', { as })
  const { route, edit, read } = await find()
  // Nothing is handed over: the one entry with `handOver`, the partner, is not in `alwaysThere`.
  await navigateTo(route as '/pages/index/index')
  if (edit) await tap(edit)
  await type(label, Object.values(own)[0]!)
  // Values of all text fields in page order, so a field other than the typed one cannot be cleared
  // unnoticed.
  const entered = () =>
    page
      .getByRole('textbox')
      .elements()
      .map((field) => (field as HTMLInputElement).value)
  const before = entered()
  // Only now, since the page needed a real record to begin with.
  await answerNothing(read)
  await tap(send)
  await expect.element(page.getByText('加载失败', { exact: true })).toBeVisible()
  expect(entered()).toEqual(before)
})

test('highlights of a car that two people choose are all stored', async () => {
  await openApp('/pages/index/index')
  const { carOrderNo } = orders.find(({ compId, ordSts }) => compId === 'C1001' && ordSts === at.done)!
  await saveCarDispList({ carOrderNo, chooseCarDispList: [], noChooseCarDispList: ['天窗', '雷达'] })
  // Not awaited, as the test has to go on working in the page that this opens.
  void ask('/pages/carConfig/index', { carOrderNo })
  await page.getByRole('checkbox', { name: '天窗' }).click()
  // The other person chooses "雷达" and leaves "天窗" unchosen, while the open page has it the other
  // way round.
  await saveCarDispList({ carOrderNo, chooseCarDispList: ['雷达'], noChooseCarDispList: ['天窗'] })
  await tap('确定')
  await expect.element(page.getByText('配置已有变化，请在最新内容上修改')).toBeVisible()
  await tap('确定')
  await opens('pages/index/index')
  const { chooseCarDispList, noChooseCarDispList } = await priceTagInfo({ carOrderNo })
  // Both additions count: "天窗" from the page and "雷达" from the other person, which leaves nothing
  // unchosen.
  expect([chooseCarDispList, noChooseCarDispList]).toEqual([['天窗', '雷达'], []])
})

test('statuses that two people add to a statistic all count', async () => {
  const checkStsKey = 'CHECK_PRICE_STS'
  await openApp('/pages/index/index')
  await checkConfigSet({ checkStsKey, checkStsList: ['STORAGE'] })
  await navigateTo('/pages/carMent/inventoryScopeSelect/inventoryScopeSelect', { checkStsKey })
  await page.getByRole('checkbox', { name: '在途' }).click()
  // Stored behind the page, which began with STORAGE alone and has had "在途" ticked since.
  await checkConfigSet({ checkStsKey, checkStsList: ['STORAGE', 'LENDOUT'] })
  await tap('确认')
  await expect.element(page.getByText('统计范围已有变化，请在最新内容上修改')).toBeVisible()
  await tap('确认')
  await opens('pages/index/index')
  const { checkStsList } = await checkConfigQuery({ checkStsKey })
  // STORAGE was there before, LENDOUT came from the other person and ON_ROAD from the tick.
  // Sorting keeps the order of merging out of the comparison.
  expect(checkStsList?.toSorted()).toEqual(['LENDOUT', 'ON_ROAD', 'STORAGE'])
})

test('a new name is not undone by somebody who has changed nothing', async () => {
  await openApp('/pages/index/index')
  const [item] = await selectRemarkList({ sceneTyp: 'MEMO_TYP' })
  await navigateTo('/pages/carMent/footer/addRemarkItem', { id: item!.id })
  const name = page.getByRole('textbox', { name: '备注项名称' })
  // Waits until the old name is in the field, so that the change below is surely newer than what
  // the form began with.
  await expect.element(name).toHaveValue(item!.name)
  await editRemark({ ...item!, name: '洗车要求' })
  await tap('确 定')
  await expect.element(page.getByText('备注项已有变化，请在最新内容上修改')).toBeVisible()
  // Unlike a typed value, a field that the user left alone takes over the newer one.
  await expect.element(name).toHaveValue('洗车要求')
})
