import { bankCard, cardBin, identityCard } from '@/api/recognition'
import { pickImages } from '@/platform/media'
import { requestImagePermissions } from './devicePermission'
import { uploadImg, type UploadReply } from './files/upload'

/** Lets the user take or choose one picture and stores it. Nothing when the user cancels or the upload fails. */
export async function takePicture() {
  if (!(await requestImagePermissions())) return
  const [path] = await pickImages()
  let file: UploadReply | undefined
  if (path) await uploadImg(path, (reply) => (file = reply.data))
  return file
}

/** Reads a bank card from a photo, if there is one. */
export async function bankOcr() {
  const file = await takePicture()
  return file && bankCard({ filePath: file.filePath })
}

/** `picType`: "01" the side with the portrait, "02" the other */
export const idCardOcr = (filePath: string, picType: string) => identityCard({ filePath, picType })

export const bankBin = (bankNo: string) => cardBin({ bankNo })
