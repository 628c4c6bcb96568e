/** Opens the phone's dialler with the number. */
export const dial = (number: string) => void window.open(`tel:${encodeURIComponent(number)}`, '_self')
