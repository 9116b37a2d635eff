export const putIndividualSessionExistanceCookie = () => {}
