export interface PageRequest {
  pageNum: number
  pageSize: number
}

/** All rows at once, of lists that stay short. */
export const wholeList: PageRequest = { pageNum: 1, pageSize: 1000 }

export interface PageOf<T> {
  content: T[]
  totalElements?: number
}

export const pageWith = <Row, Own>(page: PageOf<Row>, read: (row: Row) => Own): PageOf<Own> => ({
  ...page,
  content: page.content.map(read),
})
