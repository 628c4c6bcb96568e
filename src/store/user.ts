import { defineStore } from 'pinia'
import { customRef, ref } from 'vue'
import {
  getInfoMngApp,
  getRouters,
  queryConfigList,
  userCompInfoQuery,
  type MenuEntry,
  type ProductCode,
} from '@/api/company'
import { orNothing } from '@/api/refusal'
import { keepCopiesOf } from '@/platform/storage'
import { withLoading } from '@/platform/toast'
import * as profile from '@/utils/store/profile'

/** A field that saves itself when it is set. */
function saved<T>(key: string, empty: T) {
  let value = profile.get<T>(key) || empty
  // Pages rely on lists being lists.
  if (Array.isArray(value) !== Array.isArray(empty)) value = empty
  return customRef<T>((track, trigger) => ({
    get: () => (track(), value),
    set(given) {
      value = given ?? empty
      profile.set(key, value)
      trigger()
    },
  }))
}

/** The signed-in user and the user's company. */
export const useUserStore = defineStore('user', () => {
  const fields = {
    name: saved('name', ''),
    phone: saved('phone', ''),
    compId: saved('compId', ''),
    imgUrl: saved('imgUrl', ''),
    compShortName: saved('compShortName', ''),
    avatar: saved('avatar', ''),
    compName: saved('compName', ''),
    carMercType: saved('carMercType', ''),
    productCode: saved<ProductCode | ''>('productCode', ''),
    mngFlg: saved('mngFlg', ''),
    carUserId: saved('carUserId', ''),
    deptId: saved('deptId', ''),
    mobileNo: saved('mobileNo', ''),
    permissions: saved<string[]>('permissions', []),
    /** those of them that the management back end grants */
    mngPermissions: saved<string[]>('mngPermissions', []),
    menuList: saved<MenuEntry[]>('menuList', []),
    /** the menu has come, so that an empty one says that the user's roles grant nothing */
    hasMenu: ref(false),
    compConfig: saved<Record<string, string>>('compConfig', {}),
  }

  /** counts the users and companies that the store has held */
  let owner = 0

  /** Takes an answer, unless the user or the company has changed meanwhile. */
  async function whenHere<T>(asked: Promise<T>, take: (answer: T) => void) {
    const askedFor = owner
    const answer = await asked
    if (askedFor === owner) take(answer)
  }

  /** It is changed elsewhere, so a page that goes by it may have it read again. */
  const readCompConfig = () =>
    whenHere(queryConfigList(), (entries) => {
      fields.compConfig.value = Object.fromEntries(entries.map(({ typNm, configVal }) => [typNm, configVal]))
    })

  /** Loads the profile. Menu, further permissions and configuration follow on their own. */
  async function getUserInfo() {
    const askedFor = owner
    const data = await userCompInfoQuery()
    if (askedFor !== owner) return
    keepCopiesOf(data.carUsrId, data.compId)
    fields.name.value = data.carMercNm
    fields.phone.value = data.compPhone
    fields.compId.value = data.compId
    fields.imgUrl.value = data.compLogoUrl
    fields.compShortName.value = data.compShortName
    fields.avatar.value = data.avatar
    fields.compName.value = data.compName
    fields.carMercType.value = data.carMercType
    fields.productCode.value = data.productCode
    fields.mngFlg.value = data.mngFlg
    fields.carUserId.value = data.carUsrId
    fields.deptId.value = data.deptId
    fields.mobileNo.value = data.mobileNo
    const hold = () => (fields.permissions.value = [...(data.permissions ?? []), ...fields.mngPermissions.value])
    hold()

    const later = [
      whenHere(getRouters(), (menu) => {
        fields.menuList.value = menu.flatMap(({ children }) => children ?? [])
        fields.hasMenu.value = true
      }),
      whenHere(getInfoMngApp(), ({ permissions = [] }) => {
        fields.mngPermissions.value = permissions
        hold()
      }),
      readCompConfig(),
    ]
    for (const answer of later) void orNothing(answer)
  }

  /** Empties the store. */
  function $reset() {
    owner++
    for (const field of Object.values(fields)) field.value = undefined as never
  }

  return { ...fields, getUserInfo, readCompConfig, $reset }
})

/** Reads the profile anew, for the page that the app opens at. Only where nothing is known of the user does that wait. */
export async function readProfile() {
  const user = useUserStore()
  const reading = orNothing(user.getUserInfo())
  if (!user.compId) await withLoading('加载中', reading)
}
