export {
  ask,
  navigateBack,
  navigateTo,
  openAddress,
  openFirstPage,
  redirectTo,
  reLaunch,
  switchTab,
  userBack,
} from './navigate'
export * from './page'
export { followPhone } from './phone'
export { livingPages, pageAtDepth, topPage, type Page } from './stack'
export { preload } from './views'
