const isVin = (text: string) => text.length === 17

/** The VINs of a pasted list, each once. */
export const vinsIn = (text: string) => [...new Set(text.split(/[\s,，+]+/).filter(isVin))]
