import cameraFilled from '@tabler/icons/filled/camera.svg?raw'
import circleFilled from '@tabler/icons/filled/circle.svg?raw'
import circleCheckFilled from '@tabler/icons/filled/circle-check.svg?raw'
import circleXFilled from '@tabler/icons/filled/circle-x.svg?raw'
import fileTextFilled from '@tabler/icons/filled/file-text.svg?raw'
import helpCircleFilled from '@tabler/icons/filled/help-circle.svg?raw'
import homeFilled from '@tabler/icons/filled/home.svg?raw'
import messageCircleFilled from '@tabler/icons/filled/message-circle.svg?raw'
import playerPlayFilled from '@tabler/icons/filled/player-play.svg?raw'
import userFilled from '@tabler/icons/filled/user.svg?raw'
import backspace from '@tabler/icons/outline/backspace.svg?raw'
import bell from '@tabler/icons/outline/bell.svg?raw'
import briefcase from '@tabler/icons/outline/briefcase.svg?raw'
import brandWechat from '@tabler/icons/outline/brand-wechat.svg?raw'
import calendar from '@tabler/icons/outline/calendar.svg?raw'
import camera from '@tabler/icons/outline/camera.svg?raw'
import car from '@tabler/icons/outline/car.svg?raw'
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
import clipboardList from '@tabler/icons/outline/clipboard-list.svg?raw'
import clock from '@tabler/icons/outline/clock.svg?raw'
import coinYuan from '@tabler/icons/outline/coin-yuan.svg?raw'
import copy from '@tabler/icons/outline/copy.svg?raw'
import dotsCircleHorizontal from '@tabler/icons/outline/dots-circle-horizontal.svg?raw'
import download from '@tabler/icons/outline/download.svg?raw'
import edit from '@tabler/icons/outline/edit.svg?raw'
import exclamationCircle from '@tabler/icons/outline/exclamation-circle.svg?raw'
import eye from '@tabler/icons/outline/eye.svg?raw'
import eyeOff from '@tabler/icons/outline/eye-off.svg?raw'
import fileText from '@tabler/icons/outline/file-text.svg?raw'
import filter from '@tabler/icons/outline/filter.svg?raw'
import headset from '@tabler/icons/outline/headset.svg?raw'
import helpCircle from '@tabler/icons/outline/help-circle.svg?raw'
import home from '@tabler/icons/outline/home.svg?raw'
import list from '@tabler/icons/outline/list.svg?raw'
import lock from '@tabler/icons/outline/lock.svg?raw'
import mapPin from '@tabler/icons/outline/map-pin.svg?raw'
import messageCircle from '@tabler/icons/outline/message-circle.svg?raw'
import phone from '@tabler/icons/outline/phone.svg?raw'
import photo from '@tabler/icons/outline/photo.svg?raw'
import plus from '@tabler/icons/outline/plus.svg?raw'
import refresh from '@tabler/icons/outline/refresh.svg?raw'
import scan from '@tabler/icons/outline/scan.svg?raw'
import search from '@tabler/icons/outline/search.svg?raw'
import settings from '@tabler/icons/outline/settings.svg?raw'
import share from '@tabler/icons/outline/share.svg?raw'
import tag from '@tabler/icons/outline/tag.svg?raw'
import trash from '@tabler/icons/outline/trash.svg?raw'
import user from '@tabler/icons/outline/user.svg?raw'
import video from '@tabler/icons/outline/video.svg?raw'
import wallet from '@tabler/icons/outline/wallet.svg?raw'
import woman from '@tabler/icons/outline/woman.svg?raw'
import x from '@tabler/icons/outline/x.svg?raw'

/** The app's icons, by the names that actions and pages use. */
export const icons: Record<string, string> = {
  account: user,
  'account-fill': userFilled,
  'arrow-down': chevronDown,
  'arrow-left': chevronLeft,
  'arrow-right': chevronRight,
  'arrow-right-double': chevronsRight,
  'arrow-up': chevronUp,
  backspace: backspace,
  bag: briefcase,
  bell: bell,
  calendar: calendar,
  camera: camera,
  'camera-fill': cameraFilled,
  car: car,
  chat: messageCircle,
  'chat-fill': messageCircleFilled,
  'checkbox-mark': circleCheckFilled,
  checkmark: check,
  'checkmark-circle': circleCheck,
  'checkmark-circle-fill': circleCheckFilled,
  circle: circle,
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
  play: playerPlayFilled,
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
  video: video,
  wallet: wallet,
  weixin: brandWechat,
  woman: woman,
}
