/** Starts the app anew, as it lies in the browser. */
export const reload = () => location.reload()
