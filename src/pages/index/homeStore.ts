import { defineStore } from 'pinia'
import { computed, ref, shallowRef, watch } from 'vue'
import { loanApplyList, type CarOrderRow } from '@/api/carOrder'
import { inventoryListQuery, type StockCar } from '@/api/inventory'
import { orNothing } from '@/api/refusal'
import { userNum } from '@/api/share'
import { useUserStore } from '@/store/user'

const statuses = ['01', '02', '03', '06', '07', '092', '041', '042', '061', '10', '091', '101', '13', '14', '09']
const orderQuery = { pageNum: 1, pageSize: 10, ownSts: 'Y', notFinishOrdFlag: 'Y', ordStsList: statuses }
const stockQuery = { pageNum: 1, pageSize: 5, isExistAbolishCarFlg: 'N' }

interface Unfinished {
  /** the user, the company and its edition */
  owner: string
  orders: CarOrderRow[]
  /** in the standard edition, in place of orders */
  cars: StockCar[]
}

/** What the home page shows besides the menu. It outlives the page, which opens anew whenever some work has ended. */
export const useHomeStore = defineStore('home', () => {
  const user = useUserStore()
  /** empty without a profile */
  const owner = computed(() => user.compId && [user.carUserId, user.compId, user.productCode].join())
  const loaded = shallowRef<Unfinished>()
  const failed = ref(false)
  const newLeads = ref(0)
  let newestQuery = 0

  watch(owner, (now, before) => {
    if (!before) return
    newLeads.value = 0
    // The company has got another edition.
    if (now) void loadUnfinished()
  })

  /** none before they have come */
  const unfinished = computed(() => (loaded.value?.owner === owner.value ? loaded.value : undefined))

  async function ask(): Promise<Unfinished> {
    // The profile tells which list is the user's.
    if (!owner.value) await user.getUserInfo()
    const found = { owner: owner.value, orders: [], cars: [] }
    if (user.productCode === 'PRO' || user.productCode === 'CKA')
      return { ...found, orders: (await loanApplyList(orderQuery)).content }
    return { ...found, cars: (await inventoryListQuery(stockQuery)).content }
  }

  async function loadUnfinished() {
    const query = ++newestQuery
    failed.value = false
    const found = await orNothing(ask())
    if (query !== newestQuery) return
    failed.value = !found
    loaded.value = found ?? loaded.value
  }

  async function countLeads() {
    const leads = await orNothing(userNum())
    if (leads) newLeads.value = leads.userNum
  }

  return { unfinished, failed, newLeads, loadUnfinished, countLeads }
})
