/** The tool is a web app for the browser; phones don't offer it. */
export const openAdminTool = (_organizationId: string, _tokens: object) => {}
