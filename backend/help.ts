/*
 * Serves the help centre from the sample articles. The app gets the groups, a filtered list and,
 * for one article, just a title and a path; the route at the end renders the text as a page.
 */
import { Hono } from 'hono'
import { dictType, helpInfo, helpList } from '@/api/help'
import { answer, refuse } from './core/answer'
import { holds, pageOf } from './core/lists'
import { documentOf } from './documents'
import { helpArticles, helpGroups } from './sample/help'

answer(dictType, (type) => (type === 'help_center_group_merc' ? helpGroups : []))

answer(helpList, ({ groupTyp, title, ...page }) =>
  pageOf(
    helpArticles.filter((article) => article.groupTyp === groupTyp && holds(title, article.title)),
    page,
  ),
)

const articleOf = (id: string) => helpArticles.find((article) => article.id === id)

answer(helpInfo, (id) => {
  const { title } = articleOf(id) ?? refuse('文章不存在')
  // This path has to agree with where the help routes are mounted, /documents/help.
  return { title, contentPath: `/documents/help/${id}` }
})

export const helpRoutes = new Hono().get('/:id', (c) => {
  const article = articleOf(c.req.param('id'))
  return article ? c.html(documentOf(article.title, article.text)) : c.notFound()
})
