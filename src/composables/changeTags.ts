import { modifyTag } from '@/api/carInfo'
import { ask } from '@/platform/pages'
import type { Submit } from './useSubmit'

interface Change {
  carOrderNo: string
  /** those that the car has */
  tagList?: { tagId: string }[] | null
  /** shows the car as it is now */
  after: () => unknown
}

/** Gives a car the tags that the user chooses. */
export async function changeTags(submit: Submit, { carOrderNo, tagList, after }: Change) {
  const tagIdList = await ask('/pages/carMent/carTagSelect', {
    tagIdList: JSON.stringify((tagList ?? []).map(({ tagId }) => tagId)),
  })
  if (tagIdList) await submit({ send: () => modifyTag({ carOrderNo, tagIdList }), done: '修改成功', after })
}
