/** The notice sounds, by the name that a message gives. */
const files = import.meta.glob<string>('/src/static/mp3/*.mp3', { eager: true, query: '?no-inline', import: 'default' })

/** Plays a notice sound; an unknown name plays nothing. Rejects when the phone can't play it. */
export async function playSound(name: string) {
  const file = files[`/src/static/mp3/${name.trim()}.mp3`]
  if (file) await new Audio(file).play()
}
