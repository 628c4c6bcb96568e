/** An amount of money as back ends send it. */
export type Amount = number | string | null
