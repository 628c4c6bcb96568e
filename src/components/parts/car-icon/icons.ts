/*
 * Maps the app's own icon names to the SVG source of Tabler drawings. The `?raw` suffix makes Vite
 * import each file as a string of markup instead of a URL, so whoever draws an icon must insert it
 * as markup. Names and drawings are not one to one: `list` and `list-dot` share a drawing, as do
 * `checkbox-mark` and `checkmark-circle-fill`. Nor does a name settle the style: `play` is a
 * filled drawing, while `plus-people-fill` is an outline one. To swap a drawing, change the import
 * or the value and keep the key, since callers know only the key.
 */
import bellFilled from '@tabler/icons/filled/bell.svg?raw'
import cameraFilled from '@tabler/icons/filled/camera.svg?raw'
import carFilled from '@tabler/icons/filled/car.svg?raw'
import circleFilled from '@tabler/icons/filled/circle.svg?raw'
import circleCheckFilled from '@tabler/icons/filled/circle-check.svg?raw'
import circleXFilled from '@tabler/icons/filled/circle-x.svg?raw'
import editFilled from '@tabler/icons/filled/edit.svg?raw'
import fileTextFilled from '@tabler/icons/filled/file-text.svg?raw'
import helpCircleFilled from '@tabler/icons/filled/help-circle.svg?raw'
import homeFilled from '@tabler/icons/filled/home.svg?raw'
import messageCircleFilled from '@tabler/icons/filled/message-circle.svg?raw'
import playerPlayFilled from '@tabler/icons/filled/player-play.svg?raw'
import shoppingCartFilled from '@tabler/icons/filled/shopping-cart.svg?raw'
import squareRoundedPlusFilled from '@tabler/icons/filled/square-rounded-plus.svg?raw'
import userFilled from '@tabler/icons/filled/user.svg?raw'
import arrowBackUp from '@tabler/icons/outline/arrow-back-up.svg?raw'
import arrowForwardUp from '@tabler/icons/outline/arrow-forward-up.svg?raw'
import aperture from '@tabler/icons/outline/aperture.svg?raw'
import arrowsSort from '@tabler/icons/outline/arrows-sort.svg?raw'
import backspace from '@tabler/icons/outline/backspace.svg?raw'
import bell from '@tabler/icons/outline/bell.svg?raw'
import bookmark from '@tabler/icons/outline/bookmark.svg?raw'
import brandWechat from '@tabler/icons/outline/brand-wechat.svg?raw'
import briefcase from '@tabler/icons/outline/briefcase.svg?raw'
import buildingBank from '@tabler/icons/outline/building-bank.svg?raw'
import buildingStore from '@tabler/icons/outline/building-store.svg?raw'
import buildingWarehouse from '@tabler/icons/outline/building-warehouse.svg?raw'
import calendar from '@tabler/icons/outline/calendar.svg?raw'
import camera from '@tabler/icons/outline/camera.svg?raw'
import car from '@tabler/icons/outline/car.svg?raw'
import cash from '@tabler/icons/outline/cash.svg?raw'
import chartBar from '@tabler/icons/outline/chart-bar.svg?raw'
import check from '@tabler/icons/outline/check.svg?raw'
import chevronDown from '@tabler/icons/outline/chevron-down.svg?raw'
import chevronLeft from '@tabler/icons/outline/chevron-left.svg?raw'
import chevronRight from '@tabler/icons/outline/chevron-right.svg?raw'
import chevronUp from '@tabler/icons/outline/chevron-up.svg?raw'
import chevronsRight from '@tabler/icons/outline/chevrons-right.svg?raw'
import circle from '@tabler/icons/outline/circle.svg?raw'
import circleCheck from '@tabler/icons/outline/circle-check.svg?raw'
import circleMinus from '@tabler/icons/outline/circle-minus.svg?raw'
import circlePlus from '@tabler/icons/outline/circle-plus.svg?raw'
import circleX from '@tabler/icons/outline/circle-x.svg?raw'
import clipboardList from '@tabler/icons/outline/clipboard-list.svg?raw'
import coinYuan from '@tabler/icons/outline/coin-yuan.svg?raw'
import copy from '@tabler/icons/outline/copy.svg?raw'
import dotsCircleHorizontal from '@tabler/icons/outline/dots-circle-horizontal.svg?raw'
import download from '@tabler/icons/outline/download.svg?raw'
import edit from '@tabler/icons/outline/edit.svg?raw'
import exclamationCircle from '@tabler/icons/outline/exclamation-circle.svg?raw'
import eye from '@tabler/icons/outline/eye.svg?raw'
import file from '@tabler/icons/outline/file.svg?raw'
import fileSpreadsheet from '@tabler/icons/outline/file-spreadsheet.svg?raw'
import fileText from '@tabler/icons/outline/file-text.svg?raw'
import filePdf from '@tabler/icons/outline/file-type-pdf.svg?raw'
import filter from '@tabler/icons/outline/filter.svg?raw'
import heart from '@tabler/icons/outline/heart.svg?raw'
import heartHandshake from '@tabler/icons/outline/heart-handshake.svg?raw'
import helpCircle from '@tabler/icons/outline/help-circle.svg?raw'
import home from '@tabler/icons/outline/home.svg?raw'
import layoutGrid from '@tabler/icons/outline/layout-grid.svg?raw'
import link from '@tabler/icons/outline/link.svg?raw'
import list from '@tabler/icons/outline/list.svg?raw'
import lock from '@tabler/icons/outline/lock.svg?raw'
import messageCircle from '@tabler/icons/outline/message-circle.svg?raw'
import moneybag from '@tabler/icons/outline/moneybag.svg?raw'
import paperclip from '@tabler/icons/outline/paperclip.svg?raw'
import phone from '@tabler/icons/outline/phone.svg?raw'
import photo from '@tabler/icons/outline/photo.svg?raw'
import pin from '@tabler/icons/outline/pin.svg?raw'
import plus from '@tabler/icons/outline/plus.svg?raw'
import receipt from '@tabler/icons/outline/receipt.svg?raw'
import refresh from '@tabler/icons/outline/refresh.svg?raw'
import reportSearch from '@tabler/icons/outline/report-search.svg?raw'
import scan from '@tabler/icons/outline/scan.svg?raw'
import search from '@tabler/icons/outline/search.svg?raw'
import settings from '@tabler/icons/outline/settings.svg?raw'
import share from '@tabler/icons/outline/share.svg?raw'
import shoppingCart from '@tabler/icons/outline/shopping-cart.svg?raw'
import stack from '@tabler/icons/outline/stack-2.svg?raw'
import tag from '@tabler/icons/outline/tag.svg?raw'
import targetArrow from '@tabler/icons/outline/target-arrow.svg?raw'
import tool from '@tabler/icons/outline/tool.svg?raw'
import trash from '@tabler/icons/outline/trash.svg?raw'
import truckDelivery from '@tabler/icons/outline/truck-delivery.svg?raw'
import user from '@tabler/icons/outline/user.svg?raw'
import userCheck from '@tabler/icons/outline/user-check.svg?raw'
import userPlus from '@tabler/icons/outline/user-plus.svg?raw'
import users from '@tabler/icons/outline/users.svg?raw'
import usersPlus from '@tabler/icons/outline/users-plus.svg?raw'
import video from '@tabler/icons/outline/video.svg?raw'
import wallet from '@tabler/icons/outline/wallet.svg?raw'
import woman from '@tabler/icons/outline/woman.svg?raw'
import x from '@tabler/icons/outline/x.svg?raw'

/** The app's icons, by the names that actions and pages use. */
export const icons = {
  account: user,
  'account-fill': userFilled,
  'arrow-down': chevronDown,
  'arrow-left': chevronLeft,
  'arrow-leftward': arrowBackUp,
  'arrow-right': chevronRight,
  'arrow-right-double': chevronsRight,
  'arrow-up': chevronUp,
  backspace: backspace,
  bag: briefcase,
  bank: buildingBank,
  bell: bell,
  'bell-fill': bellFilled,
  bookmark: bookmark,
  calendar: calendar,
  camera: camera,
  'camera-fill': cameraFilled,
  car: car,
  'car-fill': carFilled,
  cash: cash,
  chart: chartBar,
  chat: messageCircle,
  'chat-fill': messageCircleFilled,
  'checkbox-mark': circleCheckFilled,
  checkmark: check,
  'checkmark-circle': circleCheck,
  'checkmark-circle-fill': circleCheckFilled,
  circle: circle,
  close: x,
  'close-circle': circleX,
  'close-circle-fill': circleXFilled,
  copy: copy,
  download: download,
  'edit-pen': edit,
  'edit-pen-fill': editFilled,
  'error-circle': exclamationCircle,
  eye: eye,
  file: file,
  'file-pdf': filePdf,
  'file-spreadsheet': fileSpreadsheet,
  'file-text': fileText,
  'file-text-fill': fileTextFilled,
  filter: filter,
  handshake: heartHandshake,
  heart: heart,
  grid: layoutGrid,
  help: helpCircle,
  'help-filled': helpCircleFilled,
  home: home,
  'home-fill': homeFilled,
  link: link,
  list: list,
  'list-dot': list,
  lock: lock,
  'man-add': userPlus,
  'minus-circle': circleMinus,
  'more-circle': dotsCircleHorizontal,
  order: clipboardList,
  paperclip: paperclip,
  phone: phone,
  photo: photo,
  play: playerPlayFilled,
  plus: plus,
  'plus-circle': circlePlus,
  'plus-square-fill': squareRoundedPlusFilled,
  'plus-people-fill': usersPlus,
  pushpin: pin,
  receipt: receipt,
  'red-packet': moneybag,
  reload: refresh,
  report: reportSearch,
  'rewind-right': arrowForwardUp,
  'rmb-circle': coinYuan,
  scan: scan,
  search: search,
  'server-man': userCheck,
  setting: settings,
  share: share,
  shop: buildingStore,
  'shopping-cart': shoppingCart,
  'shopping-cart-fill': shoppingCartFilled,
  'smallcircle-filled': circleFilled,
  sort: arrowsSort,
  stack: stack,
  tag: tag,
  target: targetArrow,
  tool: tool,
  trash: trash,
  truck: truckDelivery,
  users: users,
  video: video,
  wallet: wallet,
  warehouse: buildingWarehouse,
  weixin: brandWechat,
  moments: aperture,
  woman: woman,
}

/**
 * Derived from the keys of `icons`, so a new entry there is accepted here at once, and a renamed
 * or removed one becomes a type error wherever the old name is written with this type. That works
 * because `icons` has no annotation: declared as `Record<string, string>`, its keys would widen to
 * `string` and any misspelt name would pass. The type is gone at run time, so a name that arrives
 * as plain data, or through a cast, is not checked against the table, and looking up an unknown
 * one gives `undefined`.
 */
export type IconName = keyof typeof icons
