import type { CarConfig } from '@/api/carModel'
import type { RecordRow } from '@/components/shapes/car-record-rows/recordRows'
import { replyEntries } from '@/utils/replyEntries'
import { bodyLabels, engineLabels, gearboxLabels, modelLabels, motorLabels } from './labels'

interface Section {
  title: string
  rows: RecordRow[]
}

const row = (label: string, text?: string): RecordRow => ({ label, value: () => text })

const section = (title: string, labels: Record<string, string>, data: Record<string, string> = {}): Section => ({
  title,
  rows: Object.entries(labels).map(([field, label]) => row(label, data[field])),
})

/** One of the further groups: "name=value" with commas between, at times in braces, and the id of the model among them. */
function equipment([title, value]: [string, unknown]): Section {
  const text = typeof value === 'string' ? value : ''
  const items = (text.includes('{') ? text.slice(1, -1) : text).split(',').map((item) => item.split('='))
  return { title, rows: items.filter(([name]) => name && name !== 'modelid').map(([name, own]) => row(name!, own)) }
}

/** The configuration of a car as its sheet shows it. `carType`: "0" has an engine, "1" an electric motor. */
export const sectionsOf = (config: CarConfig, carType?: string): Section[] => [
  section('基本信息', modelLabels, config.baseInfo),
  section('车身参数', bodyLabels, config.carBody),
  ...(carType === '0' ? [section('发动机参数', engineLabels, config.engine)] : []),
  ...(carType === '1' ? [section('电机参数', motorLabels, config.engine)] : []),
  section('变速箱参数', gearboxLabels, config.gearBox),
  ...replyEntries(config.modelInfo, ([a], [b]) => a.localeCompare(b, 'zh-CN')).map(equipment),
]
