import { Records } from '../core/records'

/** Companies that recondition the cars. */
export const maintainers = new Records<{ id: string; text: string }>('id', () => [
  { id: '1', text: '安行整备中心' },
  { id: '2', text: '上海申捷汽车维修厂' },
  { id: '3', text: '嘉定靓车钣喷' },
])

/** What they can do to a car. */
export const workItems = new Records<{ id: string; itemNm: string }>('id', () => [
  { id: 'I1', itemNm: '漆面修复' },
  { id: 'I2', itemNm: '内饰清洗' },
  { id: 'I3', itemNm: '轮胎更换' },
  { id: 'I4', itemNm: '机油保养' },
  { id: 'I5', itemNm: '大灯翻新' },
])
