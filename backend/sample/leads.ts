import { orders } from '../cars/store'
import { stamp } from '../core/time'
import { shareAddress } from '../shares/address'
import type { Lead } from '../shares/leads'
import type { Share } from '../shares/links'
import { fullEdition, standardEdition, type Dealer } from './dealers'

type Visitor = Pick<Lead, 'userName' | 'nameFirstLetter' | 'phone' | 'nickName'>

/** Who looks at shared cars, each with the letter that the name begins with, a phone number and a nickname. */
export const visitors: Visitor[] = `
  徐静 X 13661540082 静待花开 | 高远 G 13817720416 远方 | 韩梅 H 13701894425 梅子 | 方志诚 F 13916082237 诚哥说车
  沈雨桐 S 15021773308 桐桐 | 邱建业 Q 13564419920 老邱 | 贺佳宁 H 18616205513 Jianing | 薛明哲 X 13482216674 明哲
  关晓彤 G 15900412286 彤 | 杜立群 D 13651947703 杜先生 | 石文慧 S 13795508841 慧慧 | 阎志刚 Y 18017356690 阎师傅
`
  .trim()
  .split(/\s*[|\n]\s*/)
  .map((line) => {
    const [userName, nameFirstLetter = '', phone, nickName] = line.split(' ')
    return { userName, nameFirstLetter, phone, nickName }
  })

const hour = 3_600_000
const onSale = (compId: string) => orders.filter((order) => order.compId === compId && order.ordSts === '09')

/** Every car that is on sale has been shared, and looked at. */
export const sampleShares = (): Share[] =>
  [fullEdition, standardEdition].flatMap(({ compId, staff }) =>
    onSale(compId).map(({ carOrderNo }) => ({
      shareId: `FX${carOrderNo.slice(2)}`,
      compId,
      userId: staff[0]!.id,
      shareUrl: 'pages/applet/carShare?',
      carOrderNos: [carOrderNo],
      isVisited: true,
    })),
  )

/** Every visitor has seen a few of the cars that are on sale, and came through the first of them. */
function leadsOf({ compId, first, staff }: Dealer, count: number): Lead[] {
  const cars = onSale(compId)
  return visitors.slice(0, count).map((visitor, index) => {
    const seen = cars.filter((_, place) => place % 5 === index % 5)
    return {
      ...visitor,
      compId,
      userId: `KH${first + 1000 + index}`,
      userRemark: index % 4 === 1 ? '想置换，周末到店看车' : undefined,
      userOrigin: index % 3 ? 'h5' : 'wxxcx',
      userUrl: shareAddress({ shareUrl: 'pages/applet/carShare?', shareId: `FX${seen[0]!.carOrderNo.slice(2)}` }),
      userUrlRemark: seen[0]!.carBrand,
      belongUsrNm: staff[index % staff.length]!.name,
      flowerSts: index % 3 === 2 ? '02' : '01',
      flowerTime: stamp(Date.now() - (index * 19 + 3) * hour),
      carOrderNos: seen.map(({ carOrderNo }) => carOrderNo),
    }
  })
}

export const sampleLeads = () => [...leadsOf(fullEdition, visitors.length), ...leadsOf(standardEdition, 4)]
