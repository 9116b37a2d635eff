/** The failure of the chat-groups and onboarding services: `body` is the server's reason, if it gave one as JSON. */
export const errorWithBody = async (response: Response) =>
  Object.assign(new Error(`The server answered ${response.status}.`), {
    body: await response.json().catch(() => undefined),
  })
