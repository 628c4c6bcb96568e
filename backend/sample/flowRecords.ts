/*
 * Turns a car into the partial record of a recheck or of a reconditioning task. A few fields are
 * taken over from the car and the rest is fixed text, so two cars differ only in those fields.
 * Both records attach their pictures through photos, which makes one file entry for each colour
 * code.
 */
import type { FileRecord } from '@/utils/files/fileGroups'
import type { MaintainTask, RecheckTask } from '@/api/workflow'
import type { ShownOrder } from '../cars/shown'
import { carPicture } from './carPicture'

const photos = (fileType: string, ...colors: string[]): FileRecord => ({
  fileType,
  filePathVoList: colors.map((color, index) => {
    const address = carPicture(color, index % 2 === 1)
    // The index makes the paths differ: photos('184', '19', '03') gives sample/184/0.jpg and
    // sample/184/1.jpg.
    return { filePath: `sample/${fileType}/${index}.jpg`, ossFilePathList: [address, address] }
  }),
})

export const recheck = ({
  ownerAccProperty,
  traderName,
  purcerNickNm,
  carBrand,
}: ShownOrder): Partial<RecheckTask> => ({
  ownerAccProperty,
  traderName,
  carBrand,
  applyName: purcerNickNm,
  recheckSts: 'RECHECK_SUC',
  recheckContent: '外观、内饰与描述一致；右后门有补漆，底盘无渗漏。',
  kvrsFileRespVos: [photos('300', '04', '06')],
})

export const reconditioning = ({ carBrand, carId }: ShownOrder): Partial<MaintainTask> & { carId?: string } => ({
  carBrand,
  carId,
  mtNo: `ZB${carId}`,
  mtPersonNm: '丁大勇',
  mtCompNm: '上海锐达汽车整备中心',
  status: 'MT_PROCESSING',
  mtStartTime: '2026-12-01 09:30:00',
  exceptEndTime: '2026-12-08 18:00:00',
  remark: '出售前整备，先做漆面再做内饰。',
  kvrsFileRespVoList: [photos('183', '04')],
  extMaintainDetailVos: [
    { itemId: 'I1', itemNm: '漆面修复', itemAmt: 1234.5, itemRemark: '右后门、前保险杠' },
    { itemId: 'I2', itemNm: '内饰清洗', itemAmt: 380, kvrsFileRespVoList: [photos('184', '19', '03')] },
  ],
})
