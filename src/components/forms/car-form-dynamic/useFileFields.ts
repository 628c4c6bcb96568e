import { watch } from 'vue'
import { getOssPaths } from '@/api/file'
import { orNothing } from '@/api/refusal'
import type { FormTemplateField } from '@/components/forms/template/formTemplate'
import {
  addFile,
  groupOf,
  locateFiles,
  removeFile,
  unlocatedFiles,
  uploadedFile,
  weixinFile,
  type FileRecord,
  type StoredFile,
} from '@/utils/files/fileGroups'
import type { UploadReply } from '@/utils/files/upload'
import type { WeixinFile } from '@/utils/files/weixinFile'
import type { FormValues } from './formDynamicUtils'

interface FileForm {
  formData: FormValues
  /** key of the file groups */
  key: () => string
  /** the fields that can be seen */
  shown: () => FormTemplateField[]
  useOCR: (file: { filePath: string }, field: FormTemplateField) => unknown
}

/** The files of a form, in groups by the type that their field names. A new file is read where its field says so. */
export function useFileFields({ formData, key, shown, useOCR }: FileForm) {
  const groups = () => (formData[key()] || []) as FileRecord[]

  async function locate() {
    const filePaths = unlocatedFiles(groups())
    // Without an answer the files have no picture, but they are sent all the same.
    const addresses = filePaths.length ? await orNothing(getOssPaths({ filePaths })) : undefined
    if (addresses) formData[key()] = locateFiles(groups(), addresses)
  }
  watch(() => unlocatedFiles(groups()).join(), locate, { immediate: true })

  const getImageItem = ({ fileType }: FormTemplateField) => groupOf(groups(), fileType!)

  function fileUpload(answer: UploadReply, field: FormTemplateField) {
    formData[key()] = addFile(groups(), field.fileType!, uploadedFile(answer))
    void useOCR(answer, field)
  }

  function fileRemove(file: StoredFile, { fileType }: FormTemplateField) {
    formData[key()] = removeFile(groups(), fileType!, file)
  }

  /** Takes a file that the user picked from a WeChat chat. */
  function addWxFile(file: WeixinFile) {
    formData[key()] = addFile(groups(), file.fileType, weixinFile(file))
    const field = shown().find(({ fileType }) => fileType === file.fileType)
    if (field) void useOCR(file, field)
  }

  return { getImageItem, fileUpload, fileRemove, addWxFile }
}
