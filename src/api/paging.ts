export interface PageRequest {
  pageNum: number
  pageSize: number
}

export interface PageOf<T> {
  content: T[]
  totalElements?: number
}
