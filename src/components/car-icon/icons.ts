import circleFilled from '@tabler/icons/icons/filled/circle.svg?raw'
import circleCheckFilled from '@tabler/icons/icons/filled/circle-check.svg?raw'
import circleXFilled from '@tabler/icons/icons/filled/circle-x.svg?raw'
import fileTextFilled from '@tabler/icons/icons/filled/file-text.svg?raw'
import helpCircleFilled from '@tabler/icons/icons/filled/help-circle.svg?raw'
import homeFilled from '@tabler/icons/icons/filled/home.svg?raw'
import messageCircleFilled from '@tabler/icons/icons/filled/message-circle.svg?raw'
import userFilled from '@tabler/icons/icons/filled/user.svg?raw'
import bell from '@tabler/icons/icons/outline/bell.svg?raw'
import briefcase from '@tabler/icons/icons/outline/briefcase.svg?raw'
import calendar from '@tabler/icons/icons/outline/calendar.svg?raw'
import camera from '@tabler/icons/icons/outline/camera.svg?raw'
import car from '@tabler/icons/icons/outline/car.svg?raw'
import check from '@tabler/icons/icons/outline/check.svg?raw'
import chevronDown from '@tabler/icons/icons/outline/chevron-down.svg?raw'
import chevronLeft from '@tabler/icons/icons/outline/chevron-left.svg?raw'
import chevronRight from '@tabler/icons/icons/outline/chevron-right.svg?raw'
import chevronUp from '@tabler/icons/icons/outline/chevron-up.svg?raw'
import chevronsRight from '@tabler/icons/icons/outline/chevrons-right.svg?raw'
import circleCheck from '@tabler/icons/icons/outline/circle-check.svg?raw'
import circleMinus from '@tabler/icons/icons/outline/circle-minus.svg?raw'
import circlePlus from '@tabler/icons/icons/outline/circle-plus.svg?raw'
import clipboardList from '@tabler/icons/icons/outline/clipboard-list.svg?raw'
import clock from '@tabler/icons/icons/outline/clock.svg?raw'
import coinYuan from '@tabler/icons/icons/outline/coin-yuan.svg?raw'
import copy from '@tabler/icons/icons/outline/copy.svg?raw'
import dotsCircleHorizontal from '@tabler/icons/icons/outline/dots-circle-horizontal.svg?raw'
import download from '@tabler/icons/icons/outline/download.svg?raw'
import edit from '@tabler/icons/icons/outline/edit.svg?raw'
import exclamationCircle from '@tabler/icons/icons/outline/exclamation-circle.svg?raw'
import eye from '@tabler/icons/icons/outline/eye.svg?raw'
import eyeOff from '@tabler/icons/icons/outline/eye-off.svg?raw'
import fileText from '@tabler/icons/icons/outline/file-text.svg?raw'
import filter from '@tabler/icons/icons/outline/filter.svg?raw'
import headset from '@tabler/icons/icons/outline/headset.svg?raw'
import helpCircle from '@tabler/icons/icons/outline/help-circle.svg?raw'
import home from '@tabler/icons/icons/outline/home.svg?raw'
import list from '@tabler/icons/icons/outline/list.svg?raw'
import lock from '@tabler/icons/icons/outline/lock.svg?raw'
import mapPin from '@tabler/icons/icons/outline/map-pin.svg?raw'
import messageCircle from '@tabler/icons/icons/outline/message-circle.svg?raw'
import phone from '@tabler/icons/icons/outline/phone.svg?raw'
import photo from '@tabler/icons/icons/outline/photo.svg?raw'
import plus from '@tabler/icons/icons/outline/plus.svg?raw'
import refresh from '@tabler/icons/icons/outline/refresh.svg?raw'
import scan from '@tabler/icons/icons/outline/scan.svg?raw'
import search from '@tabler/icons/icons/outline/search.svg?raw'
import settings from '@tabler/icons/icons/outline/settings.svg?raw'
import share from '@tabler/icons/icons/outline/share.svg?raw'
import tag from '@tabler/icons/icons/outline/tag.svg?raw'
import trash from '@tabler/icons/icons/outline/trash.svg?raw'
import user from '@tabler/icons/icons/outline/user.svg?raw'
import wallet from '@tabler/icons/icons/outline/wallet.svg?raw'
import woman from '@tabler/icons/icons/outline/woman.svg?raw'
import x from '@tabler/icons/icons/outline/x.svg?raw'

/** The app's icons, by the names that actions and pages use. */
export const icons: Record<string, string> = {
  account: user,
  'account-fill': userFilled,
  'arrow-down': chevronDown,
  'arrow-left': chevronLeft,
  'arrow-right': chevronRight,
  'arrow-right-double': chevronsRight,
  'arrow-up': chevronUp,
  bag: briefcase,
  bell: bell,
  calendar: calendar,
  camera: camera,
  car: car,
  chat: messageCircle,
  'chat-fill': messageCircleFilled,
  checkmark: check,
  'checkmark-circle': circleCheck,
  'checkmark-circle-fill': circleCheckFilled,
  clock: clock,
  close: x,
  'close-circle-fill': circleXFilled,
  copy: copy,
  download: download,
  'edit-pen': edit,
  'error-circle': exclamationCircle,
  eye: eye,
  'eye-off': eyeOff,
  'file-text': fileText,
  'file-text-fill': fileTextFilled,
  filter: filter,
  headset: headset,
  help: helpCircle,
  'help-filled': helpCircleFilled,
  home: home,
  'home-fill': homeFilled,
  list: list,
  'list-dot': list,
  lock: lock,
  map: mapPin,
  'minus-circle': circleMinus,
  'more-circle': dotsCircleHorizontal,
  order: clipboardList,
  phone: phone,
  photo: photo,
  plus: plus,
  'plus-circle': circlePlus,
  reload: refresh,
  'rmb-circle': coinYuan,
  scan: scan,
  search: search,
  setting: settings,
  share: share,
  'smallcircle-filled': circleFilled,
  tag: tag,
  trash: trash,
  wallet: wallet,
  woman: woman,
}
