/** A phone that may sign in or register. */
export const isPhone = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** The phone of an account. The back end knows numbers that `isPhone` doesn't. */
export const isAccountPhone = (text: string) => /^1\d{10}$/.test(text)

/** A new password: 8 to 16 letters and digits, some of each. */
export const isPassword = (text: string) => /^(?!\d+$)(?![a-z]+$)[a-z\d]{8,16}$/i.test(text)
