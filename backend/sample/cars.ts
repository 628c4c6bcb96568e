/*
 * Builds the sample orders of two dealers, one order for each status in a list. The place of an
 * order in that list decides nearly everything about it, from model, colour and price to staff and
 * dates, so a run repeats the same cars with dates counted back from now. sampleOrder joins the
 * car, its purchase and, if the order has come that far, its sale. sampleOrders then changes
 * chosen orders afterwards for partners, transfers, settlements and exchanges. Inserting a status
 * would move the fixed places of the tables below onto other cars.
 */
import { contractFor } from '@/dict/contractTypes'
import { at, type OrderStatus } from '@/dict/orderStatus'
import { boughtAs } from '@/dict/purchaseType'
import { owedToSeller } from '../cars/owed'
import type { Car, Order, Purchase, Sale } from '../cars/record'
import { isConsigned, life, reached } from '../cars/status'
import { dayOf, stamp } from '../core/time'
import { models } from './carModels'
import { carPicture } from './carPicture'
import { fullEdition, standardEdition, type Dealer } from './dealers'
import { addContracts } from './orderContracts'
import { addPartners } from './partnerships'
import { paper, photos, video } from './photos'
import { sellsForOthers } from './purchases'
import { addSaleTransfers, addTransfers } from './transfers'
import { sampleWork } from './workOrders'

/**
 * Splits at every space, so an entry can't contain one. The codes are cast to their type, not
 * checked.
 */
const list = <Code extends string = string>(text: string) => text.split(' ') as Code[]

/** How often each status occurs: a dealer mostly has cars on sale and orders long done. */
const statuses: OrderStatus[] = [
  ...life,
  ...list<OrderStatus>('16 17 18 19'),
  ...list<OrderStatus>(
    '09 10 07 09 14 041 10 091 13 09 14 061 10 16 09 14 10 07 09 14 10 09 091 14 09 10 14 09 14 10 061 09 101 101 00 00 00 00',
  ),
]
/**
 * Orders in these statuses are bought with a loan.
 */
const loans = list<OrderStatus>('01 02 03 04 05 06 13')
/** One car in stock is financed as well. */
const loanInStock = 49

/**
 * Needs at least two people on the staff of the first dealer.
 */
const [manager, buyer] = fullEdition.staff as [Seller, Seller]
type Seller = Dealer['staff'][number]

const keptFor = (carBookOrdNo: string, { id: bookSellerUserId, name: bookSellerNm }: Seller): Partial<Order> => ({
  carBookOrdNo,
  bookSellerUserId,
  bookSellerNm,
})
/** Cars that are kept for a pre-sale, some for one of the buyer's. */
const preSold: Record<number, Partial<Order>> = {
  0: keptFor('YS1004', manager),
  31: keptFor('YS1001', manager),
  44: keptFor('YS1007', manager),
  45: keptFor('YS1005', manager),
  46: keptFor('YS1002', buyer),
  54: keptFor('YS1008', buyer),
  55: keptFor('YS1006', buyer),
}
/** What the sales of two of them deduct. */
const deducted: Record<number, Partial<Sale>> = {
  44: { toDeductRecOrdList: ['YSK10071'], deductionAmt: 10_000 },
  54: { toDeductRecOrdList: ['YSK10081'], deductionAmt: 20_000 },
}

/** Two cars that their buyer took together. */
const soldTogether = [23, 47]

const owners = list('李建国 张伟民 吴晓燕 上海捷运汽车租赁有限公司 赵文博 孙丽华 马骏 欧阳修文')
const buyers = list('黄志强 徐静 何俊杰 苏州工业园区恒达商贸有限公司 林婉清 郭子豪')
/**
 * Each of these codes has its paint in carPicture.
 */
const colors = list('04 03 01 19 06 05 02 14')
const rechecks = list('RECHECK_SUC NOT_INIT RECHECK_AUDIT RECHECK_FAILED RECHECK_REFUESE RECHECK_SUC RECHECK_CANCEL')
/**
 * Repeats a mode to make it more frequent: three places in seven are PUBLIC.
 */
const modes = list('PUBLIC PUBLIC PRIVATE DELETGATE_SELL PUBLIC PERSONAL CUSTOM_PRIV')

/**
 * Starts over at the end of the list and rounds fractions down, which lets callers pass index / 4.
 * Place 10 in the eight colours gives the third one, '01'. The list must not be empty.
 */
const pick = <T>(choices: T[], index: number) => choices[Math.floor(index) % choices.length]!
const day = 86_400_000
/**
 * Moves the time on by eight hours, a third of a day, and reads it as UTC, which gives the clock
 * of UTC+8 wherever the code runs. 18:00 UTC thus becomes 020000 on the next day. Year to second
 * make up the 14 digits.
 */
const digits = (time: number) => new Date(time + day / 3).toISOString().replace(/\D/g, '').slice(0, 14)
const date = (time: number) => dayOf(digits(time))

/** A sample by its place in the row, with how far its order has come. */
interface Place {
  dealer: Dealer
  /**
   * Counts within the dealer's orders; added to dealer.first, it makes up the numbers of the car.
   */
  index: number
  /**
   * In milliseconds; the dates of purchase and sale are counted from it.
   */
  created: number
  /**
   * Tells whether the order has come to a status, so that later facts are filled in only when they
   * are due.
   */
  reaches: (status: OrderStatus) => boolean
}

/**
 * Steps of seven spread neighbouring orders over different series. As 7 doesn't divide the number
 * of models, 39, each model has its turn before one comes again.
 */
const modelOf = (index: number) => pick(models, index * 7 + 3)
/**
 * Guide prices are in ten thousand yuan, and the share is rounded before it is multiplied. 30.39
 * at 0.62 is 18.84, rounded to 19, so 190,000.
 */
const priceOf = (index: number, share: number) => Math.round(Number(modelOf(index).modelGuidePrice) * share) * 10_000

function carOf({ dealer, index, created, reaches }: Place): Car {
  const { modelName: carBrand, carModelId, carBodyType, modelGuidePrice, modelYear } = modelOf(index)
  const carColor = pick(colors, index)
  const recheckSts = pick(rechecks, index)
  // The next person after the one who bought the car, who is picked by index alone.
  const rechecker = recheckSts === 'NOT_INIT' ? undefined : pick(dealer.staff, index + 1)
  // The remainder plus 10,000 always has five digits. Place 0 gives A88213; place 3 gives 90,744,
  // then 744, and so C10744.
  const plate = `${pick(list('A B E C'), index)}${((78_213 + index * 4177) % 90_000) + 10_000}`
  // Some cars lack a plate, picture or customs code on purpose, at places such as 4, 5 and 3.
  // Stock, work orders and recheck are spread in only once the car is to be sold; a false
  // condition spreads nothing.
  return {
    carId: `CAR${dealer.first + index}`,
    vinNo: `L${pick(list('SV FV BV HG'), index)}${dealer.vin}${41_872_301 + index * 7919}${1000 + index * 13}`,
    carBrand,
    carModelId,
    carBodyType,
    carColor,
    carNo: index % 11 === 4 ? '' : dealer.plate + plate,
    carPic: index % 9 === 5 ? '' : carPicture(carColor, carBodyType === '7'),
    ordCarFiles: [photos('OUT', carColor), photos('INT', carColor)],
    firstLicDt: date(Date.UTC(Number(modelYear), index % 12, 1 + (index % 27))),
    mileage: (1.2 + (index % 17) * 0.63).toFixed(1),
    carCustomCode: index % 3 ? `AX-${dealer.first + index}` : '',
    tagIdList: index % 4 ? [] : [pick(list('401 402 403 405'), index / 4), '408'],
    ...(reaches(at.toSell) && {
      networkPrice: (Number(modelGuidePrice) * 0.7).toFixed(2),
      inventorySts: reaches(at.done) ? 'OUTBOUND' : pick(list('STORAGE STORAGE CAR_HOSTLING LENDOUT'), index),
      inventoryLocation: reaches(at.done) ? '' : pick(dealer.places, index),
      sellBelongDeptId: pick(dealer.stores, index),
      workOrders: sampleWork({
        number: dealer.first + index,
        sold: reaches(at.done) ? created + 20 * day : undefined,
        mtPersonId: pick(dealer.mechanics, index),
      }),
      recheckSts,
      recheckPersonId: rechecker?.id,
      recheckPersonNm: rechecker?.name,
      carHandoverFlg: index % 3 ? 'Y' : 'N',
    }),
  }
}

function purchaseOf({ dealer, index, created, reaches }: Place, ordSts: OrderStatus): Purchase {
  const { id: purcPersonId, name: purcerNickNm } = pick(dealer.staff, index)
  // The purchase costs about 62% of the guide price, in steps of 2,500 up to 7,500 more. saleOf
  // takes 70% of it.
  const purcPrice = priceOf(index, 0.62) + (index % 4) * 2500
  const isLoan = loans.includes(ordSts) || index === loanInStock
  const mode = pick(modes, index)
  // Who has bought a car with a loan, or pays its seller at once, sells nothing for others.
  const isConsigned =
    ordSts === at.consignmentSettling || (mode === 'DELETGATE_SELL' && !isLoan && ordSts !== at.paying)
  // The constant above hides the imported function of the same name inside this function. An owner
  // who has the car sold gets the money when the order is done, any other seller when the title is
  // to be submitted.
  const isPaid = reaches(isConsigned ? at.done : at.buyTitleToSubmit)
  // A car whose mode is consignment but which can't be consigned here is set down as PUBLIC. The
  // self-paid amounts exist only with a loan.
  return {
    ownerAccProperty: isConsigned ? 'DELETGATE_SELL' : mode.replace('DELETGATE_SELL', 'PUBLIC'),
    purcTyp: isLoan ? boughtAs.joint : boughtAs.own,
    purcPrice,
    paidAmt: isPaid ? purcPrice : reaches(at.paying) && !isConsigned ? 60_000 : 0,
    purcPersonId,
    purcerNickNm,
    ...(mode === 'PERSONAL' ? dealer.person : dealer.body),
    purcCarSourceId: pick(dealer.carSources, index),
    carSellerName: ordSts === at.entered ? undefined : pick(owners, index),
    purcCompleteTime: reaches(at.toSell) ? date(created + 2 * day) : undefined,
    enterTime: reaches(at.toSell) ? `${date(created + 2 * day)} 10:30:00` : undefined,
    carEndorseSts:
      ordSts === at.buyTitleInApproval
        ? 'TO_AUDIT'
        : ordSts === at.buyTitleReturned
          ? 'BACK'
          : reaches(at.toSell)
            ? 'PASS'
            : undefined,
    ...(isLoan && { selfPayAmt: 50_000, totalSelfAmt: reaches(at.paying) ? 50_000 : 0 }),
  }
}

function saleOf({ dealer, index, created, reaches }: Place, ordSts: OrderStatus): Sale {
  // The added third keeps seller and buyer from being the same person throughout: place 3 takes
  // person 4 here, and person 3 in purchaseOf.
  const { id: sellPersonId, name: sellerNickNm } = pick(dealer.staff, index + index / 3)
  const price = priceOf(index, 0.7)
  // Known only from settling onwards, and 20 days after the creation; carOf gives its work orders
  // the same time.
  const soldOn = ordSts === at.settling || reaches(at.done) ? date(created + 20 * day) : undefined
  // A sale that isn't finished was applied for halfway between the creation of the order and now,
  // and so never in the future.
  const applied = soldOn ? created + 19 * day : (created + Date.now()) / 2
  // The buyer still owes 20,000 from the selling status until the sale title is to be submitted.
  // The fixed places count for the first dealer only, and their spreads come last to replace
  // SINGLE and the receipt number of the car.
  return {
    ordCnlMainNo: `SK${dealer.first + index}`,
    appliedAt: stamp(applied),
    buyerPrice: price,
    sellRecTotalAmt: price,
    totalCarAmt: reaches(at.saleTitleToSubmit) ? price : reaches(at.selling) ? price - 20_000 : 0,
    sellPersonId,
    sellerNickNm,
    sellCompleteTime: soldOn,
    completedAt: soldOn && `${soldOn} 17:40:00`,
    carBuyerName: pick(buyers, index),
    sellCustomerSourceId: pick(dealer.customerSources, index),
    sellTyp: 'SINGLE',
    sellDepositContractFlg: index % 3 === 2,
    carTransSts:
      ordSts === at.saleTitleInApproval
        ? 'TO_AUDIT'
        : ordSts === at.saleTitleReturned
          ? 'BACK'
          : reaches(at.settling)
            ? 'PASS'
            : undefined,
    checkoutStatus: reaches(at.done) && index % 2 ? 'Y' : 'N',
    delegateSigned: reaches(at.done),
    ...(dealer === fullEdition && deducted[index]),
    ...(dealer === fullEdition &&
      soldTogether.includes(index) && { sellTyp: 'BATCH', carBatchSellNo: 'BS1024', ordCnlMainNo: 'SK1024' }),
  }
}

function sellerPapers(seller: string) {
  // A name that ends in 公司 is a company and brings other papers than a person.
  const own = seller.endsWith('公司') ? ['152', '222', '223'] : ['143', '144']
  return seller === sellsForOthers ? [...own, '145', '146', '180', '175'] : own
}

function sampleOrder(dealer: Dealer, ordSts: OrderStatus, index: number): Order {
  const reaches = (status: OrderStatus) => reached({ ordSts }, status)
  // Done, or in a status that doesn't count as having reached the first one.
  const isOver = reaches(at.done) || !reaches(at.entered)
  // Finished orders are at least 60 days old, which leaves room for the 20 days until the sale.
  // Each place adds two days and a little over an hour, so finished place 3 lies 66 days and about
  // three hours back.
  const created = Date.now() - (index * 2 + (isOver ? 60 : 1)) * day - index * 3_700_000
  const place: Place = { dealer, index, created, reaches }
  // Made ahead of the order, because a cancelled one names its buyer as the person who cancelled.
  const purchase = purchaseOf(place, ordSts)
  // A sale exists only once it has gone into approval; code that changes sales later has to expect
  // undefined before that.
  const order: Order = {
    ...carOf(place),
    ...purchase,
    compId: dealer.compId,
    carOrderNo: `OD${digits(created).slice(0, 8)}${dealer.first + index}`,
    ordSts,
    ordCrtTm: digits(created),
    ...(dealer === fullEdition && preSold[index]),
    contractInfoList: [],
    sale: reaches(at.saleInApproval) ? saleOf(place, ordSts) : undefined,
    cancelReason: ordSts === at.cancelled ? '车主改为自用' : undefined,
    cancelOperatorName: ordSts === at.cancelled ? purchase.purcerNickNm : undefined,
  }
  // Comes after the car's photos have been set, and only adds to them. An order that was just
  // entered has no seller yet and so no papers.
  if (order.carSellerName) order.ordCarFiles.push(...sellerPapers(order.carSellerName).map(paper), video('149'))
  addContracts(order, index)
  return order
}

/** Most owners have signed what is settled with them. Of a car in stock and of a sold one that is still to be entered. */
function addSettlements(cars: Order[]) {
  const consigned = (status: string) => cars.filter((car) => car.ordSts === status && isConsigned(car))
  // Leaves the first of them unsigned.
  for (const { sale } of consigned('101').slice(1)) sale!.delegateSigned = true
  // The second consigned car of either status is the one still to be entered, so each status needs
  // at least two.
  for (const status of ['09', '101']) consigned(status)[1]!.ordPurcInfoFlg = false
  // Must follow the signing above, since it takes the signature of this car back.
  forgetPurchase(consigned('101')[1]!)
}

/** Nothing has been agreed on with its owner yet. */
function forgetPurchase(car: Order) {
  car.sale!.delegateSigned = false
  car.contractInfoList = car.contractInfoList.filter(
    ({ contractBusiType }) => contractBusiType !== contractFor.purchase,
  )
  // Photos of the car stay; the papers and the video of its seller go.
  car.ordCarFiles = car.ordCarFiles.filter(({ fileType }) => ['INT', 'OUT'].includes(fileType))
  Object.assign(car, { purcPrice: 0, carSellerName: undefined, purcSignMethod: undefined, contractOfflineFiles: [] })
}

/** Two cars that were taken in exchange: for one that is sold, and for one that is still to be sold. */
function addExchanges(cars: Order[]) {
  // Cars sold as a batch are left out, so a deduction never touches the shared sale.
  const inStatus = (status: OrderStatus) =>
    cars.filter(({ ordSts, sale }) => ordSts === status && !sale?.carBatchSellNo)
  for (const [bought, sold] of [
    [inStatus(at.purchaseReturned)[0]!, inStatus(at.done)[0]!],
    [inStatus(at.purchaseSigning)[0]!, inStatus(at.toSell)[2]!],
  ] as const) {
    // The car that is taken in always records the agreement, with the number of the other order.
    const { carOrderNo: soldOrderNo, sale } = sold
    const deduction = 20_000
    bought.exchange = { soldOrderNo, agreed: deduction, deduction, namedBy: 'purchase' }
    // The car still to be sold has no sale that could take the deduction.
    if (!sale) continue
    // The buyer hands in a car instead of money, so both the sum to receive and the sum received
    // fall by 20,000. A price of 210,000 leaves 190,000 to receive, while buyerPrice stays as it
    // was.
    sale.replaceCarSellDdtAmt = deduction
    sale.sellRecTotalAmt -= deduction
    sale.totalCarAmt -= deduction
  }
}

/** Where the cars of the standard edition stand. */
const standing = list(
  'STORAGE ON_ROAD STORAGE LENDOUT CAR_HOSTLING NOT_MARK OUTBOUND RETURN_STORAGE SELLER_STORAGE ABOLISH',
)
const carPapers = list('108 142 170 145 146 175 178 185 188 189 169')

/** Some sixty orders over all statuses, and a few of another company. Two wait for their cancellation. */
export function sampleOrders(): Order[] {
  // The index given here is the one that preSold, deducted and soldTogether refer to.
  const cars = statuses.map((status, index) => sampleOrder(fullEdition, status, index))
  // Takes the last car on sale, away from the early places that addExchanges picks.
  cars.findLast(({ ordSts }) => ordSts === at.toSell)!.purcCancelStatus = 'P'
  cars.findLast(({ ordSts }) => ordSts === at.selling)!.sellCancelStatus = 'P'
  addPartners(cars)
  addTransfers(cars)
  addSettlements(cars)
  // Follows addSettlements, which looks at consigned cars, and comes before the paid sums are
  // capped.
  addExchanges(cars)
  // Others have paid a part of what some sellers got.
  for (const car of cars) car.paidAmt = Math.min(car.paidAmt, owedToSeller(car))
  // Ten statuses meet the ten entries of standing one by one, which replace the stock status from
  // carOf. The places run from 14 to 32 in steps of two.
  const others = list<OrderStatus>('09 09 10 09 09 10 14 09 09 09').map((status, index) => ({
    ...sampleOrder(standardEdition, status, 14 + index * 2),
    inventorySts: standing[index],
  }))
  const [whole, , bare] = others
  // Place 14 is one of those that carOf leaves without a picture, so this car, which is to have
  // everything, gets one here.
  Object.assign(whole!, { carPic: carPicture(whole!.carColor, false) })
  whole!.ordCarFiles.push(...carPapers.map(paper))
  // The opposite case, a car without any photos or papers.
  Object.assign(bare!, { ordCarFiles: [], carPic: '' })
  // Runs over both dealers at once, after the first one's orders have got their final sums.
  addSaleTransfers([...cars, ...others])
  return [...cars, ...others]
}
