import type { ShareLink } from '@/api/share'
import { orderOf, orders } from '../cars/store'
import { refuse } from '../core/answer'
import { findOwn, newNumber, type Owned, Records } from '../core/records'
import type { Caller } from '../core/sessions'
import { sampleShares } from '../sample/leads'
import { companies, users } from '../sample/people'
import { shareAddress } from './address'
import { addLead } from './leads'

/** Something that was shared. */
export interface Share extends Owned, Pick<ShareLink, 'shareUrl'> {
  shareId: string
  /** who has shared it */
  userId: string
  /** none for the whole store */
  carOrderNos: string[]
  isVisited?: boolean
}

export const shares = new Records<Share>('shareId', sampleShares)

/** Cars that are to be shared together. */
const carSets = new Records<Owned & { shortCode: string; carOrderNos: string[] }>('shortCode')

export const gather = (carOrderNos: string[], { company }: Caller) =>
  carSets.add({ shortCode: newNumber('FX'), compId: company.id, carOrderNos }).shortCode

function carsIn({ shareType, carOrderNo = '', shortCode }: ShareLink, caller: Caller) {
  if (shareType === 'SHOP') return []
  if (shareType === 'ALONE_CAR') return [orderOf(carOrderNo, caller).carOrderNo]
  return (findOwn(carSets, shortCode, caller) ?? refuse('请选择要分享的车辆')).carOrderNos
}

export const issue = (link: ShareLink, caller: Caller) =>
  shares.add({
    shareId: newNumber('S'),
    compId: caller.company.id,
    userId: caller.user.id,
    shareUrl: link.shareUrl,
    carOrderNos: carsIn(link, caller),
  })

/** What a share shows: its cars, or the store by its name. */
export const carsOfShare = ({ carOrderNos }: Share) => carOrderNos.flatMap((number) => orders.get(number) ?? [])
export const storeName = ({ compId }: Share) => companies.get(compId)!.name

function captionOf(share: Share) {
  const [car, ...others] = carsOfShare(share)
  if (!car) return storeName(share)
  return others.length ? `${car.carBrand}等${others.length + 1}辆车` : car.carBrand
}

/** Somebody opens it, of whom the first becomes a customer to follow up. */
export function visit(share: Share) {
  if (share.isVisited) return
  share.isVisited = true
  const { compId, carOrderNos, userId } = share
  addLead({
    compId,
    carOrderNos,
    belongUsrNm: users.get(userId)!.name,
    userUrl: shareAddress(share),
    userUrlRemark: captionOf(share),
  })
}
