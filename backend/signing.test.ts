import { expect, test } from 'vitest'
import { callAs } from '@tests/backend'
import { frqtCustList, qryFrqtCust, saveTraPubFrqtCust } from '@/api/frequentCustomer'
import { insertPayee, receListPayee } from '@/api/payee'
import {
  cancelSigning,
  giveUpSigning,
  qryRecCarListInfo,
  queryContractManageList,
  querySigningDetails,
  type SigningFilter,
  type SigningForm,
  submitOfflineSigning,
  submitOnLineSigning,
} from '@/api/signing'
import { querySellerOne, saveSeller } from '@/api/signingParty'
import { findSigner, sign } from './core/signing'
import { paper } from './sample/photos'
import { signings } from './signings/store'

const page = { pageNum: 1, pageSize: 50 }
const noFilter: SigningFilter = {
  modTypList: [],
  stsList: [],
  supplyStatusList: [],
  carBrand: '',
  vinNo: '',
  conAmtBegin: '',
  conAmtEnd: '',
  createDtBegin: '',
  createDtEnd: '',
  finDtBegin: '',
  finDtEnd: '',
}
const list = (filter: Partial<SigningFilter> = {}) =>
  queryContractManageList({ ...page, ...noFilter, ...filter, carInfo: '' })

async function newForm(): Promise<SigningForm> {
  const { content } = await qryRecCarListInfo({ ...page, carInfo: '' })
  const { carOrderNo, carBrand } = content.find(({ sts }) => sts === 'U')!
  return {
    carOrderNo,
    carBrand,
    typ: '03',
    modTyp: 'C01',
    signInitiatorId: 'T201',
    contractAmt: '86000',
    ownerAccProperty: 'PUBLIC',
    traderId: 'T201',
    traderName: '',
    brokerId: '',
    traderTyp: '',
    tradeBodyId: '',
    traderPersonId: '',
    templateCode: 'M0301',
    conStdFormParams: {},
    contractFormParms: '',
    remarkFormParms: {},
    remarks: '',
  }
}

test('a signing ends with its last signature; cancelled or given up it can be started anew', async () => {
  callAs('U3')
  const form = await newForm()
  await submitOnLineSigning(form)
  const [{ id } = { id: '' }] = (await list()).content
  const ends = { id, carOrderNo: form.carOrderNo, typ: '03' }
  const signAll = () => {
    for (const { signSealUrl } of signings.get(id)!.signers) sign(findSigner(signSealUrl!)!)
  }
  const state = async () => (await querySigningDetails({ id })).sts

  await expect(giveUpSigning(ends)).rejects.toThrow('合同当前状态不支持作废')
  await cancelSigning(ends)
  expect(await state()).toBe('C')
  for (const other of [{ carOrderNo: (await newForm()).carOrderNo }, { typ: '04' }])
    await expect(submitOnLineSigning({ ...form, id, ...other })).rejects.toThrow('不能更换车辆或合同类型')
  await submitOnLineSigning({ ...(await querySigningDetails({ id })), contractAmt: '85000' })
  expect(await state()).toBe('P')
  signAll()
  expect(await state()).toBe('S')
  await giveUpSigning(ends)
  expect(await state()).toBe('C')
  expect((await list({ stsList: ['C'], conAmtEnd: '85000' })).content.map((row) => row.id)).toContain(id)

  callAs('U1')
  await expect(querySigningDetails({ id })).rejects.toThrow('签约记录不存在')
  expect((await list()).totalElements).toBe(0)
})

test('paper needs its photo and is signed at once', async () => {
  callAs('U3')
  const form = { ...(await newForm()), modTyp: 'C02' as const }
  await expect(submitOfflineSigning({ ...form, kvrsFileDtoList: [] })).rejects.toThrow('请上传合同照片')
  await submitOfflineSigning({ ...form, kvrsFileDtoList: [paper('113')] })
  expect((await list()).content[0]).toMatchObject({ sts: 'S', supplyStatus: '01' })
})

test('a seller entered for a signing supplements it; payees of the form go to the order', async () => {
  callAs('U3')
  const form = await newForm()
  const { carOrderNo } = form
  await insertPayee({
    orderNo: 'key',
    sellerRecAcctType: '01',
    recAcctInfoType: 'SIMPLE',
    sellerRecName: '甲',
    sellerRecAcct: '62',
    sellerRecBank: '',
  })
  const recipientIds = (await receListPayee({ orderNo: 'key' })).content.map(({ id }) => id)
  await submitOnLineSigning({ ...form, recipientIds })
  const [{ id, bizNo } = { id: '', bizNo: '' }] = (await list()).content
  expect((await receListPayee({ orderNo: carOrderNo, bizNo })).content).toMatchObject([{ recName: '甲' }])

  const signSaleVo = { sellerTyp: '01', sellerName: '钱志远' }
  const entry = { ordBizStandardReqVo: { carOrderNo, id }, signSaleVo, kvrsFileDtoList: [] }
  await saveSeller(entry)
  await expect(saveSeller(entry)).rejects.toThrow('签约人已补录')
  expect((await list()).content[0]).toMatchObject({ id, supplyStatus: '02' })
  const { name, traderPersonId } = await querySigningDetails({ id })
  expect(name).toBe('钱志远')
  expect(await querySellerOne({ carOrderNo })).toMatchObject({ ...signSaleVo, id: traderPersonId })
})

test('a company that is saved as a seller is a frequent buyer too, with its own papers only', async () => {
  callAs('U3')
  const signSaleDto = { sellerTyp: '02', sellerName: '恒驰', sellerCompCode: '9131', sellerIdCrad: '' }
  const kvrsFileDtoList = ['152', '143'].map(paper)
  await saveTraPubFrqtCust({ perTyp: '01', signSaleDto, kvrsFileDtoList })
  const [{ id } = { id: '' }] = (await frqtCustList(page)).content
  const { signBuyRspVo } = await qryFrqtCust({ id, perTyp: '02' })
  expect(signBuyRspVo).toMatchObject({ sellType: 'C', compName: '恒驰', buyerCompCode: '9131' })
  expect(signBuyRspVo!.kvrsFileRespVos!.map(({ fileType }) => fileType)).toEqual(['businessLicense'])
})
