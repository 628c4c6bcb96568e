import { bankCard, cardBin, identityCard } from '@/api/recognition'
import { pickImages } from '@/platform/media'
import { requestImagePermissions } from './devicePermission'
import { uploadImg } from './upload'

/** Reads a bank card from a photo. Ends without a result when the user cancels or the upload fails. */
export async function bankOcr() {
  if (!(await requestImagePermissions())) return
  const [path] = await pickImages()
  let filePath: string | undefined
  if (path) await uploadImg(path, (reply) => (filePath = reply.data?.filePath))
  return filePath ? bankCard({ filePath }) : undefined
}

/** `picType`: "01" the side with the portrait, "02" the other */
export const idCardOcr = (filePath: string, picType: string) => identityCard({ filePath, picType })

export const bankBin = (bankNo: string) => cardBin({ bankNo })
