/** Ids that one can tell apart at sight: the first digit names the kind, the last ones count. */
const id = (kind: number, number: number) =>
  `${kind}0000000-0000-4000-8000-${String(number).padStart(12, '0')}`

export const personId = (number: number) => id(1, number)
export const individualId = (number: number) => id(2, number)
export const representativeId = (number: number) => id(3, number)
export const organizationId = (number: number) => id(4, number)
export const chatGroupId = (number: number) => id(5, number)
export const messageId = (number: number) => id(6, number)
export const articleId = (number: number) => id(7, number)
export const requesterId = (number: number) => id(8, number)
export const formTemplateId = (number: number) => otherId(400 + number)
export const individualFormId = (number: number) => otherId(500 + number)
export const otherId = (number: number) => id(9, number)
