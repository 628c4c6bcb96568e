import type { FieldConfig } from '@/api/appForm'
import { AdvPreviewPurch, qryRepurchaseCar } from '@/api/orderForm'
import { applyAgain, loanApply, type PurchaseApplication } from '@/api/purchase'
import { Refusal } from '@/api/refusal'
import { fastEst, type PriceCheckKey } from '@/api/valuation'
import { useDemands } from '@/composables/useDemands'
import { useInquiry } from '@/composables/useInquiry'
import type { Submit } from '@/composables/useSubmit'
import { type ModalOptions, showModal } from '@/platform/dialog'
import { toast } from '@/platform/toast'
import { showContract } from '@/utils/files/documents'
import { showOrder } from '@/utils/orderPage'
import { contractQuestion, demandsOn, ownerQuestion, partnersQuestion } from './submissionChecks'
import type { Returned } from './useCurrentReturn'
import { useBlacklist } from './useBlacklist'

interface Purchase {
  /** the purchase as the back end takes it, unchecked */
  application: () => PurchaseApplication
  /** ends when all documents have been read into the purchase */
  documentsRead: () => Promise<unknown>
  /** checks all forms of the page; fails once it has told what is wrong */
  checkForms: () => Promise<unknown>
  configs: () => FieldConfig[] | undefined
  /** the template of the contract has fields of its own that must be filled in */
  asksForFields: () => boolean
  /** what the page itself has to ask */
  questions: () => string[]
  returned: () => Returned | undefined
  /** looks at a returned purchase again before it is sent; fails once it has shown what others have changed */
  renew: () => Promise<unknown>
  submit: Submit
}

/** The user has decided against it. */
async function agree(question: ModalOptions) {
  if (!(await showModal(question)).confirm) throw new Refusal()
}

/** Sends a purchase after all that has to be asked and checked, or shows the contract that it would make. */
export function usePurchaseSubmission(purchase: Purchase) {
  const { application, documentsRead, checkForms, configs, asksForFields, questions, returned, renew, submit } =
    purchase
  const askAbout = useBlacklist(
    '电子账户已被加入苏商银行黑名单，如需继续使用电子账户支付请更换收款人账户，或选择人工付款',
  )
  const inquire = useInquiry()
  /** those that earlier attempts were sent with */
  let priceChecks: PriceCheckKey[] = []

  const { mistakes, areMet } = useDemands(() =>
    demandsOn({ application: application(), configs: configs(), asksForFields: asksForFields() }),
  )

  /** "Y" once the user knows that the company has owned the car before. */
  async function askForBuyBack({ vinNo }: PurchaseApplication) {
    const { buyBackCarFlg } = (await inquire(qryRepurchaseCar({ vinNo }))) ?? {}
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
    const car = { modelId: carModelId, purcPrice, mileage, firstLicDt }
    const { riskType, riskMesg, cnlTyp = '', cnlOrdNo = '' } = (await inquire(fastEst(car))) ?? {}
    if (riskType === '02') await agree({ content: riskMesg, cancelText: '修改价格', confirmText: '继续提交' })
    else if (riskType !== '01') {
      void toast(riskMesg || '暂时无法检测采购价，请稍后再试')
      throw new Refusal()
    }
    return { cnlTyp, cnlOrdNo }
  }

  /** All that has to be asked and checked; answers what is sent. */
  async function check() {
    const isNew = !returned()
    // One of them may tell the VIN.
    await documentsRead()
    const buyBackCarFlg = isNew ? await askForBuyBack(application()) : undefined
    await askAbout(application().recInfo![0]!)
    await checkForms()
    if (!isNew) await renew()
    if (!areMet()) throw new Refusal()
    const form = application()
    const newChecks = form.carCatetory === 'SECOND_HAND_CAR' ? [await checkPrice(form)] : []
    for (const question of [partnersQuestion(form), isNew && ownerQuestion(form), ...questions()])
      if (question) await agree({ content: question })
    return { ...form, ...(isNew && { buyBackCarFlg }), ordCnlQryVos: [...priceChecks, ...newChecks] }
  }

  const send = () =>
    submit({
      form: () => ({ submit: check }),
      ask: contractQuestion(application()),
      send: (form: Awaited<ReturnType<typeof check>>) => {
        priceChecks = form.ordCnlQryVos
        const order = returned()
        if (!order) return loanApply(form)
        const { carId, carOrderNo } = order
        return applyAgain({ ...form, carId, carOrderNo })
      },
      done: '申请成功',
      after: showOrder,
    })

  const preview = () =>
    submit({
      form: () => ({ submit: checkForms }),
      check: areMet,
      reads: true,
      send: () => AdvPreviewPurch(application()),
      after: showContract,
    })

  return {
    send,
    preview,
    /** for the forms of the page, which mark what is missing */
    mistakes,
    /** the form is to hold another purchase */
    startAnew: () => void (priceChecks = []),
  }
}
