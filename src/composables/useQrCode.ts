import { ref, watch } from 'vue'

async function draw(text: string) {
  const { toDataURL } = await import('qrcode')
  // Large enough for a sharp picture in the album.
  return toDataURL(text, { width: 600, margin: 3, errorCorrectionLevel: 'H' })
}

/** The QR code of a text as a picture. Empty until it is drawn, and for a text that is missing or too long. */
export function useQrCode(text: () => string | undefined) {
  const picture = ref('')

  async function follow(now?: string) {
    // Nobody is to scan the code of another text.
    picture.value = ''
    const drawn = now ? await draw(now).catch(() => '') : ''
    if (now === text()) picture.value = drawn
  }
  watch(text, follow, { immediate: true })

  return picture
}
