const parse = (url: string) => {
  try {
    return new URL(url)
  } catch {
    return undefined
  }
}

/** The ids in a link to a meeting, which has the form host/abcd-efgh-ijkl[/personal invitation]. */
export const testMeetingUrl = (url: string) => {
  const match = /^\/(\w{4}-\w{4}-\w{4})(?:\/(\w+))?$/.exec(parse(url)?.pathname ?? '')
  return match ? {meetingId: match[1], personalInvitationId: match[2]} : undefined
}

/** The path that a link opens in the app. The app's own links, as zuvo://settings, have no host before it. */
export const pathOf = (url: string) => {
  const {protocol, host, pathname} = parse(url) ?? {}
  return protocol === 'zuvo:' ? `/${host}${pathname}` : (pathname ?? '')
}
