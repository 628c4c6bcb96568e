import { addEnteredCar } from '@/api/prePurchase'
import { quickEnterDetail, quickEnterSubmit, type QuickEntry } from '@/api/quickEnter'
import type { FileRecord } from '@/utils/files/fileGroups'
import { answer, refuse } from './core/answer'
import { newNumber, Records } from './core/records'
import type { Context } from './core/sessions'
import { now } from './core/time'
import { readGroups } from './files'
import { carPicture } from './sample/carPicture'
import { orders, type Order } from './sample/orders'

type Entry = QuickEntry & { carOrderNo: string; kvrsFileDtoList: FileRecord[] }

const entryOf = (order: Order): Entry => ({
  ...order,
  appeColor: order.carColor,
  mileage: String(order.mileage),
  carCatetory: 'SECOND_HAND_CAR',
  kvrsFileDtoList: [],
})

/** Cars that were entered quickly, as their forms hold them. */
const entries = new Records<Entry>('carOrderNo', () =>
  orders.filter(({ hasOrdFlag }) => hasOrdFlag === 'N').map(entryOf),
)

const entered = (vinNo: string, { company }: Context) =>
  entries.find((entry) => entry.vinNo === vinNo && orders.get(entry.carOrderNo)?.compId === company.id)

answer(quickEnterDetail, ({ vinNo }, context) => entered(vinNo, context) ?? {})

/** A VIN that was entered already is the same car. */
answer(quickEnterSubmit, ({ kvrsFileDtoList, ...record }, context) => {
  const { carId = newNumber('CAR'), carOrderNo = newNumber('CO') } = entered(record.vinNo, context) ?? {}
  const files = readGroups(kvrsFileDtoList)
  const photo = files.find(({ fileType }) => fileType === 'OUT')?.filePathVoList[0]?.ossFilePathList[0]
  const { appeColor = '', carBodyType = '' } = record
  entries.add({ ...record, carId, carOrderNo, kvrsFileDtoList: files })
  orders.add({
    carBrand: '',
    carModelId: '',
    ...record,
    carId,
    carOrderNo,
    carBodyType,
    compId: context.company.id,
    purcPrice: Number(record.purcPrice ?? 0),
    carColor: appeColor,
    carPic: photo ?? carPicture(appeColor, carBodyType === '7'),
    ordSts: '00',
    ordStage: '10',
    hasOrdFlag: 'N',
    carStatus: 'ENTER',
    inventorySts: 'NOT_MARK',
    carSellerName: '',
    purcPersonId: context.user.id,
    purcerNickNm: context.user.name,
    ordCrtTm: now().replace(/\D/g, ''),
  })
  return { carId, carOrderNo }
})

answer(addEnteredCar, ({ carOrderNo }) => void (entries.has(carOrderNo) || refuse('车辆不存在')))
