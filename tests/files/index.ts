import { vi } from 'vitest'
import clip from '@backend/sample/clip.mp4?url'
import contract from './contract.pdf?url'
import drawing from './drawing.svg?url'
import invoice from './invoice.xml?url'
import photo from './photo.jpg?url'

/** Small real files. The back end refuses the drawing. */
const addresses = {
  'clip.mp4': clip,
  'contract.pdf': contract,
  'drawing.svg': drawing,
  'invoice.xml': invoice,
  'photo.jpg': photo,
}

export async function sampleFile(name: keyof typeof addresses) {
  const blob = await (await fetch(addresses[name])).blob()
  return new File([blob], name, { type: blob.type })
}

/** Lets the user answer the next file choosers with these files, one chooser after the other, and then cancel. */
export function chooseFiles(...answers: File[][]) {
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    const chosen = new DataTransfer()
    const files = answers.shift()
    files?.forEach((file) => chosen.items.add(file))
    this.files = chosen.files
    this.dispatchEvent(new Event(files ? 'change' : 'cancel'))
  })
}
