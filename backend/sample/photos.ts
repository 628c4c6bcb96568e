import type { FileRecord } from '@/utils/files/fileGroups'
import { carPicture, paintCodes } from './carPicture'

const photoOf = (color: string) => {
  const address = carPicture(color, false)
  return { path: `sample/${color}.jpg`, picPaths: [address, address] }
}

/** A photo of a car in each colour, kept like an upload, since sample records may be sent again. */
export const carPhotos = () =>
  paintCodes.map((color) => ({ ...photoOf(color), type: 'image/svg+xml', bytes: new ArrayBuffer(0) }))

/** Photos of cars in these colours. */
export const photos = (fileType: string, ...colors: string[]): FileRecord => ({
  fileType,
  filePathVoList: colors.map(photoOf).map(({ path, picPaths }) => ({ filePath: path, ossFilePathList: picPaths })),
})
