import { carUserConfigDetail, carUserConfigSubmit } from '@/api/userConfig'
import { answer } from './core/answer'
import { Records } from './core/records'

/** What each user has set up, by user and kind. */
const configs = new Records<{ key: string; configText: string }>('key')

export const configOf = (userId: string, configType: string) => configs.get(userId + configType)?.configText

answer(carUserConfigDetail, ({ configType }, { user }) => configs.get(user.id + configType) ?? null)
answer(carUserConfigSubmit, ({ configType, configText }, { user }) => {
  configs.add({ key: user.id + configType, configText })
})
