import { modifyTag } from '@/api/carInfo'
import { ask } from '@/platform/pages'
import type { Submit } from './useSubmit'

interface Change {
  carOrderNo: string
  /** gives those that the car has by now */
  read: () => Promise<{ tagId: string }[] | null | undefined>
  /** shows the car as it is now */
  after: () => unknown
}

/** Gives a car the tags that the user chooses. */
export function changeTags(submit: Submit, { carOrderNo, read, after }: Change) {
  async function choose(tags: { tagId: string }[]) {
    const tagIdList = await ask('/pages/carMent/carTagSelect', {
      tagIdList: JSON.stringify(tags.map(({ tagId }) => tagId)),
    })
    if (tagIdList) await submit({ send: () => modifyTag({ carOrderNo, tagIdList }), done: '修改成功', after })
  }
  // Not awaited: the page must be free to send the choice.
  return submit({ reads: true, send: read, after: (tags) => void choose(tags ?? []) })
}
