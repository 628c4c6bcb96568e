/** Opens the phone's own share sheet with a link. */
export async function shareLink(url: string, text: string) {
  const { Share } = await import('@capacitor/share')
  await Share.share({ url, text })
}
