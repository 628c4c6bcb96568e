import type { FieldConfig } from '@/api/appForm'
import { AdvPreviewPurch, qryRepurchaseCar } from '@/api/orderForm'
import { applyAgain, loanApply, type PurchaseApplication } from '@/api/purchase'
import { Refusal } from '@/api/refusal'
import { fastEst, type PriceCheckKey } from '@/api/valuation'
import type { useSubmit } from '@/composables/useSubmit'
import { type ModalOptions, showModal } from '@/platform/dialog'
import { navigateTo, redirectTo } from '@/platform/pages'
import { toast, withLoading } from '@/platform/toast'
import { allMet } from '@/utils/accountRules'
import { conditionsOf, ownerQuestion } from './submissionChecks'
import { useBlacklist } from './useBlacklist'

/** The order whose purchase was returned and is sent again. */
export interface Returned {
  carId: string
  carOrderNo: string
}

interface Purchase {
  /** the purchase as the back end takes it, unchecked */
  application: () => PurchaseApplication
  /** checks all forms of the page; fails once it has told what is wrong */
  checkForms: () => Promise<unknown>
  configs: () => FieldConfig[] | undefined
  /** the template of the contract has fields of its own that must be filled in */
  asksForFields: () => boolean
  returned: () => Returned | undefined
  submit: ReturnType<typeof useSubmit>['submit']
}

/** The user has decided against it. */
async function agree(question: ModalOptions) {
  if (!(await showModal(question)).confirm) throw new Refusal()
}

/** Sends a purchase after all that has to be asked and checked, or shows the contract that it would make. */
export function usePurchaseSubmission(purchase: Purchase) {
  const { application, checkForms, configs, asksForFields, returned, submit } = purchase
  const askAbout = useBlacklist(
    '电子账户已被加入苏商银行黑名单，如需继续使用电子账户支付请更换收款人账户，或选择人工付款',
  )
  const priceChecks: PriceCheckKey[] = []

  const isComplete = (form: PurchaseApplication) =>
    allMet(...conditionsOf({ application: form, configs: configs(), asksForFields: asksForFields() }))

  /** "Y" once the user knows that the company has owned the car before. */
  async function askForBuyBack({ vinNo }: PurchaseApplication) {
    const { buyBackCarFlg } = (await withLoading('加载中', qryRepurchaseCar({ vinNo }))) ?? {}
    if (buyBackCarFlg !== 'Y') return undefined
    await agree({
      content: '系统检测到该车辆已存在，为防止重复录入，请谨慎确认该车是回购车采购',
      cancelText: '我再看看',
      confirmText: '回购车辆',
      confirmColor: '#0271fd',
    })
    return 'Y'
  }

  async function checkPrice({ carModelId, purcPrice, mileage, firstLicDt }: PurchaseApplication) {
    const { riskType, riskMesg, cnlTyp, cnlOrdNo } = await withLoading(
      '加载中',
      fastEst({ modelId: carModelId, purcPrice, mileage, firstLicDt }),
    )
    priceChecks.push({ cnlTyp, cnlOrdNo })
    if (riskType === '01') return
    if (riskType === '02') return agree({ content: riskMesg, cancelText: '修改价格', confirmText: '继续提交' })
    if (riskMesg) void toast(riskMesg)
    throw new Refusal()
  }

  /** All that has to be asked and checked; answers what is sent. */
  async function check() {
    const isNew = !returned()
    const buyBackCarFlg = isNew ? await askForBuyBack(application()) : undefined
    await askAbout(application().recInfo![0]!)
    await checkForms()
    const form = application()
    if (!isComplete(form)) throw new Refusal()
    if (form.carCatetory === 'SECOND_HAND_CAR') await checkPrice(form)
    const question = isNew && ownerQuestion(form)
    if (question) await agree({ content: question })
    return { ...form, ...(buyBackCarFlg && { buyBackCarFlg }), ordCnlQryVos: [...priceChecks] }
  }

  const send = () =>
    submit({
      form: () => ({ submit: check }),
      send: (form: PurchaseApplication) => {
        const order = returned()
        return order ? applyAgain({ ...form, ...order }) : loanApply(form)
      },
      done: '申请成功',
      after: ({ carOrderNo }) => redirectTo('/pages/orderDetail/index', { carOrderNo }),
    })

  const preview = () =>
    submit({
      form: () => ({ submit: checkForms }),
      check: () => isComplete(application()),
      reads: true,
      send: () => AdvPreviewPurch(application()),
      after: ({ eqbFileDownloadUrl: url }) => navigateTo('/pages/agreement/index', { url }),
    })

  return { send, preview }
}
