import { computed, watch } from 'vue'
import { getOssPaths } from '@/api/file'
import { orNothing } from '@/api/refusal'
import { livingPages, topPage, usePage, useTurn } from '@/platform/pages'
import { previewImg, previewSub, type FileRecord } from '@/utils/files/fileGroups'
import {
  putSlotsAside,
  readSlots,
  setSlot,
  shownFiles,
  writeSlots,
  type AddressKey,
  type PathKey,
} from '@/utils/files/slotLists'

interface SlotListOptions {
  /** list of what is sent */
  paths?: PathKey
  /** list of what is shown */
  addresses?: AddressKey
  /** files of other types are sent along as they are */
  keepsOthers?: boolean
}

/** How to give back what each page found, lowest page first. */
const takenOver: { giveBack: () => void }[] = []

/**
 * Keeps the files of a page's form in lists, a place for each type, where `car-upload` and the photo pages
 * change them. What a page below keeps there is put aside until this page is left. A page calls it once.
 */
export function useSlotLists(
  fileTypes: string[],
  { paths = 'img_list', addresses = 'ossimg_list', keepsOthers }: SlotListOptions = {},
) {
  /** Viewable addresses of the files, by type. */
  const files = computed(() =>
    Object.fromEntries((readSlots(addresses) ?? []).map(({ fileType, filePathList }) => [fileType, filePathList])),
  )

  /** The files as requests carry them. */
  const sentFiles = () => readSlots(paths) ?? []

  function write(groups: FileRecord[] | null | undefined) {
    const others = keepsOthers ? (groups ?? []).map(({ fileType }) => fileType) : []
    const emptySlots = () => [...new Set([...fileTypes, ...others])].map((fileType) => ({ fileType, filePathList: [] }))
    writeSlots(paths, previewSub(groups, emptySlots()))
    writeSlots(addresses, previewImg(groups, emptySlots()))
  }

  const { id } = usePage()
  const turn = useTurn()

  /** Takes the files of a record that is edited, in place of those that are there, as soon as the page is shown. */
  async function load(groups: FileRecord[] | null | undefined) {
    // Until then the lists may be another form's.
    if (topPage.value?.id === id || (await turn())) write(groups)
  }

  /** Lets files be seen that a draft has kept by their stored paths only. */
  async function locate(filePaths: string[]) {
    const found = filePaths.length ? await orNothing(getOssPaths({ filePaths })) : undefined
    if (!found || !(await turn())) return
    for (const { fileType, filePathList } of sentFiles()) {
      const shown = shownFiles(fileType)
      const located = filePathList.map((filePath, index) => ({
        filePath,
        picPaths: found[filePath]?.picPaths ?? shown[index] ?? [],
      }))
      if (located.length) setSlot(fileType, located)
    }
  }

  takeOver(id)
  write([])
  return { files, sentFiles, load, locate }
}

/** Ends with the page, before the one below it is shown again. */
function takeOver(id: number) {
  const own = { giveBack: putSlotsAside() }
  takenOver.push(own)
  watch(() => livingPages.some((page) => page.id === id), leave, { flush: 'sync' })

  // Pages may be closed in any order: the one above then gives back what this one found.
  function leave() {
    const place = takenOver.indexOf(own)
    const above = takenOver[place + 1]
    takenOver.splice(place, 1)
    if (above) above.giveBack = own.giveBack
    else own.giveBack()
  }
}
