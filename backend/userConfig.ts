/*
 * Keeps settings as text for each user by configType, answering null for a type not yet saved and
 * leaving others untouched.
 */
import { carUserConfigDetail, carUserConfigSubmit } from '@/api/userConfig'
import { answer } from './core/answer'

answer(carUserConfigDetail, ({ configType }, { user }) => {
  const configText = user.configs?.[configType]
  return configText === undefined ? null : { configText }
})
answer(carUserConfigSubmit, ({ configType, configText }, { user }) => {
  user.configs = { ...user.configs, [configType]: configText }
})
