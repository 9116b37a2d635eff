// National identity numbers: the date of birth and four more signs.

export const formatFullNin = (nin: string) => `${nin.slice(0, 8)}-${nin.slice(8)}`

/** Hides the last signs. */
export const formatNin = (nin?: string | null) => (nin ? `${nin.slice(0, 8)}-XXXX` : ' ')
