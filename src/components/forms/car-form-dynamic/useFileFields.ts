import { computed, watch } from 'vue'
import { getOssPaths } from '@/api/file'
import type { FileRecord } from '@/api/files'
import { orNothing } from '@/api/refusal'
import { locateFiles, unlocatedFiles } from '@/utils/files/fileGroups'
import type { FormValues } from './formDynamicUtils'

/** The files of a form, in groups by the type that their field names. A draft brings their stored paths only. */
export function useFileFields(formData: FormValues, key: () => string) {
  const files = computed({
    get: () => (formData[key()] || []) as FileRecord[],
    set: (changed) => (formData[key()] = changed),
  })

  async function locate() {
    const filePaths = unlocatedFiles(files.value)
    // Without an answer the files have no picture, but they are sent all the same.
    const addresses = filePaths.length ? await orNothing(getOssPaths({ filePaths })) : undefined
    if (addresses) files.value = locateFiles(files.value, addresses)
  }
  watch(() => unlocatedFiles(files.value).join(), locate, { immediate: true })

  return files
}
