export type * from './errors'
export * from './OtpApi'
export * from './Token'
export * from './UserApi'
