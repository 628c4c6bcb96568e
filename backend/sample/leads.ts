import type { Order } from '../cars/record'
import { carsOnSale } from '../cars/store'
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
  陆嘉怡 L 13651880276 嘉怡 | 唐伟 T 13901763348 老唐 | 蒋欣然 J 15821094467 欣然 | 孟凡 M 13524470915 Fan
  曹志远 C 18621359082 志远 | 白露 B 13764028851 露露 | 温建国 W 13816645570 温师傅 | 乔安 Q 15000738126 Joanna
`
  .trim()
  .split(/\s*[|\n]\s*/)
  .map((line) => {
    const [userName, nameFirstLetter = '', phone, nickName] = line.split(' ')
    return { userName, nameFirstLetter, phone, nickName }
  })

const hour = 3_600_000

const shareOf = ({ carOrderNo, compId }: Order, { staff }: Dealer): Share => ({
  shareId: `S${carOrderNo.slice(2)}`,
  compId,
  userId: staff[0]!.id,
  shareUrl: 'pages/applet/carShare?',
  carOrderNos: [carOrderNo],
  isVisited: true,
})

/** Every car that is on sale has been shared, and looked at. */
export const sampleShares = () =>
  [fullEdition, standardEdition].flatMap((dealer) => carsOnSale(dealer.compId).map((car) => shareOf(car, dealer)))

/** Every visitor has seen a few of the cars that are on sale, and came through the first of them. */
function leadsOf(dealer: Dealer, count: number): Lead[] {
  const { compId, first, staff } = dealer
  const cars = carsOnSale(compId)
  return visitors.slice(0, count).map((visitor, index) => {
    const seen = cars.filter((_, place) => place % 5 === index % 5)
    return {
      ...visitor,
      compId,
      userId: `KH${first + 1000 + index}`,
      userRemark: index % 4 === 1 ? '想置换，周末到店看车' : undefined,
      userOrigin: index % 3 ? 'h5' : 'wxxcx',
      userUrl: shareAddress(shareOf(seen[0]!, dealer)),
      userUrlRemark: seen[0]!.carBrand,
      belongUsrNm: staff[index % staff.length]!.name,
      flowerSts: index % 3 === 2 ? '02' : '01',
      flowerTime: stamp(Date.now() - (index * 19 + 3) * hour),
      carOrderNos: seen.map(({ carOrderNo }) => carOrderNo),
    }
  })
}

export const sampleLeads = () => [...leadsOf(fullEdition, 12), ...leadsOf(standardEdition, 4)]
