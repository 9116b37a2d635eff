/** The ids in a link to a meeting, which has the form host/abcd-efgh-ijkl[/personal invitation]. */
export const testMeetingUrl = (url: string) => {
  const match = /^\/(\w{4}-\w{4}-\w{4})(?:\/(\w+))?$/.exec(pathOf(url))
  return match ? {meetingId: match[1], personalInvitationId: match[2]} : undefined
}

export const pathOf = (url: string) => {
  try {
    return new URL(url).pathname
  } catch {
    return ''
  }
}
