import {createReducer} from './store/create-reducer'

export const ErrorCode = {
  WrongVerificationCode: '01',
  NotInvitedOrgRep: '02',
  FailedToFetchInvitesOrgRep: '03',
  FailedToFetchContacts: '04',
  FailedToFetchChatGroupsOrgRep: '05',
  NoColleagueChatGroupAtAll: '06',
  NoColleagueChatGroupForCurrentOrg: '07',
  FailedToFetchRequesters: '08',
  FailedToFetchOrgRep: '09',
  FailedToFetchPin: '10',
  FailedToFetchArticles: '11',
  FailedToFetchWorkspaces: '12',
  FailedToFindCurrentWorkspace: '13',
  FailedToFetchRepresentatives: '14',
  FailedToFetchColleagueChat: '15',
  NotInvitedInd: '16',
  FailedToFetchIndividual: '17',
  FailedToFetchIndividualChat: '18',
  FailedToFetchChatGroupsInd: '19',
  FailedToFetchWorkspace: '20',
} as const
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode]

const initial = {errorCodes: [] as ErrorCode[]}

/** What failed to load, in the order of failing. */
export const errorReducer = createReducer(initial, {
  ERROR_UPDATE: ({errorCodes}, {errorCode}: {errorCode: ErrorCode}) => ({
    errorCodes: [...errorCodes, errorCode],
  }),
  ERROR_RESET: () => initial,
})

export const updateError = (errorCode: ErrorCode) => ({type: 'ERROR_UPDATE', payload: {errorCode}})
