import { Capacitor } from '@capacitor/core'

/** Keeps the app upright, with dark text in the status bar over its light pages. */
export async function prepareScreen() {
  if (!Capacitor.isNativePlatform()) return
  const [{ ScreenOrientation }, { StatusBar, Style }] = await Promise.all([
    import('@capacitor/screen-orientation'),
    import('@capacitor/status-bar'),
  ])
  await Promise.all([
    ScreenOrientation.lock({ orientation: 'portrait-primary' }),
    StatusBar.setStyle({ style: Style.Light }),
    Capacitor.getPlatform() === 'ios' && keepInputsInSight(),
  ])
}

/** On iPhones the page gets smaller a moment after the keyboard has come, and the input may then lie below its end. */
async function keepInputsInSight() {
  const { Keyboard } = await import('@capacitor/keyboard')
  const showInput = () => document.activeElement?.scrollIntoView({ block: 'nearest' })
  addEventListener('resize', showInput)
  await Keyboard.addListener('keyboardDidShow', showInput)
}
