/*
 * Builds what a dealer sees of a car on offer, and the addresses at which reports on it are read.
 * detailOf starts from a source, reaches the order through carOf, and merges order, car data,
 * model facts and contact into one answer. reportFor starts from an order and fills two address
 * fields, whose names it looks up in kinds by the report type.
 */
import type { CarSourceDetail, ReportAddresses } from '@/api/carMarket'
import type { CarReportLog } from '@/api/report'
import { filesOf } from '@/api/files'
import { fullSize, groupOf, isFile } from '@/utils/files/fileGroups'
import { dataOf } from '../cars/data'
import type { Order } from '../cars/record'
import { refuse } from '../core/answer'
import { wholeLink } from '../core/links'
import { only } from '../core/records'
import { reportsOf } from '../queries/reportLogs'
import { factsOf } from '../sample/carConfigs'
import { modelOf } from '../sample/carModels'
import { companies } from '../sample/people'
import { carOf, contactOf, type Source } from './sources'

export function detailOf(source: Source): CarSourceDetail {
  const order = carOf(source)
  const car = dataOf(order)
  const model = modelOf(order.carModelId)
  // The name falls back to that of the company further down, while contactOf has done the same for
  // the phone already.
  const { contactUserName, contactUserPhone: phone } = contactOf(source)
  return {
    carId: order.carId,
    carBaseInfo: {
      carbrand: order.carBrand,
      carSourceMarkedPrice: source.price,
      carColor: order.carColor,
      cnlCarUseType: '0',
      mileage: order.mileage,
      ...only(car, 'firstLicDt', 'fuelTyp', 'carProp', 'carDescriptionOut'),
    },
    shareCarPurcUsrInfo: { userName: contactUserName ?? companies.get(source.compId)!.name, phone },
    vehicleModel: model && factsOf(model),
    carReport: { dangerReport: car.insFlg, maintenanceReport: car.mntFlg, offDetectReport: car.detectionFlg },
    kvrsFileDtoList: [
      { filePathList: groupOf(source.ordCarFiles, 'OUT').filePathVoList.map((file) => fullSize(file.ossFilePathList)) },
    ],
  }
}

type Kind = [CarReportLog['reportType'], url: keyof ReportAddresses, original: keyof ReportAddresses]

/**
 * Keyed by the code that requests send: '02' selects the logs of type MNT and fills mainReportUrl
 * and mainReportOrigUrl.
 */
const kinds: Record<string, Kind> = {
  '01': ['INS', 'dangerReportUrl', 'dangerReportOrigUrl'],
  '02': ['MNT', 'mainReportUrl', 'mainReportOrigUrl'],
  '03': ['OFF_DETECT', 'offDetectReportUrl', 'offDetectReportOrigUrl'],
}

/**
 * Gives the first attached file that isFile accepts, or undefined; a log without a list of files
 * counts as one with an empty list.
 */
const documentOf = ({ kvrsFileDtoList = [] }: CarReportLog) =>
  kvrsFileDtoList
    .flatMap(filesOf)
    .map((file) => fullSize(file.ossFilePathList))
    .find(isFile)

/** Where other dealers read a report on a car: as it was made into a document, and as somebody has brought it. */
export function reportFor(order: Order, reportType: string): ReportAddresses {
  // An unknown code has no entry, and refuse ends the request before anything is taken apart.
  const [type, url, original] = kinds[reportType] ?? refuse('报告类型不存在')
  const reports = reportsOf(order).filter((report) => report.reportType === type)
  // Reports without a usable file give undefined and are passed over. The two addresses are
  // searched for separately, so they may come from different reports of the same type.
  const brought = reports.map(documentOf).find(Boolean)
  return {
    [url]: reports.find(({ reportFileUrl }) => reportFileUrl)?.reportFileUrl,
    [original]: brought && wholeLink(brought),
  }
}
