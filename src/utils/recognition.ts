import { bankCard, cardBin, identityCard } from '@/api/recognition'
import { pickImages } from '@/platform/media'
import { requestImagePermissions } from './devicePermission'
import { uploadImg } from './files/upload'

/** Lets the user take or choose one picture and stores it. Nothing when the user cancels or the upload fails. */
export async function takePicture() {
  if (!(await requestImagePermissions())) return
  const [path] = await pickImages()
  let filePath: string | undefined
  if (path) await uploadImg(path, (reply) => (filePath = reply.data?.filePath))
  return filePath
}

/** Reads a bank card from a photo, if there is one. */
export async function bankOcr() {
  const filePath = await takePicture()
  return filePath ? bankCard({ filePath }) : undefined
}

/** `picType`: "01" the side with the portrait, "02" the other */
export const idCardOcr = (filePath: string, picType: string) => identityCard({ filePath, picType })

export const bankBin = (bankNo: string) => cardBin({ bankNo })
