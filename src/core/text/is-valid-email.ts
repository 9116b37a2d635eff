/** Enough to tell an e-mail address from a phone number; whether it exists is for the server to say. */
export const isValidEmail = (value: unknown) =>
  typeof value === 'string' && value.trim() !== '' && value.includes('@')
